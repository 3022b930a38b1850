import { Component, input } from '@angular/core';

/** Plays a recording over the whole screen. */
@Component({
  selector: 'app-video-player',
  template: `<video autoplay playsinline disablePictureInPicture [src]="videoSource()" [poster]="poster()"></video>`,
  styles: `
    video {
      position: absolute;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
  `,
})
export class VideoPlayerComponent {
  readonly videoSource = input('');
  /** The picture until the first frame. */
  readonly poster = input('');
}
