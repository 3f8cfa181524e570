import { expect, test } from 'vitest';
import type { Refusal } from '../../feature';
import { countOf, give } from '../../goods';
import { enter, start } from '../../testClient';
import { isBot } from '../../tournament';
import { cups } from '../warGod/season';
import { Bet, numberOf } from './cup';

const COIN = 14;

test('whoever fights himself may bet on his victory, but not on losing', async () => {
  const server = await start();
  const { world } = server;
  const { player } = await enter(server, 'Ann');
  const [cup] = cups;
  world.run(() => {
    give(player, [[COIN, 50]]);
    cup!.draw(world, { round: 0, began: world.now });
    cup!.takeBets(world);
    Object.assign(cup!.betMatch(world)!, { left: player.id });
  });
  const before = countOf(player, COIN);
  const betOn = (side: number) => world.run(() => cup!.bet(player, side, 20));
  expect(() => betOn(1)).toThrow(
    expect.objectContaining({ result: { code: Bet.onOwnDefeat } } satisfies Partial<Refusal>),
  );
  betOn(0);
  expect(countOf(player, COIN)).toBe(before - 20);
});

test('a match on which people bet can be watched, also where two figures fight', async () => {
  const { world } = await start();
  const [cup] = cups;
  world.run(() => {
    cup!.draw(world, { round: 0, began: world.now });
    cup!.takeBets(world);
    cup!.matches.play(world);
  });
  const { left, right, fights } = cup!.betMatch(world)!;
  expect([isBot(left), isBot(right!)]).toEqual([true, true]);
  expect(numberOf(world, fights[0])).toBeGreaterThan(0);
});

test('what somebody has bet on is fought, also when nobody looks', async () => {
  const server = await start();
  const { world } = server;
  const { player } = await enter(server, 'Ann');
  const [cup] = cups;
  world.run(() => {
    give(player, [[COIN, 50]]);
    cup!.draw(world, { round: 0, began: world.now });
    cup!.takeBets(world);
    cup!.bet(player, 0, 20);
    cup!.finish(world);
  });
  const match = cup!.betMatch(world)!;
  const isFought = ({ fights }: typeof match) => numberOf(world, fights[0]) > 0;
  expect(cup!.matches.all(world).filter(isFought)).toEqual([match]);
});
