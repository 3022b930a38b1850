import { Component, DestroyRef, inject, input, signal, viewChild } from '@angular/core';
import { IonItem, IonList, IonPopover } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';

export interface Option {
  readonly icon: string;
  readonly text: string;
  readonly choose: () => unknown;
}

/** Three dots, and what opens from them. */
@Component({
  selector: 'app-options-menu',
  imports: [IconDirective, IonItem, IonList, IonPopover],
  template: `
    <button type="button" class="icon-button" aria-label="Options" aria-haspopup="menu" (click)="open($event)">
      <ion-icon name="more-vert" />
    </button>
    @if (opener(); as event) {
      <ion-popover alignment="end" [isOpen]="isOpen()" [event]="event" (willDismiss)="isOpen.set(false)">
        <ng-template>
          <ion-list lines="none">
            @for (option of options(); track option.text) {
              <ion-item button [detail]="false" (click)="choose(option)">
                <ion-icon slot="start" [name]="option.icon" />
                {{ option.text }}
              </ion-item>
            }
          </ion-list>
        </ng-template>
      </ion-popover>
    }
  `,
  styles: `
    ion-popover {
      --width: max-content;
      --max-width: 90vw;
      --backdrop-opacity: 0.15;

      &::part(content) {
        border-radius: var(--radius);
        box-shadow: var(--shadow-raised);
      }
    }

    ion-item ion-icon {
      margin-inline-end: var(--space-3);
      color: var(--color-text-quiet);
    }
  `,
})
export class OptionsMenuComponent {
  readonly options = input.required<readonly Option[]>();

  protected readonly opener = signal<Event | undefined>(undefined);
  protected readonly isOpen = signal(false);
  private readonly menu = viewChild(IonPopover);

  constructor() {
    // The menu lies over the whole app, and would stay open when the page or row that it belongs to is gone.
    inject(DestroyRef).onDestroy(() => {
      if (this.isOpen()) void this.menu()?.dismiss();
    });
  }

  protected open(opener: Event): void {
    this.opener.set(opener);
    this.isOpen.set(true);
  }

  protected async choose({ choose }: Option): Promise<void> {
    // When the menu closes, it gives the focus back. So it closes before the choice opens something that takes the focus.
    await this.menu()?.dismiss();
    choose();
  }
}
