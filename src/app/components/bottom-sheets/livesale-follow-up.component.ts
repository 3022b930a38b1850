import { PostLiveSale } from '../../models/post.model';
import { Sheets } from '../../services/sheets';

/** "Remind Me" of an announced live sale. */
export function remindOfLiveSale(sheets: Sheets, liveSale: PostLiveSale, liveSaleID: number | string): Promise<void> {
  return Promise.reject(new Error(JSON.stringify([liveSale, liveSaleID, sheets])));
}
