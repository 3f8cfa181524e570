/** Which king of gongs a player challenges, for client and server. */

import { CmnTable, type Row } from '../tables/CmnTable';
import { CYCLE, type Reward } from './activities';

/**
 * He comes back stronger in each event: its reward names the first of his rows. Players who joined
 * later begin with that one, too. `daysHere` counts the midnights since the player joined.
 */
export function kingOf(
  { param3: first }: Reward,
  serverDay: number,
  daysHere: number,
): Row<'shoulingtiaozhan_cp'> | undefined {
  const inCycle = (serverDay - 1) % CYCLE;
  const before = Math.max(0, Math.round((daysHere - inCycle) / CYCLE));
  const kings = CmnTable.GetLBList('shoulingtiaozhan_cp').filter(({ id }) => id >= first);
  return kings[before] ?? kings.at(-1);
}
