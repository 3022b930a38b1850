import { Sheets } from '../../../services/sheets';

/** The comments of a post, and a field for another one. The opener reads the number of comments anew afterwards. */
export function showComments(sheets: Sheets, postID: string | number, isSql = false): Promise<void> {
  return Promise.reject(new Error(JSON.stringify([postID, isSql, sheets])));
}
