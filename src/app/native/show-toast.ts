import { NativeToast } from './phone';

const edges = { top: 'flex-start', center: 'center', bottom: 'flex-end' };

/**
 * A toast as phones draw it. The page draws it itself: Android shows the toasts of its system at the bottom only, and
 * knows two durations.
 */
export function showToast({ message, duration, position, raisedBy = 0 }: NativeToast): void {
  const place = document.createElement('div');
  place.style.cssText = `position: fixed; inset: 0; z-index: 2147483000; pointer-events: none;
    display: flex; justify-content: center; align-items: ${edges[position]};
    padding: calc(env(safe-area-inset-top) + 48px) 24px calc(env(safe-area-inset-bottom) + ${48 + raisedBy}px);`;
  const toast = document.createElement('div');
  toast.style.cssText = `padding: 12px 20px; border-radius: 24px; background: rgb(32 33 36 / 92%); color: white;
    font: 14px/1.4 var(--ion-font-family, sans-serif); text-align: center; overflow-wrap: anywhere;`;
  toast.setAttribute('role', 'status');
  toast.textContent = message;
  place.append(toast);
  document.body.append(place);
  setTimeout(() => place.remove(), duration);
}
