/*
 * Plays one client against a started server and checks the answers to saving line-ups, taking
 * heroes out of them and rising in level. Line-ups are written as short texts, which `units` turns
 * into message entries and `save` sends, returning the result code. Entering again under the same
 * name brings a new "7.1", which shows what the server has kept.
 */
import { expect, test } from 'vitest';
import type { Given, pbSetFormation } from '#netData';
import { enter, fetchFrom, start, type TestClient } from '../testClient';

/** Heroes in their places: "1@3 2@0" are hero 1 in place 3 and hero 2 in place 0. */
const units = (text: string) =>
  text
    .split(' ')
    .filter(Boolean)
    .map((unit) => unit.split('@').map(Number))
    .map(([cardonlyid = 0, postype = 0]) => ({ cardonlyid, postype }));

async function save(ann: TestClient, heroes: string, more: Given<pbSetFormation> = {}) {
  ann.ask('7.2', { cardids: units(heroes), zhenxingindex: 1, ...more });
  const { maincmd, subcmd, code } = await ann.hear('2.6');
  // The general answer "2.6" names the message that it stands for, here "7.3".
  expect([maincmd, subcmd]).toEqual([7, 3]);
  return code;
}

test('a line-up is saved only by the rules', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const [first] = ann.told('7.1').teams;
  expect(first!.infos).toMatchObject(units('1@3 2@0 3@4 4@5 5@6'));

  // Each row passes the checks that come before its own, since the server answers with the first
  // rule broken.
  const refused: [heroes: string, code: number, more?: Given<pbSetFormation>][] = [
    ['1@3', 1, { ftype: 15 }],
    ['', 2],
    ['1@3 2@0 3@4 4@5 5@6 6@7', 2],
    ['1@3 1@0', 4],
    ['1@3 99@0', 5],
    ['1@3 2@3', 8],
    ['1@3 2@1', 8],
    ['1@3', 9, { godweaponindex: 10001 }],
    ['1@3', 17, { zhenxingindex: 99 }],
    ['1@4', 17, { zhenxingindex: 2 }],
    ['2@3', 24],
    ['1@3', 3, { afinfos: [{ cardonlyid: 1 }] }],
  ];
  for (const [heroes, code, more] of refused) {
    expect(await save(ann, heroes, more), `${heroes} ${JSON.stringify(more)}`).toBe(code);
  }
  // Saved for kind 2 alone. The next save overwrites all 15 kinds, so each has two heroes at the
  // end.
  expect(await save(ann, '1@3 9@0', { ftype: 2, afinfos: [{ cardonlyid: 8 }] })).toBe(0);
  expect(await save(ann, '1@3 9@0', { syncother: true })).toBe(19);
  const again = await enter(server, 'Ann');
  expect(again.told('7.1').teams.map(({ infos }) => infos.length)).toEqual(Array(15).fill(2));
});

test('a hero leaves all line-ups, unless he is the last of one', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  await save(ann, '1@3 9@0', { ftype: 2 });
  const codes: number[] = [];
  // Hero 9 leaves, and is then in no line-up. Hero 1 has companions in kind 0 but stands alone in
  // kind 2, which is enough to refuse.
  for (const cardonlyid of [9, 9, 1]) {
    ann.ask('7.8', { cardonlyid });
    codes.push((await ann.hear('2.6')).code);
  }
  expect(codes).toEqual([0, 3, 1]);
  const again = await enter(server, 'Ann');
  expect(again.told('7.1').teams[2]!.infos).toMatchObject(units('1@3'));
});

test('heroes of line-ups rise with the player, and the line-ups become stronger', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const [before] = ann.told('2.60').scores;
  await fetchFrom(server, '/test/gifts', { level: 5 });
  const { changetype, changes } = await ann.hear('2.10');
  expect([changetype, changes.map(({ itemid }) => itemid)]).toEqual([1, [1, 2, 3, 4, 5]]);
  expect(changes[0]!.itemcount).toBe(5);
  expect((await ann.hear('2.60')).scores[0]).toBeGreaterThan(before!);
  // The same request got 17 in the first test: this shape needs a higher level than a new player
  // has.
  expect(await save(ann, '1@4', { zhenxingindex: 2 })).toBe(0);
});
