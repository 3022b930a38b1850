import { EventModel, FollowedEvent, FollowedEventKey, MemberEventModel } from '../../models/event.model';
import { neverTwice, path, RestClient } from '../rest-client';

export const eventOperations = ({ authorised }: RestClient) => ({
  GetEventByPostID: (id: number, postid: string) =>
    authorised.get<EventModel>(path`Member/GetEventByID/${id}/${postid}`),
  GetEventByID: (id: number) => authorised.get<EventModel>(path`Member/GetEventByID/${id}`),
  GetEventsByChannelID: (channelID: number) =>
    authorised.get<EventModel[]>(path`Organization/GetEventsByChannelID/${channelID}`),
  AddEventFollowUp: (obj: MemberEventModel) => authorised.post(path`Member/AddEventFollowUp`, obj, neverTwice),
  /** A refusal stands for none. */
  GetMemberFollowedEvents: (memberID: number) =>
    authorised.get<FollowedEvent[]>(path`Member/GetMemberFollowedEvents/${memberID}`),
  DeleteEventFollowUp: (obj: FollowedEventKey) => authorised.post(path`Member/DeleteEventFollowUp`, obj),
});
