/** A screen of the app, and the query that it reads. */
export interface Target {
  readonly path: string;
  readonly query: Readonly<Record<string, string>>;
}

/** What a scanned code leads to. The code of a voucher is empty if it had neither letters nor digits. */
type Scanned = { readonly target: Target } | { readonly voucher: string };

/** Where an address came from: a public link, a scanned code that holds one, the action path of a push message, a banner. */
type Source = 'link' | 'scan' | 'push' | 'banner';

/** Finds a value in an address. Undefined: without it the address opens nothing. */
type Reader = (address: string) => string | undefined;

interface Row {
  /** How the address names the screen. */
  readonly name: string;
  readonly from: readonly Source[];
  /** Decides between rows with the same name. */
  readonly when?: (address: string) => boolean;
  /** The screen's path, where it has another name. */
  readonly opens?: string;
  readonly query: Readonly<Record<string, Reader>>;
}

const everywhere: Source[] = ['link', 'scan', 'push', 'banner'];
const printed: Source[] = ['link', 'scan'];
const sent: Source[] = ['push', 'banner'];

const rows: readonly Row[] = [
  { name: 'community', from: printed, opens: 'channel_home', query: { channelID: segment } },
  { name: 'store', from: printed, opens: 'store_home', query: { channelID: segment } },
  { name: 'channel_home', from: sent, query: { channelID: first } },
  { name: 'store_home', from: sent, query: { channelID: first } },
  { name: 'video', from: everywhere, query: { _contentID: key('v', '_contentID'), _url: media('url', '_url') } },
  {
    name: 'img',
    from: printed,
    when: (address) => Number(getUrlParameter(address, 'isCollection')) === 1,
    opens: 'imgviewer',
    query: { _postId: needed('i'), _sqlID: key('isSql'), page: always('home') },
  },
  { name: 'img', from: printed, query: { _postId: needed('i'), _sqlID: key('isSql') } },
  { name: 'job', from: printed, query: { _postId: first } },
  { name: 'campaign', from: printed, query: { _postId: first } },
  { name: 'event', from: printed, query: { _postId: first } },
  { name: 'announcement', from: printed, query: same('_postId') },
  { name: 'text', from: ['link'], query: same('_postId') },
  { name: 'polling', from: ['link'], query: same('award_id') },
  { name: 'polling', from: sent, query: { award_id: first } },
  { name: 'signup', from: ['link'], query: { ref: first } },
  { name: 'livesessionschedule', from: ['link'], query: { _postId: needed('_postId'), _sqlID: always('1') } },
  {
    name: 'livesaleschedule',
    from: ['link'],
    opens: 'livesessionschedule',
    query: { _postId: needed('lv'), _sqlID: always('1') },
  },
  { name: 'recordedlivesession', from: ['link'], query: same('page', 'liveSessionID') },
  { name: 'recordedlivecommunity', from: ['link'], query: same('page', 'liveSessionID') },
  {
    name: 'live-community',
    from: ['link'],
    query: same('liveSessionID', 'community_name', 'community_logo', 'community_id', 'id'),
  },
  {
    name: 'live-community',
    from: ['push'],
    query: {
      ...same('liveSessionID', 'community_name', 'community_id', 'id'),
      ...encodedTwice('community_logo', 'community_title', 'is_donation_enabled', 'donation_button_text'),
    },
  },
  {
    name: 'merchant-live-sale-watch',
    from: ['link'],
    query: {
      liveSessionID: key('sessionId'),
      community_name: key('store_name'),
      community_logo: key('store_logo'),
      community_id: key('store_id'),
      id: key('seqId'),
    },
  },
  {
    name: 'merchant-live-sale-watch',
    from: ['push'],
    query: {
      ...same('liveSessionID', 'community_name', 'community_id', 'id'),
      ...encodedTwice('community_logo', 'community_title'),
    },
  },
  {
    name: 'merchant-live-sale-watch',
    from: ['banner'],
    query: same('liveSessionID', 'community_name', 'community_logo', 'community_id'),
  },
  {
    name: 'live-quiz-contest',
    from: ['link'],
    query: { ...same('liveSessionID'), actual_recording_file_url: media('actual_recording_file_url') },
  },
  {
    name: 'golive',
    from: ['link'],
    opens: 'live_video',
    query: same('liveSessionID', 'community_name', 'community_logo', 'community_id'),
  },
  { name: 'product-qanda', from: ['push'], query: same('channel_id', 'product_id') },
];

/** What a link on the public web site opens, or undefined. */
export function readPublicLink(link: string): Target | undefined {
  return read(link, link.split('/')[3], 'link');
}

/**
 * What the path of a public link opens in a browser, where the app is missing. Undefined: the screen of this path can read
 * its query as it is.
 */
export function readPublicPath(path: string): Target | undefined {
  const target = read(path, path.split('/')[1], 'link');
  const values = Object.entries(target?.query ?? {});
  const isForeign = values.some(([, value]) => value) && !values.some(([name]) => getUrlParameter(path, name));
  return isForeign ? target : undefined;
}

/** What a scanned code holds: a public link, a voucher code (any text without a slash), or nothing for the app. */
export function readScannedText(text: string): Scanned | undefined {
  if (text && !text.includes('/')) return { voucher: text.replace(/[^a-z0-9 ]/gi, '') };
  const target = read(text, text.split('/')[3], 'scan');
  return target && { target };
}

/**
 * What the action path of a push message or the link of a banner opens. If the table doesn't have its name, that is the path of a
 * screen.
 */
export function readActionPath(
  actionPath: string | null | undefined,
  source: 'push' | 'banner' = 'push',
): Target | undefined {
  if (!actionPath) return undefined;
  const piece = actionPath.split('/')[1];
  const name = nameIn(piece);
  if (name === undefined) return undefined;
  const isKnown = rows.some((row) => row.name === name && row.from.includes(source));
  return isKnown ? read(actionPath, piece, source) : { path: name, query: {} };
}

/** The value of a key in an address with a query, or the empty text. */
export function getUrlParameter(address: string, name: string): string {
  const [, query] = /\?([^#]*)/.exec(address) ?? [];
  return new URLSearchParams(query).get(name) ?? '';
}

function read(address: string, piece: string | undefined, source: Source): Target | undefined {
  const row = rows.find(
    ({ name, from, when }) => name === nameIn(piece) && from.includes(source) && (when?.(address) ?? true),
  );
  if (!row) return undefined;
  const query: Record<string, string> = {};
  for (const [name, reader] of Object.entries(row.query)) {
    const value = reader(address);
    if (value === undefined) return undefined;
    query[name] = value;
  }
  return { path: row.opens ?? row.name, query };
}

function nameIn(piece: string | undefined): string | undefined {
  return piece?.split(/[?#]/, 1)[0];
}

/** The last piece of the path, after the screen's name. */
function segment(address: string): string | undefined {
  const [, value] = /\/(?:community|store)\/([^/?#]+)/.exec(address) ?? [];
  return value && decoded(value);
}

/** The value of the first key, whatever it is called. */
function first(address: string): string | undefined {
  const [, value] = /\?[^=]*=([^=&#]+)/.exec(address) ?? [];
  return value && decoded(value);
}

/** The value of the first of these keys that the address has. */
function key(...names: string[]): (address: string) => string {
  return (address) => names.map((name) => getUrlParameter(address, name)).find(Boolean) ?? '';
}

function needed(name: string): Reader {
  return (address) => getUrlParameter(address, name) || undefined;
}

function always(value: string): Reader {
  return () => value;
}

/** The address of a video. Links come from anywhere: only what a player can load is handed on. */
function media(...names: string[]): Reader {
  const find = key(...names);
  return (address) => (/^(https?:\/)?\//i.test(find(address)) ? find(address) : '');
}

function same(...names: string[]): Record<string, Reader> {
  return Object.fromEntries(names.map((name) => [name, key(name)]));
}

function encodedTwice(...names: string[]): Record<string, Reader> {
  return Object.fromEntries(names.map((name) => [name, (address) => decoded(getUrlParameter(address, name))]));
}

/** A text with a bare "%" stays as it is. */
function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
