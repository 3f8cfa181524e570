/** The king of gongs, whom players challenge in his event, and what the damage that they deal brings. */

import { goods } from '#balance';
import { ATTACK, gongKing, NAME } from './fightfuben_cp/gongKing';

const CHALLENGE = '430042_1';
const HAMMER = 430041;

/** As shares of the attack of a player of his level. Together they are worth the challenge and a little more. */
const TIERS: [share: number, goods: string][] = [
  [0.02, goods(5, 480001)],
  [0.1, goods(6, 2)],
  [0.3, goods(10, 206191)],
  [0.6, goods(60, HAMMER)],
  [1, goods(15, 480002)],
];
/** Two digits are enough to remember. */
const damageOf = (share: number) => {
  const damage = share * ATTACK;
  const unit = 10 ** (Math.floor(Math.log10(damage)) - 1);
  return Math.round(damage / unit) * unit;
};

export default [
  {
    ID: 1,
    首领ID: 202950,
    副本编号: gongKing.instances[0]!.副本id,
    首领名称: NAME,
    挑战消耗: CHALLENGE,
    首领额外技能: '',
    伤害档位奖励: TIERS.map(([share, things]) => `${damageOf(share)}:${things}`).join('|'),
    奖励展示: TIERS.map(([, things]) => things).join('|'),
    buff描述: '锣一响，全队都要挨震。/n带上治疗伙伴，站得更久。',
  },
];
