/**
 * When activities run. Their rows say on which days, counted from the server's first midnight; after three weeks all of
 * it comes again. Each run begins at midnight.
 */

import type { Activity } from '#logic/entity/activities';
import { CmnTable } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { beginOf, dayOf } from '../../calendar';
import type { Player, World } from '../../feature';
import { server } from '../../player/role';

export const CYCLE = 21;
const WEEK = 7;
export interface Run {
  activity: Activity;
  /** In seconds since 1970. */
  begin: number;
  end: number;
  /** Which day of it is today, from 1 on, and how often it has run before. */
  day: number;
  before: number;
}

/** How many midnights the server has seen. */
const age = (world: World) => world.today - dayOf(server(world).opened);

/** The run of an activity; nothing on days on which it rests. */
export function runOf(world: World, activity: Activity): Run | undefined {
  const sinceFirst = age(world) - activity.openDay;
  const past = sinceFirst % CYCLE;
  const isShut = world.switches.shut.includes(String(activity.type));
  if (sinceFirst < 0 || past >= activity.stayTime || isShut) return undefined;
  const begin = beginOf(world.today - past);
  const end = begin + activity.stayTime * DAY;
  return { activity, begin, end, day: past + 1, before: Math.floor(sinceFirst / CYCLE) };
}

/** All that runs today. It is asked for at every request. */
export function runs(world: World): readonly Run[] {
  const key = `${world.today} ${server(world).opened} ${world.switches.shut}`;
  const known = today.get(world);
  if (known?.key === key) return known.all;
  const all = CmnTable.GetLBList('hdmain_cp_utf8').flatMap((row) => runOf(world, row) ?? []);
  today.set(world, { key, all });
  return all;
}
const today = new WeakMap<World, { key: string; all: readonly Run[] }>();

/** The activity of a kind that runs today; some kinds are something else in another group. */
export const runOfKind = (world: World, kind: number, group?: number): Run | undefined =>
  runs(world).find(
    ({ activity }) => activity.subType === kind && (group ?? activity.type) === activity.type,
  );

/** For `ofRun`: what belongs to an activity of this kind, and stands in `began` for which of its runs. */
export const during =
  (kind: number) =>
  ({ world }: Player) => ({ began: runOfKind(world, kind)?.begin ?? 0 });

/** Which week of the three it is, from 0 on. */
export const weekOfCycle = (world: World) => Math.floor((age(world) % CYCLE) / WEEK);

/** When the next week begins, with other activities. */
export const nextWeek = (world: World) => world.tomorrow + (WEEK - 1 - (age(world) % WEEK)) * DAY;
