/*
 * Shows the next appointment, a fixed list of services, and two loaded lists: medical offers and
 * top doctors. Both lists are loaded on their own but share one loading state, so the template can
 * show them at the same moment. The appointment leads on to the page of the video call.
 */
import { Component, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { IonButton, IonContent } from '@ionic/angular';

import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { PictureComponent } from '../../common-components/picture.component';
import { PlaceholderRowsComponent } from '../../common-components/placeholder-rows.component';
import { StarsComponent } from '../../common-components/stars.component';
import { IconDirective } from '../../helpers/icon.directive';
import { onReturn } from '../../helpers/pages/on-visit';
import { SpecialistDoctor } from '../../models/telehealth.model';
import { ApiService } from '../../services/api.service';
import { loadedList } from '../../services/lists/loaded-list';
import { AppointmentPanelComponent } from './appointment-panel.component';

/** The next appointment, which leads to a video call, and what doctors offer. */
@Component({
  selector: 'app-telehealth',
  imports: [
    AppointmentPanelComponent,
    EmptyStateComponent,
    IconDirective,
    IonButton,
    IonContent,
    ListStateComponent,
    PictureComponent,
    PlaceholderRowsComponent,
    StarsComponent,
  ],
  templateUrl: './telehealth.component.html',
  styleUrls: ['./section-heading.scss', './telehealth.component.scss'],
})
export class TelehealthComponent {
  private readonly api = inject(ApiService);
  private readonly router = inject(Router);

  /**
   * Fixed texts, the numbers in them included; they don't follow the list of doctors that is
   * loaded below.
   */
  protected readonly services = [
    { icon: 'calendar-month', name: 'Book an Appointment', line: '6 Doctors are available' },
    { icon: 'videocam', name: 'Online Health Consultatant', line: '+14 Consultatants' },
  ];
  /**
   * Neither list depends on an input, so the key is constantly true. Later loads are left to
   * onReturn, which both lists are given.
   */
  protected readonly medicalOffers = loadedList(
    () => true,
    () => this.api.getMedicalOffers(),
    onReturn,
  );
  protected readonly topDoctors = loadedList(
    () => true,
    () => this.api.getTopSpecialistDoctors(),
    onReturn,
  );
  /** They come together: neither moves the other. */
  protected readonly isLoading = computed(() => this.medicalOffers.isLoading() || this.topDoctors.isLoading());

  /**
   * The page of the call leads back to this one when the member cancels, so the two paths belong
   * together.
   */
  protected startSession(): void {
    void this.router.navigate(['/video_call']);
  }

  protected nameOf({ title, first_name, middle_name, last_name }: SpecialistDoctor): string {
    // Empty or missing parts are dropped before joining, so no double space is left: 'Dr.', 'Ann',
    // '' and 'Lee' give 'Dr. Ann Lee'. With no part at all the result is the empty text.
    return [title, first_name, middle_name, last_name].filter(Boolean).join(' ');
  }
}
