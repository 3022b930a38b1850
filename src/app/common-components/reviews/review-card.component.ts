import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';

import { environment } from '../../../environments/environment';
import { IconDirective } from '../../helpers/icon.directive';
import { ReviewModel } from '../../models/review.model';
import { Phone } from '../../native/phone';
import { DateAgoPipe } from '../../pipes/date-ago.pipe';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { AuthenticationService } from '../../services/authentication.service';
import { PictureComponent } from '../picture.component';
import { StarsComponent } from '../stars.component';

/** The product that reviews are about, and the store that sells it. */
export type ReviewedProduct = Pick<ReviewModel, 'channel_id' | 'product_id'>;

/** What one member thinks of a product or a store. */
@Component({
  selector: 'app-review-card',
  imports: [DateAgoPipe, DateTextPipe, IconDirective, PictureComponent, StarsComponent],
  templateUrl: './review-card.component.html',
  styleUrl: './review-card.component.scss',
})
export class ReviewCardComponent {
  readonly review = input.required<ReviewModel>();
  /** Missing for a store. Reviews of a product show their pictures, and the member can change an own one. */
  readonly product = input<ReviewedProduct>();
  /** Two lines of text, for pages that show more than reviews. */
  readonly brief = input(false, { transform: booleanAttribute });

  private readonly authentication = inject(AuthenticationService);
  private readonly phone = inject(Phone);
  private readonly router = inject(Router);

  protected readonly defaultAvatar = environment.defaultAvatar;
  protected readonly images = computed(() =>
    this.product() ? (this.review().review_images ?? []).filter(({ is_active }) => is_active !== false) : [],
  );
  protected readonly isOwn = computed(
    () => !!this.product() && this.review().member_id === this.authentication.memberID,
  );

  protected editreview(): void {
    const queryParams = { ...this.product(), id: this.review().id };
    void this.router.navigate(['/add-review'], { queryParams });
  }

  protected openImage(url: string): void {
    this.phone.showPhoto(url);
  }
}
