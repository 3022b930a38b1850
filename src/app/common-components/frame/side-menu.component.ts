import { Component, inject, input, OnDestroy, ViewEncapsulation } from '@angular/core';
import { Params, Router } from '@angular/router';

import { IconDirective } from '../../helpers/icon.directive';
import { HoldsFocusDirective } from '../../helpers/pages/holds-focus.directive';
import { AuthenticationService } from '../../services/authentication.service';
import { PageFunctions } from '../../services/page-functions';
import { ProfilePicture } from '../../services/profile-picture';
import { PictureComponent } from '../picture.component';

/**
 * An open side menu: who is signed in, and the entries between its tags. Most are a `<button class="row">`; they lead on
 * with `goTo`. It slides in over the whole frame.
 */
@Component({
  selector: 'app-side-menu',
  imports: [HoldsFocusDirective, IconDirective, PictureComponent],
  templateUrl: './side-menu.component.html',
  styleUrl: './side-menu.component.scss',
  // These styles also apply to the entries, which other components put between the tags.
  encapsulation: ViewEncapsulation.None,
  host: { id: 'side-menu', class: 'menu menu-box-left menu-active', 'animate.leave': 'menu-leaving' },
})
export class SideMenuComponent implements OnDestroy {
  /** Where friends are invited. */
  readonly invitePath = input.required<string>();

  private readonly authentication = inject(AuthenticationService);
  private readonly page = inject(PageFunctions);
  private readonly router = inject(Router);
  protected readonly picture = inject(ProfilePicture);

  protected get member() {
    return this.authentication.currentUserValue;
  }

  ngOnDestroy(): void {
    this.close();
  }

  close(): void {
    this.page.closeSideMenu();
  }

  goTo(path: string, queryParams: Params = {}): void {
    this.close();
    void this.router.navigate([path], { queryParams });
  }

  logout(): void {
    this.close();
    this.authentication.logout();
    void this.router.navigate(['/login']);
  }
}
