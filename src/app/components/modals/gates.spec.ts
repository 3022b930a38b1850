/*
 * Drives the account gate and the card gate through the rendered dialogs: the tests press buttons,
 * dispatch Ionic events and then look at storage, at the page and at what the openers resolve to.
 * One api object stands in for the back end in all tests, with the profile kept in the variable
 * stored. Since that object outlives a single test, beforeEach renews the profile and afterEach
 * empties localStorage, where the gates keep their flags.
 */
import { TestBed } from '@angular/core/testing';
import { of, throwError } from 'rxjs';

import { prepareOverlays, press } from '../../../testing/overlays';
import { MemberModel } from '../../models/member.model';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { UnknownOutcome } from '../../services/rest-client';
import { SharedService } from '../../services/shared.service';
import { accountConfirmed } from './verify-account/account-gate';
import { verifyAccount } from './verify-account/verify-account-modal.component';
import { verifyCard } from './verify-card/verify-card-modal.component';

/**
 * The member's own country in beforeEach. The other one serves as the country the member moves to.
 */
const pakistan = { id: 167, name: 'Pakistan', country_code: 'PK', calling_code: '+92' };
const germany = { id: 83, name: 'Germany', country_code: 'DE', calling_code: '+49' };

/**
 * Builds a new mock on each use, so the calls of one endpoint are recorded apart from those of
 * another. The reply comes synchronously on subscription.
 */
const accepted = (data: unknown = null) => vi.fn(() => of({ status: 'success', message: '', data }));
/** The code 0123 is right. */
const check = () => vi.fn(({ otp }: { otp: number }) => of({ status: otp === 123 ? 'success' : 'error', message: '' }));

/** The member's profile. */
let stored: MemberModel;

const api = {
  getCountries: accepted([pakistan, germany]),
  // Reads the variable when it is called, so it sees both the reset in beforeEach and the latest
  // update.
  GetMemberProfile: () => of({ status: 'success', message: '', data: stored }),
  CheckingPhone: accepted(),
  // Replaces the whole profile, so a field left out of the update is gone from later reads.
  UpdateMemberVerificationDetail: (changed: MemberModel) => {
    stored = changed;
    return of({ status: 'success', message: '', data: null });
  },
  sendOTP: accepted(),
  verifyOTP: check(),
  SendOTPCardVerification: accepted(),
  VerifyOTPCreditCard: check(),
};

/**
 * The whole value arrives in one event instead of one per box. '0123' becomes the number 123
 * before it is checked, which is why the mock compares with 123.
 */
async function typeCode(value: string): Promise<void> {
  const boxes = await vi.waitUntil(() => document.querySelector('ion-input-otp'));
  boxes.dispatchEvent(new CustomEvent('ionInput', { detail: { value } }));
}

beforeEach(() => {
  stored = { id: 5001, firstName: 'Amina', phone: '3001234567', regionID: pakistan.id };
  // A one-time code asks for SMS permission as soon as it is created, so the phone stub needs this
  // method. Here the answer is no, and the codes are typed by hand.
  prepareOverlays(api, { requestSmsPermission: () => Promise.resolve(false) });
});
// A confirmed flag left behind would open the gate for the next test without a dialog.
afterEach(() => localStorage.clear());

describe('the account gate', () => {
  it('opens after the right code, at the next tap and at the next start', async () => {
    const dialogs = TestBed.inject(Dialogs);
    const heard: unknown[] = [];
    // Records the flag as it is at the moment of the event. The later expectation of '1' therefore
    // also proves that the flag is stored before the change is announced.
    TestBed.inject(SharedService).change.subscribe(() => heard.push(localStorage.getItem('is_account_confirmed')));

    const firstTap = accountConfirmed(dialogs);
    await press('Verify');
    await typeCode('9999');
    await press('Verify now');
    // The wrong code 9999 must not announce anything.
    expect(heard).toEqual([]);
    await typeCode('0123');
    await press('Verify now');
    await press('Close');

    // The first tap yields false although the code was right, because the member left with
    // "Close". The second call yields true without a single press.
    expect(await firstTap).toBe(false);
    expect(await accountConfirmed(dialogs)).toBe(true);
    expect(heard).toEqual(['1']);
    expect(localStorage.getItem('currentUser')).toContain('"isAccountConfirmed":true');
  });

  it('closes at once for who goes on to close the account', async () => {
    const confirmed = vi.fn();
    TestBed.inject(SharedService).isOTPConfirmed.subscribe(confirmed);
    // No "Close" is pressed in this test: awaiting the promise shows that the right code alone
    // ends the dialog.
    const closed = verifyAccount(TestBed.inject(Dialogs), { from_delete_modal: true });
    await press('Verify');
    await typeCode('0123');
    await press('Verify now');
    await closed;
    expect(confirmed).toHaveBeenCalledWith(true);
  });

  // Both rows type the same German number and the right code; they differ only in the answer to
  // the final question. "Yes" keeps 15123456789 with region 83, "Close" ends with 3001234567 and
  // region 167.
  it.each([
    { answer: 'Yes', reads: 'Your phone has been verified', counts: { phone: '15123456789', regionID: germany.id } },
    {
      answer: 'Close',
      reads: 'Your region and your phone number stay as they were.',
      counts: { phone: '3001234567', regionID: pakistan.id },
    },
  ])('asks before a number of another country counts: "$answer"', async ({ answer, reads, counts }) => {
    void accountConfirmed(TestBed.inject(Dialogs));
    const choice = await vi.waitUntil(() => document.querySelector('ion-select'));
    choice.dispatchEvent(new CustomEvent('ionChange', { detail: { value: germany.id } }));
    const field = await vi.waitUntil(() => document.querySelector('ion-input[type=tel]'));
    field.dispatchEvent(new CustomEvent('ionInput', { detail: { value: '15123456789' } }));
    await press('Verify');
    await typeCode('0123');
    await press('Verify now');
    const question = await vi.waitUntil(() => document.querySelector('app-confirmdialogs'));
    // Searched within the question, because the dialog beneath it has a "Close" button too.
    const answers = [...question.querySelectorAll('ion-button')];
    answers.find(({ textContent }) => textContent.trim() === answer)?.click();
    await vi.waitUntil(() => document.body.textContent.includes(reads));
    // MemberPhone stores a new number before its code is checked, so after "Close" the profile
    // still has to be put back. The wait covers that step.
    await vi.waitUntil(() => stored.phone === counts.phone);
    expect(stored).toMatchObject(counts);
    // The signed-in state has to agree with the stored profile, not just the profile itself.
    expect(TestBed.inject(AuthenticationService).regionID).toBe(counts.regionID);
  });

  it.each(['300123', '3'])('sends no code to %s, which is no phone number', async (value) => {
    void accountConfirmed(TestBed.inject(Dialogs));
    const field = await vi.waitUntil(() => document.querySelector('ion-input[type=tel]'));
    field.dispatchEvent(new CustomEvent('ionInput', { detail: { value } }));
    await press('Verify');
    await vi.waitUntil(() => document.body.textContent.includes('Invalid phone number'));
    // Asks about this value only: the mock is shared, and other tests in the file do send valid
    // numbers to it.
    expect(api.CheckingPhone).not.toHaveBeenCalledWith(value, expect.anything());
  });
});

describe('the card gate', () => {
  // Reads the flag at the moment the promise resolves, so code and flag are compared as the caller
  // would find them.
  const pay = () => {
    const opened = verifyCard(TestBed.inject(Dialogs), { cvv: '089', currency: '$', donationAmount: 5 });
    return opened.then((securityCode) => ({ securityCode, flag: localStorage.getItem('is_card_verified') }));
  };

  async function submit(code: string): Promise<void> {
    await typeCode(code);
    document.querySelector<HTMLInputElement>('input[type=checkbox]')?.click();
    await press('Submit');
  }

  it('hands out the security code after the right one-time code, and stores it nowhere', async () => {
    const payment = pay();
    await submit('9999');
    // A refused code leaves the flag at '0' and the dialog open for the second attempt.
    expect(localStorage.getItem('is_card_verified')).toBe('0');
    await submit('0123');

    expect(await payment).toEqual({ securityCode: '089', flag: '1' });
    // The security code may reach the caller but neither storage, nor the request that sends the
    // one-time code.
    expect(JSON.stringify([localStorage, sessionStorage, api.SendOTPCardVerification.mock.calls])).not.toContain('089');
  });

  it('offers another code at once where the answer to one is lost', async () => {
    // Fails a single call; later ones fall back to the usual check. Losing the answer stops the
    // 60-second countdown, so the offer to resend appears without a wait.
    api.VerifyOTPCreditCard.mockImplementationOnce(() => throwError(() => new UnknownOutcome()));
    void pay();
    await submit('0123');
    await vi.waitUntil(() => document.body.textContent.includes("Didn't receive the code?"));
  });

  it('hands out nothing when the member closes the dialog', async () => {
    // Starts from a flag of an earlier success, to show that opening and closing the dialog
    // without a code ends at '0' and not at the old '1'.
    localStorage.setItem('is_card_verified', '1');
    const payment = pay();
    await press('Close');
    expect(await payment).toEqual({ securityCode: undefined, flag: '0' });
  });
});
