/**
 * Rules of free ten-fold summons: in each round the player summons ten heroes from each of four
 * lanterns and keeps those of one.
 */

import { GetLB } from '../tables/CmnTable';

export const ROUNDS = 5;
export const LANTERNS = 4;
/** Campaign stage required from the second round on. */
const LATER_STAGE = 40;

/** Row with the requirements of a round, which is that of its last lantern. */
export const roundRow = (round: number) => GetLB('crazyten_cp').find(round * LANTERNS);

/** Whether a player can keep the heroes of a round; `stage` is the next one to win. */
export function isRoundOpen(round: number, stage: number, level: number): boolean {
  const row = roundRow(round);
  if (!row) return false;
  return round === 1 ? stage > row.stage : level >= row.level && stage >= LATER_STAGE;
}
