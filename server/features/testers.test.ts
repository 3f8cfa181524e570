/*
 * Checks who gets an advanced start and what the local web route for gifts hands out. Each test
 * starts its own server, enters accounts by name and compares the messages that their clients were
 * told. The first three depend on the names and on who entered before, the last posts form fields
 * and then listens to the players online.
 */
import { expect, test } from 'vitest';
import { DAY } from '#utils/seconds';
import { serverDay } from '../player/role';
import { enter, fetchFrom, passDays, start } from '../testClient';

test('players begin with little, and testers with much', async () => {
  const server = await start({ switches: { gifts: false } });
  const ann = await enter(server, 'Ann');
  expect(ann.told('3.45').cards.map(({ cardid }) => cardid)).toEqual([190205, 102502]);
  expect(ann.told('2.12')).toMatchObject({ dwLevel: 1, dwGold: 20_000, dwZhuGold: 300 });
  // Heroes with fewer than four stars can't join a line-up.
  expect(ann.told('7.1').teams[0]!.infos).toMatchObject([{ cardonlyid: 1 }]);

  const tester = await enter(server, 'tester');
  expect(tester.told('3.45').cards).toHaveLength(94);
  expect(tester.told('2.12')).toMatchObject({ dwLevel: 100, dwGold: 51_000_000 });
  expect(tester.told('7.16')).toMatchObject({ finishedroundindex: 300 });
  // Ann was there first, so the tester's arrival must leave the day the server opened as it is.
  expect(tester.told('2.13').svropendate).toBe(ann.told('2.13').svropendate);
});

test('only the first player of a server can make it older by a name', async () => {
  const server = await start({ switches: { gifts: false } });
  const dayFor = async (account: string) => {
    const { svropendate, dwSystemTime } = (await enter(server, account)).told('2.13');
    // The opening is set to 15 days before the next midnight, so between 14 and 15 days have
    // passed, and rounding up gives 15.
    return Math.ceil((dwSystemTime - svropendate) / DAY);
  };
  expect(await dayFor('tester')).toBe(15);
  passDays(server, 3);
  // 15 + 3: a second matching name doesn't set the day to 15 again.
  expect(await dayFor('Test2')).toBe(18);
});

test('where others can play, nobody gets more by a name', async () => {
  const server = await start({ switches: { gifts: false }, inNetwork: true });
  const tester = await enter(server, 'tester');
  expect(tester.told('2.12')).toMatchObject({ dwLevel: 1, dwGold: 20_000 });
  expect(serverDay(server.world)).toBe(1);
});

test('testers get everything they request, or nothing', async () => {
  const server = await start();
  const [ann, bob] = [await enter(server, 'Ann'), await enter(server, 'Bob')];
  // A later `account` in the record replaces Ann's, and an empty one reaches everyone online.
  const ask = (record: object) => fetchFrom(server, '/test/gifts', { account: 'Ann', ...record });
  await ask({ level: '50', goods: '207012_10', heroes: '100105' });
  expect(await ann.hear('2.2')).toMatchObject({ type: 6, finalValue: 50 });
  expect(await ann.hear('3.2')).toMatchObject({ item: { dwBaseID: 207012, dwCount: 10 } });
  expect(await ann.hear('3.46')).toMatchObject({ cardinfo: { cardid: 100105 } });
  await ann.hear('2.60');

  await expect(ask({ level: '60', heroes: '7' })).rejects.toThrow();
  await expect(ask({ level: '60', goods: '999_1' })).rejects.toThrow();
  await ask({ account: '', goods: '207012_1' });
  expect(await bob.hear('3.2')).toMatchObject({ item: { dwCount: 1 } });
  // 10 from the first request plus 1 for everyone. The lengths must match too, so a refused
  // request may not leave another such message.
  const items = ann.inbox.filter(({ code }) => code === '3.2');
  expect(items).toMatchObject([{ body: { item: { dwCount: 11 } } }]);
});
