/** Bosses, for client and server: who is whose, and how often those who were beaten alone are swept. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { TryRule } from './tries';

/** Of bosses whom each player fights alone. */
export const OwnBoss = { PERSONAL: 1, VIP: 2 } as const;

export const bossSweeps = (type: number): TryRule => {
  const value = type === OwnBoss.VIP ? GameValue.vipBossSweeps : GameValue.personalBossSweeps;
  return { free: GlobalID.getVal(value) };
};
