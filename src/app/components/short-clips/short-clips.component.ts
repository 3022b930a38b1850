import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { PlaybackDirective } from '../../common-components/video-player/playback.directive';
import { IconDirective } from '../../helpers/icon.directive';
import { BackSteps } from '../../services/back-steps';
import { DataService } from '../../services/data.service';
import { ShortClipsFeedComponent } from './short-clips-feed.component';
import { ShortClipsFooterComponent } from './short-clips-footer.component';

/** Clips over the whole screen, one below the other. All of them play, so that none makes the member wait. */
@Component({
  selector: 'app-short-clips',
  imports: [IconDirective, IonContent, PlaybackDirective, ShortClipsFeedComponent, ShortClipsFooterComponent],
  templateUrl: './short-clips.component.html',
  styleUrl: './short-clips.component.scss',
})
export class ShortClipsComponent {
  protected readonly backSteps = inject(BackSteps);
  protected readonly videoList = inject(DataService).getVideoList();
}
