/*
 * Holds the quiz shows, their questions and the state of play in memory. Shows and questions are
 * built at load, with start times relative to that moment. While a show runs, its open question
 * and its participants are kept in maps by the show's id.
 */
import type { QuestionModel } from '../../src/app/models/game-show.model.ts';
import { PAKISTAN } from './countries.ts';
import { media } from './media.ts';
import { fromNow } from './people.ts';

export interface Show {
  /**
   * The stream id is derived from this number, so it has to be unique among the shows.
   */
  readonly id: number;
  /** The region whose members can take part. The shows of Pakistan can be watched everywhere afterwards. */
  readonly regionID: number;
  readonly title: string;
  /** The id of the stream. */
  readonly stream_id: string;
  readonly show_start_time: string;
  readonly banner: string;
}

const show = (id: number, title: string, startsIn: number, picture: string, regionID = PAKISTAN): Show => ({
  id,
  regionID,
  title,
  stream_id: `stream-${id}`,
  show_start_time: fromNow(startsIn),
  banner: media(`posts/${picture}.jpg`),
});

/** The next show, the one on air, and those that are over. */
export const shows: Show[] = [
  show(60_005, 'The big summer final', 1, 'hot-air-balloons'),
  show(60_004, 'Lumavo Quiz Night', -0.25, 'concert'),
  show(60_003, 'Food and festivals', -168, 'breakfast-table'),
  show(60_002, 'Cities by night', -336, 'city-night'),
  show(60_001, 'The very first show', -504, 'mountain-lake'),
];

/** Adds a show that begins in this number of hours. */
export function addShow(title: string, regionID?: number, startsIn = 0): Show {
  // Takes the highest id plus one, so the first show added gets 60006. A missing region falls back
  // to Pakistan through the default of the parameter.
  const added = show(Math.max(...shows.map(({ id }) => id)) + 1, title, startsIn, 'concert', regionID);
  shows.unshift(added);
  return added;
}

/**
 * The options are split at commas, so none may contain one, and the right answer must match its
 * option letter for letter. A prize that is a number means cash; other text names an article.
 */
type Row = [question: string, options: string, right: string, prize: string, picture: string, worth?: number];

const rows: Row[] = [
  [
    'Which planet has the shortest year?',
    'Venus,Mercury,Mars,Neptune',
    'Mercury',
    '5000',
    'categories/electronics.jpg',
  ],
  [
    'How many players of one team are on a cricket field?',
    '9,10,11,12',
    '11',
    'Cricket bat',
    'products/cricket-bat.jpg',
  ],
  ['What is hummus made of?', 'Chickpeas,Lentils,Beans,Potatoes', 'Chickpeas', 'Teapot', 'products/teapot.jpg'],
  ['پاکستان کا قومی پھول کون سا ہے؟', 'گلاب,چنبیلی,کنول,نرگس', 'چنبیلی', '10000', 'categories/garden.jpg'],
  [
    'Which of these inventions is the oldest, if we go by the year in which somebody first made one that worked?',
    'The telephone,The steam engine that drives a train,The light bulb,The bicycle',
    'The steam engine that drives a train',
    'Honour and glory',
    'products/picture-book.jpg',
    0,
  ],
];

/**
 * The default worth applies only where a row leaves it out, so the explicit 0 of 'Honour and
 * glory' stays 0.
 */
export const questions: QuestionModel[] = rows.map(([question, options, right, prize, picture, worth = 1200], at) => {
  // '5000' becomes 5000 and is paid as cash. 'Cricket bat' becomes NaN and then 0, so the prize
  // keeps its name and is worth 1200.
  const cash = Number(prize) || 0;
  // The letters go by place, up to D. A fifth option would get an empty letter.
  return {
    show_question_id: 61_001 + at,
    question,
    options: options
      .split(',')
      .map((text, place) => ({ option: 'ABCD'.charAt(place), text, is_correct: text === right })),
    show_prize: [
      {
        title: cash ? 'Cash' : prize,
        image: media(picture),
        worth_amount: cash || worth,
        is_cash: cash > 0,
        total_units: 1,
      },
    ],
  };
});

interface Asked {
  readonly question: QuestionModel;
  /**
   * The moment at which the question was opened, as an ISO string.
   */
  readonly at: string;
}

/** The open question of each show. */
export const openQuestions = new Map<number, Asked>();

export function askIn(showID: number, question: QuestionModel): void {
  // Replaces the show's previous question, so at most one is open per show, and asking the same
  // one again restarts its time.
  openQuestions.set(showID, { question, at: new Date().toISOString() });
}

// The show on air has its first question open from the start, timed from the moment of loading.
for (const question of questions.slice(0, 1)) askIn(60_004, question);

/** The ids of the accounts that take part in each show. */
export const participants = new Map<number, Set<number>>();
