/*
 * Shows a grid of tiles as the start page of an organisation, and sends accounts that do not
 * belong here, or have not finished their setup, to another page. The check runs once, when the
 * component is created; after that only taps on tiles navigate.
 */
import { afterNextRender, Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';
import { AuthenticationService } from '../../services/authentication.service';

interface Tile {
  readonly label: string;
  readonly icon: string;
  /** The others lead nowhere yet. */
  readonly path?: string;
}

/** The start page of an account that acts for an organisation. */
@Component({
  selector: 'app-home-organization',
  imports: [IconDirective, IonContent],
  template: `
    <ion-content class="cards">
      <div class="tiles">
        @for (tile of tiles; track tile.label) {
          <button type="button" (click)="open(tile)">
            <span class="panel"><ion-icon [name]="tile.icon" /></span>
            {{ tile.label }}
          </button>
        }
      </div>
    </ion-content>
  `,
  styles: `
    .tiles {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: var(--space-4) var(--space-3);
      padding: var(--space-5) var(--space-4);
    }

    button {
      display: flex;
      flex-direction: column;
      gap: var(--space-2);
      align-items: center;
      min-width: 0;
      padding: 0;
      font-size: var(--text-note);
      font-weight: 600;
      overflow-wrap: anywhere;
    }

    span {
      display: grid;
      place-items: center;
      width: 100%;
      aspect-ratio: 1;
      color: var(--color-accent);
      font-size: 40px;
    }
  `,
})
export class HomeOrganizationComponent {
  private readonly router = inject(Router);

  /**
   * The template tracks tiles by label, so labels have to stay unique.
   */
  protected readonly tiles: readonly Tile[] = [
    { label: 'My Videos', icon: 'video-library', path: '/channelvideos' },
    { label: 'Playlist', icon: 'playlist-play' },
    { label: 'Upload Videos', icon: 'upload' },
    { label: 'Record Video', icon: 'videocam' },
    { label: 'Go Live', icon: 'sensors' },
    { label: 'Events', icon: 'calendar-month' },
  ];

  constructor() {
    // A plain read and not a subscription: an account that changes while the page is open is not
    // checked again.
    const organization = inject(AuthenticationService).currentUserValue?.organizationInfo;
    // Without organisation data the target is the member home. With it, the target is the choice
    // of categories, used only when the preferences are missing or empty; one saved preference is
    // enough to stay here.
    const needed = organization ? '/category' : '/home_member';
    // Replaces this page, so that a step back does not end here.
    if (!organization?.catergoryPreferences?.length) {
      // Waits for the first render, so that the navigation does not start while this page is still
      // being built.
      afterNextRender(() => void this.router.navigate([needed], { replaceUrl: true }));
    }
  }

  protected open({ path }: Tile): void {
    // A tile without a path ignores the tap: "Playlist" does nothing, while "My Videos" opens its
    // page and keeps this one in the history.
    if (path) void this.router.navigate([path]);
  }
}
