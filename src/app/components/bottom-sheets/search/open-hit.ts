import { inject } from '@angular/core';

import { injectOverlay } from '../../../services/overlays';
import { Screens } from '../../../services/screens';

/** Leads from a hit to its screen. The sheet goes first: that screen may lie right below it. */
export function hitOpener(): (open: (screens: Screens) => void) => void {
  const screens = inject(Screens);
  const sheet = injectOverlay();
  return (open) => {
    sheet.close();
    open(screens);
  };
}
