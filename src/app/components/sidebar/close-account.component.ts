import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonButton, IonIcon, IonInput, IonInputPasswordToggle } from '@ionic/angular';
import { EMPTY, finalize, Observable, switchMap, tap } from 'rxjs';

import { environment } from '../../../environments/environment';
import { HoldsFocusDirective } from '../../helpers/holds-focus.directive';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { confirm } from '../modals/confirmdialogs.component';

/** The account's status afterwards, as the back end counts them. */
const AccountStatus = { deleted: 24, deactivated: 26 } as const;

const FAILURE = 'Oops: Something went wrong. Please try again or contact support.';

/** Closes the member's account: asks how, asks whether, and asks for the password. */
@Component({
  selector: 'app-close-account',
  imports: [HoldsFocusDirective, IonButton, IonIcon, IonInput, IonInputPasswordToggle],
  templateUrl: './close-account.component.html',
  styleUrl: './close-account.component.scss',
})
export class CloseAccountComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);
  private readonly router = inject(Router);

  protected readonly AccountStatus = AccountStatus;
  protected readonly reactivationEmail = environment.reactivationEmail;

  protected readonly panel = signal<'choice' | 'password' | 'none'>('none');
  readonly open = computed(() => this.panel() !== 'none');

  // What the member chose and typed is still there when a panel is opened again.
  protected readonly status_id = signal(0);
  protected readonly password = signal('');
  protected readonly password_msg = signal('');
  protected readonly busy = signal(false);

  showDeleteModal(): void {
    this.panel.set('choice');
  }

  protected hideDeleteModal(): void {
    this.panel.set('none');
  }

  protected async openConfirmationModal(status_id: number): Promise<void> {
    this.status_id.set(status_id);
    this.hideDeleteModal();
    if (await confirm(this.dialogs, 'Are you sure you want to perform this action ?')) this.showAuthModal();
  }

  protected hideAuthModal(): void {
    this.panel.set('none');
  }

  protected AuthenticateUser(): void {
    const id = this.authentication.currentUserValue?.id;
    if (!id || this.busy()) return;
    if (!this.password()) {
      this.warn('Please enter password for verification');
      return;
    }
    this.busy.set(true);
    this.api
      .AuthenticateUser({ id, password: this.password() })
      .pipe(
        switchMap(({ status, data }) => {
          if (status === 'success' && Number(data) === 1) return this.DeleteAccount(id);
          this.warn('Invalid password');
          return EMPTY;
        }),
        finalize(() => this.busy.set(false)),
      )
      .subscribe({ error: () => this.warn(FAILURE) });
  }

  private showAuthModal(): void {
    this.panel.set('password');
  }

  private DeleteAccount(id: number): Observable<unknown> {
    return this.api.UpdateUserStatus(id, this.status_id()).pipe(
      tap(({ status }) => {
        if (status === 'success') {
          this.authentication.logout();
          void this.router.navigate(['/login']);
        } else {
          this.warn(FAILURE);
        }
      }),
    );
  }

  private warn(message: string): void {
    // A reply can also have signed the member out: then there is nothing left to mend here.
    if (!this.authentication.currentUserValue) return;
    this.password_msg.set(message);
    this.notifications.showWarning(message);
  }
}
