import { Sheets } from '../../../services/sheets';

export type SearchScope =
  'All' | 'community' | 'store' | 'Video' | 'Image' | 'Event' | 'Announcement' | 'Jobs' | 'LiveSale';

export function openSearch(sheets: Sheets, searchType: SearchScope = 'All'): Promise<void> {
  return Promise.reject(new Error(JSON.stringify([searchType, sheets])));
}
