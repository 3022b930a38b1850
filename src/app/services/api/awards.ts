import { AwardModel, UserAwardVoting } from '../../models/award.model';
import { neverTwice, path, RestClient } from '../rest-client';

export const awardOperations = (client: RestClient) => ({
  GetAwardByID: (award_id: number, user_id: number) =>
    client.get<AwardModel>(path`Award/GetAwardByID/${award_id}/${user_id}`),
  InsertNomineeVote: (obj: UserAwardVoting) => client.post(path`Award/InsertNomineeVote`, obj, neverTwice),
});
