/*
 * Holds the three password fields and decides whether they can be saved. The parent form drives
 * it: it asks problem() before saving, takes the values from toSave() and calls close() once the
 * password is stored. As long as the fields are folded away, problem() reports nothing and
 * toSave() gives empty strings, whatever was typed before.
 */
import { Component, inject, signal, viewChild } from '@angular/core';

import { PasswordStrengthBarComponent, WEAK_PASSWORD } from '../../common-components/password-strength-bar.component';
import { SecretFieldComponent } from '../../common-components/secret-field.component';
import { AcceptDirective } from '../../helpers/forms/accept.directive';
import { MemberModel } from '../../models/member.model';
import { AuthenticationService } from '../../services/authentication.service';

/** The fields of a new password, behind a link: most visits leave the password as it is. */
@Component({
  selector: 'app-change-password',
  imports: [AcceptDirective, PasswordStrengthBarComponent, SecretFieldComponent],
  template: `
    <header>
      <h2>Password</h2>
      <button type="button" class="link" (click)="changePwdMethod()">
        {{ changePassword() ? 'Do Not Change Password' : 'Change Password' }}
      </button>
    </header>
    @if (changePassword()) {
      <!-- Password managers would take the phone number above for the name. -->
      <input hidden readonly autocomplete="username" [value]="userName" />
      <app-secret-field
        placeholder="Current Password"
        enterkeyhint="next"
        [maxlength]="30"
        [(value)]="password_"
        appAccept="\\s\\S"
        refusePaste
      />
      <app-secret-field
        placeholder="Enter Password"
        autocomplete="new-password"
        enterkeyhint="next"
        [maxlength]="30"
        [(value)]="password"
        appAccept="\\s\\S"
        refusePaste
      />
      <app-secret-field
        placeholder="Confirm Password"
        autocomplete="new-password"
        [maxlength]="30"
        [(value)]="password2"
      />
      <app-password-strength-bar barLabel="Password strength:" [passwordToCheck]="password()" />
    }
  `,
  host: { class: 'form' },
  styles: `
    header {
      display: flex;
      flex-wrap: wrap;
      column-gap: var(--space-3);
      align-items: center;
      justify-content: space-between;
    }

    button {
      text-align: start;
    }
  `,
})
export class ChangePasswordComponent {
  /**
   * Read once, when the component is made, and empty without a current member. It fills the hidden
   * username field.
   */
  protected readonly userName = inject(AuthenticationService).currentUserValue?.userName ?? '';
  protected readonly changePassword = signal(false);
  protected readonly password_ = signal('');
  protected readonly password = signal('');
  protected readonly password2 = signal('');

  /**
   * Not required, because the strength bar exists only while the fields are open; before that the
   * query gives undefined.
   */
  private readonly strength = viewChild(PasswordStrengthBarComponent);

  /** What keeps the new password from being saved. The back end checks the current one. */
  problem(): string | undefined {
    if (!this.changePassword()) return undefined;
    // The checks run in order and the first hit is the answer. This one needs all three fields
    // empty; with at least one filled, the strength of the new password is judged next, and the
    // comparison with its repetition comes last.
    if (!this.password_() && !this.password() && !this.password2()) return 'All password fields are required.';
    // A bar that is not rendered yet counts as not strong, so an unjudged password is held back.
    if (!this.strength()?.isStrong()) return WEAK_PASSWORD;
    return this.password() === this.password2() ? undefined : 'Password did not match.';
  }

  /** Empty passwords leave the stored one as it is. */
  toSave(): Pick<MemberModel, 'password' | 'password_' | 'password2'> {
    // Text can still be in the signals after the member has folded the fields away, hence the
    // check here as well as in problem().
    if (!this.changePassword()) return { password: '', password_: '', password2: '' };
    return { password: this.password(), password_: this.password_(), password2: this.password2() };
  }

  close(): void {
    // Clearing matters because toggling alone keeps the text: the next opening would otherwise
    // show the old entries again.
    for (const field of [this.password_, this.password, this.password2]) field.set('');
    this.changePassword.set(false);
  }

  protected changePwdMethod(): void {
    // Hides or shows the fields without emptying them, so a member who opens them again finds what
    // was typed.
    this.changePassword.update((open) => !open);
  }
}
