/**
 * Cards that can be cashed once a day. Monthly cards start automatically after enough recharges,
 * and end after a fixed number of payments. The lifelong card is bought.
 */

import { FunctionID } from '#enmu/FunctionID';
import { GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give, reward } from '../goods';
import { PER_UNIT, rechargedBy, refund } from '../player/recharge';
import { isOpen } from '../player/role';

const MONTHLY = [1, 2];
const LIFELONG = 3;
const LIFELONG_GOODS = 4401;

const DONE = 0;
const NO_CARD = 1;
const TAKEN = 2;
const ENDED = 3;
const CLOSED = 5;

/** Flags of a card's state. */
const TODAY_TAKEN = 1;
const NOT_ACTIVE = 2;
/**
 * Stored as `left`; being neither 0 nor positive, it counts as active and isn't counted down.
 */
const UNLIMITED = -1;

interface Card {
  /** Remaining payments; negative for a lifelong card. */
  left: number;
  /** Number of payments so far. */
  days: number;
  isTaken: boolean;
  /** Total recharges when the card last ended, and what was recharged since. */
  from: number;
  paid: number;
}

const cards = ofPlayer('cards', { all: {} as Record<number, Card> }, (player, { all }) => {
  // For a card of 30 days with 12 left the index is 18. The flags add up: taken today and ended
  // give 1 + 2 = 3.
  const infos = Object.entries(all).map(([type, { left, days, isTaken, paid }]) => ({
    cardtype: Number(type),
    cardflag: Number(isTaken) * TODAY_TAKEN + Number(!left) * NOT_ACTIVE,
    prizegotdayindex: rowOf(Number(type)).days - left,
    rechargeyb: paid,
    cumudays: days,
  }));
  player.send('13.55', { infos });
});

const rowOf = (type: number) => GetLB('hd_dayueka_cp_utf8').getDetail(type)!;

function cardOf(player: Player, type: number): Card {
  const { all } = cards(player);
  // `from` starts at 0, so a first card counts all recharges up to then.
  all[type] ??= { left: 0, days: 0, isTaken: false, from: 0, paid: 0 };
  return all[type];
}

function activate(card: Card, type: number) {
  // `days` and `from` are kept: `days` counts payments across all runs of the card.
  Object.assign(card, { left: rowOf(type).days || UNLIMITED, isTaken: false, paid: 0 });
}

export const feature: Feature = {
  newDay(player) {
    for (const card of Object.values(cards(player).all)) card.isTaken = false;
  },

  paid(player, goods) {
    for (const type of MONTHLY) {
      const card = cardOf(player, type);
      // A running card is skipped, and `from` is set anew at its end, so recharges made meanwhile
      // don't count towards the next one.
      if (card.left) continue;
      // The difference of two totals: with 500 at the end of the last card and 800 now, 300 count.
      card.paid = rechargedBy(player) - card.from;
      const { money, getRew } = rowOf(type);
      if (card.paid < money * PER_UNIT) continue;
      activate(card, type);
      give(player, getRew ?? []);
      player.send('2.6', { maincmd: 13, subcmd: 56, code: DONE, deleteitems: [type] });
    }
    if (goods !== LIFELONG_GOODS) return;
    const own = cardOf(player, LIFELONG);
    // The card doesn't end, so a second purchase is refunded.
    if (own.left) {
      refund(player, goods);
      return;
    }
    activate(own, LIFELONG);
    reward(player, rowOf(LIFELONG).getRew ?? []);
  },

  requests: {
    '13.54'(player, { cardtype: type }) {
      const isForLife = type === LIFELONG;
      if (!isOpen(player, isForLife ? FunctionID.FID_ZSK : FunctionID.FID_Yueka)) refuse(CLOSED);
      // Read without `cardOf`, so that asking for a card doesn't create it.
      const card = cards(player).all[type] ?? refuse(NO_CARD);
      if (!card.left) refuse(ENDED);
      if (card.isTaken) refuse(TAKEN);
      card.isTaken = true;
      card.days++;
      if (card.left > 0) card.left--;
      // Zero is reached only by the last payment of a card that ends: the next one is counted from
      // this total.
      if (!card.left) card.from = rechargedBy(player);
      reward(player, rowOf(type).dailyRew ?? []);
      return DONE;
    },
  },
};
