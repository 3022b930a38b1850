import { Component, computed, inject, input, output } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular';

import { PictureComponent } from '../../common-components/picture.component';
import { LumavoAdsModel } from '../../models/advert.model';
import { LiveSessionModel } from '../../models/live-session.model';
import { AuthenticationService } from '../../services/authentication.service';
import { HomeBanners } from './home-banners';

/** The regions where members can play in the quiz shows, and where banners show beside one. */
const PAKISTAN = 167;
const UNITED_STATES = 233;

/** The banners, or the one that leads into the quiz show on air. */
@Component({
  selector: 'app-banner-area',
  imports: [IonSkeletonText, PictureComponent],
  template: `
    @if (isLoading()) {
      <ion-skeleton-text [animated]="true" />
    } @else {
      @if (showsBanners() && banners().banner(); as current) {
        <button type="button" aria-label="Advert" [disabled]="!current.appUrl" (click)="opened.emit(current)">
          @for (banner of banners().lumavoads(); track banner.id) {
            <app-picture [src]="banner.url" [class.current]="banner === current" />
          }
        </button>
      }
      @if (region === PAKISTAN && gameShow(); as show) {
        <button type="button" aria-label="Join the game show" (click)="joined.emit(show)">
          <app-picture class="current" [src]="banners().livegameshowbanner()" />
        </button>
      }
    }
  `,
  styles: `
    :host {
      display: block;
      padding: 0 var(--space-3) var(--space-3);

      &:empty {
        display: none;
      }
    }

    ion-skeleton-text,
    button {
      position: relative;
      display: block;
      width: 100%;
      height: auto;
      aspect-ratio: 9 / 4;
      margin: 0;
      padding: 0;
      overflow: hidden;
      border-radius: var(--radius);
    }

    button:disabled {
      opacity: 1;
    }

    app-picture {
      position: absolute;
      inset: 0;
      opacity: 0;
      transition: opacity 500ms ease;
    }

    .current {
      opacity: 1;
    }
  `,
})
export class BannerAreaComponent {
  readonly banners = input.required<HomeBanners>();
  readonly isLoading = input.required<boolean>();
  /** Only the game show's banner shows while the timeline is narrowed. */
  readonly isNarrowed = input.required<boolean>();
  readonly gameShow = input.required<LiveSessionModel | undefined>();
  readonly opened = output<LumavoAdsModel>();
  readonly joined = output<LiveSessionModel>();

  protected readonly PAKISTAN = PAKISTAN;
  protected readonly region = inject(AuthenticationService).regionID;
  protected readonly showsBanners = computed(
    () => !this.isNarrowed() && (!this.gameShow() || this.region === UNITED_STATES),
  );
}
