import { Service } from '@angular/core';

import { GlobalConstants } from '../../environments/environment';
import { End, OverlayOptions, Overlays } from './overlays';

/** Opens bottom sheets. A step back closes the topmost, a change of screen all of them. */
@Service()
export class Sheets extends Overlays {
  protected override readonly registersAll = true;

  protected override look(options: OverlayOptions) {
    return {
      breakpoints: options.static ? [1] : [0, 1],
      initialBreakpoint: 1,
      handle: !options.static,
      cssClass: ['sheet'],
    };
  }

  protected override register(topmost: End | undefined): void {
    GlobalConstants.activeBottomSheet = topmost ? { dismiss: topmost } : null;
  }
}
