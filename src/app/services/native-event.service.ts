import { Service } from '@angular/core';
import { Subject } from 'rxjs';

export const NativeEvent = { BackButton: 0, Resume: 1, Pause: 2 } as const;
export type NativeEvent = (typeof NativeEvent)[keyof typeof NativeEvent];

/** Tells the app whether it runs in the native shell, and passes on the shell's events. */
@Service()
export class NativeEventService {
  /** False until the shell is ready. */
  isNativeShell = false;

  readonly nativeEvent = new Subject<NativeEvent>();

  sendEvent(event: NativeEvent): void {
    this.nativeEvent.next(event);
  }
}
