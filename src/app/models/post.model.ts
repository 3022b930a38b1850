import type { ChannelType } from './channel.model';
import type { EventModel } from './event.model';
import type { LiveSessionModel } from './live-session.model';
import type { PostVideo } from './post-video.model';
import type { ProductModel } from './product.model';

/** These types are no posts: they mark the place of a section in a timeline. */
const sections = [
  'Ad1',
  'LumavoLive',
  'PinPost',
  'Trending',
  'BestSellingProduct',
  'RandomProduct',
  'NewAtStore',
  'Polling',
  'Categories',
  'MarketLive',
  'TopStores',
] as const;

export const isSection = (type: PostType) => sections.some((section) => section === type);

export type PostType =
  | 'Image'
  | 'Video'
  | 'Text'
  | 'Announcement'
  | 'Event'
  | 'Jobs'
  | 'LiveSaleSchedule'
  | 'LiveSale'
  | 'LiveSession'
  | 'PromotionalProduct'
  | 'MoreProduct'
  | (typeof sections)[number];

/** What a timeline can be narrowed to. */
export type PostFilter = 'All' | 'Video' | 'Image' | 'Text' | 'Event' | 'Jobs' | 'Announcement' | 'LiveSale';

export interface ImageModel {
  url: string;
  /** The likes and comments of one picture in a gallery belong to this id. */
  imageIdentifier: string;
  /** Drawn over the picture. */
  overlayMessage?: string | null;
  isLiked?: boolean;
  likesCount?: number;
  commentsCount?: number;
}

export interface PostJob {
  companyName: string;
  companyEmail: string;
  comapnyPhone: string;
  companyWebsite: string;
  image: string;
  imageIdentifier: string;
  jobCityName: string;
  jobIndustryName: string;
  jobCategoryName: string;
  jobTypeName: string;
  jobExperience: string | number;
  salaryFrom: string | number;
  salaryTo: string | number;
}

/** One labelled detail of an announcement, shown when it has a label. */
export interface AnnouncementDetail {
  label: string;
  datetime: string;
  address: string;
  latitude: number;
  longitude: number;
}

/** A notice such as a birth or a death. */
export interface AnnouncementModel {
  authorID: number;
  text: string;
  image: string;
  name: string;
  gender: string;
  relation: string;
  birth_date?: string | null;
  death_date?: string | null;
  isSupportEnabled: boolean;
  /** The support goal. */
  amount: number | string;
  field1?: AnnouncementDetail | null;
  field2?: AnnouncementDetail | null;
  field3?: AnnouncementDetail | null;
  field4?: AnnouncementDetail | null;
  field5?: AnnouncementDetail | null;
  field6?: AnnouncementDetail | null;
}

/** An announced live sale. */
export interface PostLiveSale {
  title: string;
  startTime: string;
  endTime: string;
  /** The same times, on relational rows. */
  startTimeString?: string;
  endTimeString?: string;
  hasStarted: boolean;
  /** Whether the sale is on now. `readRelationalRow` sets it. */
  isStarted?: boolean;
  image: string | null;
  video: { url: string } | null;
  tags: string;
}

/** The unit of every timeline. Only the content part that belongs to `postType` is there. */
export interface PostModel {
  /** In the document store: 24 hexadecimal digits. */
  id: string;
  /** The id in the relational store, for operations with "Sql" in their name. 0 or missing if the post is not there. */
  sqlID?: number;
  postType: PostType;
  title: string;
  text: string;
  textColor?: string | null;
  postBackground?: string | null;
  /** Separated by commas. */
  tags?: string | null;
  category?: string | null;
  dateCreated: string;
  numOfViews: number;
  likesCount: number;
  commentsCount: number;
  /** The number of comments in the relational store, known once the member has opened them. */
  commentsCountSql?: number;
  isLiked: boolean;
  isFavourite: boolean;
  isDonationRequire: boolean;
  donationButtonText?: string | null;
  /** The channel that published the post. */
  authorID: number;
  authorName: string;
  authorImage: string;
  /** The channel's type has three spellings: `channelTypeOf` reads it. */
  communityTypeId?: ChannelType;
  communityTypeID?: ChannelType;
  communitytypeid?: ChannelType;
  createdByUserID: number;
  /** Not empty on a video that is a live stream. */
  iFrame?: string | null;
  liveSaleID?: number;
  liveSessionID?: number;
  /** The recording of an announced live sale, once there is one. */
  liveSessionVideo?: string | null;
  image?: ImageModel | null;
  images?: ImageModel[] | null;
  video?: PostVideo | null;
  event?: EventModel | null;
  jobs?: PostJob | null;
  announcement?: AnnouncementModel | null;
  liveSale?: PostLiveSale | null;
  liveSession?: LiveSessionModel | null;
  product?: ProductModel | null;
}

/** A post as lists of the relational store answer it. */
export interface RelationalPostRow extends Partial<Omit<PostModel, 'id'>> {
  /** The relational id. */
  id: number;
  /** The post as JSON text. */
  json: string;
  isLiked: boolean;
  likesCount: number;
  /** The stream of the post's live session. */
  postIdentifier: string;
  /** The post that `json` holds. `readRelationalRow` sets it. */
  postmodel?: PostModel;
}
