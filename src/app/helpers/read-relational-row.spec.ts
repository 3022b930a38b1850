/*
 * Checks how a row and the JSON text in it become one post, whose live sale is on or off at a
 * given moment.
 */
import { RelationalPostRow } from '../models/post.model';
import { readRelationalRow } from './read-relational-row';

/**
 * A string goes in as the raw JSON text, so that a broken one can be tried; other values are
 * turned into JSON first.
 */
const row = (json: unknown): RelationalPostRow => ({
  id: 700001,
  json: typeof json === 'string' ? json : JSON.stringify(json),
  isLiked: true,
  likesCount: 8,
  postIdentifier: 'stream',
});

describe('a relational row', () => {
  it('brings the post with the likes of the row, which are newer than its text', () => {
    const { postmodel } = readRelationalRow(row({ title: 'New season', isLiked: false, likesCount: 7 }));

    expect(postmodel).toMatchObject({ title: 'New season', isLiked: true, likesCount: 8 });
  });

  it.each([
    { now: '2027-03-01T17:59:59Z', isStarted: false, why: 'a second too early' },
    { now: '2027-03-01T18:00:00Z', isStarted: true, why: 'the first minute counts' },
    { now: '2027-03-01T19:00:59Z', isStarted: true, why: 'so does the last one, to its end' },
    { now: '2027-03-01T19:01:00Z', isStarted: false, why: 'a minute after the end' },
  ])('tells at $now whether its live sale is on: $why', ({ now, isStarted }) => {
    // The moment is cut to its minute before it is compared: 19:00:59 becomes 19:00:00, which
    // still equals the end, while 19:01:00 is past it.
    const liveSale = { startTimeString: '2027-03-01T18:00:00Z', endTimeString: '2027-03-01T19:00:00Z' };

    expect(readRelationalRow(row({ liveSale }), Date.parse(now)).postmodel?.liveSale?.isStarted).toBe(isStarted);
  });

  // `null` is valid JSON but holds no post, so it ends like the texts that can't be parsed.
  it.each(['null', '', '{"title":'])('without a readable post is left without one: %j', (json) => {
    expect(readRelationalRow(row(json)).postmodel).toBeUndefined();
  });
});
