import { LiveSessionModel } from '../../../../models/live-session.model';
import { RoomVoice } from '../../../../models/live-socket-message.model';
import { Sheets } from '../../../../services/sheets';

/** What the sheets of a live sale know of it. */
export type LiveSale = Pick<LiveSessionModel, 'id' | 'session_id' | 'community_id' | 'community_name'>;

/** The products of a live sale, to look at and to buy. The room hears of purchases. */
export function showSaleProducts(sheets: Sheets, sale: LiveSale, room: RoomVoice): Promise<void> {
  return Promise.reject(new Error(JSON.stringify([sheets, sale, room])));
}
