/** Milliseconds in which a finger notices what has come, and stops on its way to what was there before. */
const TIME_TO_NOTICE = 350;
/** Milliseconds for which it holds on after something has moved in. */
const TIME_TO_REST = 200;
/** Half the size of what lies there meanwhile, in pixels: the second tap of an impatient finger misses the first. */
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
    if (isReplaced()) changes.disconnect();
  };
  const guard = (time: number) => {
    classList.add('settling');
    void arrival.begin(time).then(settle);
  };
  for (const event of ARRIVALS) document.addEventListener(event, () => guard(TIME_TO_NOTICE), true);
  for (const event of RESTS) document.addEventListener(event, () => guard(TIME_TO_REST), true);

  /** Where the member has tapped last, and where that was when something has come to lie there. */
  let spot = { clientX: 0, clientY: 0 };
  let shielded = spot;
  const shield = document.createElement('div');
  shield.className = 'tap-shield';
  /** Whether another control lies there now, be it on a page that has come, or in what it has loaded. */
  let isReplaced = () => false;
  let look = 0;
  const changes = new MutationObserver(() => (look ||= requestAnimationFrame(lookThere)));
  const lookThere = () => {
    cancelAnimationFrame(look);
    look = 0;
    if (!isReplaced()) return;
    changes.disconnect();
    shielded = spot;
    shield.style.translate = `${spot.clientX - MISS}px ${spot.clientY - MISS}px`;
    document.body.append(shield);
    void replacement.begin(TIME_TO_NOTICE).then(() => {
      if (replacement.isOver(performance.now())) shield.remove();
    });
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
    ({ clientX, clientY, timeStamp }) => {
      if (look) lookThere();
      const isThere = Math.hypot(clientX - shielded.clientX, clientY - shielded.clientY) < MISS;
      isEarly = !arrival.isOver(timeStamp) || (isThere && !replacement.isOver(timeStamp));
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
      const { clientX, clientY } = event;
      const tapped = (event.target as Element).closest(CONTROLS);
      if (!tapped) return;
      spot = { clientX, clientY };
      isReplaced = () => {
        const found = document.elementFromPoint(clientX, clientY)?.closest(CONTROLS);
        return !!found && !tapped.contains(found) && !found.contains(tapped);
      };
      changes.observe(document.body, { subtree: true, childList: true, attributeFilter: ['class', 'hidden'] });
    },
    true,
  );
}
