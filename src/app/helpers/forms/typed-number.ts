/** Digits of any script are digits: ٣٠٠ and ३०० are 300. */
export function latinDigits(text: string): string {
  return text.replace(/\p{Nd}/gu, (digit) => {
    const code = digit.codePointAt(0) ?? 0;
    let zero = code;
    while (isDigit(zero - 1)) zero--;
    // Some scripts have several sets of ten, one after the other.
    return String((code - zero) % 10);
  });
}

const isDigit = (code: number) => /\p{Nd}/u.test(String.fromCodePoint(code));

/** Thousands in groups of three, or as in South Asia: "12,34,567". */
const whole = /^(\d*|\d{1,3}([,. '’])(\d{2,3}\2)*\d{3})$/;

/**
 * A typed amount as the app writes it: "1500" for "1,500", "12.50" for "12,50". A single point is a decimal point. A single comma
 * is one, too, unless three digits follow. Undefined if the text can't be read as one amount.
 */
export function readAmount(typed: string): string | undefined {
  const text = latinDigits(typed).trim().replaceAll('٫', '.').replace(/[٬،]/g, ',').replace(/\s/g, ' ');
  const at = Math.max(text.lastIndexOf('.'), text.lastIndexOf(','));
  const hasNoDecimals = at < 0 || text.indexOf(text.charAt(at)) < at || /^[1-9]\d{0,2},\d{3}$/.test(text);
  const [units, decimals] = hasNoDecimals ? [text, ''] : [text.slice(0, at), text.slice(at + 1)];
  if (!/\d/.test(text) || !whole.test(units) || !/^\d*$/.test(decimals)) return undefined;
  // "1.500" is refused: it may mean 1.5 or 1500.
  if (decimals.length > 2) return undefined;
  const amount = units.replace(/\D/g, '').replace(/^0+(?=\d)/, '') || '0';
  return decimals ? `${amount}.${decimals}` : amount;
}
