/** Lets nobody skip ahead in a film: who tries is back at the place that they had reached. Going back is free. */
export class SeekGuard {
  /**
   * Seconds. A jump that is under way does not move it, in however many steps it comes; nor does a film that is loaded anew,
   * and stands at its beginning for a moment.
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
