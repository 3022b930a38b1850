/** Owners write "facebook.com/lumavo", too. What is no such address could be a script: it answers the empty text. */
export function webAddress(written: string | null): string {
  const address = written?.trim() ?? '';
  if (/^https?:\/\//i.test(address)) return address;
  return /^[\w-]+(\.[\w-]+)+([/?#]|$)/.test(address) ? `https://${address}` : '';
}
