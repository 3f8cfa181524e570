/** Rules of the guild's boss, shared by client and server: attacks, rewards and cheering. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import type { stSyncClanBossInfo } from '#netData';
import type { Pair } from '#utils/pairs';
import { GetLB, type Row } from '../tables/CmnTable';
import type { TryRule } from './tries';

export const POINTS = 6;
/** Rewards for each attack, and extra ones for the final blow. */
export const forAttack: Pair[] = [[POINTS, 20]];
export const forKill: Pair[] = [
  [POINTS, 20],
  [Resource.INGOTS, 5],
];

/** Prices in ingots, rising with each purchase. */
export function bossTries(): TryRule {
  const first = GlobalID.getVal(GlobalID.EGF_CLANBOSS_BUY_BEGIN_YB);
  const more = GlobalID.getVal(GlobalID.EGF_CLANBOSS_BUY_MULTI_YB);
  const count = GlobalID.getVal(GlobalID.EGF_CLANBOSS_BUY_MAX);
  return {
    free: GlobalID.getVal(GlobalID.EGF_CLANBOSS_DAILY_MAX),
    prices: Array.from({ length: count }, (_, i) => first + more * i),
  };
}

// ---- cheering -----------------------------------------------------------------------------------

/** Id of the value with the status that cheering grants. */
const STATUS = 45;
/** Attack bonus per level for all heroes. */
const EACH = 0.1;

type Cheer = Pick<stSyncClanBossInfo, 'buffLev' | 'buffSec'>;

export const cheerRow = (level: number): Row<'zhuangtai_cp'> | undefined =>
  GetLB('zhuangtai_cp').find(GlobalID.getVal(STATUS))?.[level];

/** The current level, or 0 after it has expired. */
export const cheerLevel = ({ buffLev, buffSec }: Cheer, now: number): number =>
  buffSec > now ? buffLev : 0;
export const cheerRate = (cheer: Cheer, now: number): number => EACH * cheerLevel(cheer, now);

/** Price of the next level in ingots. */
export const cheerPrice = (level: number): number =>
  GlobalID.getVal(GlobalID.EGF_CLANBOSS_BUFF_BUY_BEGIN_YB) +
  GlobalID.getVal(GameValue.cheerStep) * level;
