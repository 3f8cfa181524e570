/** The line is lost in the place of an answer: what was asked for is done, and nobody hears of it. */

import { onTestFinished } from 'vitest';
import type { Player } from '../server/feature';

/** Until the test is over, or what is returned is called. */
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
