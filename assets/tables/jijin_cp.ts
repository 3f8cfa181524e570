/**
 * Funds that grow with the player: a level, or a floor of a tower, brings the next reward. A third
 * of it all is ingots; the later ones bring twice as much as the first.
 */

import { goods } from '#balance';

/** What a unit of money is worth, in m. */
const UNIT = 20;
const INGOTS = 2;
const OTHERS = [207012, 480011, 207012, 206193];

const level = {
  type: 1,
  name: '等级',
  units: 98,
  times: 12,
  every: 10,
  text: (to: number) => `达到${to}级`,
};
const towerOf = (type: number, name: string, every = 10) => ({
  type,
  name,
  units: 68,
  times: 8,
  every,
  text: (to: number) => `${name}第${to}层`,
});
const trial = towerOf(3, '试炼塔');

/** The stages of each; a later one goes on where the one before it ends. */
const STAGES = [
  { ...level, grade: 1, goods: 3901, from: 0, to: 100 },
  { ...trial, grade: 1, goods: 3902, from: 0, to: 150 },
  { ...trial, grade: 2, goods: 3903, from: 150, to: 300 },
  { ...towerOf(5, '炼狱塔'), grade: 1, goods: 3904, from: 0, to: 150 },
  { ...towerOf(6, '通天塔', 8), grade: 1, goods: 3905, from: 0, to: 120 },
];

export default STAGES.flatMap((stage) => {
  const { type, grade, units, times, every, from, to } = stage;
  const count = (to - from) / every;
  const all = units * UNIT * times;
  return Array.from({ length: count }, (_, at) => {
    const worth = (all / count / 1.5) * (1 + (at + 0.5) / count);
    const other = OTHERS[at % OTHERS.length]!;
    return {
      排序: type * 1000 + grade * 100 + at + 1,
      基金类型: type,
      阶段: grade,
      阶段奖励排序: at + 1,
      充值档位id: stage.goods,
      文字: stage.text(from + (at + 1) * every),
      奖励: `${goods(worth / 3, INGOTS)}|${goods((worth * 2) / 3, other)}`,
      奖励领取条件: from + (at + 1) * every,
      页签图: stage.name,
      展示数值: all / 2,
    };
  });
});
