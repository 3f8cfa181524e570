/** The days that belong to the climb of the first week; shared by client and server. */

import { GetLB } from '../tables/CmnTable';
import type { Activity } from './activities';

export const climbDays = (climb: number): Activity[] =>
  GetLB('hdmain_cp_utf8').where({ hook: climb });
