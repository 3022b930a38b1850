/*
 * Lets a member mute a post, a live session or a whole channel, and tells the rest of the app
 * about it. The choices depend on the content from which the dialog was opened; the chosen type
 * and reason then go to the back end in one request. After it is accepted, `SharedService` passes
 * the news to the screens, which depends both on what was opened and on what was chosen. A failed
 * request leaves `verified` false.
 */
import { Component, computed, inject, input, signal } from '@angular/core';

import { ChoiceListComponent } from '../../common-components/choice-list.component';
import { accepted } from '../../helpers/accepted';
import { IconDirective } from '../../helpers/icon.directive';
import { MemberBlockedContent, MuteReason } from '../../models/post-reaction.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { oneAtATime } from '../../services/one-at-a-time';
import { injectOverlay } from '../../services/overlays';
import { UnknownOutcome } from '../../services/rest-client';
import { SharedService } from '../../services/shared.service';
import { DialogHeaderComponent } from './dialog-header.component';

export interface MutedContent {
  /**
   * Where the dialog was opened from, which may differ from what the member then chooses to mute.
   */
  readonly contentType: MemberBlockedContent['type'];
  /** The post's `sqlID` or the live session's id. */
  readonly contentID: string | number;
  readonly channelID: number;
  readonly authorName: string;
}

/**
 * These texts are sent to the back end as they stand, so changing the wording here changes the
 * request too.
 */
const reasons: readonly MuteReason[] = ['Its irrelevant', 'I see it too often', 'Its inappropriate', 'Others'];

@Component({
  selector: 'app-blocked',
  imports: [ChoiceListComponent, DialogHeaderComponent, IconDirective],
  templateUrl: './blocked.component.html',
  styles: `
    h3 {
      margin: 0 0 var(--space-3);
      font-size: var(--text-lead);
      font-weight: 600;
    }
  `,
})
export class BlockedComponent {
  readonly content = input.required<MutedContent>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly shared = inject(SharedService);

  protected readonly dialog = injectOverlay();
  protected readonly muting = oneAtATime();
  /** What the member has chosen to mute. */
  protected readonly type = signal<MutedContent['contentType'] | undefined>(undefined);
  /**
   * Set only once the back end has accepted the muting.
   */
  protected readonly verified = signal(false);

  protected readonly choices = computed(() => {
    const { contentType, contentID, authorName } = this.content();
    // Posts that are not in the relational database share the id 0.
    const own = Number(contentID) ? contentType : undefined;
    // A post with id 700001 offers 'Post' and 'Channel'; the same post with id 0, or content
    // opened as a channel, offers 'Channel' alone.
    return [
      { id: 1, type: 'Post', name: 'Mute this post' } as const,
      { id: 2, type: 'LiveSession', name: 'Mute this liveSession' } as const,
      { id: 3, type: 'Channel', name: `Mute all from ${authorName}` } as const,
    ].filter(({ type }) => type === own || type === 'Channel');
  });
  /**
   * The ids are just positions in the list, from 0 to 3.
   */
  protected readonly reasons = reasons.map((name, id) => ({ id, name }));

  /** Screens hear of it also when the dialog has been closed meanwhile. */
  protected submitBlocked(type: MutedContent['contentType'], reason: MuteReason): void {
    // Read before the request starts, so the news is about this content even if the dialog is gone
    // when the answer comes.
    const { contentType, contentID, channelID } = this.content();
    const { memberID } = this.authentication;
    void this.muting.run(async () => {
      const muted = { type, channelID, contentID: String(contentID), reason, memberID };
      const refused = 'Could not blocked right now. please try again later.';
      await accepted(this.api.MemberBlockedContent(muted), 'error', refused).catch((failure: unknown) => {
        // Nobody knows whether the channel is muted: its page asks the back end.
        if (failure instanceof UnknownOutcome) this.shared.blockedChannel.next(channelID);
        // Thrown on so that the lines below, which announce success, are skipped.
        throw failure;
      });
      this.verified.set(true);
      // Goes by what was opened, not by the chosen `type`: muting all of a channel from post
      // 700001 still reports that post. A post with id 0 is not reported, since the id would fit
      // others too.
      if (contentType === 'Channel') this.shared.blockedChannel.next(channelID);
      else if (contentType === 'Post' && Number(contentID)) this.shared.blockedValue(Number(contentID));
      // Lists also remove live sessions: the muted one, or all of the muted channel.
      if (type !== 'Post') this.shared.blockedLiveValue(muted);
    });
  }
}

/** "Mute". Screens hear of it from `SharedService`. */
export async function mute(dialogs: Dialogs, content: MutedContent): Promise<void> {
  await dialogs.open(BlockedComponent, { content }, { label: 'Mute', static: true, registered: true });
}
