/*
 * Inserts empty posts into a copy of a timeline, where the type alone tells which section belongs
 * there.
 */
import type { PostModel, PostType } from '../../src/app/models/post.model.ts';

function marker(postType: PostType, at: number): PostModel {
  return {
    id: `${postType}-${at}`,
    postType,
    title: '',
    text: '',
    dateCreated: new Date().toISOString(),
    numOfViews: 0,
    likesCount: 0,
    commentsCount: 0,
    isLiked: false,
    isFavourite: false,
    isDonationRequire: false,
    authorID: 0,
    authorName: '',
    authorImage: '',
    createdByUserID: 0,
  };
}

/** Puts the sections of a screen into its timeline, by their places. */
export function withSections(timeline: PostModel[], sections: Record<number, PostType>): PostModel[] {
  const rows = [...timeline];
  // Number keys come in ascending order, so each place is the final one: A, B, C with sections at
  // 1 and 3 becomes A, section, B, section, C.
  for (const [at, section] of Object.entries(sections)) rows.splice(Number(at), 0, marker(section, Number(at)));
  return rows;
}
