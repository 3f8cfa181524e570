/*
 * Plays the egg event through a test client, on a clock that the tests push forward. Each test
 * opens the event, chooses a grand prize and smashes eggs in tens, then checks answers, hammers,
 * ranking or mail. The steps depend on their order, since each jump in time starts where the last
 * one ended.
 */
import { expect, test } from 'vitest';
import { GetLB } from '#logic/tables/CmnTable';
import { pairsOf } from '#utils/pairs';
import { DAY, HOUR } from '#utils/seconds';
import { countOf, give } from '../goods';
import { letterBox } from '../player/mail';
import { enter, type Server, start, type TestClient } from '../testClient';

const HAMMER = 430041;
const Asked = { choose: 0, smash: 1 };
const switches = { gifts: false, quiet: true };

/** Days until the event begins. It lasts a week. */
const BEGINS = 14;

function goOn({ world }: Server, seconds: number) {
  world.switches.ahead += seconds;
  world.tick();
}
async function begin(name = 'Ann') {
  const server = await start({ switches });
  goOn(server, BEGINS * DAY);
  const ann = await enter(server, name);
  // At one hammer an egg, this pays for twenty rounds of ten.
  server.world.run(() => give(ann.player, [[HAMMER, 200]]));
  return { server, ann };
}
async function ask(ann: TestClient, optype: number, more = {}) {
  ann.ask('28.118', { optype, ...more });
  return ann.hear('28.118');
}
const smashTen = (ann: TestClient) => ask(ann, Asked.smash, { cjtype: 1 });
const choose = (ann: TestClient, itemid: number) =>
  ask(ann, Asked.choose, { selectitem: { itemid, itemcount: 99 } });

test('one of a hundred eggs has the grand prize that was chosen, and no other', async () => {
  const { server, ann } = await begin();
  const [grand, small] = pairsOf(GetLB('zixuanchoujiang_cp').getDetail(1)!.rwds);
  // Without a choice the request is refused before any hammer is taken, so all 200 are still there
  // below.
  expect((await smashTen(ann)).code).toBe(7);
  expect((await choose(ann, HAMMER)).code).toBe(5);
  expect((await choose(ann, small![0])).code).toBe(0);
  // The later choice replaces the earlier one, so the small prize must not turn up among the
  // hundred eggs.
  expect((await choose(ann, grand![0])).code).toBe(0);
  expect(countOf(ann.player, HAMMER)).toBe(200);

  const won = [];
  for (let time = 0; time < 10; time++) won.push(...(await smashTen(ann)).getitem);
  expect(won).toHaveLength(100);
  expect(won).toContainEqual({ itemid: grand![0], itemcount: grand![1] });
  expect(won.map(({ itemid }) => itemid)).not.toContain(small![0]);
  const had = countOf(ann.player, HAMMER);
  expect(had).toBe(100);
  // Eggs since the last grand prize: if that was at index 90, 99 - 90 = 9 eggs have missed.
  const missed = 99 - won.findLastIndex(({ itemid }) => itemid === grand![0]);

  // When the event repeats, the choice and the count are still there.
  goOn(server, 7 * DAY);
  expect((await smashTen(ann)).code).toBe(1);
  expect(countOf(ann.player, HAMMER)).toBe(had);
  goOn(server, 14 * DAY);
  expect((await ask(ann, Asked.smash)).code).toBe(0);
  const { times, selectitem } = await enter(server, 'Ann').then((again) => again.told('28.119'));
  // The single egg after the break either missed as well, which adds one, or held the grand prize,
  // which resets the count to 0.
  expect([missed + 1, 0]).toContain(times);
  expect(selectitem?.itemid).toBe(grand![0]);
});

test('the ranking counts smashed eggs until an hour before the end, and places are paid by mail', async () => {
  const { server, ann } = await begin();
  const [grand] = pairsOf(GetLB('zixuanchoujiang_cp').getDetail(1)!.rwds);
  const first = async (_type: number) => {
    ann.ask('16.1', { _type });
    return (await ann.hear('16.2')).info[0];
  };
  await choose(ann, grand![0]);
  for (let time = 0; time < 5; time++) await smashTen(ann);
  expect(await first(59)).toMatchObject({ guid: ann.player.id, dwValue: 50 });
  expect(await first(58)).toBeUndefined();

  const end = server.world.tomorrow + 6 * DAY;
  // Lands 59 minutes before the event ends, one minute after the ranking closes. Eggs can still be
  // smashed, but the value stays at 50.
  goOn(server, end - HOUR + 60 - server.world.now);
  await smashTen(ann);
  expect(await first(59)).toMatchObject({ dwValue: 50 });
  const letters = () => letterBox(ann.player).all.filter(({ szTitle }) => szTitle === '彩蛋榜奖励');
  expect(letters()).toHaveLength(0);
  // One minute past the end, the letter is there.
  goOn(server, HOUR);
  expect(letters()).toHaveLength(1);
  expect(letters()[0]!.szNotice).toContain('50个彩蛋，名列第1名');
  expect(letters()[0]!.stItems.length).toBeGreaterThan(0);

  // In later weeks, all cities share a ranking.
  goOn(server, 14 * DAY);
  await smashTen(ann);
  expect(await first(58)).toBeDefined();
  expect(await first(59)).toBeUndefined();
});
