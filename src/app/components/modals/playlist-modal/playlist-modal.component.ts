/*
 * Shows the member's playlists and adds the given video to the one that is tapped. The list is
 * loaded for the signed-in member, turned into choices with a logo, and drawn once it has rows;
 * without rows an empty state takes its place. A tap sends one request, shows the message from its
 * reply and closes the dialog. While that request runs, the choices are marked busy.
 */
import { Component, computed, inject, input } from '@angular/core';
import { firstValueFrom } from 'rxjs';

import { environment } from '../../../../environments/environment';
import { ChoiceListComponent } from '../../../common-components/choice-list.component';
import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { ListStateComponent } from '../../../common-components/list-state.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { PostModel } from '../../../models/post.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { Dialogs } from '../../../services/dialogs';
import { loadedList } from '../../../services/lists/loaded-list';
import { NotificationService } from '../../../services/notification.service';
import { oneAtATime } from '../../../services/one-at-a-time';
import { injectOverlay } from '../../../services/overlays';
import { DialogHeaderComponent } from '../dialog-header.component';

/** The member's playlists, of which one takes the video. */
@Component({
  selector: 'app-playlist-modal',
  imports: [ChoiceListComponent, DialogHeaderComponent, EmptyStateComponent, IconDirective, ListStateComponent],
  template: `
    <app-dialog-header heading="Add To Playlist" (closed)="dialog.close()">
      <ion-icon name="info" />
    </app-dialog-header>
    <app-list-state [list]="playlists">
      @if (playlists.rows().length) {
        <app-choice-list [choices]="choices()" [busy]="adding.running()" (chosen)="addToPlaylist($event.id)" />
      } @else {
        <app-empty-state icon="playlist-play" text="You haven't add any playlist yet" />
      }
    </app-list-state>
  `,
})
export class PlaylistModalComponent {
  readonly postID = input.required<PostModel['id']>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);

  protected readonly dialog = injectOverlay();
  /**
   * Runs the request and also supplies the busy state of the list, so a new action that changes
   * playlists here should go through it as well.
   */
  protected readonly adding = oneAtATime();
  protected readonly playlists = loadedList(
    () => this.authentication.memberID,
    (memberID) => this.api.GetMyPLayLists(memberID),
  );
  /**
   * Every playlist gets the same default logo. The spread keeps the other fields, of which id must
   * survive: the template passes it to addToPlaylist when a choice is tapped.
   */
  protected readonly choices = computed(() =>
    this.playlists.rows().map((playlist) => ({ ...playlist, logo: environment.defaultLogo })),
  );

  /** The answer says what has happened, also when the playlist has the video already. */
  protected addToPlaylist(playlist_id: number): void {
    void this.adding.run(async () => {
      // The key memeber_id is part of the request as spelled here; renaming it changes what the
      // back end receives.
      const body = { memeber_id: this.authentication.memberID, playlist_id, postID: this.postID() };
      // Rejects when the request fails, and then neither a message from the reply is shown nor the
      // dialog closed by the lines below.
      const { status, message } = await firstValueFrom(this.api.SaveMemberPlayListItem(body));
      if (status === 'success') this.notifications.showSuccess(message);
      else this.notifications.showError(message);
      // Reached for a refusal as well as for a success: any reply ends the dialog, and choosing
      // another playlist means opening it again.
      this.dialog.close();
    });
  }
}

/** "Add To Playlist": puts a video into one of the member's playlists. */
export async function addToPlaylist(dialogs: Dialogs, postID: PostModel['id']): Promise<void> {
  const options = { label: 'Add To Playlist', static: true, registered: true };
  // Resolves without a value, so the caller cannot tell an added video from a dialog that was
  // simply closed.
  await dialogs.open(PlaylistModalComponent, { postID }, options);
}
