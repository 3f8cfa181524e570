/** Unique skills as data for windows, and whether the player can learn or strengthen one now. */

import { GlobalData } from '#logic/data/GlobalData';
import { ownsAll } from '#logic/data/owned';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { stepOf } from '#logic/entity/uniqueSkills';
import { resPath } from '#logic/loader/resTypes';

export interface UniqueSkill extends EntitySkill {
  /** 1 for attack, 2 for defence, 3 for support. */
  type: number;
  isRare: number;
  /** The skill's level, 0 if it isn't learned. */
  qhLev: number;
}

const KNOTS = 6;

export function skillAt(id: number, qhLev: number): UniqueSkill | undefined {
  const step = stepOf(id, qhLev);
  if (!step) return undefined;
  const { type, isRare, lev } = step;
  return Object.assign(new EntitySkill(id, lev).readTbl(), { type, isRare, qhLev });
}

export function canGrow(id: number, level: number): boolean {
  const next = stepOf(id, level + 1);
  if (!next || next.needLeaderLv > GlobalData.MyLev()) return false;
  return ownsAll(stepOf(id, level)!.itemCost);
}

export const pictureOf = ({ baseInfo }: EntitySkill): string =>
  resPath('icon', baseInfo?.resID ?? '');

/** Pictures for the skill's levels as knots. `isNext` highlights the next one. */
export function knotsOf(level: number, isNext = false) {
  const skin = (index: number) => {
    if (index < level) return 'knot';
    return isNext && index === level ? 'knot_next' : 'knot_empty';
  };
  return Object.fromEntries(
    Array.from({ length: KNOTS }, (_, at) => [`knot${at}`, `ui/jueXue/${skin(at)}.png`]),
  );
}
