/*
 * Holds the questions and answers about products in one list, filled while loading and extended by
 * ask. Questions are stored under the main product, so both questionsAbout and ask turn a variant
 * into its parent first. The main products get 2, 0, 14 and 1 questions in turn, which covers
 * none, few and many.
 */
import type { ProductQAndA } from '../../src/app/models/product.model.ts';
import { fromNow, people, pick } from './people.ts';
import { type Product, products } from './products.ts';

/**
 * An empty answer stands for a question that nobody has answered yet.
 */
const texts: [question: string, answer: string][] = [
  ['Does it come with a warranty?', 'Yes, for one year.'],
  ['Is the colour the same as in the picture?', 'It is a little darker in daylight.'],
  ['How long does the delivery to Multan take?', 'Three to four days.'],
  ['Kya yeh asli hai?', 'Jee haan, 100%.'],
  ['Could you pack it as a present, with a card that says “Happy birthday, Ammi” on the front?', ''],
  ['Can I return it if it does not fit?', 'Within two weeks, unused and in its box.'],
  ['When will the sold-out sizes be back?', ''],
];

type Question = Required<ProductQAndA>;

/** Newest first. */
const questions: Question[] = products
  .filter(({ parentID }) => !parentID)
  .flatMap((product, at) => Array.from({ length: [2, 0, 14, 1][at % 4] ?? 0 }, (_, number) => seed(product, number)));

/**
 * The gaps grow with the square of the number: questions 0, 1 and 2 are 7, 18 and 51 hours old,
 * which keeps the newest of a product first.
 */
function seed({ id, communityID }: Product, number: number): Question {
  const { memberID, name } = pick(people, id + number);
  const [question, answer] = pick(texts, id + number);
  // An unanswered question also gets an empty `answer_given_in`, since `&&` passes the empty
  // answer on.
  return {
    member_id: memberID,
    channel_id: communityID,
    product_id: id,
    question,
    answer,
    is_active: true,
    is_deleted: false,
    answer_given_in: answer && `${number + 2} hours`,
    date_created: fromNow(-7 - number * number * 11),
    member_name: name,
  };
}

/** A variant has the same questions as its product. */
export function questionsAbout({ id, parentID }: Product): Question[] {
  // A parent of 0 or none means that this is the main product itself.
  return questions.filter(({ product_id }) => product_id === (parentID || id));
}

export function ask({ id, parentID, communityID }: Product, member_id: number, member_name: string, question: string) {
  questions.unshift({
    member_id,
    member_name,
    question,
    channel_id: communityID,
    product_id: parentID || id,
    answer: '',
    is_active: true,
    is_deleted: false,
    answer_given_in: '',
    date_created: new Date().toISOString(),
  });
}
