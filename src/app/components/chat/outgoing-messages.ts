import { inject, Service, signal, untracked } from '@angular/core';

import { environment } from '../../../environments/environment';
import { accepted } from '../../helpers/accepted';
import { ChatMessageModel } from '../../models/chat-message.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { MemberSession } from '../../services/member-session';
import { NotificationService } from '../../services/notification.service';
import { sentOnce } from '../../services/sent-once';
import { storeIn } from './store-in';

interface Outgoing {
  readonly message: ChatMessageModel;
  readonly sendOnce: ReturnType<typeof sentOnce>;
}

/** Messages to stores that the back end has still to accept. They outlive their conversation, and the session of their writer. */
@Service()
export class OutgoingMessages {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);

  private all: readonly Outgoing[] = [];
  /** The identifiers of those that could not be sent. */
  readonly unsent = signal<readonly string[]>([]);

  constructor() {
    // When the session ends, messages that are on their way get no answer any more.
    inject(MemberSession).ended.subscribe(() => this.unsent.set(this.all.map(({ message }) => message.identifier)));
  }

  /** The messages of the signed-in member to this store. */
  to(storeID: number): ChatMessageModel[] {
    const accountID = untracked(() => this.authentication.accountID);
    return this.all
      .map(({ message }) => message)
      .filter(({ recipient_user_id, user_id }) => recipient_user_id === storeID && user_id === accountID);
  }

  /** Forgets messages that are in the conversation: they have arrived, even if sending them got no answer. */
  haveArrived(identifiers: ReadonlySet<string>): void {
    this.all = this.all.filter(({ message }) => !identifiers.has(message.identifier));
    this.unsent.update((unsent) => unsent.filter((identifier) => !identifiers.has(identifier)));
  }

  /** A message that is sent once more keeps its identifier. */
  async send(message: ChatMessageModel): Promise<void> {
    const { identifier } = message;
    const isIt = (outgoing: Outgoing) => outgoing.message.identifier === identifier;
    const outgoing = this.all.find(isIt) ?? { message, sendOnce: sentOnce(() => this.isThere(message)) };
    if (!this.all.includes(outgoing)) this.all = [...this.all, outgoing];
    this.unsent.update((unsent) => unsent.filter((other) => other !== identifier));
    try {
      await outgoing.sendOnce(async () =>
        accepted(this.api.AddChatMessage({ ...message, ...(await this.recipientOf(message)) })),
      );
      this.haveArrived(new Set([identifier]));
    } catch {
      if (!this.all.some(isIt)) return;
      this.unsent.update((unsent) => [...unsent, identifier]);
      this.notifications.showError('Unable to send message. Please try again');
    }
  }

  private async isThere({ identifier, recipient_user_id, user_id }: ChatMessageModel): Promise<boolean> {
    const { data } = await accepted(this.api.GetMemberChatConversation(recipient_user_id, user_id, 0));
    return !!data?.[0].some((message) => message.identifier === identifier);
  }

  private async recipientOf(message: ChatMessageModel) {
    const { recipient_user_id: id, recipient_name, recipient_profile_image } = message;
    const store = recipient_name ? { name: recipient_name, logo: recipient_profile_image } : await this.findStore(id);
    return { recipient_name: store.name, recipient_profile_image: store.logo || environment.defaultLogoUrl };
  }

  /** If the store can't be loaded, the inbox tells its name and logo, provided that the member has written to it before. */
  private async findStore(id: number): Promise<{ name: string; logo: string }> {
    const { accountID, memberID } = this.authentication;
    try {
      return (await accepted(this.api.GetChannelByID(id, memberID))).data;
    } catch (failure) {
      const { data } = await accepted(this.api.GetMemberLastChatMessages(accountID));
      const store = data.map((message) => storeIn(message, accountID)).find((other) => other.id === id);
      if (!store?.name) throw failure;
      return store;
    }
  }
}
