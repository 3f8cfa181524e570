/**
 * The war god, for client and server. What is offered at his altar raises a level for each job, which strengthens all of
 * its heroes; and his boss has levels of his own.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { WarGodSPDef } from '#enmu/type';
import type { pbJiSiSingleInfo } from '#netData';
import { type Pair, pairsOf } from '#utils/pairs';
import { remember } from '#utils/remember';
import { GetLB, type Row } from '../tables/CmnTable';
import type { TryRule } from './tries';

// ---- levels ----------------------------------------------------------------------------------------

const levelsOf = remember((job: number): ReadonlyMap<number, Row<'godfightattr_cp'>> => {
  return new Map(
    GetLB('godfightattr_cp')
      .where({ job })
      .map((row) => [row.lev, row]),
  );
});

/** Nothing above the last one. */
export const blessing = (job: number, level: number): Row<'godfightattr_cp'> | undefined =>
  levelsOf(job).get(level);

export const blessingAttrs = remember((job: number, level: number): readonly Attr[] =>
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
export const offeringsFor = remember((job: number): readonly Offering[] => {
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
