/**
 * Errands that the teahouse hands out. Each takes the energy of five hours; the better ones bring
 * more and take longer. Those of events ask for somebody who knows the way, and thank him with a
 * third more.
 */

import { goods } from '#balance';
import { HOUR } from '#utils/seconds';

const ENERGY = 300;
const [NORMAL, EVENT] = [0, 1];
const FIRST = 2201;

/**
 * By quality: what an errand brings, in minutes of hunting, how many hours it takes, and how people
 * call it.
 */
const qualities = [
  { m: 6, hours: 1, word: '小事' },
  { m: 9, hours: 1, word: '琐事' },
  { m: 13, hours: 2, word: '正事' },
  { m: 20, hours: 4, word: '要事' },
  { m: 50, hours: 6, word: '大事' },
] as const;

const errands: readonly [quality: number, name: string, reward: number][] = [
  [1, '陪石魁散步', 480021],
  [1, '替进宝翻个身', 480001],
  [1, '催龟相吃早饭', 450001],
  [2, '送一笼素包子', 480021],
  [2, '给鹤仙送扇子', 430032],
  [2, '送竹隐出竹林', 206189],
  [3, '替海客看摊', 450001],
  [3, '帮秋菊糊灯笼', 480001],
  [3, '听悟空讲桃子', 206189],
  [4, '找回走丢的灯', 480011],
  [4, '百面客丢了脸', 450001],
  [4, '哄机弩的弩睡觉', 480021],
  [5, '抓住偷月贼王', 207011],
  [5, '叫醒催眠先生', 480012],
  [5, '假财神的账本', 480012],
];

/** Who knows the way, by family and stars, and what more he brings. */
const guides: readonly [errand: string, family: number, stars: number, more: number][] = [
  ['给鹤仙送扇子', 1028, 4, 206189],
  ['送竹隐出竹林', 1023, 4, 430032],
  ['替海客看摊', 1034, 4, 206189],
  ['听悟空讲桃子', 1035, 4, 206189],
  ['找回走丢的灯', 1036, 4, 480001],
  ['百面客丢了脸', 1029, 5, 450001],
  ['哄机弩的弩睡觉', 1040, 5, 206203],
  ['抓住偷月贼王', 1027, 5, 206203],
  ['叫醒催眠先生', 1005, 5, 206203],
  ['假财神的账本', 1046, 5, 206203],
];

const order = ([quality, name, reward]: (typeof errands)[number]) => {
  const { m, hours, word } = qualities[quality - 1]!;
  return {
    任务名: name,
    品质: quality,
    奖励: goods(m, reward),
    所需精力值: ENERGY,
    所需时间: hours * HOUR,
    品质描述: word,
  };
};

export default [
  ...errands.map((errand) => ({ 任务类型: NORMAL, 最大派遣数量: 3, ...order(errand) })),
  ...guides.map(([name, family, stars, more]) => {
    const errand = errands.find((one) => one[1] === name)!;
    return {
      任务类型: EVENT,
      最大派遣数量: 1,
      ...order(errand),
      额外奖励: goods(qualities[errand[0] - 1]!.m / 3, more),
      英雄要求: family,
      英雄星级要求: stars,
    };
  }),
].map((row, at) => ({ 订单id: FIRST + at, ...row }));
