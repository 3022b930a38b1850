import {
  ActiveShow,
  EndedShow,
  OptionKey,
  QuestionModel,
  SelectedAnswer,
  ShowDetails,
  ShowOfSession,
  ShowPrize,
  ShowPrizeWinner,
  ShowsModel,
} from '../../models/game-show.model';
import { bare, neverTwice, path, repeatable, RestClient } from '../rest-client';

/** Each `user_id` is an account id. */
export const gameShowOperations = (client: RestClient) => ({
  /** The first row is the show now on air; without one the reply is a refusal. */
  GetActiveGameShow: () => client.get<ActiveShow[]>(path`GameShows/GetActiveGameShow`),
  GetShowDetails: () => client.get<ShowDetails>(path`GameShows/GetShowDetails`),
  InsertShowParticipants: (show_id: number, user_id: number) =>
    client.get(path`GameShows/InsertShowParticipants/${show_id}/${user_id}`, neverTwice),
  /** The back end decides whether the answer is right, and ignores `is_correct`. */
  InsertShowQuestionnaireAnswers: (
    show_id: number,
    show_question_id: number,
    user_id: number,
    is_correct: boolean,
    selected_option: OptionKey,
  ) =>
    client.get(
      path`GameShows/InsertShowQuestionnaireAnswers/${show_id}/${show_question_id}/${user_id}/${is_correct}/${selected_option}`,
      neverTwice,
    ),
  GetSelectedAnswers: (show_id: number, user_id: number) =>
    client.get<SelectedAnswer[]>(path`GameShows/GetSelectedAnswers/${show_id}/${user_id}`),
  /** The first element is the list of winners. */
  GetAllShowWinners: (obj: { show_id: number }) =>
    client.post<[ShowPrizeWinner[]]>(path`GameShows/GetAllShowWinners`, obj),
  /** Whether the member will be told when the show starts. */
  GetShowNotification: (user_id: number, show_id: number) =>
    client.get<boolean>(path`GameShows/GetShowNotification/${user_id}/${show_id}`),
  /** Turns that message on or off, and answers whether it is on. */
  AddDeleteShowNotifications: (user_id: number, show_id: number) =>
    client.get<boolean>(path`GameShows/AddDeleteShowNotifications/${user_id}/${show_id}`, neverTwice),
  /** `id` is a region. If no show is planned, the back end refuses. */
  GetUpcomingGameShow: (id: number) => client.get<ShowsModel>(path`GameShows/GetUpcomingGameShow/${id}`),
  /** Takes a region. */
  GetEndedGameShowsByRegionID: (id: number) =>
    client.get<EndedShow[]>(path`GameShows/GetEndedGameShowsByRegionID/${id}`),
  UpdateShowSessionEndTime: (id: number) => client.get(path`GameShows/UpdateShowSessionEndTime/${id}`, repeatable),
  /** The first row is the question now asked. */
  GetPinQueDetailByShowID: (show_id: number) =>
    client.get<QuestionModel[]>(path`GameShows/GetPinQueDetailByShowID/${show_id}`, bare),
  /** What the member has won in the show. */
  GetShowWinners: (show_id: number, user_id: number) =>
    client.get<ShowPrize[]>(path`GameShows/GetShowWinners/${show_id}/${user_id}`, bare),
  /** Takes the stream id. The first row is the show. */
  GetShowIDBySessionID: (session_id: string) =>
    client.get<ShowOfSession[]>(path`GameShows/GetShowIDBySessionID/${session_id}`, bare),
});
