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

/**
 * The chat of a room, over the lower part of the picture, and the switch that hides it. What stands between the tags lies
 * below the lines.
 */
@Component({
  selector: 'app-live-chat',
  imports: [IconDirective, PictureComponent],
  templateUrl: './live-chat.component.html',
  styleUrl: './live-chat.component.scss',
})
export class LiveChatComponent {
  readonly room = input.required<Pick<LiveRoomSocket, 'lines'>>();
  /** What follows the name of a member who has come. */
  readonly joined = input('has joined');
  /** Saved lines keep the names that stand in them. Live, a member could put there any name. */
  readonly saved = input(false, { transform: booleanAttribute });

  private readonly authentication = inject(AuthenticationService);
  private readonly injector = inject(Injector);
  private readonly list = viewChild<ElementRef<HTMLElement>>('divComments');

  protected readonly defaultAvatar = environment.defaultAvatar;
  protected readonly isShown = signal(true);
  /** The list follows new lines, unless the member has scrolled up to read. */
  private follows = true;
  /** The size of the list when it was last drawn. */
  private size = '';
  /** The index of the first line that is drawn. */
  private readonly first = signal(0);
  protected readonly rows = computed(() => {
    const lines = this.room().lines();
    return lines
      .slice(Math.min(this.first(), beforeEnd(lines)))
      .map((line) => this.rowOf(line as LiveSocketMessage<Line>));
  });

  constructor() {
    effect(() => {
      const lines = this.room().lines();
      if (this.follows) this.first.set(beforeEnd(lines));
    });
    afterRenderEffect(() => {
      this.room().lines();
      this.showEnd();
    });
    // The list also gets another size when the keyboard opens, and when it first shows, together with the picture.
    const sizes = new ResizeObserver(() => this.showEnd());
    effect((onCleanup) => {
      const list = this.list()?.nativeElement;
      if (!list) return;
      sizes.observe(list);
      onCleanup(() => sizes.disconnect());
    });
  }

  private showEnd(): void {
    const list = this.list()?.nativeElement;
    if (!list) return;
    this.size = sizeOf(list);
    if (this.follows) list.scrollTo({ top: list.scrollHeight });
  }

  protected toggle(): void {
    this.follows = true;
    this.isShown.update((isShown) => !isShown);
  }

  /** At its upper end the list grows, and the lines in sight stay where they are. */
  protected look(list: HTMLElement): void {
    // While the list gets another size, it is the browser that scrolls.
    if (sizeOf(list) === this.size) this.follows = isNearEnd(list);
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

const sizeOf = ({ clientWidth, clientHeight }: HTMLElement) => `${clientWidth} × ${clientHeight}`;
const beforeEnd = (lines: readonly unknown[]) => Math.max(0, lines.length - DRAWN);
