/**
 * With a mouse, who drags selects text. Ionic 9.0.5 takes it for a finger that pulls a list, a sheet or the page before.
 * What is made for it still moves: a sheet by its handle, and switches.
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
