import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { LiveSessionModel } from '../../models/live-session.model';
import { PictureComponent } from '../picture.component';
import { FollowButtonComponent } from './follow-button.component';

/** Who broadcasts what, and how many watch, over the upper edge of the picture. */
@Component({
  selector: 'app-live-header',
  imports: [FollowButtonComponent, IonIcon, PictureComponent],
  templateUrl: './live-header.component.html',
  styleUrl: './live-header.component.scss',
})
export class LiveHeaderComponent {
  readonly session =
    input.required<Partial<Pick<LiveSessionModel, 'community_id' | 'community_name' | 'community_logo' | 'title'>>>();
  readonly recorded = input(false);
  readonly watchers = input.required<number>();
  /** Asked before the member leaves the channel. */
  readonly unfollowQuestion = input.required<string>();
  readonly share = output();
  readonly leave = output();

  protected readonly defaultLogo = environment.defaultLogo;
}
