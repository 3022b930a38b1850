import { Component, input } from '@angular/core';

import { environment } from '../../../../environments/environment';
import { PictureComponent } from '../../../common-components/picture.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { QuizQuestion } from './quiz-question';
import { ShowRules } from './show-rules';

/** The open question with its options, what can be won with it, and for how long it has been open. */
@Component({
  selector: 'app-quiz-question',
  imports: [IconDirective, PictureComponent],
  templateUrl: './quiz-question.component.html',
  styleUrl: './quiz-question.component.scss',
  host: { '[class]': 'look()' },
})
export class QuizQuestionComponent {
  readonly question = input.required<QuizQuestion>();
  readonly look = input.required<ShowRules['look']>();

  protected readonly logo = environment.gameShowLogo;
}
