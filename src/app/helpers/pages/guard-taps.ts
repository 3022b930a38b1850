/** Milliseconds in which a finger notices what has come, and stops on its way to what was there before. */
const TIME_TO_NOTICE = 350;
/** Milliseconds for which it holds on after something has moved in. */
const TIME_TO_REST = 200;

/** What the control kit tells of pages, and of what comes or goes over them. */
const overlays = ['Alert', 'Loading', 'Modal', 'Popover'];
const ARRIVALS = [
  'ionViewWillEnter',
  ...overlays.flatMap((kind) => [`ion${kind}WillPresent`, `ion${kind}WillDismiss`]),
];
const RESTS = ['ionViewDidEnter', ...overlays.map((kind) => `ion${kind}DidPresent`)];

const CONTROLS = 'a, button, label, .ion-activatable';

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

/**
 * The second tap of an impatient finger was not meant for what the first one has brought. Pages, sheets, dialogs and whatever
 * else comes to lie under the finger take taps only a moment after they can be seen. The class `settling` on the document
 * tells so to the styles, which let the member scroll meanwhile. Keyboards and screen readers have nothing to wait for.
 */
export function guardTaps(): void {
  const { classList } = document.documentElement;
  let guards = 0;
  const guard = async (time: number) => {
    guards++;
    classList.add('settling');
    // It is drawn in the first frame, and there with the second.
    await nextFrame();
    await nextFrame();
    await new Promise((resolve) => setTimeout(resolve, time));
    // On a busy phone, taps have waited as well: they are dealt with before the next frame.
    await nextFrame();
    if (--guards) return;
    classList.remove('settling');
    // What is there by now can be seen. A page that is still empty there goes on being watched.
    if (isReplaced()) changes.disconnect();
  };
  /** Whether another control lies now where the member has tapped, be it on a page that has come, or in what it has loaded. */
  let isReplaced = () => false;
  let look = 0;
  const changes = new MutationObserver(() => (look ||= requestAnimationFrame(lookThere)));
  const lookThere = () => {
    cancelAnimationFrame(look);
    look = 0;
    if (!isReplaced()) return;
    changes.disconnect();
    void guard(TIME_TO_NOTICE);
  };
  const forget = () => {
    // What has changed since the last frame nobody has seen yet.
    if (look) lookThere();
    changes.disconnect();
  };

  for (const event of ARRIVALS) document.addEventListener(event, () => void guard(TIME_TO_NOTICE), true);
  for (const event of RESTS) document.addEventListener(event, () => void guard(TIME_TO_REST), true);

  /** The tap that is under way began before its time. */
  let isEarly = false;
  const options = { capture: true, passive: true };
  document.addEventListener('wheel', forget, options);
  document.addEventListener('keydown', forget, options);
  document.addEventListener(
    'pointercancel',
    () => {
      forget();
      isEarly = false;
    },
    options,
  );
  document.addEventListener(
    'pointerdown',
    () => {
      if (look) lookThere();
      isEarly = classList.contains('settling');
    },
    options,
  );
  document.addEventListener(
    'click',
    (event) => {
      const wasEarly = isEarly;
      isEarly = false;
      // Without a pointer, nothing has been tapped.
      if (!event.detail) return;
      if (wasEarly) {
        event.preventDefault();
        event.stopImmediatePropagation();
        return;
      }
      const { clientX, clientY } = event;
      const tapped = (event.target as Element).closest(CONTROLS);
      if (!tapped) return;
      isReplaced = () => {
        const found = document.elementFromPoint(clientX, clientY)?.closest(CONTROLS);
        return !!found && !tapped.contains(found) && !found.contains(tapped);
      };
      changes.observe(document.body, { subtree: true, childList: true, attributeFilter: ['class', 'hidden'] });
    },
    true,
  );
}
