/** Rules for enhancing equipment, shared by client and server: costs and limits of levels. */

import { GlobalID } from '#enmu/GlobalID';
import { GetLB, type Row } from '../tables/CmnTable';

/** Request types of "3.179". */
export const EquipWork = { strengthen: 0, breakThrough: 1, reset: 2 } as const;
/** Result codes of "3.180" after which a piece has changed; 18 if strengthening has failed. */
const WORKED = [0, 18, 21, 22];
/** Whether the answer contains the piece's new state. */
export const hasWorked = ({ thecode }: { thecode: number }) => WORKED.includes(thecode);

/** From this player level on, equipment levels are no longer limited by it. */
const FREE_LEVEL = 300;

type Step = Row<'baseinten_cp'>;

export function stepsOf(slot: number): Step[] | undefined {
  return GetLB('baseinten_cp').find(slot);
}

/** Row with the cost of the next level; undefined at the highest. */
export function costOfNext(slot: number, level: number): Step | undefined {
  const steps = stepsOf(slot);
  return steps?.[level + 1] && steps[level];
}

/** Equipment can reach half of the player's level. */
export function mayReach(level: number, player: number): boolean {
  return player >= FREE_LEVEL || level <= player / 2;
}

/**
 * Maximum level on young servers, and the id of the value with the day on which this limit ends.
 */
const HELD_LEVEL = 30;
export const HELD_UNTIL = 993;

export function isHeldBack(level: number, serverDay: number): boolean {
  return level >= HELD_LEVEL && serverDay < GlobalID.getVal(HELD_UNTIL);
}
