/*
 * Builds the reads that fetch lists of posts, each a single GET without an option. The arguments
 * go into the path by position, and their order differs between the methods. Since most are plain
 * numbers, the compiler does not notice when two are swapped.
 */
import { PostFilter, PostModel, RelationalPostRow } from '../../models/post.model';
import { path, RestClient } from '../rest-client';

/** Pages start at 1; `countryID` is the member's region. */
export const timelineOperations = (client: RestClient) => ({
  // With id 7, page 1, category 0, country 3 and 20 posts a page, the path is
  // `Home/GetTimeLine/7/1/`, the type, then `/0/3/20`.
  GetHomeTimeLine: (
    id: number,
    page: number,
    type: PostFilter,
    categoryID: number,
    countryID: number,
    pagesize: number,
  ) => client.get<PostModel[]>(path`Home/GetTimeLine/${id}/${page}/${type}/${categoryID}/${countryID}/${pagesize}`),
  GetCommunityTimeLine: (id: number, page: number, type: PostFilter, categoryID: number, countryID: number) =>
    client.get<PostModel[]>(path`Community/GetTimeline/${id}/${page}/${type}/${categoryID}/${countryID}`),
  GetFavoriteTimeLineApp: (type: PostFilter, memberID: number, page: number, categoryID: number) =>
    client.get<PostModel[]>(path`Post/GetFavoriteTimeLineApp/${type}/${memberID}/${page}/${categoryID}`),
  GetTrendingByTypeV2: (type: PostFilter, memberID: number, countryID: number) =>
    client.get<PostModel[]>(path`Public/GetTrendingByTypeV2/${type}/${memberID}/${countryID}`),
  getLumavoPickByTypeV2: (type: PostFilter, memberID: number) =>
    client.get<PostModel[]>(path`Public/getLumavoPickByTypeV2/${type}/${memberID}`),
  // Answers `RelationalPostRow` and possibly null, so callers cannot treat the result like the
  // `PostModel` lists of the other methods.
  GetPostByChannelID: (communityID: number, page: number) =>
    client.get<RelationalPostRow[] | null>(path`Post/GetPostByChannelID/${communityID}/${page}`),
  // This and the next two take no page, so there is no way to ask for a further one.
  GetMemberTimeline: (id: number) => client.get<PostModel[]>(path`Post/GetTimeLine2/${id}`),
  GetPublicTimeline: (id: number) => client.get<PostModel[]>(path`Post/GetPublicTimeline/${id}`),
  GetMemberFavoriteTimeline: (id: number) => client.get<PostModel[]>(path`Post/GetFavoriteTimeLine/${id}`),
  // Here and in `GetPublicTimelinePagination` the country comes before the category; in
  // `GetHomeTimeLine` and `GetCommunityTimeLine` it comes after.
  GetTrendingByTypeApp: (type: PostFilter, id: number, page: number, countryID: number, categoryID: number) =>
    client.get<PostModel[]>(path`Public/GetTrendingByTypeApp/${type}/${id}/${page}/${countryID}/${categoryID}`),
  GetPublicTimelinePagination: (id: number, page: number, type: PostFilter, countryID: number, categoryID: number) =>
    client.get<PostModel[]>(path`Post/GetPublicTimelinePagination/${id}/${page}/${type}/${countryID}/${categoryID}`),
});
