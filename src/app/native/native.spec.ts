/*
 * Checks how a phone is chosen and simulated, and how links, shared texts and push data are
 * translated. The simulation tests set an address, choose a phone as a start of the app would, and
 * steer it through window.phone. Choices and prepared starts carry over from one start to the next
 * within a test, so the order of the calls matters. The other tests call single functions, with
 * the network replaced where one may be asked.
 */
import { firstValueFrom } from 'rxjs';

import { choosePhone } from './choose-phone';
import { shareAddress } from './share-address';
import { followLink } from './short-links';
import { unpackRecords } from './unpack-records';

/**
 * Changes the address without loading the page, so the session storage survives as it does between
 * starts in one tab.
 */
async function startAt(address: string): ReturnType<typeof choosePhone> {
  history.replaceState(null, '', address);
  return choosePhone();
}

describe('a simulated phone', () => {
  // The chosen phone is kept in the session storage and would otherwise leak into the next test.
  afterEach(() => sessionStorage.clear());

  it('is chosen once for all later starts, and leaves no trace in the address', async () => {
    expect((await startAt('/channel_home?channelID=MTI=&phone=ios&panel=off')).platform).toBe('ios');
    expect(new URLSearchParams(location.search).get('channelID')).toBe('MTI=');
    expect(location.search).not.toContain('phone');

    // Stands for signing in, which the choice must survive.
    localStorage.clear();
    expect((await startAt('/home_member')).platform).toBe('ios');
    // The word none is stored like any other choice, so the start after it, without a parameter,
    // is still a browser.
    expect((await startAt('/?phone=none')).platform).toBe('browser');
    expect((await startAt('/')).platform).toBe('browser');
  });

  it('hands a push message that started the app to the first listener only', async () => {
    const phone = await startAt('/?phone=android&panel=off');
    // The tap comes before anyone listens, as when a message starts the app.
    window.phone.tapPush({ action_url: '/notifications' });
    expect(await firstValueFrom(phone.pushTapped)).toEqual({ action_url: '/notifications' });

    const later: unknown[] = [];
    phone.pushTapped.subscribe((push) => later.push(push));
    expect(later).toEqual([]);
  });

  it('is started by a link once', async () => {
    await startAt('/?phone=android&panel=off');
    // This counts for the next start alone: the second start has the link, and the third has none.
    // The link is answered although readiness is held and never released.
    window.phone.prepareStart({ openingLink: 'https://lumavo.example/event?e=1', isReadyHeld: true });
    const opened = await startAt('/');
    expect(await opened.openingLink()).toEqual({ deepLink: 'https://lumavo.example/event?e=1' });
    expect(await (await startAt('/')).openingLink()).toBeUndefined();
  });
});

it.each([
  { address: 'https://lumavo.example/video?v=1', why: 'a page of the public site' },
  {
    address: 'https://go.lumavo.example/?link=https%3A%2F%2Flumavo.example%2Fvideo%3Fv%3D1&apn=io.lumavo.pk',
    why: 'a long link',
  },
  { address: 'https://go.lumavo.example/x7Yq', why: 'a short link, which the service knows' },
])('finds what an opened address leads to: $why', async ({ address }) => {
  // The service knows only the short link and answers anything else with an empty record, so the
  // first two results can come only from the address itself.
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) =>
    Promise.resolve(
      Response.json(
        body.includes('https://go.lumavo.example/x7Yq') ? { deepLink: 'https://lumavo.example/video?v=1' } : {},
      ),
    ),
  );
  expect(await followLink(address)).toEqual({ deepLink: 'https://lumavo.example/video?v=1' });
  vi.unstubAllGlobals();
});

it('shares text that cannot become a part of the address', () => {
  // The characters &, # and ? would split or cut the address if they were not encoded.
  const address = shareAddress('whatsapp', { message: 'Tea & cake #1?', url: 'https://go.lumavo.example/a?b=c&d=e' });
  expect(new URL(address).searchParams.get('text')).toBe('Tea & cake #1? https://go.lumavo.example/a?b=c&d=e');
  // An unencoded & would show up here as a further parameter.
  expect([...new URL(address).searchParams.keys()]).toEqual(['text']);
});

it('unpacks the records of a push message and leaves texts alone', () => {
  // The title begins with a brace but is not JSON, so it must stay a text.
  const data = { type: 'chat', title: '{Sale} today', messageInfo: '{"sender_user_id":7}' };
  expect(unpackRecords(data)).toEqual({ ...data, messageInfo: { sender_user_id: 7 } });
});
