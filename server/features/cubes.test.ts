/*
 * Checks the cube requests against a real server, once for wearing and once for growth and
 * refunds. Both tests get their player from owner, which opens the feature by level and fills an
 * emptied bag with known goods. Requests go out as query "2.7", whose number picks the action, and
 * the tests compare result codes, the order of the bag and item counts.
 */
import { expect, test } from 'vitest';
import { spending } from '../../tests/spending';
import { role } from '../core/accounts';
import { countOf, give } from '../goods';
import { addHero, heroOf, takeHeroes } from '../player/heroes';
import { powerOf } from '../player/lineUps';
import { enter, start } from '../testClient';
import { cubes } from './cubeBag';

const SPLINTERS = 480032;
const STAND_IN = 101407;
const EIGHT_STARS = 100108;

async function owner(goods: string) {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { world } = server;
  const { player } = ann;
  const hero = world.run(() => {
    role(player).level = 60;
    // Cubes the player already has would shift the positions that the tests destructure from
    // ids().
    cubes(player).bag = [];
    give(player, goods);
    addHero(player, EIGHT_STARS);
    return addHero(player, 100505);
  });
  const ask = (thequerytype: number, more: object) => ann.codeOf('2.7', { thequerytype, ...more });
  const ids = () => cubes(player).bag.map(({ oid }) => oid);
  return { world, player, ask, ids, hero: () => heroOf(player, hero.cardonlyid)! };
}

test('a hero wears two cubes, which add power and return to the bag when the hero leaves', async () => {
  const { world, player, ask, ids, hero } = await owner('380001_3');
  const [first, second, third] = ids();
  const { cardonlyid: parm1 } = hero();
  const plain = powerOf(player, hero());

  expect(await ask(11, { parm1, parm2: first, parm3: 1 })).toBe(0);
  expect(powerOf(player, hero())).toBeGreaterThan(plain);
  expect(await ask(11, { parm1, parm2: second, parm3: 1 })).toBe(8);
  // Places count from 0, so 2 is already outside. The next line puts the second cube on place 0,
  // beside the first.
  expect(await ask(11, { parm1, parm2: second, parm3: 2 })).toBe(20);
  expect(await ask(11, { parm1, parm2: second, parm3: 0 })).toBe(0);
  // A cube taken off goes to the end of the bag, hence third before second.
  expect([await ask(12, { parm1, parm2: second }), ids()]).toEqual([0, [third, second]]);

  world.run(() => takeHeroes(player, [parm1]));
  expect(ids()).toEqual([third, second, first]);
});

test('cubes level up to the limit of their order, consume others for the next one, and are refunded in full', async () => {
  const { player, ask, ids } = await owner(
    `380001_3|380004_1|${SPLINTERS}_400|${STAND_IN}_2|1_1000000`,
  );
  const [cube, food, spare, better] = ids() as [number, number, number, number];
  const own = () => cubes(player).bag.find(({ oid }) => oid === cube)!;
  const had = countOf(player, SPLINTERS);
  const blocks = countOf(player, STAND_IN);
  const raise = (repparm1: number[], parm4 = 0) =>
    ask(7, { parm2: cube, repparm1, parm4, ...(parm4 && { parm3: STAND_IN }) });

  const spent = spending(player);
  for (let level = 0; level < 10; level++) expect(await ask(8, { parm2: cube })).toBe(0);
  // Ten levels are the limit of the first order, so the eleventh attempt asks for a higher order.
  expect(await ask(8, { parm2: cube })).toBe(19);
  expect([await raise([]), await raise([better]), await raise([cube])]).toEqual([17, 15, 18]);
  // One cube is needed and two are offered. The server has already taken both out when it refuses,
  // so the unchanged bag shows that a refused request is undone.
  expect([await raise([food, spare]), ids()]).toEqual([20, [cube, food, spare, better]]);
  expect([await raise([food]), own().orderlv]).toEqual([0, 2]);
  expect([await raise([spare], 1), own().orderlv]).toEqual([0, 3]);
  expect(await raise([])).toBe(6);
  expect(spent()).toBe('1_240000|101407_1|480032_105');

  expect([await ask(9, { parm1: cube }), await ask(9, { parm1: cube })]).toEqual([0, 10]);
  expect(own()).toMatchObject({ lev: 0, orderlv: 1 });
  expect([countOf(player, SPLINTERS), countOf(player, STAND_IN)]).toEqual([had, blocks - 1 + 3]);

  expect(await ask(10, { repparm1: [better, better] })).toBe(18);
  expect([await ask(10, { repparm1: [better] }), ids()]).toEqual([0, [cube]]);
  // The dismantled cube was never levelled, so these 24 splinters are its base value.
  expect(countOf(player, SPLINTERS)).toBe(had + 24);
});
