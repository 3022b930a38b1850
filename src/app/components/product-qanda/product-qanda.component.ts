import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { afterSending, MessageFieldComponent } from '../../common-components/message-field.component';
import { accepted } from '../../helpers/accepted';
import { idFrom } from '../../helpers/utils';
import { DateAgoPipe } from '../../pipes/date-ago.pipe';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { unsent } from '../../services/drafts';
import { loadedList } from '../../services/lists/loaded-list';
import { oneAtATime } from '../../services/one-at-a-time';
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
    { keptIfRefused: true },
  );
  protected readonly textInput = unsent(() => `product ${this.product_id()}`);
  protected readonly sending = oneAtATime();

  protected sendQuestion(): void {
    const question = this.textInput();
    if (!question.trim()) return;
    void this.sending.run(async () => {
      const body = {
        member_id: this.authentication.memberID,
        channel_id: idFrom(this.channel_id()),
        product_id: idFrom(this.product_id()),
        question,
        answer: '',
        is_active: true,
        is_deleted: false,
      };
      const refused = 'Unable to send message. Please try again';
      await this.questions.reloadAfter(accepted(this.api.InsertProductQuestions(body), 'error', refused));
      this.textInput.update(afterSending(question));
    });
  }
}
