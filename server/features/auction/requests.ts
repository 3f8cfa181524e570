/** The auction house: players sell rare goods to each other for coloured diamonds. */

import { ChatDefine } from '#enmu/chat';
import { FunctionID } from '#enmu/FunctionID';
import {
  costOf,
  DIAMONDS,
  DONE,
  NO_SUCH_GOODS,
  PAGE,
  PURCHASE_PAUSE,
  phaseOf,
  Query,
  SELLERS,
  SortKey,
  TOO_FEW_LEFT,
  WRONG_PRICE,
} from '#logic/entity/auction';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbQueryAuction } from '#netData';
import { MINUTE } from '#utils/seconds';
import { answeredBy, byKind, type Feature, type Handler, type Player, refuse } from '../../feature';
import { give, take } from '../../goods';
import { hasPrivilege, hold } from '../../player/privileges';
import { say } from '../chat';
import { buyFromPlayers, restock } from './residents';
import { ResultCode } from './results';
import {
  handOver,
  isExpired,
  type Lot,
  list,
  offer,
  offerOf,
  offers,
  returnExpired,
  sell,
  shown,
  stall,
  tellStall,
} from './stalls';

/** Result codes of sharing, reported under "4.7". */
const SHARED = 0;
const SHARED_JUST_NOW = 1;

const MAX_LIKED = 50;
const SHARE_INTERVAL = MINUTE;

/**
 * The meaning of the numbered fields depends on `querytype`. For example, `parm2` is the family
 * when buying, the price when relisting and the sum when withdrawing.
 */
type Request = pbQueryAuction;

/** Wraps a handler that is answered by "4.3", which repeats the request. */
const refused = (thecode: number, auerymsg: Request) => ({ auerymsg, thecode });
/**
 * The result of `act` is ignored: it either refuses, and the code goes into the answer, or it
 * returns and the answer is DONE.
 */
const deal = (act: (player: Player, request: Request) => void): Handler<Request, '4.3'> =>
  answeredBy('4.3', refused, (player, auerymsg) => {
    act(player, auerymsg);
    return { auerymsg, thecode: DONE };
  });

/**
 * Needed for listing, relisting and withdrawing. Taking goods back doesn't ask for it, so owners
 * can recover them after the privilege has run out.
 */
const needSeller = (player: Player) => {
  if (!hasPrivilege(player, SELLERS)) refuse(ResultCode.noSeller);
};

// ---- browsing and buying ------------------------------------------------------------------------

const sortedBy: Record<number, (lot: Lot) => number> = {
  [SortKey.time]: ({ auctiontime }) => auctiontime,
  [SortKey.price]: ({ price }) => price,
  [SortKey.likes]: ({ likes }) => likes,
};

/**
 * Goods are restocked before the offers are collected, so new ones appear on the page at once. The
 * page is sent as "4.5", with the total count of the family and not just of the page.
 */
function browse(player: Player, { parm2: family, parm3: key, parm4: rises, parm5: page }: Request) {
  const value = sortedBy[key] ?? refuse(ResultCode.wrongSort);
  restock(player.world, family);
  const all = offers(player.world).filter(({ lot }) => lot.family === family);
  // With prices 200 and 130, the difference is 70: rising order puts 130 first, and the factor -1
  // puts 200 first. The array comes from `filter`, so sorting it in place leaves the source alone.
  all.sort((a, b) => (value(a.lot) - value(b.lot)) * (rises ? 1 : -1));
  // Pages count from 1, and smaller numbers show the first page. Page 3 skips 2 * PAGE offers.
  const first = (Math.max(1, page) - 1) * PAGE;
  player.send('4.5', {
    itms: all.slice(first, first + PAGE).map(({ seller, lot }) => shown(seller, lot)),
    auctiontype: family,
    sorttype: key,
    subsorttype: rises,
    idx: page,
    totalcnt: all.length,
  });
  return undefined;
}

/**
 * All conditions are checked before anything is paid or handed over. Their order decides which
 * code a client sees when several apply.
 */
function buy(player: Player, auerymsg: Request) {
  const { parm1: id, parm2: family, parm3: sum, parm5: count } = auerymsg;
  const { world } = player;
  const own = stall(player);
  if (world.isRecent(own.boughtAt, PURCHASE_PAUSE)) refuse(ResultCode.tooSoon);
  const found = offerOf(world, id) ?? refuse(TOO_FEW_LEFT);
  const { seller, lot } = found;
  if (seller === player) refuse(ResultCode.onesOwn);
  if (lot.family !== family) refuse(ResultCode.otherFamily);
  // Must be checked on its own, since a negative count would pass the comparison with the stock
  // below.
  if (count < 1) refuse(ResultCode.wrongCount);
  if (count > lot.itemcnt) refuse(TOO_FEW_LEFT);
  const { phase } = phaseOf(lot, world.now);
  if (phase === 'protected') refuse(ResultCode.isProtected);
  // The client sends the sum it expects to pay, and it must equal the one computed here. One piece
  // at 200 is refused for a sum of 1, and so is a sum that the lot's current phase has made
  // outdated.
  if (sum !== costOf(lot.price, count, phase)) refuse(WRONG_PRICE);
  take(player, [[DIAMONDS, sum]], ResultCode.tooExpensive);
  // Set only after the payment, so refused attempts don't start the pause.
  own.boughtAt = world.now;
  sell(found, player, count, sum);
  return { auerymsg, thecode: DONE, itms: [{ itemid: lot.itemid, itemcnt: count }] };
}

function like(player: Player, { parm1: id }: Request) {
  const own = stall(player);
  const { seller, lot } = offerOf(player.world, id) ?? refuse(ResultCode.likedTooLate);
  if (seller === player) refuse(ResultCode.likesHisOwn);
  if (own.liked.includes(id)) refuse(ResultCode.likedAlready);
  // Likes for lots that are no longer offered are dropped here, so they don't fill up the list.
  const there = new Set(offers(player.world).map((one) => one.lot.id));
  own.liked = [...own.liked.filter((one) => there.has(one)), id];
  if (own.liked.length > MAX_LIKED) refuse(ResultCode.likesTooMany);
  lot.likes++;
}

/**
 * Unliking something that wasn't liked is no error and changes nothing, so a repeated request
 * can't lower the counter twice. If the lot is gone, only the player's own list changes.
 */
function unlike(player: Player, { parm1: id }: Request) {
  const own = stall(player);
  if (!own.liked.includes(id)) return;
  own.liked = own.liked.filter((one) => one !== id);
  const found = offerOf(player.world, id);
  if (found) found.lot.likes--;
}

// ---- the player's stall -------------------------------------------------------------------------

const ownLot = (player: Player, id: OnlyId): Lot =>
  stall(player).lots.find((lot) => lot.id === id) ??
  refuse(offerOf(player.world, id) ? ResultCode.notOnesOwn : NO_SUCH_GOODS);

function listItem(player: Player, request: Request) {
  const { parm1: id, parm2: family, parm3: count, parm4: price, parm5: days } = request;
  needSeller(player);
  const lot = list(player, { id, family, count, price, days });
  // The result is ignored: if the last sharing was too recent, the listing still stands.
  if (request.parm6) share(player, lot);
}

function relistItem(player: Player, request: Request) {
  const { parm1: id, parm2: price, parm3: days } = request;
  needSeller(player);
  const lot = ownLot(player, id);
  // Lots on sale can't get a new price this way; they must be taken down and listed again.
  if (!isExpired(lot, player.world.now)) refuse(ResultCode.stillOnSale);
  offer(player, lot, price, days);
  if (request.parm6) share(player, lot);
}

/** Returns a listing to its owner: only while it is on sale, or only after it has expired. */
const returnListing = (expired: boolean) =>
  deal((player, { parm1: id }) => {
    const lot = ownLot(player, id);
    // The comparison serves both requests. Taking down (`expired` false) refuses an expired lot as
    // not on sale, and taking back (`expired` true) refuses one that is still on sale.
    if (isExpired(lot, player.world.now) !== expired)
      refuse(expired ? ResultCode.stillOnSale : ResultCode.notOnSale);
    // The owner is both seller and receiver, and gets everything that is left of the lot.
    handOver({ seller: player, lot }, player, lot.itemcnt);
  });

function withdraw(player: Player, { parm2: sum }: Request) {
  needSeller(player);
  const own = stall(player);
  if (!own.gold) refuse(ResultCode.nothingEarned);
  // The sum must lie between 1 and the earnings. With 200 earned, 201 is refused, and 150 leaves
  // 50 in the stall.
  if (sum < 1 || sum > own.gold) refuse(ResultCode.wrongSum);
  own.gold -= sum;
  give(player, [[DIAMONDS, sum]]);
}

/** Shares a listing in the chat. Returns false if the last time was too recent. */
function share(player: Player, { itemid, price }: Lot): boolean {
  const own = stall(player);
  // The time is updated only by a successful sharing, so early attempts don't prolong the wait.
  if (player.world.isRecent(own.sharedAt, SHARE_INTERVAL)) return false;
  own.sharedAt = player.world.now;
  const szChatMsg = `我在拍卖行挂了${CmnTable.GetItemLB(itemid)!.name}，每件${price}彩钻`;
  say(player, ChatDefine.ChatDefine_Auction, { szChatMsg });
  return true;
}

export const feature: Feature = {
  opensWith: FunctionID.FID_JiaoYisSuo,

  newTester(player) {
    hold(player, SELLERS);
    give(player, [[DIAMONDS, 5000]]);
  },
  login: returnExpired,
  newDay: returnExpired,
  lives: buyFromPlayers,

  requests: {
    '4.2': byKind('querytype', {
      [Query.own](player) {
        // Must come before the stall is sent, or the client would still see lots that are just
        // being returned.
        returnExpired(player);
        tellStall(player);
        return undefined;
      },
      [Query.browse]: answeredBy('4.3', refused, browse),
      [Query.buy]: answeredBy('4.3', refused, buy),
      [Query.like]: deal(like),
      [Query.unlike]: deal(unlike),
      [Query.list]: deal(listItem),
      [Query.relist]: deal(relistItem),
      [Query.takeDown]: returnListing(false),
      [Query.takeBack]: returnListing(true),
      [Query.withdraw]: deal(withdraw),
      // Answers with its own codes instead of "4.3". Only the owner can share a lot, and only
      // before it expires.
      [Query.share]: (player, { parm1: id }) => {
        const lot = ownLot(player, id);
        if (isExpired(lot, player.world.now)) refuse(ResultCode.notOnSale);
        return share(player, lot) ? SHARED : SHARED_JUST_NOW;
      },
    }),
  },
};
