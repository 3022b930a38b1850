import { inject, Service, Type } from '@angular/core';
import { ModalController } from '@ionic/angular';

import { GlobalConstants, OpenDialog } from '../../environments/environment';
import { createOnce, ended, Ending, Inputs, OpenOverlays, OverlayOptions } from './overlay';

export interface DialogOptions extends OverlayOptions {
  /** A change of screen closes it. Verifications and notices are not registered: they stay. */
  readonly registered?: boolean;
}

/** Opens dialogs: windows in the middle of the screen. */
@Service()
export class Dialogs {
  private readonly modals = inject(ModalController);
  private readonly registered = new OpenOverlays<OpenDialog>((dialog) => {
    GlobalConstants.activeModal = dialog;
  });

  async open<Value = never, Component = unknown>(
    component: Type<Component>,
    inputs: Inputs<Component>,
    options: DialogOptions,
  ): Promise<Ending<Value>> {
    const modal = await createOnce(component, () =>
      this.modals.create({
        component,
        componentProps: inputs,
        htmlAttributes: { 'aria-label': options.label },
        backdropDismiss: !options.static,
        cssClass: ['dialog', options.cssClass ?? ''],
      }),
    );
    if (!modal) return {};
    const registration = {
      close: (result?: string) => {
        this.registered.remove(registration);
        void modal.dismiss(undefined, result);
      },
    };
    if (options.registered) this.registered.add(registration);
    const ending = await ended<Value>(modal);
    this.registered.remove(registration);
    return ending;
  }
}
