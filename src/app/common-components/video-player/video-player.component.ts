import { Component, computed, DestroyRef, ElementRef, inject, input, signal, viewChild } from '@angular/core';
import { IonIcon, IonSpinner } from '@ionic/angular';

import { onVisit } from '../../helpers/on-visit';
import { Phone } from '../../native/phone';

/** Seconds of the first jump, and by which each one that follows is longer. */
const STEP = 10;
/** Milliseconds in which the next jump follows. */
const RUN = 2000;
/** Milliseconds between the two taps of a double tap, at most. */
const DOUBLE_TAP = 500;

/** Plays a recording over the whole screen. A double tap on the right half jumps forward, on the left half back. */
@Component({
  selector: 'app-video-player',
  imports: [IonIcon, IonSpinner],
  templateUrl: './video-player.component.html',
  styleUrl: './video-player.component.scss',
})
export class VideoPlayerComponent {
  readonly videoSource = input('');
  /** The picture until the first frame. */
  readonly poster = input('');

  private readonly destroyRef = inject(DestroyRef);
  private readonly element = viewChild.required<ElementRef<HTMLVideoElement>>('video');

  protected readonly videoType = computed(() => this.videoSource().split('.').at(-1) ?? '');
  protected readonly isFile = computed(() => ['mp4', 'webm'].includes(this.videoType()));
  private readonly isStream = computed(() => this.videoType() === 'm3u8');

  protected readonly isPaused = signal(false);
  protected readonly isWaiting = signal(false);
  /** Seconds, as the next two. */
  protected readonly position = signal(0);
  protected readonly buffered = signal(0);
  protected readonly duration = signal(0);
  protected readonly timeLeft = computed(() => {
    const seconds = Math.round(this.duration() - this.position());
    return [seconds / 60, seconds % 60].map((part) => String(Math.floor(part)).padStart(2, '0')).join(':');
  });

  /** Seconds of the latest jump while its notice shows; less than 0 when it led back. */
  protected readonly notice = signal(0);
  private run = 0;
  private endOfRun?: ReturnType<typeof setTimeout>;
  private lastTap = -Infinity;

  constructor() {
    const phone = inject(Phone);
    let isPlaying = true;
    onVisit((visit) => {
      if (isPlaying) void this.start().then(() => phone.useLoudspeaker());
      visit.add(() => {
        isPlaying = !this.video.paused;
        this.video.pause();
      });
    });
  }

  protected toggle(): void {
    if (this.video.paused) void this.play();
    else this.video.pause();
  }

  protected seek(seconds: number): void {
    this.video.currentTime = seconds;
  }

  protected follow(): void {
    const { buffered, currentTime, duration, paused } = this.video;
    this.isPaused.set(paused);
    this.position.set(currentTime);
    this.duration.set(duration || 0);
    this.buffered.set(buffered.length ? buffered.end(buffered.length - 1) : 0);
  }

  protected onDoubleClick({ clientX, timeStamp }: MouseEvent): void {
    // Web views report a double tap here as well.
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

  private async start(): Promise<void> {
    if (this.isStream() && !this.video.src) await this.attachStream();
    // Of other kinds only the poster shows.
    if (this.isFile() || this.isStream()) await this.play();
  }

  /** What can't start, because it is broken or the browser wants a tap first, waits for a tap. */
  private async play(): Promise<void> {
    await this.video.play().catch(() => {
      this.isPaused.set(true);
      this.isWaiting.set(false);
    });
  }

  private async attachStream(): Promise<void> {
    const { default: Hls } = await import('hls.js');
    if (!Hls.isSupported()) {
      this.video.src = this.videoSource();
      return;
    }
    const stream = new Hls();
    this.destroyRef.onDestroy(() => stream.destroy());
    stream.loadSource(this.videoSource());
    stream.attachMedia(this.video);
  }

  /** Each jump of a run is longer than the one before, until the member pauses or turns round. */
  private jumpFrom(x: number): void {
    const { left, width } = this.video.getBoundingClientRect();
    const step = x - left < width / 2 ? -STEP : STEP;
    this.run = this.run * step > 0 ? this.run + step : step;
    this.video.currentTime += this.run;
    this.notice.set(this.run);
    clearTimeout(this.endOfRun);
    this.endOfRun = setTimeout(() => (this.run = 0), RUN);
  }
}
