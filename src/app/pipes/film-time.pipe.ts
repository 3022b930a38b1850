/*
 * Rounds before splitting, so that 59.6 gives "01:00" and not "00:60". From an hour on, the
 * minutes keep counting: 3600 gives "60:00".
 */
import { Pipe, PipeTransform } from '@angular/core';

/** Writes seconds as minutes and seconds: "07:05". */
@Pipe({ name: 'filmTime' })
export class FilmTimePipe implements PipeTransform {
  transform(seconds: number): string {
    const whole = Math.round(seconds);
    return [whole / 60, whole % 60].map((part) => String(Math.floor(part)).padStart(2, '0')).join(':');
  }
}
