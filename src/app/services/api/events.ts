import { EventModel, FollowedEvent, FollowedEventKey, MemberEventModel } from '../../models/event.model';
import { neverTwice, path, RestClient } from '../rest-client';

export const eventOperations = (client: RestClient) => ({
  GetEventByPostID: (id: number, postid: string) => client.get<EventModel>(path`Member/GetEventByID/${id}/${postid}`),
  GetEventByID: (id: number) => client.get<EventModel>(path`Member/GetEventByID/${id}`),
  GetEventsByChannelID: (channelID: number) =>
    client.get<EventModel[]>(path`Organization/GetEventsByChannelID/${channelID}`),
  AddEventFollowUp: (obj: MemberEventModel) => client.post(path`Member/AddEventFollowUp`, obj, neverTwice),
  /** A refusal means that there are none. */
  GetMemberFollowedEvents: (memberID: number) =>
    client.get<FollowedEvent[]>(path`Member/GetMemberFollowedEvents/${memberID}`),
  DeleteEventFollowUp: (obj: FollowedEventKey) => client.post(path`Member/DeleteEventFollowUp`, obj, neverTwice),
});
