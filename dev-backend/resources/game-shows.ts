/*
 * Runs the game shows: who takes part, which question is open, who answered it and who won. A show
 * has no state of its own here. The live session with its `stream_id` decides: no session means
 * planned, 'Live' means on air and 'Recorded' means over. Open questions come from the world's
 * `openQuestions`, while answers and wishes for notices are kept in this module's memory. An
 * accepted answer is judged once, when it arrives, and the lists of winners are later computed
 * from the stored results.
 */
import type {
  ActiveShow,
  EndedShow,
  QuestionModel,
  SelectedAnswer,
  ShowDetails,
  ShowOfSession,
  ShowPrizeWinner,
  ShowsModel,
} from '../../src/app/models/game-show.model.ts';
import { type Call, operation, refusal, success } from '../operation.ts';
import { type Account } from '../world/accounts.ts';
import { PAKISTAN } from '../world/countries.ts';
import { openQuestions, participants, questions, type Show, shows } from '../world/game-shows.ts';
import { endSession, findSession } from '../world/live-sessions.ts';
import { media } from '../world/media.ts';
import { fullName, people, pick } from '../world/people.ts';

/**
 * Adds to the app's own answer type what is needed to find an answer again and to rank it: the
 * show, the account, the result and the time taken.
 */
interface Answer extends SelectedAnswer {
  readonly showID: number;
  readonly account: Account;
  readonly isRight: boolean;
  readonly seconds: number;
}

/**
 * New answers are put in front, so lists made from this one start with the latest.
 */
const answers: Answer[] = [];
/** Who wants a message when a show starts. Each entry has the ids of the account and the show. */
const notices = new Set<string>();

const noShow = refusal('This show does not exist.');
const findShow = (id: string | number) => shows.find((show) => show.id === Number(id));
/**
 * A show without a session is neither on air nor over, so both this check and `isOver` are false
 * for it.
 */
const isOnAir = ({ stream_id }: Show) => findSession(stream_id)?.mode === 'Live';
/** The shows of Pakistan are shown in all regions. */
const isSeenIn =
  (region: string) =>
  ({ regionID }: Show) =>
    regionID === PAKISTAN || regionID === Number(region);
const isOver = ({ stream_id }: Show) => findSession(stream_id)?.mode === 'Recorded';

/**
 * Accounts are compared as objects, not by id, so this relies on one shared object for each
 * account. The show is part of the search because question ids alone do not tell which show an
 * answer belongs to.
 */
const answerTo = ({ show_question_id }: QuestionModel, showID: number, account: Account) =>
  answers.find(
    (answer) => answer.account === account && answer.showID === showID && answer.show_question_id === show_question_id,
  );

/**
 * A question that is unknown or has no prize gives an empty list, so it adds no row where the
 * prizes are flattened.
 */
const prizeOf = (questionID: number) =>
  questions.find(({ show_question_id }) => show_question_id === questionID)?.show_prize ?? [];

/**
 * Lists the right answers of real members first, then one made-up winner for each question. Every
 * winner gets one row for each prize of the question, so a question with two prizes gives two
 * rows. A cash prize shows its amount as the title.
 */
function winnersOf(showID: number): ShowPrizeWinner[] {
  const here = answers
    .filter((answer) => answer.showID === showID && answer.isRight)
    .map(({ account, show_question_id, seconds }) => ({ name: fullName(account.user), show_question_id, seconds }));
  // The show's id shifts the choice of people. The times grow by three seconds: 4, 7, 10 and so
  // on.
  const elsewhere = questions.map(({ show_question_id }, at) => ({
    name: pick(people, showID + at).name,
    show_question_id,
    seconds: 4 + at * 3,
  }));
  return [...here, ...elsewhere].flatMap(({ name, show_question_id, seconds }) =>
    prizeOf(show_question_id).map(({ is_cash, title, worth_amount }) => ({
      prize_title: is_cash ? String(worth_amount) : title,
      is_cash,
      name,
      answer_given_within_seconds: seconds,
    })),
  );
}

/**
 * Some of these GET operations change state: they add participants, store answers, switch notices
 * and end sessions. So a repeated request can matter.
 */
export const gameShows = [
  operation('GET GameShows/GetActiveGameShow', ({ account }) => {
    const { regionID } = account.user.memberInfo;
    const show = shows.find((show) => show.regionID === regionID && isOnAir(show));
    if (!show) return refusal('No show is on air now.');
    return success([{ show_id: show.id, session_id: show.stream_id, title: show.title } satisfies ActiveShow]);
  }),
  operation('GET GameShows/GetShowDetails', () =>
    success({
      banner_url: media('adverts/banner-tech-week.jpg'),
      days: 'Every Friday',
      timings: '8:00 PM',
      is_comming_soon: true,
    } satisfies ShowDetails),
  ),
  operation('GET GameShows/GetShowIDBySessionID/:streamID', ({ params }) =>
    success(
      shows
        .filter(({ stream_id }) => stream_id === params.streamID)
        .map(({ id, stream_id }): ShowOfSession => ({
          show_id: id,
          subscriber_count: findSession(stream_id)?.subscriber_count ?? 0,
        })),
    ),
  ),
  operation('GET GameShows/InsertShowParticipants/:showID/:userID', ({ params }) => {
    const session = findSession(findShow(params.showID)?.stream_id ?? '');
    if (!session) return noShow;
    const present = participants.get(Number(params.showID)) ?? new Set();
    participants.set(Number(params.showID), present);
    // The check has to come before the id is added. A member who joins again is then not counted
    // twice.
    if (!present.has(Number(params.userID))) session.subscriber_count++;
    present.add(Number(params.userID));
    return success();
  }),

  operation('GET GameShows/GetPinQueDetailByShowID/:showID', ({ params }) => {
    const show = findShow(params.showID);
    // The question is handed out only while the show is on air. Otherwise the answer is an empty
    // list, not a refusal.
    const open = show && isOnAir(show) && openQuestions.get(show.id);
    return success(open ? [open.question] : []);
  }),
  operation(
    'GET GameShows/InsertShowQuestionnaireAnswers/:showID/:questionID/:userID/:isCorrect/:option',
    ({ account, params }) => {
      const show = findShow(params.showID);
      const open = show && openQuestions.get(show.id);
      // The id must be that of the question open now, so an answer to an earlier question is
      // refused even while the show goes on.
      if (!open || !isOnAir(show) || open.question.show_question_id !== Number(params.questionID)) {
        return refusal('This question is closed.');
      }
      const { question, at } = open;
      if (answerTo(question, show.id, account)) return refusal('You have already answered this question.');
      const choice = question.options?.find(({ option }) => option === params.option);
      if (!choice) return refusal('The question has no such answer.');
      // Whether the answer is right comes from the stored option, and `isCorrect` in the path is
      // not used. The time runs from the opening of the question: opened at 20:00:00.0 and
      // answered at 20:00:07.4 gives 7 seconds.
      answers.unshift({
        account,
        showID: show.id,
        show_question_id: question.show_question_id,
        selected_option: choice.option,
        isRight: choice.is_correct,
        pin_time: at,
        seconds: Math.round((Date.now() - Date.parse(at)) / 1000),
      });
      return success();
    },
  ),
  operation('GET GameShows/GetSelectedAnswers/:showID/:userID', ({ account, params }) => {
    const open = openQuestions.get(Number(params.showID));
    // No open question gives an empty list. An open question without an answer gives one row whose
    // option is null.
    if (!open) return success([]);
    const { show_question_id } = open.question;
    const selected_option = answerTo(open.question, Number(params.showID), account)?.selected_option ?? null;
    return success([{ show_question_id, selected_option, pin_time: open.at } satisfies SelectedAnswer]);
  }),
  operation('GET GameShows/GetShowWinners/:showID/:userID', ({ account, params }) =>
    success(
      answers
        .filter((answer) => answer.account === account && answer.showID === Number(params.showID) && answer.isRight)
        .flatMap(({ show_question_id }) => prizeOf(show_question_id)),
    ),
  ),
  operation('POST GameShows/GetAllShowWinners', ({ body }: Call<never, { show_id: number }>) =>
    findShow(body.show_id) ? success([winnersOf(body.show_id)]) : noShow,
  ),

  operation('GET GameShows/GetShowNotification/:userID/:showID', ({ params }) =>
    success(notices.has(`${params.userID} ${params.showID}`)),
  ),
  operation('GET GameShows/AddDeleteShowNotifications/:userID/:showID', ({ params }) => {
    const notice = `${params.userID} ${params.showID}`;
    // `delete` tells whether the entry was there, so each call switches the wish and returns the
    // new state: the first call gives true, the second false.
    const wasWanted = notices.delete(notice);
    if (!wasWanted) notices.add(notice);
    return success(!wasWanted);
  }),
  operation('GET GameShows/GetUpcomingGameShow/:regionID', ({ params }) => {
    const upcoming = shows.filter(isSeenIn(params.regionID)).find(({ stream_id }) => !findSession(stream_id));
    // Region 0, or text that is no number, is refused even if a show of Pakistan is planned.
    const show = Number(params.regionID) && upcoming;
    if (!show) return refusal('No show is planned.');
    const { id, stream_id, show_start_time } = show;
    return success({ id, stream_id, show_start_time, questions: [] } satisfies ShowsModel);
  }),
  operation('GET GameShows/GetEndedGameShowsByRegionID/:regionID', ({ params }) => {
    return success(
      shows
        .filter(isSeenIn(params.regionID))
        .filter(isOver)
        .map(({ id, stream_id, show_start_time, banner }): EndedShow => ({
          id,
          stream_id,
          show_start_time,
          show_banner: banner,
          actual_recording_file_url: findSession(stream_id)?.actual_recording_file_url ?? '',
        })),
    );
  }),
  operation('GET GameShows/UpdateShowSessionEndTime/:showID', ({ params }) => {
    const session = findSession(findShow(params.showID)?.stream_id ?? '');
    if (!session) return noShow;
    endSession(session);
    return success();
  }),
];
