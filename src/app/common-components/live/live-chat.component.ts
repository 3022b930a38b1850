import {
  afterNextRender,
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  Injector,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { IonIcon } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { LiveSocketMessage } from '../../models/live-socket-message.model';
import { AuthenticationService } from '../../services/authentication.service';
import { LiveRoomSocket } from '../../services/live/live-room-socket';
import { PictureComponent } from '../picture.component';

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
  imports: [IonIcon, PictureComponent],
  templateUrl: './live-chat.component.html',
  styleUrl: './live-chat.component.scss',
})
export class LiveChatComponent {
  readonly room = input.required<Pick<LiveRoomSocket, 'lines' | 'latest'>>();
  /** What follows the name of a member who has come. */
  readonly joined = input('has joined');

  private readonly authentication = inject(AuthenticationService);
  private readonly injector = inject(Injector);
  private readonly list = viewChild<ElementRef<HTMLElement>>('divComments');

  protected readonly defaultAvatar = environment.defaultAvatar;
  protected readonly isShown = signal(true);
  private readonly drawn = signal(DRAWN);
  protected readonly rows = computed(() =>
    this.room()
      .lines()
      .slice(-this.drawn())
      .map((line) => this.rowOf(line as LiveSocketMessage<Line>)),
  );

  constructor() {
    afterRenderEffect(() => {
      const list = this.list()?.nativeElement;
      if (this.room().latest()) list?.scrollTo({ top: list.scrollHeight });
    });
  }

  /** At its upper end the list grows, and the lines in sight stay where they are. */
  protected lookBack(list: HTMLElement): void {
    if (list.scrollTop > 0 || this.rows().length === this.room().lines().length) return;
    const { scrollHeight } = list;
    this.drawn.update((drawn) => drawn + DRAWN);
    afterNextRender(() => list.scrollTo({ top: list.scrollHeight - scrollHeight }), { injector: this.injector });
  }

  private rowOf({ _id, doc_id, event, username, socket_user_id, status, data }: LiveSocketMessage<Line>) {
    const id = _id ?? doc_id;
    if (event === 'chat') {
      const { message, userPicture, username: name = '' } = data ?? {};
      return { id, picture: userPicture, name: name || username, message, isDeleted: status === 'deleted' };
    }
    if (event === 'join') return { id, notice: `${username} ${this.joined()}` };
    const isOwn = socket_user_id === String(this.authentication.accountID);
    return { id, notice: (isOwn ? data?.current_user_description : data?.description) ?? '' };
  }
}
