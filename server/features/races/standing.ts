/** Who is where in a race. Those who live here race along, each at a pace of his own. */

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
import { Deed, timesDone } from '../../deeds';
import { ofPlayer, type Player, type World } from '../../feature';
import { everybody } from '../../people';
import { server, serverDay } from '../../player/role';
import { isWithinGrace } from '../../player/runs';
import { isResident } from '../../residents';
import { type Run, runs } from '../activities/timetable';

/** What brings a point, by the ranking. */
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

// ---- players -----------------------------------------------------------------------------------------

/** How often each player had done it when a race began, by its number. */
const starts = ofPlayer('raceStarts', {
  all: {} as Record<number, { began: number; count: number }>,
});

const countOf = (player: Player, race: Activity) => timesDone(player, counted[boardOf(race)]!);

/** Notes for races that have begun where he starts. */
export function lineUp(player: Player) {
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

// ---- residents ---------------------------------------------------------------------------------------

/** The keenest does so many times what a regular player does, and each behind him a little less: who is regular ends around place 10. */
const KEENEST = 3;
const FALL = 0.89;

const EGGS = 7;
/** With all that newcomers are given, everybody summons so much more in a city's first week. */
const FIRST_SUMMONS = 5.7;
/** What a regular player reaches in a whole race: mostly twice of what place 10 asks for. */
function regular(world: World, race: Activity, began: number): number {
  if (isForEggs(race)) return EGGS;
  const usual = 2 * bandsOf(race).find(({ rank }) => rank >= 10)!.param4;
  const isFirst = began < server(world).opened + DAY && counted[boardOf(race)] === Deed.SUMMON;
  return isFirst ? usual * FIRST_SUMMONS : usual;
}

/** Each race has them in another order. */
function paces(residents: readonly Player[], race: Activity, began: number): Player[] {
  const day = Math.floor(began / DAY) + race.mainID;
  const keyOf = (at: number) => ((at + 1) * ((day % 71) + 1)) % 73;
  return residents
    .map((one, at) => ({ one, key: keyOf(at) }))
    .sort((a, b) => a.key - b.key)
    .map(({ one }) => one);
}

/** Some begin early, others only wake up towards the end. */
const bendOf = (place: number) => 0.7 + (place % 7) / 10;

// ---- both --------------------------------------------------------------------------------------------

/** The best first: of all cities, or of one zone. */
export function standing(
  world: World,
  { activity: race, begin, end }: Pick<Run, 'activity' | 'begin' | 'end'>,
  zone: number,
): Line[] {
  const people = everybody(world).filter((one) => isAcross(race) || role(one).zone === zone);
  const way = Math.min(1, Math.max(0, (world.now - begin) / (end - PAUSE - begin)));
  const whole = regular(world, race, begin) * KEENEST;
  const lines = [
    ...people
      .filter((one) => !isResident(one))
      .map((one) => ({ id: one.id, value: scoreOf(one, race, begin) })),
    ...paces(people.filter(isResident), race, begin).map(({ id }, place) => ({
      id,
      value: Math.floor(whole * FALL ** place * way ** bendOf(place)),
    })),
  ];
  return lines.filter(({ value }) => value > 0).sort((one, other) => other.value - one.value);
}
