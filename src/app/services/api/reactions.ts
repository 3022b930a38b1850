/*
 * Builds the operations for favourites, reports, messages and blocked content around one
 * RestClient. The writes pass their body on unchanged and differ in the option: `repeatable` where
 * content is saved, removed, blocked or unblocked, `neverTwice` where a report or message is
 * handed in.
 */
import {
  FavoriteContent,
  MemberBlockedContent,
  MemberComplain,
  MemberMessage,
  SupportQuery,
} from '../../models/post-reaction.model';
import { neverTwice, path, repeatable, RestClient } from '../rest-client';

export const reactionOperations = (client: RestClient) => ({
  // Saving and removing are separate operations, so a repeated request asks for the same end
  // state. A single toggle would not allow that.
  SaveFavoriteContent: (body: FavoriteContent) => client.post(path`Member/SaveFavoriteContent`, body, repeatable),
  RemoveFavoriteContent: (body: FavoriteContent) => client.post(path`Member/RemoveFavoriteContent`, body, repeatable),
  /** The answer is the `status` inside `data`: "success" when the post is a favourite. */
  GetIsPostFavourite: (memberid: number, postid: string) =>
    client.get<{ status: string } | null>(path`Member/GetIsPostFavourite/${memberid}/${postid}`),
  SaveMemberComplain: (body: MemberComplain) => client.post(path`Member/SaveMemberComplain`, body, neverTwice),
  SaveMemberMessage: (body: MemberMessage) => client.post(path`Member/SaveMemberMessage`, body, neverTwice),
  RegisterComplain: (body: SupportQuery) => client.post(path`Common/RegisterComplain`, body, neverTwice),
  // `Required` makes callers fill in the optional fields of the model too; lifting the block
  // accepts them missing.
  MemberBlockedContent: (body: Required<MemberBlockedContent>) =>
    client.post(path`Member/MemberBlockedContent`, body, repeatable),
  DeleteMemberBlockedContent: (body: MemberBlockedContent) =>
    client.post(path`Member/DeleteMemberBlockedContent`, body, repeatable),
});
