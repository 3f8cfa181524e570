/*
 * Plays the shop for limited packs through its page against a test server, moving the server clock
 * to reach the resets. The first test claims the free pack of each tab and checks that one day
 * renews only the daily one. The second buys the bundle for ten days and follows its deliveries,
 * first directly and then by letter.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { isBundle, packsFor } from '#logic/entity/dayPacks';
import { DAY } from '#utils/seconds';
import { countOf } from '../../../server/goods';
import { letterBox } from '../../../server/player/mail';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { find, tap, textsOn, until } from '../../../tests/player';

const packs = () => textsOn(GlobalRef.s_LimitShop.uiView!.listItem);
const RARE_COIN = 400097;

test('each tab has a free pack, reset after a day, a week or two weeks', async () => {
  const ann = await play({ level: 30, day: 1 });
  const { s_LimitShop: shop } = GlobalRef;
  shop.TurnOn();
  await tap('btnFree');
  await until(() => !find('btnFree') && !find('imgTip0'));
  await seeGains();
  // The daily pack is already claimed, which leaves the other two shelves.
  for (const tag of ['week', 'twoWeek'] as const) {
    shop.openByTag(tag);
    await tap('btnFree');
    await until(() => !find('btnFree'));
    await seeGains();
  }
  ann.world.switches.ahead += DAY;
  await until(() => find('imgTip0'));
  // The weekly pack stays claimed after one day, and the page still shows the two-week tab, so no
  // free button appears.
  expect([find('imgTip1'), find('btnFree')]).toEqual([undefined, undefined]);
  await tap('每日');
  await until(() => find('btnFree'));
});

test("a bundle for ten days delivers each day's packs, even while the player is offline", async () => {
  const ann = await play({ level: 30, day: 1 });
  const { s_LimitShop: shop } = GlobalRef;
  const letters = () => letterBox(ann).all.filter(({ szSenderName }) => szSenderName === '云川');
  // Looks at the first letter that contains the coins.
  const coins = () =>
    letters()
      .flatMap(({ stItems }) => stItems)
      .find(({ dwItemId }) => dwItemId === RARE_COIN)?.dwItemNum;
  shop.TurnOn();
  await tap('btn7D');
  await tap('btnConfirm');
  await seeGains();
  await until(() => packs().filter((text) => text === '已购买').length === 3);
  expect(countOf(ann, RARE_COIN)).toBe(3);
  const { btnYj, btn7D } = shop.uiView!;
  expect([btnYj.disabled, btn7D.disabled]).toEqual([true, true]);
  expect([btnYj.label, btn7D.label]).toEqual(['已售罄', '已购买']);

  ann.world.switches.ahead += DAY;
  await until(() => letters().length === 1);
  expect(coins()).toBe(3);
  await until(() => packs().filter((text) => text === '已购买').length === 3);

  // Now 21 days have passed, well beyond the end of the bundle.
  ann.world.switches.ahead += 20 * DAY;
  await until(() => letters().length === 2);
  // Three coins came with the purchase and three with the first letter. The remaining eight days
  // arrive together: 8 × 3 = 24.
  expect(
    letters()
      .at(-1)!
      .stItems.find(({ dwItemId }) => dwItemId === RARE_COIN)?.dwItemNum,
  ).toBe(24);
  // Once the bundle has ended, packs and bundle can be bought again.
  await until(() => !packs().includes('已购买') && !btn7D.disabled);

  // A server may name only the bundle for one day, and not what it has brought.
  const nrechargeid = packsFor(1, { day: 1, vip: 0 }).find(isBundle)!.nrechargeid;
  ann.world.run(() => ann.send('13.36', { infos: [{ nrechargeid, ntimes: 1, ntype: 1 }] }));
  await until(() => btn7D.disabled);
});
