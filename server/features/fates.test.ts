/*
 * Plays through wearing, feeding and fusing fates by sending requests as a client and reading the
 * answer codes. Each test calls begin for a server and a player with one hero, then puts fates
 * straight into the bag and passes their onlyId to the requests. Steps within a test build on each
 * other: refused requests come first, and the later ones need the same fates to be still there.
 */
import { expect, test } from 'vitest';
import { FateCode, fateRow } from '#logic/entity/fates';
import { strengthOf } from '#logic/entity/heroStrength';
import { spending } from '../../tests/spending';
import { role } from '../core/accounts';
import { countOf, give } from '../goods';
import { addHero, heroOf } from '../player/heroes';
import { enter, start } from '../testClient';
import { addFates, fates } from './fateBag';

/** With nine stars, this hero has six places, the last one for fairy arts. */
const MAGE = 100509;
const ATTACK = 370001;
const OTHER_ATTACK = 370002;
const LIFE = 370008;
const FAIRY = 370031;
const FOOD = 370051;
const PEARLS = 600000;

async function begin(level = 60) {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const { cardonlyid } = server.world.run(() => {
    role(player).level = level;
    return addHero(player, MAGE);
  });
  // Without grown, undefined is passed on, so the default of addFates applies: level 1 and no
  // experience.
  const add = (id: number, grown?: { level: number; expVal: number }) =>
    server.world.run(() => addFates(player, id, 1, grown).onlyId);
  // The body is spread last, so a test can replace the hero's id, as the feeding test does with 0
  // to reach the bag.
  const ask = (code: '3.70' | '3.71' | '3.72', body: object) =>
    ann.codeOf(code, { cardonlyid, ...body });
  const hero = () => heroOf(player, cardonlyid)!;
  return { server, ann, player, add, ask, hero };
}

test('heroes wear compatible fates, each in its place, and grow stronger', async () => {
  const { player, add, ask, hero } = await begin();
  const wear = (item64Id: number, pos: number) => ask('3.70', { item64Id, pos });
  const attack = () => strengthOf({ hero: hero() }).find(({ type }) => type === 2)!.value;
  const before = attack();
  const first = add(ATTACK);
  const second = add(OTHER_ATTACK);
  const fairy = add(FAIRY);
  expect([await wear(first, 4), await wear(fairy, 0), await wear(first, 6)]).toEqual([
    FateCode.WRONG_PLACE,
    FateCode.WRONG_PLACE,
    FateCode.TOO_FEW_STARS,
  ]);
  // The handler calls fromBag before it checks the place, so this success also shows that the two
  // refusals above left the fate available.
  expect(await wear(first, 0)).toBe(0);
  expect(attack()).toBe(before + fateRow(ATTACK)!.attr[0]!.second);
  expect(await wear(second, 1)).toBe(FateCode.SAME_TYPE);
  // The second fate was refused in place 1 beside one of its type, but may take place 0, where it
  // replaces that very fate. The first one then returns to the bag with its onlyId unchanged.
  expect([await wear(second, 0), await wear(fairy, 4)]).toEqual([0, 0]);
  expect(fates(player).bag.some(({ onlyId }) => onlyId === first)).toBe(true);
  expect(await ask('3.71', { fateonlyid: second })).toBe(0);
  expect(hero().fates!.map(({ baseId }) => baseId)).toEqual([FAIRY]);
});

test('a fate consumes others until a breakthrough is due, which costs goods', async () => {
  const { server, player, add, ask } = await begin();
  const target = add(ATTACK);
  const eat = (...fItem64Ids: number[]) =>
    ask('3.72', { tItem64Id: target, fItem64Ids, cardonlyid: 0 });
  const now = () => fates(player).bag.find(({ onlyId }) => onlyId === target)!;
  const due = fateRow(ATTACK, 4)!.upExp;
  // In turn: the target is among its own food, nothing is fed while no breakthrough is due, and
  // the food doesn't exist.
  expect([await eat(target), await eat(), await eat(9999)]).toEqual([11, 3, 2]);
  // Starting from 0, the target gains due + 25 from both fates, yet stops at level 3 until the
  // breakthrough is paid for.
  expect(await eat(add(FOOD), add(LIFE, { level: 3, expVal: due }))).toBe(0);
  expect(now()).toMatchObject({ level: 3, expVal: due + 25 });

  server.world.run(() => give(player, '1_1000000'));
  const had = countOf(player, PEARLS);
  // Can be checked only if the player began without pearls.
  if (!had) expect(await eat()).toBe(FateCode.TOO_EXPENSIVE);
  server.world.run(() => give(player, [[PEARLS, 5]]));
  const spent = spending(player);
  expect([await eat(), now().level]).toEqual([0, 4]);
  expect(spent()).toBe('1_160000|600000_2');
});

test('fusing two grown fates keeps their experience', async () => {
  const { server, ann, player, add } = await begin();
  server.world.switches.ahead = 5 * 86400;
  server.world.run(() => give(player, [[PEARLS, 8]]));
  const grown = (id: number) => add(id, { level: 10, expVal: fateRow(id, 10)!.upExp });
  // The answer arrives under a code of its own, so it is awaited separately.
  const fuse = async (fate1onlyid: number, fate2onlyid: number) => {
    ann.ask('3.171', { index: 1, fate1onlyid, fate2onlyid });
    return ann.hear('3.172');
  };
  const [common, rare] = [grown(370012), grown(370016)];
  // The fresh 370016 fits the recipe but has level 1. Next, one fate given twice doesn't count as
  // two.
  expect((await fuse(common, add(370016))).thecode).toBe(5);
  expect((await fuse(common, common)).thecode).toBe(1);
  const spent = spending(player);
  expect(await fuse(common, rare)).toMatchObject({
    thecode: 0,
    newfate: { baseId: 370041, level: 10 },
  });
  expect(spent()).toBe('600000_8');
});
