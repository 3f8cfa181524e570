/*
 * Plays through the mall's ordinary shops, the road's shop, the camp exchange and the purchase
 * dialogs. Most tests follow a player's path from a link or tap to a purchase and then check the
 * label, the state of the ware or the bag. Others check the tables against the pages, or feed a
 * dialog made-up goods to see which quantities it allows. Each test begins with its own `play`,
 * whose level and goods decide what is unlocked and affordable.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { campaign } from '#logic/entity/Campaign';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { countItems } from '../../../server/player/bag';
import { winStages } from '../../../server/player/stages';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { placeOf, said, tap, tapAfter, textsOn, until } from '../../../tests/player';
import { GameAction } from '../managers/GameAction';
import type { BuyTip } from './BuyTip';
import type { GoodsWare } from './goods';
import { LayShop } from './LayShop';
import { RandShopTip } from './RandShopTip';
import { RareShopTip } from './RareShopTip';

const SCROLL = 207012;
const LOTUS = 207013;

test("the road's shop unlocks goods by stages and applies their purchase limits", async () => {
  const ann = await play({ level: 20, goods: '2_500' });
  ann.world.run(() => winStages(ann, 25));
  const road = GlobalRef.s_WCStepRwd;
  await until(() => campaign.won === 25);
  // The dot marks goods that are still to be bought. After ten stages there is only the first.
  await until(() => GlobalRef.s_XGShop.chkGoods(7, 10));
  road.TurnOn();
  await tap('进度商店');
  const shown = () => textsOn(road.uiView!.listItem.cells[0]!);
  const wares = () =>
    (road.uiView!.listItem.array as GoodsWare[]).map(({ goods, state }) => [goods.id, state]);
  // With 25 stages won the first two are open, and the third still waits.
  expect(wares().slice(0, 3)).toEqual([
    [7001, 'open'],
    [7002, 'open'],
    [7003, 'locked'],
  ]);
  const had = countItems(ann, SCROLL);
  expect(shown()).toContain('限购 0/1');
  await tap('listItem/110:1');
  await tap('btnBuy');
  // It keeps its place, or a second tap would offer the next one.
  await until(() => wares()[0]![1] === 'sold');
  expect([countItems(ann, SCROLL), wares()[0]![0]]).toEqual([had + 1, 7001]);
  // With 7001 sold, nothing is left at ten stages. At 25 the dot stays, because 7002 is open and
  // not yet bought.
  expect([10, 25].map((won) => GlobalRef.s_XGShop.chkGoods(7, won))).toEqual([false, true]);

  await tap('通过30关解锁');
  expect(said()).toContain('先再往前走一段，这件货才会上架');
});

test('the camp exchange counts what was bought at once', async () => {
  await play({ level: 20, goods: '480021_40' });
  GlobalRef.s_ShopMgr.OpenLay(441001);
  await tap('listItem/四星朋克伙伴');
  await tap('btnBuy');
  // The label must change in the open list, without a new visit to the shop.
  await until(() => textsOn(LayShop.getMe().uiView!.listItem).includes('本周 1/2'));
});

test('rewards of the road are given once, and again only if the host supports videos', async () => {
  const ann = await play({ level: 20 });
  ann.world.run(() => winStages(ann, 5));
  const road = GlobalRef.s_WCStepRwd;
  await until(() => road.HasRwd);
  const platform = PlatformInterface.getMe();
  // Makes the client believe that videos are available. The change is undone afterwards, as the
  // platform object outlives this test.
  Object.assign(platform, { CanShowAD: true });
  onTestFinished(() => void Object.assign(platform, { CanShowAD: false }));
  // Reports the video as seen at once, so the client goes on to ask for the second reward.
  vi.spyOn(platform, 'ShowPlatAD').mockImplementation((_place, _name, seen) => void seen.run());

  const had = countItems(ann, SCROLL);
  road.TurnOn();
  await until(() => road.isOpen);
  // Asks twice for the same reward. Only one scroll may arrive, as the count at the end shows.
  for (let time = 0; time < 2; time++) road.send2svr('7.14', { opttype: 4, param: 1 });
  await until(() => !road.HasRwd);
  await seeGains();
  await tap('double');
  // The server doesn't rely on the client here and refuses, so the bag stays at one scroll more
  // than before.
  await until(() => said().includes('这里没有视频可看'));
  expect(countItems(ann, SCROLL)).toBe(had + 1);
});

test('every link into the mall opens a shop that has the goods which items list as their source', async () => {
  await play({ level: 100, day: 30, heroes: '100108' });
  const mall = GlobalRef.s_ShopMgr;
  const places: [way: number, page: number, shop?: string][] = [
    [118, 0],
    [37, 1, '友情'],
    [121, 1, '征战'],
    [123, 1, '远征'],
    [111, 1, '竞技'],
    [124, 1, '寻宝'],
    [125, 1, '武神'],
    [126, 1, '阅历'],
    [127, 1, '天梯'],
    [162, 1, '饰品'],
    [195, 1, '夺宝'],
    [238, 1, '公会'],
    [254, 1, '彩钻'],
    [269, 1, '领地'],
    [129, 2],
    [224, 3],
  ];
  for (const [way, page, shop] of places) {
    GameAction.doAction(way);
    await until(() => mall.isOpen && mall.uiView!.tabShop.selectedIndex === page);
    const { listItem, listPoint, tabBelong } = mall.uiView!;
    if (shop) expect(listPoint.selectedItem.name).toBe(shop);
    const offered = new Set<number>();
    // Page 3 splits its goods among five camps, which are gathered one after another. The other
    // pages need a single pass.
    for (let camp = 0; camp < (page === 3 ? 5 : 1); camp++) {
      tabBelong.selectedIndex = camp;
      for (const { goods } of listItem.array as GoodsWare[]) offered.add(goods.dwBaseId);
    }
    // `getWay` joins several numbers with underscores. Splitting it keeps 37 from matching 237, as
    // a plain text search would.
    const promised = CmnTable.GetLBList('wuping_cp_utf8').filter(({ getWay }) =>
      `${getWay}`.split('_').includes(`${way}`),
    );
    // Without this, a link that no item names would pass the next check with an empty list.
    expect(promised.length).toBeGreaterThan(0);
    expect(promised.filter(({ id }) => !offered.has(id)).map(({ name }) => name)).toEqual([]);
    mall.TurnOff();
  }
});

test('a link to a locked shop says when it unlocks', async () => {
  // One level below the 21 that the message asks for.
  await play({ level: 20 });
  GameAction.doAction(123);
  await until(() => said().includes('达到21级后开启远征'));
});

test('dialogs offer as many as are left and affordable', async () => {
  await play({ level: 20 });
  const own = ResTypeEm.GetOwnResNum(ResTypeEm.RTE_YB);
  const tpl = GetLB('shangcheng_cp').getDetail(5001)!;
  // Three are left, as 5 - 2 = 3, and at a price of 1 the limit decides rather than the purse.
  const rare = { tpl, limit: 5, gotted: 2, price: 1, cointype: ResTypeEm.RTE_YB };
  const drawn = {
    id: 3,
    type: 1,
    dwBaseId: SCROLL,
    dwCount: 1,
    cost: 5,
    costItem: 0,
    costCoin: ResTypeEm.RTE_YB,
    buyed: 0,
    limit: 0,
    singleBuyMax: 0,
    count: '0',
  };
  // Reads the initial quantity, the slider's maximum and the discount. A slider that can't be
  // moved counts as 'fixed'.
  const read = ({ uiView }: BuyTip<any>) => {
    const { labNum, sliderNum, labCounts } = uiView!;
    return [labNum.text, sliderNum.disabled ? 'fixed' : sliderNum.max, labCounts.text];
  };
  const rarely = RareShopTip.getMe();
  const anew = RandShopTip.getMe();
  const cases: [tip: BuyTip<any>, data: object, shown: unknown[]][] = [
    [rarely, rare, ['1', 3, '']],
    [rarely, { ...rare, limit: -1, price: Math.floor(own / 2.5) }, ['1', 2, '']],
    [anew, drawn, ['1', 99, '']],
    [anew, { ...drawn, limit: 3, buyed: 3 }, ['0', 'fixed', '']],
    [anew, { ...drawn, limit: 9, singleBuyMax: 4, count: '8000' }, ['1', 4, '8折']],
  ];
  for (const [tip, data, shown] of cases) {
    tip.open(data);
    await until(() => tip.isOpen);
    expect(read(tip)).toEqual(shown);
    tip.TurnOff();
  }

  // Holds the request back, so that only its content is checked and the server never sees the
  // made-up goods.
  const send = vi.spyOn(anew, 'send2svr').mockImplementation(() => {});
  anew.open({ ...drawn, limit: 2 });
  // Three taps from 1 would lead to 4, but the limit stops the count at 2.
  for (let time = 0; time < 3; time++) await tap('btnAdd');
  await tap('btnBuy');
  const bought = { querytype: 1, shoptype: 1, itemindex: 3, buynum: 2 };
  expect(send.mock.calls).toEqual([['2.52', bought]]);

  // The count can be changed as soon as the window is open, also where the last tap was. The window
  // opens in the same place only from the second time on, as it keeps 购买 away from the finger.
  for (const pauses of [[400], [800], [800, 400]]) {
    anew.TurnOff();
    anew.open(drawn);
    const more = await placeOf('btnAdd');
    for (const ms of pauses) tapAfter(ms, more);
  }
  // Each opening starts again at 1, so only the two taps of the last round count: 1 + 2 = 3.
  expect(anew.uiView!.labNum.text).toBe('3');
});

test('daily goods are restocked by a paid reset and at midnight, also while the mall is open', async () => {
  const { world } = await play({ level: 20, goods: '2_500' });
  const mall = GlobalRef.s_ShopMgr;
  mall.OpenType();
  const first = () => textsOn(mall.uiView!.listItem.cells[0]!);
  const buy = async () => {
    await tap('listItem/60:1');
    await tap('btnBuy');
    await until(() => first().includes('今日 1/1'));
  };
  // A reset before any purchase is refused with a message, and no confirmation is expected.
  await tap('btnReset');
  await until(() => said().includes('都还没买过'));
  await buy();
  await tap('btnReset');
  await tap('btnConfirm');
  await until(() => first().includes('今日 0/1'));
  await buy();
  // A whole day passes while the list is on screen, which must update without being reopened.
  world.switches.ahead += 86400;
  world.tick();
  await until(() => first().includes('今日 0/1'));
});

test('a link for an item scrolls to it, and the next opening starts at the top', async () => {
  await play({ level: 60 });
  const { s_ShopMgr: mall } = GlobalRef;
  const firstSeen = () => mall.uiView!.listItem.startIndex;
  // The lotus lies far enough down that the list can't show it from the top, so a start index
  // above 0 proves the scrolling.
  GameAction.doAction(118, { thing: LOTUS });
  await until(() => mall.isOpen && firstSeen() > 0);
  mall.TurnOff();
  GameAction.doAction(118);
  await until(() => mall.isOpen && firstSeen() === 0);
});
