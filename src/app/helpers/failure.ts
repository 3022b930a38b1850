/** What the member reads when a request has failed and the back end gives no reason. */
export const FAILURE = 'Oops: Something went wrong. Please try again or contact support.';
