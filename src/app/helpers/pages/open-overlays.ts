const OVERLAYS = 'ion-alert, ion-modal, ion-popover';

/** What the control kit lays over the page: also its questions, its menus and the lists of select fields. */
export interface OverlayElement extends HTMLElement {
  /** It is made anew each time, and hidden only until it shows. */
  readonly hasController: boolean;
  /** Sheets and dialogs say so when nothing closes them. */
  readonly canDismiss?: boolean;
  dismiss(): Promise<boolean>;
}

/** All that lies open over the page, the topmost last. What is on its way out does not count. */
export function openOverlays(): OverlayElement[] {
  return [...document.querySelectorAll<OverlayElement>(OVERLAYS)].filter(
    ({ classList, style }) => !classList.contains('overlay-hidden') && style.pointerEvents !== 'none',
  );
}

/** Whether something has been asked for that doesn't show yet. */
export function isAnyComing(): boolean {
  const overlays = document.querySelectorAll<OverlayElement>(OVERLAYS);
  return [...overlays].some(({ classList, hasController }) => hasController && classList.contains('overlay-hidden'));
}
