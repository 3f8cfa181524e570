/** The escort's day, for client and server: when carts set out, how long they travel, and with what luck. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { beginOf, dayOf, hourOf, weekdayOf } from '#utils/calendar';
import { pairsOf } from '#utils/pairs';
import { DAY, HOUR, MINUTE } from '#utils/seconds';

/** What "31.119" asks for. */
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

/** Carts set out between these hours; with each of them the day's luck turns. */
export const HOURS = [
  [12, 14],
  [18, 21],
  [21, 23],
] as const;

/** What luck does, as 特殊效果 in `yunbiaobuff_cp` names it. */
export const Luck = { DOUBLE: 1, SWIFT: 2, HALF_LOOT: 3, SHARP_EYES: 4, DOME: 5 } as const;

/** Which of the day's hours it is, or -1. */
export const hoursAt = (seconds: number): number =>
  HOURS.findIndex(([from, to]) => hourOf(seconds) >= from && hourOf(seconds) < to);

/** A 固定时间开启 is "6_21|7_21": Saturday and Sunday from nine on; the weekday 0 is every day. */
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

/** How long a cart travels, in seconds; the wind saves some of it. */
function timeOf(quality: number, isSwift: boolean): number {
  const { taskTime } = GetLB('yunbiao_cp').find(quality) ?? { taskTime: 0 };
  const saved = isSwift ? GetLB('yunbiaobuff_cp').getDetail(Luck.SWIFT)!.statusIndex : 0;
  return Math.round((taskTime * (100 - saved)) / 100);
}

/** Of one that sets out then. */
export const travelTime = (quality: number, since: number): number =>
  timeOf(
    quality,
    luckAt(since).some(({ buffid }) => buffid === Luck.SWIFT),
  );

/** Of one that arrives then: it had the wind if with it, it set out while that blew. */
export const travelTimeTo = (quality: number, arrival: number): number =>
  travelTime(quality, arrival - timeOf(quality, true));

/**
 * Luck lasts longer than the last cart of its hours travels, so all that happens to one cart goes by the time of its
 * arrival.
 */
export const isLootHalved = (arrival: number): boolean =>
  luckAt(arrival - 1).some(({ buffid }) => buffid === Luck.HALF_LOOT);

/** What a robbery takes. */
export function lootOf(quality: number, arrival: number): string {
  const row = GetLB('yunbiao_cp').find(quality);
  return (isLootHalved(arrival) ? row?.lootItem2 : row?.lootItem) ?? '';
}

/** What a cart brings, several times as much when it set out with luck; robberies leave something over. */
export function freightOf(quality: number, times = 1, robbed = 0, arrival = 0): [number, number][] {
  const loot = new Map(robbed ? pairsOf(lootOf(quality, arrival)) : []);
  return pairsOf(GetLB('yunbiao_cp').find(quality)?.taskItem ?? '').flatMap(([id, count]) => {
    const left = count * times - (loot.get(id) ?? 0) * robbed;
    return left > 0 ? [[id, left] as [number, number]] : [];
  });
}

/** What it costs in ingots to be there at once: so many minutes are one. */
export const priceOfHaste = (secondsLeft: number): number =>
  Math.ceil(Math.max(0, secondsLeft) / (GlobalID.getVal(GameValue.escortHaste) * MINUTE));

/** When carts next may set out, or may do so no more. */
export function nextChange(seconds: number): number {
  const today = beginOf(dayOf(seconds));
  const changes = [...HOURS.flat(), DAY / HOUR + HOURS[0][0]].map((hour) => today + hour * HOUR);
  return changes.find((change) => change > seconds)!;
}
