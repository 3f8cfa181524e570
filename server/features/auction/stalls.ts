/** The players' listings in the auction house, and their earnings. */

import type { BourseItemType as Type } from '#enmu/item';
import { familyOf, MAX_DAYS, MAX_LISTINGS, mostOf, phaseOf, termsOf } from '#logic/entity/auction';
import { encodeBody } from '#logic/net/encoder';
import type { OnlyId } from '#logic/net/onlyId';
import { typeOf } from '#logic/net/schemas';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Given, pbAuctionLogType, pbSingleAuctionItem } from '#netData';
import { DAY } from '#utils/seconds';
import { role } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { ofPlayer, type Player, refuse, type World } from '../../feature';
import { everybody } from '../../people';
import { ResultCode } from './results';
import { shelfOf, type Thing } from './things';

export interface Lot {
  id: OnlyId;
  family: Type;
  thing: Thing;
  itemid: number;
  itemcnt: number;
  price: number;
  /** Start and end of the sale. */
  auctiontime: number;
  auctionendtime: number;
  likes: number;
}

const MAX_LOG_ENTRIES = 50;

export const stall = ofPlayer(
  'auction',
  {
    lots: [] as Lot[],
    /** Earnings not withdrawn yet. */
    gold: 0,
    /** Ids of liked listings. */
    liked: [] as OnlyId[],
    log: [] as pbAuctionLogType[],
    boughtAt: 0,
    sharedAt: 0,
  },
  tellStall,
);

export function tellStall(player: Player) {
  const { lots, gold, liked, log } = stall(player);
  player.send('4.6', {
    itms: lots.map((lot) => shown(player, lot)),
    thumitem: liked.map((itemoid) => ({ itemoid })),
    gold,
    logs: log,
  });
}

/** A listing as clients see it. */
export function shown(seller: Player, lot: Lot): Given<pbSingleAuctionItem> {
  const { id, family, thing, likes, ...terms } = lot;
  const { type = 0, subType = 0 } = CmnTable.GetItemLB(lot.itemid) ?? {};
  const record = typeOf(seller.world.schemas, shelfOf(family)!.type)!;
  return {
    ...terms,
    itemoid: id,
    auctiontype: family,
    gameid: role(seller).zone,
    itemtype: type * 1000 + (subType || 0),
    playeroid: seller.id,
    thumnum: likes,
    insdata: encodeBody(record, thing),
  };
}

export const isExpired = (lot: Lot, now: number) => phaseOf(lot, now).phase === 'expired';

export interface Offer {
  seller: Player;
  lot: Lot;
}

/** All listings that haven't expired, for reading only. */
export const offers = (world: World): Offer[] =>
  world.look(() =>
    everybody(world).flatMap((seller) =>
      stall(seller)
        .lots.filter((lot) => !isExpired(lot, world.now))
        .map((lot) => ({ seller, lot })),
    ),
  );

/** Finds a listing in order to change it. */
export function offerOf(world: World, id: OnlyId): Offer | undefined {
  const { seller } = offers(world).find(({ lot }) => lot.id === id) ?? {};
  const lot = seller && stall(seller).lots.find((one) => one.id === id);
  return lot && { seller, lot };
}

// ---- listing ------------------------------------------------------------------------------------

export interface Wish {
  family: number;
  /** Id in the owner's bag. */
  id: OnlyId;
  count: number;
  price: number;
  days: number;
}

/** Moves an item from its owner's bag to a new listing. */
export function list(player: Player, { family, id, count, price, days }: Wish): Lot {
  const { lots } = stall(player);
  if (lots.length >= MAX_LISTINGS) refuse(ResultCode.stallIsFull);
  if (count < 1) refuse(ResultCode.wrongCount);
  const shelf = shelfOf(family) ?? refuse(ResultCode.wrongFamily);
  const thing = shelf.take(player, id, count);
  const itemid = shelf.itemOf(thing);
  if (familyOf(CmnTable.GetItemLB(itemid)!) !== family) refuse(ResultCode.wrongFamily);
  if (count > mostOf(itemid, count)) refuse(ResultCode.wrongCount);
  const lot: Lot = {
    id: player.world.newId(),
    family: family as Type,
    thing,
    likes: 0,
    itemid,
    itemcnt: count,
    price: 0,
    auctiontime: 0,
    auctionendtime: 0,
  };
  offer(player, lot, price, days);
  lots.push(lot);
  return lot;
}

/** Puts a listing on sale from now on. */
export function offer({ world }: Player, lot: Lot, price: number, days: number) {
  const { lowest, highest } = termsOf(lot.itemid) ?? refuse(ResultCode.notForSale);
  if (price < lowest || price > highest) refuse(ResultCode.priceOutOfRange);
  if (days < 1 || days > MAX_DAYS) refuse(ResultCode.wrongDays);
  Object.assign(lot, {
    price,
    auctiontime: world.now,
    auctionendtime: world.now + days * DAY,
  });
}

/** Moves items from a listing to a bag. An empty listing is removed. */
export function handOver({ seller, lot }: Offer, to: Player, count: number) {
  const shelf = shelfOf(lot.family)!;
  if (shelf.isFull?.(to)) refuse(ResultCode.bagIsFull);
  shelf.put(to, lot.thing, count);
  lot.itemcnt -= count;
  const own = stall(seller);
  own.lots = own.lots.filter(({ itemcnt }) => itemcnt > 0);
}

/** Delivers a purchase. The money stays in the seller's stall until it is withdrawn. */
export function sell(found: Offer, to: Player, count: number, sum: number) {
  const { seller, lot } = found;
  handOver(found, to, count);
  stall(seller).gold += sum;
  log(seller, lot, count, sum, false);
  log(to, lot, count, sum, true);
  for (const one of [seller, to]) did(one, Deed.AUCTION);
}

function log(player: Player, lot: Lot, cnt: number, money: number, isPurchase: boolean) {
  const own = stall(player);
  const { id: itemoid, itemid } = lot;
  const entry = { logtype: isPurchase ? 1 : 0, playeroid: player.id, itemoid, itemid, cnt, money };
  own.log = [{ ...entry, timelog: player.world.now }, ...own.log].slice(0, MAX_LOG_ENTRIES);
}

/**
 * Corrects a listing that was made while the clock was ahead, so that nobody has to wait for that
 * time.
 */
function correctTimes(lot: Lot, now: number) {
  const early = Math.max(0, lot.auctiontime - now);
  lot.auctiontime -= early;
  lot.auctionendtime -= early;
}

/** Returns listings that expired weeks ago, if the bag has room for them. */
export function returnExpired(player: Player) {
  const { now } = player.world;
  for (const lot of [...stall(player).lots]) {
    correctTimes(lot, now);
    const isForgotten = isExpired(lot, now) && phaseOf(lot, now).ends <= now;
    if (!isForgotten || shelfOf(lot.family)!.isFull?.(player)) continue;
    handOver({ seller: player, lot }, player, lot.itemcnt);
  }
}
