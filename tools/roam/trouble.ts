/**
 * Makes every request fail in each way once: refused, left unanswered, and carried out while the line is lost. Tells those
 * who look for trouble what has still to fail, and what was paid for twice.
 */

import { isDeepStrictEqual } from 'node:util';
import type { Request } from '#logic/net/ServerLine';
import { nameOf } from '../../server/core/features';
import type { Player, World } from '../../server/feature';
import { bag } from '../../server/features/bag';
import { wealth } from '../../server/features/wealth';

/** So often a request fails. */
const FAILURES = 3;

export interface Troubles {
  /** Requests that haven't failed in every way yet. */
  left: string[];
  /** Requests that have cost something twice in a row. */
  paidTwice: string[];
}

export function troubleWith({ features }: World) {
  const times = new Map<string, number>();
  const paidTwice = new Set<string>();
  let lastPaid: Request | undefined;
  const { answer } = features;

  features.answer = (player, request) => {
    const name = nameOf(request);
    const time = (times.get(name) ?? 0) + 1;
    times.set(name, time);
    if (time === 1) features.fail(player, request);
    if (time <= 2) return;
    const before = purse(player);
    answer.call(features, player, request);
    const after = purse(player);
    const isPaid = [...before].some(([id, count]) => (after.get(id) ?? 0) < count);
    if (isPaid && isDeepStrictEqual(request, lastPaid)) paidTwice.add(name);
    lastPaid = isPaid ? request : undefined;
    if (time === FAILURES) player.connection?.socket.terminate();
  };

  features.web.set('GET /trouble', (): Troubles => {
    const left = features.requests.filter((name) => (times.get(name) ?? 0) < FAILURES);
    return { left, paidTwice: [...paidTwice] };
  });
}

function purse(player: Player): Map<unknown, number> {
  const items = bag(player).items.map(({ i64ItemID, dwCount }) => [i64ItemID, dwCount] as const);
  return new Map<unknown, number>([...Object.entries(wealth(player)), ...items]);
}
