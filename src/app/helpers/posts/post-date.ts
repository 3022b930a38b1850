import { DateAgoPipe } from '../../pipes/date-ago.pipe';
import { dateText } from '../../pipes/date-text.pipe';

const DAY = 86_400_000;

/** The time on the card of a post: "3 days ago" for a week, then the date. */
export function postDate(moment: string, now = new Date()): string {
  const days = (dayOf(now) - dayOf(new Date(moment))) / DAY;
  return days > 7 ? dateText(moment, 'mediumDate') : postAge(moment);
}

export function postAge(moment: string): string {
  return new DateAgoPipe().transform(moment);
}

/** Numbers the days of the calendar. So a post from late yesterday is one day old, even after an hour. */
function dayOf(moment: Date): number {
  return Date.UTC(moment.getFullYear(), moment.getMonth(), moment.getDate());
}
