import { Component, computed, inject, input, output } from '@angular/core';

import { environment } from '../../../environments/environment';
import { confirm } from '../../components/modals/confirmdialogs.component';
import { IconDirective } from '../../helpers/icon.directive';
import { untilThere } from '../../helpers/keep-trying';
import { LiveSessionModel } from '../../models/live-session.model';
import { Dialogs } from '../../services/dialogs';
import { shownChannel } from '../channels/shown-channel';
import { SubscriptionButtonComponent } from '../channels/subscription-button.component';
import { PictureComponent } from '../picture.component';

/** Who broadcasts what, and how many watch, over the upper edge of the picture. */
@Component({
  selector: 'app-live-header',
  imports: [IconDirective, PictureComponent, SubscriptionButtonComponent],
  templateUrl: './live-header.component.html',
  styleUrl: './live-header.component.scss',
})
export class LiveHeaderComponent {
  readonly session =
    input.required<Partial<Pick<LiveSessionModel, 'community_id' | 'community_name' | 'community_logo' | 'title'>>>();
  readonly recorded = input(false);
  /** Undefined until it is known. */
  readonly watchers = input.required<number | undefined>();
  /** Asked before the member leaves the channel. */
  readonly unfollowQuestion = input.required<string>();
  readonly share = output();
  readonly leave = output();

  private readonly dialogs = inject(Dialogs);

  protected readonly isSure = () => confirm(this.dialogs, this.unfollowQuestion());
  protected readonly defaultLogo = environment.defaultLogo;
  /** Only then can the session be shared: the shared text names it. */
  protected readonly isKnown = computed(() => !!this.session().community_name || !!this.session().title);
  protected readonly channel = untilThere(shownChannel(() => this.session().community_id));
}
