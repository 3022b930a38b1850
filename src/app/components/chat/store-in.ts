/*
 * Picks the side of a message that is not the given account, with the name and logo the message
 * carries for it.
 */
import { ChatMessageModel } from '../../models/chat-message.model';

/** The other side of a conversation. */
export function storeIn(message: ChatMessageModel, accountID: number) {
  return message.sender_user_id === accountID
    ? { id: message.recipient_user_id, name: message.recipient_name, logo: message.recipient_profile_image }
    : { id: message.sender_user_id, name: message.sender_name, logo: message.sender_profile_image };
}
