/** Set at sign-in, and by the code that confirms the account. */
export function isAccountConfirmed(): boolean {
  return localStorage.getItem('is_account_confirmed') === '1';
}
