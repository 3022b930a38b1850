import { Refusal } from '../helpers/accepted';
import { UnknownOutcome } from './rest-client';

/**
 * For requests that must not be carried out twice: `save = sentOnce(() => this.hasArrived())`, then `await this.save(() =>
 * accepted(…))`. If a try gets no answer, it asks whether the request has arrived, and sends nothing more before that is known.
 * If it has arrived, the answer is undefined.
 */
export function sentOnce(hasArrived: () => Promise<boolean>) {
  let isUnclear = false;
  const ask = async () => {
    const isThere = await hasArrived().catch((failure: unknown) => {
      if (failure instanceof Refusal) return false;
      throw new UnknownOutcome(String(failure));
    });
    if (isThere) isUnclear = false;
    return isThere;
  };
  return async <Answer>(send: () => Promise<Answer>): Promise<Answer | undefined> => {
    if (isUnclear && (await ask())) return undefined;
    const wasUnclear = isUnclear;
    // This stays true if the session ends during the request, since there is neither an answer nor a failure then.
    isUnclear = true;
    try {
      const answer = await send();
      isUnclear = false;
      return answer;
    } catch (failure) {
      isUnclear = wasUnclear || failure instanceof UnknownOutcome;
      if (isUnclear && (await ask())) return undefined;
      throw failure;
    }
  };
}
