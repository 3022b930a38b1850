import { Component, computed, ElementRef, input, signal, viewChild } from '@angular/core';
import { IonSpinner } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';
import { FilmTimePipe } from '../../pipes/film-time.pipe';
import { FilmNoticeComponent } from './film-notice.component';
import { PlaybackDirective } from './playback.directive';
import { SeekBarComponent } from './seek-bar.component';

/** Seconds of the first jump. Each jump that follows is longer by as many. */
const STEP = 10;
/** Milliseconds within which another double tap makes the next, longer jump. */
const RUN = 2000;
/** Milliseconds between the two taps of a double tap, at most. */
const DOUBLE_TAP = 500;

/** Plays a recording over the whole screen. A double tap on the right half jumps forward, on the left half back. */
@Component({
  selector: 'app-video-player',
  imports: [FilmNoticeComponent, FilmTimePipe, IconDirective, IonSpinner, PlaybackDirective, SeekBarComponent],
  templateUrl: './video-player.component.html',
  styleUrl: './video-player.component.scss',
})
export class VideoPlayerComponent {
  readonly videoSource = input('');
  /** The picture until the first frame. */
  readonly poster = input('');

  private readonly element = viewChild.required<ElementRef<HTMLVideoElement>>('video');

  /** The address, if the player can play it. Otherwise it is empty, and only the poster shows. */
  protected readonly playable = computed(() =>
    /\.(mp4|webm|m3u8)$/.test(this.videoSource()) ? this.videoSource() : '',
  );

  /** Seconds of the latest jump, less than 0 for a jump back. It is 0 when the next jump begins anew. */
  protected readonly run = signal(0);
  private endOfRun?: ReturnType<typeof setTimeout>;
  private lastTap = -Infinity;

  protected onDoubleClick({ clientX, timeStamp }: MouseEvent): void {
    // Web views report a double tap both here and to `onTouchEnd`.
    if (timeStamp - this.lastTap > DOUBLE_TAP) this.jumpFrom(clientX);
  }

  protected onTouchEnd({ changedTouches, timeStamp }: TouchEvent): void {
    const isDouble = timeStamp - this.lastTap < DOUBLE_TAP;
    this.lastTap = timeStamp;
    if (isDouble && changedTouches[0]) this.jumpFrom(changedTouches[0].clientX);
  }

  private get video(): HTMLVideoElement {
    return this.element().nativeElement;
  }

  /** Each jump of a run is longer than the one before, until the member pauses or turns round. */
  private jumpFrom(x: number): void {
    const { left, width } = this.video.getBoundingClientRect();
    const step = x - left < width / 2 ? -STEP : STEP;
    this.run.update((run) => (run * step > 0 ? run + step : step));
    this.video.currentTime += this.run();
    clearTimeout(this.endOfRun);
    this.endOfRun = setTimeout(() => this.run.set(0), RUN);
  }
}
