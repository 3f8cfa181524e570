/**
 * Raids: collects pieces of the first cube until his stamina is used up, assembles it, and claims
 * tasks.
 */

import { CmnTable } from '#logic/tables/CmnTable';
import type { Regular } from './Regular';

const [ROB_ALL, MERGE, TASK] = [2, 5, 7];

export function raids(regular: Regular) {
  const ask = (opttype: number, param1: number, param2 = 0) =>
    regular.ask('31.42', { opttype, param1, param2 });
  const [cube] = CmnTable.GetLBList('grabmain_cp');
  ask(ROB_ALL, cube!.item);
  ask(MERGE, cube!.item, 1);
  for (const { index } of CmnTable.GetLBList('grabtask_cp')) ask(TASK, index);
}
