import type { PostModel } from './post.model';

export interface PlayList {
  id: number;
  name: string;
}

export interface PlayListItem {
  playlist_id: number;
  post: PostModel | null;
}

/** The request of all operations on playlists. */
export interface MyPlayListModel {
  memeber_id: number;
  playlist_id?: number;
  postID?: string;
  /** At most 20 characters. */
  name?: string;
}
