/**
 * 神秘探险: a ring of cells around which a die leads the player. Each kind of cell has its events.
 * After every lap a lantern remembers one thing more; after the seventh it knows its owner.
 */

import { CmnTable, GetLB } from '../tables/CmnTable';

/** Kinds of cells, as in `adventureevent_cp`. The gate has no events. */
export const AdventureCell = {
  gate: 0,
  find: 1,
  talk: 2,
  choice: 3,
  fight: 4,
  wall: 5,
  stall: 6,
} as const;
const { gate, find, talk, choice, fight, wall, stall } = AdventureCell;

/** The kinds of all cells, clockwise from the gate. */
export const ring = [
  [gate, find, talk, find, choice, fight, find, talk, stall],
  [find, choice, fight, choice, find, talk, choice, find, wall],
].flat();

/** `opttype` of "28.84". */
export const AdventureAsk = { roll: 0, deal: 1, claim: 2, rollTen: 3 } as const;
/** `param1` that leaves the stall. */
export const LEAVES = 0;

export const FACES = 6;
export const TEN = 10;
/** Laps after which the lantern knows its owner. */
export const LAPS = 7;

/** For stopping at the gate. */
export const GATE_GIFT = '206189_1';

/** Outcomes of an event. */
export const outcomesOf = (event: number) => GetLB('adventureanswer_cp').where({ event });

/** The reward for a lap of the week. All laps after the seventh bring the same. */
export function lapReward(lap: number): string {
  const rows = CmnTable.GetLBList('adventureround_cp');
  return rows[Math.min(lap, rows.length) - 1]?.reward ?? '';
}

/** Laps that were completed and whose rewards weren't claimed. */
export const lapsToClaim = ({ laps, claimed }: { laps: number; claimed: readonly number[] }) =>
  Array.from({ length: laps }, (_, at) => at + 1).filter((lap) => !claimed.includes(lap));
