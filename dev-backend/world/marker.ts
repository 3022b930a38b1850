import type { PostModel, PostType } from '../../src/app/models/post.model.ts';

/** A row that only places a section of the screen in its timeline. */
export function marker(postType: PostType, at = 0): PostModel {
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
