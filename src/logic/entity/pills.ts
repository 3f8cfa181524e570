/** Pills strengthen a hero for good: each adds a little to one of his attributes, up to what his stars allow. */

import { AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import { CmnTable } from '../tables/CmnTable';

/** The player's level from which on there are pills. */
export const PILLS_OPEN = 45;

/**
 * What a pill can turn into, by its number in messages: the attribute that it raises, and the global value that says by
 * how much. There is a fourth kind, for speed, which raises nothing: nobody is given one.
 */
const kinds = [
  { type: AttrKind.ATAT_Attack, step: 332 },
  { type: AttrKind.ATAT_Def, step: 333 },
  { type: AttrKind.ATAT_HP, step: 334 },
];
const ITEM = 335;

/** The item that heroes eat. */
export const pillItem = () => GlobalID.getVal(ITEM);

/** How many of each kind a hero has eaten. */
type Eaten = readonly { itemid?: number; itemcount?: number }[];

export function pillAttrs(eaten: Eaten) {
  return kinds.map(({ type, step }, kind) => {
    const count = eaten.find(({ itemid }) => itemid === kind)?.itemcount ?? 0;
    return { type, value: count * GlobalID.getVal(step) };
  });
}

/** Fewer stars are too few for pills. */
export const firstPillStar = () => CmnTable.GetLBList('danyao_cp')[0]!.id;

export interface PillGrowth {
  type: number;
  value: number;
  max: number;
}

/** What the kinds have given a hero, each in its place, and the most that they can at his stars. */
export function pillGrowth(eaten: Eaten, star: number): PillGrowth[] {
  const caps = CmnTable.GetLBList('danyao_cp').find(({ id }) => id >= star)?.attr ?? [];
  return pillAttrs(eaten).map((attr) => ({
    ...attr,
    max: caps.find(({ type }) => type === attr.type)?.value ?? 0,
  }));
}

export const isFull = ({ value, max }: PillGrowth) => value >= max;
