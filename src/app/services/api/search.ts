/*
 * Builds the reads for searching posts and for suggesting search words, with the typed text as a
 * part of the path.
 */
import { PostFilter, PostModel } from '../../models/post.model';
import { path, RestClient } from '../rest-client';

export const searchOperations = (client: RestClient) => ({
  /** Pages start at 1; no more hits are an empty list or null. */
  SearchContentsPublic: (searchText: string, type: PostFilter, memberID: number, page: number) =>
    client.get<PostModel[] | null>(path`Public/SearchContentsPublic_App/${searchText}/${type}/${memberID}/${page}`),
  // Has neither a page nor a type, so callers cannot ask for more hits.
  SearchContents: (searchText: string) => client.get<PostModel[]>(path`Member/SearchContents/${searchText}`),
  GetSuggestionsForSearch: (keyword: string) => client.get<string[]>(path`Member/GetSuggestionsForSearch/${keyword}`),
  // Only the first part of the path, `Public` instead of `Member`, sets this apart from
  // `GetSuggestionsForSearch`.
  GetSuggestionsForSearchPublic: (keyword: string) =>
    client.get<string[]>(path`Public/GetSuggestionsForSearch/${keyword}`),
});
