/*
 * Plays the welfare window, the payment flow and a few related pages the way a player would. Each
 * test logs a player in with play, taps nodes by name or text, and waits with until for the result
 * to show. Counts taken before a tap are compared with counts afterwards, so the checks cover what
 * the player owns as well as what is drawn. Time passes only as far as a test needs, by raising
 * world.switches.ahead. The managers in GlobalRef are shared by the client, so a test waits for
 * one step to arrive before it starts the next.
 */
import { expect, test } from 'vitest';
import type { Button } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { dailyCards } from '#logic/entity/dailyCards';
import { EconomySrv } from '#utils/EconomySrv';
import { DAY, HOUR } from '#utils/seconds';
import { countOf } from '../../../server/goods';
import { seeGains } from '../../../tests/gains';
import { forgetPayments } from '../../../tests/payment';
import { comeBack, errors, play } from '../../../tests/play';
import { find, read, said, tap, textsOn, until, wait } from '../../../tests/player';
import { LayRechargeScrip } from '../pay/LayRechargeScrip';

const isLit = (dot: string) => !!find(dot);

// On the first day, day 2 is refused, day 1 adds 20 of item 2, and a second tap on day 1 only
// brings a message. A day later the dot lights again and day 2 can be taken.
test("signing in gives each day's gift once without a payment", async () => {
  const ann = await play({ level: 30 });
  const before = countOf(ann, 2);
  GlobalRef.s_FuLi_Sign.openID(0);
  await until(() => find('listRwd') && isLit('imgTipSign'));
  await tap('第2天');
  await until(() => said().includes('还没到这一天'));
  await tap('第1天');
  await until(() => !isLit('imgTipSign'));
  expect(countOf(ann, 2)).toBe(before + 20);

  await tap('第1天');
  await until(() => said().includes('已经领取过了'));
  ann.world.switches.ahead += DAY;
  // The change of day closes the window. Waiting for that first keeps openTag from acting on a
  // window that is about to close.
  await until(() => !GlobalRef.s_FuLi_Sign.isOpen);
  GlobalRef.s_FuLi_Sign.openTag('sign');
  await until(() => isLit('imgTipSign'));
  await tap('第2天');
  await until(() => !isLit('imgTipSign'));
});

test("activities appear after the window's own pages, and only one tab is selected", async () => {
  await play({ level: 30 });
  const welfare = GlobalRef.s_FuLi_Sign;
  welfare.openTag('sign');
  await until(() => GlobalRef.s_SignMgr.isOpen);
  welfare.ChangeAct(101);
  await until(() => !GlobalRef.s_SignMgr.isOpen && find('labDesc'));
  // An index of -1 means that nothing is selected. The window's tabs and the activity list are
  // separate, so each must be cleared when the other is used.
  expect(welfare.uiView!.tabWelfare.selectedIndex).toBe(-1);
  welfare.openTag('sign');
  await until(() => GlobalRef.s_SignMgr.isOpen);
  expect(welfare.ActList!.selectedIndex).toBe(-1);
});

/** Pays for goods the way a button does. */
async function pay(goods: number) {
  // Calls rechargeGoods again until it returns something truthy, so the confirm button is tapped
  // only after a call has gone through.
  await until(() => EconomySrv.rechargeGoods(goods));
  await tap('btnConfirm');
}

test('recharging activates cards and gifts, which can be claimed once a day', async () => {
  const ann = await play({ level: 30, day: 8 });
  const ingots = () => countOf(ann, 2);
  const { s_FuLi_Sign: welfare, s_MonCard } = GlobalRef;
  const LIFELONG = 4401;
  const start = ingots();
  await pay(LIFELONG);
  // 98 units also activate both month cards.
  await until(() => ingots() === start + 300 + 680 + 300);
  await until(() => dailyCards.hasMonthCard && find('btnQianWang'));
  await tap('btnQianWang');

  // The button closes the recharge window and opens welfare page 2, so the month card page must
  // open without a further tap.
  await until(() => s_MonCard.isOpen);
  await seeGains();
  const before = ingots();
  for (const card of ['get:1', 'get:2']) {
    await tap(card);
    await seeGains();
  }
  // The dot covers both cards, so it goes out only after 100 and 220 have been claimed.
  await until(() => ingots() === before + 100 + 220 && !isLit('imgTipMonCard'));
  await tap('终身卡');
  await tap('btnGet');
  await until(() => ingots() === before + 100 + 220 + 60);
  await seeGains();

  await tap('累充');
  await until(() => GlobalRef.s_DayRecharge.isOpen);
  await until(() => isLit('imgTipDayC'));
  const had = ingots();
  // The rows appear one by one.
  wait(1000);
  // The numbers close up after a claim. Tapping take:1 with three rows ready leaves two, so take:3
  // is the one that disappears, then take:2, then take:1.
  for (const left of [3, 2, 1]) {
    await tap('take:1');
    await until(() => !find(`take:${left}`));
    await seeGains();
  }
  expect(ingots()).toBe(had + 12 + 48 + 140);
  await until(() => !isLit('imgTipDayC'));
  await tap('连充');
  await tap('take:1');
  await seeGains();
  // Each of the two lists has its own dot, and claiming from the first must leave the second lit.
  await until(() => !isLit('imgTip0') && isLit('imgTip1'));
  await tap('大额连充');
  await tap('take:1');
  await until(() => !isLit('imgTipLeap'));

  ann.world.switches.ahead += DAY;
  await until(() => !welfare.isOpen);
  welfare.openID(2);
  // After a day the cards pay again, but the recharge gifts don't, as nothing has been paid on the
  // new day.
  await until(() => isLit('imgTipMonCard') && !isLit('imgTipDayC'));

  // Buying the lifetime card again pays out its price.
  const owned = ingots();
  await pay(LIFELONG);
  await until(() => ingots() === owned + 980);
});

test('each steamer has buns for some hours, in Chinese time', async () => {
  const { world } = await play({ level: 30 });
  /** Logs the player in at an hour of the day. */
  const comeAt = async (hour: number) => {
    // Start of today plus the wanted hour, less the present time. At 10:00, an hour of 24 + 1
    // moves the clock by 15 hours, to 1:00 on the next day. Adding 24 keeps the clock from going
    // backwards.
    world.switches.ahead += world.tomorrow - DAY + hour * HOUR - world.now;
    await comeBack();
    GlobalRef.s_FuLi_Sign.openTag('baozi');
    await until(() => find('listBun'));
  };
  await comeAt(24 + 1);
  expect(textsOn(find('listBun')!).filter((text) => text === '还没出笼')).toHaveLength(2);
  expect(isLit('BaoziRed')).toBe(false);
  await comeAt(7);
  await until(() => isLit('BaoziRed'));
  await tap('免费领取');
  await until(() => !isLit('BaoziRed'));
  await comeAt(24 + 15);
  await until(() => find('卖光了') && isLit('BaoziRed'));
});

test('stones become copper as often as the window says', async () => {
  const ann = await play({ level: 30 });
  GlobalRef.s_GoldMgr.TurnOn();
  const copper = () => countOf(ann, 1);
  const [before, promised] = [copper(), Number(await read('copper:1'))];
  await tap('免费');
  await until(() => copper() === before + promised);
  await until(() => find('今天点完了'));
  // The window offers no further free turn, so the requests are sent directly, past its buttons.
  GlobalRef.send2svr('28.41', { index: 1 });
  GlobalRef.send2svr('28.41', { index: 2 });
  // The refused request is answered first, then the paid one.
  await until(() => copper() > before + promised);
  // One promised amount is from the free turn and one from the paid request. The refused request
  // must have added nothing.
  expect(copper()).toBe(before + 2 * promised);
});

test('seven login days give seven gifts, followed by a new round', async () => {
  const ann = await play({ level: 30 });
  const page = GlobalRef.s_HD_TotalLogin;
  for (let day = 1; day <= 7; day++) {
    page.TurnOn();
    const had = countOf(ann, 207012);
    await tap('take:1');
    await until(() => countOf(ann, 207012) > had && !find('take:1'));
    // Claimed days stay in the list during the round, so its first row is still day 1.
    expect(page.uiView!.listGift.array[0]!.title).toBe('第1天');
    ann.world.switches.ahead += DAY;
    await until(() => !page.isOpen);
  }
  page.TurnOn();
  await until(() => find('take:1') && !find('take:2'));
  await tap('超值');
  const ingots = countOf(ann, 2);
  await tap('take:1');
  await tap('btnConfirm');
  await until(() => countOf(ann, 2) > ingots && !find('take:1'));
});

test('after a refused order or a payment that the player has declined, a greeting can be tried again immediately', async () => {
  const { world } = await play({ level: 60, goods: '72_10' });
  GlobalRef.s_WorShip1.TurnOn();
  const isFree = () => find('btnGet') && !(find('btnGet') as Button).disabled;
  await until(isFree);
  world.switches.refuse = ['/platform/order'];
  forgetPayments();
  await tap('btnGet');
  await until(() => errors.length);
  // Taking the errors out with splice also empties the list, so the expected one isn't left
  // behind.
  expect(errors.splice(0)).toEqual(['非常抱歉 充值请求失败']);
  expect(isFree()).toBe(true);
  world.switches.refuse = [];
  forgetPayments();
  await tap('btnGet');
  await until(() => LayRechargeScrip.getMe().isOpen);
  expect(isFree()).toBe(false);
  LayRechargeScrip.getMe().TurnOff();
  // Checked without waiting, because closing the payment window must free the button at once.
  expect(isFree()).toBe(true);
});
