import { Component, effect, ElementRef, inject, signal, viewChild } from '@angular/core';

import { environment } from '../../../environments/environment';
import { PictureComponent } from '../../common-components/picture.component';
import { IconDirective } from '../../helpers/icon.directive';
import { ProfilePicture } from '../../services/profile-picture';
import { NewPictures } from '../bottom-sheets/new-pictures';

/** The member's picture, and the ways to a new one. It is saved with the profile. */
@Component({
  selector: 'app-profile-picture',
  imports: [IconDirective, PictureComponent],
  template: `
    <app-picture alt="Your picture" [src]="picture.profileImage()" [fallback]="defaultPicture" />
    @if (fabTogglerState() === 'active') {
      <button #first type="button" class="icon-button left" aria-label="Take a picture" (click)="openCamera()">
        <ion-icon name="photo-camera" />
      </button>
      <button type="button" class="icon-button" aria-label="Choose a picture" (click)="chooseImage()">
        <ion-icon name="photo-library" />
      </button>
    } @else {
      <button #first type="button" class="icon-button" aria-label="Change picture"><ion-icon name="edit" /></button>
    }
  `,
  styleUrl: './profile-picture.component.scss',
  host: { '(document:click)': 'onToggleFab($event)' },
})
export class ProfilePictureComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly pictures = inject(NewPictures);
  protected readonly picture = inject(ProfilePicture);

  protected readonly defaultPicture = environment.defaultLogo;
  /** Active: the ways to a new picture show in place of the pencil. */
  protected readonly fabTogglerState = signal<'inactive' | 'active'>('inactive');
  private readonly first = viewChild<ElementRef<HTMLButtonElement>>('first');
  private hadFocus = false;

  constructor() {
    // The button that had the focus is gone: the next one takes it.
    effect(() => {
      const button = this.first()?.nativeElement;
      if (this.hadFocus) button?.focus();
    });
  }

  /** A tap on the picture or its buttons opens or closes them, a tap elsewhere closes them. */
  protected onToggleFab({ target }: Event): void {
    this.hadFocus = this.element.contains(document.activeElement);
    const isOpening = this.fabTogglerState() === 'inactive' && this.element.contains(target as Node);
    this.fabTogglerState.set(isOpening ? 'active' : 'inactive');
  }

  protected async openCamera(): Promise<void> {
    const taken = await this.pictures.take('front');
    if (taken) this.picture.newImgSrc.set(taken);
  }

  protected async chooseImage(): Promise<void> {
    const [chosen] = await this.pictures.choose({ width: 200, quality: 25 });
    if (chosen) this.picture.newImgSrc.set(chosen);
  }
}
