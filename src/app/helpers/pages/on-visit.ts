import { afterNextRender, DestroyRef, ElementRef, inject } from '@angular/core';
import { Subscription } from 'rxjs';

/** The pages, sheets and dialogs in front: a page that another one covers is not among them. */
const inFront = new WeakSet<Node>();

// Ionic's events don't bubble, but the document can catch them in the capture phase.
document.addEventListener('ionViewWillEnter', ({ target }) => inFront.add(target as Node), true);
document.addEventListener('ionViewWillLeave', ({ target }) => inFront.delete(target as Node), true);

/**
 * Runs `start` each time the page is entered, also when a page that covered it is closed. In a part that appears later, it runs
 * at once. What is added to `visit` (timers, sockets, players, listeners) ends when the page is left, covered or destroyed, or
 * when the part is removed:
 *
 *     onVisit((visit) => visit.add(interval(5000).subscribe(() => this.reportWatchTime())));
 */
export function onVisit(start: (visit: Subscription) => void): void {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const destroyRef = inject(DestroyRef);
  let visit: Subscription | undefined;
  const leave = () => {
    visit?.unsubscribe();
    visit = undefined;
  };
  const enter = () => {
    leave();
    visit = new Subscription();
    start(visit);
  };
  const follow = (event: string, then: () => void) => {
    const listener = ({ target }: Event) => {
      if ((target as Node).contains(host)) then();
    };
    document.addEventListener(event, listener, true);
    destroyRef.onDestroy(() => document.removeEventListener(event, listener, true));
  };
  follow('ionViewWillEnter', enter);
  follow('ionViewWillLeave', leave);
  destroyRef.onDestroy(leave);
  afterNextRender(() => {
    if (!visit && isInFront(host)) enter();
  });
}

/** Runs when the member comes back to the page after another one has covered it, but not at the first visit. */
export function onReturn(resume: () => void): void {
  let isNew = true;
  onVisit(() => {
    if (!isNew) resume();
    isNew = false;
  });
}

function isInFront(host: HTMLElement): boolean {
  for (let node: Node | null = host; node; node = node.parentNode) if (inFront.has(node)) return true;
  return false;
}
