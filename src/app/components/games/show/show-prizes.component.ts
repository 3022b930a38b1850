/*
 * Lists prizes in a bottom sheet, from rows of whatever type the caller has. The two functions at
 * the end open the sheet, and each hands over a list and a function that turns a raw row into the
 * picture and texts to draw. The template runs the raw rows through that function as it renders,
 * so an open sheet follows the list's signals when they change. A failure takes precedence over
 * the waiting and empty texts, and it shows below the rows that are already there.
 */
import { Component, input, Signal } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { environment } from '../../../../environments/environment';
import { PictureComponent } from '../../../common-components/picture.component';
import { ShowPrize, ShowPrizeWinner } from '../../../models/game-show.model';
import { injectOverlay } from '../../../services/overlays';
import { Sheets } from '../../../services/sheets';
import { SheetFrameComponent } from '../../bottom-sheets/sheet-frame.component';

/**
 * One drawn row, free of the model it came from. The template tests the optional texts for
 * truthiness, so an empty string leaves its element out just as a missing value does.
 */
interface PrizeRow {
  readonly picture: string;
  readonly about?: string;
  readonly title: string;
  readonly note?: string;
  /**
   * Stands beside the texts and takes at most 45% of the width, so that a long tag cannot push the
   * title away.
   */
  readonly tag?: string;
}

/** A list that the screen keeps: while it is loaded again, its rows stay in sight. */
interface PrizeList<Row> {
  readonly rows: Signal<readonly Row[]>;
  /**
   * Matters only while there are no rows and no failure: it then chooses between the waiting text
   * and the empty text.
   */
  readonly isLoading: Signal<boolean>;
  readonly failed: Signal<boolean>;
  /**
   * Called by the "Try again" button. The sheet keeps no state of its own about loading, so the
   * list itself has to clear its failure for the message to go.
   */
  reload(): void;
}

/** The winners of a show, or what the member has won in it. */
@Component({
  selector: 'app-show-prizes',
  imports: [IonButton, PictureComponent, SheetFrameComponent],
  template: `
    <app-sheet-frame tall [heading]="heading()" [closable]="closable()">
      @for (row of list().rows().flatMap(rowOf()); track $index) {
        <div class="row">
          <app-picture [src]="row.picture" [fallback]="logo" />
          <p>
            @if (row.about) {
              <small>{{ row.about }}</small>
            }
            <strong>
              <bdi>{{ row.title }}</bdi>
            </strong>
            @if (row.note) {
              <small>{{ row.note }}</small>
            }
          </p>
          @if (row.tag) {
            <span>{{ row.tag }}</span>
          }
        </div>
      }
      @if (list().failed()) {
        <p class="state">Oops: Something went wrong. <ion-button (click)="list().reload()">Try again</ion-button></p>
      } @else if (!list().rows().length) {
        <p class="state" role="status">{{ list().isLoading() ? 'Please wait...' : empty() }}</p>
      }
    </app-sheet-frame>
  `,
  styles: `
    :host(.dark) {
      --color-line: var(--color-purple-light);
      --color-text-quiet: var(--color-lilac);
      color: var(--color-on-dark);
      background: linear-gradient(var(--color-purple-light), var(--color-purple));
    }

    .row {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      padding: var(--space-3) 0;
      border-top: 1px solid var(--color-line);
    }

    app-picture {
      flex: none;
      width: 44px;
      height: 44px;
      border-radius: var(--radius-round);
    }

    p {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }

    strong,
    small {
      display: block;
    }

    small {
      color: var(--color-text-quiet);
    }

    strong + small {
      font-style: italic;
    }

    span {
      max-width: 45%;
      padding: var(--space-1) var(--space-3);
      color: var(--color-accent);
      font-size: var(--text-note);
      font-weight: 600;
      background: var(--color-accent-soft);
      border-radius: var(--radius);
    }

    .state {
      padding: var(--space-6) 0;
      color: var(--color-text-quiet);
      text-align: center;
    }
  `,
  host: { '[class.dark]': 'dark()' },
})
export class ShowPrizesComponent<Row> {
  readonly heading = input.required<string>();
  readonly dark = input(false);
  readonly closable = input(false);
  /**
   * Shown when the list has no raw rows, is not loading and has not failed.
   */
  readonly empty = input.required<string>();
  /**
   * The caller keeps ownership: the sheet reads the signals and calls reload, but never changes
   * the rows.
   */
  readonly list = input.required<PrizeList<Row>>();
  /** Nothing for a row that is not to show. */
  readonly rowOf = input.required<(row: Row) => PrizeRow[]>();

  protected readonly sheet = injectOverlay();
  protected readonly logo = environment.gameShowLogo;
}

/**
 * Opens the sheet with the winners of a show. The promise settles with the opening of the sheet,
 * and a rejection there reaches the caller.
 */
export async function showWinners(sheets: Sheets, list: PrizeList<ShowPrizeWinner>, dark: boolean): Promise<void> {
  // Works on one winner at a time. The empty array for a winner without a prize title vanishes in
  // the template's flatMap, so no blank row is drawn.
  const rowOf = ({ prize_title, is_cash, name, answer_given_within_seconds }: ShowPrizeWinner): PrizeRow[] => {
    if (!prize_title) return [];
    const note = `Answer given in ${answer_given_within_seconds} seconds`;
    // Cash gets a currency prefix: a title of 500 with is_cash set reads "Rs. 500", while "Phone"
    // without it stays "Phone". The picture is the same default avatar for each winner.
    return [{ picture: environment.defaultAvatar, title: name, note, tag: `${is_cash ? 'Rs. ' : ''}${prize_title}` }];
  };
  const empty = 'No winner is announced in this show.';
  await sheets.open(
    ShowPrizesComponent<ShowPrizeWinner>,
    { heading: 'Winners', dark, closable: true, empty, list, rowOf },
    { label: 'Winners' },
  );
}

export async function showOwnPrizes(sheets: Sheets, list: PrizeList<ShowPrize>): Promise<void> {
  // A prize with no worth_amount, zero included, gives no row. Spreading false adds no property,
  // so a cash prize has no tag at all, while a prize in kind with total_units of 2 gets "Qty. 2".
  const rowOf = ({ title, image, worth_amount, is_cash, total_units }: ShowPrize): PrizeRow[] =>
    worth_amount ? [{ picture: image, about: 'Prize', title, ...(!is_cash && { tag: `Qty. ${total_units}` }) }] : [];
  // Neither dark nor closable is passed, so both keep their default of false here.
  await sheets.open(
    ShowPrizesComponent<ShowPrize>,
    { heading: 'Prize Items', empty: 'You have not won any prize.', list, rowOf },
    { label: 'Prize Items' },
  );
}
