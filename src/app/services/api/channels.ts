import { ChannelModel, ChannelSubscription, ChannelType, SuggestedChannel } from '../../models/channel.model';
import { PostFilter, PostModel } from '../../models/post.model';
import { neverTwice, path, RestClient } from '../rest-client';

/** Pages start at 1; a country is the member's region. */
export const channelOperations = (client: RestClient) => ({
  GetChannelByID: (id: number, memberID: number) =>
    client.get<ChannelModel>(path`Member/GetChannelByID/${id}/${memberID}`),
  getChannelPostsByType: (
    channelID: number,
    type: PostFilter,
    memberID: number,
    communityTypeID: ChannelType,
    pageNumber: number,
  ) =>
    client.get<PostModel[]>(
      path`Channel/GetChannelPostsByType/${channelID}/${type}/${memberID}/${communityTypeID}/${pageNumber}`,
    ),
  GetStorePostsByType: (
    channelID: number,
    type: PostFilter,
    memberID: number,
    communityTypeID: ChannelType,
    pageNumber: number,
  ) =>
    client.get<PostModel[]>(
      path`Channel/GetStorePostsByType/${channelID}/${type}/${memberID}/${communityTypeID}/${pageNumber}`,
    ),
  subscribeChannel: (body: ChannelSubscription) => client.post(path`Member/SubscribeChannel`, body, neverTwice),
  unSubscribeChannel: (body: ChannelSubscription) => client.post(path`Member/UnSubscribeChannel`, body, neverTwice),
  CancelPendingApproval: (body: ChannelSubscription) =>
    client.post(path`Member/CancelPendingApproval`, body, neverTwice),
  /** `communityID` is a channel type, not a channel. */
  getMemberSubscribedChannels: (id: number, communityID: ChannelType) =>
    client.get<ChannelModel[]>(path`Member/GetMemberSubscribedChannels/${id}/${communityID}`),
  GetSuggesstedCommunities: (memberID: number, regionID: number, typeID: ChannelType) =>
    client.get<ChannelModel[]>(path`Member/GetSuggesstedCommunities/${memberID}/${regionID}/${typeID}`),
  GetUnsubscribedCommunities: (memberid: number, page: number, countryid: number, communityTypeID: ChannelType) =>
    client.get<SuggestedChannel[] | null>(
      path`Member/GetUnsubscribedCommunities/${memberid}/${page}/${countryid}/${communityTypeID}`,
    ),
  GetTopChannels: (memberId: number, countryId: number, channelTypeId: ChannelType) =>
    client.get<ChannelModel[]>(path`Home/GetTopChannels/${memberId}/${countryId}/${channelTypeId}`),
  GetAllSubscribersByChannelIDService: (orgID: number) =>
    client.get<unknown[] | null>(path`Channel/GetAllSubscribersByChannelID/${orgID}`),
  GetChannelInfo: (id: number, memberID: number) =>
    client.get<ChannelModel>(path`Channel/GetChannelInfo/${id}/${memberID}`),
  GetPostsByChannelID: (channelID: number) => client.get<PostModel[]>(path`Post/GetPostsByChannelID/${channelID}`),
});
