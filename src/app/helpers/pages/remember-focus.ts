import { openOverlays } from './open-overlays';

/*
 * Screen readers and the keyboard work where the focus is. So the focus is moved along with the member: to a new page, back to
 * the control that was used when a page is shown again, and from an element that disappears to the one that replaces it.
 */

const CONTROLS = 'a, button, input, textarea, ion-button, [tabindex]';
/** Text fields don't get the focus from here, since that would open the phone's keyboard. */
const TEXT_FIELDS = 'input:not([type=checkbox], [type=radio]), textarea';
const PAGES = 'ion-router-outlet > *';

/** The control that was used last. Screen readers on iPhones tap a button without giving it the focus, so clicks count, too. */
let used: Element | undefined;
/** The element that got the focus when the last page was entered. */
let entrance: Element | undefined;
/** The removed control whose focus has been moved on already. */
let gone: Element | undefined;
/** The control that was used last on a page before another one covered it, or before a sheet or dialog opened. */
const usedOn = new WeakMap<Element, Element>();
/** For each removed element, the one that replaces it. */
const heirs = new WeakMap<Node, Element>();

export function leadFocus(): void {
  for (const event of ['focusin', 'click']) {
    document.addEventListener(
      event,
      ({ target, isTrusted }) => {
        // Ionic sends a form by clicking a hidden button. Such clicks are not trusted, and don't count.
        const control = isTrusted && (target as Element).closest(CONTROLS);
        // The entries of the side menu disappear with it. The button that has opened the menu stays the last one used.
        if (control && !control.closest('#side-menu')) used = control;
      },
      true,
    );
  }

  // After a tap or click no focus ring is needed. Browsers would draw one if the member was typing before.
  const { classList } = document.documentElement;
  document.addEventListener('pointerdown', () => classList.add('by-pointer'), true);
  document.addEventListener(
    'keydown',
    ({ key, target }) => {
      if (key === 'Tab' || !(target as Element).matches(TEXT_FIELDS)) classList.remove('by-pointer');
    },
    true,
  );

  // Ionic's events don't bubble, but the document can catch them in the capture phase.
  for (const event of ['ionViewWillLeave', 'ionModalWillPresent']) {
    document.addEventListener(event, ({ target }) => used && usedOn.set(target as Element, used), true);
  }
  document.addEventListener(
    'ionViewDidEnter',
    ({ target }) => {
      const page = target as Element;
      const { activeElement } = document;
      // On the first page of a visit, screen readers begin at the top of the window, as on any web page.
      if (!used || !page.matches(PAGES) || page.contains(activeElement)) return;
      if (isOverPage(activeElement)) return;
      const control = usedOn.get(page);
      // The bars are drawn again for each screen, so their control is found by its id.
      const drawnAnew = control?.id ? document.getElementById(control.id) : null;
      if (!giveFocus(drawnAnew ?? control)) enter(page);
    },
    true,
  );

  new MutationObserver((changes) => {
    const come = changes.flatMap(({ addedNodes }) => [...addedNodes]).filter((node) => node instanceof Element);
    for (const { target, removedNodes } of changes) {
      for (const node of removedNodes) {
        // A row of a long list is removed when it leaves the screen, and nothing replaces it.
        if (!(node instanceof Element) || node.hasAttribute('data-index')) continue;
        // Screen readers read a new error line by themselves, so it doesn't replace what was removed.
        const next = come.find((element) => element.parentNode === target && !element.matches('.error-line'));
        const heir = next ?? (target as Element);
        // When a sheet closes, the focus returns to the control that opened it, even if that was in another sheet which is
        // closed, too. Ionic removes the sheet's content later, so that is noted as well.
        const opener = node.matches('ion-modal') ? usedOn.get(node) : undefined;
        for (const part of opener ? [node, ...node.children] : [node]) heirs.set(part, opener ?? heir);
      }
    }
    // The page has replaced the element with the focus, for instance after loading.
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
 * A button that is disabled loses the focus. This remembers the control with the focus, and answers a function that gives it
 * back, unless something else has the focus by then.
 */
export function rememberFocus(): () => void {
  const { activeElement } = document;
  return () => giveBack(activeElement);
}

/** Moves the focus to something urgent, unless the member is writing or a sheet or dialog is open. */
export function showAtOnce(element: Element | null | undefined): void {
  const { activeElement } = document;
  if (element && !activeElement?.matches(TEXT_FIELDS) && !isOverPage(activeElement)) focusOn(element);
}

/** Whether the element is in an open sheet or dialog. Those that are just closing don't count. */
function isOverPage(element: Element | null): boolean {
  return openOverlays().some((overlay) => overlay.contains(element));
}

/** Focuses the first control in an element, or the element itself if it has none. */
export function focusFirst(whole: Element): void {
  focusOn(whole.querySelector(`:is(${CONTROLS}):not([tabindex='-1'], [disabled], [hidden])`) ?? whole);
}

/** Gives the focus back to a control, unless something else has it by then. */
function giveBack(control: Element | null): void {
  const give = () => {
    if (document.activeElement === document.body) giveFocus(control);
  };
  // Ionic draws and enables its controls a moment later, and the bars can only be used a moment after a sheet has closed.
  requestAnimationFrame(() => requestAnimationFrame(give));
}

/** Focuses the control or, if it was removed, what has replaced it. Answers whether that worked. */
function giveFocus(control: Element | null | undefined): boolean {
  if (control?.matches(PAGES)) return enter(control);
  const place = placeOf(control);
  // Outside of pages, sheets and dialogs, a removed element counts as gone: nothing replaces it.
  if (!place?.closest(place === control ? 'ion-app' : 'ion-app .ion-page') || place.matches(TEXT_FIELDS)) return false;
  const isWhole = place === control || place.matches(`${CONTROLS}, [aria-label], [role=alert]`);
  return focusOn(
    isWhole ? place : (place.querySelector('ion-content, [role=group][aria-label], h1, h2, h3, h4') ?? place),
  );
}

function placeOf(control: Element | null | undefined): Element | undefined {
  let place = control ?? undefined;
  // The limit is for elements that have replaced each other in a circle.
  for (let steps = 0; place && !place.isConnected; steps++) {
    place = steps < 9 ? heirs.get(place.getRootNode({ composed: true })) : undefined;
  }
  return place;
}

/** Moves the focus to the content of a page. Screen readers then read the title of the window. */
function enter(page: Element): boolean {
  const place = innermost(page.querySelector('ion-content') ?? page);
  place.setAttribute('role', 'region');
  place.setAttribute('aria-label', document.title);
  const isFocused = focusOn(place);
  used = page;
  entrance = place;
  return isFocused;
}

/** In a control of Ionic, the button inside it. In the content of a page, the part that the keys scroll. */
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
