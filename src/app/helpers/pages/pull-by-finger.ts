/**
 * Who drags with a mouse wants to select text, but Ionic 9.0.5 would pull the list, the sheet or the page. So it doesn't get
 * these events, except on the handle of a sheet and on switches.
 */
export function pullByFingerOnly(): void {
  let canMove = false;
  addEventListener(
    'mousedown',
    (event) => {
      canMove = event
        .composedPath()
        .some((part) => part instanceof Element && part.matches('.modal-handle, ion-toggle'));
    },
    true,
  );
  addEventListener(
    'mousemove',
    (event) => {
      if (event.buttons && !canMove) event.stopPropagation();
    },
    true,
  );
}
