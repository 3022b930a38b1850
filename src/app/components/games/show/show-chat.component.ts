import { Component, computed, DestroyRef, effect, ElementRef, inject, input, signal, viewChild } from '@angular/core';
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

  /** Keeps the last line in sight, when others come and when a question takes some of the room. */
  readonly follows = input(true);

  protected readonly rows = computed(() => this.lines() as readonly Line[]);
  private readonly count = computed(() => this.lines().length);
  private readonly list = viewChild.required<VirtualListComponent<Line>>('virtualscroll');
  protected readonly defaultAvatar = environment.defaultAvatar;

  private readonly height = signal(0);

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const observer = new ResizeObserver(() => this.height.set(host.offsetHeight));
    observer.observe(host);
    inject(DestroyRef).onDestroy(() => observer.disconnect());
    effect(() => {
      const canFollow = this.count() && this.height() && this.list().canScroll();
      if (canFollow && this.follows()) requestAnimationFrame(() => this.list().scrollToEnd());
    });
  }

  protected readonly keyOf = ({ _id, doc_id }: Line) => _id ?? doc_id;
}
