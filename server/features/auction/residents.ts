/** Residents trade like players: some of them always have goods on sale, and they buy bargains. */

import { randomInt } from 'node:crypto';
import { BourseItemType as Type } from '#enmu/item';
import { costOf, goodsOf, MAX_DAYS, phaseOf, termsOf } from '#logic/entity/auction';
import type { OnlyId } from '#logic/net/onlyId';
import { DAY, HOUR } from '#utils/seconds';
import { ofWorld, type Player, type World } from '../../feature';
import { oneOf } from '../../luck';
import { isResident, residentsOf } from '../../residents';
import { isExpired, list, type Offer, offers, sell, stall } from './stalls';
import { shelfOf } from './things';

/** Minimum number of listings in a family. Equipment fills more than two pages. */
const MIN_STOCK = 12;
const MIN_EQUIPMENT_STOCK = 24;
const MAX_LOTS = 5;
const MAX_LIKES = 40;
const MAX_STRENGTHENING = 40;

/** Diamonds that all residents together spend per day. */
const BUDGET = 500;
const spending = ofWorld('auctionSpending', { day: 0, spent: 0 });

/** Fills up a family of goods when a player browses it, with listings in every phase. */
export function restock(world: World, family: number) {
  const goods = goodsOf(family as Type);
  if (!goods.length || world.switches.quiet) return;
  const wanted = family === Type.Type_HornEquip ? MIN_EQUIPMENT_STOCK : MIN_STOCK;
  const sellers = residentsOf(world);
  for (const seller of sellers) {
    const own = stall(seller);
    // Listings from the future were made before the clock was corrected.
    own.lots = own.lots.filter((lot) => lot.auctiontime <= world.now && !isExpired(lot, world.now));
  }
  const lots = sellers.flatMap((seller) =>
    stall(seller).lots.filter((lot) => lot.family === family),
  );
  if (lots.length >= wanted) return;
  const free = sellers.filter((seller) => stall(seller).lots.length < MAX_LOTS);
  for (let i = lots.length; i < wanted; i++) listNewItem(oneOf(free), family, oneOf(goods).id);
}

/** Lists a new item, backdated by a random time. */
function listNewItem(seller: Player, family: number, item: number) {
  const { lowest, highest } = termsOf(item)!;
  const id = shelfOf(family)!.make(seller, item);
  // Too expensive to be resold to other residents at a profit.
  const price = randomInt(Math.min(2 * lowest + 1, highest), highest + 1);
  const lot = list(seller, { family, id, count: 1, price, days: MAX_DAYS });
  const age = randomInt(3) ? randomInt(3 * HOUR, (MAX_DAYS - 1) * DAY) : randomInt(3 * HOUR);
  lot.auctiontime -= age;
  lot.auctionendtime -= age;
  lot.likes = randomInt(MAX_LIKES);
  if (family === Type.Type_HornEquip)
    Object.assign(lot.thing, { intenlev: randomInt(MAX_STRENGTHENING) });
}

/**
 * Buys a player's listing that costs at most half its maximum price. Residents like every third
 * one.
 */
export function buyFromPlayers(resident: Player): boolean {
  const { world } = resident;
  const budget = spending(world);
  if (budget.day !== world.today) Object.assign(budget, { day: world.today, spent: 0 });
  const found = offers(world).find(isBargain(world, BUDGET - budget.spent));
  if (!found) return false;
  const { price, itemcnt } = found.lot;
  const sum = costOf(price, itemcnt, 'onSale');
  budget.spent += sum;
  sell(found, resident, itemcnt, sum);
  return true;
}

const isBargain =
  (world: World, budget: number) =>
  ({ seller, lot }: Offer): boolean =>
    !isResident(seller) &&
    pleases(lot.id) &&
    phaseOf(lot, world.now).phase === 'onSale' &&
    lot.price * 2 <= termsOf(lot.itemid)!.highest &&
    lot.price * lot.itemcnt <= budget;

/** Which listings residents like is random, but never changes. */
const pleases = (id: OnlyId) => BigInt(id) % 3n === 0n;
