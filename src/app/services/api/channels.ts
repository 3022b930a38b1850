import { ChannelModel, ChannelSubscription, ChannelType } from '../../models/channel.model';
import { PostFilter, PostModel } from '../../models/post.model';
import { neverTwice, path, RestClient } from '../rest-client';

/** Pages start at 1; a country is the member's region. */
export const channelOperations = ({ authorised }: RestClient) => ({
  GetChannelByID: (id: number, memberID: number) =>
    authorised.get<ChannelModel>(path`Member/GetChannelByID/${id}/${memberID}`),
  getChannelPostsByType: (
    channelID: number,
    type: PostFilter,
    memberID: number,
    communityTypeID: ChannelType,
    pageNumber: number,
  ) =>
    authorised.get<PostModel[]>(
      path`Channel/GetChannelPostsByType/${channelID}/${type}/${memberID}/${communityTypeID}/${pageNumber}`,
    ),
  GetStorePostsByType: (
    channelID: number,
    type: PostFilter,
    memberID: number,
    communityTypeID: ChannelType,
    pageNumber: number,
  ) =>
    authorised.get<PostModel[]>(
      path`Channel/GetStorePostsByType/${channelID}/${type}/${memberID}/${communityTypeID}/${pageNumber}`,
    ),
  subscribeChannel: (body: ChannelSubscription) => authorised.post(path`Member/SubscribeChannel`, body, neverTwice),
  unSubscribeChannel: (body: ChannelSubscription) => authorised.post(path`Member/UnSubscribeChannel`, body),
  CancelPendingApproval: (body: ChannelSubscription) => authorised.post(path`Member/CancelPendingApproval`, body),
  /** `communityID` is a channel type, not a channel. */
  getMemberSubscribedChannels: (id: number, communityID: ChannelType) =>
    authorised.get<ChannelModel[]>(path`Member/GetMemberSubscribedChannels/${id}/${communityID}`),
  GetSuggesstedCommunities: (memberID: number, regionID: number, typeID: ChannelType) =>
    authorised.get<ChannelModel[]>(path`Member/GetSuggesstedCommunities/${memberID}/${regionID}/${typeID}`),
  GetUnsubscribedCommunities: (memberid: number, page: number, countryid: number, communityTypeID: ChannelType) =>
    authorised.get<ChannelModel[]>(
      path`Member/GetUnsubscribedCommunities/${memberid}/${page}/${countryid}/${communityTypeID}`,
    ),
  GetTopChannels: (memberId: number, countryId: number, channelTypeId: ChannelType) =>
    authorised.get<ChannelModel[]>(path`Home/GetTopChannels/${memberId}/${countryId}/${channelTypeId}`),
  GetAllSubscribersByChannelIDService: (orgID: number) =>
    authorised.get<unknown[]>(path`Channel/GetAllSubscribersByChannelID/${orgID}`),
  GetChannelInfo: (id: number, memberID: number) =>
    authorised.get<ChannelModel>(path`Channel/GetChannelInfo/${id}/${memberID}`),
  GetPostsByChannelID: (channelID: number) => authorised.get<PostModel[]>(path`Post/GetPostsByChannelID/${channelID}`),
});
