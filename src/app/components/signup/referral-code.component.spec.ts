/*
 * Checks that the referral field judges the code it holds now, even when answers arrive out of
 * order or while the field is empty. The back end is replaced by subjects that the test answers by
 * hand, so it decides which answer comes first.
 */
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';

import { AuthenticationService } from '../../services/authentication.service';
import { ReferralCodeComponent } from './referral-code.component';

it('judges the code that is in the field, whatever answers come late', async () => {
  const answers: Record<string, Subject<{ status: string }>> = {};
  // The subject is stored under its code at the moment of the call. passes() asks before its first
  // await, so the subject is there and listened to when the test answers.
  const checkMemberRefferalCode = vi.fn((code: string) => (answers[code] = new Subject()));
  TestBed.configureTestingModule({
    providers: [{ provide: AuthenticationService, useValue: { checkMemberRefferalCode } }],
  });
  const fixture = TestBed.createComponent(ReferralCodeComponent);
  const field = fixture.componentInstance;

  // An empty field passes without a question; the list of calls further down has no entry for it.
  expect(await field.passes()).toBe(true);

  fixture.componentRef.setInput('code', 'old');
  const old = field.passes();
  fixture.componentRef.setInput('code', 'new');
  const passes = Promise.all([field.passes(), field.passes()]);
  // The newer code is answered first and the older one fails afterwards; the late error must not
  // replace the verdict on 'new'.
  answers['new']?.next({ status: 'success' });
  answers['old']?.next({ status: 'error' });
  await old;

  expect(await passes).toEqual([true, true]);
  // Both calls of passes() for 'new' shared one request.
  expect(checkMemberRefferalCode.mock.calls).toEqual([['old'], ['new']]);
  await fixture.whenStable();
  expect((fixture.nativeElement as HTMLElement).textContent).toContain('your referral code is valid');

  // The answer comes while the field is empty, and holds when the same is typed again.
  fixture.componentRef.setInput('code', 'friend');
  const friend = field.passes();
  fixture.componentRef.setInput('code', '');
  answers['friend']?.next({ status: 'success' });
  await friend;
  fixture.componentRef.setInput('code', 'friend');
  await fixture.whenStable();
  expect((fixture.nativeElement as HTMLElement).textContent).toContain('your referral code is valid');
});
