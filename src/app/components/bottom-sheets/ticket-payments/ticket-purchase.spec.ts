import { ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NEVER, Observable, of } from 'rxjs';

import { prepareOverlays } from '../../../../testing/overlays';
import { EventModel } from '../../../models/event.model';
import { Reply } from '../../../models/reply.model';
import { AuthenticationService } from '../../../services/authentication.service';
import { ticketPurchase } from './ticket-purchase';

it('lets nobody pay the old price after a refusal, also while the new one is still to come', async () => {
  prepareOverlays({});
  TestBed.configureTestingModule({ providers: [{ provide: ElementRef, useValue: new ElementRef(document.body) }] });
  vi.spyOn(TestBed.inject(AuthenticationService), 'GetCountryByCommunityID').mockReturnValue(NEVER);
  const event = { id: 9, ticketPrice: 450, remainingTickets: 5 } as EventModel;
  const load = vi
    .fn((): Observable<Reply<EventModel>> => NEVER)
    .mockReturnValueOnce(of({ status: 'success', message: '', data: event }));
  const content = { contentID: 9, postID: 'concert', channelID: 7, contentType: 'Event' };
  const { flow, quantity } = TestBed.runInInjectionContext(() =>
    ticketPurchase({ content: () => content, load, purpose: () => 'content', source: 'Mobile' }),
  );
  await vi.waitUntil(() => flow.isSumKnown());
  quantity.set(2);
  expect(flow.profile.amount()).toBe('900');
  flow.profile.refused?.();
  await vi.waitUntil(() => load.mock.calls.length === 2);
  expect([flow.isSumKnown(), flow.profile.amount(), quantity()]).toEqual([false, '', 2]);
});
