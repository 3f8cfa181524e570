/**
 * In the trials beside a new hero, those fight better who have him themselves: the more stars he
 * has, the better.
 */

const ID = 61_101;
const FIRST_STARS = 5;
const LEVELS = 11;
const EACH = 3;

export const helps = Array.from({ length: LEVELS }, (_, at) => ({
  id: ID,
  level: at + 1,
  stars: FIRST_STARS + at,
  percent: EACH * (at + 1),
}));

export default helps.map(({ id, level, percent }) => ({
  技能id: id,
  技能名称: '有你的名字',
  技能等级: level,
  技能图标: `skill_${id}.png`,
  类型描述: '试炼助力',
  技能品质: 4,
  技能效果: `自身攻击提升{c:d0620b ${percent}%}`,
  技能效果深色底: `自身攻击提升{c:ffe59e ${percent}%}`,
}));
