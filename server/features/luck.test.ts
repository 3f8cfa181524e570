/*
 * Plays two events of chance from start to end by moving the server's days on: a ring with a
 * growing pool, and dice on a board. Prizes are random, so the tests check sums, bounds and counts
 * that hold for any outcome. Tickets, dice and levels are set directly inside `world.run`, while
 * draws and throws go through messages as a client sends them. Each test ends in the following
 * event, to see what carries over and what starts anew.
 */
import { expect, test } from 'vitest';
import { diceBoardOf, ringOf } from '#logic/entity/boards';
import { GetLB } from '#logic/tables/CmnTable';
import { role } from '../core/accounts';
import { Deed, timesDone } from '../deeds';
import { countOf, give } from '../goods';
import { letterBox } from '../player/mail';
import { enter, fetchFrom, passDays, skipDays, start } from '../testClient';
import { dice } from './dice';

const [TICKET, POINT, DIE, INGOTS] = [430000, 206411, 430008, 2];
const [RING, TIMES, DICE, POINTS] = [4701, 4702, 5201, 5202];
/** Free gifts would be counted, too. */
const switches = { gifts: false };

const sum = (numbers: readonly number[]) => numbers.reduce((all, one) => all + one, 0);

test('the ring is free once a day, pays out its pool within a hundred draws, and ends', async () => {
  const server = await start({ switches });
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  server.world.run(() => {
    role(player).level = 60;
  });
  const draw = (drawcount: number) => ann.resultOf('28.35', { drawcount });
  passDays(server, 4);

  // Ten draws can't be paid for without tickets, and this failure leaves the free draw for the
  // next line.
  expect((await draw(10)).code).toBe(2);
  expect(await draw(1)).toMatchObject({ code: 0, items: [{}], erritems: [expect.anything()] });
  expect((await draw(1)).code).toBe(2);
  expect((await draw(1000)).code).toBe(3);

  server.world.run(() => give(player, [[TICKET, 100]]));
  const before = countOf(player, INGOTS);
  const all = [];
  for (let time = 0; time < 10; time++) all.push(await draw(10));
  expect(countOf(player, TICKET)).toBe(0);
  // One point per draw: the free one and the hundred paid with tickets.
  expect(countOf(player, POINT)).toBe(101);

  const items = all.flatMap((one) => one.items);
  const places = all.flatMap((one) => one.erritems.map(Number));
  // Prizes and places are parallel lists, which the filter below relies on to find the prize of a
  // place.
  expect([items.length, places.length]).toEqual([100, 100]);
  const last = ringOf(RING).cells.length;
  // The pool lies in the last place of the ring, numbered like the count of its cells.
  const pools = items.filter((_, at) => places[at] === last).map(({ itemcount }) => itemcount);
  expect(pools.length).toBeGreaterThan(0);
  // Each pool starts at 100, and every draw adds 5.
  expect(sum(pools) - 100 * pools.length).toBeLessThanOrEqual(101 * 5);
  // A lower bound, as other prizes may bring ingots, too.
  expect(countOf(player, INGOTS) - before).toBeGreaterThanOrEqual(sum(pools));

  // Finds the gift for 100 draws by its condition, so the id isn't fixed here.
  const { subID: subid } = GetLB('huodongzi_cp').where({ mainID: TIMES, param1: 100 })[0]!;
  ann.ask('28.12', { mainid: TIMES, subid, num: 1 });
  expect((await ann.hear('28.12')).code).toBe(0);
  ann.ask('28.37', {});
  const { mylogs, svrlogs } = await ann.hear('28.37');
  // Ann is the only one who draws, so her latest entry is the server's latest, too.
  expect(mylogs[0]).toEqual(svrlogs[0]);

  passDays(server, 1);
  // The next day's free draw joins the list, because it also feeds the pool.
  places.push(...(await draw(1)).erritems.map(Number));
  passDays(server, 6);
  expect((await draw(1)).code).toBe(1);
  // Leftover points have expired and were refunded in ingots.
  const letter = letterBox(player).all.find(({ szNotice }) => szNotice.includes('积分商店'));
  expect(letter!.stItems.map(({ dwItemId }) => dwItemId)).toContain(701002);
  // With the 1 and 6 days above this makes 21 since the first draws.
  skipDays(server, 14);
  expect(countOf(player, POINT)).toBe(0);
  // The pool carries over to the next event, because nobody draws often enough in one to be sure of
  // winning it.
  const ybawardpool = 100 + 5 * (places.length - 1 - places.lastIndexOf(last));
  // With the last win at index 95 of 101 places, 5 draws followed and the pool stands at 125. The
  // very first draw is missing from the list, which doesn't matter, as the pool has been won
  // since.
  const told = { dailyfreeuse: 0, totaldrawnum: 0, ybawardpool };
  expect(await ann.hear('28.36')).toMatchObject(told);
});

test('a throw brings one prize per dot, total dots bring gifts, and recharging brings dice', async () => {
  const server = await start({ switches });
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  expect(await ann.codeOf('28.148')).toBe(1);
  passDays(server, 8);
  // The event runs now, but there is no die to throw, hence another code than before.
  expect(await ann.codeOf('28.148')).toBe(4);

  server.world.run(() => give(player, [[DIE, 40]]));
  const board = diceBoardOf(DICE);
  let dots = 0;
  for (let time = 0; time < 40; time++) {
    const { parm1, items, erritems } = await ann.resultOf('28.148');
    const cells = erritems.map((place) => board.cellAt(Number(place)));
    // Each dot needs a cell of its own: a throw of 3 with two prizes in one cell would leave a set
    // of 2.
    expect(new Set(cells).size).toBe(Number(parm1));
    expect(items).toHaveLength(cells.length);
    expect(Math.min(...cells)).toBeGreaterThanOrEqual(0);
    dots += Number(parm1);
  }
  ann.ask('28.21', { mainid: 52, subid: POINTS });
  // The gifts count dots, while the deed below counts throws.
  expect((await ann.hear('28.22')).dbindexvalue).toBe(dots);
  expect(timesDone(player, Deed.DICE)).toBe(40);

  const exts = `${player.id}|1|`;
  await fetchFrom(server, '/platform/order', { goodsid: 7, accountid: 'Ann', exts });
  await fetchFrom(server, '/test/PayCallback.php', { goodsid: 7, openid: 'Ann', exts });
  const { rechargeyb, rechargedicegot } = await ann.hear('28.149');
  // One die for each full 60: 300 bring 5, and a rest below 60 brings none.
  expect(rechargedicegot).toBe(Math.floor(rechargeyb / 60));
  // The 40 dice from above are used up, so those left come from recharging.
  expect(countOf(player, DIE)).toBe(rechargedicegot);

  // The next event continues the count to the hundredth throw, which wins the grand prize.
  const missed = 60;
  server.world.run(() => Object.assign(dice(player), { missed }));
  skipDays(server, 21);
  // The count towards the grand prize survives the change of events, while the number of throws
  // starts again at 0.
  expect(dice(player)).toMatchObject({ missed, throws: 0 });
});
