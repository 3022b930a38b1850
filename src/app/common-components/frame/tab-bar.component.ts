import { Component, input } from '@angular/core';

import { GlobalConstants } from '../../../environments/environment';
import { IconDirective } from '../../helpers/icon.directive';

export interface Tab {
  /** The tab is highlighted while `GlobalConstants.selectedRoute` has this value. */
  readonly key: string;
  readonly label: string;
  readonly icon: string;
  /** `quiet` for a tab that leads nowhere yet, `raised` for the action that stands out of the bar. */
  readonly look?: 'quiet' | 'raised';
  readonly open: () => void;
}

/** A row of tabs, one of them highlighted. */
@Component({
  selector: 'app-tab-bar',
  imports: [IconDirective],
  template: `
    <nav [attr.aria-label]="label()">
      @for (tab of tabs(); track tab.key) {
        @let selected = tab.key === getSelectedButton;
        <button
          type="button"
          [class]="tab.look"
          [attr.aria-current]="selected ? 'page' : null"
          (click)="selected || tab.open()"
        >
          <ion-icon [name]="selected ? tab.icon + '-fill' : tab.icon" />
          {{ tab.label }}
        </button>
      }
    </nav>
  `,
  styleUrl: './tab-bar.component.scss',
})
export class TabBarComponent {
  readonly label = input.required<string>();
  readonly tabs = input.required<readonly Tab[]>();

  protected get getSelectedButton(): string {
    return GlobalConstants.selectedRoute;
  }
}
