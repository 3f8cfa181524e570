/** Makes every request fail in each way once: refused, left unanswered, and carried out while the line is lost. */

import type { World } from '../../server/feature';

export function troubleWith({ features }: World) {
  const times = new Map<string, number>();
  const { answer } = features;
  features.answer = (player, request) => {
    const name = `${request.code}/${request.code === '2.7' ? request.body.thequerytype : ''}`;
    const time = (times.get(name) ?? 0) + 1;
    times.set(name, time);
    if (time === 1) features.fail(player, request);
    else if (time !== 2) answer.call(features, player, request);
    if (time === 3) player.connection?.socket.terminate();
  };
}
