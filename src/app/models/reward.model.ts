import type { MemberInfo } from './user.model';

/** One of the seven days of the daily check-in. */
export interface DailyReward {
  /** The day's number. */
  rowNum: number;
  dailycoins: number;
  /** The day that can be claimed now. */
  isActive: boolean;
  /** The day that has been claimed today. */
  isCoinRewarded: boolean;
}

export interface Reward {
  id: number;
  /** The reward's name. */
  reward_type: string;
  short_descriptions: string;
  expiry_date?: string | null;
  icon?: string;
  short_icon?: string;
  short_detail?: string;
  /** The route that the reward opens instead of its details. */
  action_link?: string;
  /** The description, as HTML. */
  html: string;
}

/** The steps towards the referral reward: 0 while a step is not done. */
export interface RewardSteps {
  /** The survey. */
  step_1: number;
  step_2: number;
  step_3: number;
}

export interface RewardPolicyLine {
  policy: string;
}

export interface WeeklyRewardWinner {
  memberName: string;
  prize: string;
  profileImage?: string;
  /** The winner's video, when there is one. */
  post_id?: string;
  contentId?: string;
  videoUrl?: string;
}

export type ReferralMember = Pick<MemberInfo, 'id' | 'firstName' | 'lastName'>;
