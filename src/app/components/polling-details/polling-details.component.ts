/*
 * Loads a whole award by its id, reduces the reply to the nominees in it and picks the one that
 * the address names. The template shows that nominee as a card, or a text saying there is none.
 * Both ids arrive as inputs, and the computed values follow when these change.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular';
import { map } from 'rxjs';

import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { PictureComponent } from '../../common-components/picture.component';
import { idFrom } from '../../helpers/utils';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';

/** One nominee of a poll. */
@Component({
  selector: 'app-polling-details',
  imports: [EmptyStateComponent, IonContent, ListStateComponent, PictureComponent],
  template: `
    <ion-content class="cards">
      <app-list-state [list]="nominees">
        @if (nominee(); as nominee) {
          <article class="card">
            <app-picture fallback="./assets/img/common/noimage.jpg" [src]="nominee.image" [alt]="nominee.title" />
            <h1>{{ nominee.title }}</h1>
            <p class="quiet">Nominated for your vote</p>
            <p>{{ nominee.description }}</p>
          </article>
        } @else {
          <app-empty-state text="There is no such nominee." />
        }
      </app-list-state>
    </ion-content>
  `,
  styles: `
    article {
      padding: var(--space-6) var(--space-5);
      text-align: center;
      overflow-wrap: anywhere;
    }

    app-picture {
      width: 160px;
      aspect-ratio: 1;
      margin: 0 auto var(--space-4);
      border-radius: var(--radius-round);
    }

    h1 {
      font-size: var(--text-display);
      font-weight: 700;
    }

    p {
      margin: var(--space-1) 0 var(--space-4);
    }
  `,
})
export class PollingDetailsComponent {
  /**
   * `idFrom` turns the text from the address into a number; without the input the id is 0, which
   * here stands for no award.
   */
  readonly award_id = input(0, { transform: idFrom });
  /** The id of the nominee. */
  readonly nominee_detail = input(0, { transform: idFrom });

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  /**
   * An id of 0 becomes `undefined`, so no award is asked for under the id 0. The reply carries one
   * award while the list needs rows, hence `data` is exchanged for the nominees. `reply.data` is
   * read only on success; any other status gives `null`.
   */
  protected readonly nominees = loadedList(
    () => this.award_id() || undefined,
    (id) =>
      this.api
        .GetAwardByID(id, this.authentication.accountID)
        .pipe(map((reply) => ({ ...reply, data: reply.status === 'success' ? reply.data.nominees : null }))),
  );
  /**
   * With the nominees 3 and 7 and `nominee_detail` 7, this is the second row. It is `undefined`
   * when no row matches, also as long as there are no rows.
   */
  protected readonly nominee = computed(() => this.nominees.rows().find(({ id }) => id === this.nominee_detail()));
}
