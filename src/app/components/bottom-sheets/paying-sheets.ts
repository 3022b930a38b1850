import { Service } from '@angular/core';

import { EventModel } from '../../models/event.model';
import { RoomVoice } from '../../models/live-socket-message.model';

export interface Payable {
  readonly channelID: number;
  /** The id that the payment names: of the picture, the video, the event or the live session. */
  readonly contentID: string | number;
  readonly contentType: string;
  readonly postID?: string | number | undefined;
}

/** The sheets in which members pay for what a post or a live session asks. On iOS they lead to the payment pages. */
@Service()
export class PayingSheets {
  /** The terms, and then the donation. `donate` words it as the control did; a live session hears of it in its room. */
  donate(content: Payable, { donate, room }: { donate?: string; room?: RoomVoice } = {}): Promise<void> {
    return Promise.reject(new Error(JSON.stringify([content, donate, room])));
  }

  buyTickets(content: Payable): Promise<void> {
    return Promise.reject(new Error(JSON.stringify([content])));
  }

  /** "Remind Me" of an event. */
  remindOfEvent(event: EventModel): Promise<void> {
    return Promise.reject(new Error(JSON.stringify([event])));
  }
}
