/**
 * Treasures that may give their levels to another one: those of the camps, then those that heroes
 * have of their own.
 */

const ofCamps = [300602, 300603, 300604, 300601, 300605];
const ofHeroes = Array.from({ length: 25 }, (_, at) => 300620 + at);

export default [...ofCamps, ...ofHeroes].map((treasure, at) => ({
  序号: at + 1,
  道具id: treasure,
  阵营: ofCamps.indexOf(treasure) + 1,
  等级: 0,
  消耗道具数量: 1,
  额外消耗: 0,
  美术图: `icon_${treasure}`,
  类型: 0,
}));
