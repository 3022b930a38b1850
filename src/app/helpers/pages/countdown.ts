import { DestroyRef, inject, signal } from '@angular/core';

/** Seconds that run down to 0, started as often as needed: `const resend = countdown(); resend.start(60);`. */
export function countdown() {
  const left = signal(0);
  let timer: ReturnType<typeof setInterval> | undefined;
  const stop = () => {
    clearInterval(timer);
    left.set(0);
  };
  inject(DestroyRef).onDestroy(stop);
  return {
    left: left.asReadonly(),
    stop,
    start: (seconds: number) => {
      stop();
      left.set(seconds);
      // The seconds are computed from the clock: phones stop timers while another app is in front.
      const end = Date.now() + seconds * 1000;
      timer = setInterval(() => {
        left.set(Math.max(Math.round((end - Date.now()) / 1000), 0));
        if (left() === 0) stop();
      }, 1000);
    },
  };
}
