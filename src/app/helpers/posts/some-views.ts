/** A made-up number of viewers from 10 to 99, for live screens that don't know the real one yet. */
export function someViews(): number {
  return 10 + Math.floor(Math.random() * 90);
}
