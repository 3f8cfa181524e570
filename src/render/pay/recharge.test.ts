/*
 * Plays through purchases the way a player makes them, tapping the interface and comparing the
 * goods counted on the server with those expected. An order starts with a tap on a price or with
 * `EconomySrv.rechargeGoods`, and a second step, `btnConfirm` or `confirmPayment`, pays for it.
 * Because an order repeated too soon counts as the same one, tests call `forgetPayments` before
 * repeating it or poll until it is accepted. Slow answers, lost answers, broken connections and
 * later days are simulated through the world's switches and the helpers for payments. The
 * remaining tests cover what payments lead to: funds, gifts, navigation between windows, and what
 * remains visible while payments are closed.
 */
import { expect, test, vi } from 'vitest';
import { ActPanelType } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { dailyCards } from '#logic/entity/dailyCards';
import { firstRechargeOf } from '#logic/entity/firstRecharge';
import { TestRechargeManager } from '#logic/mng/TestRechargeManager';
import { TipReLinkNew } from '#logic/mng/TipReLinkNew';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { EconomySrv } from '#utils/EconomySrv';
import { DAY } from '#utils/seconds';
import { monthFunds } from '../../../server/features/monthFunds';
import { countOf } from '../../../server/goods';
import { seeGains } from '../../../tests/gains';
import { buy, confirmPayment, forgetPayments, loseAnswerOf } from '../../../tests/payment';
import { answered, play } from '../../../tests/play';
import { find, placeOf, read, said, tap, tapAt, textsOn, until, wait } from '../../../tests/player';
import { LayGotEasy } from '../item/LayGotEasy';
import { MonthCardGet } from '../welfare/MonthCardGet';

test('the first purchase of an amount gives double, and payments raise the VIP level', async () => {
  const ann = await play({ level: 30 });
  const ingots = () => countOf(ann, 2);
  const before = ingots();
  // Counts the amounts still marked with a first-purchase bonus. It reads the list afresh on each
  // call, so the list must be on screen.
  const offers = () =>
    textsOn(find('listItem')!).filter((text) => text.startsWith('首充送')).length;
  GlobalRef.s_YBShopMgr.TurnOn();
  await until(() => GlobalRef.s_RechargeMgr.isOpen && find('listItem'));
  wait(1000);
  const all = offers();
  await tap('6元');
  await tap('btnConfirm');
  // The purchase is worth 60 ingots and doubled to 120, and exactly one offer goes from the list,
  // so the bonus belongs to the amount and not to the player's first payment as a whole.
  await until(() => ingots() === before + 120 && offers() === all - 1);
  // Repeated too soon, it would count as the same purchase.
  await until(() => EconomySrv.rechargeGoods(1));
  await tap('btnConfirm');
  // The bonus for this amount is used up, so only 60 more arrive: 120 + 60 = 180.
  await until(() => ingots() === before + 180);
  expect(GlobalData.VipLev).toBe(1);
});

test('if the answer to a payment is lost, the goods arrive once, and confirming again reports success', async () => {
  const ann = await play({ level: 30 });
  const before = countOf(ann, 2);
  await until(() => EconomySrv.rechargeGoods(1));
  // Must be set before the tap, as it concerns the answer to that payment. The payment itself
  // still reaches the server, which is why the goods arrive although the player sees an error.
  loseAnswerOf('PayCallback');
  await tap('btnConfirm');
  await until(() => said().includes('数据有误') && countOf(ann, 2) === before + 120);
  forgetPayments();
  await confirmPayment();
  await until(() => said().includes('支付成功'));
  // Still 120 and not 180 or 240: the second confirmation is recognised as the order that was
  // already paid.
  expect(countOf(ann, 2)).toBe(before + 120);
});

test('if the window is closed during a payment whose answer is lost, the same order is offered again', async () => {
  const ann = await play({ level: 30 });
  const before = countOf(ann, 2);
  const window = TestRechargeManager.getMe();
  await until(() => EconomySrv.rechargeGoods(1));
  // Both places are looked up in advance because looking them up is asynchronous. The taps below
  // can then follow each other directly, while the payment is still under way.
  const [confirm, cancel] = [await placeOf('btnConfirm'), await placeOf('btnCancel')];
  ann.world.switches.slow = 400;
  loseAnswerOf('PayCallback');
  // The second tap on confirm must not pay again, and the tap on cancel closes the window although
  // the outcome of the payment is still unknown.
  for (const place of [confirm, confirm, cancel]) tapAt(place);
  expect(window.isOpen).toBe(false);
  forgetPayments();
  // With the repetition forgotten, a refusal can only come from the first order, which is still
  // unsettled.
  expect(EconomySrv.rechargeGoods(1)).toBe(false);
  // The window opens again by itself once the error is known, so the player can settle the same
  // order.
  await until(() => said().includes('数据有误') && window.isOpen);
  ann.world.switches.slow = 0;
  await confirmPayment();
  await until(() => said().includes('支付成功'));
  // Two taps and a later confirmation concern one order, so the goods are credited once.
  expect(countOf(ann, 2)).toBe(before + 120);
});

test('on a slow connection, further taps neither order again nor change the order', async () => {
  const { world } = await play({ level: 30 });
  GlobalRef.s_YBShopMgr.TurnOn();
  await until(() => GlobalRef.s_YBShopMgr.isOpen && find('listItem'));
  wait(1000);
  forgetPayments();
  // The spy still calls the real method. It only counts how many orders reach the platform.
  const orders = vi.spyOn(PlatformInterface.getMe(), 'RunRecharge');
  // The window for the first one may open at any moment.
  const [first, second] = [await placeOf('6元'), await placeOf('30元')];
  world.switches.slow = 400;
  for (let taps = 0; taps < 4; taps++) {
    tapAt(first);
    wait(700);
  }
  // Repeated taps on the same amount are dropped silently, without a complaint about ordering too
  // often. The player sees the sign for waiting instead.
  expect(said()).not.toContain('太频繁');
  expect(find('waitingSign')).toBeDefined();
  forgetPayments();
  // A different amount gets a message rather than silence, since ignoring it would leave the
  // player believing that this amount had been chosen.
  tapAt(second);
  expect(said()).toContain('太频繁');
  await until(() => find('labPrice'));
  forgetPayments();
  expect(EconomySrv.rechargeGoods(2)).toBe(false);
  // The price is that of the first tap, so neither the tap on 30元 nor the direct call for another
  // item has replaced the order.
  expect(await read('labPrice')).toBe('6元');
  expect(orders).toHaveBeenCalledOnce();
});

test('closing the window leads back to the previous page', async () => {
  await play({ level: 60, day: 8 });
  const { s_TabExchange: auction, s_RechargeMgr: recharge, s_FuLi_Sign: welfare } = GlobalRef;
  auction.TurnOn();
  await until(() => auction.isOpen);
  // Both windows are opened above the auction in turn. Closing them must uncover the auction, not
  // lead to the hunt, which is where closing ends when no page lies below.
  for (const window of [recharge, welfare]) {
    window.TurnOn();
    await until(() => window.isOpen);
    await tap('btnClose');
    await until(() => !window.isOpen);
    expect(auction.isOpen).toBe(true);
    expect(GlobalRef.s_Guaji.isOpen).toBe(false);
  }
});

test('a requested tab is selected once, and closing the window leads to the hunt', async () => {
  await play({ level: 30 });
  const { s_RechargeMgr: recharge, s_Guaji: hunt } = GlobalRef;
  recharge.openTag('bR');
  await until(() => GlobalRef.s_YBShopMgr.isOpen);
  await tap('btnClose');
  await until(() => !recharge.isOpen && hunt.isOpen);
  // This time no tab is requested. Closing must again end at the hunt, with nothing left over from
  // the tab requested before.
  recharge.TurnOn();
  await until(() => recharge.isOpen);
  await tap('btnClose');
  await until(() => !recharge.isOpen);
  expect(hunt.isOpen).toBe(true);
});

test('a window that is open below others comes to the front when one of them leads there', async () => {
  await play({ level: 60, day: 15 });
  const { s_RechargeMgr: recharge, s_FuLi_Sign: welfare } = GlobalRef;
  recharge.openTag('indulgence');
  await tap('去激活月卡');
  await tap('去充值');
  await tap('btnClose');
  // The recharge window was opened first and welfare above it. The link 去充值 must raise the
  // recharge window, so that the tap on close hits it and leaves welfare open. Had it stayed
  // below, the result would be the reverse.
  expect([recharge.isOpen, welfare.isOpen]).toEqual([false, true]);

  const { s_HD_Limit: gifts, s_GoldMgr: touch } = GlobalRef;
  for (const window of [gifts, touch]) {
    window.TurnOn();
    await until(() => window.isOpen);
  }
  // The same rule with another pair: the gifts were opened first, the second window covers them,
  // and its link brings them to the front to be closed first.
  await tap('去看活动');
  await tap('btnClose');
  expect([gifts.isOpen, touch.isOpen]).toEqual([false, true]);
});

test('a fund pays out all reached steps as soon as its stage is bought', async () => {
  const ann = await play({ level: 30 });
  GlobalRef.s_FoundMgr.TurnOn();
  await until(() => GlobalRef.s_FoundMgr.isOpen && find('boxCoins'));
  expect(find('take')).toBeUndefined();
  await buy('btnBuy');
  // The payment also activates both month cards.
  await until(() => find('btnQianWang') && find('take:3') && find('Tip1'));
  MonthCardGet.getMe().TurnOff();
  const before = countOf(ann, 2);
  // `take:3` exists only while at least three buttons are left. After the first claim `take:3`
  // must be gone, then `take:2`, then `take:1`, so `left` runs from 2 to 0.
  for (const left of [2, 1, 0]) {
    await tap('take:1');
    await until(() => !find(`take:${left + 1}`));
    // Gains in ingots are shown above the page.
    await seeGains();
  }
  expect(countOf(ann, 2)).toBe(before + 270 + 300 + 330);
  await until(() => !find('Tip1'));
  // Paying for the same stage again gives the price in ingots.
  await until(() => EconomySrv.rechargeGoods(3901));
  await confirmPayment();
  // The three steps gave 270 + 300 + 330 = 900, and the repeated payment adds 980 on top of them.
  await until(() => countOf(ann, 2) === before + 900 + 980);
});

test('a fund whose rewards are all claimed leaves the tab bar when the page is closed', async () => {
  const ann = await play({ level: 100 });
  // Credits the payment directly on the server, without going through the windows for paying.
  ann.world.run(() => ann.world.features.paid(ann, 3901, ''));
  const { s_FoundMgr: page, s_MonthFound: frame } = GlobalRef;
  page.openFromIcon();
  await until(() => page.isOpen && find('take'));
  // Claims the ten steps by message instead of by tapping, waiting for each answer before the next
  // claim.
  for (let order = 1; order <= 10; order++) {
    page.send2svr('13.32', { type: 1, step: 1, order });
    await answered();
  }
  await until(() => !find('take'));
  await seeGains();
  // The tab is kept in a variable so that the same object can be checked before and after closing.
  // It has to stay visible while the page is open, even though nothing is left to claim.
  const level = frame.uiView!.tabChange.items[2]!;
  expect(level.visible).toBe(true);
  frame.TurnOff();
  page.openFromIcon();
  await until(() => page.isOpen && find('labName'));
  // On reopening, the exhausted fund is skipped and the page shows another one.
  expect([level.visible, await read('jijin/labName')]).toEqual([false, '试炼塔基金']);
});

test('month-card funds require a card and pay out once a day', async () => {
  const ann = await play({ level: 30, day: 4 });
  const { s_MonthFound: page } = GlobalRef;
  page.TurnOn();
  await until(() => page.isOpen && find('boxGo'));
  await tap('btnBuy');
  // Without a card nothing is sold. The player is told why and taken to the page where cards are
  // bought.
  await until(() => said().includes('先激活月卡') && GlobalRef.s_MonCard.isOpen);

  await until(() => EconomySrv.rechargeGoods(2));
  await confirmPayment();
  await until(() => dailyCards.hasMonthCard && find('btnQianWang'));
  await tap('btnQianWang');
  page.TurnOn();
  await until(() => page.isOpen && find('boxAct') && !find('imgBubble'));
  const before = countOf(ann, 2);
  await buy('btnBuy');
  await until(() => countOf(ann, 2) === before + 300 && find('state1') === undefined);
  const got = LayGotEasy.getMe();
  await until(() => got.isOpen);
  got.TurnOff();
  await tap('第1天');
  await until(() => find('state1'));
  // The first day is claimed, but the second is refused until the date has changed.
  await tap('第2天');
  await until(() => said().includes('还没到这一天'));
  ann.world.switches.ahead += DAY;
  // The change of day closes the page, so it has to be opened again before the second day can be
  // claimed.
  await until(() => !page.isOpen);
  page.TurnOn();
  await until(() => page.isOpen);
  await tap('第2天');
  await until(() => find('state1:2'));
});

test('a month-card fund that has paid out completely can be bought again, with other goods', async () => {
  const ann = await play({ level: 30, day: 1 });
  const { world } = ann;
  const fund = () => monthFunds(ann).all[3]!;
  world.run(() => world.features.paid(ann, 3911, ''));
  expect(fund()).toMatchObject({ round: 1, from: 1 });
  // Day 1 plus 19 is day 20, on which all twenty daily rewards are due.
  world.switches.ahead += 19 * DAY;
  await until(() => GlobalData.data.SvrOpenDay === 20);
  const before = countOf(ann, 2);
  for (let order = 1; order <= 20; order++) GlobalRef.send2svr('28.89', { type: 3, ver: 1, order });
  // Each claimed day sets the bit of its number. Days 1 to 20 give the sum of 2^1 to 2^20, which
  // is 2^21 - 2; bit 0 stays unused.
  await until(() => fund().taken === 2 ** 21 - 2);
  expect(countOf(ann, 2)).toBe(before + 4 * 79);
  world.switches.ahead += DAY;
  await until(() => fund().round === 2);
  // In the new round `from` is 0 and no day is taken, so the fund counts as not bought, unlike
  // `from: 1` after the payment above.
  expect(fund()).toEqual({ round: 2, from: 0, taken: 0 });
});

test('the first payments of each day unlock gifts', async () => {
  const ann = await play({ level: 30 });
  const { s_DayShouChong: gifts } = GlobalRef;
  const isIconThere = () => GlobalRef.s_ActIcons.isWanted(12);
  await until(isIconThere);
  gifts.TurnOn();
  await until(() => find('btnCharge'));
  await tap('btnCharge');
  await until(() => GlobalRef.s_YBShopMgr.isOpen);
  await until(() => EconomySrv.rechargeGoods(2));
  await confirmPayment();
  const card = MonthCardGet.getMe();
  await until(() => card.isOpen);
  card.TurnOff();
  gifts.TurnOn();
  // Counted after the payment, so that the difference of 20 comes from the gift alone.
  const before = countOf(ann, 2);
  await tap('btnGet');
  await until(() => countOf(ann, 2) === before + 20);
  await tap('30元');
  await tap('btnGet');
  await until(() => !gifts.EnoughNoGet(firstRechargeOf(1, 0)[1]!));
  gifts.TurnOff();
  // With both gifts claimed the icon has no reason to stay. It returns on the next day, when
  // payments count anew.
  expect(isIconThere()).toBe(false);
  ann.world.switches.ahead += DAY;
  await until(isIconThere);
});

test('the goods of a payment are shown once, even if the connection was lost meanwhile', async () => {
  const ann = await play({ level: 30, day: 1 });
  const { features } = ann.world;
  const { s_LoopGift: road } = GlobalRef;
  const shows = vi.spyOn(LayGotEasy.getMe(), 'OpenLay');
  // Looks only at windows whose first item has a count of 20, which tells the goods of this
  // payment from others, such as the free ones claimed below.
  const shown = () => shows.mock.calls.filter(([[first]]) => first!.dwCount === 20).length;
  const prompt = TipReLinkNew.getMe();
  road.TurnOn();
  await until(() => road.isOpen && find('box1/btnBuy'));
  await tap('btnFree:1');
  // The connection is cut just before the payment is credited, so the goods arrive while the
  // player is offline. The replacement applies once, so the inner call reaches the real method
  // instead of calling itself forever.
  vi.spyOn(features, 'paid').mockImplementationOnce((...payment) => {
    ann.connection!.socket.terminate();
    features.paid(...payment);
  });
  await buy('1元');
  await until(() => shown() && !prompt.isOpen);

  // Reconnecting a second time must not show the goods again. The pause afterwards leaves time for
  // a repeated window to appear.
  ann.connection!.socket.terminate();
  await until(() => prompt.isOpen);
  await until(() => !prompt.isOpen);
  wait(500);
  expect(shown()).toBe(1);
});

test('while payments are closed, nothing that costs money is offered, but payments still bring their gifts', async () => {
  await play({ level: 30 });
  forgetPayments();
  EconomySrv.rechargeGoods(2);
  await confirmPayment();
  await until(() => dailyCards.hasMonthCard && MonthCardGet.getMe().isOpen);
  MonthCardGet.getMe().TurnOff();

  const events = () => GlobalRef.s_HD_OpenSvr.tabs.map(({ tpl }) => tpl.subType);
  expect(events()).toContain(ActPanelType.hd_zhigou);
  // Payments are closed only now, after one has been made, because the test needs a player who
  // still has gifts from it to collect.
  Object.assign((globalThis as { gameArgs?: object }).gameArgs!, { recharge: 'false' });
  const { s_ShopMgr: mall, s_FashionShop: robes, s_FuLi_Sign: welfare } = GlobalRef;
  mall.TurnOn();
  await until(() => mall.isOpen);
  expect(find('btnFashion')).toBeUndefined();
  robes.TurnOn();
  expect(said()).toContain('充值尚未开放');
  expect(GlobalRef.s_RechargeMgr.isComing).toBe(false);
  welfare.TurnOn();
  await until(() => welfare.isOpen);
  const shown = welfare.uiView!.tabWelfare.items.filter(({ visible }) => visible);
  // Only the lifelong card is missing: the others have gifts for the payment.
  expect(shown.map(({ tag }) => tag)).toEqual(['sign', 'moncard', 'leap', 'DayRecharge', 'baozi']);
  expect(textsOn(welfare.uiView!).join()).not.toContain('充值');
  expect(events()).toContain(ActPanelType.AC_Chaozhileichong);
  expect(events()).not.toContain(ActPanelType.hd_zhigou);
});

test.each([
  [3, ['s_QHunt', 's_LimitBuy', 's_Garden', 's_RoleCfgMgr', 's_RandYuanZheng', 's_LongShenSummon']],
  [10, ['s_Shake', 's_Bridge', 's_HD_Fest', 's_HD_Recharge', 's_fest_shop', 's_WSjisi']],
] as const)(
  'while payments are closed on day %i, pages mention neither prices in money nor what payments bring',
  async (day, pages) => {
    await play({ level: 100, day });
    Object.assign((globalThis as { gameArgs?: object }).gameArgs!, { recharge: 'false' });
    // Only a text that begins with an amount counts as a price, such as 6元, while the other words
    // are found anywhere in a text.
    const money = /^\d+元|VIP|贵宾|充值|特权/;
    for (const page of pages) {
      GlobalRef[page].TurnOn();
      await until(() => GlobalRef[page].isOpen);
      wait(1500);
      const texts = textsOn(GlobalRef[page].uiView!);
      // The page's name stands in both lists, so a failure shows which page is concerned together
      // with the offending texts.
      expect([page, ...texts.filter((text) => money.test(text))]).toEqual([page]);
    }
  },
);
