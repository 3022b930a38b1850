/*
 * Checks which live messages isReadableMessage lets through, by event and data. Length alone does
 * not decide: a pinned picture of half a million characters passes, while 20,000 options or 20,000
 * short tags are refused.
 */
import { LiveEvent } from '../../models/live-socket-message.model';
import { isReadableMessage } from './readable';

const question = (options: number) => ({
  question: 'Which one?',
  options: Array.from({ length: options }, (_, at) => ({ option: String(at), text: 'This one' })),
});
/**
 * The HTML is sent as Base64. Since btoa throws on characters above U+00FF, test texts have to
 * stay within that range.
 */
const pinned = (html: string) => ({ pinned_msg: true, html_pinned: btoa(html) });

it.each<{ event: LiveEvent; data: unknown; isReadable: boolean; why: string }>([
  { event: 'PinQuestion', data: question(4), isReadable: true, why: 'a question as hosts ask it' },
  { event: 'PinQuestion', data: question(20_000), isReadable: false, why: 'its options would stop the page' },
  {
    event: 'sticky_msg',
    data: pinned(`<img src="data:image/png;base64,${'A'.repeat(500_000)}">`),
    isReadable: true,
    why: 'a pinned message may hold a whole picture',
  },
  { event: 'join', data: 'Sana Malik', isReadable: true, why: 'nothing of it is read' },
  { event: 'sticky_msg', data: pinned('<b>a</b>'.repeat(20_000)), isReadable: false, why: 'its tags would, too' },
])('lets $event through or not: $why', ({ event, data, isReadable }) => {
  expect(isReadableMessage({ event, data })).toBe(isReadable);
});
