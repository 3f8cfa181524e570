/*
 * Checks how heroes gain stars and grades, break limits and share the growth of a linked partner.
 * A test starts a server with one player, sends numbered requests through a test client, and
 * compares the answers, the goods spent and the heroes on the server. The test that walks the
 * whole star table calls the request handlers directly instead.
 */
import { expect, test } from 'vitest';
import { costsOfTask, type StarCosts, starRule } from '#logic/entity/starRules';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { Given, stHeroConvert } from '#netData';
import { spending } from '../../tests/spending';
import { role } from '../core/accounts';
import { Deed, timesDone } from '../deeds';
import { give } from '../goods';
import { addHero, heroes, heroOf } from '../player/heroes';
import { enter, start } from '../testClient';
import { feature as rise } from './rise';
import { feature as starUp } from './starUp';

async function play() {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { world } = server;
  return { ann, world, player: ann.player };
}

/** A hero of the fourth camp, its copy, another one of that camp, and one of another camp. */
const HERO = 9;
const COPY = 49;
const COMPANION = 11;
const STRANGER = 10;
/** Replaces any hero with five stars. */
const ANYBODY = 440002;

test('gaining a star takes the material and returns the previous template', async () => {
  const { ann, player } = await play();
  // Has to come before the request: `spent()` reports the difference since this call as `id_count`
  // pairs, here 5000 of item 1 and one ANYBODY.
  const spent = spending(player);
  ann.ask('3.56', { HeroOnlyId: HERO, Parm1OnlyId: [COPY], Parm2Item: [ANYBODY] });
  expect((await ann.hear('3.21')).cardonlyid).toEqual([COPY]);
  expect((await ann.hear('3.46')).cardinfo).toMatchObject({ cardonlyid: HERO, cardid: 100806 });
  expect(await ann.hear('2.6')).toMatchObject({ maincmd: 3, subcmd: 56, code: 11, parm1: 100805 });
  expect(spent()).toBe('1_5000|440002_1');
});

test('wrong material is refused, and nothing is lost', async () => {
  const { ann, player, world } = await play();
  const stranger = world.run(() => addHero(player, 190205)).cardonlyid;
  // Locks COMPANION for the case with code 21. The answer is awaited here because the loop below
  // waits for messages of the same number, 2.6.
  ann.ask('3.122', { param1: COMPANION });
  await ann.hear('2.6');
  const before = JSON.stringify(heroes(player).all);
  // Some requests break two rules and so fix the order of the checks: COMPANION is locked, yet
  // 'too many' expects 7 and 'the leader' expects 33, not 21.
  const cases: [code: number, why: string, request: Given<stHeroConvert>][] = [
    [1, 'nobody to raise', { HeroOnlyId: 999 }],
    [1, 'nobody as material', { Parm1OnlyId: [999] }],
    [3, 'no material', {}],
    [4, 'one who fights', { HeroOnlyId: 42, Parm1OnlyId: [2], Parm2Item: [441002] }],
    [7, 'too many', { Parm1OnlyId: [COPY], Parm2OnlyId: [COMPANION, 51] }],
    [8, 'one of another camp', { Parm1OnlyId: [COPY], Parm2OnlyId: [STRANGER] }],
    [8, 'an item for another star', { Parm1OnlyId: [COPY], Parm2Item: [440001] }],
    [9, 'one twice', { Parm1OnlyId: [COPY], Parm2OnlyId: [COPY] }],
    [10, 'himself', { Parm1OnlyId: [HERO], Parm2Item: [ANYBODY] }],
    [21, 'one who is locked', { Parm1OnlyId: [COPY], Parm2OnlyId: [COMPANION] }],
    [33, 'the leader', { HeroOnlyId: stranger, Parm2OnlyId: [1, COMPANION] }],
    [40, 'a hero who has no stars to gain', { HeroOnlyId: 14 }],
  ];
  for (const [code, why, request] of cases) {
    ann.ask('3.56', { HeroOnlyId: HERO, ...request });
    expect((await ann.hear('2.6')).code, why).toBe(code);
  }
  expect(JSON.stringify(heroes(player).all)).toBe(before);
});

test('every hero reaches the last star with what the tables require', async () => {
  const { player, world } = await play();
  /** Gives the player everything that a star costs, and returns the material for the request. */
  const afford = ({ cost, camp, srcCost, resCost, pool }: StarCosts) => {
    // Without a pool `any` is 0, so no such item is given and Parm3Item becomes an empty array.
    // With a pool of count 2, its first id is given twice and listed twice.
    const [any = 0] = pool?.ids ?? [];
    const goods = [...srcCost, ...resCost, ...(any ? [{ id: any, count: pool!.count }] : [])];
    give(
      player,
      goods.map(({ id, count }) => [id, count]),
    );
    return {
      Parm1OnlyId: cost.flatMap(({ id, count }) => add(id, count)),
      Parm2OnlyId: camp.flatMap((one) => add(memberOf(one), one.count)),
      Parm2Item: [],
      Parm3Item: Array<number>(any && pool!.count).fill(any),
    };
  };
  const raise = (template: number) => {
    const rule = starRule(template)!;
    const { cardonlyid } = addHero(player, template);
    // Templates with tasks are paid task by task through 3.55, with fresh material for each, and
    // the return below skips the 3.56 request for them.
    for (const taskID of rule.task) {
      const costs = costsOfTask(GetLB('gradestartask_cp').getDetail(taskID)!);
      const request = { taskID, onlyID: cardonlyid, ...afford(costs) };
      const result = rise.requests!['3.55']!(player, request);
      expect(result, `${template}, task ${taskID}`).toEqual({ code: 15, parm1: template });
    }
    if (rule.task.length) return;
    const request = { HeroOnlyId: cardonlyid, ...afford(rule) };
    const result = starUp.requests!['3.56']!(player, request);
    expect(result, String(template)).toEqual({ code: 11, parm1: template });
    expect(heroOf(player, cardonlyid)!.cardid).toBe(rule.starTpl.newID);
  };
  // Used by `afford` and `raise` above, which works because these run only inside `world.run`
  // below, after this constant and `memberOf` are set.
  const add = (id: number, count: number) =>
    Array.from({ length: count }, () => addHero(player, id).cardonlyid);
  // A camp above 100 stands for any camp, so then the star alone decides, and the first such hero
  // of the table is taken.
  const memberOf = ({ camp, star }: { camp: number; star: number }) =>
    CmnTable.GetLBList('cards_cp').find(
      (hero) => hero.star === star && (camp > 100 || hero.camp === camp),
    )!.id;

  world.run(() => {
    role(player).level = 200;
    add(100112, 5);
    for (const { id } of CmnTable.GetLBList('heroshengxing_cp')) raise(id);
  });
  const ordinary = CmnTable.GetLBList('cards_cp').filter(({ zizhi }) => zizhi < 120);
  for (const { id } of ordinary) {
    // Templates of one hero have consecutive ids, one for each star: 100805 is followed by 100806,
    // so it must have a rule. Where id + 1 is missing, there must be none.
    const isLast = !GetLB('cards_cp').find(id + 1);
    expect(!!starRule(id), String(id)).toBe(!isLast);
  }
});

test('grades follow the stars, and cost copper and pills', async () => {
  const { ann, player } = await play();
  const ask = (heroOnlyId: number) => ann.resultOf('3.32', { heroOnlyId, bQua: true });
  const spent = spending(player);
  for (let grade = 1; grade <= 5; grade++) expect((await ask(HERO)).code).toBe(1);
  expect(spent()).toBe('1_55000|480021_75');
  expect(await ask(HERO)).toMatchObject({ code: 10, parm1: 5 });
  expect((await ask(14)).code).toBe(11);
  expect(heroOf(player, HERO)!.insqua).toBe(5);
  // These answers are ignored; the loop just spends goods on three other heroes, after which the
  // request for hero 23 gets 4 instead of 1.
  for (const id of [20, 21, 22]) for (let grade = 1; grade <= 5; grade++) await ask(id);
  expect((await ask(23)).code).toBe(4);
});

test('breaking limits takes copies that have no other duty', async () => {
  const { ann, player } = await play();
  const ask = (parm1: number, cardoidlist: number[], optype = 2) =>
    ann.resultOf('3.211', { optype, parm1, cardoidlist });
  expect((await ask(HERO, [COPY])).code).toBe(3);
  expect((await ask(14, [])).code).toBe(10);
  expect((await ask(14, [14])).code).toBe(33);
  // Must be refused without consuming hero 54, since the next line needs him as material.
  expect((await ask(14, [54], 3)).code).toBe(1);
  expect(await ask(14, [54])).toMatchObject({ subcmd: 212, code: 0, parm1: 2, parm2: 14 });
  expect([heroOf(player, 14)!.nBreakLimitLv, heroOf(player, 54)]).toEqual([1, undefined]);
  expect(timesDone(player, Deed.GROWTH)).toBe(1);
});

test('the most gifted heroes share stars and grade of a partner while they are linked', async () => {
  const { ann, player } = await play();
  const [LINK, UNLINK] = [0, 1];
  const ask = (optype: number, parm2 = 0) => ann.codeOf('3.211', { optype, parm1: 14, parm2 });
  const gifted = () => heroOf(player, 14)!;
  const born = gifted().cardid;
  // The last two digits of the template are the stars, so 100805 gives 5, and a missing grade
  // counts as 0.
  const grown = (hero = gifted()) => [hero.cardid % 100, hero.insqua ?? 0];

  expect([await ask(LINK, 54), await ask(UNLINK)]).toEqual([4, 6]);
  const spentOnLink = spending(player);
  expect(await ask(LINK, HERO)).toBe(0);
  expect(spentOnLink()).toBe('2_100');
  expect(await ask(LINK, COMPANION)).toBe(5);
  // HERO is the one raised here, yet `grown()` reads hero 14: through the link his grade goes from
  // 0 to 1, and later his stars from 5 to 6.
  ann.ask('3.32', { heroOnlyId: HERO, bQua: true });
  await ann.hear('2.6');
  expect(grown()).toEqual([5, 1]);
  ann.ask('3.56', { HeroOnlyId: HERO, Parm1OnlyId: [COPY], Parm2Item: [ANYBODY] });
  await ann.hear('2.6');
  expect(grown()).toEqual([6, 1]);

  const spentOnUnlink = spending(player);
  expect(await ask(UNLINK)).toBe(0);
  expect(spentOnUnlink()).toBe('2_100');
  // Unlinking gives hero 14 his own template and grade back, while HERO keeps the star and grade
  // he gained.
  expect([gifted().cardid, grown(), grown(heroOf(player, HERO)!)]).toEqual([born, [5, 0], [6, 1]]);
});
