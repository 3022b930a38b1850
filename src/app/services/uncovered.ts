import { filter, fromEvent, merge, Observable, startWith, take } from 'rxjs';

import { openOverlays } from '../helpers/pages/open-overlays';

const closings = ['ionModalDidDismiss', 'ionAlertDidDismiss', 'ionPopoverDidDismiss'];

/** Emits once, as soon as no sheet, dialog, question or menu lies over the element, which may stand in one itself. */
export function uncovered(element: Element): Observable<unknown> {
  return merge(...closings.map((closing) => fromEvent(document, closing))).pipe(
    startWith(undefined),
    filter(() => openOverlays().at(-1)?.contains(element) ?? true),
    take(1),
  );
}
