/*
 * Checks what actions and offers cost, mostly by sending a test client's requests and comparing
 * the codes and the goods spent. spending starts a count for the player, and the function it
 * returns gives what was spent since, written as id_count. Direct changes to the player's state
 * run inside world.run, while requests wait for their reply. One test needs no client and compares
 * the shop tables with the sale values of their goods.
 */
import { expect, test } from 'vitest';
import { CampaignAct } from '#enmu/cmn/CampaignAct';
import { CompanionAct } from '#enmu/cmn/CompanionAct';
import { SKILL_BOOK } from '#logic/entity/amulets';
import { freeQuickFights } from '#logic/entity/hunting';
import { FIRST_EXTRA } from '#logic/entity/inscriptions';
import { priceOf } from '#logic/entity/mall';
import { OrnamentWork } from '#logic/entity/ornaments';
import { freeTimes } from '#logic/entity/rollback';
import { priceOf as saleOf } from '#logic/entity/sale';
import { SUPERB } from '#logic/entity/starRules';
import { CmnTable } from '#logic/tables/CmnTable';
import { type Goods, multiplied, pairsOf, summed } from '#utils/pairs';
import { spending } from '../../tests/spending';
import { give } from '../goods';
import { addHero } from '../player/heroes';
import { enter, start } from '../testClient';
import { companion } from './companion';
import { ladder } from './ladder/places';
import { ornaments } from './ornamentBag';

test('actions cost their price once the free ones are used up', async () => {
  const server = await start();
  const ann = await enter(server, 'tester');
  const { player } = ann;
  const { world } = server;
  const skills = CmnTable.GetLBList('fuwenskill_cp').filter(({ select }) => select);
  const rename = (newname: string) => {
    ann.ask('2.55', { newname });
    return ann.hear('2.56');
  };
  const train = (querytype: number) => {
    ann.ask('3.152', { querytype, parm1: 10001, parm2: 1 });
    return ann.hear('3.153');
  };
  const goBack = () => {
    // Every rollback gets a hero of its own, so the calls can be repeated in the loop below and
    // once more for the price.
    const { cardonlyid } = world.run(() => addHero(player, 100108));
    return ann.resultOf('3.130', { cardonlyid, rollbacktype: 0 });
  };
  const huntAtOnce = () => {
    ann.ask('7.14', { opttype: CampaignAct.QUICK_FIGHT });
    return ann.hear('7.15');
  };
  world.run(() => give(player, [[SKILL_BOOK, 1]]));

  // The count starts right before the request and is read after the reply, so each price stands
  // alone.
  const paid = async (ask: () => Promise<unknown>) => {
    const spent = spending(player);
    await ask();
    return spent();
  };
  // Uses up the free ones, and starts what can be shortened.
  await rename('安若晴');
  await train(0);
  for (let free = freeTimes(0); free; free--) await goBack();
  for (let free = freeQuickFights(0); free; free--) await huntAtOnce();
  // The properties are evaluated in order, and each await ends before the next request is sent.
  // Otherwise one action's price could show up in another's count.
  expect({
    name: await paid(() => rename('安若雪')),
    rest: await paid(() => train(1)),
    rollback: await paid(goBack),
    hunt: await paid(huntAtOnce),
    stamina: await paid(() =>
      ann.resultOf('2.165', { optype: CompanionAct.BUY_STAMINA, parm1: 2 }),
    ),
    cell: await paid(() => ann.resultOf('3.223', { page: 1, pos: FIRST_EXTRA })),
    amulet: await paid(() => {
      ann.ask('3.150', { skill1: skills[0]!.index, skill2: skills[1]!.index });
      return ann.hear('3.151');
    }),
  }).toEqual({
    name: '2_500',
    rest: '2_12',
    rollback: '480003_4',
    hunt: '2_40',
    stamina: '2_50',
    cell: '480033_50',
    amulet: '390054_1',
  });
});

test('nothing is refunded that was never paid', async () => {
  const server = await start();
  const ann = await enter(server, 'tester');
  const { player } = ann;
  const gifted = CmnTable.GetLBList('cards_cp').find(({ zizhi }) => zizhi >= SUPERB)!;
  const graded = (template: number, more = {}) =>
    server.world.run(() => Object.assign(addHero(player, template), { insqua: 6, ...more }))
      .cardonlyid;
  const partner = graded(100108);
  // This hero has its partner's grade.
  const linked = graded(gifted.id, { nLinkOid: partner });
  expect(await ann.codeOf('3.129', { cardonlyid: linked })).toBe(10);
  expect(await ann.codeOf('3.129', { cardonlyid: partner })).toBe(0);
});

test('nothing can be sold for more than it costs', () => {
  const offers: [price: Goods, goods: Goods][] = [
    ...CmnTable.GetLBList('shangcheng_cp').map((row): [Goods, Goods] => [
      [priceOf(row)],
      [[row.dwBaseId, row.dwCount]],
    ]),
    ...CmnTable.GetLBList('shenmishop_cp').map(
      ({ costType, costNum, goodsInfo }): [Goods, Goods] => [[[costType, costNum]], goodsInfo],
    ),
  ];
  for (const [price, goods] of offers) {
    // Only the first pair of a price is compared. An empty price becomes coin 0 at cost 0.
    const [[coin, cost] = [0, 0]] = pairsOf(price);
    const back = pairsOf(goods)
      .flatMap(([id, count]) => multiplied(saleOf(CmnTable.GetItemLB(id)!), count))
      .filter(([id]) => id === coin);
    // Equal amounts fail as well: if an offer costs 30 of a coin and holds 3 items that each sell
    // for 10 of it, the sum is 30 and the message names the goods. Goods that sell for another
    // coin were filtered out.
    for (const [, sum] of summed(back)) expect(sum, JSON.stringify(goods)).toBeLessThan(cost);
  }
});

test('requests that no screen sends have no effect', async () => {
  const server = await start();
  const ann = await enter(server, 'tester');
  // A fight with the war god's boss that is neither a trial nor a hunt.
  ann.ask('2.107', { optype: 9 });
  expect((await ann.hear('2.108')).thecode).toBe(10);
  // Opponents of the ladder, without the arena place that gives access.
  server.world.run(() => {
    ladder(ann.player).arena = 0;
  });
  expect(await ann.codeOf('31.20', { querytype: 2 })).toBe(2);
  ann.ask('31.20', { querytype: 5 });
  expect((await ann.hear('31.23')).thecode).toBe(2);
});

test('actions that can have no effect cost nothing', async () => {
  const server = await start();
  const ann = await enter(server, 'tester');
  const { player } = ann;
  const [LORD, PRESENT, RING, SAND] = [10001, 206191, 360014, 430033];
  server.world.run(() => {
    give(player, `${PRESENT}_200|${RING}_1|${SAND}_100`);
    // Puts donateexp at the cont of the table's last row, so a further present has nothing to
    // raise.
    companion(player).donateexp = CmnTable.GetLBList('dashangdengji_cp').at(-1)!.cont;
    // The ring given above is taken to be the last in the bag. Its attributes are then set so high
    // that identifying can't improve them.
    const ring = ornaments(player).bag.at(-1)!;
    for (const one of [ring.attr!.baseattr!, ...ring.attr!.exattrs!]) one.attrvalue = 1e6;
  });
  const spent = spending(player);
  const visit = { optype: CompanionAct.GIVE, parm1: PRESENT };
  expect(await ann.codeOf('2.165', visit)).toBe(19);
  ann.ask('3.168', {
    optype: OrnamentWork.identifyTen,
    lsoid: ornaments(player).bag.at(-1)!.onlyid,
  });
  expect((await ann.hear('3.169')).thecode).toBe(31);
  expect(spent()).toBe('');

  // A lord's friend takes only presents that still raise her favour.
  const gifts = [{ itemid: PRESENT, itemcount: 150 }];
  expect(await ann.codeOf('3.124', { lordid: LORD, gifts })).toBe(0);
  // Of 150 presents offered, 108 are taken and 42 stay with the player. The count has run since
  // before the two refusals, so they add nothing to it. With 92 of the 200 left, the next visit
  // isn't refused for a lack of presents.
  expect(spent()).toBe(`${PRESENT}_108`);
  expect(await ann.codeOf('3.124', { lordid: LORD, gifts })).toBe(3);
});
