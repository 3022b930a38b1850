import { PostLiveSale, PostModel, RelationalPostRow } from '../models/post.model';
import { parseJson } from './parse-json';

const minute = 60_000;

/** The row with the post that it carries as text, and with what only the row knows of it put into the post. */
export function readRelationalRow<Row extends RelationalPostRow>(row: Row, now = Date.now()): Row {
  const post = parseJson(row.json) as PostModel | undefined;
  if (!post) return { ...row, postmodel: undefined };
  const { isLiked, likesCount } = row;
  const liveSale = post.liveSale && { ...post.liveSale, isStarted: isOn(post.liveSale, now) };
  return { ...row, postmodel: { ...post, isLiked, likesCount, liveSale } };
}

/** The times are minutes, and the last one still counts. */
function isOn({ startTimeString = '', endTimeString = '' }: PostLiveSale, now: number): boolean {
  const thisMinute = Math.floor(now / minute) * minute;
  return Date.parse(startTimeString) <= thisMinute && thisMinute <= Date.parse(endTimeString);
}
