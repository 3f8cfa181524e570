/** The guild's boss, for client and server: how often a member attacks him, what that brings, and what cheering does. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import type { stSyncClanBossInfo } from '#netData';
import type { Pair } from '#utils/pairs';
import { GetLB, type Row } from '../tables/CmnTable';
import type { TryRule } from './tries';

export const POINTS = 6;
/** For each attack, and for the one that beats him besides. */
export const forAttack: Pair[] = [[POINTS, 20]];
export const forKill: Pair[] = [
  [POINTS, 20],
  [Resource.INGOTS, 5],
];

/** In ingots, each dearer than the one before. */
export function bossTries(): TryRule {
  const first = GlobalID.getVal(GlobalID.EGF_CLANBOSS_BUY_BEGIN_YB);
  const more = GlobalID.getVal(GlobalID.EGF_CLANBOSS_BUY_MULTI_YB);
  const count = GlobalID.getVal(GlobalID.EGF_CLANBOSS_BUY_MAX);
  return {
    free: GlobalID.getVal(GlobalID.EGF_CLANBOSS_DAILY_MAX),
    prices: Array.from({ length: count }, (_, i) => first + more * i),
  };
}

// ---- cheering ----------------------------------------------------------------------------------------

/** The number of the value that says which status it is. */
const STATUS = 45;
/** What each level adds to the attack of all heroes. */
const EACH = 0.1;

type Cheer = Pick<stSyncClanBossInfo, 'buffLev' | 'buffSec'>;

export const cheerRow = (level: number): Row<'zhuangtai_cp'> | undefined =>
  GetLB('zhuangtai_cp').find(GlobalID.getVal(STATUS))?.[level];

/** What counts now; it runs out. */
export const cheerLevel = ({ buffLev, buffSec }: Cheer, now: number): number =>
  buffSec > now ? buffLev : 0;
export const cheerRate = (cheer: Cheer, now: number): number => EACH * cheerLevel(cheer, now);

/** In ingots, for the next level. */
export const cheerPrice = (level: number): number =>
  GlobalID.getVal(GlobalID.EGF_CLANBOSS_BUFF_BUY_BEGIN_YB) +
  GlobalID.getVal(GameValue.cheerStep) * level;
