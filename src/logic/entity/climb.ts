/** The days that belong to the climb of the first week; shared by client and server. */

import { GetLB } from '../tables/CmnTable';
import type { Activity } from './activities';

/** All other activities of the same group and version. */
export function climbDays(climb: number): Activity[] {
  const own = GetLB('hdmain_cp_utf8').find(climb);
  if (!own) return [];
  const isDay = ({ subType, verNo }: Activity) =>
    subType !== own.subType && (verNo || 0) === (own.verNo || 0);
  return GetLB('hdmain_cp_utf8').where({ type: own.type }).filter(isDay);
}
