/** What players can claim in a race besides the prizes for places. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Activity, activities } from '#logic/entity/activities';
import { isGift } from '#logic/entity/activityTerms';
import { daysOf, raceOf, races, Side, sideOf } from '#logic/entity/races';
import { DAY } from '#utils/ms';

/** The current day of a bargain, from 1; 0 before the server has sent the start of a later run. */
export function dayOf({ mainID, stayTime }: Activity): number {
  const day = Math.ceil(GlobalRef.s_ActMainMgr.getOATime(mainID) / DAY);
  return day > stayTime ? 0 : day;
}

/** Whether anything is ready among the gifts, bargains or targets of a race. */
export function canTake(side: Activity): boolean {
  if (side.subType === Side.targets) {
    return races.targetsOf(raceOf(side)).some(({ canGet, hasGet }) => canGet && !hasGet);
  }
  if (side.subType === Side.bargain) {
    const { isPaid, hasGet } = races.bargain(side);
    return isPaid && daysOf(side).some(({ subID }) => subID <= dayOf(side) && !hasGet(subID));
  }
  return activities.rewards(side.mainID).some(isGift);
}

export const hasPrize = (race: Activity): boolean =>
  Object.values(Side).some((kind) => {
    const side = sideOf(race, kind);
    return !!side && activities.isRunning(side.mainID) && canTake(side);
  });
