import { Service } from '@angular/core';

import { GlobalConstants } from '../../environments/environment';
import { End, OverlayOptions, Overlays } from './overlays';

export interface SheetOptions extends OverlayOptions {
  /** One that is not stays until it is closed by hand. */
  readonly registered?: boolean;
}

/** Opens bottom sheets. A step back closes the topmost, a change of screen all of them. */
@Service()
export class Sheets extends Overlays<SheetOptions> {
  protected override look(options: SheetOptions) {
    return {
      breakpoints: options.static ? [1] : [0, 1],
      initialBreakpoint: 1,
      handle: !options.static,
      cssClass: ['sheet', options.cssClass ?? ''],
    };
  }

  protected override isRegistered({ registered = true }: SheetOptions): boolean {
    return registered;
  }

  protected override register(topmost: End | undefined): void {
    GlobalConstants.activeBottomSheet = topmost ? { dismiss: topmost } : null;
  }
}
