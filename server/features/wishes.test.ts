/*
 * Plays wishes and hero exchanges as one client, Ann, on a started server, and compares the
 * answers with the player's state there. `play` prepares the player and returns helpers that set
 * stocks, send requests and wait for the answers. Each test calls it for itself, but within a test
 * the order of steps matters, as later ones count on what earlier ones spent or left open.
 */
import { expect, test } from 'vitest';
import { GiftedAct } from '#enmu/cmn/GiftedAct';
import { Resource } from '#enmu/item';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { role } from '../core/accounts';
import { Deed, timesDone } from '../deeds';
import { countOf, give, take } from '../goods';
import { addHero, heroes, heroOf, leaderOf } from '../player/heroes';
import { letterBox } from '../player/mail';
import { enter, start } from '../testClient';

const LOTUS = 207013;
const TEN_LOTUSES = 207014;
const DEW = 701015;
/** Has no stars of its own, but those of a partner. */
const SUPERB = 107105;

async function play() {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const run = <Result>(act: () => Result) => server.world.run(act);
  run(() => {
    heroes(player).purchases = 40;
    role(player).level = 60;
  });
  // Takes the whole stock before it gives `count`, so the player ends up with exactly that many,
  // whatever they had. The checks of what remains rely on this.
  const own = (item: number, count: number) =>
    run(() => {
      take(player, [[item, countOf(player, item)]], 0);
      give(player, [[item, count]]);
    });
  const wish = (choukatype: number, more: object = {}) =>
    ann.resultOf('3.62', { choukatype, ...more });
  // The answer has another number than the request, so this asks with 3.102 and then waits for
  // 3.103.
  const exchange = async (cardonlyid: number, more: object = {}) => {
    ann.ask('3.102', { cardonlyid, ...more });
    return ann.hear('3.103');
  };
  return { server, ann, player, run, own, wish, exchange };
}

test('wishes bring what their pond offers, and points', async () => {
  const { player, own, wish } = await play();
  // One lotus for each of three times ten wishes, so none is left for the single wish at the end.
  own(LOTUS, 30);
  const points = countOf(player, Resource.WISH_POINTS);
  for (const [kind, camps] of Object.entries({ 13: [1], 14: [2], 15: [3, 4] })) {
    const before = heroes(player).all.length;
    const { code, erritems, deleteitems } = await wish(Number(kind), { counttype: 1 });
    expect([code, erritems.length, deleteitems.length]).toEqual([0, 10, 10]);
    const pool = CmnTable.GetLBList('szjiangliyulan_cp');
    const offered = pool.filter(({ camp }) => camps.includes(camp)).map(({ cardid }) => cardid);
    expect(offered).toEqual(expect.arrayContaining(erritems.map(Number)));
    // Only items with a `cardID` become heroes. The rest of the ten are given as goods, so the
    // list of heroes grows by this part alone.
    const came = erritems.filter((item) => CmnTable.GetItemLB(Number(item))!.cardID);
    expect(heroes(player).all).toHaveLength(before + came.length);
  }
  expect([countOf(player, LOTUS), countOf(player, Resource.WISH_POINTS) - points]).toEqual([
    0, 300,
  ]);
  expect((await wish(13)).code).toBe(10);
});

test('the chosen hero is certain, for the rarer lotus first, and points bring the best', async () => {
  const { player, own, wish } = await play();
  const chosen = 100605;
  own(TEN_LOTUSES, 1);
  own(LOTUS, 10);
  // The hero's row belongs to type 46, so type 45 refuses it, before any lotus is taken.
  expect((await wish(45, { xyspecardid: chosen })).code).toBe(14);
  expect((await wish(46, { xyspecardid: chosen })).code).toBe(0);
  expect(heroes(player).all.at(-1)!.cardid).toBe(chosen);
  expect([countOf(player, TEN_LOTUSES), countOf(player, LOTUS)]).toEqual([0, 10]);
  // The second wish repeats the choice.
  expect((await wish(46)).code).toBe(0);
  // The rarer lotus is gone, so this wish fell back on the other cost, all ten lotuses.
  expect(countOf(player, LOTUS)).toBe(0);

  // Read after the two wishes above, so that just the one summon that succeeds below makes the
  // difference.
  const before = timesDone(player, Deed.SUMMON);
  own(Resource.WISH_POINTS, 600);
  // The requests run from left to right. Type 18 is refused for the VIP level before points are
  // taken, the first 19 pays, and the second finds too few points left.
  expect([(await wish(18)).code, (await wish(19)).code, (await wish(19)).code]).toEqual([8, 0, 16]);
  expect(GetLB('cards_cp').getDetail(heroes(player).all.at(-1)!.cardid)!.star).toBe(5);
  expect(timesDone(player, Deed.SUMMON)).toBe(before + 1);
});

test('an exchanged hero waits until the player decides', async () => {
  const { server, ann, player, run, own, exchange } = await play();
  const source = run(() => addHero(player, 100205).cardonlyid);
  own(DEW, 40);
  // The leader can't be exchanged. The refusal takes no dew, or fewer than 20 of the 40 would be
  // left after the next exchange.
  expect((await exchange(leaderOf(player))).thecode).toBeGreaterThan(0);

  const { thecode, newcard } = await exchange(source);
  expect([thecode, countOf(player, DEW)]).toEqual([0, 20]);
  const [old, next] = [100205, newcard!.cardid].map((id) => GetLB('cards_cp').getDetail(id)!);
  expect(next).toMatchObject({ star: old.star, starUp: old.starUp, rare: old.rare });
  expect(next.sign).not.toBe(old.sign);
  // The hero can't be used for anything else, nor exchanged a second time.
  expect(server.world.features.dutiesOf(player, source)).toEqual(['exchanged']);
  // An open offer blocks another request, so nobody can draw again before they decide.
  expect((await exchange(source)).thecode).toBe(10);

  expect(await exchange(source, { iscancel: true })).toMatchObject({ thecode: 0, newcard: null });
  expect(heroOf(player, source)).toBeDefined();
  // Cancelling has closed the offer, so there is nothing left to save.
  expect((await exchange(source, { issave: true })).thecode).toBe(6);

  const second = (await exchange(source)).newcard!.cardid;
  ann.inbox = [];
  expect(await exchange(source, { issave: true })).toMatchObject({ cardonlyiddel: source });
  expect(heroOf(player, source)).toBeUndefined();
  expect(heroes(player).all.at(-1)!.cardid).toBe(second);
  expect(countOf(player, DEW)).toBe(0);
});

test('declining an offer gives no refund, as players could repeat it until they are lucky', async () => {
  const { ann, player, run, own, exchange } = await play();
  const [source, copy, material, partner] = run(() => [
    ...[100205, 100205, 104205].map((id) => addHero(player, id).cardonlyid),
    addHero(player, 100206).cardonlyid,
  ]) as [number, number, number, number];
  const letters = () => letterBox(player).all.length;
  const before = letters();
  own(DEW, 40);
  own(Resource.COPPER, 5000);
  await exchange(source);
  const star = { HeroOnlyId: source, Parm1OnlyId: [copy], Parm2OnlyId: [material] };
  // While the offer is open, raising the hero's stars is refused with 2. After it is declined, the
  // code is 11, so the exchange is no longer what prevents it.
  expect((await ann.resultOf('3.56', star)).code).toBe(2);
  await exchange(source, { iscancel: true });
  expect((await ann.resultOf('3.56', star)).code).toBe(11);

  // Linked heroes have the stars of their partners, which the offered one lacks.
  const gifted = run(() => addHero(player, SUPERB).cardonlyid);
  own(Resource.INGOTS, 9000);
  await exchange(gifted);
  const link = (optype: number) =>
    ann.resultOf('3.211', { optype, parm1: gifted, parm2: partner, cardoidlist: [] });
  // Linking works while an offer is open, but saving is then refused. The refusal keeps the offer,
  // so it can still be saved once the heroes are unlinked.
  expect((await link(GiftedAct.LINK)).code).toBe(0);
  expect((await exchange(gifted, { issave: true })).thecode).toBeGreaterThan(0);
  expect((await link(GiftedAct.UNLINK)).code).toBe(0);
  // Two exchanges used up the 40 dew, and neither declining nor the refused saving returned some,
  // directly or by letter.
  expect([letters(), countOf(player, DEW)]).toEqual([before, 0]);
  expect(await exchange(gifted, { issave: true })).toMatchObject({ cardonlyiddel: gifted });
});
