/** Daily, weekly and fortnightly packs: when each is available, shared by client and server. */

import { StrUtils } from '#utils/StrUtils';
import { CmnTable, type Row } from '../tables/CmnTable';

export type DayPack = Row<'xiangoushop_cp'>;

/** Length of a round in days, counted from the server's first day, by kind of pack. */
export const ROUND_DAYS: Readonly<Record<number, number>> = { 1: 1, 2: 7, 3: 14 };

/** Whether it sells several packs at once, perhaps for several days. */
export const isBundle = ({ contain, isPakBuy }: DayPack): boolean =>
  isPakBuy === 1 || !StrUtils.isEmpty(contain);

export const bundleOf = (goods: number): DayPack | undefined =>
  CmnTable.GetLBList('xiangoushop_cp').find((pack) => pack.nrechargeid === goods && isBundle(pack));

/** Goods ids of the packs in a bundle. */
export const packsIn = ({ contain }: DayPack): number[] =>
  StrUtils.isEmpty(contain) ? [] : contain.split('|').map(Number);

/** `openTime` has the first day and the one after the last; -1 means no end. */
const isOpenOn = ({ openTime }: DayPack, day: number): boolean => {
  const [from = 1, to = -1] = openTime.split('|').map(Number);
  return from <= day && (to === -1 || day < to);
};

interface Buyer {
  /** Day of the server, counted from 1. */
  day: number;
  vip: number;
}

/** The packs of a kind available to a player, including bundles. */
export const packsFor = (kind: number, { day, vip }: Buyer): DayPack[] =>
  CmnTable.GetLBList('xiangoushop_cp').filter(
    (pack) => pack.type === kind && isOpenOn(pack, day) && !(pack.vipLimit > vip),
  );
