import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonButton, IonModal } from '@ionic/angular';
import { filter, firstValueFrom } from 'rxjs';

import { environment } from '../../../environments/environment';
import { SecretFieldComponent } from '../../common-components/secret-field.component';
import { accepted } from '../../helpers/accepted';
import { IconDirective } from '../../helpers/icon.directive';
import { keepTrying } from '../../helpers/keep-trying';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { UnknownOutcome } from '../../services/rest-client';
import { SharedService } from '../../services/shared.service';
import { confirm } from '../modals/confirmdialogs.component';
import { DialogHeaderComponent } from '../modals/dialog-header.component';

/** How an account can be closed, with its status afterwards, as the back end counts them. */
const ways = [
  {
    status_id: 26,
    label: 'Deactivate',
    text:
      'Deactivating your account is temporary. Your account will be disabled and your name and content on lumavo ' +
      'media platform will not be visible to viewers. You can reactivate your account in 180 days. After 180 days, ' +
      'your account will be permanently deleted.',
    note:
      'Note: If you want to reactivate your account, you need to send us an email at ' + environment.reactivationEmail,
  },
  {
    status_id: 24,
    label: 'Delete',
    text:
      'After deleting your account, you will not be able to login anymore. All your personal data, posts will be ' +
      'deleted. This step is irreversible.',
  },
];

/** Closes the member's account: asks how, asks whether, and asks for the password. */
@Component({
  selector: 'app-close-account',
  imports: [DialogHeaderComponent, IconDirective, IonButton, IonModal, SecretFieldComponent],
  templateUrl: './close-account.component.html',
  styleUrl: './close-account.component.scss',
})
export class CloseAccountComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);
  private readonly router = inject(Router);

  protected readonly question = 'Deactivate/Delete Account';
  protected readonly ways = ways;

  protected readonly panel = signal<'choice' | 'password' | 'none'>('none');
  readonly open = computed(() => this.panel() !== 'none');

  /** What the member chose is still marked when the panel is opened again. */
  protected readonly status_id = signal(0);
  protected readonly password = signal('');
  protected readonly password_msg = signal('');
  protected readonly closing = oneAtATime();
  private readonly isProven = signal(false);
  /** The password was right, and the account is being closed: the member can't cancel that any more. */
  protected readonly isFinal = computed(() => this.isProven() && this.closing.running());
  /** A function, since Ionic may ask before the template is updated: a plain value could be out of date then. */
  protected readonly canDismiss = () => Promise.resolve(!this.isFinal());
  /** Counts how often the member was asked for the password. */
  private asked = 0;

  constructor() {
    inject(SharedService)
      .isOTPConfirmed.pipe(takeUntilDestroyed(), filter(Boolean))
      .subscribe(() => (this.status_id() ? this.showAuthModal() : this.showDeleteModal()));
  }

  showDeleteModal(): void {
    this.panel.set('choice');
  }

  /** Runs when a panel has closed, also by a step back. The other panel may have taken its place by then. */
  protected hide(panel: 'choice' | 'password'): void {
    if (this.panel() === panel) this.panel.set('none');
    if (panel === 'password') this.password.set('');
  }

  protected async openConfirmationModal(status_id: number): Promise<void> {
    this.status_id.set(status_id);
    this.hide('choice');
    if (await confirm(this.dialogs, 'Are you sure you want to perform this action ?')) this.showAuthModal();
  }

  protected AuthenticateUser(): void {
    const id = this.authentication.accountID;
    if (!this.password()) {
      this.warn('Please enter password for verification');
      return;
    }
    const { asked } = this;
    this.isProven.set(false);
    void this.closing.run(async () => {
      const { status, data } = await firstValueFrom(this.api.AuthenticateUser({ id, password: this.password() }));
      const isCancelled = asked !== this.asked || this.panel() !== 'password';
      if (isCancelled) return;
      if (status === 'success' && Number(data) === 1) await this.DeleteAccount(id);
      else this.warn('Invalid password');
    });
  }

  private showAuthModal(): void {
    this.asked++;
    this.password_msg.set('');
    this.panel.set('password');
  }

  private async DeleteAccount(id: number): Promise<void> {
    this.password_msg.set('');
    this.isProven.set(true);
    await accepted(this.api.UpdateUserStatus(id, this.status_id())).catch((failure: unknown) => {
      // Nobody knows whether the account is closed. If it is, the next request signs the member out.
      if (failure instanceof UnknownOutcome) this.authentication.reloadAccount().pipe(keepTrying()).subscribe();
      throw failure;
    });
    this.authentication.logout();
    await this.router.navigate(['/login']);
  }

  private warn(message: string): void {
    this.password_msg.set(message);
    this.notifications.showWarning(message);
  }
}
