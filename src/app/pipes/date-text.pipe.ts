import { formatDate } from '@angular/common';
import { Pipe, PipeTransform } from '@angular/core';

/** Writes a date that an author may have typed in by hand: what can't be read as one shows as it came. */
export function dateText(moment: string | null | undefined, format: string): string {
  if (!moment) return '';
  return Number.isNaN(Date.parse(moment)) ? moment : formatDate(moment, format, 'en-US');
}

@Pipe({ name: 'dateText' })
export class DateTextPipe implements PipeTransform {
  readonly transform = dateText;
}
