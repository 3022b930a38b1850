/*
 * Prepares a post for its template as an announcement, together with the shared post actions and a
 * picture from the environment. The class changes nothing itself; opening the announcement is left
 * to Screens.
 */
import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { IconDirective } from '../../helpers/icon.directive';
import { PostModel } from '../../models/post.model';
import { Screens } from '../../services/screens';
import { PictureComponent } from '../picture.component';
import { PostActions } from '../post-card/post-actions';
import { PostCardComponent } from '../post-card/post-card.component';
import { AnnouncedPersonComponent } from './announced-person.component';

/** A notice about a person, mostly of a death. */
@Component({
  selector: 'app-announcement-card',
  imports: [AnnouncedPersonComponent, IconDirective, IonButton, PictureComponent, PostCardComponent],
  templateUrl: './announcement-card.component.html',
  styleUrl: './announcement-card.component.scss',
})
export class AnnouncementCardComponent {
  readonly post = input.required<PostModel>();
  /**
   * Has no booleanAttribute transform, so it must be bound to a boolean and can't be set as a bare
   * attribute.
   */
  readonly isPin = input(false);

  protected readonly actions = inject(PostActions);
  private readonly screens = inject(Screens);
  protected readonly announcementPicture = environment.announcementPicture;

  protected viewAnnouncement(): void {
    // Passes on only the id, read at the moment of the tap, so it belongs to the post that the
    // card shows then.
    this.screens.announcement(this.post().id);
  }
}
