/*
 * Checks which path and query a reward opens: the details page without a link, otherwise the page
 * in the link.
 */
import { rewardTarget } from './reward-target';

// Only id 13 has its id added to a linked page, and the quiz is exempt even then.
it.each([
  {
    id: 5,
    link: '',
    path: 'rewards-details',
    query: { reward_id: '5' },
    why: 'it has no page of its own',
  },
  { id: 5, link: '/dailyreward', path: 'dailyreward', query: {}, why: 'it has one' },
  { id: 5, link: 'invite', path: 'invite', query: {}, why: 'its link has no slash' },
  { id: 5, link: '/polling?award_id=7', path: 'polling', query: { award_id: '7' }, why: 'the page needs its query' },
  {
    id: 13,
    link: '/ref-reward',
    path: 'ref-reward',
    query: { reward_id: '13' },
    why: 'it asks for the id',
  },
  { id: 13, link: '/live-quiz-contest', path: 'live-quiz-contest', query: {}, why: 'the quiz never does' },
])('reward $id with the link "$link" opens $path: $why', ({ id, link, path, query }) => {
  // toEqual compares by content, so an unwanted query entry fails too.
  expect(rewardTarget({ id, action_link: link })).toEqual({ path, query });
});
