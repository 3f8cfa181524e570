/**
 * Packs for a day, a week and two weeks. A bundle of several days delivers the packs to come by
 * mail.
 */

import {
  bundleOf,
  type DayPack,
  isBundle,
  packsFor,
  packsIn,
  ROUND_DAYS,
} from '#logic/entity/dayPacks';
import { CmnTable } from '#logic/tables/CmnTable';
import { multiplied } from '#utils/pairs';
import { type Feature, ofPlayer, type Player } from '../feature';
import { sendMail, YEAR } from '../player/mail';
import { vipLevel } from '../player/recharge';
import { serverDay } from '../player/role';
import { noteHad, renewPacks, sells, timesHad } from './limitedPacks';

const KINDS = Object.keys(ROUND_DAYS).map(Number);

const rounds = ofPlayer('dayPacks', {
  /** Number of the round in which the current purchases were made, by the type of packs. */
  of: {} as Record<number, number>,
  /** The last day on which bundles were delivered, to count the days since. */
  servedOn: 0,
  /** Remaining days of each bundle. */
  days: {} as Record<number, number>,
});

const buyer = (player: Player) => ({ day: serverDay(player.world), vip: vipLevel(player) });
const isThere = (player: Player, kind: number, goods: number) =>
  packsFor(kind, buyer(player)).some((pack) => pack.nrechargeid === goods && !isBundle(pack));
for (const kind of KINDS) {
  sells(kind, (player, { nrechargeid }) => isThere(player, kind, nrechargeid), schedule);
}

/** Today's goods of a bundle are delivered like any others. This only schedules the rest. */
function schedule(player: Player, pack: DayPack) {
  if (!isBundle(pack)) return;
  for (const id of packsIn(pack)) noteHad(player, id);
  const { days } = rounds(player);
  const { nrechargeid: goods, shiChang } = pack;
  if (shiChang > 1) days[goods] = (days[goods] ?? 0) + shiChang - 1;
}

/** Allows new purchases of packs whose round has ended. */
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

/** Mails a bundle's packs for all days since the last delivery. Today's packs count as bought. */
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
    // The clock may have been set back, but a new day has begun nevertheless.
    const missed = Math.max(1, today - own.servedOn);
    own.servedOn = today;
    renew(player);
    for (const goods of Object.keys(own.days)) deliver(player, Number(goods), missed);
  },

  /** Not for players who already have one of its packs, because they would pay for it twice. */
  offers(player, goods) {
    const bundle = bundleOf(goods);
    return bundle && !packsIn(bundle).some((id) => timesHad(player, id));
  },
};
