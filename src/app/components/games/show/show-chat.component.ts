import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular';
import { defer, fromEvent, map, switchMap } from 'rxjs';

import { environment } from '../../../../environments/environment';
import { isNearEnd } from '../../../common-components/live/near-end';
import { PictureComponent } from '../../../common-components/picture.component';
import { VirtualListComponent } from '../../../common-components/virtual-list.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { ShowWinnerModel } from '../../../models/game-show.model';
import { LiveSessionCommentModel } from '../../../models/live-session.model';
import { LiveSocketMessage } from '../../../models/live-socket-message.model';

type Line = LiveSocketMessage<Partial<LiveSessionCommentModel & ShowWinnerModel>>;

/** What is said during a show, and who has won. A saved chat can be long: only the lines in sight exist. */
@Component({
  selector: 'app-show-chat',
  imports: [IconDirective, IonContent, PictureComponent, VirtualListComponent],
  templateUrl: './show-chat.component.html',
  styleUrl: './show-chat.component.scss',
})
export class ShowChatComponent {
  readonly lines = input.required<readonly LiveSocketMessage[]>();

  protected readonly rows = computed(() => this.lines() as readonly Line[]);
  private readonly count = computed(() => this.lines().length);
  private readonly content = viewChild.required(IonContent);
  private readonly list = viewChild.required<VirtualListComponent<Line>>('virtualscroll');
  protected readonly defaultAvatar = environment.defaultAvatar;

  private readonly height = signal(0);
  private follows = true;
  /** Pixels from the top of the list. */
  private place = 0;

  /** The last line stays in sight, when others come and when a question takes some of the room. */
  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const destroyRef = inject(DestroyRef);
    const observer = new ResizeObserver(() => this.height.set(host.offsetHeight));
    observer.observe(host);
    destroyRef.onDestroy(() => observer.disconnect());
    effect(() => {
      const canFollow = this.count() && this.height() && this.list().canScroll();
      if (canFollow && this.follows) requestAnimationFrame(() => this.list().scrollToEnd());
    });
    const scrolls = defer(() => this.content().getScrollElement()).pipe(
      switchMap((scroller) => fromEvent(scroller, 'scroll').pipe(map(() => scroller))),
      takeUntilDestroyed(),
    );
    afterNextRender(() => scrolls.subscribe((scroller) => this.leaveInPeace(scroller)));
  }

  /** The chat stops following new lines when the member scrolls up. A move down may come from the growing list itself. */
  private leaveInPeace(scroller: HTMLElement): void {
    const { scrollTop } = scroller;
    if (scrollTop < this.place || !this.follows) this.follows = isNearEnd(scroller);
    this.place = scrollTop;
  }

  protected readonly keyOf = ({ _id, doc_id }: Line) => _id ?? doc_id;
}
