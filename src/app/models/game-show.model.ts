/** The key of an option. The same key can come as a number or as a text. */
export type OptionKey = string | number;

export interface QuestionnaireOptionsModel {
  /** The option's key, "A" for example. */
  option: OptionKey;
  text: string;
  is_correct: boolean;
}

export interface ShowPrize {
  title: string;
  image: string;
  worth_amount: number;
  /** True: the prize is `worth_amount` in cash. False: it is `total_units` of what the title says. */
  is_cash: boolean;
  total_units: number;
}

/** A question of a quiz show. */
export interface QuestionModel {
  show_question_id: number;
  question: string;
  /** Missing if the host has sent no options. */
  options?: QuestionnaireOptionsModel[];
  show_prize: ShowPrize[];
}

/** The winner of one question, as the show announces it. */
export interface ShowWinnerModel {
  /** The account id. */
  user_id: number;
  name: string;
  /** Picture and title of the prize. */
  image: string;
  title: string;
  /** The key of the right option. */
  selected_option: OptionKey;
  answer_given_within_seconds: number;
  /** The texts of the question and of its right answer. */
  question?: string;
  answer?: string;
  is_cash?: boolean;
  worth_amount?: number;
}

/** The message that the host has pinned above the chat. */
export interface PinnedMessage {
  pinned_msg: boolean;
  /** HTML in Base64. Only used while `pinned_msg` is true. */
  html_pinned?: string;
}

/** The state of a running show, for members who join late. */
export interface PinCheck extends PinnedMessage {
  /** A question is open. */
  show_ques: boolean;
}

/** A row of the winners of a whole show. */
export interface ShowPrizeWinner {
  prize_title?: string;
  is_cash: boolean;
  name: string;
  answer_given_within_seconds: number;
}

/** The show now on air. */
export interface ActiveShow {
  show_id: number;
  /** The stream id of its live session. */
  session_id: string;
  title: string;
}

/** The next show. */
export interface ShowsModel {
  id: number;
  stream_id: string;
  show_start_time: string;
  questions: QuestionModel[];
}

export interface EndedShow {
  id: number;
  stream_id: string;
  actual_recording_file_url: string;
  show_start_time: string;
  show_banner: string;
}

/** When the show runs. */
export interface ShowDetails {
  banner_url: string;
  days: string;
  timings: string;
  is_comming_soon: boolean;
}

/** The open question, and the member's answer to it. */
export interface SelectedAnswer {
  show_question_id: number;
  /** None while the member has not answered. */
  selected_option?: OptionKey | null;
  /** When the host has asked it. */
  pin_time?: string | null;
}

/** The show that ran in a live session. */
export interface ShowOfSession {
  show_id: number;
  subscriber_count: number;
}
