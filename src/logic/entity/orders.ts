/** The teahouse's bounty orders: prices for refreshing the board and for recalling heroes early. */

import { HOUR } from '#utils/seconds';
import { GetLB, type Row } from '../tables/CmnTable';

/** Kinds of rows in `waimaiorder_cp`. */
export const [NORMAL, EVENT] = [0, 1];

/** Ways to refresh the board. */
export const Refresh = { free: 0, ingots: 1, note: 2 } as const;
export const FREE_REFRESHES = 1;
export const REFRESH_PRICE = 10;
export const NOTE = 206203;

/** Price in ingots per started half hour. */
export const priceOfHaste = (seconds: number): number => 10 * Math.ceil(seconds / (HOUR / 2));

export const orderRow = (id: number): Row<'waimaiorder_cp'> | undefined =>
  GetLB('waimaiorder_cp').find(id);

/** Whether a hero is the order's preferred one, which increases the reward. */
export const knowsTheWay = (
  { cardSign, reqQua }: Row<'waimaiorder_cp'>,
  hero: { sign: number; star: number },
): boolean => hero.sign === cardSign && hero.star >= reqQua;
