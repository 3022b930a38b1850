/*
 * Takes a channel and a busy flag from its parent and reports back through two outputs. It calls
 * no service and keeps no subscription state, so the parent has to act on both outputs.
 */
import { Component, input, output } from '@angular/core';
import { IonButton, IonIcon } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { PictureComponent } from '../../common-components/picture.component';
import { InterestChannel } from '../../models/interests.model';

@Component({
  selector: 'app-interest-channel',
  imports: [IonButton, IonIcon, PictureComponent],
  templateUrl: './interest-channel.component.html',
  styleUrl: './interest-channel.component.scss',
})
export class InterestChannelComponent {
  readonly channel = input.required<InterestChannel>();
  readonly busy = input.required<boolean>();
  /**
   * Both outputs emit no value: the parent must know from its own binding which channel is meant.
   */
  readonly subscribeChannel = output();
  readonly unSubscribeChannel = output();

  protected readonly defaultLogo = environment.defaultLogo;
}
