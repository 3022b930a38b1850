/*
 * Plays the one stream address of the environment and lays a spinner, a message or an end notice
 * over the video, by the state that the file player reports. Each visit to the page starts the
 * stream anew, and the button of the end notice takes the same path through play(). The
 * subscription to the player belongs to the current visit and ends with it.
 */
import { Component, ElementRef, inject, signal, viewChild } from '@angular/core';
import { IonSpinner } from '@ionic/angular';
import { Subscription } from 'rxjs';

import { environment } from '../../../environments/environment';
import { FilmNoticeComponent } from '../../common-components/video-player/film-notice.component';
import { onVisit } from '../../helpers/pages/on-visit';
import { FilePlayer, FileState } from '../../services/live/file-player';
import { NotificationService } from '../../services/notification.service';

/** The station's own stream, which stands for every embed: markup from outside is never shown. */
@Component({
  selector: 'app-live-player',
  imports: [FilmNoticeComponent, IonSpinner],
  template: `
    <video #video id="video-player" controls playsinline disablepictureinpicture controlslist="nodownload"></video>
    @if (!state()) {
      <ion-spinner aria-label="Loading" />
    } @else if (state() === 'broken') {
      <p role="status">The stream can't be played right now. It goes on as soon as it is back.</p>
    } @else if (state() === 'over') {
      <app-film-notice text="This programme has ended." action="Play again" (act)="play()" />
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      color: var(--color-on-dark);
      background: var(--color-stage);
    }

    video {
      display: block;
      width: 100%;
      aspect-ratio: 16 / 9;
    }

    ion-spinner,
    p {
      position: absolute;
      inset: 0;
      margin: auto;
      color: inherit;
      pointer-events: none;
    }

    p {
      height: fit-content;
      padding: var(--space-4);
      text-align: center;
      text-wrap: balance;
      background: var(--color-veil);
    }
  `,
})
export class LivePlayerComponent {
  private readonly player = inject(FilePlayer);
  private readonly notifications = inject(NotificationService);
  private readonly video = viewChild.required<ElementRef<HTMLVideoElement>>('video');

  /**
   * Undefined until the player reports something, which shows the spinner. A state other than
   * 'broken' and 'over' leaves the video uncovered.
   */
  protected readonly state = signal<FileState | undefined>(undefined);
  /**
   * Stands in until the first visit. It can't be kept for the next one: a closed Subscription at
   * once unsubscribes whatever is added to it.
   */
  private visit = new Subscription();

  constructor() {
    onVisit((visit) => {
      // Has to come before play(), which adds its subscription to this field. The other way round,
      // the stream of a second visit would hang on the closed first one and be cut off at once.
      this.visit = visit;
      this.play();
    });
  }

  protected play(): void {
    const stream = { address: environment.liveStreamUrl, type: 'hls' } as const;
    // Takes the end notice away and brings the spinner back on a replay. It comes before the
    // subscription, so that it can't overwrite a state that is reported at once.
    this.state.set(undefined);
    const playing = this.player.play(this.video().nativeElement, stream).subscribe((state) => {
      this.state.set(state);
      if (state === 'over') this.notifications.showInfo('Video Ended');
    });
    this.visit.add(playing);
  }
}
