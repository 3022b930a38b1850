import { inject, Service, Type } from '@angular/core';
import { ModalController } from '@ionic/angular';

import { GlobalConstants, OpenBottomSheet } from '../../environments/environment';
import { createOnce, ended, Ending, Inputs, OpenOverlays, OverlayOptions } from './overlay';

/** Opens bottom sheets. A step back closes the topmost, a change of screen all of them. */
@Service()
export class Sheets {
  private readonly modals = inject(ModalController);
  private readonly registered = new OpenOverlays<OpenBottomSheet>((sheet) => {
    GlobalConstants.activeBottomSheet = sheet;
  });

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
    const registration = {
      dismiss: () => {
        this.registered.remove(registration);
        void modal.dismiss();
      },
    };
    this.registered.add(registration);
    const ending = await ended<Value>(modal);
    this.registered.remove(registration);
    return ending;
  }
}
