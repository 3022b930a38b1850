/** What every reply of the back end looks like. */
export interface Reply<Data = unknown> {
  /** "success", or the kind of refusal. */
  status: string;
  /** A sentence for the member. */
  message: string;
  data: Data;
  /** 2 at sign-in: signed in, but the account is not confirmed yet. */
  statusCode?: number;
}
