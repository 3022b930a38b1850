import { formatNumber } from '@angular/common';
import { Pipe, PipeTransform } from '@angular/core';

/** Writes a price or a rating, which some records have as a text: what can't be read as a number shows as it came. */
@Pipe({ name: 'numberText' })
export class NumberTextPipe implements PipeTransform {
  transform(value: number | string | null | undefined, digits: string): string {
    const text = String(value ?? '');
    return text && !Number.isNaN(Number(text)) ? formatNumber(Number(text), 'en-US', digits) : text;
  }
}
