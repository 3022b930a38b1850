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
/** Browsers round the position in a film by up to so many seconds. */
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
  /** The member can't skip ahead. */
  readonly guarded = input(false, { transform: booleanAttribute });
  readonly pictureInPicture = input(true);
  /** Shows the length of the film beside the position, and a progress bar. */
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

  /**
   * Undoes a jump ahead. It may come from elsewhere than the seek bar: from a headset, the phone's own player or another window.
   */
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
    // An iPhone can fill its screen only with a film itself, and then shows its own controls.
    else (video as { webkitEnterFullscreen?: () => void }).webkitEnterFullscreen?.();
  }
}
