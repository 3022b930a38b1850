import { Component, computed, effect, input, viewChild } from '@angular/core';
import { IonContent, IonIcon } from '@ionic/angular';

import { environment } from '../../../../environments/environment';
import { PictureComponent } from '../../../common-components/picture.component';
import { VirtualListComponent } from '../../../common-components/virtual-list.component';
import { ShowWinnerModel } from '../../../models/game-show.model';
import { LiveSessionCommentModel } from '../../../models/live-session.model';
import { LiveSocketMessage } from '../../../models/live-socket-message.model';

type Line = LiveSocketMessage<Partial<LiveSessionCommentModel & ShowWinnerModel>>;

/** What is said during a show, and who has won. A saved chat can be long: only the lines in sight exist. */
@Component({
  selector: 'app-show-chat',
  imports: [IonContent, IonIcon, PictureComponent, VirtualListComponent],
  templateUrl: './show-chat.component.html',
  styleUrl: './show-chat.component.scss',
})
export class ShowChatComponent {
  readonly lines = input.required<readonly LiveSocketMessage[]>();

  /** Brings each new line into sight. */
  readonly follows = input(true);

  protected readonly rows = computed(() => this.lines() as readonly Line[]);
  private readonly count = computed(() => this.lines().length);
  private readonly list = viewChild.required<VirtualListComponent<Line>>('virtualscroll');
  protected readonly defaultAvatar = environment.defaultAvatar;

  constructor() {
    effect(() => {
      if (this.count() && this.follows()) requestAnimationFrame(() => this.list().scrollToEnd());
    });
  }

  protected readonly keyOf = ({ _id, doc_id }: Line) => _id ?? doc_id;
}
