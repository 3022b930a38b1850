/*
 * Loads the post for the id it is given and derives from it the list of occasions that the
 * template can draw. Everything follows from signals: a new id leads to another post, and that to
 * other occasions. A place in an occasion can be handed to the phone, which opens it outside the
 * app.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { AnnouncedPersonComponent } from '../../common-components/announcement-card/announced-person.component';
import { PictureComponent } from '../../common-components/picture.component';
import { PostActions } from '../../common-components/post-card/post-actions';
import { PostKind, postKinds } from '../../common-components/post-card/post-kinds';
import { PostAuthorComponent } from '../../common-components/post-page/post-author.component';
import { PostPageComponent } from '../../common-components/post-page/post-page.component';
import { shownPost } from '../../common-components/post-page/shown-post';
import { IconDirective } from '../../helpers/icon.directive';
import { Phone } from '../../native/phone';
import { FundRaisingComponent } from './fund-raising.component';
import { Occasion, occasionsOf } from './occasions';

/**
 * A copy, so that `opensStores` is set for this page alone and the shared entry in `postKinds`
 * keeps its own value.
 */
const kind: PostKind = { ...postKinds.Announcement, opensStores: true };

/** One announcement, mostly of a funeral, with all its occasions, the support that it asks for and its comments. */
@Component({
  selector: 'app-announcemntdetail',
  imports: [
    AnnouncedPersonComponent,
    FundRaisingComponent,
    IconDirective,
    IonButton,
    PictureComponent,
    PostAuthorComponent,
    PostPageComponent,
  ],
  templateUrl: './announcemntdetail.component.html',
  styleUrl: './announcemntdetail.component.scss',
})
export class AnnouncemntdetailComponent {
  readonly _postId = input<string>();

  private readonly phone = inject(Phone);
  protected readonly actions = inject(PostActions);
  protected readonly kind = kind;
  protected readonly announcementPicture = environment.announcementPicture;

  /**
   * Takes the input signal itself while the fields are set up, so `_postId` has to be declared
   * above it.
   */
  protected readonly shown = shownPost(this._postId);
  protected readonly occasions = computed(() => {
    const announcement = this.shown.post()?.announcement;
    // Without a post, or for one without an announcement, the list is empty rather than undefined.
    return announcement ? occasionsOf(announcement) : [];
  });

  /** Shows the place in the phone's maps. */
  protected navigate({ latitude, longitude }: NonNullable<Occasion['place']>): void {
    const place = `${latitude},${longitude}`;
    const address = this.phone.platform === 'ios' ? `maps://?q=${place}` : `geo:0,0?q=${place}(My%20Label)`;
    this.phone.openOutside(address);
  }
}
