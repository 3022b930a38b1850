/*
 * Runs the link readers on whole addresses and compares the screen path and query that come out.
 * The first table takes its links from publicLink, which ties writer and reader together: a key
 * renamed on one side alone fails here. Handwritten addresses follow for older forms, added
 * parameters and lacking ids. The later tables cover browser paths, scanned texts, push messages
 * and banners, since the same screen name can be read by other keys depending on where the address
 * came from.
 */
import { environment } from '../../../environments/environment';
import { publicLink } from './public-link';
import { readActionPath, readPublicLink, readPublicPath, readScannedText, Target } from './read-link';

/**
 * The reader takes the fourth piece between slashes as the screen's name, so these tests need a
 * site address of scheme and host without a path. For the site alone there is no such piece, and
 * nothing opens.
 */
const site = environment.publicSiteUrl;

type Opened = [path: string, query: Target['query']] | undefined;
/**
 * Undefined is passed on as it is, which keeps a refused address apart from a screen that opens
 * with an empty query.
 */
const opened = (target: Target | undefined): Opened => target && [target.path, target.query];

describe('a public link', () => {
  // Left bare in a link, "&part" would start a new parameter and "#t=5" would end the query. The
  // address comes back whole only if the writer encodes these and the reader decodes them exactly
  // once.
  const recording = 'https://cdn.lumavo.example/a b/clip.mp4?key=1&part=100%#t=5';
  // The ids are numbers, but a query holds text, so the rows below expect "204" and "31". A bare
  // "+" in the name would be read back as a blank.
  const session = {
    liveSessionID: 'stream-7',
    id: 31,
    community_id: 204,
    community_name: 'Tea & Talk + 100%',
    community_logo: 'https://cdn.lumavo.example/logo.png?w=60&h=60',
  };

  // The expected keys are those of the screen, not of the link: liveSale writes sessionId and
  // store_name, which come back as liveSessionID and community_name. With isSql alone, img writes
  // isCollection=0, so the conditional row for the image viewer is passed over and the next img
  // row answers.
  it.each<[link: string, path: string, query: Target['query']]>([
    [publicLink.community(1204), 'channel_home', { channelID: btoa('1204') }],
    [publicLink.store(7), 'store_home', { channelID: btoa('7') }],
    [publicLink.announcement('a1'), 'announcement', { _postId: 'a1' }],
    [publicLink.text('a1'), 'text', { _postId: 'a1' }],
    [publicLink.job(12), 'job', { _postId: '12' }],
    [publicLink.job(12, recording), 'job', { _postId: '12' }],
    [publicLink.event(12), 'event', { _postId: '12' }],
    [publicLink.campaign(12), 'campaign', { _postId: '12' }],
    [publicLink.livesessionschedule(5), 'livesessionschedule', { _postId: '5', _sqlID: '1' }],
    [publicLink.livesaleschedule(5), 'livesessionschedule', { _postId: '5', _sqlID: '1' }],
    [publicLink.video('a1', recording), 'video', { _contentID: 'a1', _url: recording }],
    [publicLink.video('a1'), 'video', { _contentID: 'a1', _url: '' }],
    [publicLink.img('a1', { isSql: true }), 'img', { _postId: 'a1', _sqlID: '1' }],
    [publicLink.img('a1', { isCollection: true }), 'imgviewer', { _postId: 'a1', _sqlID: '0', page: 'home' }],
    [publicLink.liveCommunity(session), 'live-community', { ...session, community_id: '204', id: '31' }],
    [publicLink.liveSale(session), 'merchant-live-sale-watch', { ...session, community_id: '204', id: '31' }],
    [publicLink.recordedlivesession('s1'), 'recordedlivesession', { page: 'livetimeline', liveSessionID: 's1' }],
    [publicLink.recordedlivecommunity('s1'), 'recordedlivecommunity', { page: 'livetimeline', liveSessionID: 's1' }],
    [publicLink.quiz(), 'live-quiz-contest', { liveSessionID: '', actual_recording_file_url: '' }],
    [
      publicLink.quiz({ liveSessionID: 's1', actual_recording_file_url: recording }),
      'live-quiz-contest',
      { liveSessionID: 's1', actual_recording_file_url: recording },
    ],
    [publicLink.polling(3), 'polling', { award_id: '3' }],
    [publicLink.signup('zoë&co5021'), 'signup', { ref: 'zoë&co5021' }],
  ])('%s opens what it was written for', (link, path, query) => {
    expect(opened(readPublicLink(link))).toEqual([path, query]);
  });

  it.each<{ link: string; opens: Opened; why: string }>([
    {
      link: '/video?v=a1&url=https://cdn.lumavo.example/clips/1.mp4',
      opens: ['video', { _contentID: 'a1', _url: 'https://cdn.lumavo.example/clips/1.mp4' }],
      why: 'older links hold the address as it is',
    },
    {
      link: '/video?v=a1&url=javascript:alert(1)',
      opens: ['video', { _contentID: 'a1', _url: '' }],
      why: 'no address of a video',
    },
    {
      link: '/community/MTIwNA==?utm_source=mail',
      opens: ['channel_home', { channelID: 'MTIwNA==' }],
      why: 'what others add to a link is not part of the id',
    },
    { link: '/campaign?e=12&x=3', opens: ['campaign', { _postId: '12' }], why: 'nor behind an id in the query' },
    {
      link: '/golive?liveSessionID=s1',
      opens: ['live_video', { liveSessionID: 's1', community_name: '', community_logo: '', community_id: '' }],
      why: 'missing values are empty',
    },
    { link: '/job', opens: undefined, why: 'no id' },
    { link: '/img?isCollection=1', opens: undefined, why: 'no id' },
    { link: '/community', opens: undefined, why: 'no channel' },
    { link: '/notifications', opens: undefined, why: 'not a shared screen' },
    { link: '', opens: undefined, why: 'only the site' },
  ])('reads $link: $why', ({ link, opens }) => {
    expect(opened(readPublicLink(site + link))).toEqual(opens);
  });
});

// A target is returned only if some value was found and the path has none of the screen's own keys
// with a value. "/event?e=a1" lacks _postId and is translated, while "/event?_postId=a1" is left
// to the screen.
describe('a public link in a browser', () => {
  // In the second video path _contentID is empty, but _url is already a key of the screen, so it
  // gives undefined. The quiz path yields nothing but empty values, and "/ewallet" has no row in
  // the table.
  it.each<[path: string, opens: Opened]>([
    ['/event?e=a1', ['event', { _postId: 'a1' }]],
    ['/video?v=a1', ['video', { _contentID: 'a1', _url: '' }]],
    ['/img?i=a1&isCollection=1', ['imgviewer', { _postId: 'a1', _sqlID: '', page: 'home' }]],
    ['/store/MjAwMDE%3D', ['store_home', { channelID: 'MjAwMDE=' }]],
    ['/event?_postId=a1', undefined],
    ['/video?_url=/clips/1.mp4&_contentID=', undefined],
    ['/live-quiz-contest?c=7', undefined],
    ['/ewallet', undefined],
  ])('%s is led to what the screen reads, where that differs', (path, opens) => {
    // These paths have no host, so the name is the piece after the first slash and not the fourth
    // piece.
    expect(opened(readPublicPath(path))).toEqual(opens);
  });
});

// Text without a slash counts as a voucher and keeps only Latin letters, digits and blanks.
// "a/b/c" has a slash but no fourth piece to name a screen. The signup link fails because its row
// does not admit scans.
it.each([
  { text: 'AB-12 34', holds: { voucher: 'AB12 34' }, why: 'a voucher code, cleaned' },
  { text: publicLink.event(12), holds: { target: { path: 'event', query: { _postId: '12' } } }, why: 'a printed link' },
  { text: publicLink.signup('amina1'), holds: undefined, why: 'a link that is never printed' },
  { text: 'a/b/c', holds: undefined, why: 'not a link' },
  { text: '', holds: undefined, why: 'an empty code' },
])('finds in the scanned text "$text" $why', ({ text, holds }) => {
  expect(readScannedText(text)).toEqual(holds);
});

// A name without a row for push messages is itself the screen's path. "/store_home" has a row, so
// its lacking id refuses it. The padding of "MTIwNA==" is lost because the value is read up to the
// next "=". Values encoded twice are decoded a second time after the query is parsed; for "100%
// off" that second pass fails on the bare "%", and the text stays as it is.
it.each<{ actionPath: string; opens: Opened; why: string }>([
  { actionPath: '/notifications', opens: ['notifications', {}], why: 'any screen by its path' },
  { actionPath: '/notifications?a=1', opens: ['notifications', {}], why: 'without its query' },
  {
    actionPath: '/channel_home?channelID=MTIwNA==',
    opens: ['channel_home', { channelID: 'MTIwNA' }],
    why: 'the id without its padding',
  },
  { actionPath: '/store_home?channelID=Nw', opens: ['store_home', { channelID: 'Nw' }], why: 'a store' },
  { actionPath: '/store_home', opens: undefined, why: 'no store' },
  {
    actionPath: '/video?v=a1&url=https://cdn.lumavo.example/1.mp4',
    opens: ['video', { _contentID: 'a1', _url: 'https://cdn.lumavo.example/1.mp4' }],
    why: 'the keys of a link',
  },
  {
    actionPath: '/video?_contentID=a1&_url=https%3A%2F%2Fcdn.lumavo.example%2F1.mp4',
    opens: ['video', { _contentID: 'a1', _url: 'https://cdn.lumavo.example/1.mp4' }],
    why: 'the keys of the screen',
  },
  {
    actionPath: '/product-qanda?channel_id=7&product_id=9',
    opens: ['product-qanda', { channel_id: '7', product_id: '9' }],
    why: 'both ids',
  },
  {
    actionPath:
      '/merchant-live-sale-watch?liveSessionID=s1&community_name=Tea+Talk&community_id=7&id=9' +
      '&community_logo=https%253A%252F%252Fcdn.lumavo.example%252F1.png&community_title=100%25+off',
    opens: [
      'merchant-live-sale-watch',
      {
        liveSessionID: 's1',
        community_name: 'Tea Talk',
        community_id: '7',
        id: '9',
        community_logo: 'https://cdn.lumavo.example/1.png',
        community_title: '100% off',
      },
    ],
    why: 'an address encoded twice, and a title encoded once',
  },
  { actionPath: '', opens: undefined, why: 'nothing to open' },
])('a push message with $actionPath: $why', ({ actionPath, opens }) => {
  // Without a second argument the source is a push message.
  expect(opened(readActionPath(actionPath))).toEqual(opens);
});

// The sale's row for banners decodes its values once and has no id key, so the expected query has
// none either. "/live-timeline" has no row and opens by its name.
it.each<{ link: string | null; opens: Opened; why: string }>([
  { link: '/live-timeline?x=1', opens: ['live-timeline', {}], why: 'any screen by its path, without its query' },
  { link: '/polling?award_id=7', opens: ['polling', { award_id: '7' }], why: 'a poll' },
  {
    link: '/merchant-live-sale-watch?liveSessionID=s1&community_name=Tea+Talk&community_id=7&community_logo=%2F1.png',
    opens: [
      'merchant-live-sale-watch',
      { liveSessionID: 's1', community_name: 'Tea Talk', community_id: '7', community_logo: '/1.png' },
    ],
    why: 'values encoded once, unlike those of a push message',
  },
  { link: null, opens: undefined, why: 'a banner without a link' },
])('a banner with $link: $why', ({ link, opens }) => {
  expect(opened(readActionPath(link, 'banner'))).toEqual(opens);
});
