/** Four random digits, by which a payment can be found at the payment service. */
export function transactionReference(): string {
  return String(10_000 + Math.floor(Math.random() * 10_000)).slice(1);
}

/** The reference of a payment for tickets: twelve digits, made from the time. */
export function ticketReference(): string {
  return String(Date.now() + 10_000 + Math.floor(Math.random() * 10_000)).slice(1);
}
