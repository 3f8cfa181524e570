/** Bounty orders: for energy, heroes run errands and come back with goods after a while. */

import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import {
  EVENT,
  FREE_REFRESHES,
  knowsTheWay,
  NORMAL,
  NOTE,
  orderRow,
  priceOfHaste,
  REFRESH_PRICE,
  Refresh,
} from '#logic/entity/orders';
import { GetLB } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { Deed, did } from '../deeds';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give, needKnownDay, reward, take } from '../goods';
import { oneOf } from '../luck';
import { heroOf, templateOf } from '../player/heroes';
import { isOpen } from '../player/role';

const ResultCode = {
  done: 0,
  notOpen: 1,
  lacksIngots: 2,
  lacksNote: 3,
  noFreeRefresh: 4,
  lacksEnergy: 5,
  wrongHeroes: 6,
  noOrder: 7,
  isSent: 8,
  sent: 10,
  isUnderWay: 11,
  notSent: 12,
  isBack: 13,
} as const;

/**
 * Two more than a day's energy pays for, so that players can also use the energy that recovered
 * overnight.
 */
const BOARD_SIZE = 8;
/** Duration of the very first errand in seconds: short, so that new players see a hero return. */
const FIRST_DURATION = 60;

/**
 * An order on a board. It is created by `refillBoard`, gets its end and heroes in 9.16, and leaves
 * the list in `claim`.
 */
interface Order {
  /** Unique on both boards. */
  index: number;
  /**
   * Id of a row in `waimaiorder_cp`, not a position on the board.
   */
  row: number;
  kind: number;
  /** 0 until it is accepted. */
  endsAt: number;
  /**
   * Ids of the heroes sent. Can stay empty after acceptance, so `endsAt` alone tells whether an
   * order is under way.
   */
  heroes: number[];
  /**
   * Decided when the heroes leave, and read when the goods are claimed.
   */
  bringsMore: boolean;
}

/**
 * Both boards share one list and one counter; `kind` separates them. `hasSent` stays true after
 * the first errand.
 */
export const orders = ofPlayer(
  'orders',
  { all: [] as Order[], lastIndex: 0, refreshes: 0, hasSent: false },
  (player, { all, refreshes }) => {
    const shown = (kind: number) =>
      all
        .filter((order) => order.kind === kind)
        .map(({ index, row, endsAt, bringsMore }) => ({
          nID: row,
          nSec: endsAt,
          nState: Number(endsAt > 0),
          nIndex: index,
          exprize: bringsMore,
        }));
    player.send('9.14', {
      dailyVal: refreshes,
      infos: shown(NORMAL),
      acinfos: shown(EVENT),
      ings: all.flatMap(({ heroes }) => heroes),
    });
  },
);

/**
 * Completed orders stay in the list until they are claimed, so their heroes still count as away
 * until then.
 */
const isOnTheWay = (player: Player, id: number) =>
  orders(player).all.some(({ heroes }) => heroes.includes(id));

/** Replaces the orders that haven't been accepted. All new ones are different. */
function refillBoard(player: Player, kind: number, count: number) {
  const own = orders(player);
  // Accepted orders and the other board survive and don't reduce `count`: with three accepted
  // orders, a refill by eight leaves eleven of this kind.
  own.all = own.all.filter((order) => order.kind !== kind || order.endsAt);
  const rows = GetLB('waimaiorder_cp').where({ type: kind });
  for (let n = 0; n < count; n++) {
    const row = oneOf(rows, ({ quality }) => GetLB('waimaiqua_rate_cp').getDetail(quality)!.rate);
    // Takes the drawn row out of the choice, so that the next draws can't repeat it. An accepted
    // order may still have the same row.
    rows.splice(rows.indexOf(row), 1);
    // Incremented before use, so the first index is 1. Index 0 must stay unused, because
    // QT_TA_GOTPRIZE takes it to mean a whole board.
    const index = ++own.lastIndex;
    own.all.push({ index, row: row.id, kind, endsAt: 0, heroes: [], bringsMore: false });
  }
}

const orderOf = (player: Player, index: number) =>
  orders(player).all.find((order) => order.index === index) ?? refuse(ResultCode.noOrder);

/** Gives the goods of completed orders. */
function claim(player: Player, done: readonly Order[]) {
  // Doesn't look at the time: callers must make sure that the orders are completed or paid for.
  const own = orders(player);
  own.all = own.all.filter((order) => !done.includes(order));
  const goods = done.flatMap(({ row, bringsMore }) => {
    const { rwds, extraRwds } = orderRow(row)!;
    return bringsMore ? [rwds, extraRwds] : [rwds];
  });
  did(player, Deed.ORDER, done.length);
  // Joins the goods into one reward. Two orders of which one brings more give three parts: its
  // `rwds` and `extraRwds`, then the `rwds` of the other.
  reward(player, goods.join('|'));
  return ResultCode.done;
}

export const feature: Feature = {
  opensWith: FunctionID.FID_XS,
  usesHero: (player, id) => isOnTheWay(player, id) && 'onErrand',

  newTester: (player) => give(player, [[Resource.ENERGY, 900]]),
  login(player) {
    for (const order of orders(player).all)
      order.endsAt = player.world.endsWithin(order.endsAt, orderRow(order.row)!.time);
  },
  newDay(player) {
    orders(player).refreshes = 0;
    refillBoard(player, NORMAL, BOARD_SIZE);
    // Event orders are replaced only here; the refresh request draws normal ones.
    refillBoard(player, EVENT, GlobalID.getVal(GameValue.eventOrders));
  },

  requests: {
    '9.15': (player, { rType }) => {
      needKnownDay(player);
      const own = orders(player);
      // Each way of refreshing is checked and paid before the board is redrawn, so a refusal
      // leaves the orders as they were. Any type other than free or note costs ingots.
      if (rType === Refresh.free) {
        if (own.refreshes >= FREE_REFRESHES) refuse(ResultCode.noFreeRefresh);
        own.refreshes++;
      } else if (rType === Refresh.note) take(player, [[NOTE, 1]], ResultCode.lacksNote);
      else take(player, [[Resource.INGOTS, REFRESH_PRICE]], ResultCode.lacksIngots);
      refillBoard(player, NORMAL, BOARD_SIZE);
      return ResultCode.done;
    },

    /**
     * Sends heroes: exactly one for event orders, and up to the order's maximum, even none, for
     * others.
     */
    '9.16': (player, { nID, cardOnlyId: ids, isacinfo: isEvent }) => {
      const order = orderOf(player, nID);
      const row = orderRow(order.row)!;
      // The flag comes from the request and must match the order's own kind, because the checks of
      // opening and hero count below rely on it.
      if (isEvent !== (order.kind === EVENT)) refuse(ResultCode.noOrder);
      if (isEvent && !isOpen(player, FunctionID.FID_ActXuanShang)) refuse(ResultCode.notOpen);
      if (order.endsAt) refuse(ResultCode.isSent);
      const heroes = ids.map((id) => heroOf(player, id) ?? refuse(ResultCode.wrongHeroes));
      // A repeated id shrinks the set: [7, 7] has length 2 but only one distinct id.
      const isTwice = new Set(ids).size < ids.length;
      const isCount = isEvent ? ids.length === 1 : ids.length <= row.maxNum;
      if (isTwice || !isCount || ids.some((id) => isOnTheWay(player, id)))
        refuse(ResultCode.wrongHeroes);
      // Comes after all other checks, so that no energy is spent on a refused request.
      take(player, [[Resource.ENERGY, row.energy]], ResultCode.lacksEnergy);
      const own = orders(player);
      // Reads `hasSent` before it is set below; the other way round, the short first errand would
      // never happen.
      order.endsAt = player.world.now + (own.hasSent ? row.time : FIRST_DURATION);
      order.heroes = [...ids];
      // One hero who knows the way is enough. An errand without heroes brings no extra goods, as
      // `some` is false for an empty list.
      order.bringsMore =
        !StrUtils.isEmpty(row.extraRwds) && heroes.some((one) => knowsTheWay(row, templateOf(one)));
      own.hasSent = true;
      return ResultCode.sent;
    },
  },

  queries: {
    /** Claims one completed order, or all of a board. */
    [QueryType.QT_TA_GOTPRIZE]: (player, { parm1: index, parm2: kind }) => {
      const { now } = player.world;
      if (!index) {
        // Orders not yet accepted have 0 as their end, which is also before `now`, so they have to
        // be excluded separately.
        const done = orders(player).all.filter(
          (order) => order.kind === kind && order.endsAt && order.endsAt <= now,
        );
        if (!done.length) refuse(ResultCode.isUnderWay);
        return claim(player, done);
      }
      const order = orderOf(player, index);
      if (!order.endsAt) refuse(ResultCode.notSent);
      // An order is completed in the very second of `endsAt`. QT_TA_SPEED refuses from that second
      // on, so an accepted order can be either claimed or hastened, never both.
      if (order.endsAt > now) refuse(ResultCode.isUnderWay);
      return claim(player, [order]);
    },

    /** Completes an order immediately for ingots, with its full reward. */
    [QueryType.QT_TA_SPEED]: (player, { parm1: index }) => {
      const order = orderOf(player, index);
      if (!order.endsAt) refuse(ResultCode.notSent);
      const left = order.endsAt - player.world.now;
      if (left <= 0) refuse(ResultCode.isBack);
      // The price depends on the seconds left: with an end at 1000 and the time at 940, it is that
      // for 60.
      take(player, [[Resource.INGOTS, priceOfHaste(left)]], ResultCode.lacksIngots);
      return claim(player, [order]);
    },
  },
};
