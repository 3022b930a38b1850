/** Milliseconds in which a finger notices what has come, and stops on its way to what was there before. */
const TIME_TO_NOTICE = 350;
/** Milliseconds for which it holds on after something has moved in. */
const TIME_TO_REST = 200;
/** Pixels by which the second tap of an impatient finger may miss the first. */
const MISS = 24;

/** What the control kit tells of pages, and of what comes or goes over them. */
const overlays = ['Alert', 'Loading', 'Modal', 'Popover'];
const ARRIVALS = [
  'ionViewWillEnter',
  ...overlays.flatMap((kind) => [`ion${kind}WillPresent`, `ion${kind}WillDismiss`]),
];
const RESTS = ['ionViewDidEnter', ...overlays.map((kind) => `ion${kind}DidPresent`)];

const CONTROLS = 'a, button, label, .ion-activatable';

/** Resolves once what has changed can be seen: it is drawn in the first frame, and there with the second. */
const drawn = () => new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));

/** Tells whether a tap was made too early for what has come. On a busy phone it is dealt with later. */
function moment() {
  let coming = 0;
  let end = 0;
  return {
    isOver: (at: number) => !coming && at >= end,
    /** Resolves when it is over, unless another one has begun meanwhile. */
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
 * The second tap of an impatient finger was not meant for what the first one has brought. Pages, sheets and dialogs take taps
 * only a moment after they can be seen, and so does whatever else has come to lie under the finger, there alone. The class
 * `settling` on the document tells of the former to the styles, which let the member scroll meanwhile. Keyboards and screen
 * readers have nothing to wait for.
 */
export function guardTaps(): void {
  const { classList } = document.documentElement;
  const arrival = moment();
  const replacement = moment();
  const settle = () => {
    if (!arrival.isOver(performance.now())) return;
    classList.remove('settling');
    // What is there by now can be seen. A page that is still empty there goes on being watched.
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
  /** The same when something else has come to lie there, and what that is. */
  let replaced: { spot: typeof spot; other?: Element } = { spot };
  /** Another control that lies there now, be it on a page that has come, or in what it has loaded. */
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
    // A finger that begins to scroll there moves what lies below.
    other.classList.add('just-come');
    void replacement.begin(TIME_TO_NOTICE).then(() => other.classList.remove('just-come'));
  };
  const isReplaced = ({ x, y }: { x: number; y: number }) => {
    const { spot, other } = replaced;
    // On a busy phone its time may be over by now.
    const isHeld = !!other?.classList.contains('just-come');
    other?.classList.remove('just-come');
    const isOnIt = !!other?.contains(document.elementFromPoint(x, y));
    other?.classList.toggle('just-come', isHeld);
    return isOnIt || Math.hypot(x - spot.x, y - spot.y) < MISS;
  };
  const forget = () => {
    // What has changed since the last frame nobody has seen yet.
    if (look) lookThere();
    changes.disconnect();
  };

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
      // Without a pointer, nothing has been tapped.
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
