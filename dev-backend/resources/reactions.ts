/*
 * Answers the calls with which a member keeps favourites, reports or mutes content, and writes to
 * a channel or to support. The handlers hold no state of their own. Favourites are member ids in
 * the `favouriteOf` of a post, reports and mutes go to `hidden.ts`, and messages leave through
 * `send`.
 */
import type {
  FavoriteContent,
  MemberBlockedContent,
  MemberComplain,
  MemberMessage,
  SupportQuery,
} from '../../src/app/models/post-reaction.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { sentByMember } from '../sent-by-member.ts';
import { findChannel } from '../world/channels.ts';
import { mute, report, unmute } from '../world/hidden.ts';
import { send } from '../world/outbox.ts';
import { findPost } from '../world/posts.ts';

export const reactions = [
  sentByMember('POST Member/SaveFavoriteContent', ({ contentID, memberID }: FavoriteContent) => {
    // An unknown post gets a refusal here, because there is nothing to which the favourite could
    // be attached.
    const post = findPost(contentID);
    post?.favouriteOf.add(memberID);
    return post ? success() : refusal('This post is not there any more.');
  }),
  sentByMember('POST Member/RemoveFavoriteContent', ({ contentID, memberID }: FavoriteContent) => {
    // Removing succeeds even when the post is gone, since the member then has no favourite there
    // either.
    findPost(contentID)?.favouriteOf.delete(memberID);
    return success();
  }),
  operation('GET Member/GetIsPostFavourite/:memberID/:postid', ({ params }) => {
    // Path parameters are strings, so the id becomes a number before the lookup. The answer is the
    // inner `status`: a post that is unknown or not a favourite gives 'error' within a successful
    // reply.
    const isFavourite = findPost(params.postid)?.favouriteOf.has(Number(params.memberID));
    return success({ status: isFavourite ? 'success' : 'error' });
  }),
  sentByMember('POST Member/SaveMemberComplain', (body: MemberComplain) => {
    report(body.memberID, body.contentID);
    send({
      to: 'safety@lumavo.example',
      about: `Report: ${body.contentType} ${body.contentID}`,
      text: body.comment,
      link: body.postUrl,
    });
    return success(null, 'Thank you. We will look into it.');
  }),
  sentByMember('POST Member/SaveMemberMessage', ({ channelID, subject, details }: MemberMessage) => {
    const channel = findChannel(channelID);
    if (!channel) return refusal('This channel is not there any more.');
    send({ to: channel.record.emailAddress, about: subject, text: details });
    return success(null, 'Your message has been sent.');
  }),
  sentByMember('POST Common/RegisterComplain', ({ subject, details }: SupportQuery) => {
    send({ to: 'support@lumavo.example', about: subject, text: details });
    return success(null, 'Your message has been sent.');
  }),
  sentByMember('POST Member/MemberBlockedContent', (body: MemberBlockedContent) => {
    mute(body);
    return success();
  }),
  sentByMember('POST Member/DeleteMemberBlockedContent', (body: MemberBlockedContent) => {
    unmute(body);
    return success();
  }),
];
