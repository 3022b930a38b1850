import { environment } from '../../../environments/environment';

/**
 * The `isTest` mark of card payments in the app. It is true on all deployments except that of the acceptance tests: the back end
 * expects it so.
 */
export function isTestPayment(): boolean {
  return environment.apiUrl !== environment.acceptanceTestApiUrl;
}

/** The `isTest` mark on the payment pages for iOS. Unlike `isTestPayment`, it is true only on systems for tests. */
export function isTestSystem(): boolean {
  return !environment.production || environment.apiUrl === environment.acceptanceTestApiUrl;
}
