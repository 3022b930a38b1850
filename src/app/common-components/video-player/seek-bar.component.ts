/*
 * Shows playback as a range input and turns dragging into requests for another place. Position,
 * duration and buffered share come from the signals of `playback`; the bar never moves the film
 * itself, but emits `seek` and leaves the jump to its parent. When the drag ends, the `change`
 * handler puts the thumb back to the real position, since the parent may have landed elsewhere and
 * an unchanged signal would not make Angular write `value` again.
 */
import { Component, input, output } from '@angular/core';

import { FilmTimePipe } from '../../pipes/film-time.pipe';
import { PlaybackDirective } from './playback.directive';

/** How much of a film is played and loaded; the member drags it to another place. */
@Component({
  selector: 'app-seek-bar',
  imports: [FilmTimePipe],
  template: `
    <input
      #bar
      type="range"
      aria-label="Position"
      [attr.aria-valuetext]="playback().position() | filmTime"
      step="any"
      [max]="playback().duration()"
      [value]="playback().position()"
      [style.--played.%]="(100 * playback().position()) / (playback().duration() || 1)"
      [style.--buffered.%]="(100 * playback().buffered()) / (playback().duration() || 1)"
      (input)="seek.emit(bar.valueAsNumber)"
      (change)="bar.valueAsNumber = playback().position()"
    />
  `,
  styles: `
    :host {
      display: block;
    }

    // A thin line with room for a finger around it.
    input {
      display: block;
      width: 100%;
      height: var(--target);
      margin: 0;
      background: linear-gradient(
          to right,
          var(--color-accent) var(--played),
          var(--color-on-dark) var(--played) var(--buffered),
          transparent var(--buffered)
        )
        center / 100% 4px no-repeat;
      cursor: pointer;
      appearance: none;

      &::-webkit-slider-thumb {
        width: 16px;
        height: 16px;
        background: var(--color-on-dark);
        border-radius: var(--radius-round);
        appearance: none;
      }
    }
  `,
  // In a film that doesn't play, there is no other place to go to.
  host: { '[style.visibility]': "playback().isBroken() ? 'hidden' : null" },
})
export class SeekBarComponent {
  readonly playback = input.required<PlaybackDirective>();
  /**
   * Emits on each `input` event, so many times in one drag, in the same unit as the playback's
   * duration.
   */
  readonly seek = output<number>();
}
