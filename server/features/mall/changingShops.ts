/** Shops that are restocked from packs of goods each day, week or month, or earlier for a price. */

import { Resource } from '#enmu/item';
import { isDue, openShop, packOf, waresIn } from '#logic/entity/changingShops';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { pbSpecialShopItems, pbSpecialShopOperate } from '#netData';
import { role } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { answeredBy, byKind, type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { give, needKnownDay, take } from '../../goods';
import { oneOf } from '../../luck';
import { suits } from '../../wares';

const DONE = 0;
const NO_SHOP = 1;
const TOO_FEW_INGOTS = 3;
const TOO_LITTLE_COPPER = 16;
const NO_GOODS = 5;
const NONE_LEFT = 6;

const [REFRESH, BUY] = [0, 1];
/**
 * Stands in place of a shop type when one message carries several shops.
 */
const ALL = -1;
/**
 * Seconds after an automatic restock during which purchases are refused: the client may still show
 * the old goods.
 */
const GRACE_SECONDS = 3;

/**
 * What is stored for one shop. `freerefreshcount` counts down the free restocks that are left,
 * while `costrefreshcount` counts up the paid ones.
 */
interface Shop {
  refreshtime: number;
  freerefreshcount: number;
  costrefreshcount: number;
  items: pbSpecialShopItems[];
  /** Number of restocks. */
  fillings: number;
  /** Time of the last automatic restock. */
  renewed?: number;
}

export const shops = ofPlayer(
  'changingShops',
  /** By type. */
  { all: {} as Record<number, Shop> },
  (player, { all }, before) => {
    const types = Object.keys(all).map(Number);
    // Announces new goods, and closes what the player is looking at. Purchases have an answer.
    const filled = types.filter((type) => all[type]!.fillings !== before?.all[type]?.fillings);
    const infos = filled.map((shoptype) => {
      // `fillings` and `renewed` serve only the server and are left out of the message.
      const { fillings, renewed, ...shop } = all[shoptype]!;
      return { ...shop, shoptype };
    });
    // Without an earlier state each shop counts as filled, and all go out in one message. Later,
    // each restocked shop is sent in a message of its own.
    if (!before) player.send('2.51', { shoptype: ALL, shopinfos: infos });
    else
      for (const info of infos) player.send('2.51', { shoptype: info.shoptype, shopinfos: [info] });
  },
);

/** Draws goods for each place. Places without anything the player can use are left out. */
function restock(player: Player, { type, items, free }: Row<'randomshop_cp'>, isNew: boolean) {
  // Replaces the whole entry, so all purchase counts start at 0 again. `isNew` marks an automatic
  // restock, which also resets the free and paid counts; a restock by request keeps them.
  // `renewed` is set only when an automatic restock replaces older goods, so neither a first
  // filling nor a requested one blocks purchases.
  const { all } = shops(player);
  const old = all[type];
  all[type] = {
    refreshtime: player.world.now,
    freerefreshcount: old && !isNew ? old.freerefreshcount : free,
    costrefreshcount: old && !isNew ? old.costrefreshcount : 0,
    fillings: (old?.fillings ?? 0) + 1,
    ...(old && isNew && { renewed: player.world.now }),
    items: items.split('|').flatMap((pack) => {
      const goods = waresIn(packOf(Number(pack))).filter(({ item }) => suits(player, item));
      if (!goods.length) return [];
      const { item, limit } = oneOf(goods);
      return { itemid: item, itempack: Number(pack), itemcount: limit, buyedcount: 0 };
    }),
  };
}

/**
 * Refuses a shop that isn't open at the player's level as well as one that has not been stocked
 * yet.
 */
function visited(player: Player, type: number) {
  const row = openShop(type, role(player).level) ?? refuse(NO_SHOP);
  return { row, shop: shops(player).all[type] ?? refuse(NO_SHOP) };
}

function refresh(player: Player, { shoptype }: pbSpecialShopOperate) {
  const { row, shop } = visited(player, shoptype);
  needKnownDay(player);
  // Free restocks are used first. Payment comes before `restock`, which would otherwise replace
  // goods that the player has not paid to replace.
  if (shop.freerefreshcount) shop.freerefreshcount--;
  else {
    take(player, row.resetCost, TOO_FEW_INGOTS);
    shop.costrefreshcount++;
  }
  restock(player, row, false);
  return { thecode: DONE, querytype: REFRESH, shoptype };
}

function buy(player: Player, { shoptype, itemindex: index, buynum }: pbSpecialShopOperate) {
  const { shop } = visited(player, shoptype);
  // Without an automatic restock the time counts as 0, which lies far in the past, so the purchase
  // goes on.
  if (player.world.isRecent(shop.renewed ?? 0, GRACE_SECONDS)) refuse(NO_GOODS);
  const place = shop.items[index] ?? refuse(NO_GOODS);
  const pack = packOf(place.itempack) ?? refuse(NO_GOODS);
  // Price and amount come from the pack and not from the request, which names only the place and
  // the number.
  const goods = waresIn(pack).find(({ item }) => item === place.itemid) ?? refuse(NO_GOODS);
  const { itemcount: limit } = place;
  // Keeps out fractions, NaN and negative numbers, which would distort both the price and the
  // count.
  if (!Number.isSafeInteger(buynum) || buynum < 1) refuse(NO_GOODS);
  // A limit of 0 means unlimited. With a limit of 5 and three bought, two more pass and three are
  // refused as a whole.
  if (limit && place.buyedcount + buynum > limit) refuse(NONE_LEFT);
  // `cost2` is used only if `cost1` is 0. The same currency decides which code reports a lack of
  // it.
  const coin = pack.cost1 || pack.cost2;
  const why = coin === Resource.INGOTS ? TOO_FEW_INGOTS : TOO_LITTLE_COPPER;
  take(player, [[coin, goods.price * buynum]], why);
  // `buynum` counts purchases, not pieces: three purchases of goods with a count of 10 give 30
  // pieces.
  give(player, [[goods.item, goods.count * buynum]]);
  place.buyedcount += buynum;
  did(player, Deed.PURCHASE, buynum);
  return { thecode: DONE, querytype: BUY, shoptype, index, itemupdate: place };
}

/**
 * Wraps a handler so that refusals, too, are answered under "2.53" with the type and place asked
 * for, which lets the client match them to its request.
 */
const answered = (
  act: (player: Player, query: pbSpecialShopOperate) => ReturnType<typeof buy | typeof refresh>,
) =>
  answeredBy(
    '2.53',
    (thecode, { querytype, shoptype, itemindex: index }: pbSpecialShopOperate) => {
      return { thecode, querytype, shoptype, index };
    },
    act,
  );

export const feature: Feature = {
  newDay(player) {
    for (const row of CmnTable.GetLBList('randomshop_cp')) {
      const { now } = player.world;
      const { refreshtime: filled } = shops(player).all[row.type] ?? {};
      // A shop is filled afresh if it has never been stocked or if its stored time lies far ahead
      // of the clock. Such a time might otherwise delay the next restock for long. This test also
      // comes first because `isDue` needs a time.
      const isNew = filled === undefined || player.world.isFarAhead(filled);
      if (isNew || isDue(row.resetType, filled, now)) restock(player, row, true);
    }
  },

  requests: { '2.52': byKind('querytype', { [REFRESH]: answered(refresh), [BUY]: answered(buy) }) },
};
