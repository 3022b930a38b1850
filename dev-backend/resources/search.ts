/*
 * Finds posts by words and suggests titles while the member types. `hits` and `suggestions` do the
 * work, and both compare through `holds`. The paged route narrows the hits by type before it cuts
 * the page, while the member route returns the full list.
 */
import type { PostModel } from '../../src/app/models/post.model.ts';
import { operation, success } from '../operation.ts';
import { pageOf } from '../paging.ts';
import type { Account } from '../world/accounts.ts';
import { channels } from '../world/channels.ts';
import { asSale, isAbout, isWritten, posts, postsFor } from '../world/posts.ts';

/**
 * Ignores case and outer spaces. Blank words match any text, because every string includes the
 * empty one.
 */
const holds = (text: string, words: string) => text.toLowerCase().includes(words.trim().toLowerCase());

/**
 * The fields are joined with spaces into one text, so a phrase may begin in one field and end in
 * the next. The words are tested before `asSale` reshapes the post.
 */
function hits(words: string, account: Account): PostModel[] {
  return postsFor(account)
    .filter(isWritten)
    .filter(({ title, text, tags, category, authorName }) =>
      holds([title, text, tags, category, authorName].join(' '), words),
    )
    .map(asSale);
}

function suggestions(keyword: string): string[] {
  // Channel names come first, so they fill the eight places before post titles do. The set removes
  // names that occur twice.
  const titles = [...channels.map(({ record }) => record.name), ...posts.map(({ record }) => record.title)];
  return [...new Set(titles)].filter((title) => holds(title, keyword)).slice(0, 8);
}

export const search = [
  operation('GET Public/SearchContentsPublic_App/:searchText/:type/:memberID/:page', ({ params, account }) =>
    success(
      pageOf(
        hits(params.searchText, account).filter((post) => isAbout(post, params.type)),
        params.page,
      ),
    ),
  ),
  operation('GET Member/SearchContents/:searchText', ({ params, account }) =>
    success(hits(params.searchText, account)),
  ),
  operation('GET Member/GetSuggestionsForSearch/:keyword', ({ params }) => success(suggestions(params.keyword))),
  operation('GET Public/GetSuggestionsForSearch/:keyword', ({ params }) => success(suggestions(params.keyword))),
];
