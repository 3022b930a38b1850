/*
 * Runs a show from two collections of documents, 'chat' and 'events'. Entering a live show follows
 * both, while a replay follows only the chat. Changes from the store become lines of the chat or
 * calls on the show, such as asking or closing a question, and what the member does is written
 * back as documents. Both collections share one subscription, through which end() stops them.
 */
import { inject, signal } from '@angular/core';
import { Subscription } from 'rxjs';

import { ActiveShow } from '../../../models/game-show.model';
import { LiveSaleDocument, LiveSaleDocumentChange } from '../../../models/live-sale-document.model';
import { LiveSessionCommentModel } from '../../../models/live-session.model';
import { LiveSocketMessage } from '../../../models/live-socket-message.model';
import { FireStoreLiveSale } from '../../../services/live/fire-store-live-sale';
import { ShowRecording, WatchedShow } from '../show/watched-show';

type Collection = 'chat' | 'events';
type NewDocument = Omit<LiveSaleDocument, 'createdAt' | 'sessionId'>;

/** A show whose news and chat are documents. */
export class DocumentShow extends WatchedShow {
  private readonly store = inject(FireStoreLiveSale);

  readonly lines = signal<readonly LiveSocketMessage[]>([]);
  readonly isChatOpen = signal(true);
  private following = new Subscription();

  protected override enter({ session_id }: ActiveShow): void {
    this.isChatOpen.set(false);
    // Has to come before followEvents, because it creates the new subscription. The other way
    // round, the events would hang on the old one and end() would not stop them.
    this.followChat(session_id);
    this.followEvents(session_id);
  }

  protected override replay({ streamID, episode }: ShowRecording): void {
    this.isChatOpen.set(true);
    this.followChat(streamID);
    if (!episode) this.stay.add(this.lookUp(streamID).subscribe());
  }

  protected override tellOfAnswer(questionID: number): void {
    // The show may have ended while the answer was on its way.
    if (this.streamID()) this.write('events', { event: 'GetAnswer', ans: questionID });
  }

  comment({ username, userPicture, message, user_id }: LiveSessionCommentModel): void {
    // Adds no line itself: the line appears when the store delivers the document to followChat.
    this.write('chat', { userName: username, avatar: userPicture, message, user_id });
  }

  /** Only those who close the show say that they leave. */
  sayGoodbye(): void {
    const { memberID, memberName } = this.authentication;
    this.write('events', { event: 'unjoined', memberId: memberID, description: `${memberName} leave the session` });
  }

  private followChat(streamID: string): void {
    this.lines.set([]);
    this.following = new Subscription();
    this.stay.add(this.following);
    // This note has no userName or message, so chatLine makes no line of it.
    this.write('chat', this.introduction(' joined this show'), streamID);
    const end = this.store.trackChanges({ sessionId: streamID, collection: 'chat' }, (changes) => {
      const added = changes.filter(({ type }) => type === 'added');
      // Any added document opens the chat, even a note that yields no line.
      if (added.length) this.isChatOpen.set(true);
      this.list(added.flatMap(chatLine));
    });
    this.following.add(end);
  }

  /**
   * The first delivery is what was there before the member came. The member's own document brings the second, which goes
   * through that history once: the open question shows, but nobody wins again.
   */
  private followEvents(streamID: string): void {
    const handled = new Set<string>();
    let delivery = 0;
    const end = this.store.trackChanges({ sessionId: streamID, collection: 'events' }, (changes) => {
      delivery++;
      // Nothing goes into handled here, so the second delivery can still take the same documents.
      if (delivery === 1) {
        const { accountID } = this.authentication;
        this.write('events', { event: 'joined', user_id: accountID, ...this.introduction(' has joined') }, streamID);
        return;
      }
      const isHistory = delivery === 2;
      for (const change of changes) {
        // The event is part of the mark: 'a1 PinQuestion' and 'a1 UnPinQuestion' are heard
        // separately, but the same pair only once.
        const id = `${change.key} ${change.document.event}`;
        if (change.type !== 'added' || handled.has(id)) continue;
        handled.add(id);
        this.hear(change, isHistory);
      }
      // Waits for the end of the loop, so that a question which the history also closes is not
      // caught up on.
      if (isHistory && this.show.question.asked()) this.show.question.catchUp();
    });
    this.following.add(end);
  }

  private hear({ key, document }: LiveSaleDocumentChange, isHistory: boolean): void {
    const { question } = this.show;
    switch (document.event) {
      case 'PinQuestion':
        // A result would lie over the options.
        this.show.hideResult();
        // Closes the former question even when the document carries no new one.
        question.close();
        if (document.question) question.ask(document.question);
        break;
      case 'UnPinQuestion':
        if (document.hide) question.close();
        break;
      case 'announcement':
        if (document.announcement && !isHistory) this.show.announce(document.announcement);
        break;
      case 'sessionend':
        // An old end in the history would otherwise close the show for a member who has just come.
        if (!isHistory) this.end();
        break;
      case 'joined':
        this.list(joinLine(key, document, this.authentication.accountID));
        break;
      // 'GetAnswer' and 'unjoined', which this class writes itself, end up here and change
      // nothing.
      default:
    }
  }

  protected override end(): void {
    super.end();
    this.following.unsubscribe();
    this.lines.set([]);
  }

  private list(added: LiveSocketMessage[]): void {
    // Lines already listed keep their place, and a new one with the same _id is dropped.
    const known = new Set(this.lines().map(({ _id }) => _id));
    const fresh = added.filter(({ _id }) => !known.has(_id));
    if (fresh.length) this.lines.update((lines) => [...lines, ...fresh]);
  }

  private introduction(words: string): NewDocument {
    const { memberID, memberName } = this.authentication;
    return { storeId: '', storeName: '', memberId: memberID, description: memberName + words };
  }

  private write(collection: Collection, document: NewDocument, sessionId = this.sessionID()): void {
    const createdAt = String(Date.now());
    this.store.addDocumentWithoutCallback({ sessionId, collection, document: { createdAt, sessionId, ...document } });
  }
}

/** The collection also holds notes of who has come. */
function chatLine({ key, document }: LiveSaleDocumentChange): LiveSocketMessage[] {
  const { userName, message, avatar, user_id = 0, sessionId = '' } = document;
  // The empty array adds no line, as followChat flattens the results.
  if (!userName || !message) return [];
  const sender = { username: userName, socket_user_id: String(user_id), stream_id: sessionId };
  return [{ _id: key, doc_id: key, event: 'chat', ...sender, data: { message, userPicture: avatar } }];
}

/** One line for each member, however often they come. */
function joinLine(key: string, document: LiveSaleDocument, ownID: number): LiveSocketMessage[] {
  const { memberId, user_id = 0, description, sessionId = '' } = document;
  // The member's own arrival is not listed.
  if (user_id === ownID) return [];
  const sender = { username: '', socket_user_id: String(user_id), stream_id: sessionId };
  // The _id names the member and not the document, so list() drops a later arrival of the same
  // member.
  return [{ _id: `joined ${memberId}`, doc_id: key, event: 'join', ...sender, data: { description } }];
}
