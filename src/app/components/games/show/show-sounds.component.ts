import { Component, DestroyRef, ElementRef, inject, input, OnInit, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Observable } from 'rxjs';

export type Sound = 'question' | 'won' | 'lost';

/** The sounds of a quiz show. They are loaded before they are needed: a chime that comes late tells nothing. */
@Component({
  selector: 'app-show-sounds',
  template: `
    <audio #newQuestionAudio preload="auto" src="./assets/audio/quiz-question.mp3">{{ unsupported }}</audio>
    <audio #winAudio preload="auto" src="./assets/audio/quiz-won.mp3">{{ unsupported }}</audio>
    <audio #loseAudio preload="auto" src="./assets/audio/quiz-lost.mp3">{{ unsupported }}</audio>
  `,
})
export class ShowSoundsComponent implements OnInit {
  readonly sounds = input.required<Observable<Sound>>();

  private readonly destroyRef = inject(DestroyRef);
  private readonly question = viewChild.required<ElementRef<HTMLAudioElement>>('newQuestionAudio');
  private readonly won = viewChild.required<ElementRef<HTMLAudioElement>>('winAudio');
  private readonly lost = viewChild.required<ElementRef<HTMLAudioElement>>('loseAudio');
  protected readonly unsupported = 'Your browser does not support the audio element.';

  ngOnInit(): void {
    this.sounds()
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((sound) => {
        // Browsers refuse sounds to a page that the member has not touched yet.
        this[sound]()
          .nativeElement.play()
          .catch(() => undefined);
      });
  }
}
