/*
 * Keeps a local copy of one channel and draws the button from it. The copy starts with the bare
 * id, is replaced by what the server answers, and is then patched with the result of each follow
 * or unfollow. Both actions go through `change`, which ties a result to the channel it was sent
 * for.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular';

import { confirm } from '../../components/modals/confirmdialogs.component';
import { unlessRefused } from '../../helpers/accepted';
import { oneAtATime } from '../../helpers/one-at-a-time';
import { whileVisited } from '../../helpers/while-visited';
import { ChannelModel, SubscriptionStatus } from '../../models/channel.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { Subscriptions } from '../../services/subscriptions';

/** Follows a channel at once, and leaves it after a question. While the owner has not approved the member, it is gone. */
@Component({
  selector: 'app-follow-button',
  imports: [IonIcon],
  template: `
    @if (channel().subscriptionStatusID !== pending) {
      @if (channel().isSubscribed) {
        <button type="button" (click)="unfollow()">
          <span class="followed"><ion-icon name="check" /> Followed</span>
        </button>
      } @else {
        <button type="button" (click)="follow()">
          <span><ion-icon name="add" /> Follow</span>
        </button>
      }
    }
  `,
  styles: `
    button {
      padding: 0;
    }

    span {
      display: flex;
      gap: 2px;
      align-items: center;
      padding: 5px var(--space-3) 5px var(--space-2);
      font-size: var(--text-note);
      font-weight: 600;
      background: var(--color-accent);
      border-radius: var(--radius-round);
    }

    .followed {
      background: var(--color-slate);
    }

    ion-icon {
      font-size: 18px;
    }
  `,
})
export class FollowButtonComponent {
  readonly channelID = input.required<number | undefined>();
  readonly question = input.required<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly subscriptions = inject(Subscriptions);

  protected readonly pending = SubscriptionStatus.pending;
  protected readonly channel = signal<Partial<ChannelModel>>({});
  /**
   * Shared by following and leaving, so that both pass through the same queue-keeper and not one
   * each.
   */
  private readonly sending = oneAtATime();

  constructor() {
    // An id of 0 is turned into undefined, and so counts as no channel.
    whileVisited(
      computed(() => (this.channelID() ? this.channelID() : undefined)),
      (id, stay) => {
        // Another channel must not show the state of the last one: going from 7 to 9 leaves just
        // `{ id: 9 }`, which reads as not followed until the answer comes. If the same channel is
        // loaded again, its known state stays, and the button does not flicker.
        if (this.channel().id !== id) this.channel.set({ id });
        stay.add(
          this.api
            .GetChannelByID(id, this.authentication.memberID)
            .pipe(unlessRefused())
            .subscribe({ next: ({ data }) => this.channel.set(data), error: () => undefined }),
        );
      },
    );
  }

  protected follow(): void {
    this.change((id, channel) => this.subscriptions.join(id, channel));
  }

  /**
   * Nothing is sent unless the member agrees to `question`.
   */
  protected async unfollow(): Promise<void> {
    if (await confirm(this.dialogs, this.question()))
      this.change((id, channel) => this.subscriptions.leave(id, channel));
  }

  /**
   * Does nothing while no channel id is known. Otherwise `send` gets the id and the current copy,
   * and answers the fields that have changed.
   */
  private change(send: (id: number, channel: Partial<ChannelModel>) => Promise<Partial<ChannelModel>>): void {
    const { id } = this.channel();
    if (!id) return;
    void this.sending.run(async () => {
      const changed = await send(id, this.channel());
      // The button may show another channel by the time the answer arrives. If 7 was sent and 9 is
      // shown, the copy stays as it is; if 7 is still shown, the changed fields replace the old
      // ones and the rest is kept.
      this.channel.update((channel) => (channel.id === id ? { ...channel, ...changed } : channel));
    });
  }
}
