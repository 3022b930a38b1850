/*
 * Turns a channel into three lists for the template: texts about it, ways to reach it, and its
 * social networks. Each is computed from the required input, so a new channel renews them all.
 * Empty values are treated differently: texts and contacts keep their entries, while networks
 * without an address are dropped.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { IconDirective } from '../../../helpers/icon.directive';
import { ChannelModel, ChannelType } from '../../../models/channel.model';
import { Phone } from '../../../native/phone';
import { DateTextPipe } from '../../../pipes/date-text.pipe';
import { webAddress } from './web-address';

/** What a channel tells about itself. */
@Component({
  selector: 'app-channel-profile',
  imports: [DateTextPipe, IconDirective, IonButton],
  templateUrl: './channel-profile.component.html',
  styleUrl: './channel-profile.component.scss',
})
export class ChannelProfileComponent {
  readonly channel = input.required<ChannelModel>();

  protected readonly phone = inject(Phone);

  /**
   * A store tells only its description; each other type has a mission and a story instead.
   */
  protected readonly texts = computed(() => {
    const { communityTypeID, description, mission, story } = this.channel();
    return communityTypeID === ChannelType.store
      ? [{ heading: 'Description:', text: description }]
      : [
          { heading: 'Our Mission:', text: mission },
          { heading: 'Our Story:', text: story },
        ];
  });
  /**
   * Every label is kept even when its value is missing, so the template has to cope with empty
   * values. The website is given as it was entered, without passing through webAddress.
   */
  protected readonly contacts = computed(() => {
    const { address, homePhNo, faxNumber, emailAddress, website } = this.channel();
    return [
      { label: 'Address', value: address },
      { label: 'Phone', value: homePhNo },
      { label: 'Fax', value: faxNumber },
      { label: 'Email', value: emailAddress },
      { label: 'Website', value: website },
    ];
  });
  /**
   * The addresses are converted before the filter, so a network also disappears if webAddress
   * returns nothing for what was entered. The new address has to follow the spread, or the raw one
   * would overwrite it. If only Instagram is left with an address, the list has one entry.
   */
  protected readonly networks = computed(() => {
    const { facebookURL, twitterURL, linkedInURL, instagramURL } = this.channel();
    return [
      { name: 'Facebook', icon: 'thumb-up', address: facebookURL },
      { name: 'Twitter', icon: 'tag', address: twitterURL },
      { name: 'LinkedIn', icon: 'work', address: linkedInURL },
      { name: 'Instagram', icon: 'photo-camera', address: instagramURL },
    ]
      .map((network) => ({ ...network, address: webAddress(network.address) }))
      .filter(({ address }) => !!address);
  });
}
