/**
 * Schedule of activities. Their rows give the days, counted from the day the server opened. The
 * schedule repeats after a cycle. Runs begin at midnight.
 */

import { type Activity, CYCLE, daysInto } from '#logic/entity/activities';
import { CmnTable } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { beginOf, dayOf } from '../../calendar';
import type { Player, World } from '../../feature';
import { server, serverDay } from '../../player/role';

const WEEK = 7;
export interface Run {
  activity: Activity;
  /** Unix times in seconds. */
  begin: number;
  end: number;
  /** Day of the run, from 1, and the number of earlier runs. */
  day: number;
  before: number;
}

/** Days since the server opened. */
const age = (world: World) => world.today - dayOf(server(world).opened);

/** The current run of an activity; undefined if it isn't running today. */
export function runOf(world: World, activity: Activity): Run | undefined {
  const sinceFirst = age(world) - activity.openDay;
  const past = daysInto(activity, serverDay(world));
  const isShut = world.switches.shut.includes(String(activity.type));
  if (sinceFirst < 0 || past >= activity.stayTime || isShut) return undefined;
  const begin = beginOf(world.today - past);
  const end = begin + activity.stayTime * DAY;
  return { activity, begin, end, day: past + 1, before: Math.floor(sinceFirst / CYCLE) };
}

/** All activities that run today. Cached, because every request needs them. */
export function runs(world: World): readonly Run[] {
  const key = `${world.today} ${server(world).opened} ${world.switches.shut}`;
  const known = today.get(world);
  if (known?.key === key) return known.all;
  const all = CmnTable.GetLBList('hdmain_cp_utf8').flatMap((row) => runOf(world, row) ?? []);
  today.set(world, { key, all });
  return all;
}
const today = new WeakMap<World, { key: string; all: readonly Run[] }>();

/** Today's run of an activity type. Some types mean something else in other groups. */
export const runOfKind = (world: World, kind: number, group?: number): Run | undefined =>
  runs(world).find(
    ({ activity }) => activity.subType === kind && (group ?? activity.type) === activity.type,
  );

/** For `ofRun`: the start of an activity's current run identifies the state that belongs to it. */
export const during =
  (kind: number) =>
  ({ world }: Player) => ({ began: runOfKind(world, kind)?.begin ?? 0 });

/** Week of the three-week schedule, from 0. */
export const weekOfCycle = (world: World) => Math.floor((age(world) % CYCLE) / WEEK);

/** Start of the next week, with other activities. */
export const nextWeek = (world: World) => world.tomorrow + (WEEK - 1 - (age(world) % WEEK)) * DAY;
