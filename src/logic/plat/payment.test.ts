/*
 * Checks how PlatformInterface orders goods and chooses between vouchers and money, without any
 * network or real payment windows. Stubs registered under the class names of the payment windows
 * and of TipMsg write to the one list paid, so its order and length show what the player would
 * have met. Sending is stubbed as well; the tests hand the service's answer to rechargeCB
 * themselves.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import '../../allClasses';
import { browser, classes, http } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { LHelp } from '#utils/LHelp';
import { player } from '#utils/player';
import { PlatformInterface } from './PlatformInterface';
import type { Goods } from './PlatformPayment';

/** Account and parameters of the payment. */
const paid: unknown[][] = [];
/**
 * Opening the voucher window counts as a question and is recorded as "asks"; recharge is a payment
 * without one.
 */
const payment = (name: string) => ({
  open: (answer: unknown) => paid.push([`${name} asks`, answer]),
  recharge: (answer: unknown) => paid.push([name, answer]),
});
const stub = (name: string, way: string) =>
  classes.set(name, Object.assign(class {}, { getMe: () => payment(way) }) as never);
stub('LayRechargeScrip', 'vouchers');
stub('TestRechargeManager', 'money');
classes.set(
  'TipMsg',
  class {
    /**
     * Messages land in the same list as payments, so a comparison of the whole list also rules out
     * a payment beside a message.
     */
    static message = (text: string) => paid.push([text]);
  } as never,
);
const post = vi.spyOn(http, 'post').mockImplementation(() => {});

const goods = { id: 7, chargeType: 1, canPayCai: 1 } as Goods;
const bill = { goodsid: 7, goodsname: 'x', amount: 10, surplus: 100 };
const channel = new PlatformInterface();

beforeEach(() => {
  paid.length = 0;
  player.record = { Only64ID: 5, CoinRes: { Lev: 35 } } as never;
  vi.stubGlobal('gameArgs', { recharge: 'true', rechargeUrl: 'order' });
});

test('an order contains the buyer, the goods and further data of the feature', () => {
  LoginDefine.s_LoginOnlyID = 7;
  channel.RunRecharge(goods, '42');
  // The spy isn't cleared between tests, so index 0 is this order only while no earlier test posts
  // one.
  const [address, body] = post.mock.calls[0]!;
  expect(address).toBe('order');
  expect(body).toMatch(/^{"goodsid":7,"accountid":.*"exts":"7\|35\|42"}$/);
});

// Each row changes the bill, the goods or the launch arguments. For an amount of 10, a surplus of
// 100 is just enough and 99 is not. With both at 0 money is used, although 0 would cover 0.
test.each([
  ['vouchers are enough', {}, {}, {}, 'vouchers asks'],
  ['they are not', { surplus: 99 }, {}, {}, 'money'],
  ['there are none', { surplus: 0, amount: 0 }, {}, {}, 'money'],
  ['they are always used', { surplus: 0 }, {}, { alwaysUseCai: '1' }, 'vouchers asks'],
  ['coins cost money', {}, { chargeType: 34 }, {}, 'money'],
  ['the goods cost money', {}, { canPayCai: 0 }, {}, 'money'],
])('%s', (_, more, kind, args, way) => {
  vi.stubGlobal('gameArgs', { ...args });
  const answer = JSON.stringify([{ order: 1 }, { ...bill, ...more }]);
  channel.rechargeCB({ ...goods, ...kind }, 'e', answer);
  expect(paid.map(([who]) => who)).toEqual([way]);
});

test('vouchers pay without a question if the player has switched it off for today, but nothing dearer', () => {
  const { sid, s_Qid } = LoginDefine;
  // The flag stores the amount agreed to, here 10. A bill of 10 passes silently, while 11 asks
  // again; its surplus of 9999 leaves the price as the only reason.
  LHelp.saveTodayDoneFlag(`${sid}${s_Qid}5.RechargeScripFlag`, bill.amount);
  channel.rechargeCB(goods, 'e', JSON.stringify([{}, bill]));
  expect(paid).toEqual([['vouchers', bill]]);
  const dearer = { ...bill, amount: bill.amount + 1, surplus: 9999 };
  channel.rechargeCB(goods, 'e', JSON.stringify([{}, dearer]));
  expect(paid.map(([who]) => who)).toEqual(['vouchers', 'vouchers asks']);
});

test('a test charge never leads to a payment, nor does an answer without an order, which is reported', () => {
  const alerts = vi.spyOn(browser, 'alert').mockImplementation(() => {});
  channel.rechargeCB(goods, 'e', '{"IsTestCharge":true,"Num":300}');
  expect(alerts).not.toHaveBeenCalled();
  // Covers text that isn't JSON, null, an empty list and an object instead of a list. Each must
  // raise one alert, four in all.
  for (const text of ['<html>', 'null', '[]', '{"code":5}']) channel.rechargeCB(goods, 'e', text);
  expect(paid).toEqual([[expect.stringContaining('300')]]);
  expect(alerts.mock.calls).toEqual(Array(4).fill(['非常抱歉 充值请求失败']));
});
