/** VIP levels: what has to be paid for each in ingots, and all that it brings. */

import { attrs, goods } from '#balance';
import { VipAddTime } from '#enmu/type';

const PAID = [
  ...[0, 60, 300, 1000, 2000, 5000, 10_000, 20_000],
  ...[30_000, 50_000, 80_000, 120_000, 160_000, 200_000, 300_000, 500_000],
];
const HOUR = 3600;
/** What a level adds to hunting, in ten-thousandths. */
const MORE = 500;
/** What a level makes each hero stronger, in points. */
const POINTS = 8;
const ENERGY = 1500;

const [INGOTS, PREMIUM, PILLS, CROWNS, DAILY] = [2, 207012, 480011, 206193, 480001];

/** How often a day more something can be done. */
const timesOf = (level: number) => ({
  [VipAddTime.VAT_ShiLianTa]: Math.floor((level + 2) / 4),
  [VipAddTime.VAT_JuanXian]: 3 + Math.floor(level / 3),
  [VipAddTime.VAT_DayInsBuy]: Math.floor(level / 2),
  [VipAddTime.VAT_LieMingTime]: 2 + Math.floor(level / 2),
  [VipAddTime.VAT_MShopPty]: Math.floor(level / 2),
  [VipAddTime.VAT_RBBossBuyTime]: Math.floor(level / 4),
  [VipAddTime.VAT_GoldTouch]: Math.floor(level / 3),
});

/** Lines of the page, each with its number. */
const words = (level: number) => {
  const half = Math.floor(level / 2);
  const lines: [text: string, value: string | false][] = [
    ['挂机产出', level > 0 && `+${5 * level}%`],
    ['挂机时长', level > 0 && `+${level}小时`],
    ['全体伙伴攻击', level > 0 && `+${POINTS * level}`],
    ['精力上限', level > 0 && `+${100 * level}`],
    ['快速战斗', half > 0 && `多买${half}次`],
    ['点石成金', level > 2 && `多${Math.floor(level / 3)}次`],
    ['日常副本', half > 0 && `多买${half}次`],
    ['伙伴格子', level > 0 && `+${10 * level}`],
    ['每日福利', '天天可领'],
  ];
  return lines.flatMap(([text, value]) => (value ? `${text}_${value}` : [])).join('|');
};

export default PAID.map((paid, level) => ({
  vip等级: level,
  特权描述: words(level),
  充值元宝数量: paid,
  奖励礼包: [
    goods(Math.max(100, 270 * level), PREMIUM),
    ...(level ? [goods(100 * level, PILLS), goods(130 * level, CROWNS)] : []),
  ].join('|'),
  增加背包格上限: 10 * level,
  日常副本每日购买次数: Math.floor(level / 2),
  快速战斗可购买次数: Math.floor(level / 2),
  冒险额外累计时长: level * HOUR,
  时长累计经验加成: level * MORE,
  时长累计金币加成: level * MORE,
  时长累计英雄经验加成: level * MORE,
  特权枚举: Object.entries(timesOf(level))
    .flatMap(([kind, times]) => (times ? `${kind}_${times}` : []))
    .join('|'),
  每日福利: level
    ? `${goods(10 * level + 10, INGOTS)}|${goods(10 * level + 10, DAILY)}`
    : goods(30, DAILY),
  点金额外加成: level * MORE,
  寻宝精力上限: ENERGY + 100 * level,
  属性: level ? attrs(POINTS * level) : '',
}));
