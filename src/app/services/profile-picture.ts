import { computed, inject, linkedSignal, Service } from '@angular/core';
import { Observable, of } from 'rxjs';

import { environment } from '../../environments/environment';
import { AuthenticationService, STORED_PICTURE } from './authentication.service';
import { PictureUpload } from './picture-upload';

/** The signed-in member's picture, on every screen that shows it. */
@Service()
export class ProfilePicture {
  private readonly authentication = inject(AuthenticationService);
  private readonly uploads = inject(PictureUpload);
  private readonly memberID = computed(() => this.authentication.currentUserValue?.id);

  /** Taken or chosen, but not saved yet: a data address, or the empty text. The next member does not inherit it. */
  readonly newImgSrc = linkedSignal({ source: this.memberID, computation: () => '' });

  /** The address of the picture to show. */
  readonly profileImage = computed(() => {
    const stored = this.authentication.currentUserValue && localStorage.getItem(STORED_PICTURE);
    return this.newImgSrc() || (stored && stored !== 'null' ? stored : environment.defaultLogo);
  });

  /** Answers the address of the new picture, or nothing when there is none. */
  upload(): Observable<string | undefined> {
    const picture = this.newImgSrc();
    return picture ? this.uploads.upload('_profile', picture) : of(undefined);
  }

  /** The new picture has become the member's. */
  keep(address: string): void {
    localStorage.setItem(STORED_PICTURE, address);
    this.newImgSrc.set('');
  }
}
