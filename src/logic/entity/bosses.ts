/**
 * Rules of bosses, shared by client and server: kinds of bosses, and how many attempts players
 * have.
 */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { TryRule } from './tries';

/** Request types of "28.47", for bosses that each player fights alone. */
export const OwnBossAsk = { fight: 0, sweep: 1, kill: 2 } as const;

/** Request types of "28.30", for bosses that all players fight. */
export const BossAsk = { state: 0, fight: 1, ranking: 2, buy: 3 } as const;
/** Their results. */
export const BossCode = {
  closed: 1,
  dead: 2,
  unknown: 3,
  noAttacks: 4,
  level: 5,
  stillFighting: 6,
  tooSoon: 8,
  poor: 9,
  noneForSale: 10,
  bought: 11,
} as const;

/** Request types of "31.6", for bounty bosses. */
export const BountyAsk = { page: 0, attack: 1, buy: 2 } as const;

/** Types of bosses that each player fights alone. */
export const OwnBoss = { PERSONAL: 1, VIP: 2 } as const;

export const bossSweeps = (type: number): TryRule => {
  const value = type === OwnBoss.VIP ? GameValue.vipBossSweeps : GameValue.personalBossSweeps;
  return { free: GlobalID.getVal(value) };
};

/** Types of bosses that all players fight; they stay wounded until they fall. */
export const BossForAll = { WORLD: 1, MANY: 2 } as const;

/** Attacks per day. */
export function attacksOn(type: number): TryRule {
  if (type === BossForAll.WORLD) {
    return { free: GlobalID.getVal(GlobalID.EGF_WORLDBOSS_DAILYCHALLENGE_TIMES) };
  }
  return {
    free: GlobalID.getVal(GlobalID.EGF_DUORENBOSS_DAILYCHALLENGE_TIMES),
    prices: [GlobalID.getVal(GlobalID.EGF_DUORENBOSS_BUYTIMES_COSTYB)],
    most: GlobalID.getVal(GlobalID.EGF_DUORENBOSS_DAILYBUY_TIMES),
  };
}

/**
 * Attacks on bounty bosses; `most` is the number that can be bought, which depends on the VIP
 * level.
 */
export const attacksOnBounties = (max: number): TryRule => ({
  free: GlobalID.getVal(GameValue.bountyAttacks),
  back: GlobalID.getVal(GameValue.bountyPause),
  prices: [GlobalID.getVal(GameValue.bountyPrice)],
  most: max,
});

/** Weekdays of the bounty hunt, counting from 1 for Monday, and its hours. */
export const bountyDays = () => GlobalID.getStrVal(GameValue.bountyDays).split('|').map(Number);
export const bountyHours = () => GlobalID.getStrVal(GameValue.bountyHours).split('_').map(Number);

// ---- stages -------------------------------------------------------------------------------------

/**
 * Bosses against all players get stronger every few days, and more slowly from a certain stage on.
 */
const [DAYS, LATER_DAYS, LATER_FROM] = [4, 12, 25];

/** The first day of a stage. Stages are counted from 0, days of the server from 1. */
export const dayOfStage = (stage: number): number =>
  1 + DAYS * Math.min(stage, LATER_FROM) + LATER_DAYS * Math.max(0, stage - LATER_FROM);

export function stageOn(serverDay: number): number {
  const later = serverDay - dayOfStage(LATER_FROM);
  return later < 0
    ? Math.floor((serverDay - 1) / DAYS)
    : LATER_FROM + Math.floor(later / LATER_DAYS);
}
