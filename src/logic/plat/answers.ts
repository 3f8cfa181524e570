/** Pairs of callbacks as expected by hosts and SDKs. */

import { type Handler, queueResult } from '#engine';
import { Logger } from '#utils/log/Logger';

export interface Answers {
  success(answer?: any): void;
  fail(error?: any): void;
}

/** Queues the callbacks until the next frame. Failures are logged with the name of the call. */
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
