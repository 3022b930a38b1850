/*
 * Plays the live stream of a show in one video element and lays a film in a second one for as long
 * as no stream is playing. The stream id drives it: each id starts a playback, whose reports go
 * into the picture signal, and the template derives from that signal what is visible. When the id
 * changes or empties, the playback is dropped and the picture goes back to waiting, which brings
 * the film back if there is one.
 */
import { Component, computed, ElementRef, inject, input, output, signal, viewChild } from '@angular/core';

import { FilmNoticeComponent } from '../../../common-components/video-player/film-notice.component';
import { PlaybackDirective } from '../../../common-components/video-player/playback.directive';
import { whileVisited } from '../../../helpers/pages/while-visited';
import { MediaServerPlayback, Picture } from '../../../services/live/media-server-playback';
import { readStreamSettings } from '../../../services/live/stream-settings';
import { NotificationService } from '../../../services/notification.service';

/** The picture of a show: its live stream, and a film as long as there is none. */
@Component({
  selector: 'app-show-stage',
  imports: [FilmNoticeComponent, PlaybackDirective],
  template: `
    <video
      #remoteVideo
      id="remoteVideo"
      autoplay
      playsinline
      disablepictureinpicture
      [class.shown]="isPlaying()"
    ></video>
    @if (!isPlaying()) {
      @for (address of film() ? [film()] : []; track address) {
        <video
          #playback="playback"
          id="remoteVideo1"
          loop
          disablepictureinpicture
          [appPlayback]="address"
          [controls]="recorded()"
          [muted]="!recorded()"
        ></video>
        @if (recorded() && playback.isBroken()) {
          <app-film-notice (act)="playback.retry()" />
        }
      }
    }
    @if (picture() === 'refused') {
      <!-- A tap anywhere starts the stream: the button only says so. -->
      <p role="status"><button type="button">Tap to start</button></p>
    }
  `,
  styles: `
    :host {
      display: block;
      overflow: hidden;
      background: var(--color-stage);
    }

    video {
      position: absolute;
      inset: 0;
      width: 100%;
      height: 100%;
      object-fit: var(--fit, contain);
    }

    #remoteVideo:not(.shown) {
      visibility: hidden;
    }

    p {
      position: absolute;
      display: var(--hint, block);
      inset: auto 0 var(--space-4);
      width: fit-content;
      margin: 0 auto;
    }

    button {
      padding: 0 var(--space-4);
      font-weight: 600;
      background: var(--color-veil);
      border-radius: var(--radius-round);
    }
  `,
})
export class ShowStageComponent {
  /** Empty while nothing is on air. */
  readonly streamID = input.required<string>();
  readonly technique = input<'hls' | 'webrtc'>('hls');
  /** Plays without a stream. */
  readonly film = input('');
  /**
   * A recorded film is the show itself, so it has controls, sound and a notice when it breaks.
   * Otherwise the film only fills the gap and plays muted without controls.
   */
  readonly recorded = input(false);
  /** The search for the stream has begun. */
  readonly started = output();

  private readonly notifications = inject(NotificationService);
  private readonly playback = inject(MediaServerPlayback);

  /**
   * This element stays in the view and is merely hidden while nothing plays, so the playback has a
   * surface to attach to before the first picture.
   */
  private readonly video = viewChild.required<ElementRef<HTMLVideoElement>>('remoteVideo');
  protected readonly picture = signal<Picture>('waiting');
  /**
   * The other values, such as waiting, refused and over, all leave the film in place.
   */
  protected readonly isPlaying = computed(() => this.picture() === 'file' || this.picture() === 'webrtc');

  constructor() {
    // An empty id becomes undefined, which stands for nothing to play, so no search is started for
    // it.
    whileVisited(
      () => this.streamID() || undefined,
      (id, stay) => {
        // A required view query throws when read before the view exists, so it is read in this
        // callback and not directly in the constructor.
        const { nativeElement } = this.video();
        // Both kinds of stream share one element, so changing from one to the other needs no
        // change in the view.
        const surfaces = { file: nativeElement, webrtc: nativeElement };
        const settings = readStreamSettings({ playOrder: this.technique() });
        // Belongs to one stream id: started is emitted once for each id that reports anything, and
        // again after a change of id.
        let hasStarted = false;
        const playing = this.playback.play(id, settings, surfaces, { again: true }).subscribe({
          next: (picture) => {
            // The first report counts whatever it says, even if it is not yet a picture. The
            // parent hears of it before the picture signal changes.
            if (!hasStarted) this.started.emit();
            hasStarted = true;
            if (picture === 'over') this.notifications.showInfo('Session Ended');
            this.picture.set(picture);
          },
          // The show goes on without its picture.
          error: () => undefined,
        });
        // The order matters: teardowns run as they were added, so the playback is unsubscribed
        // before the reset and cannot overwrite "waiting" with a late report.
        stay.add(playing);
        stay.add(() => this.picture.set('waiting'));
      },
    );
  }
}
