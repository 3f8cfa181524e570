/*
 * Plays the adventure through request 28.84 and answer 28.85. `begin` starts a server and writes a
 * state straight into the player's adventure, which puts the player on a chosen cell without
 * rolling. The tests then compare the answered code, the stored state and the player's goods. The
 * numbers expected from `codeOf` are those of the feature's ResultCode.
 */
import { expect, test } from 'vitest';
import { InsMapType } from '#enmu/InsMapType';
import { AdventureAsk, AdventureCell, LEAVES } from '#logic/entity/adventure';
import { countOf } from '../goods';
import { letterBox } from '../player/mail';
import { enter, fetchFrom, passDays, start } from '../testClient';
import { adventure } from './adventure';

const { roll, deal, claim, rollTen } = AdventureAsk;
const [INGOTS, PEACH, PILL, HEART] = [2, 206189, 480001, 207011];

async function begin(state: object = {}) {
  const server = await start();
  const ann = await enter(server, 'Ann');
  await fetchFrom(server, '/test/gifts', { level: 60, day: 8 });
  const { player } = ann;
  const set = (values: object) =>
    server.world.run(() => Object.assign(adventure(player), structuredClone(values)));
  set({ dice: 6, ...state });
  const codeOf = async (opttype: number, param1 = 0) => {
    ann.ask('28.84', { opttype, param1 });
    return (await ann.hear('28.85')).errcode;
  };
  return { server, ann, player, set, codeOf, own: () => adventure(player) };
}

test('each event is answered once; a roll without an answer takes the first one', async () => {
  const { player, codeOf, own, set } = await begin();
  expect(await codeOf(deal, 1)).toBe(3);
  set({ place: 4, event: 301, began: player.world.today });
  const before = countOf(player, PEACH);
  // No outcome has number 9 (5), number 1 ends the event (0), and another answer finds it done
  // (4).
  expect([await codeOf(deal, 9), await codeOf(deal, 1), await codeOf(deal, 2)]).toEqual([5, 0, 4]);
  expect([countOf(player, PEACH), own().outcome]).toEqual([before + 1, 3011]);

  // The event is left open, so the roll first finishes it with its first outcome, which brings the
  // pill.
  set({ place: 1, event: 103, outcome: 0 });
  const pills = countOf(player, PILL);
  expect(await codeOf(roll)).toBe(0);
  expect(countOf(player, PILL)).toBe(pills + 1);
  expect(own().place).toBeGreaterThan(1);
  set({ dice: 0 });
  expect([await codeOf(roll), await codeOf(rollTen)]).toEqual([2, 2]);
});

test('ten rolls tell where they led and what was found', async () => {
  const { ann, own } = await begin({ dice: 18 });
  ann.ask('28.84', { opttype: rollTen });
  const { stops, items } = await ann.hear('28.85');
  // No event was waiting before the first roll; one would have added an eleventh stop.
  expect(stops).toHaveLength(10);
  expect(stops.every(({ event, outcome }) => !event === !outcome)).toBe(true);
  expect(items.length).toBeGreaterThan(0);
  expect(own().dice).toBe(8);
});

test('no event returns before all others of its kind have come up', async () => {
  const { codeOf, own, set } = await begin();
  const met: number[] = [];
  // A new die in each pass keeps the loop going, and each roll also settles the event before it.
  while (met.length < 15) {
    set({ dice: 1 });
    await codeOf(roll);
    if (Math.floor(own().event / 100) === AdventureCell.find) met.push(own().event);
  }
  expect(new Set(met).size).toBe(15);
});

test('laps are paid once, and forgotten rewards come by letter when the week ends', async () => {
  const { server, player, codeOf, own } = await begin({ laps: 7 });
  server.world.run(() => Object.assign(own(), { began: server.world.today }));
  const hearts = countOf(player, HEART);
  expect([await codeOf(claim, 0), await codeOf(claim, 8)]).toEqual([13, 7]);
  expect([await codeOf(claim, 7), await codeOf(claim, 7)]).toEqual([0, 6]);
  expect(countOf(player, HEART)).toBe(hearts + 1);
  // Six days after the first roll the week of 7 still runs. The dice would be 6 + 6 × 6 = 42, but
  // stop at 18.
  passDays(server, 6);
  expect(own()).toMatchObject({ laps: 7, lantern: 1, dice: 18 });
  // On the seventh day laps and claims are cleared and the lantern changes, but unused dice stay.
  passDays(server, 1);
  expect(own()).toMatchObject({ laps: 0, claimed: [], lantern: 2, dice: 18 });
  const letter = letterBox(player).all.find(({ szSenderName }) => szSenderName === '灯童')!;
  // The heart belongs to lap 7, which was claimed, so the letter must not bring it again.
  expect(letter.stItems.map(({ dwItemId }) => dwItemId)).not.toContain(HEART);
  expect(letter.stItems.length).toBe(4);
});

test('the stall sells each good once, until the player leaves', async () => {
  const goods = [{ row: 201 }, { row: 204 }, { row: 208 }];
  const { player, codeOf, own } = await begin({ place: 8, event: 601, goods });
  const ingots = countOf(player, INGOTS);
  // Goods are numbered from 1: the second is sold, then refused as sold (12), and a fourth doesn't
  // exist (10).
  expect([await codeOf(deal, 2), await codeOf(deal, 2), await codeOf(deal, 4)]).toEqual([
    0, 12, 10,
  ]);
  expect(countOf(player, INGOTS)).toBe(ingots - 11);
  // Leaving sets the outcome, after which even an unsold good is refused (4). One sale is enough
  // for the first outcome, 6011.
  expect([await codeOf(deal, LEAVES), await codeOf(deal, 1)]).toEqual([0, 4]);
  expect(own().outcome).toBe(6011);
});

test('a lost fight brings the smaller gift and ends the event', async () => {
  const { ann, player, own } = await begin({ place: 17, event: 501 });
  const pills = countOf(player, PILL);
  ann.ask('28.84', { opttype: deal, param1: 1 });
  await ann.hear('7.11');
  expect(own().outcome).toBe(0);
  ann.ask('7.12', { fighttype: InsMapType.IMT_Adventure, Giveup: 1 });
  expect((await ann.hear('7.13')).win).toBe(false);
  // A fight's first outcome is for winning and its second for losing, so giving up ends with 5012.
  expect([own().outcome, countOf(player, PILL)]).toEqual([5012, pills + 1]);
});
