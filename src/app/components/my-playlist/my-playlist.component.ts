/*
 * Lists the member's playlists, creates and deletes them, and takes videos out of the one that is
 * open. `opened` links the two lists: `items` loads the videos of the playlist it holds. Creating,
 * deleting and removing share the one slot of `saving`, so a second action can't start while
 * another runs. On a return to the page, only the list that matters at that moment is loaded
 * again.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent, IonFabButton, IonInput } from '@ionic/angular';
import { firstValueFrom, timer } from 'rxjs';

import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { PlaceholderRowsComponent } from '../../common-components/placeholder-rows.component';
import { SubmitButtonComponent } from '../../common-components/submit-button.component';
import { accepted, noneIfRefused } from '../../helpers/accepted';
import { IconDirective } from '../../helpers/icon.directive';
import { onReturn } from '../../helpers/pages/on-visit';
import { PlayList, PlayListItem } from '../../models/playlist.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { sentOnce } from '../../services/sent-once';
import { PlaylistItemComponent } from './playlist-item.component';

/** Milliseconds. */
const DOUBLE_TAP = 500;

/** The member's playlists: all of them, the form for a new one, or the videos in one. */
@Component({
  selector: 'app-my-playlist',
  imports: [
    EmptyStateComponent,
    IconDirective,
    IonContent,
    IonFabButton,
    IonInput,
    ListStateComponent,
    PlaceholderRowsComponent,
    PlaylistItemComponent,
    SubmitButtonComponent,
  ],
  templateUrl: './my-playlist.component.html',
  styleUrl: './my-playlist.component.scss',
})
export class MyPlaylistComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);

  /**
   * A function, not a value, so each request uses the id that is current when it is made.
   */
  private readonly memberID = () => this.authentication.memberID;
  protected readonly playlists = loadedList(this.memberID, (id) => this.api.GetMyPLayLists(id).pipe(noneIfRefused()));
  /**
   * `undefined` while no playlist is open. A return to the page then reloads `playlists` instead
   * of `items`.
   */
  protected readonly opened = signal<PlayList | undefined>(undefined);
  protected readonly items = loadedList(this.opened, ({ id }) =>
    this.api.GetMemberPlayListCollectionPostWise(this.memberID(), id).pipe(noneIfRefused()),
  );

  protected readonly isCreating = signal(false);
  protected readonly name = signal('');
  protected readonly saving = oneAtATime();

  /**
   * Gives `sentOnce` a way to ask the server whether a playlist of this name exists already. It
   * reads `name`, so the field must keep its text until the saving is over.
   */
  private readonly save = sentOnce(async () => {
    const { data } = await accepted(this.api.GetMyPLayLists(this.memberID()));
    return data.some(({ name }) => name === this.name());
  });

  constructor() {
    // The screen of a video can put it into a playlist.
    onReturn(() => (this.opened() ? this.items : this.playlists).reload());
  }

  protected create(): void {
    const name = this.name();
    // An empty name ends here, before `saving` is taken and without a request.
    if (!name) return this.notifications.showWarning('Please enter playlist name');
    void this.saving.run(async () => {
      const creation = () => accepted(this.api.SaveMemberPlayList({ memeber_id: this.memberID(), name }));
      await this.playlists.reloadAfter(this.save(creation));
      // Reached only if the saving succeeds. After a failure the form stays open with the name
      // still in it, ready for another try.
      this.name.set('');
      this.isCreating.set(false);
    });
  }

  /**
   * The slot in `saving` stays taken through the pause at the end, so for that half second no
   * playlist can be created and no video removed either.
   */
  protected delete({ id: playlist_id }: PlayList): void {
    void this.saving.run(async () => {
      const deletion = this.api.DeleteFromPlaylist({ memeber_id: this.memberID(), playlist_id });
      // The parameter's `id` is renamed to `playlist_id` above, which leaves `id` free for the
      // rows compared here.
      await this.playlists.removeAhead(({ id }) => id === playlist_id, accepted(deletion));
      // The next playlist moves up under the finger. The second tap of a double tap must not delete it.
      await firstValueFrom(timer(DOUBLE_TAP));
    });
  }

  protected remove({ playlist_id, post }: PlayListItem): void {
    // A video that is gone leaves an item without a post, and then there is no `postID` to send.
    if (!post) return;
    void this.saving.run(async () => {
      const removal = this.api.RemoveItemFromPlaylist({ memeber_id: this.memberID(), playlist_id, postID: post.id });
      // The row is matched by the id of its post, the same one that the request names. Other items
      // may lack a post, hence the `?.`.
      await this.items.removeAhead((item) => item.post?.id === post.id, accepted(removal));
    });
  }
}
