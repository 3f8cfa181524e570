/** Customers at the player's counter in the neon market, and haggling with them. */

import { randomInt } from 'node:crypto';
import {
  bagSize,
  COINS,
  type Customer,
  customerOf,
  EFFORT,
  Logged,
  type MarketThing,
  maxStamina,
  Outcome,
  pricesOf,
  STAMINA,
  thingOf,
  Visit,
} from '#logic/entity/market';
import { CmnTable } from '#logic/tables/CmnTable';
import { pairsOf } from '#utils/pairs';
import { Deed, did } from '../../deeds';
import { type Player, refuse } from '../../feature';
import { countOf, give, take } from '../../goods';
import { oneOf } from '../../luck';
import { earnPoints, standing, stock } from './rounds';

/** Error codes of "31.160". */
export const ResultCode = {
  closed: 1,
  tired: 3,
  poor: 4,
  bagFull: 6,
  unknown: 7,
  notDone: 9,
  locked: 10,
  otherVisit: 11,
  nobody: 12,
  noSuchPrice: 13,
  notThere: 15,
  soldOut: 16,
} as const;

/** Chances of customers who buy, sell or show stones, in percent. */
const SHARES = { [Visit.buys]: 45, [Visit.sells]: 40, [Visit.stones]: 15 } as const;
/** Weights of offers by the value class of their thing: rare things are offered less often. */
const RARITY_WEIGHTS = [30, 16, 7, 3, 1];
/** Coins of a thing's price for each point. */
const COINS_A_POINT = 20;
const MAX_LOG_LINES = 100;

// ---- customers -------------------------------------------------------------------------------

export function call(player: Player) {
  const own = standing(player);
  if (own.visit) refuse(ResultCode.notDone);
  if (countOf(player, STAMINA) >= maxStamina()) own.recovered = player.world.now;
  take(player, [[STAMINA, EFFORT]], ResultCode.tired);
  const possible = ([Visit.buys, Visit.sells, Visit.stones] as const)
    .map((visit) => ({ visit, all: customersFor(player, visit) }))
    .filter(({ all }) => all.length);
  const { visit, all } = oneOf(possible, (one) => SHARES[one.visit]);
  const customer = oneOf(all, ({ itemid }) => RARITY_WEIGHTS[thingOf(itemid)?.value ?? 0]!);
  const second =
    visit === Visit.stones ? oneOf(all.filter(({ value }) => value !== customer.value)) : customer;
  // The dull stone is on the left.
  const both = [customer, second].sort((a, b) => a.value - b.value).map(({ id }) => id);
  const isStone = visit === Visit.stones;
  Object.assign(own, {
    visit,
    who: isStone ? both : [customer.id, 0],
    patience: customer.patience,
  });
}

/** Customers with whom the player can make a deal now. */
function customersFor(player: Player, visit: number): Customer[] {
  const coins = countOf(player, COINS);
  const all = CmnTable.GetLBList('shijian_cp').filter(({ type }) => type === visit);
  if (visit === Visit.buys) return all.filter(({ itemid }) => stock(player).things[itemid]);
  // One affordable stone is enough: the other is shown beside it.
  if (visit === Visit.stones) {
    return all.some((one) => canCut(player, one) && lowest(one) <= coins) ? all : [];
  }
  const possible = all.filter((one) => hasRoom(player, one.itemid) && lowest(one) <= coins);
  const sellers = possible.filter(lowest);
  // Players who have nothing left and can't afford anything are offered gifts.
  const isRuined = !sellers.length && !Object.keys(stock(player).things).length;
  return isRuined ? possible : sellers;
}
const lowest = (one: Customer) => Math.min(...pricesOf(one).map(({ coins }) => coins));

// ---- deals -----------------------------------------------------------------------------------

function atCounter(player: Player, visit: number): Customer {
  const own = standing(player);
  if (!own.visit) refuse(ResultCode.nobody);
  if (own.visit !== visit) refuse(ResultCode.otherVisit);
  return customerOf(own.who[0]!)!;
}

/** Names one of the three prices. The customer accepts it by chance, or else loses patience. */
export function bid(player: Player, visit: number, option: number) {
  const own = standing(player);
  const customer = atCounter(player, visit);
  const price = pricesOf(customer)[option] ?? refuse(ResultCode.noSuchPrice);
  const thing = thingOf(customer.itemid)!;
  const isSale = visit === Visit.buys;
  if (isSale) needThing(player, thing.id);
  else {
    needRoom(player, thing.id);
    if (countOf(player, COINS) < price.coins) refuse(ResultCode.poor);
  }
  if (randomInt(100) < price.chance) {
    if (isSale) sell(player, thing, price.coins);
    else buy(player, thing, price.coins, Logged.bought);
    own.visit = Visit.none;
    return isSale ? Outcome.sold : Outcome.bought;
  }
  own.patience = Math.max(0, own.patience - price.patience);
  if (!own.patience) {
    note(player, isSale ? Logged.notSold : Logged.notBought, thing.id, 0);
    own.visit = Visit.none;
  }
  return isSale ? Outcome.notSold : Outcome.notBought;
}

/** Cuts one of the two stones. Its content is random. */
export function cut(player: Player, id: number): MarketThing {
  atCounter(player, Visit.stones);
  const own = standing(player);
  if (!own.who.includes(id)) refuse(ResultCode.noSuchPrice);
  const stone = customerOf(id)!;
  if (!canCut(player, stone)) refuse(ResultCode.bagFull);
  const [found] = oneOf(pairsOf(stone.rwd), ([, share]) => share);
  const thing = thingOf(found)!;
  buy(player, thing, pricesOf(stone)[0]!.coins, Logged.cut);
  own.visit = Visit.none;
  return thing;
}

/** Sends the customer away. */
export function leave(player: Player) {
  const own = standing(player);
  if (!own.visit) refuse(ResultCode.nobody);
  own.visit = Visit.none;
}

function needThing(player: Player, thing: number) {
  if (!stock(player).things[thing]) refuse(ResultCode.notThere);
}

function sell(player: Player, thing: MarketThing, coins: number) {
  const { things } = stock(player);
  things[thing.id]!--;
  if (!things[thing.id]) delete things[thing.id];
  give(player, [[COINS, coins]]);
  note(player, Logged.sold, thing.id, coins);
  countDeal(player, thing);
}

function buy(player: Player, thing: MarketThing, coins: number, kind: number) {
  take(player, [[COINS, coins]], ResultCode.poor);
  const { things } = stock(player);
  things[thing.id] = (things[thing.id] ?? 0) + 1;
  note(player, kind, coins, thing.id);
  countDeal(player, thing);
}

function needRoom(player: Player, thing: number) {
  if (!hasRoom(player, thing)) refuse(ResultCode.bagFull);
}

/**
 * Requires room for everything a stone may contain. Otherwise players could repeat a refused cut
 * until it yields something they already have.
 */
const canCut = (player: Player, stone: Customer) =>
  pairsOf(stone.rwd).every(([found]) => hasRoom(player, found));

function hasRoom(player: Player, thing: number): boolean {
  const { things } = stock(player);
  return !!things[thing] || Object.keys(things).length < bagSize();
}

function countDeal(player: Player, { price }: MarketThing) {
  earnPoints(player, Math.ceil(price / COINS_A_POINT));
  did(player, Deed.MARKET);
}

/** Adds a line to the log, the newest first. */
function note(player: Player, kind: number, parm1: number, parm2: number) {
  const own = standing(player);
  own.log = [[kind, parm1, parm2] as [number, number, number], ...own.log].slice(0, MAX_LOG_LINES);
}
