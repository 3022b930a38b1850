import { inject, Service, signal } from '@angular/core';

import { environment } from '../../../environments/environment';
import { accepted } from '../../helpers/accepted';
import { ChatMessageModel } from '../../models/chat-message.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { NotificationService } from '../../services/notification.service';
import { MemberSession } from '../../services/member-session';
import { storeIn } from './store-in';

/** Messages to stores that the back end has still to accept. They outlive the conversation that they were written in. */
@Service()
export class OutgoingMessages {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);

  private messages: readonly ChatMessageModel[] = [];
  /** The identifiers of those that could not be sent. */
  readonly unsent = signal<readonly string[]>([]);

  constructor() {
    inject(MemberSession).ended.subscribe(() => {
      this.messages = [];
      this.unsent.set([]);
    });
  }

  to(storeID: number): ChatMessageModel[] {
    return this.messages.filter(({ recipient_user_id }) => recipient_user_id === storeID);
  }

  /** The conversation has these: some had no answer, and have arrived all the same. */
  haveArrived(identifiers: ReadonlySet<string>): void {
    this.messages = this.messages.filter(({ identifier }) => !identifiers.has(identifier));
    this.unsent.update((unsent) => unsent.filter((identifier) => !identifiers.has(identifier)));
  }

  /** A message that is sent once more keeps its identifier. */
  async send(message: ChatMessageModel): Promise<void> {
    const { identifier } = message;
    const isOther = (other: ChatMessageModel) => other.identifier !== identifier;
    if (this.messages.every(isOther)) this.messages = [...this.messages, message];
    this.unsent.update((unsent) => unsent.filter((other) => other !== identifier));
    try {
      await accepted(this.api.AddChatMessage({ ...message, ...(await this.recipientOf(message)) }));
      this.messages = this.messages.filter(isOther);
    } catch {
      if (this.messages.every(isOther)) return;
      this.unsent.update((unsent) => [...unsent, identifier]);
      this.notifications.showError('Unable to send message. Please try again');
    }
  }

  private async recipientOf(message: ChatMessageModel) {
    const { recipient_user_id: id, recipient_name, recipient_profile_image } = message;
    const store = recipient_name ? { name: recipient_name, logo: recipient_profile_image } : await this.findStore(id);
    return { recipient_name: store.name, recipient_profile_image: store.logo || environment.defaultLogoUrl };
  }

  /** The inbox knows those that the member has written to before. */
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
