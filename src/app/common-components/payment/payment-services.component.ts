import { Component, computed, input } from '@angular/core';
import { IonInput } from '@ionic/angular';

import { PaymentService } from '../../models/payments.model';
import { EmptyStateComponent } from '../empty-state.component';
import { ListStateComponent } from '../list-state.component';
import { PictureComponent } from '../picture.component';
import { PayFootComponent } from './pay-foot.component';
import { PaymentRoad } from './payment-road';
import { RequestNoteComponent } from './request-note.component';

/** The services from which the member chooses one to pay with. */
@Component({
  selector: 'app-payment-services',
  imports: [
    EmptyStateComponent,
    IonInput,
    ListStateComponent,
    PictureComponent,
    RequestNoteComponent,
    PayFootComponent,
  ],
  templateUrl: './payment-services.component.html',
  styleUrl: './payment-services.component.scss',
})
export class PaymentServicesComponent {
  readonly road = input.required<PaymentRoad>();

  protected readonly accountLabel = computed(() => {
    const { profile, service } = this.road();
    return `${profile.transferNumber?.() ? 'Transaction' : (service()?.serviceName ?? '')} ID/Number`;
  });
  protected readonly needsCash = computed(() => this.road().service()?.id === PaymentService.cashOnDelivery);
}
