/*
 * Checks how long a toast stays on a device, by looking one second before the expected end and
 * again at that end.
 */
import { TestBed } from '@angular/core/testing';

import { NativeEventService } from './native-event.service';
import { NotificationService } from './notification.service';

afterEach(() => vi.useRealTimers());

it.each([
  { message: 'Saved.', seconds: 2, why: 'as all toasts of phones' },
  { message: 'We don’t know whether it has worked. '.repeat(4), seconds: 5, why: 'it takes longer to read' },
])('shows a message of $message.length characters for $seconds seconds on a device: $why', ({ message, seconds }) => {
  vi.useFakeTimers();
  TestBed.inject(NativeEventService).isNativeShell = true;
  const notifications = TestBed.inject(NotificationService);
  notifications.showSuccess(message);
  vi.advanceTimersByTime(seconds * 1000 - 1000);
  expect(notifications.toasts()).toHaveLength(1);
  vi.advanceTimersByTime(1000);
  expect(notifications.toasts()).toHaveLength(0);
});
