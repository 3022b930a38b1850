/*
 * Answers the requests about channels: their details, their posts, subscriptions and suggestions.
 * Channels are shown as the sender sees them, through channelFor, and posts through postsFor, so
 * the same request can differ between accounts. Lists are filtered first and cut into pages
 * afterwards; otherwise pages would come out short. Subscribing and leaving change the shared
 * channels, which later requests read.
 */
import {
  type ChannelModel,
  type ChannelSubscription,
  ChannelType,
  type SuggestedChannel,
} from '../../src/app/models/channel.model.ts';
import type { PostModel } from '../../src/app/models/post.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { pageOf } from '../paging.ts';
import { sentByMember } from '../sent-by-member.ts';
import type { Account } from '../world/accounts.ts';
import { channelFor } from '../world/channel-for.ts';
import { channels as all, findChannel, subscribe, unsubscribe } from '../world/channels.ts';
import { people, pick } from '../world/people.ts';
import { isAbout, posts, postsFor } from '../world/posts.ts';
import { withSections } from '../world/sections.ts';

/**
 * One reply object shared by the operations that can't find a channel, so it must not be changed.
 */
const unknown = refusal('This channel is not there any more.');

/**
 * Two routes ask for the same detail, and both end here.
 */
function detail(id: string, account: Account) {
  const channel = findChannel(id);
  return channel ? success(channelFor(channel, account)) : unknown;
}

/**
 * Filtering and mapping build a new array, so GetTopChannels can sort the result without
 * disturbing the shared list.
 */
function ofType(typeID: string, account: Account): ChannelModel[] {
  return all
    .filter(({ record }) => record.communityTypeID === Number(typeID))
    .map((channel) => channelFor(channel, account));
}

/**
 * Leaves out channels that the member follows or has blocked. This needs the member's view of the
 * channel, so it runs after ofType.
 */
const toDiscover = (typeID: string, account: Account) =>
  ofType(typeID, account).filter(({ isSubscribed, blockedChannelID }) => !isSubscribed && !blockedChannelID);

/**
 * This model writes the type's key in lower case, so it is renamed and the original key left out.
 */
const suggested = ({ communityTypeID, ...channel }: ChannelModel): SuggestedChannel => ({
  ...channel,
  communitytypeid: communityTypeID,
});

/**
 * The posts are narrowed to the channel's author before they are prepared for the account. An id
 * that matches no author gives an empty list.
 */
function published(channelID: string, account: Account): PostModel[] {
  return postsFor(
    account,
    posts.filter(({ record }) => record.authorID === Number(channelID)),
  );
}

/** The live tab and the video tab of a store both request "LiveSale". */
const isOnTab = (post: PostModel, type: string, typeID: number) =>
  isAbout(post, type) || (type === 'LiveSale' && typeID === ChannelType.store && !!post.video);

/** On the page of a community, the app expects live sessions with another type than in the timelines. */
const asCommunityPost = (post: PostModel): PostModel =>
  post.liveSession ? { ...post, postType: 'LiveSession' } : post;

/**
 * Marks posts with a product as "MoreProduct", whatever type they had before.
 */
const asStorePost = (post: PostModel): PostModel => (post.product ? { ...post, postType: 'MoreProduct' } : post);

/**
 * Also serves for cancelling a pending approval, which ends in the same unsubscribe.
 */
function leave({ channelID }: ChannelSubscription, account: Account) {
  const channel = findChannel(channelID);
  if (channel) unsubscribe(channel, account);
  return channel ? success() : unknown;
}

export const channels = [
  operation('GET Member/GetChannelByID/:id/:memberID', ({ params, account }) => detail(params.id, account)),
  operation('GET Channel/GetChannelInfo/:id/:memberID', ({ params, account }) => detail(params.id, account)),
  operation(
    'GET Channel/GetChannelPostsByType/:channelID/:type/:memberID/:communityTypeID/:pageNumber',
    ({ params, account }) => {
      const typeID = Number(params.communityTypeID);
      const rows = published(params.channelID, account).filter((post) => isOnTab(post, params.type, typeID));
      // Five posts a page: page 2 holds the rows 5 to 9, counted from 0.
      const page = pageOf(rows, params.pageNumber, 5);
      // The type is changed last, so that the filter above still sees the original one.
      return success(typeID === ChannelType.community ? page.map(asCommunityPost) : page);
    },
  ),
  operation(
    'GET Channel/GetStorePostsByType/:channelID/:type/:memberID/:communityTypeID/:pageNumber',
    ({ params, account }) => {
      // Here the type is changed before the filter, because a product post must already be
      // "MoreProduct" to pass the list of types.
      const rows = published(params.channelID, account)
        .map(asStorePost)
        .filter((post) => ['Image', 'Text', 'LiveSale', 'MoreProduct'].includes(post.postType))
        .filter((post) => isAbout(post, params.type));
      // The sections go in before the page is cut, so their positions 0 and 1 count from the start
      // of the whole list and not of each page.
      return success(pageOf(withSections(rows, { 0: 'BestSellingProduct', 1: 'NewAtStore' }), params.pageNumber, 7));
    },
  ),
  operation('GET Post/GetPostsByChannelID/:channelID', ({ params, account }) =>
    success(published(params.channelID, account)),
  ),

  sentByMember('POST Member/SubscribeChannel', ({ channelID }: ChannelSubscription, account) => {
    // The channel is looked up first; an unknown one changes nothing and gets the refusal.
    const channel = findChannel(channelID);
    if (channel) subscribe(channel, account);
    return channel ? success() : unknown;
  }),
  sentByMember('POST Member/UnSubscribeChannel', leave),
  sentByMember('POST Member/CancelPendingApproval', leave),

  operation('GET Member/GetMemberSubscribedChannels/:memberID/:communityTypeID', ({ params, account }) =>
    success(ofType(params.communityTypeID, account).filter(({ isSubscribed }) => isSubscribed)),
  ),
  operation('GET Member/GetSuggesstedCommunities/:memberID/:regionID/:typeID', ({ params, account }) =>
    success(toDiscover(params.typeID, account).slice(0, 8)),
  ),
  operation(
    'GET Member/GetUnsubscribedCommunities/:memberID/:page/:countryid/:communityTypeID',
    ({ params, account }) =>
      success(pageOf(toDiscover(params.communityTypeID, account), params.page, 6).map(suggested)),
  ),
  operation('GET Home/GetTopChannels/:memberID/:countryId/:channelTypeId', ({ params, account }) =>
    success(
      ofType(params.channelTypeId, account)
        .sort((one, other) => other.numOfSubscribers - one.numOfSubscribers)
        .slice(0, 6),
    ),
  ),
  operation('GET Channel/GetAllSubscribersByChannelID/:orgID', ({ params }) => {
    // An unknown channel falls back to no followers and no subscribers, which gives an empty list
    // and no refusal.
    const { followers = 0, subscribers } = findChannel(params.orgID) ?? {};
    // The length is the fixed number of followers plus the accounts that subscribed: 3 and 2 give
    // 5 entries. The names are picked by position and are not those of the subscribed accounts.
    return success(
      Array.from({ length: followers + (subscribers?.size ?? 0) }, (_, at) => ({ name: pick(people, at).name })),
    );
  }),
];
