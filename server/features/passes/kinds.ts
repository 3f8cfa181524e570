/** Schedules of all passes, and what earns their points. */

import { heroPasses, Pass, skinPasses } from '#enmu/Pass';
import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { DAY } from '#utils/seconds';
import { beginOf } from '../../calendar';
import { Deed } from '../../deeds';
import type { World } from '../../feature';
import { serverDay } from '../../player/role';
import type { Amount } from '../../player/wealth';

interface PassKind {
  /** Duration in days. */
  days: number;
  /** Days from one start to the next. By default the pass starts again as soon as it ends. */
  every?: number;
  /** Days of the server before the first start. */
  from?: number;
  /** Points for each deed. */
  deeds?: Record<number, number>;
  /** An amount whose gains earn as many points. Spending it takes none away. */
  earned?: Amount;
  /** Whether points can be bought. */
  isSold?: boolean;
}

const TWO_WEEKS = 14;
/** Lets several passes of the same kind take turns. */
const takingTurns = (passes: readonly number[]) =>
  passes.map((pass, at): [number, PassKind] => [
    pass,
    { days: TWO_WEEKS, every: passes.length * TWO_WEEKS, from: at * TWO_WEEKS },
  ]);

export const kinds: Readonly<Record<number, PassKind>> = {
  [Pass.DAILY]: { days: 30, deeds: { [Deed.DAY_POINTS]: 1 }, isSold: true },
  [Pass.WAR]: { days: 30, earned: Value.VCT_EXPEDITION_POINTS, isSold: true },
  [Pass.RANKED]: { days: TWO_WEEKS, deeds: { [Deed.RANKED_WIN]: 10 } },
  [Pass.ORNAMENTS]: { days: TWO_WEEKS, earned: Value.VCT_LINGSHIJF },
  [Pass.ARENA]: { days: TWO_WEEKS, deeds: { [Deed.ARENA]: 30 }, isSold: true },
  [Pass.LADDER]: { days: TWO_WEEKS, deeds: { [Deed.LADDER]: 30 }, isSold: true },
  [Pass.RAIDS]: { days: TWO_WEEKS, deeds: { [Deed.RAID]: 12 }, isSold: true },
  [Pass.ESCORT]: {
    days: TWO_WEEKS,
    deeds: { [Deed.ESCORT]: 25, [Deed.ROBBERY]: 25 },
    isSold: true,
  },
  // Their points come from tasks.
  [Pass.LIMITED]: { days: TWO_WEEKS },
  [Pass.CHOICE]: { days: TWO_WEEKS },
  ...Object.fromEntries(takingTurns(heroPasses)),
  // Its points come from towns, and it runs with their season.
  [Pass.PIONEER]: { days: TWO_WEEKS },
  // From the first festival of the events' cycle to the end of the second.
  [Pass.FESTIVAL]: { days: TWO_WEEKS, every: 21, from: 7, deeds: { [Deed.DAY_POINTS]: 1 } },
  ...Object.fromEntries(takingTurns(skinPasses)),
};

export interface Round {
  /** In seconds since 1970, like `ends`. */
  began: number;
  ends: number;
}

/** Seasons that determine when a pass begins and ends. */
const seasons = new Map<number, (world: World) => Round>();
export const runsWith = (pass: number, season: (world: World) => Round) => {
  seasons.set(pass, season);
};

/** The current round of a pass; undefined while it pauses. */
export function roundOf(world: World, pass: number): Round | undefined {
  const season = seasons.get(pass)?.(world);
  if (season) return season;
  const { days, every = days, from = 0 } = kinds[pass]!;
  const sinceFirst = serverDay(world) - 1 - from;
  const past = sinceFirst % every;
  if (sinceFirst < 0 || past >= days) return undefined;
  const began = beginOf(world.today - past);
  return { began, ends: began + days * DAY };
}
