/** Bosses, for client and server: who is whose, and how often those who were beaten alone are swept. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { TryRule } from './tries';

/** What "28.47" asks for: a boss whom each fights alone. */
export const OwnBossAsk = { fight: 0, sweep: 1, kill: 2 } as const;

/** What "28.30" asks for: a boss against whom all fight. */
export const BossAsk = { state: 0, fight: 1, ranking: 2, buy: 3 } as const;

/** What "31.6" asks for: a boss with a price on his head. */
export const BountyAsk = { page: 0, attack: 1, buy: 2 } as const;

/** Of bosses whom each player fights alone. */
export const OwnBoss = { PERSONAL: 1, VIP: 2 } as const;

export const bossSweeps = (type: number): TryRule => {
  const value = type === OwnBoss.VIP ? GameValue.vipBossSweeps : GameValue.personalBossSweeps;
  return { free: GlobalID.getVal(value) };
};

/** Of bosses who stand against all: their wounds stay until they fall. */
export const BossForAll = { WORLD: 1, MANY: 2 } as const;

/** How often a day one attacks them. */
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

/** Of bosses with a price on their heads; the VIP level says how many attacks can be bought. */
export const attacksOnBounties = (most: number): TryRule => ({
  free: GlobalID.getVal(GameValue.bountyAttacks),
  back: GlobalID.getVal(GameValue.bountyPause),
  prices: [GlobalID.getVal(GameValue.bountyPrice)],
  most,
});

/** On which weekdays they are hunted, from 1 for Monday on, and from which hour to which. */
export const bountyDays = () => GlobalID.getStrVal(GameValue.bountyDays).split('|').map(Number);
export const bountyHours = () => GlobalID.getStrVal(GameValue.bountyHours).split('_').map(Number);
