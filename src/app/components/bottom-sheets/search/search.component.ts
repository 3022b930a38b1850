/*
 * Turns what the member types, and the scope they choose, into the search that `searchHits`
 * carries out. Typing changes only `text`. A search begins when `search` copies that to
 * `searched`: after a pause, on submit or with a new scope. `searched` and `scope` together make
 * up the request from which the hits load, and `outcome` puts the result into words.
 */
import { Component, computed, input, linkedSignal, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonInput } from '@ionic/angular';
import { debounceTime, Subject } from 'rxjs';

import { Chip, ChipRowComponent } from '../../../common-components/chip-row.component';
import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { EndlessListComponent, RowOfDirective } from '../../../common-components/endless-list.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { SearchModel } from '../../../models/search.model';
import { eachChoice } from '../../../services/lists/paged-list';
import { injectOverlay, whenShown } from '../../../services/overlays';
import { Sheets } from '../../../services/sheets';
import { FoundChannelComponent } from './found-channel.component';
import { SearchHitComponent } from './search-hit.component';
import { isOfChannels, searchHits, SearchScope } from './search-hits';

/** Milliseconds after the last key until the search begins by itself. */
const TIME_TO_TYPE = 300;

const scopes: Chip<SearchScope>[] = [
  { value: 'All', label: 'All' },
  { value: 'community', label: 'Communities' },
  { value: 'store', label: 'Stores' },
  { value: 'Video', label: 'Videos' },
  { value: 'Image', label: 'Images' },
  { value: 'Event', label: 'Events' },
  { value: 'Announcement', label: 'Announcement' },
  { value: 'Jobs', label: 'Jobs' },
  { value: 'LiveSale', label: 'Live Sale' },
];

/** Finds posts and channels, over any screen. */
@Component({
  selector: 'app-search',
  imports: [
    ChipRowComponent,
    EmptyStateComponent,
    EndlessListComponent,
    FoundChannelComponent,
    IconDirective,
    IonInput,
    RowOfDirective,
    SearchHitComponent,
  ],
  templateUrl: './search.component.html',
  styleUrl: './search.component.scss',
})
export class BottomSheetSearchComponent {
  readonly searchType = input<SearchScope>('All');

  protected readonly sheet = injectOverlay();

  protected readonly scopes = scopes;
  /**
   * Starts as `searchType` and keeps the member's choice until that input changes.
   */
  protected readonly scope = linkedSignal(() => this.searchType(), eachChoice);
  protected readonly text = signal('');
  /** The text that was looked for. */
  protected readonly searched = signal('', eachChoice);
  /**
   * Each change makes a new object, and `searchHits` tells a new search from the last one by that
   * identity, not by its text.
   */
  protected readonly hits = searchHits(computed(() => ({ text: this.searched(), scope: this.scope() })));
  protected readonly isOfChannels = isOfChannels;
  protected readonly outcome = computed(() => {
    // Before there is an answer, or after a failure, 'No results' would be untrue. Once a search
    // for 'tea' has ended without rows, the text is "No results for 'tea'".
    if (!this.searched() || this.hits.areLoading() || this.hits.failed()) return '';
    return `${this.hits.rows().length ? 'Results' : 'No results'} for '${this.searched()}'`;
  });

  private readonly typed = new Subject<void>();
  private readonly field = viewChild.required(IonInput);
  private readonly list = viewChild.required<EndlessListComponent<SearchModel>>(EndlessListComponent);

  constructor() {
    // Each key starts the wait afresh. If a submit or a new scope has already searched for this
    // text in the meantime, both texts are equal and the search is not repeated.
    this.typed.pipe(debounceTime(TIME_TO_TYPE), takeUntilDestroyed()).subscribe(() => {
      if (this.text() !== this.searched()) this.search();
    });
    // The required `field` cannot be read in the constructor, as the view does not exist yet.
    whenShown(() => void this.field().setFocus());
  }

  protected type(text: string): void {
    this.text.set(text);
    this.typed.next();
  }

  protected setSearchType(scope: SearchScope): void {
    // The search that follows also takes up text still waiting for its pause, so the new scope
    // does not run with the old text.
    this.scope.set(scope);
    this.search();
  }

  /** With the focus on the button, the phone closes its keyboard, which would cover the results. */
  protected submit(button: HTMLElement | null): void {
    button?.focus();
    this.search();
  }

  protected search(): void {
    this.searched.set(this.text());
    // The new hits appear in the same list, where the old scroll position no longer means
    // anything.
    this.list().scrollToTop();
  }
}

export async function openSearch(sheets: Sheets, searchType: SearchScope = 'All'): Promise<void> {
  await sheets.open(BottomSheetSearchComponent, { searchType }, { label: 'Search', cssClass: 'whole-screen' });
}
