import { ChatMessageModel } from '../../models/chat-message.model';
import { bare, neverTwice, path, RestClient } from '../rest-client';

export const chatOperations = (client: RestClient) => ({
  AddChatMessage: (obj: ChatMessageModel) => client.post(path`Common/AddChatMessage`, obj, neverTwice),
  /** The latest message of each conversation. */
  GetMemberLastChatMessages: (userId: number) =>
    client.get<ChatMessageModel[]>(path`Common/GetMemberLastChatMessages/${userId}`, bare),
  /** The page's messages and the number of all. */
  GetMemberChatConversation: (store_id: number, member_user_id: number, pageNum: number) =>
    client.get<[ChatMessageModel[], number] | null>(
      path`Common/GetMemberChatConversation/${store_id}/${member_user_id}/${pageNum}`,
      bare,
    ),
});
