import { computed, inject, linkedSignal, Signal } from '@angular/core';
import { map, of } from 'rxjs';

import { channelTypeOf } from '../../../helpers/channel-type-of';
import { hashTags } from '../../../helpers/posts/hash-tags';
import { ChannelType } from '../../../models/channel.model';
import { FoundChannel } from '../../../models/interests.model';
import { PostModel } from '../../../models/post.model';
import { Reply } from '../../../models/reply.model';
import { SearchModel } from '../../../models/search.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { loadedList } from '../../../services/lists/loaded-list';
import { pagedList } from '../../../services/lists/paged-list';
import { Subscriptions } from '../../../services/subscriptions';

/** The kinds of post that the search shows, each with the part of the record that holds its content. */
const parts = {
  Video: 'video',
  Image: 'image',
  Event: 'event',
  Announcement: 'announcement',
  Jobs: 'jobs',
  LiveSale: 'liveSale',
} as const;

const channelTypes = { community: ChannelType.community, store: ChannelType.store } as const;

export type SearchScope = 'All' | keyof typeof channelTypes | keyof typeof parts;

export function isOfChannels(scope: SearchScope): scope is keyof typeof channelTypes {
  return scope in channelTypes;
}

interface PostHit extends SearchModel {
  readonly isDrawn?: boolean;
}

interface Wanted {
  readonly text: string;
  readonly scope: SearchScope;
}

/** The text is a part of the address, which can be neither empty nor dots alone. */
const isSearchable = ({ text }: Wanted) => !/^\.{0,2}$/.test(text);
const none: Reply<null> = { status: 'success', message: '', data: null };

/** The back end answers all channels at once, but posts page by page. "All" has both: what comes later stands below the rest. */
export function searchHits(wanted: Signal<Wanted>) {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const subscriptions = inject(Subscriptions);

  const channels = loadedList(
    () => (isOfChannels(wanted().scope) || wanted().scope === 'All' ? wanted() : undefined),
    (search) => {
      if (!isSearchable(search)) return of(none);
      const { text, scope } = search;
      const types: readonly number[] = isOfChannels(scope) ? [channelTypes[scope]] : Object.values(channelTypes);
      return api.GetChannelsByKeywork(text, authentication.memberID).pipe(
        subscriptions.renewed(),
        map((reply) => ({
          ...reply,
          data: (reply.data ?? []).filter(({ communityTypeID }) => types.includes(communityTypeID)).map(channelHit),
        })),
      );
    },
  );
  const posts = pagedList(
    () => (isOfChannels(wanted().scope) ? undefined : wanted()),
    ({ text, scope }, page) => {
      if (!isSearchable({ text, scope })) return of(none);
      const type = scope as Exclude<SearchScope, keyof typeof channelTypes>;
      const isDrawn = (post: PostModel) => post.postType in parts && (type === 'All' || !!post[parts[type]]);
      return api.SearchContentsPublic(text, type, authentication.memberID, page).pipe(
        map((reply) => ({
          ...reply,
          data: (reply.data ?? []).map((post): PostHit => ({ ...postHit(post), isDrawn: isDrawn(post) })),
        })),
      );
    },
    { key: ({ id }) => id },
  );
  /** The posts that can be drawn. The others stay in `posts`, where their number tells whether there may be further pages. */
  const drawn = computed(() => posts.rows().filter(({ isDrawn }) => isDrawn));
  /** Under "Communities" and "Stores", the last hits stay in sight until the next search has an answer. */
  const shownChannels = linkedSignal<Wanted & { isDone: boolean; rows: SearchModel[] }, SearchModel[]>({
    source: () => ({ ...wanted(), isDone: !channels.isLoading() && isSearchable(wanted()), rows: channels.rows() }),
    computation: ({ scope, isDone, rows }, before) =>
      !isDone && isOfChannels(scope) && before?.source.scope === scope ? before.value : rows,
  });
  /** In "All", channels stand below the posts that were there before them, so that nothing moves: this is their number. */
  const place = linkedSignal<{ wanted: Wanted; areThere: boolean; posts: number }, number>({
    source: () => ({
      wanted: wanted(),
      areThere: !channels.isLoading() && !channels.failed(),
      posts: drawn().length,
    }),
    computation: (now, before) => {
      if (before?.source.wanted !== now.wanted) return 0;
      return before.source.areThere ? before.value : before.source.posts;
    },
  });

  const isOfPosts = () => !isOfChannels(wanted().scope);
  const rows = computed(() => {
    const shown = isOfPosts() ? drawn() : [];
    return [...shown.slice(0, place()), ...shownChannels(), ...shown.slice(place())];
  });
  const isEmpty = computed(() => !rows().length);
  const areLoading = computed(
    () => channels.isLoading() || (isOfPosts() && (posts.isLoading() || (!drawn().length && posts.isLoadingMore()))),
  );
  const haveFailed = computed(() => channels.failed() || (isOfPosts() && (posts.failed() || posts.stopped())));
  return {
    ...posts,
    rows,
    /** A search is under way, also while older hits show. `isLoading` is for the placeholders. */
    areLoading,
    isLoading: computed(() => isEmpty() && areLoading()),
    failed: computed(() => isEmpty() && !areLoading() && haveFailed()),
    stopped: computed(() => isOfPosts() && !isEmpty() && (posts.failed() || posts.stopped())),
    more: () => (isOfPosts() ? posts.more() : Promise.resolve()),
    reload: async () => {
      channels.reload();
      if (isOfPosts()) await posts.reload();
    },
  };
}

function channelHit(channel: FoundChannel): SearchModel {
  const postType = channel.communityTypeID === ChannelType.store ? 'Store' : 'Channel';
  return { ...channel, id: String(channel.id), postType };
}

function postHit(post: PostModel): SearchModel {
  const array_tags = hashTags(post.tags);
  return {
    ...post,
    communityTypeID: channelTypeOf(post),
    numOfLikes: post.likesCount,
    numOfComments: post.commentsCount,
    tags: array_tags.join(','),
    array_tags,
  };
}
