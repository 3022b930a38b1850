import { afterRenderEffect, Component, computed, ElementRef, input, viewChild } from '@angular/core';

import { environment } from '../../../../environments/environment';
import { PictureComponent } from '../../../common-components/picture.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { showAtOnce } from '../../../helpers/pages/remember-focus';
import { QuizQuestion } from './quiz-question';
import { ShowRules } from './show-rules';

/**
 * The open question with its options, what can be won with it, and for how long it has been open. Its time runs from the
 * start, so it is read out at once, and has the focus unless the member is writing.
 */
@Component({
  selector: 'app-quiz-question',
  imports: [IconDirective, PictureComponent],
  templateUrl: './quiz-question.component.html',
  styleUrl: './quiz-question.component.scss',
  host: { 'aria-live': 'assertive', '[class]': 'look()' },
})
export class QuizQuestionComponent {
  readonly question = input.required<QuizQuestion>();
  readonly look = input.required<ShowRules['look']>();

  protected readonly logo = environment.gameShowLogo;
  private readonly container = viewChild<ElementRef<HTMLElement>>('container');
  private readonly questionID = computed(() => this.question().asked()?.show_question_id);

  constructor() {
    afterRenderEffect(() => {
      if (this.questionID()) showAtOnce(this.container()?.nativeElement);
    });
  }
}
