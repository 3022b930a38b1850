/*
 * Leads an organisation through three steps held in `visibleOption`: choosing a religion, choosing
 * one of its sects, and a closing message. `loadSects` has to succeed before `updateReligion`,
 * because the latter takes the religion from the signal that the former sets. Both share one
 * `request`. After saving, the organisation is read back and its ids are copied into the signed-in
 * member. Whoever has no choice to make is sent home at once.
 */
import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonButton, IonContent } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { ChoiceListComponent } from '../../common-components/choice-list.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { MilestoneComponent } from '../../common-components/milestone.component';
import { PictureComponent } from '../../common-components/picture.component';
import { accepted, evenIfRefused } from '../../helpers/accepted';
import { Religion } from '../../models/organization.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';
import { oneAtATime } from '../../services/one-at-a-time';

/** Where an organisation says which religion and which sect it belongs to. */
@Component({
  selector: 'app-religions',
  imports: [ChoiceListComponent, IonButton, IonContent, ListStateComponent, MilestoneComponent, PictureComponent],
  templateUrl: './religions.component.html',
  styles: `
    img,
    .religion {
      display: block;
      margin: var(--space-6) auto;
    }

    img {
      width: 96px;
      height: 96px;
    }

    .religion {
      padding: 0 var(--space-4);
      font-weight: 700;
      font-size: var(--text-title);
      text-align: center;
      overflow-wrap: anywhere;
    }

    app-picture {
      width: 96px;
      height: 96px;
      margin: 0 auto var(--space-3);
      border-radius: var(--radius-round);
    }
  `,
})
export class ReligionsComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly router = inject(Router);

  /**
   * Taken once at creation; later changes of the current user don't alter whether the choice is
   * open.
   */
  private readonly organization = this.authentication.currentUserValue?.organizationInfo;
  /**
   * Open for an organisation whose preferences are absent or empty. Two preferences, or no
   * organisation at all, close it.
   */
  private readonly isChoiceOpen = !!this.organization && !this.organization.catergoryPreferences?.length;

  protected readonly visibleOption = signal<'religion' | 'sects' | 'updateSuccess'>('religion');
  /**
   * `false` becomes `undefined`, so the religions aren't requested while the constructor is
   * already leading away.
   */
  protected readonly religions = loadedList(
    () => this.isChoiceOpen || undefined,
    () => this.api.getReligions().pipe(evenIfRefused()),
  );
  /** The religion whose sects show. */
  protected readonly religion = signal<Religion | undefined>(undefined);
  protected readonly sects = signal<Religion[]>([]);
  protected readonly request = oneAtATime();

  constructor() {
    // `replaceUrl` takes this page out of the history; otherwise going back would land here and be
    // redirected again.
    if (!this.isChoiceOpen) void this.router.navigate(['/home_member'], { replaceUrl: true });
  }

  protected loadSects(religionID: number): void {
    void this.request.run(async () => {
      // The signals are set only after the reply, and the step last. If the call fails, the member
      // stays with the religions and can choose again.
      const { data } = await firstValueFrom(this.api.getReligionSects(religionID));
      // The list hands over just an id, while later steps need the whole religion, so it is looked
      // up among the loaded rows.
      this.religion.set(this.religions.rows().find(({ id }) => id === religionID));
      this.sects.set(data ?? []);
      this.visibleOption.set('sects');
    });
  }

  protected updateReligion(religionSectID: number): void {
    // The 0 only satisfies the type: without an organisation the constructor has already navigated
    // away.
    const id = this.organization?.id ?? 0;
    const refused = 'Unable to set religions. Please try again';
    void this.request.run(async () => {
      const choice = { religionID: this.religion()?.id, religionSectID, id };
      await accepted(this.api.updateOrganizationReligion(choice), 'warning', refused);
      // Asked after the update has been accepted, so the ids that go into the member are those the
      // server holds, not those that were chosen here.
      const { data: saved } = await accepted(this.api.getOrganization(id), 'warning', refused);
      // Changes the member's organisation in place and leaves a member without one as it is.
      this.authentication.changeMember(({ organizationInfo }) => {
        if (!organizationInfo) return;
        organizationInfo.religionID = saved.religionID;
        organizationInfo.religionSectID = saved.religionSectID;
      });
      // Reached only when both calls are accepted. If reading back fails, the choice may be stored
      // although the sects still show.
      this.visibleOption.set('updateSuccess');
    });
  }

  protected gotoHome(): void {
    void this.router.navigate(['/home_member']);
  }
}
