/** Pairs of callbacks as expected by hosts and SDKs. */

import { type Handler, queueResult } from '#engine';
import { Logger } from '#utils/log/Logger';

export interface Answers {
  success(answer?: any): void;
  fail(error?: any): void;
}

/**
 * Queues the callbacks until the next frame. Only the first answer counts. Failures are logged with
 * the name of the call.
 */
export function answers(call: string, done?: Handler, failed?: Handler): Answers {
  let isAnswered = false;
  const answer = (callback: Handler | undefined, ...result: unknown[]) => {
    if (callback && !isAnswered) queueResult(callback, callback.run, result);
    isAnswered = true;
  };
  return {
    success: (result) => answer(done, result),
    fail(error) {
      Logger.getMe().warn(`${call} fail: ${error?.message ?? JSON.stringify(error)}`);
      answer(failed);
    },
  };
}
