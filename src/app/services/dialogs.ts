import { inject, Service, Type } from '@angular/core';
import { ModalController } from '@ionic/angular';

import { GlobalConstants } from '../../environments/environment';
import { ended, Ending, Inputs, OverlayOptions, startOpening } from './overlay';

export interface DialogOptions extends OverlayOptions {
  /** A change of screen closes it. Verifications and notices are not registered: they stay. */
  readonly registered?: boolean;
  /** The screen behind stays in use. */
  readonly withoutBackdrop?: boolean;
}

/** Opens dialogs: windows in the middle of the screen. */
@Service()
export class Dialogs {
  private readonly modals = inject(ModalController);

  async open<Value = never, Component = unknown>(
    component: Type<Component>,
    inputs: Inputs<Component> = {},
    options: DialogOptions = {},
  ): Promise<Ending<Value>> {
    if (!startOpening(component)) return {};
    const modal = await this.modals.create({
      component,
      componentProps: inputs,
      backdropDismiss: !options.static,
      showBackdrop: !options.withoutBackdrop,
      focusTrap: !options.withoutBackdrop,
      cssClass: ['dialog', options.cssClass ?? ''],
    });
    const registration = { close: (result?: string) => void modal.dismiss(undefined, result) };
    if (options.registered) GlobalConstants.activeModal = registration;
    const ending = await ended<Value>(modal);
    if (GlobalConstants.activeModal === registration) GlobalConstants.activeModal = null;
    return ending;
  }
}
