/*
 * Fills the time between two shows with what the given `GameShow` knows about the next one, and
 * reports a chosen episode or the wish to leave to its parent through outputs. The reminder is the
 * one action carried out here, and its request and state belong to `show().next`.
 */
import { Component, inject, input, output } from '@angular/core';
import { IonButton, IonContent } from '@ionic/angular';

import { environment } from '../../../../environments/environment';
import { PictureComponent } from '../../../common-components/picture.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { EndedShow } from '../../../models/game-show.model';
import { DateTextPipe } from '../../../pipes/date-text.pipe';
import { Dialogs } from '../../../services/dialogs';
import { confirm } from '../../modals/confirmdialogs.component';
import { GameShow } from './game-show';

/** Between two shows: when the next one begins, and the episodes so far. */
@Component({
  selector: 'app-next-show',
  imports: [DateTextPipe, IconDirective, IonButton, IonContent, PictureComponent],
  templateUrl: './next-show.component.html',
  styleUrl: './next-show.component.scss',
})
export class NextShowComponent {
  readonly show = input.required<GameShow>();
  readonly viewers = input<number>();
  readonly chosen = output<EndedShow>();
  readonly leave = output();

  private readonly dialogs = inject(Dialogs);

  protected readonly banner = environment.gameShowBanner;

  protected async remind(): Promise<void> {
    const { rules, next } = this.show();
    const question = 'Are you sure you want to get notification for show start ?';
    // With the 'ios' look the left side is already true, so no dialog opens and the reminder is
    // toggled at once. With other looks a no ends here, before any request.
    if (rules.look === 'ios' || (await confirm(this.dialogs, question))) await next.remind();
  }
}
