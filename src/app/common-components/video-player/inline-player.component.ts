import { booleanAttribute, Component, ElementRef, inject, input, signal, viewChild } from '@angular/core';
import { IonSpinner } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';
import { endFullScreen } from '../../helpers/pages/end-full-screen';
import { FilmTimePipe } from '../../pipes/film-time.pipe';
import { FilmNoticeComponent } from './film-notice.component';
import { PlaybackDirective } from './playback.directive';
import { SeekBarComponent } from './seek-bar.component';
import { SeekGuard } from './seek-guard';

const SPEEDS = [1, 1.5, 2, 0.5];
/** Seconds by which browsers round a place. */
const ROUNDING = 0.01;

/** Plays a film in a page. */
@Component({
  selector: 'app-inline-player',
  imports: [FilmNoticeComponent, FilmTimePipe, IconDirective, IonSpinner, PlaybackDirective, SeekBarComponent],
  templateUrl: './inline-player.component.html',
  styleUrl: './inline-player.component.scss',
  host: { '(fullscreenchange)': 'follow()' },
})
export class InlinePlayerComponent {
  readonly src = input.required<string>();
  /** The picture until the first frame. */
  readonly poster = input('');
  /** Nobody can skip ahead. */
  readonly guarded = input(false, { transform: booleanAttribute });
  readonly pictureInPicture = input(true);
  /** How long the film is stands beside the place, as a number and as a line. */
  readonly withLength = input(false, { transform: booleanAttribute });

  readonly playback = viewChild.required(PlaybackDirective);

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly guard = new SeekGuard();
  protected readonly speed = signal(1);
  protected readonly isFullScreen = signal(false);

  protected changeSpeed(): void {
    this.speed.update((speed) => SPEEDS[(SPEEDS.indexOf(speed) + 1) % SPEEDS.length] ?? 1);
  }

  protected seek(target: number): void {
    this.playback().seek(this.guarded() ? this.guard.landing(target) : target);
  }

  /** Headsets, the phone's own players and other windows can jump as well. */
  protected hold(video: HTMLVideoElement): void {
    if (!this.guarded()) return;
    const { currentTime } = video;
    const landing = this.guard.landing(currentTime);
    if (currentTime - landing > ROUNDING) video.currentTime = landing;
  }

  protected follow(): void {
    this.isFullScreen.set(!!document.fullscreenElement);
  }

  protected toggleFullScreen(): void {
    if (endFullScreen()) return;
    const { video } = this.playback();
    if (document.fullscreenEnabled) void this.host.requestFullscreen();
    // An iPhone shows only films so, with controls of its own.
    else (video as { webkitEnterFullscreen?: () => void }).webkitEnterFullscreen?.();
  }
}
