/**
 * With a mouse, who drags selects text. Ionic 9.0.5 takes it for a finger that pulls a list, a sheet or the page before. A
 * sheet still moves by its handle.
 */
export function pullByFingerOnly(): void {
  let isOnHandle = false;
  addEventListener(
    'mousedown',
    (event) => {
      const [target] = event.composedPath();
      isOnHandle = target instanceof Element && target.matches('.modal-handle');
    },
    true,
  );
  addEventListener(
    'mousemove',
    (event) => {
      if (event.buttons && !isOnHandle) event.stopPropagation();
    },
    true,
  );
}
