import { Component, inject, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { Sheets } from '../../../services/sheets';
import { openSearch } from './search.component';

/** What a timeline without posts shows: the way to channels that have some. Between the tags stands what else there is. */
@Component({
  selector: 'app-find-channels',
  imports: [EmptyStateComponent, IonButton],
  template: `
    <app-empty-state [text]="text()">
      <ng-content />
      <ion-button (click)="find()">{{ scope() === 'store' ? 'Find Stores' : 'Find Communities' }}</ion-button>
    </app-empty-state>
  `,
})
export class FindChannelsComponent {
  readonly text = input('');
  readonly scope = input<'community' | 'store'>('community');
  /** The search was closed. The member may have joined a channel there, so there may be posts now. */
  readonly searched = output();

  private readonly sheets = inject(Sheets);

  protected async find(): Promise<void> {
    await openSearch(this.sheets, this.scope());
    this.searched.emit();
  }
}
