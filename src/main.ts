import { platformBrowser } from '@angular/platform-browser';

import { AppModule } from './app/app.module';
import { choosePhone } from './app/native/choose-phone';
import { Phone } from './app/native/phone';

async function start(): Promise<void> {
  const phone = await choosePhone();
  await platformBrowser([{ provide: Phone, useValue: phone }]).bootstrapModule(AppModule);
}

start().catch((failure: unknown) => {
  console.error(failure);
});
