import { computed, DestroyRef, Directive, ElementRef, inject, input, signal } from '@angular/core';

import { onVisit } from '../../helpers/pages/on-visit';
import { Phone } from '../../native/phone';

/**
 * Plays the film or stream at an address, and follows it for the controls around it. It starts by itself, and rests while
 * another page lies over it.
 */
@Directive({
  selector: 'video[appPlayback]',
  exportAs: 'playback',
  host: {
    preload: 'auto',
    playsinline: '',
    '(canplay)': 'isWaiting.set(false)',
    '(durationchange)': 'follow()',
    '(error)': 'isBroken.set(true)',
    '(pause)': 'follow()',
    '(play)': 'follow()',
    '(playing)': 'isWaiting.set(false)',
    '(progress)': 'follow()',
    '(timeupdate)': 'follow()',
    '(waiting)': 'isWaiting.set(true)',
  },
})
export class PlaybackDirective {
  /** Without one, only the poster shows. */
  readonly appPlayback = input.required<string>();

  private readonly destroyRef = inject(DestroyRef);

  readonly video = inject<ElementRef<HTMLVideoElement>>(ElementRef).nativeElement;
  private readonly state = signal<'idle' | 'playing' | 'paused'>('idle');
  readonly isPlaying = computed(() => this.state() === 'playing');
  readonly isPaused = computed(() => this.state() === 'paused');
  readonly isWaiting = signal(false);
  readonly isBroken = signal(false);
  /** Seconds, as the next two. */
  readonly position = signal(0);
  readonly buffered = signal(0);
  readonly duration = signal(0);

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

  toggle(): void {
    if (this.video.paused) void this.play();
    else this.video.pause();
  }

  retry(): void {
    this.isBroken.set(false);
    this.video.load();
    void this.play();
  }

  seek(seconds: number): void {
    this.video.currentTime = seconds;
  }

  protected follow(): void {
    const { buffered, currentTime, duration, paused } = this.video;
    this.state.set(paused ? 'paused' : 'playing');
    this.position.set(currentTime);
    this.duration.set(duration || 0);
    this.buffered.set(buffered.length ? buffered.end(buffered.length - 1) : 0);
  }

  private async start(): Promise<void> {
    const address = this.appPlayback();
    if (!address) return;
    if (!this.video.src) await this.attach(address);
    await this.play();
  }

  /** What can't start, because it is broken or the browser wants a tap first, waits for a tap. */
  private async play(): Promise<void> {
    await this.video.play().catch(() => {
      this.state.set('paused');
      this.isWaiting.set(false);
    });
  }

  private async attach(address: string): Promise<void> {
    const { default: Hls } = address.endsWith('.m3u8') ? await import('hls.js') : { default: undefined };
    if (!Hls?.isSupported()) {
      this.video.src = address;
      return;
    }
    const stream = new Hls();
    this.destroyRef.onDestroy(() => stream.destroy());
    stream.loadSource(address);
    stream.attachMedia(this.video);
  }
}
