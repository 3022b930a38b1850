/** One message between a member and a store. */
export interface ChatMessageModel {
  contact_type: string;
  date_created: string;
  message_text: string;
  message_type: string;
  attachment_url: string | null;
  recipient_type: string;
  recipient_name: string;
  recipient_profile_image: string;
  recipient_user_id: number;
  sender_type: string;
  sender_name: string;
  sender_profile_image: string;
  sender_user_id: number;
  status_id: number;
  /** Tells this message from all others. */
  identifier: string;
  /** The member's account id. */
  user_id: number;
}
