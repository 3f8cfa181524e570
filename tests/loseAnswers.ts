/** Drops the connection after a request has been processed, before its answer is sent. */

import { onRequest } from './intercept';

/** Until the end of the test, or until the returned function is called. */
export function loseAnswers(code: string): () => void {
  return onRequest((player, request, answer) => {
    answer();
    if (request.code === code) player.connection!.socket.terminate();
  });
}
