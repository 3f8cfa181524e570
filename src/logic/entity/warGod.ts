/**
 * Rules of the war god, shared by client and server. Offerings at the altar raise a level per job,
 * which strengthens all heroes of that job. The war god's boss has separate levels.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { WarGodSPDef } from '#enmu/type';
import type { pbJiSiSingleInfo } from '#netData';
import { memoize } from '#utils/memoize';
import { type Pair, pairsOf } from '#utils/pairs';
import { DAY } from '#utils/seconds';
import { GetLB, type Row } from '../tables/CmnTable';
import type { TryRule } from './tries';

/** Request types of "2.101", for the altar. */
export const OfferingAct = { offer: 0, redraw: 1, priceOfAll: 4, offerAll: 5 } as const;

/** States of the boss, as numbered in "2.106". */
export const HuntState = { trials: 0, challenge: 1, hunt: 2, closed: 3 } as const;

// ---- levels -------------------------------------------------------------------------------------

const levelsOf = memoize((job: number): ReadonlyMap<number, Row<'godfightattr_cp'>> => {
  return new Map(
    GetLB('godfightattr_cp')
      .where({ job })
      .map((row) => [row.lev, row]),
  );
});

/** Undefined above the last level. */
export const blessing = (job: number, level: number): Row<'godfightattr_cp'> | undefined =>
  levelsOf(job).get(level);

export const blessingAttrs = memoize((job: number, level: number): readonly Attr[] =>
  AttrKind.GetStrToPair(blessing(job, level)?.attr ?? ''),
);

/** Adds progress and levels up. At the last level, excess progress is discarded. */
export function risen(job: number, { lev, step }: Progress, more: number): Progress {
  let reached = { lev, step: step + more };
  while (blessing(job, reached.lev + 1) && reached.step >= blessing(job, reached.lev)!.prog) {
    reached = { lev: reached.lev + 1, step: reached.step - blessing(job, reached.lev)!.prog };
  }
  return blessing(job, reached.lev + 1) ? reached : { lev: reached.lev, step: 0 };
}
export type Progress = Pick<pbJiSiSingleInfo, 'lev' | 'step'>;

// ---- offerings ----------------------------------------------------------------------------------

export interface Offering {
  item: number;
  progress: number;
  price: Pair;
}

/** Offerings for a job's stone: each can be made once, then the next set can be drawn. */
export const offeringsFor = memoize((job: number): readonly Offering[] => {
  const { goods, progs, costs } = GetLB('godfightjisi_cp').where({ job })[0]!;
  const prices = pairsOf(costs);
  return goods.map((item, at) => ({ item, progress: progs[at]!, price: prices[at]! }));
});

type Used = Pick<pbJiSiSingleInfo, 'usedfreetime' | 'dayusedtotal'>;

/**
 * Remaining draws of the next set today, free ones and those for ingots. `adds` returns the extra
 * ones from privileges.
 */
export function redrawsLeft(
  { usedfreetime, dayusedtotal }: Used,
  adds: (kind: number) => number,
): { free: number; paid: number } {
  const free = GlobalID.getVal(GameValue.freeOfferings) + adds(WarGodSPDef.WG_TTMoBaiFree);
  const paid = GlobalID.getVal(GameValue.paidOfferings) + adds(WarGodSPDef.WG_TTBuyCntMoBai);
  return {
    free: Math.max(0, free - usedfreetime),
    paid: Math.max(0, paid - (dayusedtotal - usedfreetime)),
  };
}

// ---- boss ---------------------------------------------------------------------------------------

/** Attempts per day to challenge the boss, or to hunt it after it was beaten. */
export const bossTries = (isHunt: boolean): TryRule => ({
  free: GlobalID.getVal(isHunt ? GameValue.huntsOfWarGod : GameValue.trialsOfWarGod),
});

/** Share of hit points that remains for the hunt after the war god's own victory. */
export const LEFT_TO_HUNT = 0.5;

// ---- season -------------------------------------------------------------------------------------

/** Day of the season on which each stage ends; stages are numbered from 1 to 11. */
const ENDS = [0, 6, 8, 11, 14, 15, 18, 19, 22, 23, 26, 28] as const;
export const STAGES = ENDS.length - 1;
export const Stage = { REST: 1, SELECTION: 3, FIRST_OF_LAST: 5, FINAL: 11 } as const;

/** In seconds since the start of the season. */
export const endOfStage = (stage: number): number => (ENDS[stage] ?? 0) * DAY;
export const SEASON = endOfStage(STAGES);
/** Rounds accept bets for a day before they are fought. */
export const ROUND = DAY;

/** Number of rounds in a stage, one per day; 0 for stages without fights. */
export const roundsIn = (stage: number): number =>
  stage >= Stage.SELECTION && stage % 2 ? (endOfStage(stage) - endOfStage(stage - 1)) / DAY : 0;

/** Index of the group for a city's age, from 0 to 2. */
export function groupOn(day: number): number {
  let group = 0;
  for (const { daycount } of GetLB('godfightgroup_cp').where({})) {
    const [first = 0, last = 0] = daycount.split('_').map(Number);
    if (first > day) continue;
    if (day <= last) break;
    group++;
  }
  return Math.min(group, 2);
}
