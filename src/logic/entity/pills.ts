/**
 * Pills: each permanently raises one of a hero's attributes a little, up to a limit that depends on
 * the hero's stars.
 */

import { AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import { CmnTable } from '../tables/CmnTable';

/** Player level that unlocks pills. */
export const PILLS_OPEN = 45;

/**
 * The effects of a pill, indexed by their number in messages: the attribute, and the id of the
 * global value with the increase. The fourth kind, for speed, has no effect and is never granted.
 */
const kinds = [
  { type: AttrKind.ATAT_Attack, step: 332 },
  { type: AttrKind.ATAT_Def, step: 333 },
  { type: AttrKind.ATAT_HP, step: 334 },
];
const ITEM = 335;

export const pillItem = () => GlobalID.getVal(ITEM);

/** Number of pills consumed, by kind. */
type Eaten = readonly { itemid?: number; itemcount?: number }[];

export function pillAttrs(eaten: Eaten) {
  return kinds.map(({ type, step }, kind) => {
    const count = eaten.find(({ itemid }) => itemid === kind)?.itemcount ?? 0;
    return { type, value: count * GlobalID.getVal(step) };
  });
}

/** Minimum stars for pills. */
export const firstPillStar = () => CmnTable.GetLBList('danyao_cp')[0]!.id;

export interface PillGrowth {
  type: number;
  value: number;
  max: number;
}

/** A hero's attributes from pills by kind, with their limits at these stars. */
export function pillGrowth(eaten: Eaten, star: number): PillGrowth[] {
  const caps = CmnTable.GetLBList('danyao_cp').find(({ id }) => id >= star)?.attr ?? [];
  return pillAttrs(eaten).map((attr) => ({
    ...attr,
    max: caps.find(({ type }) => type === attr.type)?.value ?? 0,
  }));
}

export const isFull = ({ value, max }: PillGrowth) => value >= max;
