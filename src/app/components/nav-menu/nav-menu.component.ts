import { Component, inject, signal } from '@angular/core';
import { Router, RouterLink, RouterLinkActive } from '@angular/router';
import { IonIcon } from '@ionic/angular';

import { AuthenticationService } from '../../services/authentication.service';

/** A plain top bar for the placeholder screens. */
@Component({
  selector: 'app-nav-menu',
  imports: [IonIcon, RouterLink, RouterLinkActive],
  templateUrl: './nav-menu.component.html',
  styleUrl: './nav-menu.component.scss',
})
export class NavMenuComponent {
  private readonly authentication = inject(AuthenticationService);
  private readonly router = inject(Router);

  /** On a narrow screen the links show only then. */
  protected readonly isExpanded = signal(false);

  collapse(): void {
    this.isExpanded.set(false);
  }

  protected toggle(): void {
    this.isExpanded.update((expanded) => !expanded);
  }

  protected logout(): void {
    this.authentication.logout();
    void this.router.navigate(['/login']);
  }
}
