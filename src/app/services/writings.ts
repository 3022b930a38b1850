import { computed, EnvironmentInjector, inject, runInInjectionContext, Service, Signal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, Subject } from 'rxjs';

import { AuthenticationService } from './authentication.service';
import { MemberSession } from './member-session';
import { oneAtATime } from './one-at-a-time';
import { sentOnce } from './sent-once';

/** Milliseconds for which a text waits until it is known how often the same is there already. */
const PATIENCE = 3000;

/** The texts of the same kind that are there: as the page shows them, and as the back end has them. */
interface OtherTexts {
  /** Undefined while the page may not have them all: they are being loaded, or could not be. */
  readonly shown: readonly string[] | undefined;
  readonly stored: () => Promise<readonly string[]>;
}

/** What a member writes about one thing, such as a comment on a post, from the first letter until it has arrived. */
class Writing {
  /** It stays while it is on its way, and the member may type on. */
  readonly text = signal('');
  private readonly sending = oneAtATime();
  private readonly session = inject(MemberSession);
  readonly isOnItsWay = this.sending.running;
  /** Settles with the answer to what was sent last. */
  answer = Promise.resolve();

  /** What was sent last, and how often the same was there before. */
  private last?: { readonly text: string; readonly before: number } | undefined;
  private isThere = () => Promise.resolve(false);
  private readonly once = sentOnce(() => this.isThere());

  constructor(private readonly hasArrived: (text: string) => void) {}

  /** When there is no answer, the text is looked for among the `others`, and not sent again if it is there. */
  send(post: (text: string) => Promise<unknown>, others?: OtherTexts): void {
    if (this.isOnItsWay()) return;
    const text = this.text();
    const timesIn = (texts: readonly string[] = []) => texts.filter((other) => other === text).length;
    this.answer = this.sending.run(async () => {
      if (this.last?.text !== text) {
        const earlier = others && (others.shown ?? (await this.session.within(PATIENCE, others.stored())));
        this.last = { text, before: timesIn(earlier) };
      }
      const { before } = this.last;
      this.isThere = async () => timesIn(await others?.stored()) > before;
      await this.once(() => post(text));
      this.last = undefined;
      this.text.update((typed) => (typed.startsWith(text) ? typed.slice(text.length).trimStart() : typed));
      this.hasArrived(text);
    });
  }
}

/** All that members write, each by the account and what it is about. */
@Service()
export class Writings {
  private readonly authentication = inject(AuthenticationService);
  private readonly injector = inject(EnvironmentInjector);
  private readonly all = new Map<string, Writing>();

  readonly arrivals = new Subject<{ writing: Writing; text: string }>();

  about(thing: string): Writing {
    const place = `${this.authentication.accountID} ${thing}`;
    const writing =
      this.all.get(place) ??
      runInInjectionContext(this.injector, () => new Writing((text) => this.arrivals.next({ writing, text })));
    this.all.set(place, writing);
    return writing;
  }

  /** When nothing is on its way any more. */
  async settled(): Promise<void> {
    const onTheirWay = [...this.all.values()].filter(({ isOnItsWay }) => isOnItsWay());
    await Promise.all(onTheirWay.map(({ answer }) => answer));
  }
}

/**
 * What the signed-in member writes about something: `comment = writing(() => `post ${this.id()}`)`, then `comment().text` and
 * `comment().send(…)`. It outlives its field, and is there again when the member comes back to it, also after the end of a
 * session. What has arrived is told to all who show it, wherever it was sent from.
 */
export function writing(about: () => string, onArrival?: (text: string) => unknown): Signal<Writing> {
  const writings = inject(Writings);
  const current = computed(() => writings.about(about()));
  writings.arrivals
    .pipe(
      filter((arrival) => arrival.writing === current()),
      takeUntilDestroyed(),
    )
    .subscribe(({ text }) => onArrival?.(text));
  return current;
}
