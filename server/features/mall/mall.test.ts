/*
 * Plays through purchases in the mall and its neighbouring shops as a client would, by sending
 * requests and comparing the result codes. Each test gets its own server and player from `open`,
 * so nothing carries over between tests. Time passes by moving the server's clock ahead and
 * starting the player's day by hand. Conditions such as level, stages or wealth are set directly
 * on the player's state, so that each refusal has a single cause. Most expectations come in pairs,
 * a refused request next to one that just succeeds, to pin down the exact limit.
 */
import { expect, test } from 'vitest';
import { Resource } from '#enmu/item';
import { ValueChangeType } from '#logic/data/ValueChangeType';
import { packOf } from '#logic/entity/changingShops';
import { GetLB } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { role } from '../../core/accounts';
import { Deed, timesDone } from '../../deeds';
import { give } from '../../goods';
import { countItems } from '../../player/bag';
import { familyOf, heroes, takeHeroes } from '../../player/heroes';
import { winStages } from '../../player/stages';
import { wealth } from '../../player/wealth';
import { enter, start } from '../../testClient';
import { ladder } from '../ladder/places';
import { shops } from './changingShops';
import { shop as fox } from './mysticShop';

/** Summoning scrolls for ingots, two a day. */
const SCROLLS = 5002;
/** Skill books, three a week. */
const BOOKS = 5006;
/** A scroll for players who have won ten stages, once. */
const AT_STAGE_TEN = 7001;
/** A scroll for ladder points, for players who have reached the top fifty. */
const FOR_FIFTY = 8115;
const LADDER_POINTS = 14;
/** Talent runes, for points. */
const TALENTS = 8014;
/** A skin for ingots, and the same one for coins. */
const SKIN = 5018;
const SKIN_FOR_COINS = 3005;
/** The same skin for money, and the hero it belongs to. */
const SKIN_FOR_MONEY = 5602;
const WEARER = 1005;

/**
 * Starts a server with one player and returns helpers bound to both. `buy` and `restock` resolve
 * to the result code of the answer, where 0 means success.
 */
async function open() {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  // From this level on, guilds give books a use.
  server.world.run(() => Object.assign(role(player), { level: 16 }));
  const buy = (dwGoodsID: number, nCount = 1) => ann.codeOf('4.19', { dwGoodsID, nCount });
  const restock = (shoptype: number) => ann.codeOf('4.17', { shoptype });
  /** Logs in again after this many days. */
  const returnAfter = (days: number) => {
    // Shifts add up over a test. However many days are skipped, `startDay` runs once, as for a
    // player who stayed away in between.
    server.world.switches.ahead += days * DAY;
    server.world.run(() => player.startDay());
  };
  return { ann, player, buy, restock, returnAfter };
}

test('goods are paid for, sell out, and are restocked the next day', async () => {
  const { player, buy, returnAfter } = await open();
  const { dwBaseId, price, limit } = GetLB('shangcheng_cp').getDetail(SCROLLS)!;
  const owned = () =>
    [countItems(player, dwBaseId), wealth(player)[ValueChangeType.VCT_YB]] as [number, number];
  const [had, ingots] = owned();

  // Amounts that can't be bought on any day, none or more than the limit, give 5. Below, an amount
  // that merely exceeds what is left today gives 2.
  expect([await buy(SCROLLS, 0), await buy(SCROLLS, limit + 1)]).toEqual([5, 5]);
  expect([await buy(SCROLLS), await buy(SCROLLS, limit)]).toEqual([0, 2]);
  // Of the four requests so far only one succeeded, so one scroll and one price show that refusals
  // cost nothing.
  expect(owned()).toEqual([had + 1, ingots - price]);
  // Buys exactly what is left, after which even a single one is refused.
  expect([await buy(SCROLLS, limit - 1), await buy(SCROLLS)]).toEqual([0, 2]);

  returnAfter(1);
  expect(await buy(SCROLLS)).toBe(0);
});

test("weekly goods are restocked on Monday, even if the player doesn't log in that day", async () => {
  const { player, buy, returnAfter } = await open();
  // Counts from Monday as 0, so 5 is Saturday. The 3 is there because day 0 of the count was a
  // Thursday.
  const weekday = () => (player.world.today + 3) % 7;
  while (weekday() !== 5) returnAfter(1);
  expect([await buy(BOOKS, 3), await buy(BOOKS)]).toEqual([0, 2]);
  expect(timesDone(player, Deed.PURCHASE), 'each one counts').toBe(3);
  // Now it is Sunday, still the same week, so the books stay sold out.
  returnAfter(1);
  expect(await buy(BOOKS)).toBe(2);
  // Jumps from Sunday to Wednesday. No day is started on Monday, so the restock has to be noticed
  // later.
  returnAfter(3);
  expect(await buy(BOOKS)).toBe(0);
});

test('some goods are unlocked by stages and sold only once', async () => {
  const { player, buy, returnAfter } = await open();
  // One stage short of the condition, to test the limit from both sides.
  player.world.run(() => winStages(player, 9));
  expect(await buy(AT_STAGE_TEN)).toBe(12);
  player.world.run(() => winStages(player, 10));
  expect([await buy(AT_STAGE_TEN), await buy(AT_STAGE_TEN)]).toEqual([0, 2]);
  // Forty days include a new day, a new week and a new month, so none of these brings the scroll
  // back.
  returnAfter(40);
  expect(await buy(AT_STAGE_TEN)).toBe(2);

  // Without ingots the purchase fails for lack of money, a code different from the one for
  // sold-out goods.
  wealth(player)[ValueChangeType.VCT_YB] = 0;
  expect(await buy(SCROLLS)).toBe(7);
});

test('some goods require a high place on the ladder', async () => {
  const { player, buy } = await open();
  player.world.run(() => {
    // Level and points are ample, so only the place on the ladder can be the reason for a refusal.
    role(player).level = 60;
    give(player, [[LADDER_POINTS, 500]]);
    // Places count from 0: 50 is the fifty-first and just misses, while 49 is the fiftieth and
    // passes.
    ladder(player).best = 50;
  });
  expect(await buy(FOR_FIFTY)).toBe(12);
  player.world.run(() => Object.assign(ladder(player), { best: 49 }));
  expect(await buy(FOR_FIFTY)).toBe(0);
});

test("a paid restock resets today's purchases, but only of goods that allow it", async () => {
  const { player, buy, restock } = await open();
  const ingots = () => wealth(player)[ValueChangeType.VCT_YB];
  // Shop 8 can't be restocked at all. Shop 5 can, but with nothing bought there is nothing to
  // reset, which gives 4.
  expect([await restock(8), await restock(5)]).toEqual([1, 4]);
  expect([await buy(SCROLLS, 2), await buy(BOOKS, 3)]).toEqual([0, 0]);
  const had = ingots();
  // The second restock finds no purchases again, so it is refused, and the check below sees the
  // price of 50 taken only once.
  expect([await restock(5), await restock(5)]).toEqual([0, 4]);
  expect(ingots()).toBe(had - 50);
  // The scrolls can be bought again up to their limit, while the weekly books remain sold out.
  expect([await buy(SCROLLS, 2), await buy(BOOKS)]).toEqual([0, 2]);
});

/** Goods of several shops, and the levels from which they are useful. */
const USED_FROM = { 480012: 52, 480032: 48, 207068: 30, 350001: 25, 206087: 25 };

test("no shop offers goods that the player can't use yet", async () => {
  const { player, buy, returnAfter } = await open();
  // At 15 all listed goods are too early, at 26 the first three, and at 43 only the first two.
  for (const level of [15, 26, 43]) {
    player.world.run(() => Object.assign(role(player), { level }));
    // Goods that aren't listed count as useful from level 0 and are never early. The cast only
    // satisfies the type of the key.
    const isEarly = (item: number) => level < (USED_FROM[item as 480012] ?? 0);
    // Goods are drawn at random, so several days make it likelier that a wrong one would show up.
    for (let day = 0; day < 5; day++) {
      returnAfter(1);
      const offered = [
        ...shops(player).all[1]!.items.map(({ itemid }) => itemid),
        ...fox(player).offers.map(({ row }) =>
          Number.parseInt(GetLB('shenmishop_cp').getDetail(row)!.goodsInfo, 10),
        ),
      ];
      // Empty shops would pass the next check without proving anything.
      expect(offered.length).toBeGreaterThan(12);
      expect(offered.filter(isEarly)).toEqual([]);
    }
    expect(await buy(TALENTS)).toBe(6);
  }
});

test('a skin is sold once, and a duplicate is converted to its price', async () => {
  const { player, buy } = await open();
  player.world.run(() => give(player, [[Resource.INGOTS, 1000]]));
  // The first purchase makes the player an owner, so the same skin is refused for coins with the
  // code for things already owned.
  expect([await buy(SKIN), await buy(SKIN_FOR_COINS)]).toEqual([0, 14]);
  const ingots = wealth(player)[ValueChangeType.VCT_YB];
  // Both are duplicates of the skin just bought. The bag still holds one, and the two together
  // bring 600 ingots.
  player.world.run(() => give(player, [[450102, 2]]));
  expect(countItems(player, 450102)).toBe(1);
  expect(wealth(player)[ValueChangeType.VCT_YB]).toBe(ingots + 600);
});

test('skins are sold only to owners of the hero', async () => {
  const { player, buy } = await open();
  const { world } = player;
  const isOffered = () => world.run(() => world.features.offers(player, SKIN_FOR_MONEY));
  world.run(() => Object.assign(role(player), { level: 20 }));
  // Moves only the clock and starts no new day. The offer is computed when asked for, so this is
  // enough.
  world.switches.ahead += 4 * DAY;
  expect(isOffered()).toBe(true);
  // Removes all heroes of the family, since a single one left would still allow the purchase.
  const wearers = heroes(player).all.filter((hero) => familyOf(hero) === WEARER);
  const ids = wearers.map(({ cardonlyid }) => cardonlyid);
  world.run(() => takeHeroes(player, ids));
  expect(isOffered()).toBe(false);
  // The same refusal for either currency shows that the missing hero is the reason, not the price.
  expect([await buy(SKIN), await buy(SKIN_FOR_COINS)]).toEqual([15, 15]);
});

test('the changing shop reports whether copper or ingots are missing', async () => {
  const { ann, player } = await open();
  // With both currencies at 0 nothing can be sold, so the goods stay as they are while each place
  // is tried in turn.
  player.world.run(() => {
    Object.assign(wealth(player), {
      [ValueChangeType.VCT_YB]: 0,
      [ValueChangeType.VCT_NOWGOLD]: 0,
    });
  });
  const shoptype = 1;
  const told = new Map<number, number>();
  for (const [itemindex, { itempack }] of shops(player).all[shoptype]!.items.entries()) {
    ann.ask('2.52', { querytype: 1, shoptype, itemindex, buynum: 1 });
    // Each answer is awaited before the next request, so that it can be matched to its place.
    // Places with the same currency share one entry.
    told.set(packOf(itempack)!.cost2, (await ann.hear('2.53')).thecode);
  }
  // Compares the whole map, so the shop must offer goods for both currencies and for no other. The
  // codes are those that `buy` passes to `take`.
  expect(Object.fromEntries(told)).toEqual({ [Resource.INGOTS]: 3, [Resource.COPPER]: 16 });
});
