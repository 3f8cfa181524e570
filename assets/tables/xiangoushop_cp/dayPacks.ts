/** Packs of the day, of the week and of two weeks, and all of a day's at once. */

import { goods } from '#balance';
import { pairsOf, summed } from '#utils/pairs';
import { worthOf } from '../../activities/make';

const INGOTS = 2;
const RARE = 400097;
const CRYSTAL = 480013;
/** In packs for so many units of money. */
const CRYSTALS_FROM = 30;
const [DAY, WEEK, FORTNIGHT] = [1, 2, 3];
/** For whom takes ten days at once. */
const MANY_DAYS = 10;

interface Shelf {
  kind: number;
  /**
   * How many minutes of hunting the free one is worth, and with what a unit of money is multiplied.
   */
  free: number;
  times: number;
  names: string[];
  units: number[];
  limits: number[];
}

const shelves: Shelf[] = [
  {
    kind: DAY,
    free: 30,
    times: 5,
    units: [1, 3, 6],
    limits: [1, 1, 1],
    names: ['每日小礼', '早点礼包', '午茶礼包', '晚灯礼包'],
  },
  {
    kind: WEEK,
    free: 100,
    times: 4,
    units: [12, 30, 68],
    limits: [2, 1, 1],
    names: ['每周小礼', '风筝礼包', '赶集礼包', '满载礼包'],
  },
  {
    kind: FORTNIGHT,
    free: 150,
    times: 4,
    units: [12, 30, 68],
    limits: [3, 2, 2],
    names: ['双周小礼', '归舟礼包', '夕照礼包', '灯海礼包'],
  },
];

const FIRST = 5400;
const goodsOf = (kind: number, at: number) => FIRST + 10 * kind + at;
/**
 * The day's packs hold a coin for the rarest goods, too, and the larger ones of the week what the
 * highest stars take.
 */
function contentsOf({ kind, times }: Shelf, units: number): string {
  if (kind === DAY) return `${worthOf(units, { times })}|${RARE}_1`;
  const hasCrystals = kind === WEEK && units >= CRYSTALS_FROM;
  return worthOf(units, hasCrystals ? { times, kinds: [CRYSTAL] } : { times });
}

const [today] = shelves as [Shelf];
const allOfToday = summed(today.units.flatMap((units) => pairsOf(contentsOf(today, units))));

const always = { 开启时间段: '1|-1', 是否打包购买: 0 };
const bundle = (at: number, name: string, units: number, days: number) => ({
  ...always,
  类型: DAY,
  是否打包购买: 1,
  打包购买时长: days,
  限购次数: 1,
  序号: goodsOf(DAY, at),
  充值档位: goodsOf(DAY, at),
  价格: `${units}元`,
  礼包名称: name,
  奖励道具: allOfToday.map((pair) => pair.join('_')).join('|'),
  关联礼包: today.units.map((_, i) => goodsOf(DAY, i + 1)).join('|'),
  units,
});

const packs = [
  ...shelves.flatMap((shelf) => {
    const { kind, free, names, units, limits } = shelf;
    const [freeName, ...paidNames] = names;
    return [
      {
        ...always,
        类型: kind,
        序号: goodsOf(kind, 0),
        充值档位: -kind,
        价格: '免费',
        奖励道具: `${goods(free / 2, INGOTS)}|${goods(free / 2, 480001)}`,
        限购次数: 1,
        礼包名称: freeName,
        units: 0,
      },
      ...paidNames.map((name, i) => ({
        ...always,
        类型: kind,
        序号: goodsOf(kind, i + 1),
        充值档位: goodsOf(kind, i + 1),
        价格: `${units[i]}元`,
        奖励道具: contentsOf(shelf, units[i]!),
        限购次数: limits[i],
        礼包名称: name,
        units: units[i]!,
      })),
    ];
  }),
  bundle(8, '全部买下', 8, 1),
  bundle(9, `连买${MANY_DAYS}天`, 68, MANY_DAYS),
];

export default packs.map(({ units: _, ...row }) => row);

/** What they cost, by the numbers of their goods. */
export const prices = packs
  .filter(({ units }) => units)
  .map(({ 充值档位: id, 礼包名称: name, units }) => ({ id, name, units }));
