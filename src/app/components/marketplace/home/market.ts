/*
 * Builds the lists and filters that the marketplace page and its sections share. The chosen filter
 * and category form one `choice`, which drives the timeline; the category also drives the upcoming
 * sessions. Stores are suggested when the timeline turns out empty. `loadData` renews the
 * timeline, live sessions, upcoming sessions and ads together.
 */
import { computed, inject, signal } from '@angular/core';
import { map, Observable, tap } from 'rxjs';

import { noneIfRefused } from '../../../helpers/accepted';
import { marketCopies } from '../../../helpers/market-copies';
import { onVisit } from '../../../helpers/pages/on-visit';
import { someViews } from '../../../helpers/posts/some-views';
import { readRelationalRow } from '../../../helpers/read-relational-row';
import { ChannelType } from '../../../models/channel.model';
import { PostModel } from '../../../models/post.model';
import { Reply } from '../../../models/reply.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { loadedList } from '../../../services/lists/loaded-list';
import { eachChoice } from '../../../services/lists/paged-list';
import { postList } from '../../../services/lists/post-list';
import { sessionList } from '../../../services/lists/session-list';
import { isFirstLoad } from '../../../services/lists/together';
import { marketplaceCategories } from '../../../services/marketplace-categories';
import { memberRegion } from '../../../services/member-region';
import { Subscriptions } from '../../../services/subscriptions';

/** What the timeline can be narrowed to. Without stores of the member's own, it begins with all. */
const mine = { value: 'mine', label: 'My Stores', TypeID: 0 };
const all = { value: 'all', label: 'All Stores', TypeID: 0 };
/**
 * `mine` and `all` share TypeID 0, so they are told apart by identity. The filter must therefore
 * hold one of these very objects, never a copy.
 */
const filters = [
  mine,
  all,
  { value: 'images', label: 'Images', TypeID: 2 },
  { value: 'sales', label: 'Live Sales', TypeID: 6 },
];

/**
 * Also used by `pageOf`, which counts pages from 1: rows 0 to 4 are on page 1, row 5 on page 2 and
 * row 12 on page 3.
 */
const PAGE_SIZE = 5;
const MOST_SUGGESTIONS = 4;

export type Market = ReturnType<typeof market>;

/** The lists of the marketplace's home. They outlive the rows that show them. */
export function market() {
  // `inject` works only in an injection context, so `market()` has to be called from a field
  // initializer or a constructor.
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const member = () => authentication.memberID;
  const region = memberRegion();

  const followsAny = computed(() => !!authentication.currentUserValue?.memberInfo?.numOfSubscribedChannels);
  // `followsAny` is read once here. Following a first store later adds the "My Stores" chip but
  // doesn't switch to it.
  const filter = signal(followsAny() ? mine : all, eachChoice);
  const CategoryID = signal(0);

  // A new pair for each change of either part, so both lead to a new timeline.
  const choice = computed(() => [filter(), CategoryID()] as const);
  const timeline = postList(choice, ([chosen, category], page): Observable<Reply<PostModel[] | null>> => {
    const { TypeID } = chosen;
    const { regionID } = authentication;
    // Every filter but "My Stores" asks for the posts of stores in general, and passes no page
    // size.
    if (chosen !== mine) return api.GetExplorePostMarketPlace(member(), page, TypeID, category, regionID);
    return api.GetMarketPlaceTimeline(member(), page, TypeID, category, regionID, PAGE_SIZE);
  });
  const isDrawn = ({ postType, text }: PostModel) => {
    // Live sections belong to the unnarrowed timeline: with "Images" (TypeID 2) or a category
    // chosen they are hidden, with "My Stores" or "All Stores" and category 0 they are shown.
    if (postType === 'MarketLive') return !filter().TypeID && !CategoryID();
    return postType !== 'Text' || !!text;
  };
  // Loading and failure don't count as empty, so suggestions are not asked for too early or after
  // an error.
  const isEmpty = computed(() => !timeline.rows().length && !timeline.isLoading() && !timeline.failed());

  const subscriptions = inject(Subscriptions);
  const channels = loadedList(
    region,
    (regionID) => api.GetTopChannels(member(), regionID, ChannelType.store).pipe(subscriptions.renewed()),
    onVisit,
  );
  const liveSessions = sessionList(member, (id) => api.GetLiveTimeLine(id, 0, 'All', ChannelType.store));
  const upcomingposts = loadedList(CategoryID, (category) =>
    api.GetUpcommingSessions(member(), 1, category).pipe(
      map((reply) => ({ ...reply, data: (reply.data ?? []).map((row) => readRelationalRow(row)) })),
      tap(({ status, data }) => {
        // The copy holds the converted rows, as the `map` comes first. This must stand before
        // `noneIfRefused`, to see the status as the back end gave it. A refusal drops the copy; a
        // request that errors skips this step and leaves it.
        if (status === 'success') marketCopies.keep('marketplace_upcomingposts', data);
        else marketCopies.remove('marketplace_upcomingposts');
      }),
      noneIfRefused(),
    ),
  );

  // The source is a constant, so no filter or region bears on the ads.
  const ads = loadedList(
    () => true,
    () => api.getLumavoMobilePromotionalAds(),
  );

  // The promise waits for the timeline alone; the other lists load beside it and don't hold up the
  // end of a pull.
  const loadData = async () => {
    void liveSessions.refresh();
    upcomingposts.reload();
    ads.reload();
    await (filter() === mine ? timeline.refresh() : timeline.reload());
  };

  return {
    categories: marketplaceCategories(),
    channels,
    liveSessions,
    upcomingposts,
    /** Stores for members who find nothing in theirs. */
    suggestions: loadedList(
      () => (isEmpty() ? region() : undefined),
      (regionID) =>
        api.GetUnsubscribedCommunities(member(), 1, regionID, ChannelType.store).pipe(
          subscriptions.renewed(),
          map((reply) => ({ ...reply, data: (reply.data ?? []).slice(0, MOST_SUGGESTIONS) })),
          tap(({ status, data }) => {
            // At most four stores are kept, as the cut comes before. Unlike with the upcoming
            // sessions, a refusal leaves the former copy in place.
            if (status === 'success') marketCopies.keep('marketplace_SuggestedCommunities', data);
          }),
        ),
    ),
    posts: { ...timeline, rows: computed(() => timeline.rows().filter(isDrawn)) },
    isinitialLoad: isFirstLoad(timeline),
    filters: computed(() => filters.filter((other) => other !== mine || followsAny() || filter() === mine)),
    filter: filter.asReadonly(),
    // Looks up the shared object, as `mine` is compared by identity: 'sales' gives the entry with
    // TypeID 6, an unknown value gives "All Stores".
    setFilter: (value: string) => {
      filter.set(filters.find((other) => other.value === value) ?? all);
    },
    /** Takes the id of a main category; 0 for all. */
    setFilterType: (categoryID: number) => CategoryID.set(categoryID),
    ads,
    loadData,
    noOfViews: someViews(),
    /**
     * The page of the timeline in which a row stands. It decides which products the row has, so they stay the same when it comes
     * back into view.
     */
    pageOf: (index: number) => Math.floor(index / PAGE_SIZE) + 1,
  };
}
