/**
 * Rules of the daily escort, shared by client and server: departure hours, travel times and the
 * effects of luck.
 */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { beginOf, dayOf, hourOf, weekdayOf } from '#utils/calendar';
import { pairsOf } from '#utils/pairs';
import { DAY, HOUR, MINUTE } from '#utils/seconds';

/** Request types of "31.119". */
export const EscortAsk = {
  redraw: 0,
  setOut: 1,
  rob: 2,
  hurry: 3,
  details: 4,
  road: 5,
  reports: 6,
  unload: 7,
} as const;

/** Quality of the best cart. */
export const BEST_CART = 5;

/** Hours in which carts can set out. The day's luck changes with each. */
export const HOURS = [
  [12, 14],
  [18, 21],
  [21, 23],
] as const;

/** Effects of luck, numbered like 特殊效果 in `yunbiaobuff_cp`. */
export const Luck = { DOUBLE: 1, SWIFT: 2, HALF_LOOT: 3, SHARP_EYES: 4, DOME: 5 } as const;

/** Index of the current departure hours, or -1. */
export const hoursAt = (seconds: number): number =>
  HOURS.findIndex(([from, to]) => hourOf(seconds) >= from && hourOf(seconds) < to);

/**
 * Active luck at a time. 固定时间开启 is "6_21|7_21" for Saturday and Sunday from 9 pm; weekday 0
 * means every day.
 */
export function luckAt(seconds: number): { buffid: number; endtick: number }[] {
  const today = dayOf(seconds);
  return CmnTable.GetLBList('yunbiaobuff_cp').flatMap(({ id, beginTime, dureTime }) =>
    beginTime.split('|').flatMap((moment) => {
      const [day, hour] = moment.split('_').map(Number);
      const since = beginOf(today) + (hour ?? Number.NaN) * HOUR;
      const isNow =
        (!day || day === weekdayOf(today)) && since <= seconds && seconds < since + dureTime;
      return isNow ? [{ buffid: id, endtick: since + dureTime }] : [];
    }),
  );
}

/** Travel time in seconds; tailwind shortens it. */
function timeOf(quality: number, isSwift: boolean): number {
  const { taskTime } = GetLB('yunbiao_cp').find(quality) ?? { taskTime: 0 };
  const saved = isSwift ? GetLB('yunbiaobuff_cp').getDetail(Luck.SWIFT)!.statusIndex : 0;
  return Math.round((taskTime * (100 - saved)) / 100);
}

/** Travel time of a cart by departure time. */
export const travelTime = (quality: number, since: number): number =>
  timeOf(
    quality,
    luckAt(since).some(({ buffid }) => buffid === Luck.SWIFT),
  );

/**
 * Travel time of a cart by arrival time. It had tailwind if that was blowing when it must have set
 * out.
 */
export const travelTimeTo = (quality: number, arrival: number): number =>
  travelTime(quality, arrival - timeOf(quality, true));

/**
 * Luck outlasts the last cart of its hours, so everything that happens to a cart can be determined
 * by its arrival time.
 */
export const isLootHalved = (arrival: number): boolean =>
  luckAt(arrival - 1).some(({ buffid }) => buffid === Luck.HALF_LOOT);

/** Goods lost per robbery. */
export function lootOf(quality: number, arrival: number): string {
  const row = GetLB('yunbiao_cp').find(quality);
  return (isLootHalved(arrival) ? row?.lootItem2 : row?.lootItem) ?? '';
}

/**
 * Goods delivered by a cart, minus losses; `times` is above 1 if luck multiplied them at departure.
 */
export function freightOf(quality: number, times = 1, robbed = 0, arrival = 0): [number, number][] {
  const loot = new Map(robbed ? pairsOf(lootOf(quality, arrival)) : []);
  return pairsOf(GetLB('yunbiao_cp').find(quality)?.taskItem ?? '').flatMap(([id, count]) => {
    const left = count * times - (loot.get(id) ?? 0) * robbed;
    return left > 0 ? [[id, left] as [number, number]] : [];
  });
}

/** Price in ingots for arriving immediately. */
export const priceOfHaste = (secondsLeft: number): number =>
  Math.ceil(Math.max(0, secondsLeft) / (GlobalID.getVal(GameValue.escortHaste) * MINUTE));

/** Next time at which departures open or close. */
export function nextChange(seconds: number): number {
  const today = beginOf(dayOf(seconds));
  const changes = [...HOURS.flat(), DAY / HOUR + HOURS[0][0]].map((hour) => today + hour * HOUR);
  return changes.find((change) => change > seconds)!;
}
