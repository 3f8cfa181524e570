/*
 * Tests the gifts for payments against a running server: paySmall orders and confirms a purchase,
 * and the client then claims gifts and reads the result codes. The tests share no state, as each
 * starts its own server. passDays moves over midnight, where a finished round gives way to the
 * next.
 */
import { expect, test } from 'vitest';
import { role } from '../core/accounts';
import { enter, fetchFrom, passDays, type Server, start, type TestClient } from '../testClient';

const SIX_UNITS = 1;
const SMALL = 1;

/** Pays six units, which is enough for VIP 1. */
async function paySmall(server: Server, { player }: TestClient) {
  const who = { accountid: 'Ann', openid: 'Ann', exts: `${player.id}|1` };
  await fetchFrom(server, '/platform/order', { ...who, goodsid: SIX_UNITS });
  await fetchFrom(server, '/test/PayCallback.php', { ...who, goodsid: SIX_UNITS });
}

test('payments before the last gift is claimed count for the next round', async () => {
  const server = await start({ switches: { gifts: false, quiet: true } });
  const ann = await enter(server, 'Ann');
  const pay = () => paySmall(server, ann);
  const take = async () => {
    ann.ask('13.23', { ntype: SMALL });
    // Midnight may have brought other results.
    for (;;) {
      const { maincmd, subcmd, code } = await ann.hear('2.6');
      // Results of other requests can come first, so messages are passed over until the one for
      // 13.23.
      if (`${maincmd}.${subcmd}` === '13.23') return code;
    }
  };
  for (let day = 1; day <= 7; day++) {
    await pay();
    if (day < 7) expect(await take()).toBe(1);
    passDays(server, 1);
  }
  // The eighth payment comes before the seventh gift is claimed. At midnight, 8 counted days less
  // 7 gifts leave 1 for round 2.
  await pay();
  expect([await take(), await take()]).toEqual([1, 3]);
  passDays(server, 1);
  const [small] = (await enter(server, 'Ann')).told('13.22').infos;
  expect(small).toMatchObject({ nround: 2, ntimes: 1, nawardlog: 0 });
});

test('one payment unlocks both further gifts of the day, and its VIP level gives room for heroes', async () => {
  const server = await start({ switches: { gifts: false, quiet: true } });
  const ann = await enter(server, 'Ann');
  server.world.run(() => {
    role(ann.player).level = 30;
  });
  const sign = () => ann.codeOf('13.18', { days: 1 });
  expect([await sign(), await sign()]).toEqual([1, 4]);
  await paySmall(server, ann);
  expect((await ann.hear('2.12')).finalherobagsize).toBe(110);
  // The payment allows two more claims, and the third is refused again.
  expect([await sign(), await sign(), await sign()]).toEqual([1, 1, 4]);
});
