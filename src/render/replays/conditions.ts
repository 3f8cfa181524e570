/**
 * Filters of the replay hall: "0" for all, "3_5" for ranks or levels 3 to 5, "60" for an open end.
 */

import { TypeOfFight } from '#enmu/battle';
import type { pbFightBriefing } from '#netData';

export function isAmong(fight: pbFightBriefing, condition: string): boolean {
  const [from = 0, to] = condition.split('_').map(Number);
  if (!from) return true;
  const { resulttype: type, leftPlayer, rightPlayer, championleagueperiod } = fight;
  const sides = [leftPlayer, rightPlayer];
  if (type === TypeOfFight.TF_GUANJUN) return roundOf(championleagueperiod) === from;
  // A single number is the last rank, but the first level.
  if (type === TypeOfFight.TF_JJC) {
    const [first, last] = to === undefined ? [1, from] : [from, to];
    return sides.some((side) => side && side.racerank >= first && side.racerank <= last);
  }
  return sides.some((side) => side && side.level >= from && side.level <= (to ?? Infinity));
}

/** The championship numbers its stages in reverse: 1 for the last 32, 2 for the last four. */
const roundOf = (stage: number) => (stage ? 3 - stage : 0);
