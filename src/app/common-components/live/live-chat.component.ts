import {
  afterNextRender,
  afterRenderEffect,
  booleanAttribute,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  Injector,
  input,
  signal,
  untracked,
  viewChild,
} from '@angular/core';

import { environment } from '../../../environments/environment';
import { IconDirective } from '../../helpers/icon.directive';
import { LiveSocketMessage } from '../../models/live-socket-message.model';
import { AuthenticationService } from '../../services/authentication.service';
import { LiveRoomSocket } from '../../services/live/live-room-socket';
import { PictureComponent } from '../picture.component';
import { isNearEnd } from './near-end';

/** Thousands of lines would make the picture falter: so many are drawn, and as many more each time the member looks back. */
const DRAWN = 200;

/** What the lines of all kinds may carry. */
interface Line {
  readonly username?: string;
  readonly message?: string;
  readonly userPicture?: string;
  readonly description?: string;
  readonly current_user_description?: string;
}

/** The chat of a room, over the lower part of the picture, and the switch that hides it. */
@Component({
  selector: 'app-live-chat',
  imports: [IconDirective, PictureComponent],
  templateUrl: './live-chat.component.html',
  styleUrl: './live-chat.component.scss',
})
export class LiveChatComponent {
  readonly room = input.required<Pick<LiveRoomSocket, 'lines' | 'latest'>>();
  /** What follows the name of a member who has come. */
  readonly joined = input('has joined');
  /** Saved lines keep the names that stand in them. Live, a member could put there any name. */
  readonly saved = input(false, { transform: booleanAttribute });

  private readonly authentication = inject(AuthenticationService);
  private readonly injector = inject(Injector);
  private readonly list = viewChild<ElementRef<HTMLElement>>('divComments');

  protected readonly defaultAvatar = environment.defaultAvatar;
  protected readonly isShown = signal(true);
  /** Who has scrolled up reads on in peace. */
  private readonly follows = signal(true);
  /** The place of the first line that is drawn. */
  private readonly first = signal(0);
  protected readonly rows = computed(() => {
    const lines = this.room().lines();
    return lines
      .slice(Math.min(this.first(), beforeEnd(lines)))
      .map((line) => this.rowOf(line as LiveSocketMessage<Line>));
  });

  constructor() {
    const isNews = () => !!this.room().latest() && untracked(this.follows);
    effect(() => {
      if (isNews()) this.first.set(beforeEnd(untracked(this.room().lines)));
    });
    afterRenderEffect(() => {
      if (isNews()) this.showEnd();
    });
    // Also when the keyboard takes some of its room, and when the picture comes, with which it first shows.
    const sizes = new ResizeObserver(() => this.follows() && this.showEnd());
    effect((onCleanup) => {
      const list = this.list()?.nativeElement;
      if (!list) return;
      sizes.observe(list);
      onCleanup(() => sizes.disconnect());
    });
  }

  private showEnd(): void {
    const list = this.list()?.nativeElement;
    list?.scrollTo({ top: list.scrollHeight });
  }

  protected toggle(): void {
    this.follows.set(true);
    this.isShown.update((isShown) => !isShown);
  }

  /** At its upper end the list grows, and the lines in sight stay where they are. */
  protected look(list: HTMLElement): void {
    this.follows.set(isNearEnd(list));
    if (list.scrollTop > 0 || this.rows().length === this.room().lines().length) return;
    const { scrollHeight } = list;
    this.first.update((first) => Math.max(0, first - DRAWN));
    afterNextRender(() => list.scrollTo({ top: list.scrollHeight - scrollHeight }), { injector: this.injector });
  }

  private rowOf({ _id, doc_id, event, username = '', socket_user_id, status, data }: LiveSocketMessage<Line>) {
    const id = _id ?? doc_id;
    if (event === 'chat') {
      const { message, userPicture, username: savedName } = data ?? {};
      const name = this.saved() && savedName ? savedName : username;
      return { id, picture: userPicture, name, message, isDeleted: status === 'deleted' };
    }
    if (event === 'join') return { id, notice: `${username} ${this.joined()}` };
    const isOwn = socket_user_id === String(this.authentication.accountID);
    return { id, notice: (isOwn ? data?.current_user_description : data?.description) ?? '' };
  }
}

const beforeEnd = (lines: readonly unknown[]) => Math.max(0, lines.length - DRAWN);
