/*
 * Lets the member unmute a channel or only its posts. The choice is sent to the back end, and
 * other screens are told through `SharedService`, whatever the outcome. Unmuting the channel leads
 * straight to the confirmation. After unmuting the posts the channel is looked up again: if it is
 * still muted itself, the choices stay, with a note that says so.
 */
import { Component, computed, inject, input, signal } from '@angular/core';

import { ChoiceListComponent } from '../../common-components/choice-list.component';
import { accepted } from '../../helpers/accepted';
import { IconDirective } from '../../helpers/icon.directive';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { oneAtATime } from '../../services/one-at-a-time';
import { injectOverlay } from '../../services/overlays';
import { SharedService } from '../../services/shared.service';
import { DialogHeaderComponent } from './dialog-header.component';

@Component({
  selector: 'app-unblocked',
  imports: [ChoiceListComponent, DialogHeaderComponent, IconDirective],
  template: `
    <app-dialog-header heading="Unblocked" (closed)="dialog.close()" />
    @if (verified()) {
      <div class="dialog-result">
        <ion-icon class="dialog-picture success" name="check" />
        <p>
          You have unblocked the <bdi>{{ authorName() }}</bdi>
        </p>
      </div>
    } @else {
      @if (isStillMuted()) {
        <p role="status">
          The posts are not muted any more, but <bdi>{{ authorName() }}</bdi> itself still is.
        </p>
      }
      <app-choice-list
        [choices]="choices()"
        [hasPictures]="false"
        [busy]="unmuting.running()"
        (chosen)="unmute($event.type)"
      />
    }
  `,
})
export class UnblockedComponent {
  readonly channelID = input.required<number>();
  readonly authorName = input.required<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly shared = inject(SharedService);

  protected readonly dialog = injectOverlay();
  protected readonly unmuting = oneAtATime();
  /**
   * Replaces the choices with the confirmation. It goes first in the template, so an earlier note
   * about a channel that is still muted disappears with them.
   */
  protected readonly verified = signal(false);
  /** Only the posts were unmuted: the channel itself is still muted. */
  protected readonly isStillMuted = signal(false);

  /**
   * Computed, because a required input cannot be read yet while the fields are being set up. `as
   * const` keeps `type` as the two literal words that `unmute` accepts; as a plain string it would
   * not compile.
   */
  protected readonly choices = computed(() => [
    { id: 1, type: 'Channel', name: `Unmute this ${this.authorName()}` } as const,
    { id: 2, type: 'Post', name: `Unmute all posts from ${this.authorName()}` } as const,
  ]);

  /** Screens hear of it also when the dialog has been closed meanwhile. */
  protected unmute(type: 'Channel' | 'Post'): void {
    // Read before the first wait, so that the request, the news to the screens and the later
    // lookup all concern the same channel and member.
    const channelID = this.channelID();
    const { memberID } = this.authentication;
    void this.unmuting.run(async () => {
      const refused = 'Could not unblocked right now. please try again later.';
      // A refusal still rejects after `finally` has run: the screens hear of it, but the steps
      // below are skipped and no confirmation appears.
      await accepted(this.api.DeleteMemberBlockedContent({ type, channelID, memberID }), 'error', refused)
        // Also without an answer: the page of the channel then asks the back end whether it is muted.
        .finally(() => this.shared.blockedChannel.next(channelID));
      if (type === 'Post') {
        // The reply to the unmuting does not say whether the channel itself is muted, so the
        // channel is asked for. Choosing 'Channel' needs no such lookup.
        const { data } = await accepted(this.api.GetChannelByID(channelID, memberID));
        // Any id that is not 0 means still muted. Set anew after each lookup, so that a note from
        // an earlier attempt does not stay.
        this.isStillMuted.set(!!data.blockedChannelID);
      }
      // For 'Post' with a `blockedChannelID` of 12, `isStillMuted` is true and this stays false:
      // the member can still choose the channel. With null it becomes true and the confirmation
      // shows.
      this.verified.set(type === 'Channel' || !this.isStillMuted());
    });
  }
}

/** Lets the member see a channel again that they have muted. Screens hear of it from `SharedService`. */
export async function unmute(dialogs: Dialogs, channelID: number, authorName: string): Promise<void> {
  const options = { label: 'Unblocked', static: true, registered: true };
  await dialogs.open(UnblockedComponent, { channelID, authorName }, options);
}
