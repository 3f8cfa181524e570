/** 吉星高照: players throw six dice; the more sixes, the better the prize. */

import { GlobalID } from '#enmu/GlobalID';
import type { pbSyncJxgz } from '#netData';
import { CmnTable } from '../tables/CmnTable';

export const SIX = 6;

const throwsADay = () => GlobalID.getVal(1143);
const changesADay = () => GlobalID.getVal(1144);
/** Item that pays for rerolls after the free ones. */
export const changeItem = () => GlobalID.getVal(1145);
export const diceInAThrow = () => GlobalID.getVal(1147);

export const throwsLeft = ({ dayusedicecnt }: pbSyncJxgz) =>
  Math.max(0, throwsADay() - dayusedicecnt);
export const freeChangesLeft = ({ dayusefreechangecnt }: pbSyncJxgz) =>
  Math.max(0, changesADay() - dayusefreechangecnt);

export const sixesIn = (dice: readonly number[]) => dice.filter((points) => points === SIX).length;
export const isAllSixes = (dice: readonly number[]) => sixesIn(dice) === diceInAThrow();

/** The table starts with the prize for no sixes. */
export const luckyPrize = (dice: readonly number[]) =>
  CmnTable.GetLBList('jixinggaozhao_cp')[sixesIn(dice)]?.rwd ?? '';
