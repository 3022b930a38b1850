import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonButton, IonContent } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { ChoiceListComponent } from '../../common-components/choice-list.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { MilestoneComponent } from '../../common-components/milestone.component';
import { loadedList } from '../../helpers/loaded-list';
import { oneAtATime } from '../../helpers/one-at-a-time';
import { Religion } from '../../models/organization.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { NotificationService } from '../../services/notification.service';

/** Where an organisation says which religion and which sect it belongs to. */
@Component({
  selector: 'app-religions',
  imports: [ChoiceListComponent, IonButton, IonContent, ListStateComponent, MilestoneComponent],
  templateUrl: './religions.component.html',
  styles: `
    img {
      display: block;
      width: 96px;
      margin: var(--space-6) auto;
    }
  `,
})
export class ReligionsComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);
  private readonly router = inject(Router);

  private readonly organization = this.authentication.currentUserValue?.organizationInfo;
  private readonly isChoiceOpen = !!this.organization && !this.organization.catergoryPreferences?.length;
  private religionID = 0;

  protected readonly visibleOption = signal<'religion' | 'sects' | 'updateSuccess'>('religion');
  protected readonly religions = loadedList(
    () => this.isChoiceOpen || undefined,
    () => this.api.getReligions(),
  );
  protected readonly sects = signal<Religion[]>([]);
  protected readonly request = oneAtATime();

  constructor() {
    if (!this.isChoiceOpen) void this.router.navigate(['/home_member'], { replaceUrl: true });
  }

  protected loadSects(religionID: number): void {
    void this.request.run(async () => {
      const { status, data } = await firstValueFrom(this.api.getReligionSects(religionID));
      if (status === 'success') {
        this.religionID = religionID;
        this.sects.set(data);
        this.visibleOption.set('sects');
      } else {
        this.notifications.showFailure();
      }
    });
  }

  protected updateReligion(religionSectID: number): void {
    void this.request.run(async () => {
      if (await this.save(religionSectID)) this.visibleOption.set('updateSuccess');
      else this.notifications.showWarning('Unable to set religions. Please try again');
    });
  }

  protected gotoHome(): void {
    void this.router.navigate(['/home_member']);
  }

  private async save(religionSectID: number): Promise<boolean> {
    const id = this.organization?.id ?? 0;
    const body = { religionID: this.religionID, religionSectID, id };
    const { status } = await firstValueFrom(this.api.updateOrganizationReligion(body));
    if (status !== 'success') return false;

    const saved = await firstValueFrom(this.api.getOrganization(id));
    if (saved.status !== 'success') return false;
    this.authentication.changeMember(({ organizationInfo }) => {
      if (!organizationInfo) return;
      organizationInfo.religionID = saved.data.religionID;
      organizationInfo.religionSectID = saved.data.religionSectID;
    });
    return true;
  }
}
