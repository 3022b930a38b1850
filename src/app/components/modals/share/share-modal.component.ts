/*
 * Shares a piece of content in one of two ways. With a link, `share` hands a short link to the
 * phone and opens no dialog. Without one it opens a dialog whose targets are all disabled, in the
 * plain look or the one for live sessions.
 */
import { Component } from '@angular/core';

import { IconDirective } from '../../../helpers/icon.directive';
import { Dialogs } from '../../../services/dialogs';
import { injectOverlay } from '../../../services/overlays';
import { shortLinkRequest } from '../../../services/short-link-request';
import { SocialMediaService } from '../../../services/social-media.service';
import { DialogHeaderComponent } from '../dialog-header.component';

export interface SharedContent {
  readonly contentType: string;
  readonly contentID: string | number;
  readonly title: string;
  readonly desc?: string;
  /**
   * Decides which way `share` takes: when it is missing or empty, the dialog opens.
   */
  readonly url?: string;
  /**
   * Null and undefined both mean that there is no picture.
   */
  readonly imageUrl?: string | null | undefined;
}

/** Stands in for the phone's own list of targets where there is no link that they could take. */
@Component({
  selector: 'app-share-modal',
  imports: [DialogHeaderComponent, IconDirective],
  template: `
    <app-dialog-header heading="Share" (closed)="dialog.close()"><ng-content /></app-dialog-header>
    <div>
      @for (target of targets; track target.label) {
        <button type="button" disabled><ion-icon [name]="target.icon" />{{ target.label }}</button>
      }
    </div>
    <p class="quiet">There is no link to share here.</p>
  `,
  styles: `
    div {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: var(--space-3);
    }

    button {
      display: grid;
      gap: var(--space-1);
      justify-items: center;
      font-size: var(--text-note);
    }

    button ion-icon {
      padding: var(--space-3);
      font-size: 24px;
      color: var(--color-text);
      background: var(--color-surface-quiet);
      border-radius: var(--radius-round);
    }

    p {
      margin: var(--space-4) 0 0;
      text-align: center;
    }
  `,
})
export class ShareModalComponent {
  protected readonly dialog = injectOverlay();
  /**
   * The template tracks the buttons by label, so each label has to be different.
   */
  protected readonly targets = [
    { label: 'Whatsapp', icon: 'chat' },
    { label: 'Facebook', icon: 'thumb-up' },
    { label: 'Twitter', icon: 'tag' },
    { label: 'Instagram', icon: 'photo-camera' },
    { label: 'Other', icon: 'more-horiz' },
  ];
}

/** `app-share-modal`, as it looks over the picture of a live session. */
@Component({
  selector: 'app-share-modal-black',
  imports: [IconDirective, ShareModalComponent],
  template: `<app-share-modal><ion-icon name="share" /></app-share-modal>`,
})
export class ShareModalBlackComponent {}

/** Hands a short link to the phone, which lets the member choose with what to share it. */
export async function share(
  dialogs: Dialogs,
  content: SharedContent,
  modal: typeof ShareModalComponent | typeof ShareModalBlackComponent = ShareModalComponent,
): Promise<void> {
  // The default for `desc` replaces only undefined, so an empty description stays empty too.
  // `imageUrl` can also be null, which is turned into undefined below.
  const { url, title, desc = '', imageUrl } = content;
  if (url) {
    // Some links come with a blank in front.
    const request = shortLinkRequest(url.replace(' ', ''), {
      title,
      description: desc,
      picture: imageUrl ?? undefined,
    });
    // A plain function has no injection context when a tap calls it, so the service comes from the
    // injector of `dialogs`. Nothing is awaited here: the promise of `share` settles without
    // waiting for the member's choice.
    dialogs.injector.get(SocialMediaService).share_with(request);
    return;
  }
  // The look goes with the component: only the black variant gets the class, and a caller who
  // names no modal gets the plain one.
  const cssClass = modal === ShareModalBlackComponent ? 'black' : '';
  // The dialog takes no inputs, as it shows nothing of the content. On this way `share` settles
  // when the dialog has ended.
  await dialogs.open(modal, {}, { label: 'Share', registered: true, cssClass });
}
