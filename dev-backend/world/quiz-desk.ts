import type { PinCheck, QuestionModel, ShowWinnerModel } from '../../src/app/models/game-show.model.ts';
import type { LiveSaleDocument } from '../../src/app/models/live-sale-document.model.ts';
import { storeDocument } from '../services/documents.ts';
import { findAccount } from './accounts.ts';
import { addShow, askIn, openQuestions, participants, questions, shows } from './game-shows.ts';
import { endSession, findSession, liveSessions, sessionOfShow } from './live-sessions.ts';
import { fullName } from './people.ts';
import { tell } from './speaking.ts';

interface Room {
  /** The id of the stream. */
  readonly room: string;
}

interface NewShow {
  readonly title: string;
  readonly regionID?: number;
}

const findShow = (room: string) => shows.find(({ stream_id }) => stream_id === room);

type News = 'PinQuestion' | 'UnPinQuestion' | 'announcement' | 'sessionend';

/** Stores the news as a document, for screens that follow the show by documents. */
function write(room: string, event: News, written?: object): void {
  const createdAt = String(Date.now());
  const document: LiveSaleDocument = { createdAt, sessionId: room, event, ...written };
  storeDocument(`live-sales/${room}/events`, createdAt, document);
}

async function announce(room: string, event: News, data?: unknown, written?: object) {
  write(room, event, written);
  await tell(room, event, data);
}

// Stores the questions that were asked before the server has started.
for (const { id, stream_id } of shows) {
  const asked = openQuestions.get(id);
  if (asked) write(stream_id, 'PinQuestion', { question: asked.question });
}

/** The message above the chat of each room: HTML in Base64. */
const pinnedMessages = new Map<string, string>();

const pinnedIn = (room: string) => {
  const html_pinned = pinnedMessages.get(room);
  return { pinned_msg: !!html_pinned, ...(html_pinned && { html_pinned }) };
};

/** Who wins a question: an account, "other" for another member, "house" for nobody, or "none" for a message without a name. */
type Winner = number | 'other' | 'house' | 'none';

function nameOf(winner: Winner): Pick<ShowWinnerModel, 'user_id' | 'name'> {
  const account = findAccount(({ user }) => user.id === winner);
  if (account) return { user_id: account.user.id, name: fullName(account.user) };
  const names = { other: 'Sana Malik', house: 'tazomi', none: '' };
  return { user_id: 0, name: typeof winner === 'string' ? names[winner] : '' };
}

function winnerOf({ question, options, show_prize: [prize] }: QuestionModel, winner: Winner): ShowWinnerModel {
  const right = options?.find(({ is_correct }) => is_correct);
  return {
    ...nameOf(winner),
    question,
    answer: right?.text ?? '',
    selected_option: right?.option ?? '',
    answer_given_within_seconds: 7,
    image: prize?.image ?? '',
    title: prize?.title ?? '',
    is_cash: prize?.is_cash ?? false,
    worth_amount: prize?.worth_amount ?? 0,
  };
}

/** The actions of the host of a quiz show. */
export const quizDesk = {
  /** Starts a show for the members of a region, which is Pakistan if missing. */
  startShow: ({ title, regionID }: NewShow) => {
    const session = sessionOfShow(addShow(title, regionID));
    liveSessions.unshift(session);
    return session;
  },
  /** Announces a show that starts in this number of seconds. */
  announceShow: ({ title, regionID, seconds }: NewShow & { seconds: number }) => {
    const show = addShow(title, regionID, seconds / 3600);
    setTimeout(() => liveSessions.unshift(sessionOfShow(show)), seconds * 1000);
    return show;
  },
  endShow: async ({ room }: Room) => {
    const session = findSession(room);
    if (session) endSession(session);
    await announce(room, 'sessionend');
  },
  /** Asks one of the five questions. */
  ask: async ({ room, question: at = 0 }: Room & { question?: number }) => {
    const question = questions[at];
    const show = findShow(room);
    if (!question || !show) return;
    askIn(show.id, question);
    await announce(room, 'PinQuestion', question, { question });
  },
  closeQuestion: async ({ room }: Room) => {
    openQuestions.delete(findShow(room)?.id ?? 0);
    await announce(room, 'UnPinQuestion', undefined, { hide: true });
  },
  /** Closes the question, and names who has won it. */
  announce: async ({ room, winner = 'other' }: Room & { winner?: Winner }) => {
    const id = findShow(room)?.id ?? 0;
    const question = openQuestions.get(id)?.question ?? questions[0];
    openQuestions.delete(id);
    if (!question) return;
    const announcement = winnerOf(question, winner);
    await announce(room, 'announcement', announcement, { announcement });
  },
  /** Shows HTML above the chat. Without `html`, the message there is removed. */
  pinMessage: async ({ room, html = '' }: Room & { html?: string }) => {
    // The app reads each byte as one character. So all others are written as references.
    const plain = html.replace(/[^\0-\xff]/gu, (character) => `&#${character.codePointAt(0)};`);
    pinnedMessages.set(room, btoa(plain));
    await tell(room, 'sticky_msg', pinnedIn(room));
  },
  /** Tells members who have joined late whether a question is open and what is pinned. */
  check: ({ room }: Room) =>
    tell(room, 'check_pin_item', {
      show_ques: openQuestions.has(findShow(room)?.id ?? 0),
      ...pinnedIn(room),
    } satisfies PinCheck),
};

/** The data about a quiz for the page of the desk. */
export function showIn(room: string) {
  const show = findShow(room);
  if (!show) return;
  const present = [...(participants.get(show.id) ?? [])];
  return {
    questions: questions.map(({ question, show_question_id }) => {
      const isOpen = openQuestions.get(show.id)?.question.show_question_id === show_question_id;
      return `${isOpen ? '★ ' : ''}${question}`;
    }),
    participants: present.map((id) => [id, nameOf(id).name] as const),
  };
}
