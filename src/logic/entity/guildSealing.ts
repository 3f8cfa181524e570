/**
 * Rules for sealing a demon together, shared by client and server: limits, duration and rewards.
 */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Pair } from '#utils/pairs';
import { GetLB } from '../tables/CmnTable';
import { POINTS } from './guildBoss';

/** Request types of "6.68". */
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

/** Number of members that completes a sealing immediately. */
export const CIRCLE = 4;
/** Sealings that a member can start per day. */
export const STARTS = 1;
const WISHES = 207068;
const STONES = 480001;

/** Number of rewarded helps per day. */
export const rewardedHelps = () => GlobalID.getVal(GameValue.rewardedHelps);

/** Reward by the number of participants. Helpers get it only for the first helps of the day. */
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
/** Seconds until the sealing completes by itself. */
export const timeLeft = ({ endtime, cellinfos }: Circle, now: number): number =>
  cellinfos.length >= CIRCLE ? 0 : Math.max(0, endtime - now);

/** Status that a completed sealing leaves for a while. */
export const afterglow = () => GetLB('zhuangtai_cp').find(302)?.[1];
/** Attack bonus of the afterglow against the guild's boss. */
export const AFTERGLOW = 0.1;
