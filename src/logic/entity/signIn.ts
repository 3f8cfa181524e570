/** The gifts for signing in, shared by client and server. */

import { CmnTable, type Row } from '../tables/CmnTable';
import { EARLY_DAYS } from './activities';

/** The gift of each day of the month, on a day of the server. */
export const signInGifts = (serverDay: number): Row<'qiandaojiangli_cp'>[] =>
  CmnTable.GetLBList('qiandaojiangli_cp').map((row) =>
    serverDay > EARLY_DAYS && row.laterRwd ? { ...row, rwd1: row.laterRwd } : row,
  );
