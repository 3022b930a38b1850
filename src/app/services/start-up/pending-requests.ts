import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';

import { parseJson } from '../../helpers/parse-json';
import { ApiService } from '../api.service';

const STORED_REQUESTS = 'pendingApiRequests';

interface PendingRequest {
  /** "live-session" ends a live session. Other types are left alone. */
  readonly type: string;
  readonly sessionId: string | number;
  readonly isPost: boolean;
}

/** Requests that were kept for later: they are sent at each start, and when the network is back. */
@Service()
export class PendingRequests {
  private readonly api = inject(ApiService);

  private latest = Promise.resolve();

  /** Two runs at the same time would overwrite each other's list. So each waits for the one before. */
  executePendingApiRequests(): void {
    this.latest = this.latest.then(() => this.replay());
  }

  private async replay(): Promise<void> {
    const sessions = storedRequests().filter(endsSession);
    if (!sessions.length) return;
    const ended = await Promise.all(sessions.map((session) => this.end(session)));
    const left = storedRequests().filter((request) => !endsSession(request) || !ended.includes(request.sessionId));
    localStorage.setItem(STORED_REQUESTS, JSON.stringify(left));
  }

  /** Ends the session, and answers its id. Undefined means that it has to be tried again. */
  private async end({ sessionId, isPost }: PendingRequest): Promise<PendingRequest['sessionId'] | undefined> {
    try {
      const { status } = await firstValueFrom(this.api.EndLiveSession(sessionId, isPost, true));
      return status === 'success' ? sessionId : undefined;
    } catch {
      return undefined;
    }
  }
}

function endsSession(request: PendingRequest | null): request is PendingRequest {
  return request?.type === 'live-session';
}

/** The stored list may contain anything. */
function storedRequests(): (PendingRequest | null)[] {
  const requests = parseJson(localStorage.getItem(STORED_REQUESTS));
  return Array.isArray(requests) ? (requests as PendingRequest[]) : [];
}
