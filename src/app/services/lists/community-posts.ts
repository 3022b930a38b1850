import { effect, inject, signal } from '@angular/core';

import { timelineCache } from '../../helpers/posts/timeline-cache';
import { PostFilter, PostModel } from '../../models/post.model';
import { ApiService } from '../api.service';
import { AuthenticationService } from '../authentication.service';
import { postList } from './post-list';

const ANNOUNCEMENTS = 32;

const chips = [
  { value: 0, label: 'All' },
  { value: 16, label: 'Daily Deals' },
  { value: 15, label: 'Short Talks' },
  { value: ANNOUNCEMENTS, label: 'Announcement' },
  { value: 13, label: 'Vlogs' },
  { value: 9, label: 'Music' },
  { value: 11, label: 'Campus Life' },
  { value: 10, label: 'Sports' },
];

/** These chips choose a type of posts. It stays when the member then chooses a category. */
const types: Partial<Record<number, PostFilter>> = { 0: 'All', [ANNOUNCEMENTS]: 'Announcement' };

/** The posts of the channels that the member follows, and the chips that filter them. */
export function communityPosts(known?: PostModel[]) {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const CategoryID = signal(0);
  let type: PostFilter = 'All';

  const posts = postList(
    () => true,
    (_, page) => {
      const { memberID, regionID } = authentication;
      const category = CategoryID() === ANNOUNCEMENTS ? 0 : CategoryID();
      return api.GetCommunityTimeLine(memberID, page, type, category, regionID);
    },
    { known },
  );
  effect(() => {
    if (posts.rows().length) timelineCache.write(posts.rows());
  });

  return {
    ...posts,
    // A list with a single post has no further page.
    more: () => (posts.rows().length > 1 || posts.stopped() ? posts.more() : Promise.resolve()),
    chips,
    CategoryID: CategoryID.asReadonly(),
    setFilterType: (id: number) => {
      CategoryID.set(id);
      type = types[id] ?? type;
      return posts.renew();
    },
  };
}
