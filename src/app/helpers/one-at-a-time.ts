import { computed, inject, signal } from '@angular/core';

import { NotificationService } from '../services/notification.service';

/**
 * Runs one task at a time, so that a second tap on a button sends nothing: `this.saving.run(async () => { … })`. When a
 * request in it fails, the member is told and can try again.
 */
export function oneAtATime() {
  const notifications = inject(NotificationService);
  const state = signal<'idle' | 'running' | 'failed'>('idle');
  return {
    running: computed(() => state() === 'running'),
    failed: computed(() => state() === 'failed'),
    async run(task: () => Promise<void>): Promise<void> {
      if (state() === 'running') return;
      state.set('running');
      try {
        await task();
        state.set('idle');
      } catch (failure) {
        console.error(failure);
        state.set('failed');
        notifications.showFailure();
      }
    },
  };
}
