/*
 * Runs two scenarios, each on its own test server, mixing client requests with direct changes to
 * the world. The first buys a level of the pioneer pass and then overshoots the last one. The
 * second fills a guild's store from a town, ends the season and counts the reward letters of an
 * old and a new member.
 */
import { expect, test } from 'vitest';
import { Pass } from '#enmu/Pass';
import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { levelsOf } from '#logic/entity/passTerms';
import { pairsOf } from '#utils/pairs';
import { DAY, HOUR } from '#utils/seconds';
import { role } from '../../core/accounts';
import { countOf, give } from '../../goods';
import { found, guildWith, join } from '../../guilds';
import { letterBox } from '../../player/mail';
import { server as serverOf } from '../../player/role';
import { wealth } from '../../player/wealth';
import { enter, fetchFrom, start } from '../../testClient';
import { occupy, vacate } from './towns';

const [INGOTS, MEDALS] = [2, 701064];
const NO_PASS = 30;
const LAST_LEVEL = 28;

test('owners of the pioneer pass can buy levels, and medals beyond the last level become ingots', async () => {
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
  ann.ask('31.214', { querytype: 11 });
  expect(await ann.codeOf('13.62', { type: Pass.PIONEER, order: [1] })).toBe(1);
  expect(wealth(player)[Value.VCT_SF_ZL]).toBe(levels[0]!.con);

  const last = levels.at(-1)!.con;
  // With levels[0].con points already there, the total reaches last + 52: two lots of 25 become
  // ingots and 2 points stay.
  world.run(() => give(player, [[MEDALS, last - levels[0]!.con + 52]]));
  expect(wealth(player)[Value.VCT_SF_ZL]).toBe(last + 2);
  const [, paid] = pairsOf(levels[0]!.rmb!).find(([id]) => id === INGOTS)!;
  // 50 is the price of the level, `paid` the ingots in the reward just claimed, and 2 the ingots
  // made from surplus points.
  expect(countOf(player, INGOTS)).toBe(before - 50 + paid + 2);
  expect(await buy()).toBe(LAST_LEVEL);
});

test("members share their guild's store by the time they have been members", async () => {
  const server = await start({ switches: { quiet: true } });
  const { world } = server;
  const ann = await enter(server, 'Ann');
  const bob = await enter(server, 'Bob');
  const guild = world.run(() => {
    role(ann.player).level = 60;
    serverOf(world).opened -= 7 * DAY;
    // Backdating the town by ten hours gives its store something to collect, and the guild a tenth
    // of that.
    occupy(ann.player, 1, 0, world.now - 10 * HOUR);
    return found(ann.player, { name: '面馆' }).id;
  });
  ann.ask('31.214', { querytype: 7, parm1: 1, parm2: 1 });
  await ann.hear('31.220');
  // Without a town at the season's end, Ann's letter can only come from the guild's store.
  world.run(() => vacate(world, 1));
  // Bob joins in the season's last seconds.
  await fetchFrom(server, '/test/next', { event: 'territories' });
  world.run(() => join(bob.player, guildWith(world, guild)!));
  // Moves the clock past the end of the season, so that the tick closes it and sends the letters.
  world.switches.ahead += 2;
  world.tick();
  const rewards = ({ player }: typeof ann) =>
    letterBox(player).all.filter(({ szTitle }) => szTitle === '领地赛季奖励').length;
  // Bob's few seconds of membership round his share of the goods down to 0, and a member without a
  // share gets no letter.
  expect([rewards(ann), rewards(bob)]).toEqual([1, 0]);
});
