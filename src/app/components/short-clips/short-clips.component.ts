import { Component, ElementRef, inject, viewChildren } from '@angular/core';
import { IonContent, IonIcon } from '@ionic/angular';

import { onVisit } from '../../helpers/pages/on-visit';
import { BackSteps } from '../../services/back-steps';
import { DataService } from '../../services/data.service';
import { ShortClipsFeedComponent } from './short-clips-feed.component';
import { ShortClipsFooterComponent } from './short-clips-footer.component';

/** Clips over the whole screen, one below the other. All of them play, so that none makes the member wait. */
@Component({
  selector: 'app-short-clips',
  imports: [IonContent, IonIcon, ShortClipsFeedComponent, ShortClipsFooterComponent],
  templateUrl: './short-clips.component.html',
  styleUrl: './short-clips.component.scss',
})
export class ShortClipsComponent {
  protected readonly backSteps = inject(BackSteps);
  protected readonly videoList = inject(DataService).getVideoList();
  private readonly videos = viewChildren<ElementRef<HTMLVideoElement>>('video');

  constructor() {
    onVisit((visit) => {
      for (const { nativeElement: video } of this.videos()) {
        // A phone that saves power shows the first picture.
        video.play().catch(() => undefined);
        visit.add(() => video.pause());
      }
    });
  }
}
