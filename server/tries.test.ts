/*
 * Checks how free and bought attempts are counted, paid for and renewed. What a player has used is
 * kept in a copy of `untried`, one for each test, which `triesOf` reads and updates. Time moves
 * only when a test raises `switches.ahead`.
 */
import { expect, test } from 'vitest';
import type { Refusal } from './feature';
import { countOf } from './goods';
import { enter, start } from './testClient';
import { triesOf, untried } from './tries';

const ResultCode = { none: 3, poor: 4 };

/** The refusal code of an action, 0 if it succeeds. */
function codeOf(act: () => void): number {
  try {
    act();
    return 0;
  } catch (error) {
    return (error as Refusal).result.code;
  }
}

test('free attempts are used first, further ones get more expensive, and all renew the next day', async () => {
  const { player } = await enter(await start(), 'Ann');
  const tried = { ...untried };
  const tries = triesOf(player, tried, { free: 2, prices: [20, 30], most: 3 });
  const had = countOf(player, 2);
  // Six is one too many: 2 free and 3 for sale make 5.
  for (const count of [0, -1, 0.5, Number.NaN, 6]) {
    expect(codeOf(() => tries.useOrBuy(ResultCode, count))).toBe(ResultCode.none);
  }
  tries.useOrBuy(ResultCode, 4);
  // Two were free, the other two cost 20 + 30 = 50.
  expect([countOf(player, 2), tries.left, tries.forSale]).toEqual([had - 50, 0, 1]);
  tries.buy(ResultCode);
  // The third purchase costs 30 again: the last price repeats.
  expect([countOf(player, 2), tries.left, tries.forSale]).toEqual([had - 80, 1, 0]);
  expect(codeOf(() => tries.buy(ResultCode))).toBe(ResultCode.none);
  tries.renew();
  expect([tries.left, tries.forSale]).toEqual([3, 3]);
});

test('bought attempts survive midnight until used, after the free ones', async () => {
  const { player } = await enter(await start(), 'Ann');
  const tries = triesOf(player, { ...untried }, { free: 2, prices: [20, 30] });
  const leftAfter = (times: number) => {
    tries.use(ResultCode.none, times);
    tries.renew();
    return tries.left;
  };
  tries.buy(ResultCode, 2);
  // The calls run in order. The first use of 3 takes 2 free and 1 bought, leaving 2 + 1 = 3 after
  // renewal; the next leaves 2 + 0.
  expect([leftAfter(2), leftAfter(1), leftAfter(3), leftAfter(3), leftAfter(2)]).toEqual([
    4, 4, 3, 2, 2,
  ]);
});

test('attempts renew one by one, also across midnight, and bought ones stay', async () => {
  const { player } = await enter(await start(), 'Ann');
  const { switches } = player.world;
  const tried = { ...untried };
  const tries = () => triesOf(player, tried, { free: 3, prices: [10], most: 9, back: 600 });
  tries().use(ResultCode.none, 2);
  switches.ahead += 650;
  expect(tries().left).toBe(2);
  switches.ahead += 560;
  // 650 + 560 = 1210 seconds is past 2 × 600, so the 50 left over from the first step must count.
  expect(tries().left).toBe(3);
  switches.ahead += 6000;
  expect(tries().left).toBe(3);
  tries().buy(ResultCode, 2);
  tries().renew();
  expect([tries().left, tries().forSale]).toEqual([5, 9]);
  tries().use(ResultCode.none, 3);
  switches.ahead += 590;
  // The wait starts with the latest use, when all free attempts were there: 590 seconds are too
  // few.
  expect(tries().left).toBe(2);
  switches.ahead += 20;
  expect(tries().left).toBe(3);
});
