/**
 * The blessings of the endless trial as skills; on the screen they are statuses of the same
 * numbers.
 */

/**
 * The effect is read from its words, as with all skills; `like` is the status whose sign they wear.
 */
export const blessings = (
  [
    ['磨刀', '攻击提升12%', 102],
    ['厚衣', '防御提升15%', 103],
    ['热茶', '生命提升10%', 131],
    ['快靴', '速度提升8%', 104],
    ['眼药', '暴击提升15%', 120],
    ['蜂蜜水', '治疗提升20%', 118],
  ] as const
).map(([name, effect, like], at) => ({ id: 61_001 + at, name, effect, like }));

export default blessings.map(({ id, name, effect }) => ({
  技能id: id,
  技能名称: name,
  技能等级: 1,
  技能图标: `skill_${id}.png`,
  类型描述: '试炼祝福',
  技能品质: 3,
  技能效果: `自身${effect.replace(/\d+%/, '{c:d0620b $&}')}`,
  技能效果深色底: `自身${effect.replace(/\d+%/, '{c:ffe59e $&}')}`,
}));
