import { Component, ElementRef, input, output, viewChild } from '@angular/core';

import { onVisit } from '../helpers/pages/on-visit';

/** A short film in a page. It starts by itself where the browser allows it, and rests while another page lies over it. */
@Component({
  selector: 'app-film',
  template: `
    <video
      #video
      controls
      playsinline
      disablepictureinpicture
      controlslist="nodownload"
      [src]="src()"
      [poster]="poster()"
      (play)="started.emit()"
    ></video>
  `,
  styles: `
    video {
      display: block;
      width: 100%;
      // Kept from the start, whatever the film turns out to be.
      aspect-ratio: 16 / 9;
      background: var(--color-text);
    }
  `,
})
export class FilmComponent {
  readonly src = input.required<string>();
  readonly poster = input('');
  /** Plays only once it is tapped. */
  readonly waits = input(false);
  readonly started = output();

  private readonly video = viewChild.required<ElementRef<HTMLVideoElement>>('video');

  constructor() {
    let isPlaying: boolean | undefined;
    onVisit((visit) => {
      const video = this.video().nativeElement;
      isPlaying ??= !this.waits();
      // Some browsers let no film start by itself: it waits for a tap.
      if (isPlaying) video.play().catch(() => undefined);
      visit.add(() => {
        isPlaying = !video.paused;
        video.pause();
      });
    });
  }

  pause(): void {
    this.video().nativeElement.pause();
  }
}
