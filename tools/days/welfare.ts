/** Daily welfare: sign-in, buns, gold touch, and other login rewards. */

import { bunsOf } from '#logic/entity/buns';
import { CmnTable } from '#logic/tables/CmnTable';
import { beginOf } from '../../server/calendar';
import { serverDay } from '../../server/player/role';
import type { Regular } from './Regular';

/**
 * Sends a claim for each row of three reward tables and for each bun time of the day, then a
 * single gold touch. The answers are ignored, so a claim that is turned down doesn't keep the
 * later ones from being sent.
 */
const FREE_TOUCH = 1;
const NORMAL = 1;

export function welfare(regular: Regular) {
  const { world } = regular;
  // Requests all days of the table, not just the current one.
  for (const { index: days } of CmnTable.GetLBList('qiandaojiangli_cp')) {
    regular.ask('13.18', { type: NORMAL, days });
  }
  for (const { begins } of bunsOf(serverDay(world), beginOf(world.today))) {
    regular.ask('28.152', { awardbegintime: begins });
  }
  for (const { free } of CmnTable.GetLBList('sevendayprize_cp')) {
    regular.ask('13.37', { nrechargeid: free });
  }
  for (const { id: index } of CmnTable.GetLBList('baichouhaoli_cp')) {
    regular.ask('28.212', { opttype: 0, index });
  }
  regular.ask('28.41', { index: FREE_TOUCH });
}
