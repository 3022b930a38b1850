/** The chat message that a push message of type "chat" brings. */
export interface PushedChatMessage {
  contact_type: string;
  message_text: string;
  message_type: string;
  attachment_url: string;
  recipient_type: string;
  recipient_name: string;
  recipient_profile_image: string;
  recipient_user_id: number;
  sender_type: string;
  sender_name: string;
  sender_profile_image: string;
  sender_user_id: number;
  identifier: string;
}

/** The data of one push message. */
export interface PushPayload {
  /** "chat" for a message of a store chat; anything else is a notice. */
  type?: string;
  title: string;
  message: string;
  /** The route that a tap opens, with its query; "/lumavopatner" opens the partner app. */
  action_url: string;
  messageInfo?: PushedChatMessage;
}
