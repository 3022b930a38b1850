import { Refusal } from '../helpers/accepted';
import { UnknownOutcome } from './rest-client';

/**
 * For what must not happen twice: `save = sentOnce(() => this.hasArrived())`, then `await this.save(() => accepted(…))`. After a
 * try without an answer it asks whether that one has arrived, and sends nothing more before it knows. If it has, the answer is
 * undefined.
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
    // It stays so when the session ends meanwhile: then there is neither an answer nor a failure.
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
