/** An address without its query, in which texts from outside may stand. */
export function pathOf(address: string): string {
  return address.split('?', 1).join();
}
