import { RoomVoice } from '../../../../models/live-socket-message.model';
import { Sheets } from '../../../../services/sheets';
import { LiveSale } from '../product-list/product-list.component';

/** What the member has bought in a live sale, to pay for. */
export function showSaleOrders(sheets: Sheets, sale: LiveSale, room: RoomVoice): Promise<void> {
  return Promise.reject(new Error(JSON.stringify([sheets, sale, room])));
}
