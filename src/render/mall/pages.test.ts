/*
 * Plays through the mall pages that have managers of their own: changing shops, the fox's shop,
 * rare goods and the trade mall. Each test starts a session with `play`, acts through links, taps
 * or raw requests, and waits with `until` for the answer to show. Some tests also reach into the
 * server's world, to change its stock or clock or to count what the player really has. Screen and
 * server are thus compared, and not just one of them.
 */
import { expect, test, vi } from 'vitest';
import { Resource } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { changingShops, untilFilled } from '#logic/entity/changingShops';
import { CmnTable } from '#logic/tables/CmnTable';
import { HOUR } from '#utils/seconds';
import { shops } from '../../../server/features/mall/changingShops';
import { countOf } from '../../../server/goods';
import { countItems } from '../../../server/player/bag';
import { onlyAsked } from '../../../tests/alter';
import { seeGains } from '../../../tests/gains';
import { otherRows } from '../../../tests/otherRows';
import { play } from '../../../tests/play';
import { find, placeOf, read, said, tap, tapAt, textsOn, until } from '../../../tests/player';
import { GameAction } from '../managers/GameAction';
import { MgrRDMall } from './MgrRDMall';
import { markedOffers } from './markedOffers';
import { RandShopTip } from './RandShopTip';

const CHANGING = 1;
const [NOT_SOLD, NO_PACK] = [1, 999];

test('pages of other managers open within the mall, one at a time, whichever link opens them', async () => {
  await play({ level: 40 });
  const { s_ShopMgr: mall, s_SMShop: fox, m_RShop: rare, s_WebShop: trade } = GlobalRef;
  const changing = MgrRDMall.getMe();
  // Gives the place of the first page that shows. Place 0 is the mall's own box, which has
  // `visible` instead of `isOpen`.
  const shown = () =>
    [mall.uiView!.boxOwn, changing, fox, rare, trade].findIndex((one) =>
      'isOpen' in one ? one.isOpen : one.visible,
    );
  // Counts the managers alone. `shown` stops at its first match and would miss a second page left
  // open behind it.
  const count = () => [changing, fox, rare, trade].filter(({ isOpen }) => isOpen).length;
  // The fox's page comes up several times, from different pages before it, so that both opening it
  // and closing its predecessor are covered.
  const ways: [open: () => void, place: number][] = [
    [() => mall.OpenType(1, 6), 0],
    [() => GameAction.doAction(35), 2],
    [() => mall.OpenType(4), 3],
    [() => GameAction.doAction(35), 2],
    [() => mall.OpenType(0, 1), 1],
    [() => mall.OpenType(5), 4],
    [() => mall.OpenType(3), 0],
    [() => mall.OpenType(0, 2), 2],
    [() => mall.OpenType(0), 0],
  ];
  for (const [open, place] of ways) {
    open();
    await until(() => mall.isOpen && shown() === place);
    // Place 0 belongs to the mall itself, so no manager may be open there.
    expect(count()).toBe(place ? 1 : 0);
  }
  mall.TurnOff();
  // The link has to work from a closed mall too. The fox's page lies under the first tab, as
  // `OpenType(0, 2)` above shows.
  GameAction.doAction(35);
  await until(() => fox.isOpen);
  expect(mall.uiView!.tabShop.selectedIndex).toBe(0);
});

test('the source of a skin leads to the page of its camp', async () => {
  await play({ level: 30 });
  // Both links are followed in one session, so the second one must change the page while the mall
  // is already open.
  for (const [skin, name] of [
    [450105, '海上来客'],
    [450101, '月下白衣'],
  ] as const) {
    GameAction.doAction(224, { thing: skin });
    await until(() => find(`listItem/${name}`));
  }
});

test('the page of rare goods shows new players at which level they unlock', async () => {
  await play({ level: 5 });
  GameAction.doAction(194);
  const { m_RShop: rare } = GlobalRef;
  await until(() => rare.isOpen && rare.uiView!.labNone.text === '达到15级后开启珍宝阁');
  const tabs = GlobalRef.s_ShopMgr.uiView!.tabShop.items.filter(({ visible }) => visible);
  // Visible tabs must stand side by side: the third belongs at twice the width. If a hidden tab
  // kept its room, those after it would be off by one width instead of 0.
  const gaps = tabs.map(({ x, width }, place) => x - place * width);
  expect(gaps, 'no gap where a page is missing').toEqual(tabs.map(() => 0));
});

test('a shop shows when it is restocked and applies its purchase limits', async () => {
  // This is midnight UTC, so 57,600 seconds, or 16 hours, lead to midnight at UTC+8. The value 9
  // joins the bits 1 and 8 and gives the nearer of their times, 57,600 rather than 403,200.
  // Without bits there is no next filling.
  const now = 1_700_006_400;
  expect([1, 8, 16, 9, 0].map((bits) => untilFilled(bits, now))).toEqual([
    57_600,
    403_200,
    316_800,
    57_600,
    undefined,
  ]);

  const ann = await play({ level: 40, goods: '2_1000|1_10000000' });
  GlobalRef.s_ShopMgr.OpenType(0, 1);
  const page = MgrRDMall.getMe();
  await until(() => page.isOpen);
  const first = () => changingShops.of(CHANGING)!.items[0]!;
  const { itemid, itemcount } = first();
  const had = countItems(ann, itemid);
  // Number of items in one pack. Two packs are bought below, so the bag must grow by twice this
  // number.
  const { dwCount } = (page as any).goods[0];
  await tap(`listItem/${CmnTable.GetItemLB(itemid)!.name}:1`);
  await tap('btnAdd');
  await tap('btnBuy');
  await until(() => first().buyedcount === 2);
  expect([itemcount, countItems(ann, itemid) - had]).toEqual([2, 2 * dwCount]);
  expect(textsOn(page.uiView!.listItem.cells[0]!)).toContain('今日 2/2');
  // Sent past the dialog, since both packs are gone: the server itself has to refuse a third.
  page.send2svr('2.52', { querytype: 1, shoptype: CHANGING, itemindex: 0, buynum: 1 });
  await until(() => said().includes('已经售罄，等下一次补货吧'));

  // The first refresh is free, the next one needs confirmation.
  const ingots = () => countOf(ann, Resource.INGOTS);
  const before = ingots();
  await tap('btnReset2');
  await until(() => first().buyedcount === 0);
  expect(ingots()).toBe(before);
  // The dialog is opened on goods that the refresh replaces, and it must close by itself then.
  RandShopTip.getMe().open(page.uiView!.listItem.array[0] && (page as any).goods[0]);
  await until(() => RandShopTip.getMe().isOpen);
  // Query type 0 refreshes the shop, while 1 above buys. Sent directly, it skips the confirmation
  // but still costs 20 ingots, as the free refresh is used up.
  page.send2svr('2.52', { querytype: 0, shoptype: CHANGING });
  await until(() => !RandShopTip.getMe().isOpen);
  expect(ingots()).toBe(before - 20);
  await tap('btnReset2');
  await tap('btnConfirm');
  // Measured from the same start: 20 for the direct request and 20 for the confirmed one.
  await until(() => ingots() === before - 40);
});

test('a shop sells the rest if an update has removed some of its goods', async () => {
  const ann = await play({ level: 40, goods: '2_1000|1_10000000' });
  const page = MgrRDMall.getMe();
  const places = () => changingShops.of(CHANGING)!.items;
  const all = places().length;
  // Spoils two places on the server: one has an item and the other a pack that the shop's tables
  // don't offer. The page may open only after the change has reached the client.
  ann.world.run(() => {
    const shop = shops(ann).all[CHANGING]!;
    shop.items[0]!.itemid = NOT_SOLD;
    shop.items[1]!.itempack = NO_PACK;
    shop.fillings++;
  });
  await until(() => places()[1]!.itempack === NO_PACK);
  GlobalRef.s_ShopMgr.OpenType(0, 1);
  await until(() => page.isOpen);
  expect(page.uiView!.listItem.array).toHaveLength(all - 2);
  await tap('listItem/button:1');
  await tap('btnBuy');
  // The first cell now shows the third place. The purchase must be counted there, at index 2, and
  // not at the cell's own index 0.
  await until(() => places()[2]!.buyedcount === 1);
});

test('in other tables any shop may have changing goods, and goods of any type may be exchanged', async () => {
  await play();
  otherRows('randomshop_cp', ([row]) => [
    { ...row, id: 1, type: 8, ptTab: 31, tabName: '奇珍', resetType: 9 },
    { ...row, id: 2, type: 2 },
    { ...row, id: 3, type: 21 },
  ]);
  // Gives the goods of the camp exchange another type. `exchanged` goes by `ptTab` alone and must
  // still find them. The raw rows hold that number as text.
  otherRows('shangcheng_cp', (rows) =>
    rows.map((row) => (row.ptTab === '10' ? { ...row, type: 5 } : row)),
  );
  // A second session starts with the altered tables.
  await play({ level: 40, goods: '2_1000' });
  const { s_ShopMgr: mall } = GlobalRef;
  const page = MgrRDMall.getMe();
  const bought = (type: number) => changingShops.of(type)!.items[0]!.buyedcount;

  mall.OpenType(1, 31);
  await until(() => page.isOpen && find('listPoint/奇珍'));
  expect(textsOn(page.uiView!.listItem.cells[0]!).join()).toContain('今日 0/');
  await tap('listItem/button:1');
  await tap('btnBuy');
  await until(() => bought(8) === 1);
  mall.OpenType(1, 1);
  // This shop has no changing goods, so the manager's page must give way to the mall's own list.
  await until(() => !page.isOpen && find('listItem/button'));
  await tap('tabShop/晶核');
  await until(() => page.isOpen && page.m_Lb?.type === 2);
  mall.OpenType(0, 1);
  await until(() => page.isOpen && page.m_Lb?.type === 21);
  mall.OpenType(0);
  await until(() => !page.isOpen);

  mall.OpenLay();
  await until(() => find('shop3/listItem/button'));
});

test('marked offers are bought once automatically, others need confirmation if they cost ingots', async () => {
  const ann = await play({ level: 40, goods: '2_5000|1_100000000' });
  const fox = GlobalRef.s_SMShop;
  fox.TurnOn();
  await until(() => fox.isOpen && !!fox.uiView!.listGoods.array.length);
  const offers = () => (fox as any).m_ItmSell as { insData: any; tpl: any }[];
  const sold = () => offers().filter(({ insData }) => insData.bBuy).length;
  // The spy only records; requests still reach the server.
  const send = vi.spyOn(fox, 'send2svr');
  const purchases = () => send.mock.calls.filter(([code]) => code === '4.39').length;

  markedOffers.rows = offers()
    .slice(0, 2)
    .map(({ tpl }) => tpl.id);
  fox.GoodsRefresh();
  // Marking alone buys nothing as long as the switch is off.
  expect(purchases()).toBe(0);
  tapAt(await placeOf('checkEffect0'));
  // Redraws while the answers may still be on their way. Each marked offer must be requested once,
  // so two requests remain the total.
  for (let time = 0; time < 3; time++) fox.DrawUI();
  await until(() => sold() === 2);
  expect(purchases()).toBe(2);
  // Switches automatic buying off again, so that it can't interfere with the purchases and
  // refreshes below.
  await tap('checkEffect0');

  const copper = offers().filter(({ insData, tpl }) => tpl.costType === 1 && !insData.bBuy);
  // The stock may have no copper goods left to buy, and then there is nothing to confirm.
  if (copper.length) {
    const before = countOf(ann, Resource.COPPER);
    await tap('btnBuyAll');
    expect(await read('htmlDesc')).toContain(`买下这${copper.length}件`);
    expect(countOf(ann, Resource.COPPER)).toBe(before);
    await tap('btnConfirm');
    await until(() => sold() === 2 + copper.length);
    await seeGains();
  }
  expect(fox.uiView!.btnBuyAll.visible).toBe(false);

  // The first offer's id changes with each filling, which tells that a refresh has arrived even if
  // the same goods come up again.
  const firstId = () => offers()[0]!.insData.i64Id;
  const refresh = async (...taps: string[]) => {
    const before = firstId();
    for (const one of taps) await tap(one);
    await until(() => firstId() !== before);
  };
  // Three refreshes go through without confirmation. The next one costs 20 ingots, and the label
  // then announces 40 for the one after it.
  for (let time = 0; time < 3; time++) await refresh('btnRefresh');
  const ingots = countOf(ann, Resource.INGOTS);
  await refresh('btnRefreshByYB', 'btnConfirm');
  expect(countOf(ann, Resource.INGOTS)).toBe(ingots - 20);
  expect(fox.uiView!.labPrice.text).toBe('40');
});

test('goods of the trade mall are sold out for all players until they are restocked', async () => {
  const ann = await play({ level: 60, day: 30, heroes: '100106', goods: '2_5000' });
  const { world } = ann;
  const { s_ShopMgr: mall, s_WebShop: trade } = GlobalRef;
  mall.OpenType(5);
  const states = () => (trade.uiView?.listItem.array ?? []).map(({ state }) => state);
  await until(() => trade.isOpen && !!trade.uiView!.labTime.text);
  expect(states().length).toBe(10);
  onlyAsked('28.234', '2.7');
  await tap('listItem/button:1');
  await tap('btnBuy');
  await until(() => states()[0] === 'sold');
  // The goods are sold out by now. A direct request gets past the list, and the server must answer
  // that somebody else was faster.
  trade.send2svr('4.19', { dwGoodsID: 4001, nCount: 1 });
  await until(() => said().includes('被别人抢先一步买走了'));
  // Moves the server's clock two hours ahead; the tick lets it act on the new time.
  world.switches.ahead += 2 * HOUR;
  world.tick();
  // The mall returns to its first page if midnight has passed.
  await until(() => {
    if (!trade.isOpen) mall.OpenType(5);
    return states().every((state) => state === 'open');
  });
});
