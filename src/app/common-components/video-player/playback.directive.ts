import { computed, DestroyRef, Directive, ElementRef, inject, input, signal } from '@angular/core';
import { Subscription } from 'rxjs';

import { onVisit } from '../../helpers/pages/on-visit';
import { Phone } from '../../native/phone';
import { FilePlayer } from '../../services/live/file-player';
import { uncovered } from '../../services/uncovered';

/**
 * Plays the film or stream at an address, and follows it for the controls around it. It starts by itself, but not behind a
 * sheet or dialog, rests while another page lies over it, and goes on at its place after a failure.
 */
@Directive({
  selector: 'video[appPlayback]',
  exportAs: 'playback',
  host: {
    preload: 'auto',
    playsinline: '',
    '(canplay)': 'isWaiting.set(false)',
    '(durationchange)': 'follow()',
    '(loadedmetadata)': 'recover()',
    '(pause)': 'follow()',
    '(play)': 'follow()',
    '(playing)': 'isWaiting.set(false)',
    '(progress)': 'follow()',
    '(timeupdate)': 'follow()',
    '(waiting)': 'isWaiting.set(true)',
  },
})
export class PlaybackDirective {
  /** The address of the film. While it is empty, only the poster shows. */
  readonly appPlayback = input.required<string>();
  /** Starts only with a tap. */
  readonly waits = input(false);

  private readonly phone = inject(Phone);
  private readonly player = inject(FilePlayer);

  readonly video = inject<ElementRef<HTMLVideoElement>>(ElementRef).nativeElement;
  private readonly state = signal<'idle' | 'playing' | 'paused'>('idle');
  readonly isPlaying = computed(() => this.state() === 'playing');
  readonly isPaused = computed(() => this.state() === 'paused');
  readonly isWaiting = signal(false);
  /** From a failure until the film plays again. Meanwhile the position and the other signals keep their values. */
  private readonly hasFailed = signal(false);
  /** The film has failed and is not being loaded again: the member has to be told. */
  readonly isBroken = computed(() => this.hasFailed() && !this.isWaiting());
  /** In seconds, like `buffered` and `duration`. */
  readonly position = signal(0);
  readonly buffered = signal(0);
  readonly duration = signal(0);

  private visit?: Subscription;
  private film?: Subscription;
  private starting?: Subscription;

  constructor() {
    let isPaused: boolean | undefined;
    onVisit((visit) => {
      this.visit = visit;
      this.state.set((isPaused ?? this.waits()) ? 'paused' : 'idle');
      if (!this.film || this.hasFailed()) this.load();
      else this.start();
      visit.add(() => {
        this.starting?.unsubscribe();
        isPaused = this.isPaused();
        this.video.pause();
        // The film is not loaded again while the member is away.
        if (this.hasFailed()) this.film?.unsubscribe();
      });
    });
    inject(DestroyRef).onDestroy(() => this.film?.unsubscribe());
  }

  toggle(): void {
    if (this.video.paused) void this.play();
    else this.video.pause();
  }

  retry(): void {
    this.isWaiting.set(true);
    this.load();
  }

  seek(seconds: number): void {
    this.video.currentTime = seconds;
  }

  protected follow(): void {
    if (this.hasFailed()) return;
    const { buffered, currentTime, duration, paused } = this.video;
    this.state.set(paused ? 'paused' : 'playing');
    this.position.set(currentTime);
    this.duration.set(duration || 0);
    this.buffered.set(buffered.length ? buffered.end(buffered.length - 1) : 0);
  }

  protected recover(): void {
    if (!this.hasFailed()) return;
    this.video.currentTime = this.position();
    this.hasFailed.set(false);
  }

  private load(): void {
    this.film?.unsubscribe();
    const address = this.appPlayback();
    if (!address) return;
    const type = address.endsWith('.m3u8') ? 'hls' : 'file';
    this.film = this.player.load(this.video, { address, type }).subscribe((state) => {
      if (state === 'loading') return this.start();
      this.hasFailed.set(true);
      this.isWaiting.set(false);
    });
  }

  private start(): void {
    this.starting?.unsubscribe();
    // The library that plays streams may load only after the member has left the page.
    if (!this.isPaused() && !this.visit?.closed)
      this.starting = uncovered(this.video).subscribe(() => void this.play());
  }

  private async play(): Promise<void> {
    try {
      await this.video.play();
      this.phone.useLoudspeaker();
    } catch (failure) {
      // The browser plays films only after a tap.
      if ((failure as DOMException).name !== 'NotAllowedError') return;
      this.state.set('paused');
      this.isWaiting.set(false);
    }
  }
}
