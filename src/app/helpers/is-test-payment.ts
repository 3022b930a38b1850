import { environment } from '../../environments/environment';

/** The mark that card payments carry: the back end expects it from all deployments but that of the acceptance tests. */
export function isTestPayment(): boolean {
  return environment.apiUrl !== environment.acceptanceTestApiUrl;
}
