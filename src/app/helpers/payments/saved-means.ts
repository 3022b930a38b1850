import { linkedSignal, signal } from '@angular/core';

import { Reply } from '../../models/reply.model';
import { parseJson } from '../parse-json';

interface Saved {
  unique_id?: string;
  is_default: boolean;
}

/**
 * The saved cards or wallet accounts in a reply, which come as JSON text. If there are none, the back end refuses. Without a
 * `unique_id`, the payment service doesn't know a card: it is left out.
 */
export function savedIn<Row extends Saved>(list: 'cards' | 'accounts', { status, data }: Reply<string | null>): Row[] {
  const saved = parseJson(status === 'success' ? data : null) as Partial<Record<typeof list, Row[]>> | undefined;
  return (saved?.[list] ?? []).filter(({ unique_id }) => !!unique_id);
}

/** Saved cards or accounts, and the one to pay with: at first the default one, else the latest. */
export function savedMeans<Row extends Saved>() {
  const rows = signal<Row[]>([]);
  return { rows, chosen: linkedSignal(() => rows().find(({ is_default }) => is_default) ?? rows().at(-1)) };
}
