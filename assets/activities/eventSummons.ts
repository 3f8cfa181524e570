/**
 * Events with summons: for each whom it brings, its goals, and its gifts, whose numbers follow one
 * another.
 */

import { goods } from '#balance';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { gift, type Plan, type RewardPlan, worthOf } from './make';

const TICKET = 207015;

const goals = [10, 20, 40, 60].map(
  (param1): RewardPlan => ({ param1, desc: `召唤${param1}次`, rwd0: gift(10 + 3 * param1) }),
);
const packs = [6, 30, 68, 128].map((units) => ({
  units,
  name: `${units}元礼包`,
  goods: `${TICKET}_${Math.round(units / 10)}|${worthOf(units, { times: 3 })}`,
  limit: 3,
}));

interface SummonEvent extends Pick<Plan, 'group' | 'days' | 'picture' | 'text'> {
  /** Of its goals. */
  id: number;
  /** Kinds of its three activities; most have those of the lantern festival. */
  kinds?: [heroes: number, goals: number, gifts: number];
  name?: string;
  place?: number;
  /** What comes for nothing, if not a summon. */
  free?: string;
  /** Kinds of summons, one for each hero that it can bring. */
  summons: string;
}

/** Only the goals have a tab; the others stand behind it. */
function summonEvent({ id, kinds, summons, name = '召唤', ...more }: SummonEvent): Plan[] {
  const { free = `${TICKET}_1`, ...event } = more;
  const [heroes, own, given] = kinds ?? [Kind.JRZX, Kind.JRZXMB, Kind.JRZXLB];
  const all = { ...event, name, sign: 'summon' as const };
  const hooked = { ...all, more: { 主标签: id } };
  const shown = `${TICKET}_1|207012_1|207011_1|480011_1|2_1`;
  return [
    { ...hooked, id: id - 1, kind: heroes, rewards: [{ param4Desc: summons, desc: shown }] },
    { ...all, id, kind: own, rewards: goals },
    { ...hooked, id: id + 1, kind: given, rewards: [{ rwd0: free, desc: '免费礼包' }], packs },
  ];
}

export default [
  ...summonEvent({
    id: 532,
    group: Group.AD_FEST,
    days: [7, 14],
    summons: '48',
    place: 1106,
    picture: 'lanterns_summon.jpg',
    text: '你喊名字，我敲锣。',
  }),
  ...summonEvent({
    id: 3411,
    group: Group.AD_SOMENEWCARD,
    days: [14, 21],
    summons: '72',
    kinds: [Kind.AC_NewCard_Lottery, Kind.AC_NewCard_DianJiang, Kind.AC_NewCard_Gift],
    picture: 'newHero_summon.jpg',
    text: '叫一声名字，他就不走了。',
  }),
  ...summonEvent({
    id: 6611,
    group: Group.AD_XinChunAc,
    days: [14, 21],
    summons: '29|30|31|32',
    kinds: [Kind.JRZX, Kind.AC_DianJiang1, Kind.JRZXLB],
    picture: 'spring_summon.jpg',
    text: '门开着，喊一声就到。',
  }),
  {
    id: 6613,
    group: Group.AD_XinChunAc,
    days: [14, 21],
    more: { 主标签: 6611 },
    kind: Kind.AC_DianJin,
    name: '修炼礼包',
    sign: 'training',
    text: '来了就别闲着。',
    rewards: [],
    packs: [6, 30, 68].map((units) => ({
      units,
      name: `${units}元修炼礼包`,
      limit: 2,
      goods: [480011, 480002, 480012].map((thing) => goods((units * 80) / 3, thing)).join('|'),
    })),
  },
  ...summonEvent({
    id: 140,
    group: Group.AD_LegendSummon,
    days: [14, 21],
    summons: '111|112|113|114',
    // The first summon is free there.
    free: gift(60),
    name: '传奇召唤',
    picture: 'legend_summon.jpg',
    text: '故事讲到我了？等我吃完桃。',
  }),
] satisfies Plan[];
