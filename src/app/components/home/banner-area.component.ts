import { Component, computed, input, output } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular';

import { BannerComponent } from '../../common-components/banner.component';
import { PAKISTAN, UNITED_STATES } from '../../helpers/regions';
import { LiveSessionModel } from '../../models/live-session.model';
import { memberRegion } from '../../services/member-region';
import { HomeBanners } from './home-banners';

/**
 * The banners, or the one that leads into the quiz show on air. Members in Pakistan can play in it; in the United States
 * the others show beside it.
 */
@Component({
  selector: 'app-banner-area',
  imports: [BannerComponent, IonSkeletonText],
  template: `
    @if (isLoading()) {
      <ion-skeleton-text [animated]="true" />
    } @else {
      @if (showsBanners() && banners().all().length) {
        <app-banner [banners]="banners().all()" (opened)="opened.emit($event)" />
      }
      @if (region() === PAKISTAN && gameShow(); as show) {
        <app-banner
          label="Join the game show"
          [banners]="[{ url: banners().livegameshowbanner(), appUrl: '/live-quiz-contest' }]"
          (opened)="joined.emit(show)"
        />
      }
    }
  `,
  styles: `
    :host {
      display: block;
      padding: 0 var(--space-4) var(--space-3);

      &:empty {
        display: none;
      }
    }

    ion-skeleton-text {
      height: auto;
      aspect-ratio: 9 / 4;
      margin: 0;
      border-radius: var(--radius-large);
    }
  `,
})
export class BannerAreaComponent {
  readonly banners = input.required<HomeBanners>();
  readonly isLoading = input.required<boolean>();
  /** Only the game show's banner shows while the timeline is narrowed. */
  readonly isNarrowed = input.required<boolean>();
  readonly gameShow = input.required<LiveSessionModel | undefined>();
  /** Answers where the banner leads. */
  readonly opened = output<string>();
  readonly joined = output<LiveSessionModel>();

  protected readonly PAKISTAN = PAKISTAN;
  protected readonly region = memberRegion();
  protected readonly showsBanners = computed(
    () => !this.isNarrowed() && (!this.gameShow() || this.region() === UNITED_STATES),
  );
}
