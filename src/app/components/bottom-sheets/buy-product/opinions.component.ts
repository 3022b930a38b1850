import { Component, computed, inject, input, Signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonButton } from '@ionic/angular';
import { map, Observable } from 'rxjs';

import { ReviewCardComponent } from '../../../common-components/reviews/review-card.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { ChannelType } from '../../../models/channel.model';
import { ProductQAndA } from '../../../models/product.model';
import { Reply } from '../../../models/reply.model';
import { ReviewModel } from '../../../models/review.model';
import { ApiService } from '../../../services/api.service';
import { loadedValue } from '../../../services/lists/loaded-value';
import { injectOverlay } from '../../../services/overlays';
import { Screens } from '../../../services/screens';
import { ProductQuestionComponent } from './product-question.component';

/** The store of a product, and what members say and ask about it. */
@Component({
  selector: 'app-opinions',
  imports: [IconDirective, IonButton, ProductQuestionComponent, ReviewCardComponent],
  templateUrl: './opinions.component.html',
  styleUrl: './opinions.component.scss',
})
export class OpinionsComponent {
  readonly channelID = input.required<number>();
  readonly storeName = input.required<string>();
  /** The variant that is shown has reviews of its own. */
  readonly productID = input.required<number>();
  /** The questions are those of the product that was opened. */
  readonly openedID = input.required<number>();

  private readonly api = inject(ApiService);
  private readonly router = inject(Router);
  private readonly screens = inject(Screens);
  private readonly sheet = injectOverlay();

  protected readonly reviews = topTwo<ReviewModel>(this.productID, (id) =>
    this.api.GetTop2Reviews(this.channelID(), id),
  );
  protected readonly questions = topTwo<ProductQAndA>(this.openedID, (id) => this.api.GetTop2ProductQuestions(id, 0));
  protected readonly percentage = loadedValue(
    () => (this.reviews.total() ? this.productID() : undefined),
    (id) => this.api.GetReviewsPercentage(id),
  );

  /** The pages of the product, in which the member reads and writes more. */
  protected readonly product = computed(() => ({ channel_id: this.channelID(), product_id: this.productID() }));

  /** The sheet goes first: the store may lie right below it. */
  protected gotoChannelHome(): void {
    this.sheet.close();
    this.screens.channel(this.channelID(), ChannelType.store);
  }

  protected open(path: 'reviews' | 'product-qanda'): void {
    void this.router.navigate([path], { queryParams: this.product() });
  }
}

/** Some operations answer a plain list, others a list and the number of all rows. Either may be empty. */
type TopRows<Row> = [Row[], number] | Row[] | null;

/** The first two rows of a list, and how many it has. A refusal stands for none. */
function topTwo<Row>(id: Signal<number>, load: (id: number) => Observable<Reply<TopRows<Row>>>) {
  const found = rxResource({
    params: id,
    stream: ({ params }) => load(params).pipe(map(({ status, data }) => rowsOf(status === 'success' ? data : null))),
  });
  const known = computed(() => (found.hasValue() ? found.value() : { rows: [], total: 0 }));
  return {
    rows: computed(() => known().rows),
    total: computed(() => known().total),
    isEmpty: computed(() => found.status() === 'resolved' && !known().rows.length),
  };
}

function rowsOf<Row>(data: TopRows<Row>): { rows: Row[]; total: number } {
  const [first, total] = data ?? [];
  if (Array.isArray(first)) return { rows: first, total: Number(total) };
  const rows = first ? (data as Row[]) : [];
  return { rows: rows.slice(0, 2), total: rows.length };
}
