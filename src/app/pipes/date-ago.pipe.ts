import { Pipe, PipeTransform } from '@angular/core';

const units: [name: string, seconds: number][] = [
  ['year', 31_536_000],
  ['month', 2_592_000],
  ['week', 604_800],
  ['day', 86_400],
  ['hour', 3600],
  ['minute', 60],
  ['second', 1],
];

const wholeSeconds = (moment: Date) => Math.floor(moment.getTime() / 1000);

/** Writes a moment as "Just now" or "2 days ago"; what is no date stays as it is. The text does not move on by itself. */
@Pipe({ name: 'dateAgo' })
export class DateAgoPipe implements PipeTransform {
  transform<Moment extends string | number | Date | null | undefined>(value: Moment): Moment | string {
    if (!value) return value;
    const seconds = wholeSeconds(new Date()) - wholeSeconds(new Date(value));
    if (Number.isNaN(seconds)) return value;
    if (seconds < 29) return 'Just now';
    const [name, length] = units.find(([, unit]) => seconds >= unit) ?? ['second', 1];
    const count = Math.floor(seconds / length);
    return `${count} ${name}${count === 1 ? '' : 's'} ago`;
  }
}
