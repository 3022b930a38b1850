/*
 * Presents the outcome of a question from the signals of the show it is given, and closes it
 * through that show. The winner is the root: whether the member has won and the time text both
 * derive from it. While there is a winner, a step back is tied to hiding the result. The confetti
 * runs apart from this, driven by its container appearing in the view and leaving it.
 */
import { Component, computed, effect, ElementRef, inject, input, viewChild } from '@angular/core';

import { environment } from '../../../../environments/environment';
import { PictureComponent } from '../../../common-components/picture.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { latePart } from '../../../helpers/late-part';
import { HoldsFocusDirective } from '../../../helpers/pages/holds-focus.directive';
import { whileVisited } from '../../../helpers/pages/while-visited';
import { BackSteps } from '../../../services/back-steps';
import { GameShow } from './game-show';

/** The name in the result when no member has won. */
const HOUSE = 'tazomi';

/** Tells the member who has won the last question, with confetti for the winner. */
@Component({
  selector: 'app-show-result',
  imports: [HoldsFocusDirective, IconDirective, PictureComponent],
  templateUrl: './show-result.component.html',
  styleUrl: './show-result.component.scss',
})
export class ShowResultComponent {
  readonly show = input.required<GameShow>();

  /** Without a name there is nothing to tell. */
  protected readonly winner = computed(() => {
    const winner = this.show().winner();
    return winner?.name ? winner : undefined;
  });
  protected readonly hasWon = computed(() => {
    const winner = this.winner();
    return !!winner && this.show().hasWon(winner);
  });
  /**
   * Missing or zero seconds give an empty string; otherwise the rules of the show decide how the
   * time reads.
   */
  protected readonly time = computed(() => {
    const seconds = this.winner()?.answer_given_within_seconds;
    return seconds ? this.show().rules.time(seconds) : '';
  });
  protected readonly house = HOUSE;
  protected readonly logo = environment.gameShowLogo;

  private readonly confetti = viewChild<ElementRef<HTMLElement>>('divLottie');

  constructor() {
    const backSteps = inject(BackSteps);
    // Adding the registration to the stay gives it up again when the winner goes, so that later
    // back steps are not caught by a result that is no longer there.
    whileVisited(this.winner, (_, stay) => stay.add(backSteps.closesFirst(() => this.show().hideResult())));
    effect((onCleanup) => {
      // The query is not a required one: without the container it yields undefined, and the effect
      // runs again once the element appears.
      const container = this.confetti()?.nativeElement;
      if (!container) return;
      const playing = throwConfetti(container);
      // The container can go while the player is still loading. Chaining on the promise destroys
      // the animation even when it arrives after the cleanup.
      onCleanup(() => void playing.then((animation) => animation.destroy()));
    });
  }
}

async function throwConfetti(container: HTMLElement) {
  // The player is fetched at the first confetti, so members who see none do not load it.
  const { default: lottie } = await latePart(() => import('lottie-web/build/player/lottie_light'));
  const animation = lottie.loadAnimation({
    container,
    renderer: 'svg',
    loop: false,
    autoplay: true,
    path: './assets/animations/107393-congratulations.json',
  });
  // The confetti plays once, and its drawing is removed at the end instead of staying for as long
  // as the result is open.
  animation.addEventListener('complete', () => animation.destroy());
  return animation;
}
