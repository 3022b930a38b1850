const pictures: Partial<Record<string, string>> = {
  visa: 'visa.png',
  mastercard: 'mastercard.png',
  americanexpress: 'american_express.png',
  discover: 'discover.png',
  JCB: 'visa.png',
};

/** The picture of a card's brand, by the `card_type` of a saved card. */
export function cardPicture(cardType: string | null | undefined): string {
  return `./assets/img/payment/cards/${pictures[cardType ?? ''] ?? 'generic.png'}`;
}
