/*
 * Keeps the members' playlists in memory and lets the app list, fill and delete them. A playlist
 * holds just the ids of its posts; the posts are looked up at each request, so they show their
 * present state. Changes to a playlist and reads of its items go through one lookup that needs
 * both the playlist id and the member id to match. A few playlists for the ready-made member are
 * there from the start.
 */
import type { MyPlayListModel } from '../../src/app/models/playlist.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { sentByMember } from '../sent-by-member.ts';
import type { Account } from '../world/accounts.ts';
import { findPost, posts, seen } from '../world/posts.ts';
import { settledMember } from '../world/ready-made.ts';

/**
 * The fields are fixed once a playlist is made, but the set of posts can still change.
 */
interface Playlist {
  readonly id: number;
  readonly name: string;
  /**
   * The owner. It has to match along with the id before the playlist is found for a change.
   */
  readonly memberID: number;
  /** The posts in the playlist, the latest first. */
  readonly postIDs: Set<string>;
}

let lastPlaylist = 860_000;
/**
 * The set drops repeated ids, so a post is in a playlist once at most.
 */
const newPlaylist = (memberID: number, name: string, postIDs: string[] = []): Playlist => ({
  id: ++lastPlaylist,
  name,
  memberID,
  postIDs: new Set(postIDs),
});

/**
 * The ids of posts with a video, collected once when the module loads.
 */
const films = posts.flatMap(({ record }) => (record.video ? [record.id] : []));
/**
 * The slices give the first playlist films 0 to 2, the second films 5 to 9, and the third none.
 * The variable can be reassigned because deleting replaces the whole list.
 */
let all: Playlist[] = ['Watch with tea', 'Late night concerts', 'Empty so far'].map((name, at) =>
  newPlaylist(settledMember.user.memberInfo.id, name, at < 2 ? films.slice(at * 5, at * 7 + 3) : []),
);

/**
 * Ids may come as text from the path or as numbers from a body, so they are converted. A missing
 * id becomes NaN and finds nothing, and another member's playlist looks just like a missing one.
 */
const own = (id: number | string | undefined, memberID: number) =>
  all.find((playlist) => playlist.id === Number(id) && playlist.memberID === memberID);
const unknown = refusal('This playlist is not there any more.');

function items(playlistID: string, { user }: Account) {
  const playlist = own(playlistID, user.memberInfo.id);
  if (!playlist) return unknown;
  return success(
    [...playlist.postIDs].map((postID) => {
      // A post that can't be found keeps its place in the reply, with null instead of the post.
      const post = findPost(postID);
      return { playlist_id: playlist.id, post: post ? seen(post, user.memberInfo.id) : null };
    }),
  );
}

export const playlists = [
  operation('GET Member/GetMemberPlayLists/:memberID/', ({ params }) =>
    success(all.filter(({ memberID }) => memberID === Number(params.memberID)).map(({ id, name }) => ({ id, name }))),
  ),
  operation('GET Member/GetMemberPlayListCollectionPostWise/:memberID/:playlistid', ({ params, account }) =>
    items(params.playlistid, account),
  ),
  operation('GET Member/GetMemberPlayListItems/:memberID/:playlistid/', ({ params, account }) =>
    items(params.playlistid, account),
  ),
  sentByMember('POST Member/SaveMemberPlayList', ({ memeber_id, name = '' }: MyPlayListModel) => {
    // Spaces alone don't count as a name, but the length includes spaces at the ends: 20
    // characters pass, 21 don't.
    if (!name.trim() || name.length > 20) return refusal('A name has 1 to 20 characters.');
    all.push(newPlaylist(memeber_id, name));
    return success(null, 'Your playlist has been created.');
  }),
  sentByMember('POST Member/SaveMemberPlayListItem', ({ memeber_id, playlist_id, postID = '' }: MyPlayListModel) => {
    const playlist = own(playlist_id, memeber_id);
    if (!playlist) return unknown;
    if (!findPost(postID)) return refusal('This video is not there any more.');
    // The set would ignore a repeated id silently, and the member would read that the video was
    // added. This check gives the right message.
    if (playlist.postIDs.has(postID)) return refusal(`This video is already in “${playlist.name}”.`);
    playlist.postIDs.add(postID);
    return success(null, `Added to “${playlist.name}”.`);
  }),
  sentByMember('POST Member/RemoveItemFromPlaylist', ({ memeber_id, playlist_id, postID = '' }: MyPlayListModel) => {
    // Succeeds even if the playlist or the post is not found; nothing changes then.
    own(playlist_id, memeber_id)?.postIDs.delete(postID);
    return success();
  }),
  sentByMember('POST Member/DeleteFromPlaylist', ({ memeber_id, playlist_id }: MyPlayListModel) => {
    // If own finds nothing, no playlist equals undefined and all of them stay. The old list
    // remains in place until the filter is done, so each lookup inside it sees the full list.
    all = all.filter((playlist) => playlist !== own(playlist_id, memeber_id));
    return success();
  }),
];
