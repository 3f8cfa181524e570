/**
 * Goods at fixed prices, sold by the mall and by shops whose range grows with the player's
 * progress.
 */

import { Resource } from '#enmu/item';
import {
  type Goods,
  hasClimbed,
  isOffered,
  priceOf,
  RestockCode,
  restocked,
  TRADE,
} from '#logic/entity/mall';
import { GetLB } from '#logic/tables/CmnTable';
import { isResource } from '#logic/tables/isResource';
import { monthOf, weekOf } from '../../calendar';
import { role } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { hasForGood, take } from '../../goods';
import { giveJoining } from '../../player/contracts';
import { vipLevel } from '../../player/recharge';
import { isOpen, serverDay } from '../../player/role';
import { stagesWon } from '../../player/stages';
import { hasWearer, suits } from '../../wares';
import { endless } from '../endless/trial';
import { ladder } from '../ladder/places';
import { purgatory } from '../towers/purgatory';
import { tower } from '../towers/trial';
import { claim } from './tradeMall';

/**
 * Sells goods from the table `shangcheng_cp` and resets the counts that their purchase limits rely
 * on. A purchase passes the offer and quantity checks, then is counted, paid and delivered; a
 * failed check ends the request through `refuse` with its own code. Counts are kept per player by
 * goods id, except for goods of type `TRADE`, which are claimed from a stock shared by the whole
 * server. A new day drops the counts whose period has ended, while a paid restock drops those of
 * one group of goods.
 */
const DONE = 0;
const NO_SUCH_GOODS = 1;
const NONE_LEFT = 2;
const TOO_EXPENSIVE = 3;
const TOO_MANY = 5;
const NOT_OPEN = 6;
const TOO_FEW_INGOTS = 7;
const TOO_LITTLE_COPPER = 8;
const VIP_TOO_LOW = 9;
const TOO_FEW_ITEMS = 10;
const LOCKED = 12;
const HAD = 14;
const NO_WEARER = 15;

/** Error codes for resources that have their own. */
const SHORT_OF: Record<number, number> = {
  [Resource.COPPER]: TOO_LITTLE_COPPER,
  [Resource.INGOTS]: TOO_FEW_INGOTS,
};

/** Progress that unlocks the goods of a shop, by its type. */
const progressIn: Record<number, (player: Player) => number> = {
  6: (player) => tower(player).floor,
  7: stagesWon,
  9: (player) => purgatory(player).floor,
  12: (player) => endless(player).top,
};

/** Restock periods by `resetType`: daily, weekly, monthly. */
const periods: Record<number, (day: number) => number | string> = {
  1: (day) => day,
  2: weekOf,
  3: monthOf,
};

const purchases = ofPlayer(
  'mall',
  {
    /** Number of purchases since the last restock, by goods. */
    bought: {} as Record<number, number>,
    /** Day of the last restock. */
    day: 0,
  },
  (player, { bought }) =>
    player.send('4.20', {
      info: Object.entries(bought).map(([id, nGottedNum]) => ({
        nGoodsID: Number(id),
        nGottedNum,
      })),
    }),
);

const rowOf = (id: number) => GetLB('shangcheng_cp').find(id);

/**
 * Charges the unit price times the count, so three goods at 50 cost 150. The code for a shortage
 * follows from what is charged: 8 for copper, 7 for ingots, 3 for other resources and 10 for
 * ordinary items.
 */
function pay(player: Player, row: Goods, count: number) {
  const { id, count: price } = priceOf(row);
  const why = isResource(id) ? (SHORT_OF[id] ?? TOO_EXPENSIVE) : TOO_FEW_ITEMS;
  take(player, [[id, price * count]], why);
}

/** Refuses goods that the player can't buy yet. */
function checkOffer(player: Player, row: Goods) {
  const { superItem, unlockNum, type, func, dwBaseId } = row;
  // The order of the checks decides which code a player sees when several apply: goods outside
  // their level or day range answer 6 even if the VIP level is too low as well.
  if (!isOffered(row, role(player).level, serverDay(player.world))) refuse(NOT_OPEN);
  if (func && !isOpen(player, func)) refuse(NOT_OPEN);
  if (hasForGood(player, dwBaseId)) refuse(HAD);
  if (!hasWearer(player, dwBaseId)) refuse(NO_WEARER);
  if (!suits(player, dwBaseId)) refuse(NOT_OPEN);
  if (vipLevel(player) < superItem) refuse(VIP_TOO_LOW);
  // A shop type without an entry in `progressIn` counts as progress 0, so a positive `unlockNum`
  // locks its goods. In type 6, goods with `unlockNum` 30 are refused on floor 29 and sold from
  // floor 30.
  if (unlockNum > (progressIn[type]?.(player) ?? 0)) refuse(LOCKED);
  if (!hasClimbed(row, ladder(player).best)) refuse(LOCKED);
}

/** Adds purchases to the count and returns the new total. */
function countUp(player: Player, { id, limit }: Goods, count: number): number {
  const { bought } = purchases(player);
  const now = (bought[id] ?? 0) + count;
  // A limit of 0 means no limit. With limit 5 and 3 bought, 2 more pass and 3 more are refused,
  // before the stored count is touched.
  if (limit && now > limit) refuse(NONE_LEFT);
  bought[id] = now;
  return now;
}

export const feature: Feature = {
  newDay(player) {
    const state = purchases(player);
    const { today } = player.world;
    for (const id of Object.keys(state.bought).map(Number)) {
      const row = rowOf(id);
      const period = row && periods[row.resetType];
      // Goods that have left the table lose their count too. Those whose reset type has no period
      // keep it until a paid restock.
      if (!row || (period && period(today) !== period(state.day))) delete state.bought[id];
    }
    // Must follow the loop, which compares today with the old day.
    state.day = today;
  },

  requests: {
    '4.17'(player, { shoptype, subtype }) {
      const rows = restocked(shoptype, subtype);
      // The first row sets the price for restocking the whole group.
      const [item = 0, count = 0] = (rows[0] ?? refuse(RestockCode.notHere)).resetCost.map(Number);
      const { bought } = purchases(player);
      // At least one count must exist, so nobody pays for a restock that changes nothing.
      if (!rows.some(({ id }) => bought[id])) refuse(RestockCode.nothingBought);
      take(player, [[item, count]], RestockCode.tooExpensive);
      for (const { id } of rows) delete bought[id];
      return RestockCode.done;
    },
    '4.19': (player, { dwGoodsID: id, nCount: count }) => {
      const row = rowOf(id) ?? refuse(NO_SUCH_GOODS);
      checkOffer(player, row);
      // Without a `singleBuyMax`, the count is compared with itself, which leaves only the lower
      // bound of 1.
      if (count < 1 || count > (row.singleBuyMax || count)) refuse(TOO_MANY);
      const now = row.type === TRADE ? claim(player.world, id) : countUp(player, row, count);
      pay(player, row, count);
      giveJoining(player, [[row.dwBaseId, row.dwCount * count]]);
      did(player, Deed.PURCHASE, count);
      return { code: DONE, parm1: id, parm2: now };
    },
  },
};
