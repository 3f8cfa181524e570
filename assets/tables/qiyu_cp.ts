/**
 * Offers that chance brings: each once, when the player gets somewhere. Whoever pays gets the pack
 * of the same number.
 */

import { goods, worth } from '#balance';

/** What brings an offer. */
const [LEVEL, STAGE, STARS] = [1, 2, 3];
const HOUR = 3600;
/** What a pack is worth by its price: a unit is 20 m. */
const TIMES = 6;

const INGOTS = 2;
const [SUMMON, PEACH, INSIGHT, PRESENT] = [207012, 480011, 480002, 206193];

interface Plan {
  /** The first of its packs; they go by price. */
  id: number;
  type: number;
  val: number;
  name: string;
  words: string;
  thing: number;
  units: number[];
  /** Between these the player chooses. */
  pool?: number[];
}

const usual: Plan[] = [
  {
    id: 18,
    type: LEVEL,
    val: 12,
    name: '初来乍到',
    words: '见面礼，只带了这一份',
    thing: SUMMON,
    units: [6, 30],
  },
  {
    id: 20,
    type: LEVEL,
    val: 24,
    name: '再上层楼',
    words: '往上走，腿脚要有力气',
    thing: PEACH,
    units: [12, 30],
  },
  {
    id: 22,
    type: LEVEL,
    val: 40,
    name: '四海为家',
    words: '路远，多带点干粮',
    thing: INSIGHT,
    units: [30, 68],
  },
  {
    id: 24,
    type: STAGE,
    val: 30,
    name: '过关斩将',
    words: '听说你赢了，我正好路过',
    thing: PEACH,
    units: [6, 30],
  },
  {
    id: 26,
    type: STAGE,
    val: 100,
    name: '百关不倦',
    words: '一百关，茶都喝了一百杯',
    thing: SUMMON,
    units: [30, 98],
  },
  {
    id: 28,
    type: STAGE,
    val: 200,
    name: '一路向前',
    words: '前面风大，这个你用得上',
    thing: PRESENT,
    units: [30, 98],
  },
];
/** These never come again. */
const limited: Plan[] = [
  {
    id: 40,
    type: STARS,
    val: 6,
    name: '六星闪耀',
    words: '六颗星，配一份自己挑的礼',
    thing: SUMMON,
    units: [30, 68],
    pool: [PEACH, INSIGHT, PRESENT],
  },
  {
    id: 42,
    type: STARS,
    val: 8,
    name: '八星高照',
    words: '八颗星，狐狸也要抬头看',
    thing: SUMMON,
    units: [68, 98],
    pool: [PEACH, INSIGHT, PRESENT],
  },
];

const goodsOf = (id: number) => 5000 + id;

const packs = [usual, limited].flatMap((plans, once) =>
  plans.flatMap((plan) =>
    plan.units.map((units, at) => ({ ...plan, once, units, group: plan.id, id: plan.id + at })),
  ),
);

/** What is paid, for `recharge_cp`. */
export const sold = packs.map(({ id, units }) => ({ id: goodsOf(id), units }));

/** What lies in them, for `rmbgifts_cp`. */
export const gifts = packs.map(({ id, units, name, thing, pool = [] }) => {
  const third = (20 * units * TIMES) / 3;
  const rest = pool.length ? 1 : 2;
  const things = goods(rest * third, thing);
  // What rounding takes from a dear thing comes in ingots.
  const missing = rest * third - worth(thing) * Number(things.split('_')[1]);
  const choice = pool.map((one, at) => `${goods(third, one)}_${at + 1}`).join('|');
  return {
    充值编号: goodsOf(id),
    可购买次数: 1,
    活动主id: 0,
    奖励道具: `${goods(third + Math.max(0, missing), INGOTS)}|${things}`,
    礼包名称: name,
    每日重置: 0,
    标签名称: 0,
    选择道具奖池1: choice || 0,
    选择道具奖池2: 0,
    选择道具奖池3: 0,
  };
});

export default packs.map(({ id, type, val, name, words, units, group, once }) => ({
  序号: id,
  持续时间: (once ? 48 : 24) * HOUR,
  礼包价格: units,
  返利比: 100 * TIMES,
  触发值: val,
  触发类型: type,
  礼包id: goodsOf(id),
  礼包说明: words,
  礼包名称: name,
  充值档位id: goodsOf(id),
  分组: group,
  绝版: once,
}));
