import { DatePipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular';
import { map, Observable } from 'rxjs';

import { environment } from '../../../environments/environment';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { PictureComponent } from '../../common-components/picture.component';
import { PlaceholderRowsComponent } from '../../common-components/placeholder-rows.component';
import { onVisit } from '../../helpers/on-visit';
import { pagedList } from '../../helpers/paged-list';
import { ChatMessageModel } from '../../models/chat-message.model';
import { Reply } from '../../models/reply.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { SharedService } from '../../services/shared.service';

/** The member's conversations with stores, each with its latest message. */
@Component({
  selector: 'app-messages',
  imports: [DatePipe, EmptyStateComponent, IonContent, ListStateComponent, PictureComponent, PlaceholderRowsComponent],
  templateUrl: './messages.component.html',
  styleUrl: './messages.component.scss',
})
export class MessagesComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly router = inject(Router);

  /** They all come on one page. */
  protected readonly messages = pagedList(() => this.loadMessages());
  protected readonly defaultLogo = environment.defaultLogo;

  constructor() {
    onVisit(() => void this.messages.reload());
    inject(SharedService)
      .onPushReceived.pipe(takeUntilDestroyed())
      .subscribe(() => void this.messages.reload());
  }

  protected isOwn({ sender_user_id }: ChatMessageModel): boolean {
    return sender_user_id === this.authentication.accountID;
  }

  /** The other side of a conversation. */
  protected storeIn(message: ChatMessageModel) {
    return this.isOwn(message)
      ? { id: message.recipient_user_id, name: message.recipient_name, logo: message.recipient_profile_image }
      : { id: message.sender_user_id, name: message.sender_name, logo: message.sender_profile_image };
  }

  protected openChat(message: ChatMessageModel): void {
    void this.router.navigate(['/chat'], { queryParams: this.storeIn(message) });
  }

  /** A refusal changes nothing: on the first visit there are no messages then. */
  private loadMessages(): Observable<Reply<ChatMessageModel[]>> {
    return this.api
      .GetMemberLastChatMessages(this.authentication.accountID)
      .pipe(
        map((reply) =>
          reply.status === 'success' ? reply : { ...reply, status: 'success', data: [...this.messages.rows()] },
        ),
      );
  }
}
