/** Drops the connection after a request has been processed, before its answer is sent. */

import { onTestFinished } from 'vitest';
import type { Player } from '../server/feature';

/** Until the end of the test, or until the returned function is called. */
export function loseAnswers({ world: { features } }: Player, code: string): () => void {
  const { answer } = features;
  features.answer = (player, request) => {
    answer.call(features, player, request);
    if (request.code === code) player.connection!.socket.terminate();
  };
  const stop = () => void Object.assign(features, { answer });
  onTestFinished(stop);
  return stop;
}
