import { AdvertVideo, BannerPlace, LumavoAdsModel } from '../../models/advert.model';
import { path, RestClient } from '../rest-client';

export const advertOperations = ({ authorised }: RestClient) => ({
  GetLumavoBanners: (region_id: number, location: BannerPlace, member_id: number) =>
    authorised.get<LumavoAdsModel[]>(path`Reward/GetLumavoBanners/${region_id}/${location}/${member_id}`),
  getLumavoMobileAds: (regionID: number) => authorised.get<AdvertVideo[]>(path`Public/GetLumavoMobileAds/${regionID}`),
  getLumavoMobilePromotionalAds: () => authorised.get<AdvertVideo[]>(path`Public/GetLumavoMobilePromotionalAds`),
});
