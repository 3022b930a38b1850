import { Component, computed, effect, ElementRef, inject, input, linkedSignal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonSpinner } from '@ionic/angular';
import { map, Observable, tap } from 'rxjs';

import { environment } from '../../../environments/environment';
import { shownChannel } from '../../common-components/channels/shown-channel';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { MessageFieldComponent } from '../../common-components/message-field.component';
import { PictureComponent } from '../../common-components/picture.component';
import { IconDirective } from '../../helpers/icon.directive';
import { showTitle } from '../../helpers/pages/show-title';
import { idFrom } from '../../helpers/utils';
import { ChatMessageModel } from '../../models/chat-message.model';
import { PushPayload } from '../../models/push-payload.model';
import { Reply } from '../../models/reply.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { ApiService } from '../../services/api.service';
import { onAppReturn } from '../../services/app-returns';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';
import { SharedService } from '../../services/shared.service';
import { whenOnline } from '../../services/when-online';
import { writing } from '../../services/writings';
import { OutgoingMessages } from './outgoing-messages';

/** The member's conversation with a store. Answers come as push messages. */
@Component({
  selector: 'app-chat-window',
  imports: [
    DateTextPipe,
    EmptyStateComponent,
    IconDirective,
    IonSpinner,
    ListStateComponent,
    MessageFieldComponent,
    PictureComponent,
  ],
  templateUrl: './chat-window.component.html',
  styleUrl: './chat-window.component.scss',
})
export class ChatWindowComponent {
  /** The store. */
  readonly id = input(0, { transform: idFrom });

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  protected readonly outgoing = inject(OutgoingMessages);
  private readonly router = inject(Router);

  private readonly store = shownChannel(this.id).latest;
  protected readonly history = loadedList(
    () => this.id() || undefined,
    (storeID) => this.loadConversation(storeID),
    // While the app is in the background, push messages don't reach it.
    onAppReturn,
  );
  /** The messages written and received since the conversation was opened. Those that were still to be sent come first. */
  private readonly added = linkedSignal<number, ChatMessageModel[]>({
    source: this.id,
    computation: (storeID) => this.outgoing.to(storeID),
  });
  private readonly known = computed(() => new Set(this.history.rows().map(({ identifier }) => identifier)));
  protected readonly messages = computed(() => [
    ...this.history.rows(),
    ...this.added().filter(({ identifier }) => !this.known().has(identifier)),
  ]);
  protected readonly textInput = writing(() => `chat ${this.id()}`);
  protected readonly defaultLogo = environment.defaultLogo;
  private readonly messageContainer = viewChild.required<ElementRef<HTMLElement>>('messageContainer');

  constructor() {
    showTitle(() => this.store()?.name);
    // Messages that got no answer may have arrived: the conversation tells.
    whenOnline(() => this.outgoing.to(this.id()).length && this.history.reload());
    // Push messages may lead here without a store.
    effect(() => {
      if (!this.id()) void this.router.navigate(['/messages'], { replaceUrl: true });
    });
    inject(SharedService)
      .onPushReceived.pipe(takeUntilDestroyed())
      .subscribe((push) => this.receive(push));
  }

  protected sendMessage(): void {
    const { text } = this.textInput();
    if (!text().trim()) return;
    const message = this.messageOf(text());
    text.set('');
    this.append(message);
    void this.outgoing.send(message);
  }

  private loadConversation(storeID: number): Observable<Reply<ChatMessageModel[]>> {
    const toCome = this.outgoing.to(storeID);
    const before = this.added().filter((message) => !toCome.includes(message));
    return this.api.GetMemberChatConversation(storeID, this.authentication.accountID, 0).pipe(
      map((reply) => ({ ...reply, data: reply.data?.[0] ?? [] })),
      tap(({ data }) => {
        if (!data.length) return;
        this.outgoing.haveArrived(new Set(data.map(({ identifier }) => identifier)));
        // The reply has the latest messages. What was added before and is not among them is older, and would stand at the end.
        this.added.update((messages) => messages.filter((message) => !before.includes(message)));
      }),
    );
  }

  private messageOf(text: string): ChatMessageModel {
    const { accountID, currentUserValue, memberName } = this.authentication;
    const picture = currentUserValue?.memberInfo?.profileImage ?? '';
    const now = new Date();
    return {
      contact_type: 'store',
      date_created: now.toISOString(),
      message_text: text,
      message_type: 'text',
      attachment_url: null,
      recipient_type: 'store',
      // Empty while the store is still loading: `OutgoingMessages` then looks up both.
      recipient_name: this.store()?.name ?? '',
      recipient_profile_image: this.store()?.logo ?? '',
      recipient_user_id: this.id(),
      sender_type: 'member',
      sender_name: memberName,
      sender_profile_image: picture || environment.defaultLogoUrl,
      sender_user_id: accountID,
      status_id: 1,
      identifier: [crypto.randomUUID(), now.getMilliseconds(), accountID, this.id()].join('-'),
      user_id: accountID,
    };
  }

  private receive({ messageInfo }: PushPayload): void {
    if (!messageInfo || ![messageInfo.sender_user_id, messageInfo.recipient_user_id].includes(this.id())) return;
    this.append({
      ...messageInfo,
      date_created: new Date().toISOString(),
      status_id: 1,
      user_id: this.authentication.accountID,
    });
    // If the store answers, the last messages have reached it, even those whose sending got no answer.
    if (this.outgoing.to(this.id()).length) this.history.reload();
  }

  private append(message: ChatMessageModel): void {
    this.added.update((messages) => [...messages, message]);
    // The list is a `column-reverse`: 0 is its lower end.
    this.messageContainer().nativeElement.scrollTo({ top: 0 });
  }
}
