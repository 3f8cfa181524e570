/*
 * Plays one player against a running test server to check how levels of the pioneer pass are
 * bought and how surplus points turn into ingots. The steps build on each other: the refusal
 * without a pass comes first, then the purchase, then medals that overshoot the last level, and
 * finally the refusal there.
 */
import { expect, test } from 'vitest';
import { Pass } from '#enmu/Pass';
import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { levelsOf } from '#logic/entity/passTerms';
import { pairsOf } from '#utils/pairs';
import { DAY } from '#utils/seconds';
import { role } from '../../core/accounts';
import { countOf, give } from '../../goods';
import { server as serverOf } from '../../player/role';
import { wealth } from '../../player/wealth';
import { enter, start } from '../../testClient';

const [INGOTS, MEDALS] = [2, 701064];
const NO_PASS = 30;
const LAST_LEVEL = 28;

test("who has unlocked the pioneers' pass buys levels, and medals after the last become ingots", async () => {
  const server = await start({ switches: { gifts: false, quiet: true } });
  const { world } = server;
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  world.run(() => {
    role(player).level = 60;
    serverOf(world).opened -= 7 * DAY;
    give(player, [[INGOTS, 1000]]);
  });
  const buy = async () => {
    ann.ask('31.214', { querytype: 11 });
    return (await ann.hear('31.215')).thecode;
  };
  expect(await buy()).toBe(NO_PASS);
  const levels = levelsOf(Pass.PIONEER, 1);
  world.run(() => world.features.paid(player, levels[0]!.rechargeid, ''));
  const before = countOf(player, INGOTS);
  // Sent without buy(), because a successful purchase brings no 31.215, and waiting for one would
  // fail the test.
  ann.ask('31.214', { querytype: 11 });
  expect(await ann.codeOf('13.62', { type: Pass.PIONEER, order: [1] })).toBe(1);
  expect(wealth(player)[Value.VCT_SF_ZL]).toBe(levels[0]!.con);

  const last = levels.at(-1)!.con;
  // The points stand at levels[0].con, so this lifts them to last + 52. That makes floor(52 / 25)
  // = 2 ingots and leaves 52 - 50 = 2 points over.
  world.run(() => give(player, [[MEDALS, last - levels[0]!.con + 52]]));
  expect(wealth(player)[Value.VCT_SF_ZL]).toBe(last + 2);
  const [, paid] = pairsOf(levels[0]!.rmb!).find(([id]) => id === INGOTS)!;
  expect(countOf(player, INGOTS)).toBe(before - 50 + paid + 2);
  expect(await buy()).toBe(LAST_LEVEL);
});
