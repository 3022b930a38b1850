/** Milliseconds for which taps are ignored after something new appears. A finger needs that long to notice it, and to stop. */
const TIME_TO_NOTICE = 350;
/** Milliseconds for which taps are ignored after the animation of a page, sheet or dialog has ended. */
const TIME_TO_REST = 200;
/** Pixels. A second tap this close to the first one was probably meant for the same control. */
const MISS = 24;

/** The events that Ionic sends when a page, sheet or dialog comes or goes. */
const overlays = ['Alert', 'Loading', 'Modal', 'Popover'];
const ARRIVALS = [
  'ionViewWillEnter',
  ...overlays.flatMap((kind) => [`ion${kind}WillPresent`, `ion${kind}WillDismiss`]),
];
const RESTS = ['ionViewDidEnter', ...overlays.map((kind) => `ion${kind}DidPresent`)];

const CONTROLS = 'a, button, label, .ion-activatable';

/** Resolves once a change can be seen: the browser draws it in the first frame, and it is on the screen with the second. */
const drawn = () => new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));

/** A time in which taps come too early. `isOver` takes the time of the tap, since a busy phone may handle it much later. */
function moment() {
  let coming = 0;
  let end = 0;
  return {
    isOver: (at: number) => !coming && at >= end,
    /** Starts the time, or makes it longer. Resolves when it is over. */
    begin: async (time: number) => {
      coming++;
      await drawn();
      coming--;
      end = Math.max(end, performance.now() + time);
      // Timers are a little early at times.
      while (end > performance.now()) await new Promise((resolve) => setTimeout(resolve, end - performance.now()));
    },
  };
}

/**
 * An impatient finger taps twice, and the second tap would hit what the first one has opened. So pages, sheets and dialogs ignore
 * taps for a moment after they appear. If only the control under the finger is replaced by another, taps are ignored at that
 * place alone. Meanwhile the document has the class `settling`, whose styles still let the member scroll. Keyboards and screen
 * readers are not affected.
 */
export function guardTaps(): void {
  const { classList } = document.documentElement;
  const arrival = moment();
  const replacement = moment();
  const settle = () => {
    if (!arrival.isOver(performance.now())) return;
    classList.remove('settling');
    // A control that lies under the finger by now was visible long enough. If there is none yet, the page is still loading: go on
    // watching.
    if (findOther()) changes.disconnect();
  };
  const guard = (time: number) => {
    classList.add('settling');
    void arrival.begin(time).then(settle);
  };
  for (const event of ARRIVALS) document.addEventListener(event, () => guard(TIME_TO_NOTICE), true);
  for (const event of RESTS) document.addEventListener(event, () => guard(TIME_TO_REST), true);

  /** Where the member has tapped last. */
  let spot = { x: 0, y: 0 };
  /** The place where another control has replaced the one that was tapped, and that new control. */
  let replaced: { spot: typeof spot; other?: Element } = { spot };
  /** Finds another control at the place of the last tap, on a new page or in what the page has loaded. */
  let findOther = (): Element | undefined => undefined;
  let look = 0;
  const changes = new MutationObserver(() => (look ||= requestAnimationFrame(lookThere)));
  const lookThere = () => {
    cancelAnimationFrame(look);
    look = 0;
    const other = findOther();
    if (!other) return;
    changes.disconnect();
    replaced = { spot, other };
    // The class makes the new control ignore taps, but not a finger that scrolls.
    other.classList.add('just-come');
    void replacement.begin(TIME_TO_NOTICE).then(() => other.classList.remove('just-come'));
  };
  const isReplaced = ({ x, y }: { x: number; y: number }) => {
    const { spot, other } = replaced;
    // The class hides the control from `elementFromPoint`, so it is taken off for a moment. On a busy phone it may be gone
    // already.
    const isHeld = !!other?.classList.contains('just-come');
    other?.classList.remove('just-come');
    const isOnIt = !!other?.contains(document.elementFromPoint(x, y));
    other?.classList.toggle('just-come', isHeld);
    return isOnIt || Math.hypot(x - spot.x, y - spot.y) < MISS;
  };
  const forget = () => {
    // The member has not seen yet what has changed since the last frame.
    if (look) lookThere();
    changes.disconnect();
  };

  /** Whether the tap that has just begun came too early. */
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
    (event) => {
      if (look) lookThere();
      const { timeStamp } = event;
      isEarly = !arrival.isOver(timeStamp) || (!replacement.isOver(timeStamp) && isReplaced(event));
      settle();
    },
    options,
  );
  document.addEventListener(
    'click',
    (event) => {
      const wasEarly = isEarly;
      isEarly = false;
      // A click without a pointer comes from the keyboard or a screen reader.
      if (!event.detail) return;
      if (wasEarly) {
        event.preventDefault();
        event.stopImmediatePropagation();
        return;
      }
      const { x, y } = event;
      const tapped = (event.target as Element).closest(CONTROLS);
      if (!tapped) return;
      spot = { x, y };
      findOther = () => {
        const found = document.elementFromPoint(x, y)?.closest(CONTROLS);
        return found && !tapped.contains(found) && !found.contains(tapped) ? found : undefined;
      };
      changes.observe(document.body, { subtree: true, childList: true, attributeFilter: ['class', 'hidden'] });
    },
    true,
  );
}
