import { Service, signal } from '@angular/core';

import { LiveSessionModel } from '../../models/live-session.model';

/** The sessions whose end the member has seen. Lists that were loaded before, and the back end, may still call them live. */
@Service()
export class EndedSessions {
  private readonly streamIDs = signal<readonly string[]>([]);

  add(streamID: string): void {
    this.streamIDs.update((known) => [...known, streamID]);
  }

  has(streamID: string): boolean {
    return this.streamIDs().includes(streamID);
  }

  /** Its recording can be offered as soon as there is one. */
  isOver({ mode, session_id }: Pick<LiveSessionModel, 'mode' | 'session_id'>): boolean {
    return mode === 'Live' && this.has(session_id);
  }
}
