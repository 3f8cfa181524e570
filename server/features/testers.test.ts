import { expect, test } from 'vitest';
import { enter, fetchFrom, start } from '../testClient';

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
  const { svropendate, dwSystemTime } = tester.told('2.13');
  expect(Math.floor((dwSystemTime - svropendate) / 86400)).toBe(14);
});

test('testers get everything they request, or nothing', async () => {
  const server = await start();
  const [ann, bob] = [await enter(server, 'Ann'), await enter(server, 'Bob')];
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
  const items = ann.inbox.filter(({ code }) => code === '3.2');
  expect(items).toMatchObject([{ body: { item: { dwCount: 11 } } }]);
});
