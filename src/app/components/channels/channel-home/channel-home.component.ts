/*
 * Shows one channel and its posts as a chain of signals. The type of the opened channel selects
 * the tabs, the selected tab says which posts to request and how to draw them, and posts without a
 * look are filtered out before the rest is arranged in lines. A change of channel, tab or screen
 * width therefore works its way down without any method being called. Blocking takes the request's
 * filter away and returns to the first tab.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular';
import { fromEvent, map, merge, startWith } from 'rxjs';

import { environment } from '../../../../environments/environment';
import { ChannelPageComponent } from '../../../common-components/channels/channel-page.component';
import { openedChannel } from '../../../common-components/channels/opened-channel';
import { ChipRowComponent } from '../../../common-components/chip-row.component';
import { EndlessListComponent, RowOfDirective } from '../../../common-components/endless-list.component';
import { PictureComponent } from '../../../common-components/picture.component';
import { PlaceholderPostsComponent } from '../../../common-components/placeholder-posts.component';
import { ScrolledDirective } from '../../../helpers/pages/scrolled.directive';
import { keptPoll } from '../../../helpers/poll-banner';
import { ChannelType } from '../../../models/channel.model';
import { PostModel } from '../../../models/post.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { Links } from '../../../services/links';
import { inLines } from '../../../services/lists/in-lines';
import { postList } from '../../../services/lists/post-list';
import { FindChannelsComponent } from '../../bottom-sheets/search/find-channels.component';
import { ChannelPostComponent } from './channel-post.component';
import { ChannelProfileComponent } from './channel-profile.component';
import { channelTabs, lookOf } from './channel-tabs';

/**
 * The keys are the two values that kind can have; a third kind would need its own text here.
 */
const emptyTexts = {
  community: 'Nothing has been posted from your selected community yet. Try to join some other communities',
  store: 'Nothing has been posted from your selected store yet. Try to follow some other stores',
};

/** The page of a community, with its posts by their kinds. Stores show here, too, when a link takes them for one. */
@Component({
  selector: 'app-channel-home',
  imports: [
    ChannelPageComponent,
    ChannelPostComponent,
    ChannelProfileComponent,
    ChipRowComponent,
    EndlessListComponent,
    FindChannelsComponent,
    IonContent,
    PictureComponent,
    PlaceholderPostsComponent,
    RowOfDirective,
    ScrolledDirective,
  ],
  templateUrl: './channel-home.component.html',
  styleUrl: './channel-home.component.scss',
  host: { '[class.grid]': 'columns() > 1', '[style.--columns]': 'columns()' },
})
export class ChannelHomeComponent {
  readonly channelID = input<string>();
  readonly customIdentifier = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  protected readonly links = inject(Links);

  protected readonly opened = openedChannel(this, ChannelType.community);
  protected readonly pollPicture = environment.pollPicture;
  /**
   * Everything that is not a store counts as a community, also a type that is not known yet.
   */
  protected readonly kind = computed(() => (this.opened.type() === ChannelType.store ? 'store' : 'community'));
  protected readonly emptyTexts = emptyTexts;

  /**
   * While the type is unknown, the key 0 finds no entry, so there are no tabs rather than an
   * error.
   */
  protected readonly tabs = computed(() => channelTabs[this.opened.type() ?? 0] ?? []);
  protected readonly chips = computed(() => this.tabs().map((tab) => ({ value: tab, label: tab.label })));
  /**
   * The member's choice can be written here, and lasts until the source changes. The computation
   * doesn't use isBlocked, but having it in the source makes blocking and unblocking go back to
   * the first tab too. Without tabs the value is undefined, which is why readers write tab()?.
   */
  protected readonly tab = linkedSignal({
    source: () => ({ tabs: this.tabs(), isBlocked: this.opened.isBlocked() }),
    computation: ({ tabs }) => tabs[0],
  });

  /** Each tab begins with its own first page. */
  private readonly posts = postList(
    () => (this.opened.isBlocked() ? undefined : this.tab()?.asks),
    (asks, page) => {
      // The member's id is read at each request, not once when the component is made.
      const { id, type } = this.opened;
      const { memberID } = this.authentication;
      return this.api.getChannelPostsByType(id(), asks, memberID, type() ?? ChannelType.community, page);
    },
  );
  /** The posts that the tab can draw. */
  protected readonly shown = {
    ...this.posts,
    rows: computed(() => this.posts.rows().filter((post) => this.lookOf(post))),
  };
  /** The posts of a store stand side by side where the screen is wide enough for whole cards; its films and sales don't. */
  private readonly screens = [700, 1080].map((width) => matchMedia(`(width >= ${width}px)`));
  /**
   * Counts the matching widths: 600 px matches none and gives 1 column, 800 px gives 2, 1200 px
   * gives 3. The change events only tell that something changed; the number is always taken from
   * both queries. Without startWith there would be no value before the first change, and
   * requireSync would throw.
   */
  private readonly fitting = toSignal(
    merge(...this.screens.map((screen) => fromEvent(screen, 'change'))).pipe(
      startWith(undefined),
      map(() => 1 + this.screens.filter(({ matches }) => matches).length),
    ),
    { requireSync: true },
  );
  /**
   * A community keeps one column at any width, so the host gets the class "grid" only for stores.
   */
  protected readonly columns = computed(() => (this.kind() === 'store' ? this.fitting() : 1));
  /**
   * The type alone is not enough: a 'Video' post whose video is null is not wide. Only posts that
   * really have a film or a session to show count.
   */
  protected readonly isWide = ({ postType, video, liveSession }: PostModel) =>
    (postType === 'Video' && !!video) || (postType === 'LiveSale' && !!liveSession);
  /**
   * The three arguments are read as soon as this field is set, so their fields must stand above
   * it. The rows of shown are calculated when they are read.
   */
  protected readonly lines = inLines(this.shown, this.columns, this.isWide);
  protected readonly lookOf = (post: PostModel) => lookOf(post, this.tab() ?? { label: '' });
  /**
   * Counts what was loaded, before the filter: five loaded posts that the tab can't draw still
   * give false.
   */
  protected readonly hasNoPosts = computed(() => !this.posts.rows().length);

  /** The way to the poll that this channel holds. */
  protected readonly poll = computed(() =>
    this.opened.id() === environment.pollChannelId && this.tab()?.hasPoll ? keptPoll() : undefined,
  );
}
