import { UnknownOutcome } from './rest-client';

/**
 * For what can't be sent a second time: `save = sentOnce(() => this.hasArrived())`, then `await this.save(accepted(…))`. Where
 * there was no answer, to this try or to an earlier one, it asks whether the first has arrived. Then it answers undefined.
 */
export function sentOnce(hasArrived: () => Promise<boolean>) {
  let isUnclear = false;
  return async <Answer>(request: Promise<Answer>): Promise<Answer | undefined> => {
    try {
      return await request;
    } catch (failure) {
      isUnclear ||= failure instanceof UnknownOutcome;
      if (isUnclear && (await hasArrived().catch(() => false))) return undefined;
      throw failure;
    }
  };
}
