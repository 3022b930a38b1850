import { Component, computed, input } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { PictureComponent } from '../../common-components/picture.component';
import { parseJson } from '../../helpers/parse-json';
import { NomineeModel } from '../../models/award.model';

/** One nominee of a poll. */
@Component({
  selector: 'app-polling-details',
  imports: [EmptyStateComponent, IonContent, PictureComponent],
  template: `
    <ion-content class="cards">
      @if (nominee(); as nominee) {
        <article class="card">
          <app-picture fallback="./assets/img/common/noimage.jpg" [src]="nominee.image" [alt]="nominee.title ?? ''" />
          <h1 dir="auto">{{ nominee.title }}</h1>
          <p class="quiet">Nominated for your vote</p>
          <p dir="auto">{{ nominee.description }}</p>
        </article>
      } @else {
        <app-empty-state text="There is no such nominee." />
      }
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
  /** The whole record, as JSON. */
  readonly nominee_detail = input<string>();

  protected readonly nominee = computed(() => parseJson(this.nominee_detail()) as Partial<NomineeModel> | undefined);
}
