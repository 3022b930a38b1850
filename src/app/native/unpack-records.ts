import { parseJson } from '../helpers/parse-json';

/** The data of a push message can only be texts: a record in it travels as JSON. */
export function unpackRecords(data: unknown): unknown {
  return Object.fromEntries(
    Object.entries(data ?? {}).map(([name, value]: [string, unknown]) => [name, recordIn(value) ?? value]),
  );
}

function recordIn(value: unknown): unknown {
  return typeof value === 'string' && value.startsWith('{') ? parseJson(value) : undefined;
}
