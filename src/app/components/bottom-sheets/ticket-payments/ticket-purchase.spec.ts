/*
 * Checks two rules of `ticketPurchase` through the profile of its flow, without any screen. One is
 * that a refusal takes the old sum away until the event is loaded again. The other is that a
 * payment can still be found in the member's purchases after the injector of the sheet is
 * destroyed.
 */
import { createEnvironmentInjector, ElementRef, EnvironmentInjector, runInInjectionContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, NEVER, Observable, of } from 'rxjs';

import { prepareOverlays } from '../../../../testing/overlays';
import { EventModel } from '../../../models/event.model';
import { Reply } from '../../../models/reply.model';
import { AuthenticationService } from '../../../services/authentication.service';
import { ticketPurchase } from './ticket-purchase';

const success = <Data>(data: Data) => of({ status: 'success', message: '', data });
/**
 * This row fits the event below by its `sqlID` 12, not by its `id` 9, and fits a payment of 900.
 */
const GetPurchasedEventsDetail = vi.fn(() => success([{ eventID: 12, amount: 900 }]));
const event = { id: 9, sqlID: 12, ticketPrice: 450, remainingTickets: 5 } as EventModel;
const content = { contentID: 9, postID: 'concert', channelID: 7, contentType: 'Event' };

beforeEach(() => {
  prepareOverlays({ GetPurchasedEventsDetail });
  TestBed.configureTestingModule({ providers: [{ provide: ElementRef, useValue: new ElementRef(document.body) }] });
  // Never answers, so neither test may wait for it.
  vi.spyOn(TestBed.inject(AuthenticationService), 'GetCountryByCommunityID').mockReturnValue(NEVER);
});

it('lets nobody pay the old price after a refusal, also while the new one is still to come', async () => {
  // Only the first load answers. The second stays open, which holds the purchase between the
  // refusal and the new price.
  const load = vi.fn((): Observable<Reply<EventModel>> => NEVER).mockReturnValueOnce(success(event));
  const { flow, quantity } = TestBed.runInInjectionContext(() =>
    ticketPurchase({ content: () => content, load, purpose: () => 'content', source: 'Mobile' }),
  );
  await vi.waitUntil(() => flow.isSumKnown());
  quantity.set(2);
  // Two tickets at 450 each.
  expect(flow.profile.amount()).toBe('900');
  flow.profile.refused?.();
  await vi.waitUntil(() => load.mock.calls.length === 2);
  // Without an event the amount is empty, but the chosen number stays.
  expect([flow.isSumKnown(), flow.profile.amount(), quantity()]).toEqual([false, '', 2]);
});

it('finds the tickets that were paid for although the sheet is closed by then', async () => {
  const sheet = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
  const { flow } = runInInjectionContext(sheet, () =>
    ticketPurchase({ content: () => content, load: () => success(event), purpose: () => 'content', source: 'Mobile' }),
  );
  await vi.waitUntil(() => flow.isSumKnown());
  const found = async () => (await firstValueFrom(flow.profile.history(5001, 900, []))).data.length;
  // The first search gets an empty list, the next one the row from the top.
  GetPurchasedEventsDetail.mockReturnValueOnce(success([]));
  expect(await found()).toBe(0);
  sheet.destroy();
  expect(await found()).toBe(1);
});
