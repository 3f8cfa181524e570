/*
 * Sends sacrifices of several heroes at once and compares the heroes and pills left afterwards.
 */
import { expect, test } from 'vitest';
import { countItems } from '../player/bag';
import { addHero, heroOf, leaderOf } from '../player/heroes';
import { enter, start } from '../testClient';

const [ONE_STAR, TWO_STARS, FIVE_STARS] = [104101, 102502, 100105];
const PILLS = 480021;

test('heroes with few stars are sacrificed and refunded together, or not at all', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { world } = server;
  const { player } = ann;
  const [oneStar, two, five] = [ONE_STAR, TWO_STARS, FIVE_STARS].map(
    (template) => world.run(() => addHero(player, template)).cardonlyid,
  ) as [number, number, number];
  const leave = (...cardonlyid: number[]) => ann.codeOf('3.79', { cardonlyid });
  const before = countItems(player, PILLS);

  // The first hero could go, but the second can't, so both requests fail and nothing is refunded.
  expect([await leave(oneStar, five), await leave(oneStar, leaderOf(player))]).toEqual([5, 5]);
  expect(countItems(player, PILLS)).toBe(before);
  // An id that is sent twice counts once. The refund below is 11 pills, and the first hero is
  // still there to be taken.
  expect(await leave(oneStar, two, two)).toBe(1);
  expect([heroOf(player, oneStar), heroOf(player, two)]).toEqual([undefined, undefined]);
  expect(countItems(player, PILLS)).toBe(before + 5 + 6);
});
