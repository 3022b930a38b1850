import { environment } from '../../../environments/environment';

/** The mark that card payments carry: the back end expects it from all deployments but that of the acceptance tests. */
export function isTestPayment(): boolean {
  return environment.apiUrl !== environment.acceptanceTestApiUrl;
}

/** The same mark as the payment pages for iOS set it: on systems for tests, and only there. */
export function isTestSystem(): boolean {
  return !environment.production || environment.apiUrl === environment.acceptanceTestApiUrl;
}
