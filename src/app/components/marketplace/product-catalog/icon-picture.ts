/**
 * The address of a picture with this icon, or nothing when the markup has none. It comes from outside: as a picture it is
 * drawn, and nothing in it runs.
 */
export function iconPicture(markup: string | undefined): string {
  const icon = new DOMParser().parseFromString(markup ?? '', 'text/html').querySelector('svg');
  return icon ? `data:image/svg+xml,${encodeURIComponent(new XMLSerializer().serializeToString(icon))}` : '';
}
