import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, contentChild, input, linkedSignal, output, TemplateRef } from '@angular/core';

import { channelTypeIn } from '../../helpers/channel-type-of';
import { ChannelType } from '../../models/channel.model';
import { Chip, ChipRowComponent } from '../chip-row.component';
import { ChannelsDetailComponent } from './channels-detail.component';
import { MyChannelsComponent } from './my-channels.component';

type Tab = 'all' | 'joined' | 'recommended';

/**
 * A list of stores or communities, drawn by the `<ng-template>` between the tags. Two more tabs show the channels that the member
 * has joined, and recommended ones.
 */
@Component({
  selector: 'app-beside-channels',
  imports: [ChannelsDetailComponent, ChipRowComponent, MyChannelsComponent, NgTemplateOutlet],
  template: `
    @if (type()) {
      <app-chip-row class="tabs" aria-label="Lists" [chips]="tabs()" [chosen]="tab()" (choose)="show($event)" />
    }
    @switch (tab()) {
      @case ('all') {
        <ng-container [ngTemplateOutlet]="list()" />
      }
      @case ('joined') {
        <app-my-channels [data]="channelType()" />
      }
      @case ('recommended') {
        <app-channels-detail [data]="channelType()" />
      }
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class BesideChannelsComponent {
  /** The type of the channels, as the address has it. Without it there are no tabs, only the list. */
  readonly type = input.required<string | undefined>();
  /** The member has tapped the tab "All", even if it was open already. */
  readonly listed = output();

  protected readonly list = contentChild.required(TemplateRef);
  protected readonly channelType = computed(() => channelTypeIn(this.type()));
  protected readonly tabs = computed((): Chip<Tab>[] => {
    const kind = this.channelType() === ChannelType.store ? 'Stores' : 'Communities';
    return [
      { value: 'all', label: 'All' },
      { value: 'joined', label: `My ${kind}` },
      { value: 'recommended', label: `Recommended ${kind}` },
    ];
  });
  protected readonly tab = linkedSignal<unknown, Tab>({ source: this.type, computation: () => 'all' });

  protected show(tab: Tab): void {
    this.tab.set(tab);
    if (tab === 'all') this.listed.emit();
  }
}
