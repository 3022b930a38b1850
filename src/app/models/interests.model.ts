/** A category that a member can be interested in. */
export interface InterestCategory {
  id: number;
  name: string;
  icon: string;
}

/** A choice on the second or third level. */
export interface InterestOption extends InterestCategory {
  /** The name of the level, for the heading above the list. */
  groupName: string;
}

/** A channel that fits an interest. */
export interface InterestChannel {
  id: number;
  name: string;
  description: string;
  category: string;
  logo: string | null;
  banner: string | null;
  numOfSubscribers: number;
  numOfVideos: number;
  isSubscribed: boolean;
}

/** A channel found by a keyword. */
export interface FoundChannel {
  id: number;
  name: string;
  /** 1 for a community, 2 for a store. */
  communityTypeID: 1 | 2;
  established: string;
  category: string;
  address: string;
  emailAddress: string;
  website: string;
  logo: string;
  banner: string;
  numOfSubscribers: number;
  numOfVideos: number;
  numOfPosts: number;
  subscriptionStatusID: number;
  subscriptionApprovalRequired: boolean;
  isSubscribed: boolean;
  countryName: string;
  cityName: string;
}
