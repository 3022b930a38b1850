import { Animation, AnimationBuilder, createAnimation } from '@ionic/angular';

interface Transition {
  enteringEl: HTMLElement;
  leavingEl?: HTMLElement;
  direction?: 'forward' | 'back';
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

  return createAnimation().duration(DURATION).addAnimation([entering, leaving]);
};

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
