/** Packs of the day, of the week and of two weeks; who buys ten days at once finds those to come in his letters. */

import { isBundle, packsFor, packsIn, ROUND_DAYS } from '#logic/entity/dayPacks';
import { CmnTable } from '#logic/tables/CmnTable';
import { multiplied } from '#utils/pairs';
import { type Feature, ofPlayer, type Player } from '../feature';
import { sendMail, YEAR } from '../player/mail';
import { vipLevel } from '../player/recharge';
import { serverDay } from '../player/role';
import { noteHad, renewPacks, sells, timesHad } from './limitedPacks';

const KINDS = Object.keys(ROUND_DAYS).map(Number);

const rounds = ofPlayer('dayPacks', {
  /** The number of the round to which his purchases belong, by the kind of the packs. */
  of: {} as Record<number, number>,
  /** When he last got what is due; days are missed by who stays away. */
  servedOn: 0,
  /** For how many days more a bundle brings its packs, by its goods. */
  days: {} as Record<number, number>,
});

const buyer = (player: Player) => ({ day: serverDay(player.world), vip: vipLevel(player) });
const isThere = (player: Player, kind: number, goods: number) =>
  packsFor(kind, buyer(player)).some((pack) => pack.nrechargeid === goods && !isBundle(pack));
for (const kind of KINDS) {
  sells(kind, (player, { nrechargeid }) => isThere(player, kind, nrechargeid));
}

const bundleOf = (goods: number) =>
  CmnTable.GetLBList('xiangoushop_cp').find((pack) => pack.nrechargeid === goods && isBundle(pack));

/** Packs of a round that is over can be had anew. */
function renew(player: Player) {
  const { of } = rounds(player);
  for (const kind of KINDS) {
    const round = Math.floor((serverDay(player.world) - 1) / ROUND_DAYS[kind]!);
    if (of[kind] === round) continue;
    of[kind] = round;
    const packs = CmnTable.GetLBList('xiangoushop_cp').filter(({ type }) => type === kind);
    renewPacks(
      player,
      packs.map(({ nrechargeid }) => nrechargeid),
    );
  }
}

/** Sends what a bundle brings for the days since he was here; today's packs count as bought. */
function deliver(player: Player, goods: number, missed: number) {
  const { days } = rounds(player);
  const bundle = bundleOf(goods);
  const due = Math.min(days[goods]!, missed);
  days[goods]! -= due;
  if (!days[goods]) delete days[goods];
  if (!bundle || !due) return;
  sendMail(player, {
    title: '今日礼包到了',
    text: `你连买的礼包，这里是${due}天的。\n我盖了章，一份都没少。`,
    sender: '云川',
    goods: multiplied(bundle.reward, due),
    days: YEAR,
  });
  if (due === missed) for (const id of [goods, ...packsIn(bundle)]) noteHad(player, id);
}

export const feature: Feature = {
  newDay(player) {
    const own = rounds(player);
    const { today } = player.world;
    // After the clock was put back one day has begun all the same.
    const missed = Math.max(1, today - own.servedOn);
    own.servedOn = today;
    renew(player);
    for (const goods of Object.keys(own.days)) deliver(player, Number(goods), missed);
  },

  /** Who has one of its packs already would pay twice for it. */
  offers(player, goods) {
    const bundle = bundleOf(goods);
    return bundle && !packsIn(bundle).some((id) => timesHad(player, id));
  },
  /** The goods of today are given with all others; here is what else follows from a bundle. */
  paid(player, goods) {
    const bundle = bundleOf(goods);
    if (!bundle) return;
    for (const id of packsIn(bundle)) noteHad(player, id);
    const { days } = rounds(player);
    if (bundle.shiChang > 1) days[goods] = (days[goods] ?? 0) + bundle.shiChang - 1;
  },
};
