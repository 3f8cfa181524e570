/**
 * The war god, for client and server. What is offered at his altar raises a level for each job, which strengthens all of
 * its heroes; and his boss has levels of his own.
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

/** What his altar is asked for with "2.101". */
export const OfferingAct = { offer: 0, redraw: 1, priceOfAll: 4, offerAll: 5 } as const;

/** How "2.106" calls the states of his boss. */
export const HuntState = { trials: 0, challenge: 1, hunt: 2 } as const;

// ---- levels ----------------------------------------------------------------------------------------

const levelsOf = memoize((job: number): ReadonlyMap<number, Row<'godfightattr_cp'>> => {
  return new Map(
    GetLB('godfightattr_cp')
      .where({ job })
      .map((row) => [row.lev, row]),
  );
});

/** Nothing above the last one. */
export const blessing = (job: number, level: number): Row<'godfightattr_cp'> | undefined =>
  levelsOf(job).get(level);

export const blessingAttrs = memoize((job: number, level: number): readonly Attr[] =>
  AttrKind.GetStrToPair(blessing(job, level)?.attr ?? ''),
);

/** Where so much more progress leads; at the last level none is kept. */
export function risen(job: number, { lev, step }: Progress, more: number): Progress {
  let at = { lev, step: step + more };
  while (blessing(job, at.lev + 1) && at.step >= blessing(job, at.lev)!.prog) {
    at = { lev: at.lev + 1, step: at.step - blessing(job, at.lev)!.prog };
  }
  return blessing(job, at.lev + 1) ? at : { lev: at.lev, step: 0 };
}
export type Progress = Pick<pbJiSiSingleInfo, 'lev' | 'step'>;

// ---- offerings -------------------------------------------------------------------------------------

export interface Offering {
  item: number;
  progress: number;
  price: Pair;
}

/** What a job's stone takes: each once, then the next ones can be brought. */
export const offeringsFor = memoize((job: number): readonly Offering[] => {
  const { goods, progs, costs } = GetLB('godfightjisi_cp').where({ job })[0]!;
  const prices = pairsOf(costs);
  return goods.map((item, at) => ({ item, progress: progs[at]!, price: prices[at]! }));
});

type Used = Pick<pbJiSiSingleInfo, 'usedfreetime' | 'dayusedtotal'>;

/** How often today the next ones can still be brought: for nothing, and for ingots. `adds` is what privileges do. */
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

// ---- his boss --------------------------------------------------------------------------------------

/** How often a day one tries his strength with him, and hunts him once he was beaten. */
export const bossTries = (isHunt: boolean): TryRule => ({
  free: GlobalID.getVal(isHunt ? GameValue.huntsOfWarGod : GameValue.trialsOfWarGod),
});

/** What the war god's own victory leaves of him. */
export const LEFT_TO_HUNT = 0.5;

// ---- his season ------------------------------------------------------------------------------------

/** The stages by their numbers, 1 to 11, and the day of the season on which each ends. */
const ENDS = [0, 6, 8, 11, 14, 15, 18, 19, 22, 23, 26, 28] as const;
export const STAGES = ENDS.length - 1;
export const Stage = { REST: 1, SELECTION: 3, FIRST_OF_LAST: 5, FINAL: 11 } as const;

/** In seconds since the season has begun. */
export const endOfStage = (stage: number): number => (ENDS[stage] ?? 0) * DAY;
export const SEASON = endOfStage(STAGES);
/** A round takes bets for a day, and then it is fought. */
export const ROUND = DAY;

/** In the stages that are fought, one round a day; in all others there is nothing to see. */
export const roundsIn = (stage: number): number =>
  stage >= Stage.SELECTION && stage % 2 ? (endOfStage(stage) - endOfStage(stage - 1)) / DAY : 0;

/** In which of the three groups a city of that age is, from 0 on. */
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
