/*
 * Plays through the life of guilds with clients connected to a test server: applying, founding,
 * promoting, donating, replacing a leader, chatting and dissolving. Each test starts its own
 * server, sends numbered requests and compares the answers with the result codes. Some successful
 * requests answer with no code, so the tests wait for a pushed message instead, or poll the state
 * of the server's own player objects. Changes made directly to that state go through `world.run`,
 * often to skip steps that another test covers. Waiting times and days pass by moving the world's
 * clock, not by real delays.
 */
import { expect, test, vi } from 'vitest';
import { ClanJobKind } from '#enmu/clan';
import { role } from '../../core/accounts';
import { countOf, give } from '../../goods';
import { type Guild, guildOf, guilds, jobOf, join, leaderOf } from '../../guilds';
import { letterBox } from '../../player/mail';
import { enter, fetchFrom, passDays, type Server, start } from '../../testClient';
import { earn, meritsOf } from './donations';
import { AccuseCode } from './members';
import { GuildResultCode as R } from './results';

const POINTS = 6;
const INGOTS = 2;
const SCROLL = 701067;

const named = ({ world }: Server, name: string): Guild =>
  guilds(world).all.find((guild) => guild.name === name)!;

/**
 * Level 30 and 2000 ingots are enough to found a guild for 500 and to apply to one that asks for
 * level 20, but too little for the guild that answers LEVEL_TOO_LOW below.
 */
async function enterGrown(server: Server, name: string) {
  const client = await enter(server, name);
  server.world.run(() => {
    role(client.player).level = 30;
    give(client.player, [[INGOTS, 2000]]);
  });
  return client;
}

test("of the residents' guilds, one admits everyone immediately, one is full, and the others answer after a moment", async () => {
  const server = await start();
  const { world } = server;
  const ann = await enterGrown(server, 'Ann');
  expect(ann.told('6.29')).toMatchObject({ Clandb: null });
  ann.ask('6.3');
  const { ClanMsg } = await ann.hear('6.5');
  const seen = ClanMsg.map(({ ClanInfo }) => `${ClanInfo!.strClanName}${ClanInfo!.clanMember}`);
  // Guilds that accept her come first.
  expect(seen.join(' ')).toBe('听松阁8 蓬莱岛8 桃花坞8 花果山8 广寒宫8 凌霄阁8');

  const apply = (name: string) => ann.codeOf('6.6', { clanID: named(server, name).id });
  // Guilds check for a free place before level and power, so a full guild answers FULL whatever
  // the applicant is like.
  expect(await apply('凌霄阁')).toBe(R.FULL);
  expect(await apply('花果山')).toBe(R.LEVEL_TOO_LOW);
  expect(await apply('听松阁')).toBe(R.APPLIED);
  expect(await apply('听松阁')).toBe(R.APPLIED_BEFORE);
  // Taking the application back deletes her entry among the applicants. Without that, the next
  // application to the same guild would again answer APPLIED_BEFORE.
  expect(await ann.codeOf('6.30', { clanID: named(server, '听松阁').id })).toBe(R.TAKEN_BACK);
  for (const name of ['听松阁', '桃花坞']) expect(await apply(name)).toBe(R.APPLIED);
  world.switches.ahead += 10;
  world.tick();
  expect((await ann.hear('6.29')).Clandb).toMatchObject({ szName: '听松阁', dwLevel: 4 });
  expect(jobOf(ann.player)).toBe(ClanJobKind.CJ_Normal);
  // She had applied to two guilds and one took her in. Joining removes her applications
  // everywhere, so the other guild must not be left with its single applicant.
  expect(guilds(world).all.map(({ applicants }) => Object.keys(applicants).length)).not.toContain(
    1,
  );

  expect((await ann.hear('26.5')).szBuf).toContain('收下你了');

  // Players who leave are notified, and have to wait.
  world.run(() => earn(ann.player, 90));
  ann.ask('6.19');
  expect(await ann.hear('6.1')).toMatchObject({ btType: 90 });
  // The wait after leaving is checked before the guild is even looked up, so it also holds for a
  // guild that needs no approval.
  expect(await apply('蓬莱岛')).toBe(R.TOO_EARLY);
  world.switches.ahead += 3600;
  // This guild admits her at once, and then the request returns no code. Her guild is polled
  // instead of calling `apply`, which would wait for a code.
  ann.ask('6.6', { clanID: named(server, '蓬莱岛').id });
  await expect.poll(() => guildOf(ann.player)?.name).toBe('蓬莱岛');
  // The first points for a new guild reset the record before they are added: the 90 of the former
  // guild drop to 0, then 30 are credited.
  world.run(() => earn(ann.player, 30));
  // What she did for the other guild doesn't count.
  expect(meritsOf(ann.player)).toEqual({ all: 30, today: 30 });
});

test('a founded guild: permissions, a new leader, and its end', async () => {
  const server = await start();
  const { world } = server;
  const ann = await enterGrown(server, 'Ann');
  const bob = await enterGrown(server, 'Bob');
  const founding = { szClanName: '面馆', szNotice: '<b>汤面管够</b>', bAuto: 1, levLimit: 20 };
  // Each row spoils one field of a valid request. Notices are measured after trimming and after
  // entities are decoded, with at most 200 characters and 8 lines. Nine times '面\n' loses its last
  // break and leaves 9 lines; with '&#10;' the break survives trimming and makes 10. The entity
  // with a thousand zeros must not pass as one short character.
  for (const [wrong, code] of [
    [{ szClanName: 'Noodles' }, R.NAME_LENGTH],
    [{ szClanName: '' }, R.NAME_LENGTH],
    [{ szClanName: '听松阁' }, R.NAME_TAKEN],
    [{ szNotice: ' \u200b' }, R.NOTICE_EMPTY],
    [{ szNotice: '面'.repeat(201) }, R.NOTICE_TOO_LONG],
    [{ szNotice: `&#${'0'.repeat(1000)}65;` }, R.NOTICE_TOO_LONG],
    [{ szNotice: '面\n'.repeat(9) }, R.NOTICE_TOO_LONG],
    [{ szNotice: '面&#10;'.repeat(9) }, R.NOTICE_TOO_LONG],
    [{ szNotice: `${'&#10;'.repeat(9)}面` }, R.NOTICE_TOO_LONG],
  ] as const) {
    expect(await ann.codeOf('6.2', { ...founding, ...wrong })).toBe(code);
  }
  const before = countOf(ann.player, INGOTS);
  expect(await ann.codeOf('6.2', founding)).toBe(R.FOUNDED);
  expect(countOf(ann.player, INGOTS)).toBe(before - 500);
  const guild = guildOf(ann.player)!;
  expect(leaderOf(world, guild)).toBe(ann.player);
  // Far above anything a guild may ask for. Both values are cut down to the highest option in the
  // global values, here level 40 and a power of 200,000.
  const most = { level: 2 ** 31 - 1, combat: 2 ** 53 };
  expect(await ann.codeOf('6.51', { _AutoType: 1, ...most })).toBe(R.SET);
  expect(guild.asks).toEqual({ approval: true, level: 40, might: 200_000 });
  // Lowered again, because Bob has level 30 and would be refused with LEVEL_TOO_LOW at 40.
  expect(await ann.codeOf('6.51', { _AutoType: 1, level: 20, combat: 0 })).toBe(R.SET);

  bob.ask('6.6', { clanID: guild.id });
  expect((await ann.hear('6.8')).msg).toMatchObject([{ szInviteName: 's1.Bob' }]);
  // Bob has no guild, so accepting himself can only end in NO_MEMBER. The APPLIED seen first is
  // the answer to his application, which nobody has read yet.
  expect(await bob.codeOf('6.9', { onlyid: bob.player.id })).toBe(R.APPLIED);
  expect(await bob.codeOf('6.9', { onlyid: bob.player.id })).toBe(R.NO_MEMBER);
  ann.ask('6.9', { onlyid: bob.player.id });
  // Officers are told to drop the applicant from their lists, since joining clears his
  // applications before he becomes a member.
  expect(await ann.hear('6.37')).toEqual({ onlyId: bob.player.id });
  expect((await bob.hear('26.5')).szBuf).toBe('【面馆】收下你了，进来坐');

  const toBob = { onlyId: bob.player.id };
  expect(await bob.codeOf('6.13', { szNotice: '换我' })).toBe(R.NOTICE_NOT_ALLOWED);
  expect(await bob.codeOf('6.18', { onlyId: ann.player.id })).toBe(R.MAY_NOT_KICK);
  expect(await bob.codeOf('6.53')).toBe(R.ONLY_LEADER);
  // Job 1 makes Bob an officer, as any job other than 0 does. That is why the same change of
  // notice that was refused above now succeeds, while demoting the leader doesn't.
  expect(await ann.codeOf('6.16', { ...toBob, btClanPower: 1 })).toBe(R.PROMOTED);
  expect(await bob.codeOf('6.13', { szNotice: '换我' })).toBe(R.NOTICE_CHANGED);
  expect(await bob.codeOf('6.16', { onlyId: ann.player.id, btClanPower: 0 })).toBe(
    R.MAY_NOT_PROMOTE,
  );
  // Job 2 is the leader's, and a guild has one: giving it away leaves Ann as an ordinary member
  // with job 0.
  expect(await ann.codeOf('6.16', { ...toBob, btClanPower: 2 })).toBe(R.PROMOTED);
  expect([jobOf(ann.player), jobOf(bob.player)]).toEqual([0, 2]);

  expect((await bob.hear('26.5')).szBuf).toBe('【面馆】的会长现在是你');

  // Offline members receive a letter.
  ann.socket.close();
  // The server notices a closed socket a moment later. Without this wait, Ann could still count as
  // online when the guild ends.
  await vi.waitFor(() => expect(ann.player.connection).toBeFalsy());
  bob.ask('6.53');
  expect(await bob.hear('6.1')).toMatchObject({ btType: 90 });
  expect(letterBox(ann.player).all.at(-1)!.szNotice).toContain('【面馆】解散了');
  // Counts guilds of all zones. The list in the first test showed six, because it is limited to
  // the player's own zone.
  expect(guilds(world).all).toHaveLength(8);
});

test("donations earn points and funds, funds raise the guild's level, and there is a daily limit", async () => {
  const server = await start();
  const ann = await enterGrown(server, 'Ann');
  const guild = named(server, '蓬莱岛');
  // Joins directly, without an application, and leaves the funds 301 short of 16,000, so that the
  // two donations below bring the guild to level 3.
  server.world.run(() => {
    join(ann.player, guild);
    guild.funds = 16_000 - 301;
  });
  const scrolls = countOf(ann.player, SCROLL);
  const points = countOf(ann.player, POINTS);
  for (const nType of [1, 2]) {
    ann.ask('6.42', { nType });
    // Adding funds sends the guild's page to the members, which shows that the donation was
    // applied; the request itself returns no code.
    await ann.hear('6.29');
  }
  // Donating is a daily task, as joining was.
  const tasks = 10;
  expect(countOf(ann.player, POINTS) - points).toBe(160 + tasks);
  expect(countOf(ann.player, SCROLL) - scrolls).toBe(1);
  expect([guild.level, guild.gifts.count]).toEqual([3, 2]);
  ann.ask('6.42', { nType: 1 });
  expect(await ann.hear('6.90')).toMatchObject({ nTimes: 3, nTimesGold: 2, nOldType: 1 });
  // Three donations were the limit for this player. The limit is checked before the price is
  // taken, so a refused donation costs nothing.
  expect(await ann.codeOf('6.42', { nType: 1 })).toBe(R.NO_GIFTS_LEFT);
  ann.ask('6.26');
  const { msg } = await ann.hear('6.27');
  // The first two donations gave 160 and the third 40, which makes 200. The points for joining
  // count here too, but not in the difference above, because she joined before `points` was read.
  expect(msg.find(({ cretName }) => cretName === 's1.Ann')).toMatchObject({
    conValue: 200 + 2 * tasks,
  });
});

test('a leader who is away for days can be replaced by a member of some days, but not expelled for a week', async () => {
  const server = await start();
  const { world } = server;
  const [ann, bob] = [await enterGrown(server, 'Ann'), await enterGrown(server, 'Bob')];
  const accuse = async () => {
    bob.ask('6.24');
    return (await bob.hear('6.25')).code;
  };
  await ann.codeOf('6.2', { szClanName: '面馆', szNotice: '汤面管够' });
  const guild = guildOf(ann.player)!;
  world.run(() => join(bob.player, guild));
  expect(await accuse()).toBe(AccuseCode.isHere);
  await ann.close();
  await vi.waitFor(() => expect(ann.player.connection).toBeFalsy());
  expect(await accuse()).toBe(AccuseCode.wasHere);
  passDays(server, 3);
  // Joining again restarts Bob's membership. Ann has now been away long enough, so his own short
  // stay is the reason for the refusal.
  world.run(() => join(bob.player, guild));
  expect(await accuse()).toBe(AccuseCode.tooNew);
  passDays(server, 3);
  expect(await accuse()).toBe(AccuseCode.done);
  expect([jobOf(ann.player), jobOf(bob.player)]).toEqual([0, 2]);

  const toAnn = { onlyId: ann.player.id };
  expect(await bob.codeOf('6.18', toAnn)).toBe(R.MAY_NOT_KICK_YET);
  expect(await bob.codeOf('6.53')).toBe(R.MAY_NOT_DISSOLVE_YET);
  // The former leader is protected for a week after being replaced, and so is the guild from being
  // dissolved. Both requests then succeed.
  passDays(server, 7);
  bob.ask('6.18', toAnn);
  await expect.poll(() => guildOf(ann.player)).toBeUndefined();
  bob.ask('6.53');
  await expect.poll(() => guildOf(bob.player)).toBeUndefined();
});

test('a leader who was replaced while away can take the lead back within a week, and cannot be expelled', async () => {
  const server = await start();
  const { world } = server;
  const [bob, carl] = [await enterGrown(server, 'Bob'), await enterGrown(server, 'Carl')];
  let ann = await enterGrown(server, 'Ann');
  await ann.codeOf('6.2', { szClanName: '面馆', szNotice: '汤面管够' });
  const guild = guildOf(ann.player)!;
  world.run(() => [bob, carl].map(({ player }) => join(player, guild)));
  const accuse = async (client: typeof ann) => {
    client.ask('6.24');
    return (await client.hear('6.25')).code;
  };
  const goAway = async (client: typeof ann) => {
    await client.close();
    await vi.waitFor(() => expect(client.player.connection).toBeFalsy());
  };
  // The player object outlives the connection, so it stays valid while Ann is away and after she
  // enters with a new client.
  const { player } = ann;
  await goAway(ann);
  passDays(server, 4);
  expect(await accuse(bob)).toBe(AccuseCode.done);
  expect(letterBox(player).all.at(-1)!.szNotice).toContain('Bob');

  // The next leader can't expel her either.
  const bobs = bob.player;
  await goAway(bob);
  passDays(server, 2);
  world.switches.ahead += 60;
  expect(await accuse(carl)).toBe(AccuseCode.done);
  for (const { id } of [player, bobs]) {
    expect(await carl.codeOf('6.18', { onlyId: id })).toBe(R.MAY_NOT_KICK_YET);
  }

  ann = await enter(server, 'Ann');
  const before = countOf(player, INGOTS);
  expect(await accuse(ann)).toBe(AccuseCode.done);
  // Taking the lead back costs nothing, and it removes Carl from the lead although Bob was the one
  // who had replaced her.
  expect([jobOf(player), jobOf(carl.player), countOf(player, INGOTS)]).toEqual([2, 0, before]);
  // Members who had replaced her can't claim the lead again.
  expect(await accuse(carl)).toBe(AccuseCode.isHere);
  // Carl was refused when he tried to expel Bob, but Ann, whom Bob had replaced, may do it at
  // once.
  ann.ask('6.18', { onlyId: bobs.id });
  await expect.poll(() => guildOf(bobs)).toBeUndefined();
});

test("another guild's boss must be fought before it can be swept", async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  await fetchFrom(server, '/test/gifts', { level: 100 });
  const meet = (battle: boolean) => ann.codeOf('6.46', { battle });
  const joins = (name: string) => server.world.run(() => join(ann.player, named(server, name)));
  joins('听松阁');
  ann.ask('6.46', { battle: true });
  await ann.hear('7.11');
  // Moves her to another guild after she fought the first one's boss. That fight must not count
  // here, so sweeping is refused.
  joins('桃花坞');
  expect(await meet(false)).toBe(R.FIGHT_FIRST);
});

test("residents move to a player's guild, and only members receive its chat", async () => {
  const server = await start();
  const { world } = server;
  const [ann, bob] = [await enterGrown(server, 'Ann'), await enterGrown(server, 'Bob')];
  expect(await ann.codeOf('2.9', { btChatType: 5, szChatMsg: '有人吗' })).toBe(7);
  await ann.codeOf('6.2', { szClanName: '面馆', szNotice: '汤面管够' });
  const guild = guildOf(ann.player)!;
  world.switches.quiet = false;
  // Gives residents nine turns to join or leave, and returns the number of members. With Ann and
  // four residents, that is 5.
  const pass = () => {
    for (let i = 0; i < 9; i++) {
      world.switches.ahead += 30;
      world.tick();
    }
    return guild.members.length;
  };
  // Residents take at most half of the eight places.
  expect(pass()).toBe(5);
  world.switches.quiet = true;

  const hears = ({ inbox }: typeof ann, words: string) =>
    inbox.some(({ body }) => (body as any)?.szChatMsg === words);
  ann.ask('2.9', { btChatType: 5, szChatMsg: '面好了' });
  ann.ask('2.9', { btChatType: 7, szChatMsg: '大家好' });
  // Bob's copy of the later, public message proves that the earlier one would have reached him by
  // now. Only then does its absence mean anything.
  await expect.poll(() => hears(ann, '面好了') && hears(bob, '大家好')).toBe(true);
  expect(hears(bob, '面好了')).toBe(false);

  // Once players have taken the last place, a resident leaves.
  world.switches.quiet = false;
  // Starting from 5 members, Cleo, Dan and Eve fill the eight places. A resident then leaves,
  // which makes room for Fay, and another for Gus. The turns after each arrival are needed for
  // that, or Fay would find the guild full.
  for (const name of ['Cleo', 'Dan', 'Eve', 'Fay', 'Gus']) {
    const friend = await enterGrown(server, name);
    friend.ask('6.6', { clanID: guild.id });
    await expect.poll(() => guildOf(friend.player)).toBe(guild);
    pass();
  }
  // Six players and the last resident: 5 members and 5 friends, less the 3 residents who made
  // room.
  expect(guild.members).toHaveLength(7);
});
