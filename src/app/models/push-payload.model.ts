import type { ChatMessageModel } from './chat-message.model';

/** The chat message that a push message of type "chat" brings. */
type PushedChatMessage = Omit<ChatMessageModel, 'date_created' | 'status_id' | 'user_id'>;

/** The data of one push message. */
export interface PushPayload {
  /** "chat" for a message of a store chat; anything else is a notice. */
  type?: string;
  title: string;
  message: string;
  /** The route that a tap opens, with its query if `read-link.ts` knows it; "/lumavopatner" opens the partner app. */
  action_url: string;
  messageInfo?: PushedChatMessage;
}
