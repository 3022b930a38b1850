import type { QuestionModel, ShowWinnerModel } from './game-show.model';

/**
 * A document that live screens write to the document store. The collection "chat" has the lines and notices of the chat, "events"
 * has all else.
 */
export interface LiveSaleDocument {
  /** The moment of writing in milliseconds since 1970, in digits. */
  createdAt: string;
  /** The stream id. */
  sessionId?: string;
  storeId?: string;
  storeName?: string;
  memberId?: number;
  /** The account id. */
  user_id?: number;
  description?: string;

  // A chat line
  userName?: string;
  avatar?: string;
  message?: string;

  // Events
  event?:
    | 'joined'
    | 'unjoined'
    | 'GetAnswer'
    | 'donate'
    | 'PinQuestion'
    | 'UnPinQuestion'
    | 'announcement'
    | 'sessionEnded'
    | 'sessionend';
  /** The id of the question that the member has answered. */
  ans?: number;
  question?: QuestionModel;
  /** The pinned question is over. */
  hide?: boolean;
  announcement?: ShowWinnerModel;
}

export interface LiveSaleDocumentRequest {
  /** The stream id. */
  sessionId: string;
  collection: 'chat' | 'events';
}

export interface NewLiveSaleDocument extends LiveSaleDocumentRequest {
  document: LiveSaleDocument;
}

/** A document as a watch delivers it. */
export interface LiveSaleDocumentChange {
  /** "added" also when it was delivered before and has not changed since. */
  type: 'added' | 'modified';
  key: string;
  document: LiveSaleDocument;
}
