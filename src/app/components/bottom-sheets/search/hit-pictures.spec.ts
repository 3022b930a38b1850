/*
 * Checks which screen the first picture of a hit leads to, and what is left in session storage for
 * that screen. Each row is opened through the real `Screens` with a mocked router, and then the
 * path, the query and the stored record are compared. Rows name only what matters to them: `query`
 * and `left` are otherwise empty objects, which match any record.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';

import { PostLiveSale } from '../../../models/post.model';
import { SearchModel } from '../../../models/search.model';
import { BrowserPhone } from '../../../native/browser-phone';
import { Phone } from '../../../native/phone';
import { Screens } from '../../../services/screens';
import { picturesOf } from './hit-pictures';

const images = [{ url: '/first.jpg', imageIdentifier: 'first' }];
const liveSale = { title: 'Tech Tuesday' } as PostLiveSale;
/**
 * There is no `image` here, so the post has no picture of its own, and the one at index 0 is that
 * of the gallery.
 */
const gallery = { postType: 'Image', images, sqlID: 7 } as const;

it.each<{ hit: Partial<SearchModel>; path: string | undefined; query?: object; left?: object; why: string }>([
  { hit: { postType: 'Event' }, path: 'event', why: 'a plain event' },
  { hit: { postType: 'Event', isDonationRequire: true }, path: 'campaign', why: 'an event that asks for donations' },
  { hit: { postType: 'LiveSale', liveSale }, path: 'livesessionschedule', why: 'the sale is still to come' },
  {
    hit: { postType: 'LiveSale', liveSale, liveSessionVideo: '/sale.mp4', authorID: 20001 },
    path: 'recordedlivesession',
    query: { page: 'marketplace' },
    left: { community_id: 20001, playbackUrl: '/sale.mp4', post_id: 'a1' },
    why: 'the sale is over',
  },
  {
    hit: { ...gallery, communityTypeID: 1 },
    path: 'imgviewer',
    query: { _postId: 'a1', _sqlID: 1, page: 'bottomsheet' },
    left: { id: 'a1' },
    why: 'the gallery of a community',
  },
  {
    hit: { ...gallery, communityTypeID: 2 },
    path: 'imgviewer',
    query: { _postId: '7', _sqlID: 1, page: 'bottomsheet' },
    left: { id: '7' },
    why: 'the gallery of a store goes by its id in the relational database',
  },
  {
    hit: { ...gallery, communityTypeID: 2, sqlID: 0 },
    path: 'imgviewer',
    query: { _postId: 'a1' },
    left: { id: 'a1' },
    why: 'a store’s post without such an id',
  },
  { hit: gallery, path: undefined, why: 'nobody knows where the gallery lies' },
])('opens $path: $why', ({ hit, path, query = {}, left = {} }) => {
  // A record that an earlier row has left under 'post' or 'livedata' would otherwise be read as
  // the result of this one.
  sessionStorage.clear();
  const navigate = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: Router, useValue: { navigate } },
      { provide: Phone, useClass: BrowserPhone },
    ],
  });
  picturesOf({ id: 'a1', ...hit })[0]?.open(TestBed.inject(Screens));

  // If nothing was opened, `call` is undefined and so is the path. The last row expects just that.
  const [call] = navigate.mock.calls as [[string], { queryParams: object }][];
  expect(call?.[0][0]).toBe(path);
  expect(call?.[1].queryParams ?? {}).toMatchObject(query);
  const record = sessionStorage.getItem('post') ?? sessionStorage.getItem('livedata') ?? '{}';
  expect(JSON.parse(record)).toMatchObject(left);
});
