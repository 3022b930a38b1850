import { Component, computed, inject, input } from '@angular/core';

import { environment } from '../../../environments/environment';
import { mute } from '../../components/modals/blocked.component';
import { IconDirective } from '../../helpers/icon.directive';
import { sessionBadge, sessionPicture } from '../../helpers/live/session-look';
import { parseJson } from '../../helpers/parse-json';
import { postDate } from '../../helpers/posts/post-date';
import { someViews } from '../../helpers/posts/some-views';
import { ChannelType } from '../../models/channel.model';
import { LiveSessionModel } from '../../models/live-session.model';
import { Dialogs } from '../../services/dialogs';
import { Screens } from '../../services/screens';
import { PictureComponent } from '../picture.component';
import { CardHeaderComponent } from '../post-card/card-header.component';

interface ShownProduct {
  readonly Image?: string;
  readonly Name: string;
}

/** A live or recorded session, and the member's way into it. */
@Component({
  selector: 'app-live-session-timeline-card',
  imports: [CardHeaderComponent, IconDirective, PictureComponent],
  templateUrl: './live-session-timeline-card.component.html',
  styleUrl: './live-session-timeline-card.component.scss',
  host: { class: 'timeline-card', role: 'article' },
})
export class LiveSessionTimelineCardComponent {
  readonly data = input.required<LiveSessionModel>();
  /** The route of the list that shows the card. The recording of a store's session leads back there. */
  readonly sourceRouter = input<string>();

  private readonly dialogs = inject(Dialogs);
  private readonly screens = inject(Screens);

  /** From 10 to 99. The screen of a session shows this number of viewers until it knows the real one. */
  private readonly views = someViews();

  protected readonly options = [{ icon: 'volume-off', text: 'Mute', choose: () => this.openBlockedBox() }];
  protected readonly defaultLogo = environment.defaultLogo;

  protected readonly time = computed(() => postDate(this.data().start_date_time));

  protected readonly picture = computed(() => sessionPicture(this.data()));
  protected readonly badge = computed(() => sessionBadge(this.data()));

  /** If the number is not known, a community shows 0, and a store shows none. */
  protected readonly viewsCount = computed(() => {
    const { communitytypeid, subscriber_views_count: count } = this.data();
    if (communitytypeid === ChannelType.community) return count ?? 0;
    return communitytypeid === ChannelType.store ? count : undefined;
  });

  protected readonly products = computed(() => {
    const products = parseJson(this.data().products_images);
    return Array.isArray(products) ? (products as ShownProduct[]) : [];
  });

  protected gotoChannelHome(): void {
    const { community_id, communitytypeid } = this.data();
    if (communitytypeid) this.screens.channel(community_id, communitytypeid);
  }

  protected watchNow(): void {
    this.screens.session(this.data(), { views: this.views, page: this.sourceRouter() });
  }

  private async openBlockedBox(): Promise<void> {
    const { id, community_id, community_name } = this.data();
    const content = { contentID: id, channelID: community_id, authorName: community_name };
    await mute(this.dialogs, { contentType: 'LiveSession', ...content });
  }
}
