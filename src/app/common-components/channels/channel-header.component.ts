import { Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { IonButton } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { PayingSheets } from '../../components/bottom-sheets/paying-sheets';
import { showQrCode } from '../../components/modals/qr-code/qr-code.component';
import { share } from '../../components/modals/share/share-modal.component';
import { IconDirective } from '../../helpers/icon.directive';
import { publicLink } from '../../helpers/links/public-link';
import { ChannelModel, ChannelType } from '../../models/channel.model';
import { Dialogs } from '../../services/dialogs';
import { PictureComponent } from '../picture.component';
import { SubscriptionButtonComponent } from './subscription-button.component';

/** The top of a channel's page: who the channel is, and buttons to join it, share it, donate or write to it. */
@Component({
  selector: 'app-channel-header',
  imports: [IconDirective, IonButton, PictureComponent, SubscriptionButtonComponent],
  templateUrl: './channel-header.component.html',
  styleUrl: './channel-header.component.scss',
})
export class ChannelHeaderComponent {
  readonly channel = input.required<ChannelModel>();
  /** Whether this is the page for stores, and not the one for communities. A link can open any channel on either. */
  readonly ofStore = input.required<boolean>();

  private readonly dialogs = inject(Dialogs);
  private readonly paying = inject(PayingSheets);
  private readonly router = inject(Router);

  protected readonly defaultBanner = './assets/img/common/default-banner2.jpg';
  protected readonly defaultLogo = environment.defaultLogo;
  /**
   * The type of the channel, which decides about the buttons. It is 0, for no buttons, if the member has muted the channel, or if
   * the page for stores shows a channel that is no store.
   */
  protected readonly type = computed(() => {
    const { blockedChannelID, communityTypeID } = this.channel();
    return blockedChannelID || (this.ofStore() && communityTypeID !== ChannelType.store) ? 0 : communityTypeID;
  });
  protected readonly isStore = computed(() => this.type() === ChannelType.store);
  protected readonly takesDonations = computed(
    () => this.type() === ChannelType.community && this.channel().isDonationEnabled,
  );
  /** The link that members share. It opens the channel on the same kind of page, whatever the type of the channel. */
  private readonly link = computed(() => publicLink[this.ofStore() ? 'store' : 'community'](this.channel().id));

  protected sharechannel(): void {
    const { id, name } = this.channel();
    const content = { contentType: 'channel', contentID: id, title: name, desc: 'Lumavo Media', url: this.link() };
    void share(this.dialogs, content);
  }

  protected exportQR(): void {
    const { name, logo } = this.channel();
    void showQrCode(this.dialogs, { url: this.link(), community_name: name, community_logo: logo });
  }

  protected startChat(): void {
    const { id } = this.channel();
    void this.router.navigate(['/chat'], { queryParams: { id } });
  }

  protected donate(): void {
    const { id } = this.channel();
    void this.paying.donate({ channelID: id, contentID: id, contentType: 'Channel' }, { donate: 'Donate' });
  }
}
