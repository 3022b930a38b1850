import { AwardModel, UserAwardVoting } from '../../models/award.model';
import { neverTwice, path, RestClient } from '../rest-client';

export const awardOperations = ({ authorised }: RestClient) => ({
  GetAwardByID: (award_id: number, user_id: number) =>
    authorised.get<AwardModel>(path`Award/GetAwardByID/${award_id}/${user_id}`),
  InsertNomineeVote: (obj: UserAwardVoting) => authorised.post(path`Award/InsertNomineeVote`, obj, neverTwice),
});
