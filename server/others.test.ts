/** What one player does to another must reach both: a new login would change nothing. */

import { expect, test } from 'vitest';
import { Resource } from '#enmu/item';
import { FriendList } from '#logic/entity/friends';
import { role } from './core/accounts';
import { guildOf } from './guilds';
import { heroes } from './player/heroes';
import { enter, passDays, start, type TestClient } from './testClient';

/**
 * Both players start at level 80. The level is written straight into their role records inside
 * `world.run`, so no test has to play up to it.
 */
async function begin() {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const bob = await enter(server, 'Bob');
  server.world.run(() => {
    for (const { player } of [ann, bob]) role(player).level = 80;
  });
  return { server, ann, bob };
}
/**
 * Requests name people by full name, so the zone prefix `s1.` is added here, as in "s1.Ann". The
 * id stays 0 and the name alone tells who is meant.
 */
const named = (name: string) => ({ szName: `s1.${name}`, dwOnlyId: 0 });
const found = (client: TestClient, szClanName: string) =>
  client.resultOf('6.2', { szClanName, szNotice: '进门擦脚', bAuto: 1, levLimit: 1 });

/**
 * Friendship takes two steps with the same request: Ann names Bob under `friends`, then Bob names
 * Ann under `requests`. Bob waits for 10.8 first, so that his answer can't overtake her request.
 */
async function befriended() {
  const { server, ann, bob } = await begin();
  ann.ask('10.3', { btType: FriendList.friends, ...named('Bob') });
  await bob.hear('10.8');
  bob.ask('10.3', { btType: FriendList.requests, ...named('Ann') });
  // Tasks count new friends for both.
  await Promise.all([ann.hear('9.45'), bob.hear('9.45')]);
  return { server, ann, bob };
}

test('friends hear whom a player lends, and that nobody is lent on the next day', async () => {
  const { server, ann, bob } = await befriended();
  // Reads 10.35 messages until one has a `pageId` of 0, and returns the names in that last one.
  const offered = async () => {
    let { pageId, infos } = await bob.hear('10.35');
    while (pageId) ({ pageId, infos } = await bob.hear('10.35'));
    return infos.map(({ szName }) => szName);
  };
  // Drops what Bob has received so far, so that a list sent while the two became friends isn't
  // mistaken for the one that follows the loan.
  bob.inbox = [];
  ann.ask('13.11', { cardonlyId: heroes(ann.player).all[5]!.cardonlyid });
  expect(await offered()).toEqual(['s1.Ann']);
  passDays(server, 1);
  await expect.poll(offered).toEqual([]);
});

test('a hero stays hired for the day when his owner is no longer a friend', async () => {
  const { ann, bob } = await befriended();
  ann.inbox = [];
  bob.inbox = [];
  const cardonlyId = heroes(ann.player).all[5]!.cardonlyid;
  expect(await ann.codeOf('13.11', { cardonlyId })).toBe(0);
  // Hiring comes after the awaited loan, and both must return 0 before the friendship ends, or
  // there would be no hire to keep.
  expect(await bob.codeOf('13.12', { onlyId: ann.player.id, cardonlyId })).toBe(0);
  ann.ask('10.23', { btType: FriendList.friends, ...named('Bob') });
  const lists = async () => {
    const { infos, hireLog } = await bob.hear('10.35');
    return [infos.length, hireLog.map(({ onlyId }) => onlyId)];
  };
  // Bob's list of offers becomes empty, while his hire log still names Ann. Polling skips lists
  // sent before the friendship ended.
  await expect.poll(lists).toEqual([0, [ann.player.id]]);
});

test('officers hear that an applicant has founded a guild, and members of their tasks when they are admitted', async () => {
  const { server, ann, bob } = await begin();
  const cid = await enter(server, 'Cid');
  server.world.run(() => {
    role(cid.player).level = 80;
  });
  await found(ann, '面馆');
  const guild = guildOf(ann.player)!;
  // Both apply to Ann's guild. Bob then founds his own, which Ann hears of in 6.37, while Cid's
  // application stays open for her to accept.
  for (const one of [bob, cid]) await one.codeOf('6.6', { clanID: guild.id });
  await found(bob, '茶馆');
  expect(await ann.hear('6.37')).toEqual({ onlyId: bob.player.id });
  ann.ask('6.9', { onlyid: cid.player.id });
  expect((await cid.hear('6.116')).log).not.toEqual([]);
});

test("guild members hear of each other's gifts, and of their leader's new name", async () => {
  const { ann, bob } = await begin();
  await found(ann, '面馆');
  await bob.codeOf('6.6', { clanID: guildOf(ann.player)!.id });
  ann.ask('6.9', { onlyid: bob.player.id });
  // `ask` doesn't wait for a result, so this waits until Bob is a member. Only then does Ann's
  // gift concern him.
  await expect.poll(() => guildOf(bob.player)).toBeDefined();
  const shown = async () => {
    const { Clandb, masterName } = await bob.hear('6.29');
    return [Clandb!.i64CurrentExp > 0, masterName];
  };
  ann.ask('6.42', { nType: Resource.INGOTS });
  await expect.poll(shown).toEqual([true, 's1.Ann']);
  ann.ask('2.55', { newname: '安安' });
  await expect.poll(shown).toEqual([true, 's1.安安']);
});
