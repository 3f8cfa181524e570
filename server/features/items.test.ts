/*
 * Plays requests about items through a test client and compares the answers with what the server
 * then holds in the player's bag and hero list. Every test gets a fresh server and one player from
 * the shared setup, and small helpers turn a numbered message and its reply into a short value to
 * compare. Within a test the requests work on the same goods, so their order matters: later counts
 * and refusal codes follow from what earlier steps used up. Where a test changes state directly,
 * it does so to reach a condition that would otherwise take long play.
 */
import { expect, test } from 'vitest';
import { QueryType } from '#enmu/cmn/QueryType';
import { GetLB } from '#logic/tables/CmnTable';
import { pairsOf } from '#utils/pairs';
import { spending } from '../../tests/spending';
import { role } from '../core/accounts';
import type { Player } from '../feature';
import { countOf, give } from '../goods';
import { bag } from '../player/bag';
import { addHero, freePlaces, heroes, heroOf } from '../player/heroes';
import { enter, start, type TestClient } from '../testClient';

/**
 * The client and the player belong to the same account, so tests can send requests through one and
 * read or change server state through the other.
 */
async function play() {
  const server = await start();
  const ann = await enter(server, 'Ann');
  return { server, ann, player: ann.player };
}

/**
 * Requests name a single piece by its own id, while the tests know only its template. Takes the
 * first match in the bag; without one, reading the id throws and the test fails here.
 */
const idOf = (player: Player, template: number) =>
  bag(player).items.find(({ dwBaseID }) => dwBaseID === template)!.i64ItemID;

test('choice chests give the chosen items, up to a daily limit', async () => {
  const { server, ann } = await play();
  const choose = async (dwBaseID: number, ...items: [place: number, count: number][]) => {
    ann.ask('3.39', {
      dwBaseID,
      items: items.map(([itemid, itemcount]) => ({ itemid, itemcount })),
    });
    return (await ann.hear('3.39')).code;
  };
  const [essence, rune] = [480001, 480012].map((id) => countOf(ann.player, id)) as [number, number];
  expect(await choose(490011, [0, 2], [4, 1])).toBe(0);
  // Two choices of place 0 and one of place 4 open three chests. The first two totals are relative
  // to the counts before, the last is absolute: 8 chests at the start leave 5.
  const after = [essence + 60, rune + 3, 5];
  expect([480001, 480012, 490011].map((id) => countOf(ann.player, id))).toEqual(after);
  // Three chests were opened already, so three more would make six and are refused although five
  // are in the bag. Two more pass below, which puts the daily limit at five.
  expect(await choose(490011, [0, 3])).toBe(6);
  expect(await choose(490011, [99, 1])).toBe(3);
  expect(await choose(490002, [0, 4])).toBe(2);
  // None of the three refusals may use up a chest.
  expect(countOf(ann.player, 490011)).toBe(5);
  expect(await choose(490011, [1, 2])).toBe(0);

  const { packs } = ann.told('3.186');
  expect(packs).toEqual([]);
  // Entering again shows that the day's count is kept: 3 and 2 opened chests make 5, without the
  // refused ones.
  const again = await enter(server, 'Ann');
  expect(again.told('3.186').packs).toEqual([{ itemid: 490011, itemcount: 5 }]);
});

test('a chosen hero joins immediately, or stays in the bag as a contract when there is no room', async () => {
  const { server, ann, player } = await play();
  server.world.run(() => give(player, [[490014, 2]]));
  // The contract is read from the first entry of the chest's table row, the same place 0 that is
  // chosen below.
  const contract = pairsOf(GetLB('zixuanbaoxiang_cp').getDetail(490014)!.items)[0]![0];
  const choose = async (told?: string) => {
    ann.ask('3.39', { dwBaseID: 490014, items: [{ itemid: 0, itemcount: 1 }] });
    if (told) expect((await ann.hear('26.5')).szBuf).toBe(told);
    expect((await ann.hear('3.39')).code).toBe(0);
    return [heroes(player).all.length, countOf(player, contract)];
  };
  const before = heroes(player).all.length;
  expect(await choose()).toEqual([before + 1, 0]);
  // Fills every place that is left, so that the next chosen hero finds no room. The same template
  // can be added repeatedly because each hero is separate.
  server.world.run(() => {
    heroes(player).purchases = 0;
    while (freePlaces(player)) addHero(player, 100105);
  });
  const full = heroes(player).all.length;
  expect(await choose('伙伴满了，1份契约先收进背包')).toEqual([full, 1]);
});

test('drawing uses up the chest and its key', async () => {
  const { ann } = await play();
  const draw = (choukatype: number, counttype: number) =>
    ann.resultOf('3.62', { choukatype, counttype });
  const { code, subcmd, erritems, deleteitems } = await draw(207, 3);
  // The goods drawn aren't fixed here, only that there are some and that as many entries are
  // listed as used up.
  expect([code, subcmd, erritems.length > 0]).toEqual([0, 63, true]);
  expect(deleteitems).toHaveLength(erritems.length);
  expect([490013, 206101].map((id) => countOf(ann.player, id))).toEqual([2, 0]);
  // Two chests remain but no key, so even a single draw is refused.
  expect((await draw(207, 1)).code).toBe(10);
  expect((await draw(206, 51)).code).toBe(9);
  expect((await draw(9999, 1)).code).toBe(11);
});

test('items are exchanged, and fragments become heroes', async () => {
  const { ann, player } = await play();
  const exchange = async (srcitem: number, exchangecount: number) => {
    ann.ask('2.111', { srcitem, exchangecount });
    return (await ann.hear('2.112')).thecode;
  };
  expect(await exchange(430037, 4)).toBe(0);
  // Five pieces are left, yet one further exchange is refused below: the pieces aren't exchanged
  // one for one.
  expect([430037, 430038].map((id) => countOf(ann.player, id))).toEqual([5, 4]);
  expect(await exchange(430037, 1)).toBe(3);
  expect(await exchange(430038, 1)).toBe(1);

  const before = heroes(player).all.length;
  ann.ask('3.43', { useinfos: [{ itemid: 421001, itemcount: 2 }] });
  expect(await ann.hear('3.44')).toEqual({ thecode: 0, heros: [{ itemid: 100105, itemcount: 2 }] });
  expect(heroes(player).all).toHaveLength(before + 2);
  ann.ask('3.43', { useinfos: [{ itemid: 421001, itemcount: 1 }] });
  expect(await ann.hear('3.44')).toEqual({ thecode: 3, heros: [] });
});

test('a hero is unbound only on confirmation, and its equipment returns to the bag', async () => {
  const { server, ann, player } = await play();
  const hero = server.world.run(() => addHero(player, 100105)).cardonlyid;
  const sword = idOf(ann.player, 300501);
  ann.ask('3.6', { i64WearId: sword, cardonlyid: hero });
  expect(await ann.hear('3.24')).toEqual({
    cardonlyid: hero,
    theitems: [{ cardonlyid: hero, itemonlyids: [sword] }],
  });
  // With parm1 0 the request only asks, with 1 it confirms; the heroes are listed in repparm1.
  // Code 13 reports that the hero was unbound.
  const unbind = async (parm1: number, ...repparm1: number[]) => {
    ann.ask('2.7', { thequerytype: 30, parm1, repparm1 });
    const { maincmd, subcmd, code } = await ann.hear('2.6');
    return `${maincmd}.${subcmd} ${code}`;
  };
  expect(await unbind(0, hero)).toBe('2.153 0');
  expect(countOf(ann.player, 490006)).toBe(6);
  expect(await unbind(1, hero)).toBe('2.153 13');
  expect(heroes(player).all.some(({ cardonlyid }) => cardonlyid === hero)).toBe(false);
  // One of the six 490006 is used up, and the sword worn by the hero is back in the bag.
  expect([490006, 411001, 300501].map((id) => countOf(ann.player, id))).toEqual([5, 1, 1]);
  expect(await unbind(1, hero)).toBe('2.153 1');
  expect(await unbind(1, 1)).toBe('2.153 4');
});

/**
 * The operation is 0 to strengthen, 1 to break through and 2 to reset. Returns the code, the level
 * and the template afterwards; both are 0 in some refusals.
 */
async function work(ann: TestClient, optype: number, itemonlyid: any) {
  ann.ask('3.179', { optype, itemonlyid });
  const { thecode, itemintenlev, itemnewbaseid } = await ann.hear('3.180');
  return [thecode, itemintenlev, itemnewbaseid];
}

test('equipment is strengthened, reset and broken through', async () => {
  const { ann, player } = await play();
  const sword = idOf(ann.player, 300401);
  expect(await work(ann, 0, sword)).toEqual([24, 0, 0]);
  role(player).level = 4;
  const spent = spending(player);
  expect(await work(ann, 0, sword)).toEqual([0, 1, 300401]);
  expect(await work(ann, 0, sword)).toEqual([0, 2, 300401]);
  // Breaking through changes the template but keeps level 2. The reset below lowers the level to 0
  // and keeps the new template.
  expect(await work(ann, 1, sword)).toEqual([21, 2, 300501]);
  expect(spent()).toBe('1_202000|206087_5|300401_1|430031_52');
  expect(await work(ann, 1, sword)).toEqual([15, 0, 0]);
  expect(await work(ann, 2, sword)).toEqual([22, 0, 300501]);
  expect(countOf(ann.player, 430031)).toBe(350);
  expect(await work(ann, 2, sword)).toEqual([7, 0, 0]);
  expect(await work(ann, 0, 99)).toEqual([3, 0, 0]);
});

test('all equipment of a hero is strengthened together, or the reason against it is returned', async () => {
  const { ann, player } = await play();
  const { cardonlyid } = heroes(player).all[0]!;
  const strengthenAll = async (parm1: number) => {
    ann.ask('2.7', { thequerytype: QueryType.QT_ONEKEY_INTEN, parm1 });
    return (await ann.hear('3.201')).thecode;
  };
  expect(await strengthenAll(99)).toBe(3);
  expect(await strengthenAll(cardonlyid)).toBe(2);
  ann.ask('3.6', { i64WearId: idOf(player, 300401), cardonlyid });
  // Equipment alone isn't enough at the starting role level. After the level is raised, the first
  // request succeeds and the second finds nothing more to gain.
  expect(await strengthenAll(cardonlyid)).toBe(5);
  role(player).level = 4;
  expect([await strengthenAll(cardonlyid), await strengthenAll(cardonlyid)]).toEqual([0, 5]);
});

test('ornaments are worn one per slot, and dismantling returns everything invested', async () => {
  const { server, ann, player } = await play();
  const { itms } = ann.told('3.158');
  const strengthened = itms.find(({ MaxIntenLv }) => MaxIntenLv === 3)!;
  const plain = itms.find(
    ({ baseid, MaxIntenLv }) => baseid === strengthened.baseid + 1 && !MaxIntenLv,
  )!;
  ann.ask('3.168', { optype: 6, fjitms: [strengthened.onlyid, plain.onlyid] });
  const { infos } = await ann.hear('28.43');
  expect(infos).toEqual([{ itemid: 430033, itemcount: 5 + 7 + 2 }]);
  ann.ask('3.168', { optype: 6, fjitms: [plain.onlyid] });
  // This answers the first dismantling, whose reply is still unread. The next one answers the
  // repeated request, refused because the piece is gone.
  expect((await ann.hear('3.169')).thecode).toBe(0);
  expect((await ann.hear('3.169')).thecode).toBe(14);

  const wear = (optype: number, ...ids: number[]) =>
    ann.codeOf('3.165', {
      optype,
      cardonlyid: 1,
      itms: ids.map((itemid) => ({ itemid })),
    });
  const [first, second, , , samePlace] = itms.slice(4).map(({ onlyid }) => onlyid) as number[];
  // The slots unlock with the sixth star.
  expect(await wear(0, first, second)).toBe(8);
  server.world.run(() => void heroOf(player, 1)!.cardid++);
  // Both ornaments need the same slot, so they can't be put on in one request. Worn one after the
  // other, the later replaces the earlier, which then can't be taken off.
  expect(await wear(0, first, samePlace)).toBe(7);
  expect(await wear(0, first, second)).toBe(0);
  expect(await wear(0, samePlace)).toBe(0);
  expect(await wear(1, first)).toBe(4);
  expect(await wear(1, samePlace)).toBe(0);
});
