/** Which fights a condition of the replay hall lets through: "0" all, "3_5" ranks or levels 3 to 5, "60" an open end. */

import { TypeOfFight } from '#enmu/battle';
import type { pbFightBriefing } from '#netData';

export function isAmong(fight: pbFightBriefing, condition: string): boolean {
  const [from = 0, to] = condition.split('_').map(Number);
  if (!from) return true;
  const { resulttype: type, leftPlayer, rightPlayer, championleagueperiod } = fight;
  const sides = [leftPlayer, rightPlayer];
  if (type === TypeOfFight.TF_GUANJUN) return roundOf(championleagueperiod) === from;
  // Of ranks a single number is the last one, of levels the first.
  if (type === TypeOfFight.TF_JJC) {
    const [first, last] = to === undefined ? [1, from] : [from, to];
    return sides.some((side) => side && side.racerank >= first && side.racerank <= last);
  }
  return sides.some((side) => side && side.level >= from && side.level <= (to ?? Infinity));
}

/** The championship counts its stages the other way round: 1 are the last 32, 2 the last four. */
const roundOf = (stage: number) => (stage ? 3 - stage : 0);
