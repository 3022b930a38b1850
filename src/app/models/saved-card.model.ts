/** A bank card that the back end keeps for the member. */
export interface SavedCard {
  id: number;
  /** What the payment service knows the card by. */
  unique_id?: string;
  card_type: string | null;
  /** The end of the number. */
  card_number: string;
  card_expiry_month: number | string;
  card_expiry_year: number | string;
  is_default: boolean;
}
