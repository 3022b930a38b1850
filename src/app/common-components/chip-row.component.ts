/*
 * Draws one button per chip and leaves the choice itself to the parent. The parent passes the
 * chips and the chosen value in; a tap sends the value of that chip out through `choose`. The
 * highlight does not move by itself: it follows once the parent hands the new value back through
 * `chosen`.
 */
import { Component, input, output } from '@angular/core';

/**
 * `value` is both the key that tracks the button and what is compared with `chosen`, so it must be
 * unique within a row. The comparison is `===`: if values are objects, an equal copy does not
 * count as the chosen one.
 */
export interface Chip<Value> {
  readonly value: Value;
  readonly label: string;
}

/**
 * A row of chips that filter a list. It scrolls sideways, and one chip is always chosen. With the class `tabs`, the chips look
 * like the tabs of a page.
 */
@Component({
  selector: 'app-chip-row',
  template: `
    @for (chip of chips(); track chip.value) {
      <button type="button" [attr.aria-pressed]="chip.value === chosen()" (click)="choose.emit(chip.value)">
        <span>{{ chip.label }}</span>
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      min-height: max(48px, 3rem);
      overflow-x: auto;
      // On wide screens, the row begins where the list below it does.
      padding: 0 calc(var(--space-3) + var(--beside));
      scrollbar-width: var(--rail-bar);
    }

    button {
      flex: none;
      padding: var(--space-1);
      // The focus ring lies inside, since the row cuts off what is outside.
      outline-offset: -2px;
    }

    span {
      display: block;
      padding: var(--space-1) var(--space-4);
      font-size: var(--text-note);
      font-weight: 600;
      line-height: 1.6;
      white-space: nowrap;
      background: var(--color-surface-quiet);
      border-radius: var(--radius-round);
      transition:
        color 150ms ease,
        background 150ms ease;
    }

    [aria-pressed='true'] span {
      color: var(--color-on-dark);
      background: var(--color-accent);
    }

    :host(.tabs) {
      flex: none;
      padding: 0 var(--beside);
      border-bottom: 1px solid var(--color-line);

      button {
        flex: 1 0 auto;
        padding: 0;
      }

      span {
        padding: var(--space-3) var(--space-4);
        color: var(--color-text-quiet);
        background: none;
        border-bottom: 2px solid transparent;
        border-radius: 0;
      }

      [aria-pressed='true'] span {
        color: var(--color-accent);
        border-color: var(--color-accent);
      }
    }
  `,
  host: { role: 'group' },
})
export class ChipRowComponent<Value> {
  readonly chips = input.required<readonly Chip<Value>[]>();
  /**
   * When no chip has this value, no button is shown as pressed.
   */
  readonly chosen = input.required<Value>();
  /**
   * Also emits when the chip that is already chosen is tapped again, since the click handler
   * doesn't compare.
   */
  readonly choose = output<Value>();
}
