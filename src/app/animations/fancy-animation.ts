import { Animation, AnimationBuilder, createAnimation } from '@ionic/angular';

interface Transition {
  enteringEl: HTMLElement;
  leavingEl?: HTMLElement;
  direction?: 'forward' | 'back';
  /** The member moves the page with a finger (a swipe back), and may let it slip back. */
  progressAnimation?: boolean;
}

const DURATION = 150;

/** The transition between pages: the page that comes or goes grows or shrinks, the other one fades. */
export const fancyAnimation: AnimationBuilder = (_outlet: HTMLElement, transition: Transition): Animation => {
  const { enteringEl, leavingEl, direction } = transition;
  const back = direction === 'back';
  const entering = createAnimation()
    .addElement(pageOf(enteringEl))
    .fill('both')
    .beforeRemoveClass('ion-page-invisible');
  const leaving = createAnimation().addElement(leavingEl ? pageOf(leavingEl) : []);

  scale(back ? leaving : entering, back ? ['1', '0'] : ['0', '1']);
  if (back) entering.fromTo('opacity', 0.1, 1);
  else leaving.fromTo('opacity', 1, 0.1);

  const pages = createAnimation().duration(DURATION).addAnimation([entering, leaving]);
  if (transition.progressAnimation) {
    tellNothing(pages);
    // From where the finger lets go, Ionic 9.0.5 goes on by this curve.
    pages.easing('cubic-bezier(0.32, 0.72, 0, 1)');
    // The page that was swiped away would show again until the step back in the history is done.
    pages.onFinish((end) => end && leavingEl?.classList.add('ion-page-hidden'));
  }
  return pages;
};

/**
 * Ionic 9.0.5 tells pages that they are left as soon as a swipe back begins, and does not take it back if the member lets go
 * early. So these events are stopped here. `PageStepsDirective` sends them once the swipe has led back.
 */
function tellNothing(swipe: Animation): void {
  const keepFrom = (event: string) =>
    addEventListener(event, (early) => early.stopImmediatePropagation(), { capture: true, once: true });
  ['ionViewWillLeave', 'ionViewWillEnter'].forEach(keepFrom);
  swipe.onFinish((end) => end && ['ionViewDidEnter', 'ionViewDidLeave'].forEach(keepFrom));
}

function scale(page: Animation, [from, to]: [string, string]): void {
  page
    .beforeStyles({ border: 'thin solid black' })
    .afterClearStyles(['border'])
    .fromTo('transform', `scale(${from})`, `scale(${to})`);
}

function pageOf(view: HTMLElement): HTMLElement {
  if (view.classList.contains('ion-page')) return view;
  return view.querySelector<HTMLElement>(':scope > .ion-page, :scope > ion-nav, :scope > ion-tabs') ?? view;
}
