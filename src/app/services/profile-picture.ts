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

  /**
   * A picture that was taken or chosen, but is not saved yet: a data address, or the empty text. It is dropped when another
   * member signs in.
   */
  readonly newImgSrc = linkedSignal({ source: this.memberID, computation: () => '' });

  /** The address of the picture to show. */
  readonly profileImage = computed(() => {
    const stored = this.authentication.currentUserValue && localStorage.getItem(STORED_PICTURE);
    return this.newImgSrc() || (stored && stored !== 'null' ? stored : environment.defaultLogo);
  });

  /** Stores the new picture and answers its address, or undefined if there is none. */
  upload(): Observable<string | undefined> {
    const picture = this.newImgSrc();
    return picture ? this.uploads.upload('_profile', picture) : of(undefined);
  }

  /** Is called when the profile was saved with the new picture. */
  keep(address: string): void {
    localStorage.setItem(STORED_PICTURE, address);
    this.newImgSrc.set('');
  }
}
