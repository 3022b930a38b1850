import { AnnouncementDetail, AnnouncementModel } from '../../models/post.model';
import { dateText } from '../../pipes/date-text.pipe';

/** When and where something happens, as the page of an announcement tells it. */
export interface Occasion {
  /** Missing if the occasion has no date. */
  readonly label?: string;
  readonly time?: string;
  readonly address: string;
  /** Can be shown on a map. */
  readonly place?: Pick<AnnouncementDetail, 'latitude' | 'longitude'>;
}

const isSet = (degrees: number) => !!degrees;
const isPositive = (degrees: number) => degrees > 0;

/**
 * The occasions differ in their punctuation. `counts` tells which coordinates can be shown on a map: for some occasions, only
 * those in the north and east.
 */
const fields = [
  { name: 'field1', colon: ':', comma: '', counts: isPositive },
  { name: 'field2', colon: ':', comma: '', counts: isSet },
  { name: 'field3', colon: ':', comma: '', counts: isSet },
  { name: 'field4', colon: '', comma: '', counts: isPositive },
  { name: 'field5', colon: ':', comma: ',', counts: isPositive },
  { name: 'field6', colon: ':', comma: '', counts: isSet },
] as const;

export function occasionsOf(announcement: AnnouncementModel): Occasion[] {
  return fields.flatMap(({ name, colon, comma, counts }) => {
    const detail = announcement[name];
    if (!detail?.label) return [];
    const { label, datetime, address, latitude, longitude } = detail;
    return {
      ...(datetime && {
        label: label + colon,
        time: dateText(datetime, 'MMM, dd yyyy hh:mm a') + comma,
      }),
      address,
      ...(counts(latitude) && counts(longitude) && { place: { latitude, longitude } }),
    };
  });
}
