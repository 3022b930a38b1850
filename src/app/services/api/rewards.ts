import {
  DailyReward,
  ReferralMember,
  Reward,
  RewardPolicyLine,
  RewardSteps,
  WeeklyRewardWinner,
} from '../../models/reward.model';
import { RewardSurveryResult, SurveyQuestion } from '../../models/survey.model';
import { RedeemRequestModel } from '../../models/wallet.model';
import { bare, neverTwice, path, RestClient, singleAttempt } from '../rest-client';

export const rewardOperations = (client: RestClient) => ({
  GetDailyRewards: (memberID: number) => client.get<DailyReward[]>(path`Member/GetDailyRewards/${memberID}`, bare),
  ClaimDailyRewards: (memberID: number) => client.get(path`Member/ClaimDailyRewards/${memberID}`, singleAttempt),
  /** The reward 0 stands for all of the region. */
  GetAllRewards: (reward_id: number, region_id: number) =>
    client.get<Reward[]>(path`Reward/GetAllRewards/${reward_id}/${region_id}`),
  GetStepsDetails: (id: number) => client.get<RewardSteps>(path`Reward/GetStepsDetails/${id}`),
  getRewardPolicy: (reward_id: number) => client.get<RewardPolicyLine[]>(path`Reward/GetRewardPolicy/${reward_id}`),
  GetWeeklyRewardWinnerList: () => client.get<WeeklyRewardWinner[]>(path`Reward/GetWeeklyRewardWinnerList`),
  GetReferralMembers: (referralCode: string) =>
    client.get<ReferralMember[]>(path`Public/GetReferralMembers/${referralCode}`),
  SendRewardUpdateNotification: (id: number) => client.get(path`Reward/SendRewardUpdateNotification/${id}`, neverTwice),
  /** Takes the id of the account. The operations around it take the id of the member. */
  getRewardAmount: (user_id: number) => client.get<{ data: number }>(path`Ads/GetRewardAmount/${user_id}`),
  InsertRedeemRequest: (obj: RedeemRequestModel) => client.post(path`Reward/InsertRedeemRequest`, obj, singleAttempt),
  /** The member's last withdrawal, if there is one. */
  GetRedeemStatus: (id: number) => client.get<RedeemRequestModel | null>(path`Reward/GetRedeemStatus/${id}`),

  /** Takes a region; 0 while the member's is not known. */
  GetSurveyQuestions: (id: number) => client.get<SurveyQuestion[]>(path`GameShows/GetSurveyQuestions/${id}`),
  InsertRewardSurveyResult: (obj: RewardSurveryResult[]) =>
    client.post(path`Reward/InsertRewardSurveyResult`, obj, neverTwice),
});
