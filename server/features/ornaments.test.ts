/*
 * Plays ornament requests through a running test server and checks the answers by their numeric
 * codes. `play` starts the server and enters Ann, `make` gives her an ornament and waits until it
 * is announced, and `work` sends one request and gathers what arrives with its answer. The order
 * of requests within a test matters, because drawn results stay pending on the server until a
 * later request saves or drops them. State that is set up without a request, such as a sold ring
 * or a hero's stars, is changed directly inside `world.run`.
 */
import { expect, test } from 'vitest';
import { BourseItemType } from '#enmu/item';
import { gainAt, highestLevel, Kind, stepTo, topOf } from '#logic/entity/ornaments';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbLSEquip, pbLSOp } from '#netData';
import { Refusal } from '../feature';
import { countOf, give, take } from '../goods';
import { heroOf } from '../player/heroes';
import { enter, start, type TestClient } from '../testClient';
import { list } from './auction/stalls';
import { ornaments } from './ornamentBag';

const SAND = 430033;
const RING = 360014;

async function play() {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const make = async (id: number) => {
    server.world.run(() => give(player, [[id, 1]]));
    return (await ann.hear('3.158')).itms[0]!;
  };
  return { server, ann, player, make };
}

/** Requests some work. Returns the answer, and the ornament as it was sent before. */
async function work(ann: TestClient, lsoid: number, optype: number, more: Partial<pbLSOp> = {}) {
  // Emptied first, or the poll below would be satisfied by the answer to an earlier request.
  ann.inbox = [];
  // Values of `optype` in these tests: 0 upgrades, 1 strengthens, 2 refines, 3 saves that
  // refinement, 6 dismantles, 10 moves a level, 11 refines ten times, 12 settles those ten, 13
  // draws ten changes of values and 14 applies chosen ones.
  ann.ask('3.168', { optype, lsoid, parm: -1, ...more });
  await expect.poll(() => ann.inbox.some(({ code }) => code === '3.169')).toBe(true);
  const told = (code: string) => ann.inbox.find((one) => one.code === code)?.body as any;
  const { thecode, lackitemid, bighited } = told('3.169');
  // Stays undefined if neither message came before the answer, which the tests use to see that a
  // request changed nothing.
  const ornament: pbLSEquip | undefined = told('3.158')?.itms[0] ?? told('3.159')?.ls;
  const codes = ann.inbox.map(({ code }) => code);
  return { thecode, lackitemid, bighited, ornament, tens: told('3.202'), codes };
}

const kindsOf = (one: { exattrs: { attrtype: number }[] } | null | undefined) =>
  one!.exattrs.map(({ attrtype }) => attrtype);

test('held attributes survive refining, and a second one can be held only with practice', async () => {
  const { ann, make } = await play();
  const { onlyid: id, attr } = await make(RING);
  // Nothing has been refined yet, so there is nothing to save.
  expect((await work(ann, id, 3)).thecode).toBe(11);
  expect((await work(ann, id, 2, { parm: 0, parm1: 1 })).thecode).toBe(10);
  expect((await work(ann, id, 2, { parm: 4 })).thecode).toBe(10);
  for (let tries = 0; tries < 5; tries++) {
    const { ornament } = await work(ann, id, 2, { parm: 1 });
    // A held attribute keeps both type and value. The draw goes to `unsavexl`, while `attr`
    // remains as it was until `optype` 3 saves.
    expect(ornament!.unsavexl!.exattrs[1]).toEqual(attr!.exattrs[1]);
    expect(new Set(kindsOf(ornament!.unsavexl)).size).toBe(ornament!.unsavexl!.exattrs.length);
    expect(ornament!.attr).toEqual(attr);
  }
  // Ten pending results block the next ten, so they are dropped with `parm` -1 before the loop
  // goes on.
  for (let tries = 0; tries < 5; tries++) {
    await work(ann, id, 11);
    await work(ann, id, 12, { parm: -1 });
  }
  const { ornament } = await work(ann, id, 2, { parm: 0, parm1: 1 });
  // 5 single refinements, 5 times 10, and this one make 56. The refused requests at the start
  // don't count.
  expect(ornament!.XLCount).toBe(56);
  const kept = await work(ann, id, 3);
  expect(kept.ornament!.attr!.exattrs).toEqual(ornament!.unsavexl!.exattrs);
  expect(kept.ornament!.unsavexl).toBeNull();
});

test('ten results stay pending across logins and block the ornament', async () => {
  const { server, ann, make } = await play();
  const { onlyid: id } = await make(RING);
  const { tens, codes } = await work(ann, id, 11);
  expect(tens.tenunsavexl).toHaveLength(10);
  // The ornament has to arrive before the answer, since `work` stops waiting once it sees 3.169.
  expect(codes.indexOf('3.158')).toBeLessThan(codes.indexOf('3.169'));
  expect((await work(ann, id, 11)).thecode).toBe(30);
  // Dismantling names its ornaments in `fjitms`, not in `lsoid`, and is blocked by the same code.
  expect((await work(ann, 0, 6, { fjitms: [id] })).thecode).toBe(30);
  await ann.close();
  const again = await enter(server, 'Ann');
  expect(again.told('3.202').tenunsavexl).toEqual(tens.tenunsavexl);
  // Results are numbered from 0 to 9, so 10 is refused and the ten remain available for the next
  // request.
  expect((await work(again, id, 12, { parm: 10 })).thecode).toBe(11);
  const { ornament, tens: none } = await work(again, id, 12, { parm: 7 });
  expect(ornament!.attr!.exattrs).toEqual(tens.tenunsavexl[7].exattrs);
  expect(none.tenunsavexl).toEqual([]);
});

test('an ornament with pending results is not sold, and those of a sold one do not block others', async () => {
  const { server, ann, player, make } = await play();
  const [{ onlyid: sold }, { onlyid: id }] = [await make(RING), await make(RING)];
  for (const kind of [11, 13]) expect((await work(ann, sold, kind)).thecode).toBe(0);
  const wish = { family: BourseItemType.Type_Ls, id: sold, count: 1, price: 200, days: 1 };
  expect(() => server.world.run(() => list(player, wish))).toThrow(new Refusal({ code: 12 }));

  // Removes the ring as a sale would, but leaves its pending results behind. They must not count
  // against the other ring.
  server.world.run(() => {
    ornaments(player).bag = ornaments(player).bag.filter(({ onlyid }) => onlyid !== sold);
  });
  for (const kind of [11, 13]) expect((await work(ann, id, kind)).thecode).toBe(0);
});

test('chosen changes add up, but not beyond the maximum or on attributes drawn since', async () => {
  const { ann, make } = await play();
  const { onlyid: id, attr } = await make(RING);
  const { tens } = await work(ann, id, 13);
  const gains = tens.tenunsavejd.map((one: any) => one.baseattr.attrvalue) as number[];
  // The repeated 5 counts once: only the changes at 2 and 5 are added.
  const { ornament } = await work(ann, id, 14, { tenjdsaveselect: [2, 5, 5] });
  const sum = gains[2]! + gains[5]!;
  // Gains of 30 and 50 would make 440, which is cut to 432. A negative sum leaves 360, and if no
  // ornament is sent, the value counts as unchanged.
  expect(ornament?.attr?.baseattr?.attrvalue ?? 360).toBe(Math.max(360, Math.min(432, 360 + sum)));

  const { tens: next } = await work(ann, id, 13);
  // Refining and saving after the ten changes were drawn can replace the attributes they were
  // meant for.
  await work(ann, id, 2);
  const drawn = (await work(ann, id, 3)).ornament!.attr!.exattrs;
  const after = await work(ann, id, 14, { tenjdsaveselect: [...next.tenunsavejd.keys()] });
  const now = after.ornament?.attr?.exattrs ?? drawn;
  // Only places whose type differs from the original are compared. Where the type is the same, a
  // chosen change may still apply.
  for (const [at, one] of drawn.entries())
    if (one.attrtype !== attr!.exattrs[at]?.attrtype) expect(now[at]).toEqual(one);
});

test('a failure costs levels only without protection, which is refused without its charm', async () => {
  const { ann, make } = await play();
  const { onlyid: id } = await make(RING);
  for (const level of [1, 2, 3, 4]) {
    // This writes to the table row that the server reads too: 10000 makes the step certain, and 0
    // below makes it fail.
    stepTo(level)!.rate = 10000;
    expect((await work(ann, id, 1)).ornament!.intenlv).toBe(level);
  }
  stepTo(5)!.rate = 0;
  const guarded = await work(ann, id, 1, { IsProtect: true });
  expect([guarded.thecode, guarded.ornament]).toEqual([28, undefined]);
  const fallen = await work(ann, id, 1);
  expect(fallen.thecode).toBe(28);
  // The failure takes the ring from 4 to 3, but the highest level it has reached stays 4.
  expect(fallen.ornament).toMatchObject({ intenlv: 3, MaxIntenLv: 4 });
  expect((await work(ann, id, 1, { IsProtect: true })).thecode).toBe(20);

  // Step 4 still has a rate of 10000, so this returns the ring to level 4 and the next request
  // tries step 5 again.
  await work(ann, id, 1);
  const lucky = await work(ann, id, 1, { LuckItem: Array(6).fill(1) });
  expect(lucky.thecode).toBe(20);
});

test('an upgrade keeps level and share of the maximum, and requires stars and material', async () => {
  const { server, ann, player, make } = await play();
  const { onlyid: id } = await make(RING);
  const { ornament } = await work(ann, id, 0);
  expect(ornament).toMatchObject({ baseid: 360001, attr: { baseattr: { attrvalue: 600 } } });
  expect((await work(ann, id, 0)).thecode).toBe(5);
  // Values that are low for the new stars don't rise by themselves.
  const { tens } = await work(ann, id, 13);
  // A change is limited to three steps of 3% of the maximum, with the step rounded up. A maximum
  // of 110 gives 3.3, so 4, and a limit of 12.
  for (const { exattrs } of tens.tenunsavejd as {
    exattrs: { attrtype: number; attrvalue: number }[];
  }[])
    for (const { attrtype, attrvalue } of exattrs)
      expect(attrvalue).toBeLessThanOrEqual(Math.ceil(topOf(5, Kind.further, attrtype) * 0.03) * 3);
  const putOn = async () => {
    ann.ask('3.165', { optype: 0, cardonlyid: 1, itms: [{ itemid: id }] });
    return (await ann.hear('2.6')).code;
  };
  expect(await putOn()).toBe(8);
  // One `cardid` higher, the hero has enough stars for the same ring that was just refused with 8.
  server.world.run(() => void heroOf(player, 1)!.cardid++);
  expect(await putOn()).toBe(0);
  // The ring has left the bag by now, so this shows that worn ornaments can be refined as well.
  const { ornament: worn, codes } = await work(ann, id, 2);
  expect(worn!.onlyid).toBe(id);
  expect(codes).not.toContain('3.46');
});

test('strengthening raises every attribute that refining can draw', () => {
  const rows = CmnTable.GetLBList('xilianshuxing_cp').filter(({ xltype }) => xltype);
  const types = new Set(rows.map(({ attrtype }) => attrtype));
  // Without this, an empty selection from the table would let the loops below pass without
  // checking anything.
  expect(types.size).toBeGreaterThan(3);
  for (let level = 1; level <= highestLevel(); level++)
    for (const type of types) expect(gainAt(level, type)).toBeGreaterThan(0);
});

test('a level moves to another ornament, unless that one has reached a higher one', async () => {
  const { ann } = await play();
  const { itms } = ann.told('3.158');
  // Relies on the levels that `newTester` gives to the first ornaments. The list from login stays
  // valid because the refused moves change nothing.
  const idAtLevel = (level: number) => itms.find(({ intenlv }) => intenlv === level)!.onlyid;
  expect((await work(ann, idAtLevel(0), 10, { parm: idAtLevel(3) })).thecode).toBe(25);
  // `lsoid` gives its level away and `parm` receives it, so 3 can't replace 8, while 8 may replace
  // 3 below.
  expect((await work(ann, idAtLevel(3), 10, { parm: idAtLevel(8) })).thecode).toBe(27);
  expect((await work(ann, idAtLevel(8), 10, { parm: idAtLevel(8) })).thecode).toBe(2);
  const { codes } = await work(ann, idAtLevel(8), 10, { parm: idAtLevel(3) });
  expect(codes).toContain('3.158');
});

test('ornaments are crafted from recipes, each with its own attributes', async () => {
  const { ann } = await play();
  ann.ask('3.155', { idx: 1, num: 1 });
  const { itms } = await ann.hear('3.158');
  expect(itms[0]).toMatchObject({ baseid: 360011, attr: { baseattr: { attrvalue: 210 } } });
  expect(itms[0]!.attr!.exattrs.length).toBeGreaterThan(1);
  ann.ask('3.155', { idx: 1, num: 3 });
  ann.ask('3.155', { idx: 9, num: 1 });
  // The 0 still answers the first crafting, of which only the 3.158 was awaited. Then come 2 for
  // lacking material and 1 for the unknown recipe.
  expect([(await ann.hear('2.6')).code, (await ann.hear('2.6')).code]).toEqual([0, 2]);
  expect((await ann.hear('2.6')).code).toBe(1);
});

test('the missing material is named', async () => {
  const { server, ann, player, make } = await play();
  const { onlyid: id } = await make(RING);
  // Leaves exactly 69, too few for ten refinements.
  server.world.run(() => take(player, [[SAND, countOf(player, SAND) - 69]], 0));
  expect(await work(ann, id, 11)).toMatchObject({ thecode: 3, lackitemid: SAND });
});
