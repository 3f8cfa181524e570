/*
 * Plays through several rounds of gifts to check their claim codes, payment, expiry and the mail
 * for unclaimed ones. Both tests share a helper that enters one player and claims gifts by type
 * and index. The clock only moves forward, so each claim depends on the days, payments and claims
 * before it.
 */
import { expect, test } from 'vitest';
import { countOf } from '../goods';
import { addHero } from '../player/heroes';
import { letterBox } from '../player/mail';
import { enter, passDays, skipDays, start } from '../testClient';

const ORDER = 207012;
const [DAYS, HEROES] = [0, 1];
const PAID_ROUND = 4701;

async function begin() {
  const server = await start({ switches: { gifts: false, quiet: true } });
  const ann = await enter(server, 'Ann');
  return {
    ann,
    server,
    world: server.world,
    // Resolves to the result code: 0 for success, 4 for a gift of another round, 6 for one already
    // taken, 7 for one not yet reached and 8 for a round that isn't bought.
    async claim(opttype: number, index: number) {
      ann.ask('28.212', { opttype, index });
      return (await ann.hear('28.213')).code;
    },
  };
}

test('new players get a hundred summons in their first days, and then have to pay or wait', async () => {
  const { ann, server, world, claim } = await begin();
  const before = countOf(ann.player, ORDER);
  expect(await claim(DAYS, 1)).toBe(0);
  expect(await claim(DAYS, 1)).toBe(6);
  expect(await claim(DAYS, 2)).toBe(7);
  passDays(server, 13);
  for (let id = 2; id <= 10; id++) expect(await claim(DAYS, id)).toBe(0);
  // The ten gifts of the first round must add up to exactly one hundred summons.
  expect(countOf(ann.player, ORDER) - before).toBe(100);

  // With the 13 days above, this makes 21, so the next round has begun. Gift 1 belongs to the old
  // round, and gift 11 to one that must be bought.
  skipDays(server, 8);
  expect(await claim(DAYS, 1)).toBe(4);
  expect(await claim(DAYS, 11)).toBe(8);
  world.run(() => world.features.paid(ann.player, PAID_ROUND, ''));
  expect(await claim(DAYS, 11)).toBe(0);
  const ingots = countOf(ann.player, 2);
  // A second payment is refunded in ingots.
  world.run(() => world.features.paid(ann.player, PAID_ROUND, ''));
  expect(countOf(ann.player, 2)).toBe(ingots + 300);

  // After the last round, the second one repeats. Unclaimed gifts of the paid one arrive by mail.
  skipDays(server, 21);
  // The rounds move on one at a time, so the days are skipped in two steps.
  skipDays(server, 21);
  const letter = letterBox(ann.player).all.find(({ szNotice }) => szNotice.includes('百抽豪礼'))!;
  const books = letter.stItems.find(({ dwItemId }) => dwItemId === 480011);
  expect(books!.dwItemNum).toBeGreaterThanOrEqual(9 * 5);
  expect(await claim(DAYS, 1)).toBe(4);
  // The earlier payment counted for one round only, so the repeated round must be bought again.
  expect(await claim(DAYS, 11)).toBe(8);
});

test('heroes count from the start of the round, and restart once all gifts were claimed', async () => {
  const { ann, world, claim } = await begin();
  expect(await claim(HEROES, 1)).toBe(7);
  world.run(() => {
    for (let i = 0; i < 165; i++) addHero(ann.player, 104101);
  });
  const codes: number[] = [];
  // Claims run one after the other, because only the one that completes the set returns 12 and
  // restarts the count.
  for (let id = 1; id <= 5; id++) codes.push(await claim(HEROES, id));
  expect(codes).toEqual([0, 0, 0, 0, 12]);
  // Heroes beyond the last goal count towards the next time.
  expect([await claim(HEROES, 1), await claim(HEROES, 2)]).toEqual([0, 7]);
});
