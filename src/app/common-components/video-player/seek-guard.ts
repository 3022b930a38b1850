/** Lets nobody skip ahead in a film: who tries is back at the place that they had reached. Going back is free. */
export class SeekGuard {
  /**
   * How far the member has got, in seconds. It stays the same during a jump, however many steps that takes, and while a film that
   * is loaded again stands at its beginning.
   */
  private reached = 0;

  follow({ currentTime, readyState, seeking }: Pick<HTMLVideoElement, 'currentTime' | 'readyState' | 'seeking'>): void {
    if (readyState && !seeking) this.reached = currentTime;
  }

  /** Where a jump to this place may end. */
  landing(target: number): number {
    this.reached = Math.min(target, this.reached);
    return this.reached;
  }
}
