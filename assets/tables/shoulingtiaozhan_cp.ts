/**
 * The king of gongs, one row for each of his events, and what the damage that players deal brings.
 */

import { goods } from '#balance';
import { damageIn, gongKing, NAME } from './fightfuben_cp/gongKing';

const CHALLENGE = '430042_1';
const HAMMER = 430041;

/**
 * As shares of a regular player's attack. Together they are worth the challenge and a little more.
 */
const TIERS: [share: number, goods: string][] = [
  [0.02, goods(5, 480001)],
  [0.1, goods(6, 2)],
  [0.3, goods(10, 206191)],
  [0.6, goods(60, HAMMER)],
  [0.9, goods(15, 480002)],
];
/** Two digits are enough to remember. */
const rounded = (damage: number) => {
  const unit = 10 ** (Math.floor(Math.log10(damage)) - 1);
  return Math.round(damage / unit) * unit;
};

export default gongKing.instances.map(({ 副本id }, at) => ({
  ID: at + 1,
  首领ID: 202950,
  副本编号: 副本id,
  首领名称: NAME,
  挑战消耗: CHALLENGE,
  首领额外技能: '',
  伤害档位奖励: TIERS.map(
    ([share, things]) => `${rounded(share * damageIn(at + 1))}:${things}`,
  ).join('|'),
  奖励展示: TIERS.map(([, things]) => things).join('|'),
  buff描述: '锣一响，全队都要挨震。/n带上治疗伙伴，站得更久。',
}));
