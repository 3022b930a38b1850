/** What a payment is found by at its service: four digits. */
export function transactionReference(): string {
  return String(10_000 + Math.floor(Math.random() * 10_000)).slice(1);
}

/** The same for tickets: twelve digits, which begin with the time. */
export function ticketReference(): string {
  return String(Date.now() + 10_000 + Math.floor(Math.random() * 10_000)).slice(1);
}
