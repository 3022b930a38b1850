import type { EventModel } from '../../src/app/models/event.model.ts';
import type { LiveSessionModel } from '../../src/app/models/live-session.model.ts';
import type {
  AnnouncementDetail,
  AnnouncementModel,
  ImageModel,
  PostJob,
  PostModel,
  PostType,
} from '../../src/app/models/post.model.ts';
import type { PostVideo } from '../../src/app/models/post-video.model.ts';
import { announcedSales, salesSoFar } from './announced-sales.ts';
import { broadcast } from './broadcasts.ts';
import { channelOf, findChannel } from './channels.ts';
import { media } from './media.ts';
import { fromNow, pick, some } from './people.ts';
import * as written from './post-texts.ts';
import { products } from './products.ts';

type Row = written.Row;
type Content = Partial<PostModel>;

/** A post before it is published. */
export interface Draft {
  readonly row: Row;
  readonly type: PostType;
  readonly content: Content;
  /** The place in the timeline, from 0 to 1. */
  readonly rank: number;
}

const picture = (name = '') => media(`posts/${name}.jpg`);

let lastVideo = 0;
function video(thumbnail = ''): PostVideo {
  const at = ++lastVideo;
  return {
    url: media(at % 2 ? 'videos/show.mp4' : 'videos/sale.mp4'),
    thumbnail: picture(thumbnail),
    duration: '0:20',
    customIdentifier: `video-${at}`,
    videoID: 800_000 + at,
    isPaidContent: false,
    isDonationCollectionEnabled: at % 5 === 1,
    numOfViews: some(at, 40_000),
    numOfLikes: some(at, 900),
    category: 'Video',
  };
}

/** The films in posts. Some are for sale, one has no thumbnail, and one is missing. */
const videoOf = (name: string | undefined, at: number) =>
  at === 12
    ? null
    : { ...video(name), isPaidContent: [1, 3, 6, 7, 8, 11].includes(at), ...(at === 4 && { thumbnail: null }) };

/** Spreads the posts of a kind over the whole timeline. */
function ofKind(type: PostType, rows: Row[], content: (row: Row, at: number) => Content): Draft[] {
  return rows.map((row, at) => ({ row, type, content: content(row, at), rank: (at + 0.5) / rows.length }));
}

/** The dates of the first pictures. After a week, their cards show the date instead of "6 days ago". */
const dates = [0, 0, 1, 6, 7, 8].map((daysAgo) => {
  const lastMinute = new Date();
  lastMinute.setDate(lastMinute.getDate() - daysAgo);
  lastMinute.setHours(23, 59, 0, 0);
  return daysAgo ? { dateCreated: lastMinute.toISOString() } : {};
});

function pictureOf(name: string | undefined, at: number): ImageModel {
  return {
    url: picture(name),
    imageIdentifier: `${name ?? 'picture'}-${at}`,
    overlayMessage: at % 5 === 3 ? 'Only today' : '',
  };
}

const MINUTE = 1 / 60;
/** The number of hours until each event starts. */
const starts = [26, 74, -0.5, -1, 170, -60, 2 * MINUTE, -2];
/** One is about to end; the others take four hours. */
const ends: Record<number, number> = { 7: MINUTE };
/** The ticket terms of some events: how many tickets are left, how many a member can buy, and the discount. */
const tickets: Record<number, Partial<EventModel>> = {
  0: { remainingTickets: 120, ticketsLimitPerPerson: 6, ticketDiscount: 50, ticketDiscountOnQty: 3 },
  1: { remainingTickets: 0 },
  2: { remainingTickets: 5, ticketDiscount: 150, ticketDiscountOnQty: 1 },
  3: { remainingTickets: 35 },
  4: { remainingTickets: 2, ticketsLimitPerPerson: 4 },
  6: { remainingTickets: 80 },
  7: { remainingTickets: 12 },
  20: { remainingTickets: 60 },
};

function event([, title, description, image]: Row, at: number): EventModel {
  const start = starts[at] ?? 48;
  return {
    id: 810_001 + at,
    sqlID: 820_001 + at,
    title,
    description,
    location: pick(['Liberty Park, Lahore', 'Online', 'Community Hall, 9 River Road'], at),
    startTime: fromNow(start),
    endTime: fromNow(ends[at] ?? start + 4),
    hasStarted: false,
    image: picture(image),
    video: at % 2 ? null : video(image),
    eventvideo: start < 1 ? video(image) : null,
    isTicketPurchaseRequired: at in tickets,
    fundraiseGoal: 0,
    ticketPrice: 500 + at * 250,
    ticketDiscount: 0,
    ticketDiscountOnQty: 0,
    remainingTickets: 0,
    ticketsLimitPerPerson: 0,
    ...tickets[at],
  };
}

/** One campaign is at a third of its goal, one has more than its goal, and one has not started. */
const campaigns = [
  { fundraiseGoal: 38_250, startTime: fromNow(-200), endTime: fromNow(400) },
  { fundraiseGoal: 10_000, startTime: fromNow(-200), endTime: fromNow(36) },
  { fundraiseGoal: 150_000, startTime: fromNow(50), endTime: fromNow(600) },
];

function campaign(row: Row, at: number): Content {
  return {
    isDonationRequire: true,
    donationButtonText: 'Support',
    event: { ...event(row, 20 + at), ...campaigns[at], eventvideo: at ? null : video(row[3]) },
  };
}

/** The last job has no details, and another one has no lower limit for the salary. */
const untold = { jobCityName: '', jobExperience: '', salaryFrom: 0, salaryTo: 0, companyName: '', jobIndustryName: '' };

function job([channel, , , image]: Row, at: number): PostJob {
  return {
    companyName: channelOf(channel).record.name,
    companyEmail: `jobs@${channel}.example`,
    comapnyPhone: at % 2 ? '' : '+92 42 3555 0171',
    companyWebsite: `https://${channel}.example/jobs`,
    image: picture(image),
    imageIdentifier: `job-${at}`,
    jobCityName: pick(['Lahore', 'Karachi', 'Remote'], at),
    jobIndustryName: pick(['Software', 'Media', 'Education', 'Non-profit'], at),
    jobCategoryName: pick(['Development', 'Editorial', 'Teaching'], at),
    jobTypeName: pick(['Full time', 'Part time'], at),
    jobExperience: at % 3 ? `${at} years` : '',
    salaryFrom: at === 1 ? 0 : 40_000 + at * 10_000,
    salaryTo: 60_000 + at * 15_000,
    ...(at === 5 && untold),
  };
}

const lahore = { address: '12 Canal Bank Road, Lahore', latitude: 31.5497, longitude: 74.3436 };
const capeTown = { address: '40 Chiappini Street, Cape Town', latitude: -33.9203, longitude: 18.4156 };
const nowhere = { address: '', latitude: 0, longitude: 0 };

function occasion(label: string, inHours: number | undefined, place = nowhere): AnnouncementDetail {
  return { label, datetime: inHours === undefined ? '' : fromNow(inHours), ...place };
}

/** Announcements for all six occasions, in Pakistan and abroad. One has no date, and one has no place. */
const funeral: Partial<AnnouncementModel> = {
  relation: 'Father of our imam',
  birth_date: '1941-03-23',
  death_date: fromNow(-14),
  field1: occasion('Funeral prayer', 20, lahore),
  field2: occasion('Prayer in absence', 21, capeTown),
  field3: occasion('Condolences and visits', undefined, lahore),
  field4: occasion('Recitation of the Quran', 68, lahore),
  field5: occasion('Gathering of the family abroad', 92, capeTown),
  field6: occasion('Fortieth day', 960),
};

/**
 * The goals of the announcements. Half of the first has been collected, more than all of the second, and almost nothing of the
 * third. The last one has no goal.
 */
const goals = [24_500, '10000', '250000', 0];

function announcement([channel, name, text, image]: Row, at: number): Content {
  // The last announcement has only a title.
  if (at === 4) return { announcement: null };
  return {
    announcement: {
      authorID: channelOf(channel).record.id,
      text,
      image: picture(image),
      name,
      gender: pick(['Male', '', 'Male', 'Female'], at),
      relation: '',
      birth_date: null,
      death_date: null,
      isSupportEnabled: true,
      amount: goals[at] ?? 0,
      field1: occasion('Gathering', 20 + at, lahore),
      field2: null,
      field3: occasion('', 0),
      ...(at === 0 && funeral),
    },
  };
}

/** The number of hours until the first sales start. Some are over and have a recording, and one is on right now. */
const firstSales = [-0.5, 5, 29, -50, 100, -120];

/** All other sales are still to come. */
function sale(
  [, title, , image]: Row,
  at: number,
  start = firstSales[at] ?? 0.3 + (at - written.sales.length) * 17,
): Content {
  const [startTime, endTime] = [fromNow(start), fromNow(start + 2)];
  return {
    liveSaleID: 830_001 + at,
    liveSessionID: 840_001 + at,
    liveSessionVideo: start < -2 ? media('videos/sale.mp4') : '',
    liveSale: {
      title,
      startTime,
      endTime,
      startTimeString: startTime,
      endTimeString: endTime,
      hasStarted: false,
      image: at === 2 ? null : picture(image),
      video: at % 2 ? { url: media('videos/sale.mp4') } : null,
      tags: 'live,sale',
    },
  };
}

/** Sessions with special data: one without a picture, a test, one whose picture can't be shown, and a quiz that is over. */
const peculiar: Record<number, Partial<LiveSessionModel>> = {
  2: { preview_image: null },
  5: { test_mode: true },
  6: { preview_image: media('index.json') },
  7: { session_type_id: 3, actual_recording_file_url: media('videos/show.mp4') },
};

function session([key, title, , image]: Row, at: number): Content {
  const startsIn = [-1, -1.25, -1.5, -33, -34, -1.75][at] ?? -30 - at;
  const liveSession = { ...broadcast(850_001 + at, channelOf(key), title, startsIn, image), ...peculiar[at] };
  return { dateCreated: liveSession.start_date_time, liveSession };
}

const saleSoFar = (row: Row, at: number): Content => ({
  ...sale(row, 100 + at, at ? -400 - at * 100 : -0.7),
  ...(at === 1 && { liveSessionVideo: '' }),
});

/** So many posts of one store that they fill whole pages of its list. */
const diary = Array.from({ length: 9 }, (_, day): Row => [
  'home-store',
  `We are painting our shop: day ${day + 1}`,
  '',
  pick(['city-night', 'cat-on-sofa', 'breakfast-table'], day),
]);
const inOneGo = (draft: Draft): Draft => ({ ...draft, rank: 1.6 + draft.rank / 1000 });

const last = (draft: Draft): Draft => ({ ...draft, rank: draft.rank + 1 });

/** The newest products have no advertising post yet. */
const promoted = products.filter(({ parentID }) => !parentID).filter((_, at) => at < 60 && at % 7 === 0);
const promotions = promoted.map(({ communityID, name, description }): Row => [
  findChannel(communityID)?.key ?? '',
  name,
  description,
]);

/** Newest first. */
export const drafts = [
  ofKind('Image', written.images, ([, , , name], at) => ({ image: pictureOf(name, at), ...dates[at] })),
  ofKind('Image', written.galleries, ([, , , ...names], at) => ({
    images: names.map((name, nth) => pictureOf(name, 100 * (at + 1) + nth)),
    // One has a title picture, too.
    ...(at === 1 && { image: pictureOf('concert', 100) }),
  })),
  ofKind('Video', written.videos, ([, , , name], at) => ({
    video: videoOf(name, at),
    // One film is a live stream, which comes as HTML.
    ...(at === 9 && { iFrame: '<iframe src="https://tv.example/embed/bulletin"></iframe>' }),
  })),
  ofKind('Text', written.texts, ([, , , name], at) => ({
    textColor: name ? '#ffffff' : pick(['#1b1b1f', '#b3261e', '#0b57d0'], at),
    postBackground: name ? picture(name) : '',
    ...(at === 1 && { isDonationRequire: true, donationButtonText: 'Give to the mosque' }),
  })),
  ofKind('Event', written.events, (row, at) => ({ event: event(row, at) })),
  ofKind('Event', written.campaigns, campaign),
  ofKind('Jobs', written.jobs, (row, at) => ({ jobs: job(row, at) })),
  ofKind('Announcement', written.announcements, announcement),
  ofKind('LiveSaleSchedule', written.sales, sale),
  ofKind('LiveSaleSchedule', announcedSales, (row, at) => sale(row, written.sales.length + at)).map(last),
  ofKind('LiveSaleSchedule', salesSoFar, saleSoFar).map(last),
  ofKind('Image', diary, ([, , , name], at) => ({ image: pictureOf(name, 40 + at) })).map(inOneGo),
  ofKind('Event', written.nearEvents, (row, at) => ({ event: event(row, written.events.length + at) })).map(last),
  ofKind('Announcement', written.firstAnnouncements, (row) => announcement(row, 1)).map(last),
  ofKind('Image', written.firstImages, ([, , , name], at) => ({ image: pictureOf(name, 20 + at) })).map(last),
  ofKind('LiveSale', written.sessions, session),
  ofKind('PromotionalProduct', promotions, (_, at) => ({ product: promoted[at] })),
]
  .flat()
  .sort((one, other) => one.rank - other.rank);
