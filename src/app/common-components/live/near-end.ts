/** Pixels above the end of a chat from where on the member follows what is said. */
const NEAR = 40;

export function isNearEnd({ clientHeight, scrollHeight, scrollTop }: HTMLElement): boolean {
  return scrollHeight - clientHeight - scrollTop < NEAR;
}
