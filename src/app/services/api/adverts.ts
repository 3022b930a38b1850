import { AdvertVideo, BannerPlace, LumavoAdsModel } from '../../models/advert.model';
import { path, RestClient } from '../rest-client';

export const advertOperations = (client: RestClient) => ({
  GetLumavoBanners: (region_id: number, location: BannerPlace, member_id: number) =>
    client.get<LumavoAdsModel[]>(path`Reward/GetLumavoBanners/${region_id}/${location}/${member_id}`),
  getLumavoMobileAds: (regionID: number) =>
    client.get<AdvertVideo[] | null>(path`Public/GetLumavoMobileAds/${regionID}`),
  getLumavoMobilePromotionalAds: () => client.get<AdvertVideo[]>(path`Public/GetLumavoMobilePromotionalAds`),
});
