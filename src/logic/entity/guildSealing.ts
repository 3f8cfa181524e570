/** Sealing a demon together, for client and server: how often, how long, and what it brings. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Pair } from '#utils/pairs';
import { GetLB } from '../tables/CmnTable';
import { POINTS } from './guildBoss';

/** What "6.68" asks for. */
export const SealingAct = {
  start: 0,
  join: 1,
  helper: 2,
  claim: 3,
  list: 4,
  invite: 5,
  call: 6,
  own: 7,
} as const;

/** So many hold the lid; then it is done at once. */
export const CIRCLE = 4;
/** How often a day one starts a sealing. */
export const STARTS = 1;
const WISHES = 207068;
const STONES = 480001;

/** How often a day helping others is rewarded. */
export const rewardedHelps = () => GlobalID.getVal(GameValue.rewardedHelps);

/** What comes of a circle of so many; who helped in more than the day's first ones gets nothing. */
export const sealingReward = (isLeader: boolean, size: number): Pair[] =>
  isLeader
    ? [
        [POINTS, 10 + 5 * size],
        [WISHES, Math.max(1, size - 1)],
      ]
    : [
        [POINTS, 2 + 2 * size],
        [STONES, 1],
      ];

interface Circle {
  endtime: number;
  cellinfos: { readonly length: number };
}
/** Seconds until the lid holds by itself. */
export const timeLeft = ({ endtime, cellinfos }: Circle, now: number): number =>
  cellinfos.length >= CIRCLE ? 0 : Math.max(0, endtime - now);

/** What stays of it for a while. */
export const afterglow = () => GetLB('zhuangtai_cp').getDetail(302)![1]!;
/** The afterglow adds so much to the attack on the guild's boss. */
export const AFTERGLOW = 0.1;
