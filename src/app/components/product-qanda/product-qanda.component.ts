/*
 * Lists the questions about one product and sends new ones for the signed-in member. The text
 * being written is held by `writing` under a key made from the product. When sending, the page
 * also hands over the member's own questions, as shown in the list and as freshly fetched, so that
 * a question can be compared with those already there.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { MessageFieldComponent } from '../../common-components/message-field.component';
import { PleaseWaitComponent } from '../../common-components/please-wait.component';
import { accepted } from '../../helpers/accepted';
import { idFrom } from '../../helpers/utils';
import { ProductQAndA } from '../../models/product.model';
import { DateAgoPipe } from '../../pipes/date-ago.pipe';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';
import { writing } from '../../services/writings';
import { ProductQuestionComponent } from '../bottom-sheets/buy-product/product-question.component';

/** What members ask about a product, and what its store answers. */
@Component({
  selector: 'app-product-qanda',
  imports: [
    DateAgoPipe,
    EmptyStateComponent,
    IonContent,
    ListStateComponent,
    MessageFieldComponent,
    PleaseWaitComponent,
    ProductQuestionComponent,
  ],
  templateUrl: './product-qanda.component.html',
  styles: `
    h2 {
      padding: var(--space-4) var(--space-4) var(--space-3);
      font-size: var(--text-lead);
      font-weight: 600;
    }

    app-product-question {
      margin: 0 var(--space-4) var(--space-3);
      padding: var(--space-4);
    }

    app-message-field {
      --around: var(--beside);
    }

    small {
      display: block;
      font-size: var(--text-small);
      text-align: end;
    }
  `,
})
export class ProductQandAComponent {
  readonly channel_id = input<string>();
  readonly product_id = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  protected readonly questions = loadedList(
    () => idFrom(this.product_id()),
    (id) => this.api.GetProductQuestions(id, 0),
  );
  /**
   * The key contains the product id, as in `product 12`, which keeps the texts for two products
   * apart.
   */
  protected readonly textInput = writing(
    () => `product ${this.product_id()}`,
    () => this.questions.reloadChanged(),
  );

  protected sendQuestion(): void {
    // Text made of spaces alone counts as empty and isn't sent.
    if (!this.textInput().text().trim()) return;
    const { api } = this;
    const product_id = idFrom(this.product_id());
    // Read once, before sending starts. The request and the later look at the stored questions
    // thus concern the same product and member, even if the inputs change meanwhile.
    const about = { member_id: this.authentication.memberID, channel_id: idFrom(this.channel_id()), product_id };
    const refused = 'Unable to send message. Please try again';
    // Reduces questions to the texts of this member, with `null` as an empty list. For member 5,
    // the rows 'Size?' by 5 and 'Colour?' by 8 give just 'Size?'.
    const own = (questions: readonly ProductQAndA[] | null) =>
      (questions ?? []).filter(({ member_id }) => member_id === about.member_id).map(({ question }) => question);
    // The rows are used only if the list is neither loading, reloading nor failed. Otherwise
    // `shown` is `undefined`, meaning unknown, since an empty array would claim that the member
    // has asked nothing.
    const { failed, isLoading, isReloading, rows } = this.questions;
    this.textInput().send(
      (question) => {
        // The text comes in as an argument instead of being read from the field again, so what
        // goes out is what `send` was given.
        const body = { ...about, question, answer: '', is_active: true, is_deleted: false };
        return accepted(api.InsertProductQuestions(body), 'error', refused);
      },
      {
        shown: isLoading() || isReloading() || failed() ? undefined : own(rows()),
        // Asks the server anew and filters with the same `own` as above, so both lists hold plain
        // texts of the same member. A refusal rejects and doesn't pass for an empty list.
        stored: async () => own((await accepted(api.GetProductQuestions(product_id, 0))).data),
      },
    );
  }
}
