import { inject, Service, Type } from '@angular/core';
import { ModalController } from '@ionic/angular';

import { GlobalConstants } from '../../environments/environment';
import { ended, Ending, Inputs, OverlayOptions, createOnce } from './overlay';

/** Opens bottom sheets. The one opened last is registered: a step back or a change of screen closes it. */
@Service()
export class Sheets {
  private readonly modals = inject(ModalController);

  async open<Value = never, Component = unknown>(
    component: Type<Component>,
    inputs: Inputs<Component>,
    options: OverlayOptions,
  ): Promise<Ending<Value>> {
    const modal = await createOnce(component, () =>
      this.modals.create({
        component,
        componentProps: inputs,
        htmlAttributes: { 'aria-label': options.label },
        backdropDismiss: !options.static,
        breakpoints: options.static ? [1] : [0, 1],
        initialBreakpoint: 1,
        handle: !options.static,
        cssClass: ['sheet', options.cssClass ?? ''],
      }),
    );
    if (!modal) return {};
    const registration = { dismiss: () => void modal.dismiss() };
    GlobalConstants.activeBottomSheet = registration;
    const ending = await ended<Value>(modal);
    if (GlobalConstants.activeBottomSheet === registration) GlobalConstants.activeBottomSheet = null;
    return ending;
  }
}
