import { NgTemplateOutlet } from '@angular/common';
import {
  booleanAttribute,
  Component,
  contentChild,
  effect,
  ElementRef,
  inject,
  input,
  signal,
  TemplateRef,
  viewChild,
} from '@angular/core';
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
 * The page of a channel: a header, and below it what `<ng-template #posts let-channel>` draws. If the member has muted the
 * channel, a message and a button to unmute it show instead. On low screens, the header scrolls away before the posts do.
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
      display: flex;
      flex: 1;
      flex-direction: column;
      min-height: 0;
      overflow-y: auto;
      overscroll-behavior: contain;
      scrollbar-width: none;
    }

    ion-skeleton-text {
      height: 150px;
      margin: 0;
    }

    section,
    :host > ion-content {
      flex: 1 0 min(100%, 20rem);
    }

    section {
      display: flex;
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
  host: { '[class.head-shows]': 'headShows()', '(scroll)': 'follow()' },
})
export class ChannelPageComponent {
  readonly opened = input.required<OpenedChannel>();
  /** Whether this is the page for stores, and not the one for communities. */
  readonly ofStore = input(false, { transform: booleanAttribute });

  private readonly dialogs = inject(Dialogs);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly header = viewChild<unknown, ElementRef<HTMLElement>>(ChannelHeaderComponent, { read: ElementRef });
  protected readonly content = contentChild.required<TemplateRef<{ $implicit: ChannelModel }>>('posts');

  /** Part of the header is still in sight. Until it has scrolled away, the posts below it don't scroll. */
  protected readonly headShows = signal(false);

  constructor() {
    const sizes = new ResizeObserver(() => this.follow());
    effect((onCleanup) => {
      const header = this.header()?.nativeElement;
      for (const part of header ? [this.page, header] : []) sizes.observe(part);
      onCleanup(() => sizes.disconnect());
    });
  }

  protected follow(): void {
    const { scrollTop, clientHeight, scrollHeight } = this.page;
    // A page that another one covers has no size.
    if (clientHeight) this.headShows.set(scrollTop + clientHeight < scrollHeight - 1);
  }

  protected UnBlocked({ id, name }: ChannelModel): void {
    void unmute(this.dialogs, id, name);
  }
}
