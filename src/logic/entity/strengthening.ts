/** The strengthening of equipment, level by level: what it costs, and how far it goes. For client and server. */

import { GlobalID } from '#enmu/GlobalID';
import { GetLB, type Row } from '../tables/CmnTable';

/** What "3.179" does with a piece. */
export const EquipWork = { strengthen: 0, breakThrough: 1, reset: 2 } as const;

/** From this level on the player no longer limits how far his equipment goes. */
const FREE_LEVEL = 300;

type Step = Row<'baseinten_cp'>;

export function stepsOf(slot: number): Step[] | undefined {
  return GetLB('baseinten_cp').find(slot);
}

/** What the next level costs; nothing at the highest one. */
export function costOfNext(slot: number, level: number): Step | undefined {
  const steps = stepsOf(slot);
  return steps?.[level + 1] && steps[level];
}

/** Equipment may have half of the player's level. */
export function mayReach(level: number, player: number): boolean {
  return player >= FREE_LEVEL || level <= player / 2;
}

/** On a young server nobody goes beyond this level, until the day that the value names. */
const HELD_LEVEL = 30;
export const HELD_UNTIL = 993;

export function isHeldBack(level: number, serverDay: number): boolean {
  return level >= HELD_LEVEL && serverDay < GlobalID.getVal(HELD_UNTIL);
}
