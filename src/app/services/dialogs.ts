import { Service } from '@angular/core';

import { GlobalConstants } from '../../environments/environment';
import { End, Overlays } from './overlays';

/** Opens dialogs: windows in the middle of the screen. They stay open when the screen changes, unless they are `registered`. */
@Service()
export class Dialogs extends Overlays {
  protected override readonly registersAll = false;

  protected override look() {
    return { cssClass: ['dialog'] };
  }

  protected override register(topmost: End | undefined): void {
    GlobalConstants.activeModal = topmost ? { close: topmost } : null;
  }
}
