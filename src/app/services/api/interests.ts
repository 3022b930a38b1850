import { FoundChannel, InterestCategory, InterestChannel, InterestOption } from '../../models/interests.model';
import { CatergoryPreference } from '../../models/user.model';
import { path, repeatable, RestClient } from '../rest-client';

export const interestOperations = (client: RestClient) => ({
  getCategories: () => client.get<InterestCategory[]>(path`Common/GetCategories`),
  getSubCategories: (id: number) => client.get<InterestOption[]>(path`Common/GetSubCategories/${id}`),
  getSubCategoryPrefixes: (id: number) => client.get<InterestOption[]>(path`Common/GetSubCategoryPrefixes/${id}`),
  /** The back end expects a list, even for a single interest. */
  updateMemberCatergoryPreference: (interests: CatergoryPreference[]) =>
    client.post(path`Member/UpdateInterests`, interests, repeatable),
  GetChannelsBySubCategory: (id: number, memberID: number) =>
    client.get<InterestChannel[] | null>(path`Member/GetChannelsBySubCategory/${id}/${memberID}`),
  GetChannelsBySubCategoryPrefix: (id: number, memberID: number) =>
    client.get<InterestChannel[] | null>(path`Member/GetChannelsBySubCategoryPrefix/${id}/${memberID}`),
  GetChannelsByKeywork: (keyword: string, memberID: number) =>
    client.get<FoundChannel[] | null>(path`Member/GetChannelsByKeyword/${keyword}/${memberID}`),
  GetAllowedCategories: (communityTypeId: number) =>
    client.get<{ name: string }[]>(path`Common/GetAllowedCategories/${communityTypeId}`),
});
