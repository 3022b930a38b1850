/*
 * Serves the tree of interests, saves what a member chooses from it and finds channels by interest
 * or keyword. Chosen interests are checked against the tree before they are merged with the saved
 * ones. Channels pass through `channelFor`, so they are shown as the asking account sees them.
 */
import type { FoundChannel } from '../../src/app/models/interests.model.ts';
import type { CatergoryPreference } from '../../src/app/models/user.model.ts';
import { operation, refusal, success } from '../operation.ts';
import type { Account } from '../world/accounts.ts';
import { channelFor } from '../world/channel-for.ts';
import { categoryIDs, channels } from '../world/channels.ts';
import { channelsOfPrefixes, interestCategories, optionsBelow } from '../world/interests.ts';

/**
 * Each level must lie below the one above it. A prefix of 0 means that none was chosen, so the
 * sub-category alone is enough.
 */
const isInterest = ({ categoryID, subCategoryID, subCategoryPrefixID }: CatergoryPreference) =>
  optionsBelow(categoryID).some(({ id }) => id === subCategoryID) &&
  (subCategoryPrefixID === 0 || optionsBelow(subCategoryID).some(({ id }) => id === subCategoryPrefixID));

/** Puts the new interests before the saved ones. Undefined if one of them does not exist. */
export function withInterests(
  added: CatergoryPreference[],
  saved: CatergoryPreference[] = [],
): CatergoryPreference[] | undefined {
  // One unknown interest rejects the whole list, so nothing is saved in part.
  if (!added.every(isInterest)) return undefined;
  // The sub-category and prefix together identify an interest. With 12/0 and 12/40 saved, adding
  // 12/40 gives 12/40, 12/0.
  const isNew = ({ subCategoryID, subCategoryPrefixID }: CatergoryPreference) =>
    !added.some((row) => row.subCategoryID === subCategoryID && row.subCategoryPrefixID === subCategoryPrefixID);
  return [...added, ...saved.filter(isNew)];
}

/**
 * The category comes after the spread, so it replaces one that the channel already has.
 */
const channelsFor = (prefixIDs: number[], account: Account) =>
  success(
    channelsOfPrefixes(prefixIDs).map(({ channel, category }) => ({ ...channelFor(channel, account), category })),
  );

function found(keyword: string, account: Account): FoundChannel[] {
  // The keyword may be any part of the name or tags, in upper or lower case.
  const wanted = keyword.toLowerCase();
  return channels
    .filter(({ record }) => `${record.name} ${record.tags}`.toLowerCase().includes(wanted))
    .map((channel) => channelFor(channel, account));
}

/**
 * Sub-categories and prefixes use the same lookup, since `optionsBelow` takes the id of either
 * level.
 */
export const interests = [
  operation('GET Common/GetCategories', () => success(interestCategories)),
  operation('GET Common/GetSubCategories/:id', ({ params }) => success(optionsBelow(Number(params.id)))),
  operation('GET Common/GetSubCategoryPrefixes/:id', ({ params }) => success(optionsBelow(Number(params.id)))),
  operation('GET Common/GetAllowedCategories/:communityTypeId', () =>
    success(Object.keys(categoryIDs).map((name) => ({ name }))),
  ),
  operation('POST Member/UpdateInterests', ({ account, body }: { account: Account; body: CatergoryPreference[] }) => {
    const { memberInfo } = account.user;
    // A single row of another member refuses the whole request before anything is changed.
    if (body.some(({ memberID }) => memberID !== memberInfo.id)) return refusal('This belongs to another member.');
    const saved = withInterests(body, memberInfo.catergoryPreferences);
    if (!saved) return refusal('There is no such interest.');
    memberInfo.catergoryPreferences = saved;
    return success();
  }),
  operation('GET Member/GetChannelsBySubCategory/:id/:memberID', ({ params, account }) =>
    channelsFor(
      optionsBelow(Number(params.id)).map(({ id }) => id),
      account,
    ),
  ),
  operation('GET Member/GetChannelsBySubCategoryPrefix/:id/:memberID', ({ params, account }) =>
    channelsFor([Number(params.id)], account),
  ),
  operation('GET Member/GetChannelsByKeyword/:keyword/:memberID', ({ params, account }) =>
    success(found(params.keyword, account)),
  ),
];
