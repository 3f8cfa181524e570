import { expect, test } from 'vitest';
import { enter, fetchFrom, start } from '../testClient';

test('testers get what they ask for, or nothing at all', async () => {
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
  expect(ann.inbox).toMatchObject([{ code: '3.2', body: { item: { dwCount: 11 } } }]);
});
