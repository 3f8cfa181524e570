/*
 * Follows one hero through learning, switching, planning and resetting talents, and checks the
 * result code and the runes left after the steps. The steps build on each other, so their order
 * matters.
 */
import { expect, test } from 'vitest';
import { role } from '../core/accounts';
import { countOf, give } from '../goods';
import { addHero, heroOf } from '../player/heroes';
import { enter, start } from '../testClient';

/** A mage with nine stars, which unlock four tiers. Ids of a mage's talents begin with 3. */
const MAGE = 100509;
const RUNES = 480012;

test('talents unlock tier by tier, switching within a tier is free, and a reset refunds everything', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { world } = server;
  const { player } = ann;
  const { cardonlyid: parm1 } = world.run(() => {
    role(player).level = 60;
    give(player, `${RUNES}_200`);
    return addHero(player, MAGE);
  });
  const ask = (thequerytype: number, more = {}) =>
    ann.codeOf('2.7', { thequerytype, parm1, ...more });
  const had = countOf(player, RUNES);

  // The first is in the second tier while none is reached, the second belongs to another job.
  expect([await ask(36, { parm2: 304 }), await ask(36, { parm2: 101 })]).toEqual([5, 4]);
  expect(await ask(36, { parm2: 301 })).toBe(0);
  const left = countOf(player, RUNES);
  expect(left).toBeLessThan(had);
  expect([await ask(36, { parm2: 302 }), countOf(player, RUNES)]).toEqual([0, left]);

  const plan = [301, 304, 307, 310, 313, 316, 319, 322];
  expect(await ask(34, { repparm1: plan })).toBe(8);
  // The fifth tier needs more stars, so the plan stops there and keeps what it has learned.
  expect(heroOf(player, parm1)!.vtalentid).toEqual(plan.slice(0, 4));
  expect([await ask(35), countOf(player, RUNES)]).toEqual([0, had]);
  // After a reset, the first tier costs its runes again.
  expect([await ask(36, { parm2: 302 }), countOf(player, RUNES)]).toEqual([0, left]);
});
