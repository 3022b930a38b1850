/*
 * Draws a bar with links and a logout button, and folds the links in and out. The single signal
 * `isExpanded` sets both the class on the links and the state that screen readers hear from the
 * menu button, so the two can't disagree. The Home link is marked by an exact match because its
 * path `/` is the beginning of every other path.
 */
import { Component, inject, signal } from '@angular/core';
import { Router, RouterLink, RouterLinkActive } from '@angular/router';

import { IconDirective } from '../../helpers/icon.directive';
import { AuthenticationService } from '../../services/authentication.service';

/** A plain top bar for the placeholder screens. None of them shows it yet. */
@Component({
  selector: 'app-nav-menu',
  imports: [IconDirective, RouterLink, RouterLinkActive],
  template: `
    <header>
      <a class="brand" routerLink="/">Lumavo</a>
      <button
        type="button"
        class="icon-button"
        aria-label="Menu"
        aria-controls="links"
        [attr.aria-expanded]="isExpanded()"
        (click)="toggle()"
      >
        <ion-icon name="menu" />
      </button>
      <nav id="links" [class.expanded]="isExpanded()">
        <a routerLink="/" routerLinkActive="active" [routerLinkActiveOptions]="{ exact: true }">Home</a>
        <a routerLink="/counter" routerLinkActive="active">Counter</a>
        <a routerLink="/fetch-data" routerLinkActive="active">Fetch data</a>
        <a routerLink="/feed" routerLinkActive="active">RSS Feed</a>
        <button type="button" (click)="logout()">Logout</button>
      </nav>
    </header>
  `,
  styleUrl: './nav-menu.component.scss',
})
export class NavMenuComponent {
  private readonly authentication = inject(AuthenticationService);
  private readonly router = inject(Router);

  /** On a narrow screen the links show only then. */
  protected readonly isExpanded = signal(false);

  /**
   * Sets the state instead of flipping it, so a call while the links are folded already changes
   * nothing.
   */
  collapse(): void {
    this.isExpanded.set(false);
  }

  protected toggle(): void {
    this.isExpanded.update((expanded) => !expanded);
  }

  protected logout(): void {
    // Comes before the navigation, so the logout has been called by the time the login page is
    // asked for.
    this.authentication.logout();
    void this.router.navigate(['/login']);
  }
}
