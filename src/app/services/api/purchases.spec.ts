/*
 * Checks through ApiService, with a fake back end, how often an operation is sent when it fails,
 * and what an image upload puts on the wire. Each test gets a fresh test bed with the
 * ErrorInterceptor in the chain and a fake clock. The table test runs each operation twice, first
 * without any answer and then with status 500, and compares the number of requests.
 */
import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { EMPTY } from 'rxjs';

import { environment } from '../../../environments/environment';
import { savedMeansQuery } from '../../helpers/payments/payment-bodies';
import { MemberCart } from '../../models/cart.model';
import { UserModel } from '../../models/user.model';
import { RedeemRequestModel } from '../../models/wallet.model';
import { ApiService } from '../api.service';
import { ErrorInterceptor } from '../error.interceptor';

/**
 * One body serves all rows, since the test counts requests and does not look at their content.
 */
const body = savedMeansQuery({ userName: 'amina' } as UserModel);

// `withInterceptorsFromDi` is needed for an interceptor provided under `HTTP_INTERCEPTORS` to take
// part. `provideHttpClientTesting` has to come after `provideHttpClient`, because it replaces its
// backend.
beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockReturnValue();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(withInterceptorsFromDi()),
      provideHttpClientTesting(),
      { provide: HTTP_INTERCEPTORS, useClass: ErrorInterceptor, multi: true },
    ],
  });
});

afterEach(() => vi.useRealTimers());

// `unanswered` is the number of requests when the connection breaks, `failed` the number when the
// server answers 500. `AddCartItem` has 1 and 3: without an answer the line may have been stored,
// so it is not sent again, but after a 500 two more requests follow. `as const` keeps the names
// literal, so that they can index ApiService.
it.each([
  { operation: 'MakePayment', unanswered: 1, failed: 1, why: 'nobody pays twice' },
  { operation: 'PayDonation', unanswered: 1, failed: 1, why: 'nobody pays twice' },
  { operation: 'SaveDonationInfo', unanswered: 1, failed: 1, why: 'nobody pays twice' },
  { operation: 'InsertRedeemRequest', unanswered: 1, failed: 1, why: 'nobody withdraws twice' },
  { operation: 'AddCartItem', unanswered: 1, failed: 3, why: 'the line may be in the cart already' },
  { operation: 'GetUsersEasyPaisaAccounts', unanswered: 3, failed: 3, why: 'it only reads' },
] as const)('sends $operation $unanswered or $failed times: $why', ({ operation, unanswered, failed }) => {
  const http = TestBed.inject(HttpTestingController);
  const attempts = (fail: (request: ReturnType<typeof http.match>[number]) => void) => {
    // `operation` is a union of method names, so the argument must satisfy the parameters of all
    // of them. The error handler keeps RxJS from reporting a final error as unhandled.
    TestBed.inject(ApiService)
      [operation](body as typeof body & MemberCart & RedeemRequestModel)
      .subscribe({ error: () => EMPTY });
    let count = 0;
    // `match` also takes the requests off the open list, so each pass sees only a new one. With
    // three attempts, the fourth call finds nothing and the loop ends at 3.
    for (let [request] = http.match(() => true); request; [request] = http.match(() => true)) {
      count++;
      fail(request);
      // A repeat has to be due within these two seconds, or the loop would end before counting it.
      vi.advanceTimersByTime(2000);
    }
    return count;
  };
  expect(attempts((request) => request.error(new ProgressEvent('error')))).toBe(unanswered);
  expect(attempts((request) => request.flush({}, { status: 500, statusText: 'Failed' }))).toBe(failed);
});

it('sends the picture of a product itself to the content network', () => {
  const picture = new File(['…'], 'mug.png', { type: 'image/png' });
  TestBed.inject(ApiService).UploadProductImage(picture).subscribe();
  const { request } = TestBed.inject(HttpTestingController).expectOne(
    `${environment.cdnApiUrl}/api/UploadProductImage`,
  );
  // `toBe` demands the same File object, so wrapping it in a form or in JSON would fail here. As
  // no header is set, the content type comes from the file: `image/png`.
  expect(request.serializeBody()).toBe(picture);
  expect(request.detectContentTypeHeader()).toBe('image/png');
  expect(request.headers.has('Content-Type')).toBe(false);
});
