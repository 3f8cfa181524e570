/** The silk bags of the expedition as skills: they hold for all fights on the way. */

const [ALL, TANK, FIGHTER, MAGE, SUPPORT, LEADER] = [0, 1, 2, 3, 4, 5];
const [BLUE, PURPLE, ORANGE] = [1, 2, 3];

/** The effect is read from its words, as with all skills; 自身 is whoever has it. */
export const bags = (
  [
    ['热汤', 'soup', ALL, '生命提升8%', BLUE],
    ['牛皮鼓', 'drum', ALL, '攻击提升6%', BLUE],
    ['厚棉袄', 'coat', ALL, '防御提升12%', BLUE],
    ['快马鞭', 'whip', ALL, '速度提升5%', PURPLE],
    ['护膝', 'knees', TANK, '生命提升15%', BLUE],
    ['磨刀石', 'whetstone', FIGHTER, '攻击提升15%', PURPLE],
    ['辣椒面', 'chilli', FIGHTER, '暴击提升20%', PURPLE],
    ['浓墨', 'inkstone', MAGE, '攻击提升15%', PURPLE],
    ['老花镜', 'glasses', MAGE, '暴击提升20%', PURPLE],
    ['借东风', 'fan', MAGE, '攻击提升25%', ORANGE],
    ['糖葫芦', 'haws', SUPPORT, '治疗提升20%', BLUE],
    ['新草鞋', 'sandals', LEADER, '速度提升10%', BLUE],
    ['家书', 'letter', LEADER, '生命提升20%', PURPLE],
    ['长明灯', 'lantern', LEADER, '造成的伤害提升20%', ORANGE],
  ] as const
).map(([name, icon, helps, effect, quality], at) => ({
  id: 60_001 + at,
  name,
  icon,
  helps,
  effect,
  quality,
}));

const coloured = (words: string, colour: string) => words.replace(/\d+%/, `{c:${colour} $&}`);

export default bags.map(({ id, name, effect, quality }) => ({
  技能id: id,
  技能名称: name,
  技能等级: 1,
  技能图标: `skill_${id}.png`,
  类型描述: '远征锦囊',
  技能品质: quality + 1,
  技能效果: `自身${coloured(effect, 'd0620b')}`,
  技能效果深色底: `自身${coloured(effect, 'ffe59e')}`,
}));
