/** Which gifts there are for a day's first payments, for client and server: new servers have their own for two weeks. */

import { GetLB, type Row } from '../tables/CmnTable';

const NEW = 1;
const BY_WEEKDAY = 2;
const NEW_DAYS = 14;

/** By the server's day, counted from 1, and the weekday, 0 being Sunday. */
export const firstRechargeOf = (day: number, weekday: number): Row<'dayshouchong_cp'>[] =>
  GetLB('dayshouchong_cp').where(
    day > NEW_DAYS ? { type: BY_WEEKDAY, time: weekday } : { type: NEW, time: day - 1 },
  );
