/*
 * Serves fixed banners and films for the places where the app shows adverts. Two of the three
 * operations depend on the region in the route: a region that is 0 or no number gets an empty
 * list, with lostFilms as an exception that is looked up first. Nothing here changes while the
 * back end runs.
 */
import type { AdvertVideo, LumavoAdsModel } from '../../src/app/models/advert.model.ts';
import { operation, success } from '../operation.ts';
import { UNITED_STATES } from '../world/countries.ts';
import { media } from '../world/media.ts';

/**
 * A short form for the table below. The operation turns the picture into a full address and adds
 * the ending ".jpg", so it is written without one.
 */
type Row = [id: number, picture: string, appUrl: string];

/**
 * The keys are the values of ":place" in the route. A place that is not listed gives an empty
 * list.
 */
const banners: Record<string, Row[]> = {
  // The home screen knows the quiz by the id 1 and the award poll by 50.
  home: [
    [1, 'adverts/banner-quiz', '/live-quiz-contest'],
    [50, 'adverts/banner-tech-week', '/polling?award_id=7'],
    [12, 'adverts/banner-new-season', `/store_home?channelID=${btoa('20001')}`],
    [13, 'adverts/banner-fresh-market', '/live-timeline'],
    [14, 'adverts/banner-cosy-home', ''],
  ],
  rewards: [
    [21, 'adverts/banner-cosy-home', '/invite'],
    [22, 'adverts/banner-tech-week', '/live-quiz-contest'],
  ],
  'weekly-reward': [[31, 'adverts/banner-new-season', '']],
  'referal-reward': [[41, 'adverts/banner-fresh-market', '']],
};

/**
 * The promotional request returns these without regard to the region.
 */
const films: AdvertVideo[] = [
  { title: 'Lumavo: shop live', url: media('videos/sale.mp4'), appUrl: '/home_member' },
  { title: 'The show must go on', url: media('videos/show.mp4'), appUrl: '/live-quiz-contest' },
];

/** The file of this film does not exist, to see what the app does then. */
const lostFilms: Partial<Record<string, AdvertVideo[]>> = {
  [UNITED_STATES]: [{ title: 'Coming soon', url: media('videos/lost.mp4'), appUrl: '' }],
};

/** Members whose region is not known get no adverts. */
const inRegion = <Item>(regionID: string, items: Item[] = []) => (Number(regionID) ? items : []);

export const adverts = [
  operation('GET Reward/GetLumavoBanners/:regionID/:place/:memberID', ({ params }) =>
    success(
      inRegion(params.regionID, banners[params.place]).map(([id, picture, appUrl]): LumavoAdsModel => ({
        id,
        url: media(`${picture}.jpg`),
        appUrl,
      })),
    ),
  ),
  operation('GET Public/GetLumavoMobileAds/:regionID', ({ params: { regionID } }) =>
    success(lostFilms[regionID] ?? inRegion(regionID, films)),
  ),
  operation('GET Public/GetLumavoMobilePromotionalAds', () => success(films)),
];
