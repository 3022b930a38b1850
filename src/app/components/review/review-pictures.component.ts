import { Component, computed, inject, input, model } from '@angular/core';

import { PictureComponent } from '../../common-components/picture.component';
import { IconDirective } from '../../helpers/icon.directive';
import { ReviewImagesModel } from '../../models/review.model';
import { Phone } from '../../native/phone';
import { NotificationService } from '../../services/notification.service';
import { NewPictures } from '../bottom-sheets/new-pictures';

/** A picture of the review. A new one lies only on the phone yet: its `url` is a data address. */
export interface ReviewPicture extends ReviewImagesModel {
  readonly isNew?: true;
}

export const MOST_PICTURES = 6;

/** The pictures of a review, and the ways to new ones. */
@Component({
  selector: 'app-review-pictures',
  imports: [IconDirective, PictureComponent],
  templateUrl: './review-pictures.component.html',
  styleUrl: './review-pictures.component.scss',
})
export class ReviewPicturesComponent {
  /** A stored picture that the member removes stays among them, marked as not active. */
  readonly pictures = model.required<readonly ReviewPicture[]>();
  /** The review is on its way. */
  readonly busy = input.required<boolean>();

  private readonly newPictures = inject(NewPictures);
  private readonly notifications = inject(NotificationService);
  private readonly phone = inject(Phone);

  protected readonly shown = computed(() => this.pictures().filter(({ is_active }) => is_active !== false));

  protected async openCamera(): Promise<void> {
    const taken = await this.newPictures.take('rear', { width: 480, height: 640, quality: 85 });
    if (taken) this.add([taken]);
  }

  protected async chooseImage(): Promise<void> {
    const chosen = await this.newPictures.choose({ count: MOST_PICTURES, height: 640, quality: 75 });
    if (chosen.length > MOST_PICTURES) this.notifications.showError('You can only select six images.');
    else this.add(chosen);
  }

  protected openImage({ url }: ReviewPicture): void {
    if (url) this.phone.showPhoto(url);
  }

  protected removeImageFromList(removed: ReviewPicture): void {
    this.pictures.update((pictures) =>
      removed.isNew
        ? pictures.filter((picture) => picture !== removed)
        : pictures.map((picture) => (picture === removed ? { ...picture, is_active: false } : picture)),
    );
  }

  private add(addresses: string[]): void {
    const added = addresses.map((url): ReviewPicture => ({ url, is_active: true, isNew: true }));
    this.pictures.update((pictures) => [...pictures, ...added]);
  }
}
