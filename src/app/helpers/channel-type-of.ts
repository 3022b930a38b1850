import { ChannelType } from '../models/channel.model';
import { PostModel } from '../models/post.model';

/** The type of the channel that published a post. The back end spells its name in three ways. */
export function channelTypeOf(
  post: Pick<PostModel, 'communityTypeId' | 'communityTypeID' | 'communitytypeid'>,
): ChannelType | undefined {
  return post.communityTypeId ?? post.communityTypeID ?? post.communitytypeid;
}

/** Reads the type from an address: 2 is a store. */
export function channelTypeIn(parameter: unknown): ChannelType {
  return Number(parameter) === 2 ? ChannelType.store : ChannelType.community;
}
