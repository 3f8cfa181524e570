/*
 * Tests composing, recasting and wearing amulets through the client's messages. `begin` gives a
 * player of level 60 the named amulets, materials for the costs and one hero. The tests then
 * compare answer codes, the bag and what was spent. Refused requests run on the same amulets as
 * the later successful ones, which shows that a refusal leaves them usable.
 */
import { expect, test } from 'vitest';
import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { amuletRow, choicesOf, POINTS, Recast } from '#logic/entity/amulets';
import { spending } from '../../tests/spending';
import { role } from '../core/accounts';
import { Deed, timesDone } from '../deeds';
import { give } from '../goods';
import { addHero, heroOf, takeHeroes } from '../player/heroes';
import { wealth } from '../player/wealth';
import { enter, start } from '../testClient';
import { amulets } from './amuletBag';

const [PURPLE, ORANGE, ASH] = [390001, 390320, 390002];
const FIVE_STARS = 100105;

async function begin(goods: string) {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const hero = server.world.run(() => {
    role(player).level = 60;
    // Emptied, so that `bag()[0]` and the counts depend only on the goods of the test.
    amulets(player).bag = [];
    // Amulets enter through `addAmulet` once per piece, so a count of 6 makes six entries with ids
    // of their own.
    give(player, `${goods}|1_10000000|390051_500|390052_3|390053_3`);
    return Object.assign(addHero(player, FIVE_STARS), { lev: 60 }).cardonlyid;
  });
  const bag = () => amulets(player).bag;
  const idsOf = (id: number) =>
    bag().flatMap(({ baseid, onlyid }) => (baseid === id ? onlyid : []));
  return { server, ann, player, hero, bag, idsOf };
}

test('five amulets of one quality always make a better one; refused ones stay in the bag', async () => {
  const { ann, player, idsOf, bag } = await begin(`${PURPLE}_6|${ORANGE}_1|${ASH}_2`);
  const ids = idsOf(PURPLE);
  const compose = (chosen: number[]) => ann.codeOf('3.83', { amulets: chosen });
  const points = wealth(player)[Value.VCT_AMULETPOINT];
  // Refused in turn: the same amulet twice (2), an unknown id (1), mixed qualities (4) and too few
  // (3).
  expect(await compose([ids[0]!, ids[0]!])).toBe(2);
  expect(await compose([ids[0]!, 99999])).toBe(1);
  expect(await compose([ids[0]!, idsOf(ORANGE)[0]!])).toBe(4);
  expect(await compose(ids.slice(0, 1))).toBe(3);
  expect(await compose(idsOf(ASH))).toBe(3);
  expect(idsOf(PURPLE)).toEqual(ids);

  const spent = spending(player);
  expect(await compose(ids.slice(0, 5))).toBe(0);
  expect(spent()).toBe('1_75000');
  expect(idsOf(PURPLE)).toEqual(ids.slice(5));
  // One is the orange amulet from the start, the other the new one.
  expect(bag().filter(({ baseid }) => amuletRow(baseid)!.quality === 3)).toHaveLength(2);
  expect(wealth(player)[Value.VCT_AMULETPOINT]).toBe(points + 5 * POINTS);
});

test('a recast result waits until it is kept, and refused requests cost nothing', async () => {
  const { ann, player, bag, idsOf } = await begin(`${ORANGE}_1`);
  const amuletonlyid = idsOf(ORANGE)[0]!;
  const recast = async (optype: number, more = {}) => {
    ann.ask('3.87', { optype, amuletonlyid, inbag: true, ...more });
    return (await ann.hear('3.88')).thecode;
  };
  const sets = () => bag()[0]!.dattrs;
  const [first] = structuredClone(sets());
  const spent = spending(player);

  expect(await recast(Recast.keepAttrs)).toBe(5);
  // The orange row has `broke`, so a full recast is the wrong way (10).
  expect(await recast(Recast.all)).toBe(10);
  expect(await recast(Recast.attrs, { usesuperitem: true })).toBe(6);
  const kinds = choicesOf(amuletRow(ORANGE)!).map(([choice]) => choice.type);
  // The list is one type short, so the last place has no choice (8).
  expect(await recast(Recast.chosenAttrs, { customAttrIndex: kinds.slice(1) })).toBe(8);
  expect(await recast(Recast.chosenAttrs, { customAttrIndex: [1, 1, 3] })).toBe(9);
  // The first place doesn't offer type 4.
  expect(await recast(Recast.chosenAttrs, { customAttrIndex: [4, 2, 3] })).toBe(11);
  expect(await recast(Recast.chosenSkills)).toBe(13);
  // Most of these requests were refused after `pay` had begun to take goods, so this also checks
  // that those come back.
  expect(spent()).toBe('');

  expect(await recast(Recast.skills, { usesuperitem: true })).toBe(0);
  // The new skill waits in the second set; the used one must not change.
  expect(sets()[0]).toEqual(first);
  expect(await recast(Recast.chosenAttrs, { customAttrIndex: [1, 2, 3] })).toBe(0);
  expect(await recast(Recast.keepAttrs)).toBe(0);
  expect(sets()[0]!.attrs.map(({ attrtype }) => attrtype)).toEqual([1, 2, 3]);
  // The skill is still pending.
  expect([sets()[0]!.skills, sets()[1]!.skills.length]).toEqual([first.skills, 1]);
  // Only the two successful recasts were paid; keeping is free. The lucky item and the free choice
  // cost one piece each.
  expect(spent()).toBe('1_60000|390051_6|390052_1|390053_1');
});

test('a worn amulet can be fed, break through and advance, and returns to the bag when its hero leaves', async () => {
  const { server, ann, player, hero, idsOf, bag } = await begin(`${PURPLE}_3|${ASH}_60`);
  const [amuletonlyid, ...others] = idsOf(PURPLE) as [number, number, number];
  const named = { cardonlyid: hero, amuletonlyid };
  const worn = () => heroOf(player, hero)!.amulets![0]!;
  const power = () => server.world.features.grown(player, heroOf(player, hero)!);

  ann.ask('3.60', { ...named, pos: 1 });
  expect((await ann.hear('3.61')).thecode).toBe(5);
  ann.ask('3.60', { ...named, amuletonlyid: idsOf(ASH)[0]!, pos: 0 });
  expect((await ann.hear('3.61')).thecode).toBe(1);
  ann.ask('3.60', { ...named, pos: 0 });
  expect((await ann.hear('3.61')).thecode).toBe(0);
  expect([worn().onlyid, idsOf(PURPLE)]).toEqual([amuletonlyid, others]);
  expect(power().hero.amulets).toHaveLength(1);

  const spent = spending(player);
  ann.ask('3.148', named);
  expect((await ann.hear('3.149')).nRetVal).toBe(7);
  ann.ask('3.146', { ...named, resAmuletonlyid: idsOf(ASH) });
  // In this answer and those to 3.148 and 3.144, 5 means success, while 3.61 above uses 0 for it
  // and 5 for a refusal.
  expect((await ann.hear('3.147')).nRetVal).toBe(5);
  // The 60 ash amulets bring 5 points each, 300 in all, and are used up.
  expect([worn().exp, worn().lev, idsOf(ASH)]).toEqual([300, 5, []]);

  // A copy, because the comparison below needs the values from before the breakthrough.
  const [before] = structuredClone(worn().dattrs);
  ann.ask('3.148', named);
  expect((await ann.hear('3.149')).nRetVal).toBe(5);
  expect(worn().dattrs[0]!.skills[0]!.itemcount).toBe(before.skills[0]!.itemcount + 1);
  expect(worn().dattrs[0]!.attrs[0]!.attrvalue).toBeGreaterThan(before.attrs[0]!.attrvalue);

  // One amulet named twice doesn't count as two.
  ann.ask('3.144', { ...named, resAmuletonlyid: [others[0]!, others[0]!] });
  expect((await ann.hear('3.145')).nRetVal).toBe(3);
  const [advanced] = structuredClone(worn().dattrs);
  ann.ask('3.144', { ...named, resAmuletonlyid: others });
  expect((await ann.hear('3.145')).nRetVal).toBe(5);
  // Advancing changes the row but keeps the level, and uses up both other purple amulets.
  expect([worn().baseid, worn().lev, bag()]).toEqual([390311, 5, []]);
  const levelIn = ({ skills }: typeof advanced) => skills[0]!.itemcount;
  expect(levelIn(worn().dattrs[0]!)).toBeGreaterThanOrEqual(levelIn(advanced));
  expect(spent()).toBe('1_60000|390051_15');
  // 60 ash amulets and 2 purple ones make 62; wearing, breaking through and refused requests add
  // nothing.
  expect(timesDone(player, Deed.GROWTH), 'one for each that was fed').toBe(62);

  // The hero goes, but the amulet it wears must not be lost with it.
  server.world.run(() => takeHeroes(player, [hero]));
  expect(bag().map(({ onlyid, pos }) => [onlyid, pos])).toEqual([[amuletonlyid, 0]]);
});
