/** The fox's shop: eight offers, each sold once, until they are refreshed. */

import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import { VipAddTime } from '#enmu/type';
import { MYSTIC, refreshRule } from '#logic/entity/mysticShop';
import { nextTryAt } from '#logic/entity/tries';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import { pairsOf } from '#utils/pairs';
import { Deed, did } from '../../deeds';
import { type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { countOf, give, handOver, needKnownDay, take } from '../../goods';
import { oneOf } from '../../luck';
import { privilege } from '../../player/recharge';
import { triesOf, untried } from '../../tries';
import { suits } from '../../wares';

/**
 * Keeps a list of drawn offers for each player and sells from it. `drawOffers` replaces the list
 * on a new day and after a refresh, and purchases mark its entries as bought. Both ways of buying
 * go through `pay`, which charges but leaves delivery to the caller. The number of refreshes
 * follows a rule taken from the player's privilege, which `tell` also uses to announce the next
 * one.
 */
const DONE = 0;
const NO_OFFER = 1;
const BOUGHT = 2;
const TOO_EXPENSIVE = 3;
const NO_REFRESH = 4;

const OFFERS = 8;

/**
 * The id is new for each draw, while `row` points into `shenmishop_cp`. A request with an id from
 * an earlier draw therefore finds no offer, even if the same row was drawn again.
 */
interface Offer {
  id: OnlyId;
  row: number;
  isBought: boolean;
}

export const shop = ofPlayer('mysticShop', { offers: [] as Offer[], refreshes: untried }, tell);

const ruleOf = (player: Player) => refreshRule(privilege(player, VipAddTime.VAT_MShopPty));
const refreshes = (player: Player) => triesOf(player, shop(player).refreshes, ruleOf(player));

function tell(player: Player) {
  const { offers, refreshes: tried } = shop(player);
  // A time that is due or past is sent as 1 second, not as zero or less: with `next` 1000 and the
  // clock at 1005, `parm2` is 1. An empty `next` is passed on as it is.
  const next = nextTryAt(tried, ruleOf(player));
  player.send('4.38', {
    nType: MYSTIC,
    goods: offers.map(({ id, row, isBought }) => ({ i64Id: id, nIndex: row, bBuy: isBought })),
    parm1: tried.used - tried.bought,
    parm2: next && Math.max(1, next - player.world.now),
    parm3: tried.bought,
  });
}

const rowOf = ({ row }: Offer) => GetLB('shenmishop_cp').getDetail(row)!;

/** Draws the offers, without duplicates. */
function drawOffers(player: Player) {
  // A row is left out if even one of its items doesn't suit the player.
  const rows = GetLB('shenmishop_cp')
    .where({ type: MYSTIC })
    .filter(({ goodsInfo }) => pairsOf(goodsInfo).every(([item]) => suits(player, item)));
  shop(player).offers = Array.from({ length: OFFERS }, () => {
    const row = oneOf(rows);
    // Removing the drawn row rules out duplicates, so at least eight suitable rows are needed to
    // fill the list.
    rows.splice(rows.indexOf(row), 1);
    return { id: player.world.newId(), row: row.id, isBought: false };
  });
}

function pay(player: Player, offer: Offer) {
  const { costType, costNum } = rowOf(offer);
  // Comes before the mark, so that an offer the player can't afford stays on sale.
  take(player, [[costType, costNum]], TOO_EXPENSIVE);
  offer.isBought = true;
  did(player, Deed.PURCHASE);
}

/** Buys the chosen offers that cost copper, the cheapest first, as far as the player can pay. */
function buyAll(player: Player, ids: readonly OnlyId[]) {
  // Filtering gives a new array, so sorting doesn't reorder the shop. The entries are still the
  // stored offers, so `pay` marks the right ones.
  const wanted = shop(player)
    .offers.filter((one) => ids.includes(one.id) && !one.isBought)
    .filter((one) => rowOf(one).costType === Resource.COPPER)
    .sort((one, other) => rowOf(one).costNum - rowOf(other).costNum);
  if (!wanted.length) refuse(BOUGHT);
  // Each payment lowers the copper that the next comparison sees. With 100 copper and prices of
  // 30, 60 and 80, the first two are bought and the last is skipped with 10 left.
  const bought = wanted.filter((one) => {
    if (countOf(player, Resource.COPPER) < rowOf(one).costNum) return false;
    pay(player, one);
    return true;
  });
  if (!bought.length) refuse(TOO_EXPENSIVE);
  handOver(player, bought.map((one) => rowOf(one).goodsInfo).join('|'));
}

export const feature: Feature = {
  opensWith: FunctionID.FID_Shenmishangdian,

  newDay(player) {
    refreshes(player).renew();
    drawOffers(player);
  },

  requests: {
    '4.38'(player) {
      // Adds the refreshes that have recovered since.
      refreshes(player);
      tell(player);
      return undefined;
    },
    '4.39': (player, { i64Id, GoldAll, goldgoods }) => {
      if (GoldAll) {
        buyAll(player, goldgoods);
        return DONE;
      }
      const offer = shop(player).offers.find(({ id }) => id === i64Id) ?? refuse(NO_OFFER);
      if (offer.isBought) refuse(BOUGHT);
      pay(player, offer);
      give(player, rowOf(offer).goodsInfo);
      return DONE;
    },
    '4.40': (player) => {
      needKnownDay(player);
      // Refuses before the draw, so the old offers stay if no refresh is left or the player can't
      // pay for one.
      refreshes(player).useOrBuy({ none: NO_REFRESH, poor: TOO_EXPENSIVE });
      drawOffers(player);
      return DONE;
    },
  },
};
