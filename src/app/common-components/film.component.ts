/*
 * Wraps a video element whose source is handed to the playback directive instead of being set on
 * the element. When the directive reports the film as broken, a notice appears over the same box,
 * and its button makes the directive try again. Parents hear of playback through `started` and can
 * stop it with `pause`.
 */
import { Component, input, output, viewChild } from '@angular/core';

import { FilmNoticeComponent } from './video-player/film-notice.component';
import { PlaybackDirective } from './video-player/playback.directive';

/** A short film in a page, with the browser's own controls. */
@Component({
  selector: 'app-film',
  imports: [FilmNoticeComponent, PlaybackDirective],
  template: `
    <video
      #playback="playback"
      controls
      disablepictureinpicture
      controlslist="nodownload"
      [appPlayback]="src()"
      [waits]="waits()"
      [poster]="poster()"
      (play)="started.emit()"
    ></video>
    @if (playback.isBroken()) {
      <app-film-notice (act)="playback.retry()" />
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
    }

    video {
      display: block;
      width: 100%;
      // The film keeps these proportions, whatever those of its poster and its pictures are.
      aspect-ratio: 16 / 9;
      max-height: 50dvh;
      background: var(--color-text);
    }
  `,
})
export class FilmComponent {
  readonly src = input.required<string>();
  readonly poster = input('');
  /** Plays only once it is tapped. */
  readonly waits = input(false);
  /**
   * Follows the video's `play` event, so it also fires when a paused film goes on.
   */
  readonly started = output();

  private readonly playback = viewChild.required(PlaybackDirective);

  /**
   * Call it once the view exists; the required `viewChild` throws before that.
   */
  pause(): void {
    this.playback().video.pause();
  }
}
