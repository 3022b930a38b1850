import { Component, computed, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { GalleryComponent } from '../../common-components/image-timeline-card/gallery.component';
import { PostPictureComponent } from '../../common-components/image-timeline-card/post-picture.component';
import { jobFacts } from '../../common-components/job-timeline-card/job-timeline-card.component';
import { PictureComponent } from '../../common-components/picture.component';
import { PostCardComponent } from '../../common-components/post-card/post-card.component';
import { PostKind, postKinds } from '../../common-components/post-card/post-kinds';
import { ReminderButtonComponent } from '../../common-components/post-card/reminder-button.component';
import { TimelineCardComponent } from '../../common-components/timeline-card.component';
import { VideoPictureComponent } from '../../common-components/video-timeline-card/video-picture.component';
import { IconDirective } from '../../helpers/icon.directive';
import { postAge } from '../../helpers/posts/post-date';
import { EventModel } from '../../models/event.model';
import { PostModel } from '../../models/post.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { Screens } from '../../services/screens';
import { PayingSheets } from '../bottom-sheets/paying-sheets';

const favorite: Partial<PostKind> = {
  time: ({ dateCreated }) => postAge(dateCreated),
  opensStores: true,
  isLoud: true,
  tellsLike: true,
};

/** A post that the member has kept. Texts and announcements look as in all timelines. */
@Component({
  selector: 'app-favorite-entry',
  imports: [
    DateTextPipe,
    GalleryComponent,
    IconDirective,
    IonButton,
    PictureComponent,
    PostCardComponent,
    PostPictureComponent,
    ReminderButtonComponent,
    TimelineCardComponent,
    VideoPictureComponent,
  ],
  templateUrl: './favorite-entry.component.html',
  styles: `
    .named {
      text-transform: capitalize;
    }
  `,
})
export class FavoriteEntryComponent {
  readonly post = input.required<PostModel>();

  private readonly paying = inject(PayingSheets);
  protected readonly screens = inject(Screens);

  protected readonly facts = computed(() => jobFacts(this.post().jobs));
  protected readonly kinds = {
    Image: { ...postKinds.Image, ...favorite },
    Event: { ...postKinds.Event, ...favorite },
    Video: { ...postKinds.Video, ...favorite },
    Jobs: { ...postKinds.Jobs, ...favorite, favourite: 'Jobs', report: 'Jobs' } satisfies PostKind,
  };

  /** From favourites, the event goes by its `id`; everywhere else by its `sqlID`. */
  protected buyTickets({ id: contentID }: EventModel): void {
    const { id: postID, authorID: channelID } = this.post();
    void this.paying.buyTickets({ channelID, contentID, contentType: 'Event', postID });
  }
}
