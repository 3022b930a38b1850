import { Service } from '@angular/core';

import { GlobalConstants } from '../../environments/environment';
import { End, OverlayOptions, Overlays } from './overlays';

export interface DialogOptions extends OverlayOptions {
  /** A change of screen closes it. Verifications and notices are not registered: they stay. */
  readonly registered?: boolean;
}

/** Opens dialogs: windows in the middle of the screen. */
@Service()
export class Dialogs extends Overlays<DialogOptions> {
  protected override look({ cssClass = '' }: DialogOptions) {
    return { cssClass: ['dialog', cssClass] };
  }

  protected override isRegistered({ registered = false }: DialogOptions): boolean {
    return registered;
  }

  protected override register(topmost: End | undefined): void {
    GlobalConstants.activeModal = topmost ? { close: topmost } : null;
  }
}
