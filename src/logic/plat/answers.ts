/** How hosts and SDKs tell how a call went: every call hands them a pair of functions for that. */

import { type Handler, queueResult } from '#engine';
import { Logger } from '#utils/log/Logger';

export interface Answers {
  success(answer?: any): void;
  fail(error?: any): void;
}

/** The game hears of the answer at the start of a frame. What fails is logged under the call's name. */
export function answers(call: string, done?: Handler, failed?: Handler): Answers {
  return {
    success(answer) {
      if (done) queueResult(done, done.run, [answer]);
    },
    fail(error) {
      Logger.getMe().warn(`${call} fail: ${error?.message ?? JSON.stringify(error)}`);
      if (failed) queueResult(failed, failed.run);
    },
  };
}
