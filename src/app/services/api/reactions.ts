import {
  FavoriteContent,
  MemberBlockedContent,
  MemberComplain,
  MemberMessage,
  SupportQuery,
} from '../../models/post-reaction.model';
import { neverTwice, path, RestClient } from '../rest-client';

export const reactionOperations = ({ authorised }: RestClient) => ({
  SaveFavoriteContent: (body: FavoriteContent) => authorised.post(path`Member/SaveFavoriteContent`, body),
  RemoveFavoriteContent: (body: FavoriteContent) => authorised.post(path`Member/RemoveFavoriteContent`, body),
  /** The answer is the `status` inside `data`: "success" when the post is a favourite. */
  GetIsPostFavourite: (memberid: number, postid: string) =>
    authorised.get<{ status: string } | null>(path`Member/GetIsPostFavourite/${memberid}/${postid}`),
  SaveMemberComplain: (body: MemberComplain) => authorised.post(path`Member/SaveMemberComplain`, body, neverTwice),
  SaveMemberMessage: (body: MemberMessage) => authorised.post(path`Member/SaveMemberMessage`, body, neverTwice),
  RegisterComplain: (body: SupportQuery) => authorised.post(path`Common/RegisterComplain`, body, neverTwice),
  MemberBlockedContent: (body: Required<MemberBlockedContent>) =>
    authorised.post(path`Member/MemberBlockedContent`, body),
  DeleteMemberBlockedContent: (body: MemberBlockedContent) =>
    authorised.post(path`Member/DeleteMemberBlockedContent`, body),
});
