import { expect, test } from 'vitest';
import { enter, fetchFrom, passDays, start } from '../testClient';

const SIX_UNITS = 1;
const SMALL = 1;

test('who takes the last gift a day later keeps what he recharges until then', async () => {
  const server = await start({ switches: { gifts: false, quiet: true } });
  const ann = await enter(server, 'Ann');
  const who = { accountid: 'Ann', openid: 'Ann', exts: `${ann.player.id}|1` };
  const pay = async () => {
    await fetchFrom(server, '/platform/order', { ...who, goodsid: SIX_UNITS });
    await fetchFrom(server, '/test/PayCallback.php', { ...who, goodsid: SIX_UNITS });
  };
  const take = async () => {
    ann.ask('13.23', { ntype: SMALL });
    // Midnight has brought results as well.
    for (;;) {
      const { maincmd, subcmd, code } = await ann.hear('2.6');
      if (`${maincmd}.${subcmd}` === '13.23') return code;
    }
  };
  for (let day = 1; day <= 7; day++) {
    await pay();
    if (day < 7) expect(await take()).toBe(1);
    passDays(server, 1);
  }
  await pay();
  expect([await take(), await take()]).toEqual([1, 3]);
  passDays(server, 1);
  const [small] = (await enter(server, 'Ann')).told('13.22').infos;
  expect(small).toMatchObject({ nround: 2, ntimes: 1, nawardlog: 0 });
});
