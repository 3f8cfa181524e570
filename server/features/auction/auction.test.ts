/*
 * Runs the auction house through a test server with two clients, Ann and Bob, and checks result
 * codes, bags and balances. The tests share one setup, which moves the clock to when the house is
 * open and equips both players. Most steps send a "4.2" request and compare the code in the "4.3"
 * answer; others call the stall functions directly inside `world.run`. Time passes only by raising
 * `world.switches.ahead`, so the steps of a test build on each other and their order matters.
 */
import { expect, test } from 'vitest';
import { BourseItemType as Type } from '#enmu/item';
import { Query, SELLERS } from '#logic/entity/auction';
import type { pbQueryAuction } from '#netData';
import { DAY, HOUR } from '#utils/seconds';
import { role } from '../../core/accounts';
import type { Player } from '../../feature';
import { countOf, give } from '../../goods';
import { bag } from '../../player/bag';
import { hasPrivilege, hold } from '../../player/privileges';
import { residentsOf } from '../../residents';
import { enter, start, type TestClient } from '../../testClient';
import { addAmulet, amulets } from '../amuletBag';
import { buyFromPlayers } from './residents';
import { list, stall } from './stalls';

const SWORD = 300501;
const AMULET = 390001;
const DIAMONDS = 72;

async function open() {
  const server = await start();
  const { world } = server;
  // The auction house opens on the second day.
  world.switches.ahead += 2 * DAY;
  const [ann, bob] = [await enter(server, 'Ann'), await enter(server, 'Bob')];
  for (const { player } of [ann, bob]) {
    world.run(() => {
      // Set directly, so that the tests don't depend on how players gain levels.
      role(player).level = 60;
      give(player, [[SWORD, 1]]);
    });
  }
  const ask = async (client: TestClient, querytype: number, more: Partial<pbQueryAuction>) => {
    // Older messages are dropped first, so that the answer heard below belongs to this request.
    client.inbox = [];
    client.ask('4.2', { querytype, ...more });
    return (await client.hear('4.3')).thecode;
  };
  return { world, ann, bob, ask };
}
/**
 * Picks the last sword in the bag. The assertion makes the test fail with an error if there is
 * none.
 */
const swordOf = (player: Player) =>
  bag(player).items.findLast(({ dwBaseID }) => dwBaseID === SWORD)!.i64ItemID;

test('no request gives a player more than they are entitled to', async () => {
  const { world, ann, bob, ask } = await open();
  const offer = (more: Partial<pbQueryAuction>) =>
    ask(ann, Query.list, {
      parm1: swordOf(ann.player),
      parm2: Type.Type_HornEquip,
      parm3: 1,
      parm4: 200,
      parm5: 7,
      ...more,
    });
  const had = bag(ann.player).items.length;
  // The awaits run one after another, and each code belongs to the offer at the same position.
  // Every line spoils a single field of a valid offer: prices of 124 and 501 both give 6, and
  // eight days instead of seven give 8.
  expect([
    await offer({ parm1: 1 }),
    await offer({ parm2: Type.Type_Amulet }),
    await offer({ parm2: Type.Type_Item }),
    await offer({ parm2: 9 }),
    await offer({ parm3: -1 }),
    await offer({ parm3: 2 }),
    await offer({ parm4: 124 }),
    await offer({ parm4: 501 }),
    await offer({ parm5: 8 }),
  ]).toEqual([4, 4, 5, 5, 3, 4, 6, 6, 8]);
  // Refused offers must not take the sword out of the bag.
  expect(bag(ann.player).items).toHaveLength(had);

  expect(await offer({})).toBe(0);
  const [lot] = stall(ann.player).lots;
  const parm1 = lot!.id;
  const buy = (who: TestClient, more: Partial<pbQueryAuction> = {}) =>
    ask(who, Query.buy, { parm1, parm2: Type.Type_HornEquip, parm3: 200, parm5: 1, ...more });
  // The lot has just been listed and is still protected, so even a correct purchase gives 36. Bob
  // gets 19 for touching Ann's lot, while Ann gets 30 because her lot hasn't expired yet.
  expect([
    await buy(bob),
    await ask(bob, Query.takeDown, { parm1 }),
    await ask(bob, Query.relist, { parm1, parm2: 125, parm3: 1 }),
    await ask(ann, Query.relist, { parm1, parm2: 125, parm3: 1 }),
    await ask(ann, Query.takeBack, { parm1 }),
    await ask(ann, Query.like, { parm1 }),
    await ask(ann, Query.withdraw, { parm2: 100 }),
  ]).toEqual([36, 19, 19, 30, 30, 49, 43]);

  // Three hours are enough to end the protection.
  world.switches.ahead += 3 * HOUR;
  // Bob's second valid purchase gives 51 and not 39, although the lot is sold out, because the
  // pause between purchases is checked before the lot is looked up.
  expect([
    await buy(ann),
    await buy(bob, { parm3: 1 }),
    await buy(bob, { parm5: -1 }),
    await buy(bob, { parm5: 2 }),
    await buy(bob, { parm2: Type.Type_Ls }),
    await buy(bob),
    await buy(bob),
  ]).toEqual([35, 34, 3, 39, 32, 0, 51]);
  // Testers start with 5000 diamonds: 5000 - 200 = 4800.
  expect(countOf(bob.player, DIAMONDS)).toBe(4800);
  // Earnings wait until the privilege to sell is renewed.
  world.switches.ahead += 400 * DAY;
  expect(hasPrivilege(ann.player, SELLERS)).toBe(false);
  expect(await ask(ann, Query.withdraw, { parm2: 200 })).toBe(50);
  world.run(() => hold(ann.player, SELLERS));
  // Exactly 200 was earned, so 201 is refused, and the full sum can still be withdrawn afterwards.
  expect(await ask(ann, Query.withdraw, { parm2: 201 })).toBe(37);
  expect(await ask(ann, Query.withdraw, { parm2: 200 })).toBe(0);
  expect(countOf(ann.player, DIAMONDS)).toBe(5200);
});

test('a sold amulet keeps everything except its id, which the buyer may have used already', async () => {
  const { world, ann, bob, ask } = await open();
  const [sold] = [ann, bob].map(({ player }) => world.run(() => addAmulet(player, AMULET)));
  world.run(() => {
    const wish = { family: Type.Type_Amulet, id: sold!.onlyid, count: 1, price: 50, days: 1 };
    // Moving the listing four hours into the past ends its protection without advancing the clock.
    list(ann.player, wish).auctiontime -= 4 * HOUR;
  });
  const [lot] = stall(ann.player).lots;
  const offer = { parm1: lot!.id, parm2: Type.Type_Amulet, parm3: 50, parm5: 1 };
  expect(await ask(bob, Query.buy, offer)).toBe(0);
  const owned = amulets(bob.player).bag;
  // Bob owned an amulet already, so the bought one is the last in his bag.
  expect(owned.at(-1)).toEqual({ ...sold, onlyid: expect.any(Number) });
  expect(new Set(owned.map(({ onlyid }) => onlyid)).size).toBe(owned.length);
});

test('unsold goods return after forty days, and bargains find a buyer', async () => {
  const { world, ann, bob } = await open();
  const offer = (player: Player, price: number) =>
    world.run(() =>
      list(player, { family: Type.Type_HornEquip, id: swordOf(player), count: 1, price, days: 1 }),
    );
  offer(ann.player, 500);
  const lotsAfter = async (days: number) => {
    world.switches.ahead += days * DAY;
    ann.inbox = [];
    // Asking for one's own stall is what returns expired lots, so the request must come before the
    // count.
    ann.ask('4.2', { querytype: Query.own });
    // The news of the listing itself may arrive only now.
    await ann.hear('28.29');
    return stall(ann.player).lots.length;
  };
  // The days add up: the lot is still in the stall after 40 days and gone after 41.
  expect(await lotsAfter(40)).toBe(1);
  expect(await lotsAfter(1)).toBe(0);
  expect(swordOf(ann.player)).toBeTruthy();

  // Residents like every third listing.
  world.run(() => {
    // With the sword from the setup, Bob has three, one for each listing below.
    give(bob.player, [[SWORD, 2]]);
  });
  for (let i = 0; i < 3; i++) offer(bob.player, 130);
  world.switches.ahead += 4 * HOUR;
  const [resident] = residentsOf(world);
  expect(world.run(() => buyFromPlayers(resident!))).toBe(true);
  // Only one of the three lots appeals to residents, so the second attempt finds nothing and two
  // lots remain.
  expect(world.run(() => buyFromPlayers(resident!))).toBe(false);
  expect(stall(bob.player)).toMatchObject({ gold: 130, lots: [{}, {}] });
});
