import { Service } from '@angular/core';
import { Subject } from 'rxjs';

import { LiveSessionModel } from '../../models/live-session.model';

/** Milliseconds for which the back end may still call a session live that has ended. */
const KNOWN_LATE = 3 * 60_000;

/**
 * The sessions whose end the member has just seen. Anybody in a room can say that it has ended, and a host may go on the air
 * again: after some minutes, what the back end says counts.
 */
@Service()
export class EndedSessions {
  /** When each was seen to end, by its stream id. */
  private readonly ends = new Map<string, number>();
  /** Lists that were loaded before have still to leave it out. */
  readonly seen = new Subject<void>();

  add(streamID: string): void {
    this.ends.set(streamID, Date.now());
    this.seen.next();
  }

  has(streamID: string): boolean {
    return Date.now() - (this.ends.get(streamID) ?? -Infinity) < KNOWN_LATE;
  }

  /** Its recording can be offered as soon as there is one. */
  isOver({ mode, session_id }: Pick<LiveSessionModel, 'mode' | 'session_id'>): boolean {
    return mode === 'Live' && this.has(session_id);
  }
}
