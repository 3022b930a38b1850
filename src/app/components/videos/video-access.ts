import { computed, inject, linkedSignal } from '@angular/core';
import { catchError, EMPTY, filter, merge, startWith, Subject, switchMap, timer } from 'rxjs';

import { whileVisited } from '../../helpers/pages/while-visited';
import { ApiService } from '../../services/api.service';
import { onAppReturn } from '../../services/app-returns';
import { AuthenticationService } from '../../services/authentication.service';
import { SharedService } from '../../services/shared.service';
import { accessAfter, accessAfterPayment, unknownAccess } from './access';

/** Milliseconds until the back end is asked once more: a payment or an upload may just have been settled. */
const ASK_AGAIN = 5000;

/** What the member may watch of a video, and whether the paywall is up. */
export function videoAccess(identifier: () => string | undefined) {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const { onNetworkFound } = inject(SharedService);
  const paid = new Subject<void>();
  /** The member may have paid elsewhere, or approved the payment. */
  const returned = new Subject<void>();
  onAppReturn(() => returned.next());
  const twice = () => timer(ASK_AGAIN).pipe(startWith(0));

  const access = linkedSignal({ source: identifier, computation: () => unknownAccess });
  const previewEnd = computed(() => access().previewEnd);
  const isPreviewOver = linkedSignal({ source: previewEnd, computation: (end = Infinity) => end <= Date.now() });

  whileVisited(identifier, (id, stay) => {
    const answers = merge(twice(), paid.pipe(switchMap(twice)), returned, onNetworkFound).pipe(
      switchMap(() => api.GetVideosByIdentifierID(id, authentication.memberID).pipe(catchError(() => EMPTY))),
      filter(({ status }) => status === 'success'),
    );
    stay.add(answers.subscribe(({ data }) => access.update((before) => accessAfter(before, data, Date.now()))));
  });
  whileVisited(previewEnd, (end, stay) => stay.add(timer(new Date(end)).subscribe(() => isPreviewOver.set(true))));

  return {
    latest: access.asReadonly(),
    isLocked: isPreviewOver.asReadonly(),
    onPaid: () => {
      access.update(accessAfterPayment);
      paid.next();
    },
  };
}
