export interface SurveyOption {
  id: number;
  text: string;
  question_id: number;
  /** The value that an answer sends. */
  option: string;
}

export interface SurveyQuestion {
  id: number;
  question: string;
  options: SurveyOption[];
}

/** The answer to one question of the survey. */
export interface RewardSurveryResult {
  question_id: number;
  selected_option: string;
  /** The account id. */
  user_id: number;
  region_id: number;
  reward_id: number;
  member_id: number;
}
