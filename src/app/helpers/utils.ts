const yes: unknown[] = [true, 'true', 1, '1', 'on', 'yes'];

/** Reads a flag, as the query of an address carries it. */
export function getBoolean(parameter: unknown): boolean {
  return yes.includes(parameter);
}

/** Reads an id from the query of an address. 0 if it is missing or no number. */
export function idFrom(parameter: unknown): number {
  return Number(parameter) || 0;
}

const brands: [brand: string, numbers: RegExp][] = [
  ['visa', /^4(\d{12}|\d{15})$/],
  ['mastercard', /^(5[1-5]\d\d|222[1-9]|22[3-9]\d|2[3-6]\d\d|27[01]\d|2720)\d{12}$/],
  ['americanexpress', /^3[47]\d{13}$/],
  ['discover', /^(6011|65\d\d)\d{12}$/],
  ['JCB', /^((2131|1800)\d{11}|35\d{14})$/],
];

/** The brand of a bank card, as payments name it. */
export function getCartType(number: string | number): string {
  return brands.find(([, numbers]) => numbers.test(String(number)))?.[0] ?? 'Unknown Card';
}

/** Whether the back end accepts the e-mail address. It refuses a "+", and capitals after the "@". */
export function validateEmail(str: string): boolean {
  return /^[A-Za-z0-9._-]+@[a-z0-9.-]+\.[a-z]{2,4}$/.test(str);
}
