import { inject } from '@angular/core';
import { catchError, forkJoin, map, Observable, of } from 'rxjs';

import { channelTypeOf } from '../../../helpers/channel-type-of';
import { hashTags } from '../../../helpers/posts/hash-tags';
import { ChannelType } from '../../../models/channel.model';
import { FoundChannel } from '../../../models/interests.model';
import { PostModel } from '../../../models/post.model';
import { Reply } from '../../../models/reply.model';
import { SearchModel } from '../../../models/search.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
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

/** Channels come whole. Posts come page by page; in "All", the channels come before the first of them. */
export function searchHits(wanted: () => { text: string; scope: SearchScope }) {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const subscriptions = inject(Subscriptions);

  /** Pages of posts that are still to come again. */
  let behind = 0;

  const channels = (text: string) =>
    api.GetChannelsByKeywork(text, authentication.memberID).pipe(
      subscriptions.renewed(),
      map((reply) => found(reply).map(channelHit)),
    );
  const posts = (text: string, type: 'All' | keyof typeof parts, page: number) =>
    api.SearchContentsPublic(text, type, authentication.memberID, page).pipe(
      map((reply) =>
        found(reply)
          .filter((post) => post.postType in parts && (type === 'All' || post[parts[type]]))
          .map(postHit),
      ),
    );

  /** Where one of the two fails, the hits of the other show. Posts that are missing then come with the next page. */
  const both = (text: string) => {
    const found = [channels(text), posts(text, 'All', 1)].map((hits) =>
      hits.pipe(catchError((failure: Error) => of(failure))),
    );
    return forkJoin(found).pipe(
      map((answers) => {
        const failure = answers.find((answer) => answer instanceof Error);
        const rows = answers.flatMap((answer) => (answer instanceof Error ? [] : answer));
        if (failure && !rows.length) throw failure;
        behind = answers[1] instanceof Error ? 1 : 0;
        return rows;
      }),
    );
  };

  const load = (page: number): Observable<SearchModel[]> => {
    const { text, scope } = wanted();
    const isFirst = page === 1;
    // No address can carry these. What was found before stays.
    if (/^\.{0,2}$/.test(text)) return of(isFirst ? [...hits.rows()] : []);
    if (isOfChannels(scope)) {
      const isWanted = ({ communityTypeID }: SearchModel) => communityTypeID === channelTypes[scope];
      return isFirst ? channels(text).pipe(map((rows) => rows.filter(isWanted))) : of([]);
    }
    if (isFirst) behind = 0;
    return scope === 'All' && isFirst ? both(text) : posts(text, scope, page - behind);
  };
  const hits = pagedList((page) => load(page).pipe(map((data) => ({ status: 'success', message: '', data }))), {
    key: ({ id }: SearchModel) => id,
  });
  return hits;
}

/** The back end may refuse when there is nothing. */
function found<Row>({ status, data }: Reply<Row[] | null>): Row[] {
  return status === 'success' ? (data ?? []) : [];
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
