/*
 * Tests what players notice of each other: chat, friends, gifts, names, worship, VIP levels and
 * friendly fights. Several clients share one server; one asks with a numbered message, and the
 * test waits until the same or another client hears the result. Situations that would take long to
 * play, such as full lists, are written into the state inside `world.run`. Entering again under
 * the same name is a new login, which shows the stored messages as that player would find them.
 * Pauses between messages are skipped by moving the clock ahead.
 */
import { expect, test } from 'vitest';
import { LadderAsk } from '#logic/entity/ladder';
import type { stCretChat } from '#netData';
import { DAY } from '#utils/seconds';
import { addAccount, addRole, fullName, rename, role, roleNamed } from '../core/accounts';
import { found, join } from '../guilds';
import { everybody, isHere } from '../people';
import { heroes } from '../player/heroes';
import { isResident } from '../residents';
import { enter, fetchFrom, passDays, start, type TestClient } from '../testClient';
import { feature as chat } from './chat';
import { circle, feature as friends, friendsOf } from './friends';
import { ladderOf, takePlace } from './ladder/places';
import { occupy, shownTown } from './territories/towns';

/** Lists in the friends window. */
const [FRIENDS, GIFTS] = [0, 3];
/** Bit of the settings. */
const HIDES_VIP = 256;

/**
 * Both ids come from the message that each client is told at login. Later messages name players by
 * these ids.
 */
async function two() {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const bob = await enter(server, 'Bob');
  const [annId, bobId] = [ann, bob].map((one) => one.told('2.12').onlyid);
  return { server, ann, bob, annId, bobId };
}

test('two players chat, with everyone and with each other', async () => {
  const { ann, bob, annId, bobId } = await two();
  // Escaped characters have to arrive as they were sent, neither decoded nor escaped a second
  // time.
  ann.ask('2.9', { btChatType: 7, szChatMsg: '&#60;b&#62;' });
  expect(await bob.hear('2.9')).toMatchObject({ dwSrcOnlyId: annId, szChatMsg: '&#60;b&#62;' });
  // Sent without a pause after the first, so it is refused. The error names the command it
  // answers, 2 and 9, along with the code.
  ann.ask('2.9', { btChatType: 7, szChatMsg: 'again' });
  expect(await ann.hear('2.6')).toMatchObject({ maincmd: 2, subcmd: 9, code: 1 });
  // Consists only of characters that can't be seen, one of them written as an entity. It isn't
  // delivered, as the next message that Ann hears from Bob is the following one.
  bob.ask('2.9', { btChatType: 7, szChatMsg: '\u200b\u3164&#8203;' });
  // A raw line break and an escaped one stand side by side, and together they become a single
  // space.
  bob.ask('2.9', { btChatType: 7, szChatMsg: '1\n&#0010;2' });
  expect(await ann.hear('2.9')).toMatchObject({ dwSrcOnlyId: bobId, szChatMsg: '1 2' });
  // As many as the input field accepts.
  const szChatMsg = '😀'.repeat(60);
  // Each emoji takes two UTF-16 units, so this text has a `length` of 120. A limit of 60 that was
  // compared with `length` would refuse it.
  bob.ask('2.9', { btChatType: 1, szChatMsg, dwDestOnlyId: annId });
  expect(await ann.hear('2.9')).toMatchObject({ dwSrcOnlyId: bobId, dwDestOnlyId: annId });
  // Nobody can write to themselves. The test only asks for some error code, not a certain one.
  bob.ask('2.9', { btChatType: 1, szChatMsg: 'me', dwDestOnlyId: bobId });
  expect(await bob.hear('2.6')).toMatchObject({ code: expect.any(Number) });
});

test('a talkative friend does not push out the messages of others, and friendly fights need a pause', async () => {
  const { server, bob, annId } = await two();
  // Moves the clock two seconds so that the pause between messages doesn't refuse any, and waits
  // for the sender's own copy so that they are stored in order.
  const write = async (friend: TestClient, szChatMsg: string) => {
    server.world.switches.ahead += 2;
    friend.ask('2.9', { btChatType: 1, szChatMsg, dwDestOnlyId: annId });
    await friend.hear('2.9');
  };
  await write(await enter(server, 'Cai'), 'unread');
  for (let at = 1; at <= 61; at++) await write(bob, `${at}`);
  const letters = (await enter(server, 'Ann')).told('2.76').chatmsgs;
  const texts = letters.filter(({ btChatType }) => btChatType === 1).map((one) => one.szChatMsg);
  // Bob's 61 messages are cut to his last 60, '2' to '61', and with the one from Cai that makes
  // 61. The limit counts by sender, or 'unread' would have gone first, being the oldest.
  expect([texts.length, texts[0], texts[1]]).toEqual([61, 'unread', '2']);

  const spar = async () => {
    bob.ask('29.21', { taronlyid: annId });
    return (await bob.hear('29.22')).thecode;
  };
  // The second fight follows at once and gets code 5. Ten seconds later, the pause is over.
  expect([await spar(), await spar()]).toEqual([0, 5]);
  server.world.switches.ahead += 10;
  expect(await spar()).toBe(0);
});

test('strangers with many names can neither make a login much longer nor push out what a friend wrote', async () => {
  const { server, ann, bob, annId } = await two();
  const { world } = server;
  bob.ask('2.9', { btChatType: 1, szChatMsg: 'unread', dwDestOnlyId: annId });
  await bob.hear('2.9');
  world.run(() => {
    // One stranger more than the list of requests holds. They have accounts and roles but no
    // clients, so the handlers are called directly.
    for (let name = 0; name < 101; name++) {
      const stranger = addRole(addAccount(world, `${name}`), world, 1, `${name}`);
      friends.requests!['10.3']!(stranger, { btType: FRIENDS, szName: '', dwOnlyId: annId });
      for (let line = 0; line < 6; line++) {
        world.switches.ahead += 2;
        const letter = { btChatType: 1, szChatMsg: `${name}`, dwDestOnlyId: annId };
        chat.requests!['2.9']!(stranger, letter as stCretChat);
      }
    }
  });
  // 101 players have asked, but only 100 requests are kept.
  expect(Object.keys(circle(ann.player).asking)).toHaveLength(100);
  const { chatmsgs } = (await enter(server, 'Ann')).told('2.76');
  const letters = chatmsgs.filter(({ btChatType }) => btChatType === 1);
  const texts = [letters[0], letters.at(-1)].map((line) => line!.szChatMsg);
  // Bob's message and 101 times 6 from strangers make 607, of which 600 are kept. Bob's is the
  // oldest and still comes first, so the seven that are missing were all written by strangers.
  expect([letters.length, ...texts]).toEqual([600, 'unread', '100']);
});

test('old messages and the hall of champions name players as they are called now', async () => {
  const { server, ann, bob } = await two();
  const { world } = server;
  ann.ask('2.9', { btChatType: 7, szChatMsg: '在吗' });
  await ann.hear('2.9');
  world.run(() => Object.assign(role(bob.player), { level: 60 }));
  passDays(server, 8);
  const champion = async () => (await bob.hear('31.116')).championinfo[0]!.championinfos[0]!.name;
  // The champion isn't known in advance, so the test reads the name from the hall and looks up
  // whose it is.
  const god = roleNamed(world, await champion())!;
  world.run(() => rename(god, '新斗魁'));
  ann.ask('2.55', { newname: '安安' });
  // Reads on until the hall is sent with the new name, as messages with the old one may still be
  // waiting.
  while ((await champion()) !== fullName(god));
  // Cai wasn't there when the line was written, so this is the stored message. It carries the name
  // that Ann has now, with the prefix of her server.
  const { chatmsgs } = (await enter(server, 'Cai')).told('2.76');
  expect(chatmsgs.find(({ szChatMsg }) => szChatMsg === '在吗')!.szName).toBe('s1.安安');
});

/** Id of the next player added to a list. Friends are also sent again whenever they come online. */
async function added(client: TestClient, list: number) {
  // Entries for other lists are read and dropped, so a call also uses up messages that a later one
  // might wait for.
  for (;;) {
    const { btType, friendinfo } = await client.hear('10.8');
    if (btType === list) return friendinfo!.dwOnlyId;
  }
}

test('people are found by their id and by their name, also if that is a number', async () => {
  const { server, ann, bobId } = await two();
  const { player } = await enter(server, '666');
  // The last case searches for 666 as an id, but finds the player who has that as a name and whose
  // real id is a different one.
  for (const [search, dwOnlyId] of [
    [{ onlyid: bobId }, bobId],
    [{ szName: 'Bob' }, bobId],
    [{ onlyid: 666 }, player.id],
  ] as const) {
    ann.ask('10.12', search);
    expect((await ann.hear('10.13')).results).toMatchObject([{ dwOnlyId }]);
  }
});

test('two players become friends, write, and give each other points', async () => {
  const { ann, bob, annId, bobId } = await two();
  // Blocking a player also withdraws the request to that player.
  ann.ask('10.3', { btType: 0, dwOnlyId: bobId });
  expect(await added(bob, 2)).toBe(annId);
  ann.ask('10.3', { btType: 1, dwOnlyId: bobId });
  expect(await bob.hear('10.9')).toMatchObject({ btType: 2, dwOnlyId: annId });
  ann.ask('10.23', { btType: 1, dwOnlyId: bobId });

  ann.ask('10.3', { btType: 0, dwOnlyId: bobId });
  expect(await added(bob, 2)).toBe(annId);
  // List 2 holds the requests a player has received. Adding someone from there accepts the
  // request, and Ann is told so with state 3.
  bob.ask('10.3', { btType: 2, dwOnlyId: annId });
  expect(await ann.hear('10.27')).toMatchObject({ onlineState: 3, dwOnlyId: bobId });

  ann.ask('10.4', { sznames: ['s1.Bob'] });
  expect(await added(bob, 3)).toBe(annId);
  bob.ask('10.5', { sznames: ['s1.Ann'] });
  // The first attempt takes the one gift and answers 16. The second finds none left and answers
  // 15.
  expect(await bob.hear('2.6')).toMatchObject({ code: 16 });
  bob.ask('10.5', { sznames: ['s1.Ann'] });
  expect(await bob.hear('2.6')).toMatchObject({ code: 15 });

  // Blocked players are no longer friends, can't send messages, and aren't led to ask again.
  bob.ask('10.3', { btType: 1, dwOnlyId: annId });
  // Bob did the blocking, but Ann loses him from her list of friends too.
  expect(await ann.hear('10.9')).toMatchObject({ btType: 0, dwOnlyId: bobId });
  ann.ask('2.9', { btChatType: 1, szChatMsg: 'why', dwDestOnlyId: bobId });
  expect(await ann.hear('2.6')).toMatchObject({ maincmd: 2, subcmd: 9, code: 5 });
  ann.ask('10.28');
  expect((await ann.hear('10.29'))._infos.map(({ dwOnlyId }) => dwOnlyId)).not.toContain(bobId);
});

test('a new name appears in all lists of a friend immediately, and the end of the friendship clears them all', async () => {
  const { server, ann, bob, annId, bobId } = await two();
  // Friendship is stored on both sides, so both lists have to be set.
  server.world.run(() => {
    circle(ann.player).friends = [bobId];
    circle(bob.player).friends = [annId];
  });
  ann.ask('10.4', { sznames: ['s1.Bob'] });
  expect(await added(bob, GIFTS)).toBe(annId);
  ann.ask('2.55', { newname: 'Anna' });
  // The new name is expected first for the list of friends and then for the gifts, since the
  // messages are heard in the order in which they arrive.
  for (const btType of [FRIENDS, GIFTS]) {
    const friendinfo = expect.objectContaining({ szName: 's1.Anna' });
    expect(await bob.hear('10.8')).toMatchObject({ btType, friendinfo });
  }
  // An outdated name doesn't keep others from getting their gifts.
  expect(await bob.codeOf('10.4', { sznames: ['s1.Ann', 's1.Anna'] })).toBe(19);
  ann.ask('10.23', { btType: FRIENDS, dwOnlyId: bobId });
  // Bob hears of two removals, one for each list. Sorting them keeps the test independent of which
  // comes first.
  const left = [(await bob.hear('10.9')).btType, (await bob.hear('10.9')).btType];
  expect(left.sort()).toEqual([FRIENDS, GIFTS]);
});

/**
 * Ids that take up room in a list, such as '990', '991' and '992' for a count of 3.
 */
const strangers = (count: number) => Array.from({ length: count }, (_, at) => `99${at}`);

test('as many requests as fit are accepted, and the answer explains why the others remain', async () => {
  const { server, ann, bob, annId, bobId } = await two();
  const cai = await enter(server, 'Cai');
  for (const one of [bob, cai])
    expect(await one.codeOf('10.3', { btType: 0, dwOnlyId: annId })).toBe(20);
  server.world.run(() => {
    // With 49 friends, there is room for just one of the two who have asked.
    circle(ann.player).friends = strangers(49);
  });
  expect(await ann.codeOf('10.32', { nType: 1 })).toBe(2);
  // Bob asked first and gets the place, while the request from Cai stays. The made-up ids count
  // towards the limit but aren't returned as friends.
  expect(friendsOf(ann.player).map(({ id }) => id)).toEqual([bobId]);
  expect(Object.keys(circle(ann.player).asking)).toEqual([cai.player.id]);

  // The same for gifts.
  server.world.run(() => {
    circle(ann.player).friends = [bobId, cai.player.id];
    // With 29 gifts given, one is left for today. It goes to the first name in the request.
    circle(ann.player).given = strangers(29);
  });
  expect(await ann.codeOf('10.4', { sznames: ['s1.Bob', 's1.Cai'] })).toBe(17);
  expect(circle(bob.player).gifts).toEqual([annId]);
});

test('residents with a full list or no gifts left do not keep others from answering', async () => {
  const server = await start();
  const { world } = server;
  const ann = await enter(server, 'Ann');
  // The first three residents who are awake, each given a different part: one with a full list,
  // one with no gifts left, one without obstacles.
  const [full, spent, free] = everybody(world).filter((one) => isResident(one) && isHere(one));
  world.run(() => {
    circle(full!).friends = strangers(50);
    // This resident has a gift from Ann to return but has already given 30, so the attempt to
    // answer must fail without stopping the others.
    Object.assign(circle(spent!), { friends: [ann.player.id], given: strangers(30) });
    circle(spent!).gifts = [ann.player.id];
  });
  for (const { id } of [full!, free!]) await ann.codeOf('10.3', { btType: 0, dwOnlyId: id });
  // Residents don't answer at once. The clock has to move and the world has to tick first.
  world.switches.ahead += 10;
  world.tick();
  expect(await ann.hear('10.27')).toMatchObject({ onlineState: 7, dwOnlyId: full!.id });
  expect(await ann.hear('10.27')).toMatchObject({ onlineState: 3, dwOnlyId: free!.id });
});

test('residents who are offline were last seen today, also in the list of friends', async () => {
  const server = await start();
  const { world } = server;
  const ann = await enter(server, 'Ann');
  passDays(server, 2);
  const { player: bob } = await enter(server, 'Bob');
  const residents = everybody(world).filter(isResident);
  const asleep = residents.find((one) => !isHere(one))!;
  const awake = residents.find(isHere)!;
  world.run(() => {
    // The order matters: the times below are read by position, as asleep, awake and Bob.
    circle(ann.player).friends = [asleep.id, awake.id, bob.id];
  });
  world.switches.ahead += 60;
  ann.ask('10.1', { btType: FRIENDS });
  const times = (await ann.hear('10.2')).friendlist.map((one) => one.dwLastOnlineTime);
  expect(world.now - times[0]!).toBeLessThan(DAY);
  // The window sorts by it: players who are online stand before residents.
  expect(times[2]).toBeGreaterThan(times[1]!);
});

test('others see the VIP level in the chat, the guild and at towns, unless the player hides it', async () => {
  const { server, ann, bob, annId } = await two();
  const { world } = server;
  // The order and the payment must name the same goods and player. Only the field for the account
  // differs, `accountid` in one and `openid` in the other.
  const order = { goodsid: 7, exts: `${annId}|1|` };
  await fetchFrom(server, '/platform/order', { ...order, accountid: 'Ann' });
  await fetchFrom(server, '/test/PayCallback.php', { ...order, openid: 'Ann' });
  world.run(() => {
    role(bob.player).level = 60;
    // The guild is founded first, as its result is what Bob joins.
    join(bob.player, found(ann.player, { name: '面馆' }));
    occupy(ann.player, 1, 0, world.now);
  });
  // Collects the level from three independent places: a chat line, the list of guild members and
  // the owner shown at a town. The ten seconds keep the chat from refusing the repeated line.
  const levels = async () => {
    world.switches.ahead += 10;
    ann.ask('2.9', { btChatType: 7, szChatMsg: '在吗' });
    const { btVipLv } = await bob.hear('2.9');
    bob.ask('6.26');
    const member = (await bob.hear('6.27')).msg.find(({ onlyId }) => onlyId === annId)!;
    return [btVipLv, member.viplev, shownTown(bob.player, 1).simpledis![0]!.viplev];
  };
  expect(await levels()).toEqual([5, 5, 5]);
  ann.ask('2.27', { dwUserConfig: HIDES_VIP });
  expect(await levels()).toEqual([0, 0, 0]);
});

test('the best of the championship and the ladder learn when others worship them', async () => {
  const { server, ann, bob, annId } = await two();
  const { world } = server;
  for (const account of ['Ann', 'Bob']) {
    await fetchFrom(server, '/test/gifts', { account, level: 60, day: 8 });
  }
  world.run(() => {
    for (const hero of heroes(ann.player).all) hero.lev = 5000;
    // Ann takes the second place of the ladder, index 1, which is why the votes below read 0, 1,
    // 0.
    takePlace(ann.player, ladderOf(world)[1]!);
  });
  bob.ask('31.20', { querytype: LadderAsk.worship, parm3: annId });
  expect((await ann.hear('31.36')).heros.map(({ votes }) => votes)).toEqual([0, 1, 0]);

  world.switches.quiet = false;
  passDays(server, 1);
  const { topthree } = await ann.hear('16.48');
  expect(topthree[0]!.onlyid).toBe(annId);
  // Takes the message that came before the worship, so that the next one of this kind shows its
  // effect.
  await ann.hear('16.47');
  bob.ask('16.47', { nindex: 0 });
  expect((await ann.hear('16.47')).allmobaiInfo[0]!.itemcount).toBe(1);
});

test('the goods of a letter are taken once', async () => {
  const { ann } = await two();
  const take = () => ann.codeOf('8.5', { dwMailID: 1 });
  // The first attempt succeeds with 12. The second finds the goods gone and answers 16.
  expect([await take(), await take()]).toEqual([12, 16]);
});

test('a new name replaces the old one, which others can then use', async () => {
  const { ann, bob } = await two();
  ann.ask('2.55', { newname: 'Bob' });
  expect(await ann.hear('2.56')).toMatchObject({ thecode: 6 });
  ann.ask('2.55', { newname: 'Anna' });
  // The counter stands at 1, so the refused attempt before wasn't counted as a change.
  expect(await ann.hear('2.56')).toMatchObject({ thecode: 0, changenametime: 1 });
  // Works only after Ann has become Anna, which sets her old name free.
  bob.ask('2.55', { newname: 'Ann' });
  expect(await bob.hear('2.56')).toMatchObject({ thecode: 0 });
});

test('blocked players can neither write nor start friendly fights, and their earlier messages are hidden', async () => {
  const { server, ann, bob, annId, bobId } = await two();
  ann.ask('2.9', { btChatType: 7, szChatMsg: 'first' });
  await bob.hear('2.9');
  server.world.switches.ahead += 3;
  expect(await ann.codeOf('3.122', { opttype: 2, param1: 3, param2: 7 })).toBe(0);
  // A shared card arrives as an ordinary chat line from Ann with the card attached, so it is also
  // among the messages that blocking hides.
  const line = { btVipLv: 0, dwSrcOnlyId: annId, sharecardinfo: { cardonlyid: 3, cardlev: 1 } };
  expect(await bob.hear('2.9')).toMatchObject(line);
  // Logs Bob in again and counts the lines from Ann in his stored messages: two at first, the text
  // and the card, and none once she is blocked.
  const read = async () => {
    const { chatmsgs } = (await enter(server, 'Bob')).told('2.76');
    return chatmsgs.filter(({ dwSrcOnlyId }) => dwSrcOnlyId === annId).length;
  };
  expect(await read()).toBe(2);

  const back = await enter(server, 'Bob');
  back.ask('10.3', { btType: 1, dwOnlyId: annId });
  // Waits until the block is confirmed. Otherwise the next login might still show the old lines.
  await back.hear('10.8');
  expect(await read()).toBe(0);
  ann.ask('29.21', { taronlyid: bobId });
  expect(await ann.hear('29.22')).toMatchObject({ thecode: 2 });
});
