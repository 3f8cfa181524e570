/** The rounds of free tens: in each a player calls ten heroes from four lanterns, and keeps those of one. */

import { GetLB } from '../tables/CmnTable';

export const ROUNDS = 5;
export const LANTERNS = 4;
/** From the second round on the campaign must have come to this stage. */
const LATER_STAGE = 40;

/** The row that says what a round asks for: that of its last lantern. */
export const roundRow = (round: number) => GetLB('crazyten_cp').find(round * LANTERNS);

/** Whether a player can keep a ten of this round; `stage` is the one that he has to win next. */
export function isRoundOpen(round: number, stage: number, level: number): boolean {
  const row = roundRow(round);
  if (!row) return false;
  return round === 1 ? stage > row.stage : level >= row.level && stage >= LATER_STAGE;
}
