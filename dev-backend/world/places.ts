const places = new Map<string, string>();

/** The country of the device that asks with this key; Pakistan unless a script has moved it. */
export function placeOf(apiKey: string): string {
  return places.get(apiKey) ?? 'PK';
}

export function movePlace(accountID: number, countryCode: string): void {
  places.set(`development-${accountID}`, countryCode);
}
