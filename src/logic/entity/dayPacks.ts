/** Packs of the day, of the week and of two weeks: when each can be had, for client and server. */

import { StrUtils } from '#utils/StrUtils';
import { CmnTable, type Row } from '../tables/CmnTable';

export type DayPack = Row<'xiangoushop_cp'>;

/** How many days a round has, counted from the server's first, by the kind of its packs. */
export const ROUND_DAYS: Readonly<Record<number, number>> = { 1: 1, 2: 7, 3: 14 };

/** All packs of some others at once, perhaps for several days. */
export const isBundle = ({ contain, isPakBuy }: DayPack): boolean =>
  isPakBuy === 1 || !StrUtils.isEmpty(contain);

/** The goods of the packs that come with a bundle. */
export const packsIn = ({ contain }: DayPack): number[] =>
  StrUtils.isEmpty(contain) ? [] : contain.split('|').map(Number);

/** The pack's window has the first day and the one after the last; -1 stands for no end. */
const isOpenOn = ({ openTime }: DayPack, day: number): boolean => {
  const [from = 1, to = -1] = openTime.split('|').map(Number);
  return from <= day && (to === -1 || day < to);
};

interface Buyer {
  /** Of the server. */
  day: number;
  vip: number;
}

/** What a player finds among the packs of a kind, bundles too. */
export const packsFor = (kind: number, { day, vip }: Buyer): DayPack[] =>
  CmnTable.GetLBList('xiangoushop_cp').filter(
    (pack) => pack.type === kind && isOpenOn(pack, day) && !(pack.vipLimit > vip),
  );
