/** The lantern festival and the spring festival. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan, week, worthOf } from './make';

const sums = [6, 30, 98, 198, 328, 648].map((units) => ({
  rwd0: worthOf(units, 0.5),
  desc: `充值${units}元`,
  param1: units * 10,
}));
const packs = [6, 30, 68, 128].map((units) => ({
  units,
  name: `${units}元礼包`,
  goods: worthOf(units),
  limit: 3,
}));

const lanterns = { group: Group.AD_FEST, days: [7, 14] as Plan['days'] };
const spring = { group: Group.AD_XinChunAc, days: [14, 21] as Plan['days'] };

export default [
  {
    ...lanterns,
    id: 1101,
    kind: Kind.YuanDan_DengLu,
    name: '登录',
    sign: 'lantern',
    text: '第一条灯谜：谁又来了？是你。',
    rewards: week(40),
  },
  {
    ...lanterns,
    id: 1102,
    kind: Kind.Festival_Shop,
    name: '礼包',
    sign: 'rewards',
    text: '圆的是汤圆，方的是礼。',
    rewards: [{ rwd0: gift(60), desc: '免费礼包' }],
    packs,
  },
  {
    ...lanterns,
    id: 1103,
    kind: Kind.YuanDan_LeiChong,
    name: '累充',
    sign: 'coins',
    text: '灯上写得清清楚楚。',
    rewards: sums,
  },
  {
    ...spring,
    id: 6601,
    kind: Kind.hd_XinChunLogin,
    name: '登录',
    sign: 'lantern',
    text: '我来拜年，门能开大点吗？',
    rewards: week(40),
  },
  {
    ...spring,
    id: 6602,
    kind: Kind.hd_XinChunShop,
    name: '礼包',
    sign: 'rewards',
    text: '红纸我包的，爪印也是。',
    rewards: [{ rwd0: gift(30), desc: '免费礼包', limitCnt: 2 }],
    packs,
  },
  {
    ...spring,
    id: 6603,
    kind: Kind.hd_XinChunLeiChong,
    name: '累充',
    sign: 'coins',
    text: '这些字，我练了一年。',
    rewards: sums,
  },
] satisfies Plan[];
