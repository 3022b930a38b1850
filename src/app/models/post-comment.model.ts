export interface PostCommentModel {
  commentText: string;
  /** The writer's name. */
  commentedBy: string;
  memberID: number;
  postID: string | number;
  /** Set by the back end. */
  dateCreated?: string | null;
}

/** A comment on one picture of a gallery. */
export interface ImageComment extends PostCommentModel {
  imageIdentifier: string;
}
