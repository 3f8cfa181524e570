/** 吉星高照 (lucky star): uses all throws, free changes and prizes. */

import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { freeChangesLeft, throwsLeft } from '#logic/entity/luckyStar';
import { luckyStar as stars } from '../../server/features/luckyStar';
import { isOpen } from '../../server/player/role';
import type { Regular } from './Regular';

/**
 * Stays idle until the function is open, then asks for a throw, a free change if one is left, and
 * the prize. The number of throws is read once at the start, so refused requests can't keep the
 * loop running.
 */
export function luckyStar(regular: Regular) {
  const { player } = regular;
  if (!isOpen(player, FunctionID.FID_TianFu)) return;
  for (let left = throwsLeft(stars(player)); left > 0; left--) {
    regular.query(QueryType.QT_LuckStar_Dice);
    if (freeChangesLeft(stars(player))) regular.query(QueryType.QT_LuckStar_Change);
    regular.query(QueryType.QT_LuckStar_Prize);
  }
}
