import { openOverlays } from './open-overlays';

/*
 * Who works with a screen reader or the keyboard is where the focus is. It is kept here on the way through the app: a new page
 * takes it, one that is come back to gives it to the control that was used there, and what vanishes hands it to what has come
 * in its place.
 */

const CONTROLS = 'a, button, input, textarea, ion-button, [tabindex]';
/** They get no focus from here: it would open the phone's keyboard. */
const TEXT_FIELDS = 'input:not([type=checkbox], [type=radio]), textarea';
const PAGES = 'ion-router-outlet > *';

/** What was used last. Screen readers of iPhones tap a button without giving it the focus. */
let used: Element | undefined;
/** Where the focus was laid on the page that came last. */
let entrance: Element | undefined;
/** What has handed on the focus already. */
let gone: Element | undefined;
/** What was used last, also in the bars, on each page that another one covers, and before each sheet or dialog came. */
const usedOn = new WeakMap<Element, Element>();
/** What has come in the place of what is gone. */
const heirs = new WeakMap<Node, Element>();

/** Starts with the app. */
export function leadFocus(): void {
  for (const event of ['focusin', 'click']) {
    document.addEventListener(
      event,
      ({ target, isTrusted }) => {
        // Ionic sends a form by a click on a button that nobody sees.
        const control = isTrusted && (target as Element).closest(CONTROLS);
        // The side menu goes with its entries. What has opened it stays.
        if (control && !control.closest('#side-menu')) used = control;
      },
      true,
    );
  }

  // Where a finger or the mouse has been is plain, and needs no ring. Browsers draw one wherever somebody was typing before.
  const { classList } = document.documentElement;
  document.addEventListener('pointerdown', () => classList.add('by-pointer'), true);
  document.addEventListener(
    'keydown',
    ({ key, target }) => {
      if (key === 'Tab' || !(target as Element).matches(TEXT_FIELDS)) classList.remove('by-pointer');
    },
    true,
  );

  // Their events don't bubble, but on their way down they pass the document.
  for (const event of ['ionViewWillLeave', 'ionModalWillPresent']) {
    document.addEventListener(event, ({ target }) => used && usedOn.set(target as Element, used), true);
  }
  document.addEventListener(
    'ionViewDidEnter',
    ({ target }) => {
      const page = target as Element;
      const { activeElement } = document;
      // The first one is read from the top of the window, like any page of the web.
      if (!used || !page.matches(PAGES) || page.contains(activeElement)) return;
      if (isOverPage(activeElement)) return;
      const control = usedOn.get(page);
      // The bars are drawn anew with each screen.
      const drawnAnew = control?.id ? document.getElementById(control.id) : null;
      if (!giveFocus(drawnAnew ?? control)) enter(page);
    },
    true,
  );

  new MutationObserver((changes) => {
    const come = changes.flatMap(({ addedNodes }) => [...addedNodes]).filter((node) => node instanceof Element);
    for (const { target, removedNodes } of changes) {
      for (const node of removedNodes) {
        // Rows of long lists only leave the screen.
        if (!(node instanceof Element) || node.hasAttribute('data-index')) continue;
        // An error that comes with the next step tells of itself.
        const next = come.find((element) => element.parentNode === target && !element.matches('.error-line'));
        const heir = next ?? (target as Element);
        // One sheet may have led to another, and both are gone. Ionic takes out what was in it later.
        const opener = node.matches('ion-modal') ? usedOn.get(node) : undefined;
        for (const part of opener ? [node, ...node.children] : [node]) heirs.set(part, opener ?? heir);
      }
    }
    // A page may show something else until it is loaded.
    if (entrance?.isConnected === false) {
      entrance = undefined;
      if (used?.matches(PAGES)) giveBack(used);
    }
    if (!used || used.isConnected || used === gone) return;
    gone = used;
    giveBack(used);
  }).observe(document.documentElement, { childList: true, subtree: true });
}

/**
 * A button that is disabled loses the focus, and who works with the keyboard their place: this remembers the one in use.
 * What it answers gives the focus back, unless something else has it by then.
 */
export function rememberFocus(): () => void {
  const { activeElement } = document;
  return () => giveBack(activeElement);
}

/** For what does not wait for the member: it has the focus, unless a message is being written or something lies over it. */
export function showAtOnce(element: Element | null | undefined): void {
  const { activeElement } = document;
  if (element && !activeElement?.matches(TEXT_FIELDS) && !isOverPage(activeElement)) focusOn(element);
}

/** In a sheet or dialog, unless that is on its way out. */
function isOverPage(element: Element | null): boolean {
  return openOverlays().some((overlay) => overlay.contains(element));
}

/** What Tab reaches first in it, or the whole where that is nothing. */
export function focusFirst(whole: Element): void {
  focusOn(whole.querySelector(`:is(${CONTROLS}):not([tabindex='-1'], [disabled], [hidden])`) ?? whole);
}

/** Unless something else has the focus by then. */
function giveBack(control: Element | null): void {
  const give = () => {
    if (document.activeElement === document.body) giveFocus(control);
  };
  // Ionic draws and enables its controls a moment later, and the bars can be used a moment after a sheet has gone.
  requestAnimationFrame(() => requestAnimationFrame(give));
}

/** To the control or, when it is gone, to what has come in its place. Answers whether there is any. */
function giveFocus(control: Element | null | undefined): boolean {
  if (control?.matches(PAGES)) return enter(control);
  const place = placeOf(control);
  // Only within a page, a sheet or a dialog does anything take the place of something else.
  if (!place?.closest(place === control ? 'ion-app' : 'ion-app .ion-page') || place.matches(TEXT_FIELDS)) return false;
  const isWhole = place === control || place.matches(`${CONTROLS}, [aria-label], [role=alert]`);
  return focusOn(
    isWhole ? place : (place.querySelector('ion-content, [role=group][aria-label], h1, h2, h3, h4') ?? place),
  );
}

function placeOf(control: Element | null | undefined): Element | undefined {
  let place = control ?? undefined;
  // What has changed places several times might lead round in a circle.
  for (let steps = 0; place && !place.isConnected; steps++) {
    place = steps < 9 ? heirs.get(place.getRootNode({ composed: true })) : undefined;
  }
  return place;
}

/** The page is called what the window is called. */
function enter(page: Element): boolean {
  const place = innermost(page.querySelector('ion-content') ?? page);
  place.setAttribute('role', 'region');
  place.setAttribute('aria-label', document.title);
  const isFocused = focusOn(place);
  used = page;
  entrance = place;
  return isFocused;
}

/** Of a control of Ionic, the button within it; of the content of a page, what scrolls by the keys. */
function innermost(element: Element): Element {
  return element.shadowRoot?.querySelector('a, button, [part=scroll]') ?? element;
}

function focusOn(element: Element): boolean {
  const target = innermost(element);
  if (!(target instanceof HTMLElement)) return false;
  if (!target.matches(CONTROLS)) target.tabIndex = -1;
  target.focus({ preventScroll: true });
  return document.activeElement !== document.body;
}
