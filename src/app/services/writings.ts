import { computed, EnvironmentInjector, inject, runInInjectionContext, Service, Signal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, Subject } from 'rxjs';

import { AuthenticationService } from './authentication.service';
import { MemberSession } from './member-session';
import { oneAtATime } from './one-at-a-time';
import { sentOnce } from './sent-once';

/**
 * Milliseconds. Before a text is sent, the app finds out how often the same text is there already, but waits no longer than this.
 */
const PATIENCE = 3000;

/** The other texts of this kind, to find out whether a text has arrived. */
interface OtherTexts {
  /** The texts on the page. Undefined if some may be missing, since they are being loaded or have failed. */
  readonly shown: readonly string[] | undefined;
  readonly stored: () => Promise<readonly string[]>;
}

/** What a member writes about one thing, such as a comment on a post. It exists until it has arrived. */
class Writing {
  /** The text in the field. It stays there while it is being sent, and the member can go on typing. */
  readonly text = signal('');
  private readonly sending = oneAtATime();
  private readonly session = inject(MemberSession);
  readonly isOnItsWay = this.sending.running;
  /** Resolves when the last text was answered. */
  answer = Promise.resolve();

  /** The text that was sent last, and how often the same text was there before. */
  private last?: { readonly text: string; readonly before: number } | undefined;
  private isThere = () => Promise.resolve(false);
  private readonly once = sentOnce(() => this.isThere());

  constructor(private readonly hasArrived: (text: string) => void) {}

  /** Sends the text. If there is no answer, it is looked for among the `others`. If it is there, it is not sent again. */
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

/** All texts that members are writing, by the account and by what they are about. */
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

  /** Resolves when no text is being sent any more. */
  async settled(): Promise<void> {
    const onTheirWay = [...this.all.values()].filter(({ isOnItsWay }) => isOnItsWay());
    await Promise.all(onTheirWay.map(({ answer }) => answer));
  }
}

/**
 * What the signed-in member writes about something: `comment = writing(() => `post ${this.id()}`)`, then `comment().text` and
 * `comment().send(…)`. The text stays when the member leaves the page, and also after the end of the session. `onArrival` runs
 * when a text has arrived, even if it was sent from another page.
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
