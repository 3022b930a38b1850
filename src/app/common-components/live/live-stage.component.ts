import { Component, computed, effect, ElementRef, inject, input, output, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { IonButton, IonSpinner } from '@ionic/angular';
import { map, Subscription } from 'rxjs';

import { IconDirective } from '../../helpers/icon.directive';
import { whileVisited } from '../../helpers/pages/while-visited';
import { MediaServerPlayback, Picture } from '../../services/live/media-server-playback';
import { readStreamSettings } from '../../services/live/stream-settings';
import { NotificationService } from '../../services/notification.service';

/** A live stream over the whole screen. What stands between the tags lies over it as soon as there is a picture. */
@Component({
  selector: 'app-live-stage',
  imports: [IconDirective, IonButton, IonSpinner],
  templateUrl: './live-stage.component.html',
  styleUrl: './live-stage.component.scss',
  host: { '[class]': 'state()' },
})
export class LiveStageComponent {
  readonly streamID = input.required<string>();
  readonly poster = input('');
  /** The host has ended the session. */
  readonly ended = input(false);
  /** The search for the stream has begun: time for what can wait. */
  readonly started = output();
  readonly leave = output();

  private readonly notifications = inject(NotificationService);
  private readonly playback = inject(MediaServerPlayback);

  private readonly video = viewChild.required<ElementRef<HTMLVideoElement>>('video');
  private readonly remoteVideo = viewChild.required<ElementRef<HTMLVideoElement>>('remoteVideo');
  /** The page hands its address to its parts shortly before it is entered. */
  private readonly settings = toSignal(inject(ActivatedRoute).queryParams.pipe(map(readStreamSettings)), {
    initialValue: readStreamSettings({}),
  });

  protected readonly picture = signal<Picture>('waiting');
  /** A picture was there, be it for a moment. */
  private readonly hasPlayed = signal(false);
  protected readonly state = computed(() => {
    if (this.ended() || this.picture() === 'gone') return 'over';
    return this.hasPlayed() ? 'playing' : 'waiting';
  });
  /** The picture has gone in the middle of the session, and is being looked for. */
  readonly isBroken = computed(
    () => this.state() === 'playing' && (this.picture() === 'broken' || this.picture() === 'waiting'),
  );

  private playing = new Subscription();

  constructor() {
    whileVisited(this.streamID, (id, stay) => {
      this.hasPlayed.set(false);
      this.picture.set('waiting');
      let hasBegun = false;
      const surfaces = { file: this.video().nativeElement, webrtc: this.remoteVideo().nativeElement };
      this.playing = this.playback.play(id, this.settings(), surfaces).subscribe({
        next: (picture) => {
          if (!hasBegun) this.started.emit();
          hasBegun = true;
          this.show(picture);
        },
        // The client has reported it. The member sees that the app waits, and can leave.
        error: () => undefined,
      });
      stay.add(this.playing);
    });
    // Nobody comes back to a session that has ended.
    effect(() => {
      if (this.ended() && this.picture() === 'broken') this.playing.unsubscribe();
    });
  }

  private show(picture: Picture): void {
    if (picture === 'file' && !this.hasPlayed()) this.notifications.showInfo('Playing in latency mode');
    if (picture === 'over') this.notifications.showInfo('Session Ended');
    if (picture === 'file' || picture === 'dash' || picture === 'webrtc') this.hasPlayed.set(true);
    this.picture.set(picture);
  }
}
