import { Service } from '@angular/core';
import { Subject } from 'rxjs';

import { LiveSessionModel } from '../../models/live-session.model';

/** Milliseconds for which the back end may still call a session live that has ended. */
const KNOWN_LATE = 3 * 60_000;

/**
 * The sessions whose end the member has just seen. They count as ended for some minutes only: anybody in a room can say that a
 * session has ended, and a host may go on the air again.
 */
@Service()
export class EndedSessions {
  /** When the member has seen each session end, by the id of its stream. */
  private readonly ends = new Map<string, number>();
  /** Emits when a session has ended, so that lists which are loaded already leave it out. */
  readonly seen = new Subject<void>();

  add(streamID: string): void {
    this.ends.set(streamID, Date.now());
    this.seen.next();
  }

  has(streamID: string): boolean {
    return Date.now() - (this.ends.get(streamID) ?? -Infinity) < KNOWN_LATE;
  }

  /** Whether a session that the back end calls live has ended. A recording is never over. */
  isOver({ mode, session_id }: Pick<LiveSessionModel, 'mode' | 'session_id'>): boolean {
    return mode === 'Live' && this.has(session_id);
  }
}
