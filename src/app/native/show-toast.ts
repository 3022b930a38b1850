import { NativeToast } from './phone';

const edges = { top: 'flex-start', bottom: 'flex-end' };

/** Where toasts stand one below the other. */
const places = new Map<NativeToast['position'], HTMLElement>();

function placeAt(position: NativeToast['position']): HTMLElement {
  const known = places.get(position);
  if (known) return known;
  const place = document.createElement('div');
  place.style.cssText = `position: fixed; inset: 0; z-index: 2147483000; pointer-events: none;
    display: flex; flex-direction: column; gap: 8px; align-items: center; justify-content: ${edges[position]};
    padding: calc(env(safe-area-inset-top) + 8px) 24px calc(env(safe-area-inset-bottom) + 48px);`;
  place.setAttribute('role', 'status');
  document.body.append(place);
  places.set(position, place);
  return place;
}

/**
 * A toast as phones draw it. The page draws it itself: Android shows the toasts of its system at the bottom only, and
 * knows two durations.
 */
export function showToast({ message, duration, position, raisedBy = 0 }: NativeToast): void {
  const toast = document.createElement('div');
  toast.style.cssText = `margin-bottom: ${raisedBy}px; padding: 12px 20px; border-radius: 24px;
    background: rgb(32 33 36 / 92%); color: white; font: 14px/1.4 var(--ion-font-family, sans-serif);
    text-align: center; overflow-wrap: anywhere;`;
  toast.textContent = message;
  const place = placeAt(position);
  // The same once more only stays longer.
  for (const shown of [...place.children]) if (shown.textContent === message) shown.remove();
  // Below the message about the network.
  place.style.top = `${document.querySelector('app-notices')?.clientHeight ?? 0}px`;
  place.append(toast);
  setTimeout(() => toast.remove(), duration);
}
