/*
 * Loads the latest message of each of the member's conversations and opens the chat with the store
 * behind a message. The list loads by account ID and is given two triggers for renewal, the return
 * to the page and the return to the app, while each push message reloads it as well. Which side of
 * a message is the store is worked out from the account ID, as the member may be its sender or its
 * recipient.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { PictureComponent } from '../../common-components/picture.component';
import { PlaceholderRowsComponent } from '../../common-components/placeholder-rows.component';
import { onReturn } from '../../helpers/pages/on-visit';
import { ChatMessageModel } from '../../models/chat-message.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { ApiService } from '../../services/api.service';
import { onAppReturn } from '../../services/app-returns';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';
import { SharedService } from '../../services/shared.service';
import { storeIn } from './store-in';

/** The member's conversations with stores, each with its latest message. */
@Component({
  selector: 'app-messages',
  imports: [
    DateTextPipe,
    EmptyStateComponent,
    IonContent,
    ListStateComponent,
    PictureComponent,
    PlaceholderRowsComponent,
  ],
  templateUrl: './messages.component.html',
  styleUrl: './messages.component.scss',
})
export class MessagesComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly router = inject(Router);

  protected readonly messages = loadedList(
    () => this.authentication.accountID,
    (id) => this.api.GetMemberLastChatMessages(id),
    onReturn,
    // While the app is in the background, push messages don't reach it.
    onAppReturn,
  );
  protected readonly defaultLogo = environment.defaultLogo;

  /**
   * `takeUntilDestroyed` without an argument needs an injection context, which the constructor
   * provides. The payload is not looked at: any push message reloads the whole list.
   */
  constructor() {
    inject(SharedService)
      .onPushReceived.pipe(takeUntilDestroyed())
      .subscribe(() => this.messages.reload());
  }

  protected isOwn({ sender_user_id }: ChatMessageModel): boolean {
    return sender_user_id === this.authentication.accountID;
  }

  /**
   * Binds the account ID for the template; the choice of the side is made in the imported function
   * of the same name.
   */
  protected storeIn(message: ChatMessageModel) {
    return storeIn(message, this.authentication.accountID);
  }

  /**
   * The store's ID goes into the query, whoever wrote last. For account 7, a message from 7 to 12
   * and one from 12 to 7 both open `/chat?id=12`.
   */
  protected openChat(message: ChatMessageModel): void {
    const { id } = this.storeIn(message);
    void this.router.navigate(['/chat'], { queryParams: { id } });
  }
}
