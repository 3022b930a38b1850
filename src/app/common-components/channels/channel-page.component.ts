import { NgTemplateOutlet } from '@angular/common';
import { booleanAttribute, Component, contentChild, inject, input, TemplateRef } from '@angular/core';
import { IonButton, IonContent, IonSkeletonText } from '@ionic/angular';

import { unmute } from '../../components/modals/unblocked.component';
import { ChannelModel } from '../../models/channel.model';
import { Dialogs } from '../../services/dialogs';
import { EmptyStateComponent } from '../empty-state.component';
import { ListStateComponent } from '../list-state.component';
import { PlaceholderPostsComponent } from '../placeholder-posts.component';
import { ChannelHeaderComponent } from './channel-header.component';
import { OpenedChannel } from './opened-channel';

/**
 * The page of a channel: a header that stays, and below it what `<ng-template #posts let-channel>` draws. Who has muted the
 * channel reads so there, and can see it again.
 */
@Component({
  selector: 'app-channel-page',
  imports: [
    ChannelHeaderComponent,
    EmptyStateComponent,
    IonButton,
    IonContent,
    IonSkeletonText,
    ListStateComponent,
    NgTemplateOutlet,
    PlaceholderPostsComponent,
  ],
  template: `
    @if (opened().latest(); as channel) {
      <app-channel-header [channel]="channel" [ofStore]="ofStore()"><ng-content /></app-channel-header>
      @if (opened().isBlocked()) {
        <ion-content class="cards">
          <app-empty-state text="You have blocked the content.">
            <ion-button (click)="UnBlocked(channel)">Unblocked</ion-button>
          </app-empty-state>
        </ion-content>
      } @else {
        <section>
          <ng-container [ngTemplateOutlet]="content()" [ngTemplateOutletContext]="{ $implicit: channel }" />
        </section>
      }
    } @else {
      <ion-content class="cards">
        <app-list-state [list]="opened()">
          <div placeholder>
            <ion-skeleton-text [animated]="true" />
            <app-placeholder-posts />
          </div>
          <app-empty-state text="This channel is not there any more." />
        </app-list-state>
      </ion-content>
    }
  `,
  styles: `
    :host {
      display: contents;
    }

    ion-skeleton-text {
      height: 150px;
      margin: 0;
    }

    section {
      display: flex;
      flex: 1;
      flex-direction: column;
      min-height: 0;
      animation: enter 250ms ease-out;
    }

    @keyframes enter {
      from {
        opacity: 0;
        translate: -24px;
      }
    }
  `,
})
export class ChannelPageComponent {
  readonly opened = input.required<OpenedChannel>();
  /** The page is the one of stores. */
  readonly ofStore = input(false, { transform: booleanAttribute });

  private readonly dialogs = inject(Dialogs);
  protected readonly content = contentChild.required<TemplateRef<{ $implicit: ChannelModel }>>('posts');

  protected UnBlocked({ id, name }: ChannelModel): void {
    void unmute(this.dialogs, id, name);
  }
}
