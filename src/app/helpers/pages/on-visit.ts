import { afterNextRender, DestroyRef, ElementRef, inject } from '@angular/core';
import { Subscription } from 'rxjs';

/** The pages, sheets and dialogs in front: a page that another one covers is not among them. */
const inFront = new WeakSet<Node>();

// Their events don't bubble, but on their way down they pass the document.
document.addEventListener('ionViewWillEnter', ({ target }) => inFront.add(target as Node), true);
document.addEventListener('ionViewWillLeave', ({ target }) => inFront.delete(target as Node), true);

/**
 * Runs `start` each time the page is entered, also when a page that covered it goes. In a part of a page that appears
 * later it runs at once. What it adds to the visit (timers, sockets, players, listeners) ends when the page is left,
 * covered or destroyed, or when the part goes:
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

/** Runs each time the member comes back to the page, when what has covered it goes. */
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
