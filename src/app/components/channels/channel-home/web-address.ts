/**
 * The address that a link to an owner's website opens. Owners also write "facebook.com/lumavo". Anything else could be a script,
 * and gets an empty address.
 */
export function webAddress(written: string | null): string {
  const address = written?.trim() ?? '';
  if (/^https?:\/\//i.test(address)) return address;
  return /^[\w-]+(\.[\w-]+)+([/?#]|$)/.test(address) ? `https://${address}` : '';
}
