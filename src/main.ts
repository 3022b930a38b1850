/*
 * Starts the app: the window is prepared first, then a `Phone` is awaited, and Angular is
 * bootstrapped last.
 */
import { platformBrowser } from '@angular/platform-browser';

import { AppModule } from './app/app.module';
import { guardTaps } from './app/helpers/pages/guard-taps';
import { pullByFingerOnly } from './app/helpers/pages/pull-by-finger';
import { leadFocus } from './app/helpers/pages/remember-focus';
import { choosePhone } from './app/native/choose-phone';
import { endTyping } from './app/native/end-typing';
import { keepFields } from './app/native/keep-fields';
import { Phone } from './app/native/phone';
import { makeStorageUsable } from './app/native/usable-storage';

async function start(): Promise<void> {
  makeStorageUsable();
  keepFields();
  endTyping();
  guardTaps();
  leadFocus();
  pullByFingerOnly();
  // Angular has to wait for this, since the phone is provided as a finished value at the platform,
  // above the app's own injectors.
  const phone = await choosePhone();
  await platformBrowser([{ provide: Phone, useValue: phone }]).bootstrapModule(AppModule);
}

// A failed step ends the start: it is logged, and nothing tries again.
start().catch((failure: unknown) => {
  console.error(failure);
});
