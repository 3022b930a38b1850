import type { QuestionModel } from '../../src/app/models/game-show.model.ts';
import { media } from './media.ts';
import { fromNow } from './people.ts';

export interface Show {
  readonly id: number;
  readonly title: string;
  /** The stream of its live session. */
  readonly stream_id: string;
  readonly show_start_time: string;
  readonly banner: string;
}

const show = (id: number, title: string, startsIn: number, picture: string): Show => ({
  id,
  title,
  stream_id: `stream-${id}`,
  show_start_time: fromNow(startsIn),
  banner: media(`posts/${picture}.jpg`),
});

/** The next show, the one on air, and those that are over. */
export const shows: Show[] = [
  show(60_005, 'The big summer final', 51, 'hot-air-balloons'),
  show(60_004, 'Lumavo Quiz Night', -0.25, 'concert'),
  show(60_003, 'Food and festivals', -168, 'breakfast-table'),
  show(60_002, 'Cities by night', -336, 'city-night'),
  show(60_001, 'The very first show', -504, 'mountain-lake'),
];

type Row = [question: string, options: string, right: string, prize: string, picture: string];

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
];

export const questions: QuestionModel[] = rows.map(([question, options, right, prize, picture], at) => {
  const cash = Number(prize) || 0;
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
        worth_amount: cash || 1200,
        is_cash: cash > 0,
        total_units: 1,
      },
    ],
  };
});

/** The question that the host of the show on air has asked last. */
export const pinned = { question: questions[0], at: new Date().toISOString() };
