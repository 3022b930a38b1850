import { readActionPath, Target } from '../../helpers/links/read-link';
import { Reward } from '../../models/reward.model';

/** The reward for inviting friends, whose own page asks for it by its id. */
export const REFERRAL = 13;

/** The screen that a reward opens. */
export function rewardTarget({ id, action_link }: Pick<Reward, 'id' | 'action_link'>): Target {
  const query = { reward_id: String(id) };
  if (!action_link) return { path: 'rewards-details', query };
  const target = readActionPath(action_link, 'banner') ?? { path: action_link, query: {} };
  return id === REFERRAL && target.path !== 'live-quiz-contest' ? { ...target, query } : target;
}
