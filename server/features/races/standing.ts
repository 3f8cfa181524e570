/** Rankings of races. Residents take part, each at its own pace. */

import type { Activity } from '#logic/entity/activities';
import {
  bandsOf,
  boardOf,
  eggRaceOn,
  isAcross,
  isForEggs,
  isRace,
  PAUSE,
} from '#logic/entity/races';
import { DAY } from '#utils/seconds';
import { role } from '../../core/accounts';
import { Deed, lastDone, timesDone } from '../../deeds';
import { ofPlayer, type Player, type World } from '../../feature';
import { chanceFrom } from '../../fight/chance';
import { everybody } from '../../people';
import { server, serverDay } from '../../player/role';
import { isWithinGrace } from '../../player/runs';
import { isResident } from '../../residents';
import { type Run, runs } from '../activities/timetable';

/** The deed that scores in each ranking. */
const counted: Readonly<Record<number, number>> = {
  32: Deed.SUMMON,
  33: Deed.DIVINATION,
  35: Deed.WISH,
  25: Deed.DIVINATION,
  26: Deed.ORNAMENT,
  27: Deed.WISH,
  47: Deed.ORNAMENT,
  57: Deed.SUMMON,
  58: Deed.EGG,
  59: Deed.EGG,
};
export const boards = Object.keys(counted).map(Number);

export interface Line {
  id: Player['id'];
  value: number;
}

export const racesNow = (world: World): Run[] =>
  runs(world).filter(
    ({ activity }) =>
      isRace(activity) && (!isForEggs(activity) || activity.type === eggRaceOn(serverDay(world))),
  );

// ---- players ------------------------------------------------------------------------------------

/** How often each player had done the deed when a race began, by id of the race. */
const starts = ofPlayer('raceStarts', {
  all: {} as Record<number, { began: number; count: number }>,
});

const countOf = (player: Player, race: Activity) => timesDone(player, counted[boardOf(race)]!);
const lastCounted = (player: Player, race: Activity) => lastDone(player, counted[boardOf(race)]!);

/** Stores the player's starting point in new races. */
export function noteStarts(player: Player) {
  if (isWithinGrace(player, 1)) return;
  const { all } = starts(player);
  for (const { activity, begin } of racesNow(player.world)) {
    if (all[activity.mainID]?.began === begin) continue;
    all[activity.mainID] = { began: begin, count: countOf(player, activity) };
  }
}

export function scoreOf(player: Player, race: Activity, began: number): number {
  const start = starts(player).all[race.mainID];
  return start?.began === began ? countOf(player, race) - start.count : 0;
}

// ---- residents ----------------------------------------------------------------------------------

/**
 * The most active resident does this many times as much as a regular player, and each further one a
 * little less, so that a regular player ends around place 10.
 */
const TOP_FACTOR = 3;
const DECREASE = 0.89;

const EGGS = 7;
/**
 * Newcomers are given so much that everyone summons this many times as often in a city's first
 * week.
 */
const FIRST_SUMMONS = 5.7;
/** Score of a regular player in a whole race, usually twice the minimum for place 10. */
function regular(world: World, race: Activity, began: number): number {
  if (isForEggs(race)) return EGGS;
  const usual = 2 * bandsOf(race).find(({ rank }) => rank >= 10)!.param4;
  const isFirst = began < server(world).opened + DAY && counted[boardOf(race)] === Deed.SUMMON;
  return isFirst ? usual * FIRST_SUMMONS : usual;
}

/** A number that is different for each race. */
const raceNumber = (race: Activity, began: number) => Math.floor(began / DAY) + race.mainID;

/** Residents by activity. The order is different in each race. */
function byActivity(residents: readonly Player[], race: Activity, began: number): Player[] {
  const day = raceNumber(race, began);
  const keyOf = (at: number) => ((at + 1) * ((day % 71) + 1)) % 73;
  return residents
    .map((one, at) => ({ one, key: keyOf(at) }))
    .sort((a, b) => a.key - b.key)
    .map(({ one }) => one);
}

/** Exponent of the progress over time: some start early, others only towards the end. */
const exponentOf = (place: number) => 0.7 + (place % 7) / 10;

// ---- all participants ------------------------------------------------------------------------

/** The ranking of a zone, or of all cities, the best first. */
export function standing(
  world: World,
  { activity: race, begin, end }: Pick<Run, 'activity' | 'begin' | 'end'>,
  zone: number,
): Line[] {
  const people = everybody(world).filter((one) => isAcross(race) || role(one).zone === zone);
  const way = Math.min(1, Math.max(0, (world.now - begin) / (end - PAUSE - begin)));
  const whole = regular(world, race, begin) * TOP_FACTOR;
  // Half a place up or down, so that races don't all end with the same scores.
  const chance = chanceFrom(raceNumber(race, begin));
  const lines = [
    ...people
      .filter((one) => !isResident(one))
      // With equal scores, whoever was there first is ahead.
      .sort((one, other) => lastCounted(one, race) - lastCounted(other, race))
      .map((one) => ({ id: one.id, value: scoreOf(one, race, begin) })),
    ...byActivity(people.filter(isResident), race, begin).map(({ id }, place) => ({
      id,
      value: Math.floor(whole * DECREASE ** (place + chance() - 0.5) * way ** exponentOf(place)),
    })),
  ];
  return lines.filter(({ value }) => value > 0).sort((one, other) => other.value - one.value);
}
