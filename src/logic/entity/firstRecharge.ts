/**
 * Gifts for a day's first payments, shared by client and server. New servers have special ones for
 * two weeks.
 */

import { GetLB, type Row } from '../tables/CmnTable';

const NEW = 1;
const BY_WEEKDAY = 2;
const NEW_DAYS = 14;

/** `day` is the server's day, counted from 1; `weekday` is 0 for Sunday. */
export const firstRechargeOf = (day: number, weekday: number): Row<'dayshouchong_cp'>[] =>
  GetLB('dayshouchong_cp').where(
    day > NEW_DAYS ? { type: BY_WEEKDAY, time: weekday } : { type: NEW, time: day - 1 },
  );
