/** What the windows of assists have in common. */

import type { IntPair } from '#logic/tables/IntPair';
import { GetWayTip } from '../../tips/GetWayTip';

/** What "3.170" asks for: a skill's next level, a skill for a hero, a better chance that he comes. */
export const AssistJob = { learn: 0, lend: 1, raise: 2 } as const;

/** The server refuses what can't be paid with the number of the item that is missing: tells where there is more of it. */
export function tellMissing(code: number, cost: readonly IntPair[]) {
  if (cost.some(({ type }) => type === code)) GetWayTip.getMe().openID(code);
}
