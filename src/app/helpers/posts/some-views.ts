/** A whole number from 10 to 99, which a live screen shows as its viewers until it knows better. */
export function someViews(): number {
  return 10 + Math.floor(Math.random() * 90);
}
