/*
 * Serves events, which are read out of posts, and keeps in memory which member follows which of
 * them. At start, the settled member gets up to four coming events to follow. Later requests
 * change the same `followed` map through `follow` and the delete operation, and each change stores
 * a new list for the member.
 */
import type { FollowedEvent, FollowedEventKey, MemberEventModel } from '../../src/app/models/event.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { sentByMember } from '../sent-by-member.ts';
import { findEvent } from '../world/events.ts';
import { fromNow } from '../world/people.ts';
import { eventIn, posts } from '../world/posts.ts';
import { settledMember } from '../world/ready-made.ts';

/** The events that members follow, by their member ids. */
const followed = new Map<number, FollowedEvent[]>();
/**
 * Path ids are text and body ids are numbers. A Map tells '7' from 7, so each id becomes a number
 * first.
 */
const followedBy = (memberID: number | string) => followed.get(Number(memberID)) ?? [];

const noEvent = refusal('This event does not exist.');

/**
 * Puts the event at the front of the member's list and drops an earlier entry for it, so following
 * twice renews the date without a duplicate. False means that there is no such event.
 */
function follow(memberID: number, eventID: number, dateCreated = fromNow(0)): boolean {
  const found = findEvent(eventID);
  if (!found) return false;
  const { id, title, location, image, startTime, endTime } = found.event;
  const others = followedBy(memberID).filter((event) => event.id !== id);
  const event = { id, postID: found.post.record.id, title, location, image, startTime, endTime, dateCreated };
  followed.set(memberID, [event, ...others]);
  return true;
}

/** The next events to start. The first of them was followed last. */
const coming = posts
  .map(eventIn)
  .filter((event) => !!event)
  .filter((event) => !event.hasStarted)
  .sort((one, other) => one.startTime.localeCompare(other.startTime))
  .slice(0, 4);
// Since `follow` puts each event in front, the soonest must come last. With four events, the
// offsets run from -120 for the latest to -30 for the soonest.
for (const [at, { id }] of coming.reverse().entries()) {
  follow(settledMember.user.memberInfo.id, id, fromNow(-30 * (coming.length - at)));
}

export const events = [
  operation('GET Member/GetEventByID/:eventID', ({ params }) => {
    const found = findEvent(params.eventID);
    return found ? success(found.event) : noEvent;
  }),
  operation('GET Member/GetEventByID/:eventID/:postID', ({ params }) => {
    const found = findEvent(params.eventID);
    // The event must also belong to the post in the path.
    return found?.post.record.id === params.postID ? success(found.event) : noEvent;
  }),
  operation('GET Organization/GetEventsByChannelID/:channelID', ({ params }) =>
    success(
      posts
        .filter(({ record }) => record.authorID === Number(params.channelID))
        .map(eventIn)
        .filter((event) => !!event),
    ),
  ),
  operation('GET Member/GetMemberFollowedEvents/:memberID', ({ params }) => {
    const events = followedBy(params.memberID);
    return events.length ? success(events) : refusal('You follow no events.');
  }),
  sentByMember('POST Member/AddEventFollowUp', ({ eventID, memberID }: MemberEventModel) =>
    follow(memberID, eventID) ? success() : noEvent,
  ),
  sentByMember('POST Member/DeleteEventFollowUp', ({ eventID, memberID }: FollowedEventKey) => {
    const kept = followedBy(memberID).filter(({ id }) => id !== eventID);
    // An equal length means that nothing was removed.
    if (kept.length === followedBy(memberID).length) return refusal('You do not follow this event.');
    followed.set(memberID, kept);
    return success();
  }),
];
