/*
 * Plays a client against a test server to check how line-ups are saved, emptied and valued, and
 * how expedition companies relate to them. Requests such as '7.2' for line-ups and '7.4' for
 * companies go through the client, while duties, loans and wounds are set directly inside
 * `world.run`. The outcome is read from messages sent to the client or with helpers such as
 * `placedIn` and `fightersIn`. The tests build on the starting line-up of heroes 1 to 5, and many
 * use hero 9 as an own hero outside it.
 */
import { expect, test, vi } from 'vitest';
import { CardFormatDefine } from '#enmu/card';
import type { Given, pbSetFormation } from '#netData';
import { MINUTE } from '#utils/seconds';
import { ofPlayer } from '../feature';
import { giveTitle } from '../features/looks';
import { give } from '../goods';
import { enter, fetchFrom, start, type TestClient } from '../testClient';
import { fightersIn, hire, hiredIn, noteWounds, renewCompany, revive } from './companies';
import { type Hero, heroOf, templateOf } from './heroes';
import { lentHeroes } from './lentHeroes';
import { moveLineUp, placedIn, powersOf } from './lineUps';

/** Strengthens all heroes. */
const TITLE = 103;
/**
 * Counts among companies, not line-ups: line-up type 1 of '7.2' is stored separately from the
 * company with this number.
 */
const EXPEDITION = 1;

/** Heroes by place: "1@3 2@0" is hero 1 in place 3 and hero 2 in place 0. */
const units = (text: string) =>
  text
    .split(' ')
    .filter(Boolean)
    .map((unit) => unit.split('@').map(Number))
    .map(([cardonlyid = 0, postype = 0]) => ({ cardonlyid, postype }));

/**
 * Returns the code instead of checking it, so that callers can also expect refusals. `more` is
 * spread last and can therefore override the formation, as in the cases with `zhenxingindex: 2`.
 */
async function save(ann: TestClient, heroes: string, more: Given<pbSetFormation> = {}) {
  ann.ask('7.2', { cardids: units(heroes), zhenxingindex: 1, ...more });
  const { maincmd, subcmd, code } = await ann.hear('2.6');
  expect([maincmd, subcmd]).toEqual([7, 3]);
  return code;
}

test('power is recomputed only when something it depends on has changed', async () => {
  const { player } = await enter(await start({ switches: { gifts: false } }), 'Ann');
  // The spy still calls the real method. It notices a recomputation because `attrsOf` goes through
  // `features.grown` for every hero whose power is computed.
  const { world } = player;
  const grown = vi.spyOn(world.features, 'grown');
  const power = powersOf(player)[0]!;
  world.run(() => give(player, '1_500'));
  expect(grown).not.toHaveBeenCalled();
  world.run(() => giveTitle(player, TITLE, world.now + 2 * MINUTE));
  const titled = powersOf(player)[0]!;
  expect(titled).toBeGreaterThan(power);

  // Three minutes outlast both the title, which ends after two, and the minute for which computed
  // powers count as fresh. The expiry itself changes no record, so the gift below is needed to
  // trigger `changed`, and with it `refreshPowers`.
  world.switches.ahead += 3 * MINUTE;
  world.run(() => give(player, '1_500'));
  expect(powersOf(player)[0]).toBe(power);
});

test('only valid line-ups are saved', async () => {
  const server = await start();
  await fetchFrom(server, '/test/gifts', { account: 'Ann', heroes: '105705' });
  const ann = await enter(server, 'Ann');
  const [first] = ann.told('7.1').teams;
  // The server assigns the ids of new heroes, so this one is looked up by his template.
  const assist = ann.told('3.45').cards.find(({ cardid }) => cardid === 105705)!.cardonlyid;
  // `firstLineUp` pairs the first heroes with the places of formation 1 in their order: 3, 0, 4,
  // 5, 6.
  expect(first.infos).toMatchObject(units('1@3 2@0 3@4 4@5 5@6'));

  // These codes depend on the order of the checks in `check`, since the first that fails decides.
  // For example, "1@3 1@0" finds two heroes and so passes NO_SUCH_HERO (5), then fails as TWICE
  // (4). "2@3" of type 9 would do without the leader, but `syncother` makes it a line-up for other
  // types too, which needs him.
  const refused: [heroes: string, code: number, more?: Given<pbSetFormation>][] = [
    ['1@3', 1, { ftype: 15 }],
    ['', 2],
    ['1@3 2@0 3@4 4@5 5@6 6@7', 2],
    ['1@3 1@0', 4],
    ['1@3 99@0', 5],
    ['1@3 2@3', 8],
    ['1@3 2@1', 8],
    ['1@3', 17, { zhenxingindex: 99 }],
    ['1@4', 17, { zhenxingindex: 2 }],
    ['2@3', 24],
    ['2@3', 24, { ftype: 9, syncother: true }],
    [`1@3 ${assist}@0`, 3],
    ['1@3', 3, { afinfos: [{ cardonlyid: 2 }] }],
    ['1@3', 3, { afinfos: [{ cardonlyid: assist, afpostype: 3 }] }],
    ['1@3', 9, { godweaponindex: 40001 }],
  ];
  for (const [heroes, code, more] of refused) {
    expect(await save(ann, heroes, more), `${heroes} ${JSON.stringify(more)}`).toBe(code);
  }
  // Code 19 instead of 0 tells the client that the line-up was saved for the other types as well.
  expect(await save(ann, '1@3 9@0', { syncother: true })).toBe(19);
  const more = { afinfos: [{ cardonlyid: assist, afpostype: 1 }], godweaponindex: 10001 };
  expect(await save(ann, '1@3 9@0', { ftype: 2, ...more })).toBe(0);
  // A new login sends the complete line-ups again, as they were stored.
  const { teams } = (await enter(server, 'Ann')).told('7.1');
  // The ascension and town line-ups are independent.
  const sizes = Array(15).fill(2).fill(0, 3, 4).fill(0, 10, 13);
  // Two heroes stand in every type except 3 and 10 to 12, which `syncother` skips and which are
  // still empty.
  expect(teams.map(({ infos }) => infos.length)).toEqual(sizes);
  expect(teams[2]).toMatchObject({ afinfos: more.afinfos, godweapon: 10001 });
});

test('modes entered with the main line-up follow it until the player arranges another one there', async () => {
  const { CardFormatDefine_PVP_DEFENSE: DEFENCE, CardFormatDefine_ClanFight: WAR } =
    CardFormatDefine;
  const ann = await enter(await start(), 'Ann');
  const sizes = () => [DEFENCE, WAR].map((kind) => placedIn(ann.player, kind).length);
  // The same heroes and places as in the main line-up, but in reverse order. `isSame` sorts them
  // before comparing, so WAR is marked as following the main line-up. DEFENCE isn't among the
  // modes entered by saving, so the same request makes it independent.
  for (const ftype of [DEFENCE, WAR]) await save(ann, '5@6 4@5 3@4 2@0 1@3', { ftype });
  await save(ann, '1@3 2@0');
  expect(sizes()).toEqual([5, 2]);
  // Three heroes differ from the two in the main line-up, which ends the following. That is why
  // WAR keeps 3 when the main one shrinks to 1.
  await save(ann, '1@3 2@0 3@4', { ftype: WAR });
  await save(ann, '1@3');
  expect(sizes()).toEqual([5, 3]);
});

test('a hero can be removed from all line-ups, except the leader and the last one of a required line-up', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  await save(ann, '1@3 9@0', { ftype: 2 });
  await save(ann, '8@3', { ftype: 9 });
  // He guards a town.
  server.world.run(() => moveLineUp(ann.player, 9, 10));
  // `moveLineUp` has emptied type 9, so hero 6 is now alone there, as hero 7 is in type 3 and hero
  // 8 in type 10.
  await save(ann, '6@3', { ftype: 9 });
  await save(ann, '7@4', { ftype: 3 });
  const codes: number[] = [];
  // Hero 9 leaves type 2, and the second request finds him in no line-up (3). Hero 8 is the last
  // guard of his town (1), and hero 1 is the leader (4). Heroes 6 and 7 may go although they are
  // alone, because their types may become empty.
  for (const cardonlyid of [9, 9, 8, 1, 6, 7]) {
    ann.ask('7.8', { cardonlyid });
    codes.push((await ann.hear('2.6')).code);
  }
  expect(codes).toEqual([0, 3, 1, 4, 0, 0]);
  const again = await enter(server, 'Ann');
  expect(again.told('7.1').teams[2]!.infos).toMatchObject(units('1@3'));
});

test('a hero with a new duty leaves all line-ups, and the player is informed', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const setinfos = [1, 9].map((cardonlyid, at) => ({ cardonlyid, cardpos: [3, 0][at]! }));
  expect(await save(ann, '1@3 9@0', { syncother: true })).toBe(19);
  expect(await ann.codeOf('7.4', { formationtype: EXPEDITION, setinfos })).toBe(0);
  // Drops earlier messages, so that the one expected below must come from the new duty.
  ann.inbox = [];
  // The duty is written straight to the hero, without any request. The `changed` callback has to
  // notice it and remove him from line-ups and company alike.
  server.world.run(() => {
    heroOf(player, 9)!.gloryhallpos = { itemid: 1, itemcount: 1 };
  });
  expect((await ann.hear('26.5')).szBuf).toContain(templateOf(heroOf(player, 9)!).name);
  const idsIn = (placed: readonly { hero: Hero }[]) => placed.map(({ hero }) => hero.cardonlyid);
  for (const kind of [0, 1, 2]) expect(idsIn(placedIn(player, kind))).toEqual([1]);
  expect(fightersIn(player, EXPEDITION)).toEqual([1]);
});

/** A duty that the feature stores itself. */
const pilgrims = ofPlayer('pilgrims', { heroes: [] as number[] });

test('duties stored by any feature are respected by line-ups', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { features } = server.world;
  // Keeps the original method before the spy replaces it. It is called with `features` as `this`,
  // which it would otherwise lose.
  const { dutiesOf } = features;
  vi.spyOn(features, 'dutiesOf').mockImplementation((player, id) =>
    pilgrims(player).heroes.includes(id) ? ['enshrined'] : dutiesOf.call(features, player, id),
  );
  const setinfos = [1, 9].map((cardonlyid, at) => ({ cardonlyid, cardpos: [3, 0][at]! }));
  await ann.codeOf('7.4', { formationtype: EXPEDITION, setinfos });
  // Hero 2 is in the main line-up and hero 9 only in the expedition, so one change tests both.
  server.world.run(() => pilgrims(ann.player).heroes.push(2, 9));
  expect(placedIn(ann.player, 0).map(({ hero }) => hero.cardonlyid)).toEqual([1, 3, 4, 5]);
  expect(fightersIn(ann.player, EXPEDITION)).toEqual([1]);
});

test("hired and lent heroes with the same id aren't confused", async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const bob = await enter(server, 'Bob');
  // The lent hero and Bob's hero both have the id 9. The request must therefore name the hired one
  // by the id from `hiredIn`.
  server.world.run(() => {
    const own = { id: 9, trial: 1, until: server.world.now + 1000, standsFor: 2, isActive: true };
    lentHeroes(ann.player).all.push(own);
    hire(ann.player, EXPEDITION, heroOf(bob.player, 9)!, bob.player);
  });
  const [hired] = hiredIn(ann.player, EXPEDITION);
  const places = [3, 0, 4];
  const setinfos = [1, 2, hired!.id].map((cardonlyid, i) => ({
    cardonlyid,
    cardpos: places[i]!,
  }));
  expect(await ann.codeOf('7.4', { formationtype: EXPEDITION, setinfos })).toBe(0);

  // His place isn't left empty when he leaves.
  server.world.run(() => renewCompany(ann.player, EXPEDITION));
  // All five of the main line-up fight again, not just the two own heroes who were arranged beside
  // the hired one.
  expect(fightersIn(ann.player, EXPEDITION)).toEqual([1, 2, 3, 4, 5]);
});

/** The record as it is stored. */
const companies = { name: 'companies', start: {} as Record<number, object> };
/** Places of heroes in these line-ups. Hired ones, "H" below, take that of hero 2. */
const placeOf: Record<number, number> = { 1: 3, 2: 0, 3: 4, 4: 5, 5: 6, 8: 4, 9: 6 };

/** "arrange" saves the line-up of the expedition, and "next" begins a new one. */
test.each([
  ['main line-up, also after it was saved there', 'arrange 1 2 3 4 5, main 1 9, next', '1 9'],
  [
    'main line-up after what was left of it has fought on',
    'kill 2 3, arrange 1 4 5, main 1 9',
    '1 9',
  ],
  ['heroes whom the player has arranged', 'arrange 1 2 9, main 1 3, next', '1 2 9'],
  ['heroes whom he has arranged after a scratch', 'wound 2, arrange 1 2 9, next', '1 2 9'],
  ['usual heroes after others fought for the fallen', 'kill 2, arrange 1 3 9, next', '1 2 3 4 5'],
  [
    'usual heroes, if not all of them came back after a revival',
    'kill 2 3, arrange 1 4 5 8, revive, arrange 1 2 4 5 8, next',
    '1 2 3 4 5',
  ],
  [
    'heroes whom he has arranged after all came back',
    'kill 2, arrange 1 3, revive, arrange 1 2 3 4 5, arrange 1 9, next',
    '1 9',
  ],
  ['main line-up after a hero was hired', 'arrange 1 H 3 4 5, main 1 9, next', '1 9'],
  [
    'hero whom a hired one has replaced, and others later',
    'arrange 1 2 9, arrange 1 H 9, arrange 1 3 9, arrange 1 4 9, next',
    '1 2 9',
  ],
  ['main line-up if an older version has stored a copy', 'old 1 H 3 4 5, next, main 1 9', '1 9'],
  ['main line-up if an older version has stored others', 'kill 2, old 1 3 9, next', '1 2 3 4 5'],
  [
    'main line-up if an older version has stored heroes without the leader',
    'old 3 9, next',
    '1 2 3 4 5',
  ],
  ['heroes whom he has arranged in an older version', 'old 1 H 9, next', '1 2 9'],
  [
    'heroes whom he has arranged since the older version',
    'old 1 H 3 4 5, arrange 1 3 4, next',
    '1 3 4',
  ],
  ['others after a replaced hero has left', 'arrange 1 2 9, arrange 1 H 9, leave 2, next', '1 9'],
])('an expedition has the %s', async (_, steps, expected) => {
  const server = await start();
  const { world } = server;
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  // Hired without another player as the owner. Hero 8 also remains Ann's own, so steps can use "8"
  // and "H" for different fighters.
  world.run(() => hire(player, EXPEDITION, heroOf(player, 8)!));
  const wound = (ids: number[], life: number) =>
    world.run(() => noteWounds(player, EXPEDITION, ids, Array(ids.length).fill(life)));
  const actions: Record<string, (ids: number[]) => unknown> = {
    async arrange(ids) {
      // The id of a hired hero isn't in `placeOf`, so he gets place 0 from hero 2. The two can't
      // be arranged together, as places must differ.
      const setinfos = ids.map((id) => ({ cardonlyid: id, cardpos: placeOf[id] ?? placeOf[2]! }));
      expect(await ann.codeOf('7.4', { formationtype: EXPEDITION, setinfos })).toBe(0);
      expect(fightersIn(player, EXPEDITION)).toEqual(ids);
    },
    main: (ids) => save(ann, ids.map((id) => `${id}@${placeOf[id]}`).join(' ')),
    wound: (ids) => wound(ids, 0.5),
    kill: (ids) => wound(ids, 0),
    revive: () => world.run(() => revive(player, EXPEDITION)),
    leave: ([cardonlyid]) => ann.codeOf('7.8', { cardonlyid: cardonlyid! }),
    next: () => world.run(() => renewCompany(player, EXPEDITION)),
    // Overwrites the stored company directly, as if it had been saved without a list of relieved
    // heroes. The company must already exist, since `Object.assign` throws on undefined.
    old: (ids) =>
      world.run(() => {
        const placed = ids.map((id) => ({ id, place: placeOf[id] ?? placeOf[2]! }));
        const { [EXPEDITION]: company } = player.records.get(companies);
        Object.assign(company!, { placed, relieved: [] });
      }),
  };
  // "H" is resolved when its step runs, from whoever is hired at that time.
  const idOf = (word: string) => (word === 'H' ? hiredIn(player, EXPEDITION)[0]!.id : Number(word));
  for (const step of steps.split(', ')) {
    const [action, ...words] = step.split(' ');
    // Steps must finish one after the other, as each builds on the state left by the last. "kill
    // 2, arrange 1 3 9, next" calls `kill([2])`, then `arrange([1, 3, 9])`, then `next([])`.
    await actions[action!]!(words.map(idOf));
  }
  expect(fightersIn(player, EXPEDITION).join(' ')).toBe(expected);
});

test('heroes in line-ups gain levels with the player, which raises the power', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const [before] = ann.told('2.60').scores;
  await fetchFrom(server, '/test/gifts', { level: 5 });
  const { changetype, changes } = await ann.hear('2.10');
  // Only the five heroes in the line-up are reported: `train` raises them to the player's level,
  // here 5.
  expect([changetype, changes.map(({ itemid }) => itemid)]).toEqual([1, [1, 2, 3, 4, 5]]);
  expect(changes[0]!.itemcount).toBe(5);
  expect((await ann.hear('2.60')).scores[0]).toBeGreaterThan(before);
  // Formation 2 was refused with code 17 for a new player. `placesOf` returns its places once the
  // player's level reaches that of its row.
  expect(await save(ann, '1@4', { zhenxingindex: 2 })).toBe(0);
});

test('equipment counts towards the power of a line-up', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const [before] = ann.told('2.60').scores;
  const { items } = ann.told('3.3');
  const sword = items.find(({ dwBaseID }) => dwBaseID === 300301)!.i64ItemID;
  ann.ask('3.6', { i64WearId: sword, cardonlyid: 1 });
  expect((await ann.hear('2.60')).scores[0]).toBeGreaterThan(before + 100);
  ann.ask('3.7', { itemid: sword, cardonlyid: 1 });
  // Exactly the old value, so nothing of the sword's bonus remains after it is taken off.
  expect((await ann.hear('2.60')).scores[0]).toBe(before);
});
