const OVERLAYS = 'ion-alert, ion-modal, ion-popover';

/** What Ionic lays over the page: sheets, dialogs, questions, menus, and the lists of select fields. */
export interface OverlayElement extends HTMLElement {
  /** True for an overlay that is made each time it opens. Such an overlay is hidden only until it shows. */
  readonly hasController: boolean;
  /** False for sheets and dialogs that the member can't close. */
  readonly canDismiss?: boolean;
  dismiss(): Promise<boolean>;
}

/** All open overlays, the topmost last, without those that are just closing. */
export function openOverlays(): OverlayElement[] {
  return [...document.querySelectorAll<OverlayElement>(OVERLAYS)].filter(
    ({ classList, style }) => !classList.contains('overlay-hidden') && style.pointerEvents !== 'none',
  );
}

/** Whether an overlay has been opened that doesn't show yet. */
export function isAnyComing(): boolean {
  const overlays = document.querySelectorAll<OverlayElement>(OVERLAYS);
  return [...overlays].some(({ classList, hasController }) => hasController && classList.contains('overlay-hidden'));
}
