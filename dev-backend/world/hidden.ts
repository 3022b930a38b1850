import type { MemberBlockedContent } from '../../src/app/models/post-reaction.model.ts';

let muted: MemberBlockedContent[] = [];
const reported = new Map<number, Set<string>>();

export function mute(content: MemberBlockedContent): void {
  muted.push(content);
}

/** Shows again what the member has muted in the channel, of this type. */
export function unmute({ type, channelID, memberID }: MemberBlockedContent): void {
  muted = muted.filter((row) => row.type !== type || row.channelID !== channelID || row.memberID !== memberID);
}

export function report(memberID: number, contentID: string | number): void {
  reported.set(memberID, (reported.get(memberID) ?? new Set()).add(String(contentID)));
}

export function isChannelMuted(memberID: number, channelID: number): boolean {
  return muted.some((row) => row.memberID === memberID && row.type === 'Channel' && row.channelID === channelID);
}

/** Whether the member has muted or reported this content, or muted its channel. */
export function isHidden(memberID: number, channelID: number, ids: readonly string[]): boolean {
  return (
    isChannelMuted(memberID, channelID) ||
    muted.some((row) => row.memberID === memberID && row.type !== 'Channel' && ids.includes(row.contentID ?? '')) ||
    ids.some((id) => reported.get(memberID)?.has(id))
  );
}
