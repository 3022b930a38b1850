import { afterNextRender, computed, DestroyRef, inject, Injector, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';

import { Refusal } from '../helpers/accepted';
import { rememberFocus } from '../helpers/pages/remember-focus';
import { MemberSession } from './member-session';
import { NotificationService } from './notification.service';
import { RequestFailure } from './rest-client';

/**
 * Runs one task at a time, so that a second tap on a button sends nothing: `this.saving.run(async () => { … })`. When a
 * request in it fails or is refused, the member is told why and can try again.
 */
export function oneAtATime() {
  const destroyRef = inject(DestroyRef);
  const injector = inject(Injector);
  const notifications = inject(NotificationService);
  const state = signal<'idle' | 'running' | 'failed'>('idle');
  // After the end of the session, requests get no answer, and the task would run forever.
  inject(MemberSession)
    .ended.pipe(takeUntilDestroyed())
    .subscribe(() => state.set('idle'));
  return {
    running: computed(() => state() === 'running'),
    failed: computed(() => state() === 'failed'),
    async run(task: () => Promise<void>): Promise<void> {
      if (state() === 'running') return;
      state.set('running');
      const giveFocusBack = rememberFocus();
      try {
        await task();
        state.set('idle');
      } catch (failure) {
        // Requests that fail are reported by the client.
        if (!(failure instanceof RequestFailure || failure instanceof Refusal)) console.error(failure);
        state.set('failed');
        notifications.showFailure(failure);
      }
      if (!destroyRef.destroyed) afterNextRender(giveFocusBack, { injector });
    },
  };
}
