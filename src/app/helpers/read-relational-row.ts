import { PostLiveSale, PostModel, RelationalPostRow } from '../models/post.model';
import { parseJson } from './parse-json';

const minute = 60_000;

/**
 * A row of the relational store has its post as JSON text. This adds the post itself, with the likes, which only the row knows.
 */
export function readRelationalRow<Row extends RelationalPostRow>(row: Row, now = Date.now()): Row {
  const post = parseJson(row.json) as PostModel | undefined;
  if (!post) return { ...row, postmodel: undefined };
  const { isLiked, likesCount } = row;
  const liveSale = post.liveSale && { ...post.liveSale, isStarted: isOn(post.liveSale, now) };
  return { ...row, postmodel: { ...post, isLiked, likesCount, liveSale } };
}

/** The times have no seconds, and the sale is on until its last minute is over. */
function isOn({ startTimeString = '', endTimeString = '' }: PostLiveSale, now: number): boolean {
  const thisMinute = Math.floor(now / minute) * minute;
  return Date.parse(startTimeString) <= thisMinute && thisMinute <= Date.parse(endTimeString);
}
