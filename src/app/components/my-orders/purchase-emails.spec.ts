/*
 * Follows a ticket e-mail from the tap to the answer, once accepted and once refused, with a
 * second tap in between.
 */
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';

import { prepareOverlays } from '../../../testing/overlays';
import { Reply } from '../../models/reply.model';
import { purchaseEmails } from './purchase-emails';

it.each([
  { status: 'success', sent: 2 },
  { status: 'error', sent: -1 },
])(
  'the row tells whether its e-mail is on its way, and then whether it was sent ($status)',
  async ({ status, sent }) => {
    // Holds the answer back, so the test can look at the row while the request is under way.
    const reply = new Subject<Reply>();
    const SendTicketPurcahseEmail = vi.fn(() => reply);
    prepareOverlays({ SendTicketPurcahseEmail });
    const { tickets } = TestBed.runInInjectionContext(purchaseEmails);

    tickets.send(77, 2);
    // Comes while the first e-mail is still on its way and is dropped: row 3 never loads, and the
    // API gets one call.
    tickets.send(78, 3);
    expect([tickets.loading(), tickets.sent()]).toEqual([2, -1]);
    reply.next({ status, message: '', data: null });
    reply.complete();
    await vi.waitFor(() => expect([tickets.loading(), tickets.sent()]).toEqual([-1, sent]));
    expect(SendTicketPurcahseEmail.mock.calls).toEqual([[5001, 77]]);
  },
);
