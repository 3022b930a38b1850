export interface NomineeModel {
  id: number;
  title: string;
  description: string;
  image: string;
  /** The share of the votes, from 0 to 100. */
  percentage: number;
}

/** A poll in which each member votes for one nominee. */
export interface AwardModel {
  id: number;
  title: string;
  description: string;
  image: string;
  end_date: string;
  /** 0 until the member has voted. */
  user_voted: number;
  /** The nominee whom the member voted for. */
  selected_nominee: string;
  nominees: NomineeModel[];
}

export interface UserAwardVoting {
  award_id: number;
  nominee_id: number;
  /** The account id. */
  user_id: number;
}
