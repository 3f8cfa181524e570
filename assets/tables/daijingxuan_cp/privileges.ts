/**
 * What the shop of privileges sells: for money what makes every day easier, for ingots the day's
 * choice.
 */

import { goods } from '#balance';

const [INGOTS, COINS_FOR_FIGHTS, PREMIUM] = [2, 207021, 207012];
/** Minutes of hunting that a unit of money is worth; such a pack holds eight times its price. */
const UNIT = 20;
const TIMES = 8;

const rare = (text: string) => `{c:b0480c ${text}}`;

interface Pack {
  index: number;
  /** Its picture in `ui/privileges/`. */
  sign: string;
  name: string;
  desc: string;
  units: number;
  /** For how many days it holds; without one, for ever. */
  days?: number;
  /** So often it can be bought; the last time it is for ever. */
  limit: number;
  /** What lies in it besides ingots. */
  things: number[];
}

export const packs: Pack[] = [
  {
    index: 71,
    sign: 'sprint',
    name: '快战特权',
    units: 30,
    days: 30,
    limit: 3,
    desc: `每天免费快速战斗${rare('+2')}，买满3次永久有效`,
    things: [COINS_FOR_FIGHTS, PREMIUM],
  },
  {
    index: 73,
    sign: 'haste',
    name: '加急特权',
    units: 30,
    days: 30,
    limit: 3,
    desc: `每天多买${rare('2次')}快速战斗，买满3次永久有效`,
    things: [COINS_FOR_FIGHTS, 480011],
  },
  {
    index: 74,
    sign: 'week',
    name: '周行特权',
    units: 12,
    days: 7,
    limit: 6,
    desc: `快速战斗免费${rare('+1')}，可买${rare('+1')}，买满6次永久有效`,
    things: [COINS_FOR_FIGHTS, 206193],
  },
  {
    index: 75,
    sign: 'gavel',
    name: '拍卖特权',
    units: 30,
    days: 30,
    limit: 0,
    desc: `在拍卖行里也能${rare('出售')}`,
    things: [PREMIUM, 480002],
  },
  {
    index: 300,
    sign: 'gold',
    name: '点金特权',
    units: 68,
    limit: 1,
    desc: `每种点石成金每天${rare('+2次')}`,
    things: [PREMIUM, 480011],
  },
  {
    index: 301,
    sign: 'road',
    name: '征途特权',
    units: 68,
    limit: 1,
    desc: `快速战斗每天免费${rare('+2')}，可买${rare('+2')}`,
    things: [COINS_FOR_FIGHTS, PREMIUM],
  },
  {
    index: 302,
    sign: 'altar',
    name: '祭坛特权',
    units: 68,
    limit: 1,
    desc: `武神祭坛可以${rare('一键献祭')}，每天多换几次`,
    things: [PREMIUM, 206193],
  },
  {
    index: 303,
    sign: 'films',
    name: '免看特权',
    units: 68,
    limit: 1,
    desc: `不看视频，奖励${rare('直接拿')}`,
    things: [PREMIUM, 206193],
  },
];

export const goodsOf = ({ index }: Pack) => 5000 + index;

const contents = ({ units, things }: Pack) => {
  const part = (units * UNIT * TIMES) / (things.length + 1);
  return [INGOTS, ...things].map((thing) => goods(part, thing)).join('|');
};

export default [
  ...packs.map((pack) => ({
    index: pack.index,
    type: 3,
    day: pack.days ?? 0,
    rechargeid: goodsOf(pack),
    limit: pack.limit,
    name: pack.name,
    rwd: contents(pack),
    desc: pack.desc,
    tabRes: pack.sign,
    nowPrice: 0,
  })),
  {
    index: 310,
    type: 3,
    day: 1,
    rechargeid: 0,
    limit: 1,
    nowPrice: 120,
    name: '每日精选',
    desc: `今天的材料，${rare('半价')}`,
    tabRes: 'day',
    rwd: [goods(240, 480011), goods(240, 480002)].join('|'),
  },
];
