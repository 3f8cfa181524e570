/*
 * Checks payments with vouchers, which a dialog offers before the window for paying with money.
 * Confirming the dialog pays with vouchers, its close button passes the order on to money, and a
 * consent stored for the day skips it. The balance shows what happened: the fund costs 680
 * vouchers, so 1500 become 820 after one payment and 140 after two. Lost answers and lost requests
 * are told apart, because after the former the player has already been charged.
 */
import { expect, test } from 'vitest';
import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { TipReLinkNew } from '#logic/mng/TipReLinkNew';
import { voucherFlag } from '#logic/plat/PlatformPayment';
import { EconomySrv } from '#utils/EconomySrv';
import { LHelp } from '#utils/LHelp';
import { countOf } from '../../../server/goods';
import {
  confirmPayment,
  forgetPayments,
  loseAnswerOf,
  loseRequestsTo,
} from '../../../tests/payment';
import { play } from '../../../tests/play';
import { find, said, tap, until, wait } from '../../../tests/player';
import { StageMgr } from '../StageMgr';
import { MonthCardGet } from '../welfare/MonthCardGet';
import { LayRechargeScrip } from './LayRechargeScrip';

const FUND = 3902;
/**
 * The id of the goods that serve as vouchers. `play` takes them as id and count, so `72_1500`
 * gives 1500 of them.
 */
const VOUCHERS = 72;

test('vouchers require consent, which is remembered only if ticked and followed by a payment', async () => {
  const ann = await play({ level: 30, goods: `${VOUCHERS}_1500` });
  const dialog = LayRechargeScrip.getMe();
  const money = classOf('TestRechargeManager').getMe();
  const buy = () => until(() => EconomySrv.rechargeGoods(FUND));

  await buy();
  await until(() => dialog.isOpen);
  // Leaving the dialog this way gives up the order: neither the dialog nor the window for money
  // may be open afterwards.
  StageMgr.GetMe().CloseLayInStack();
  wait(1000);
  expect(dialog.isOpen || money.isOpen).toBe(false);

  await buy();
  await until(() => dialog.isOpen);
  await tap('boxTips');
  // The close button differs from leaving the page, as it goes on to the payment with money. That
  // payment is cancelled, so the tick must not be remembered.
  await tap('btnClose');
  await until(() => money.isOpen && !dialog.isOpen);
  await tap('btnCancel');

  await buy();
  await until(() => dialog.isOpen);
  // The dialog appears again and unticked, which proves that the tick alone stored nothing.
  expect(find('checkTips')).toMatchObject({ selected: false });
  await tap('boxTips');
  await tap('btnConfirm');
  await until(() => countOf(ann, VOUCHERS) === 820 && said().includes('支付成功'));
  await buy();
  // The consent now holds, so the second purchase takes its 680 without asking: 820 - 680 = 140.
  await until(() => countOf(ann, VOUCHERS) === 140);
  expect(dialog.isOpen || money.isOpen).toBe(false);
});

test('if only vouchers are accepted, the player is told when they have too few, and closing leads to the recharge page', async () => {
  // One voucher less than the price of 680.
  await play({ level: 30, goods: `${VOUCHERS}_679` });
  Object.assign((globalThis as { gameArgs?: object }).gameArgs!, { alwaysUseCai: '1' });
  const dialog = LayRechargeScrip.getMe();
  await until(() => EconomySrv.rechargeGoods(FUND));
  await until(() => dialog.isOpen);
  await tap('btnConfirm');
  await until(() => said().includes('彩钻不足'));
  expect(dialog.isOpen).toBe(true);
  await tap('btnClose');
  await until(() => !dialog.isOpen && GlobalRef.s_YBShopMgr.isOpen);
});

test('if the answer to a payment with vouchers is lost, the same order is offered again and charged once', async () => {
  const ann = await play({ level: 30, goods: `${VOUCHERS}_1500` });
  const dialog = LayRechargeScrip.getMe();
  await until(() => EconomySrv.rechargeGoods(FUND));
  await until(() => dialog.isOpen);
  loseAnswerOf('payWithVouchers');
  await tap('btnConfirm');
  await until(() => said().includes('数据有误') && dialog.isOpen);
  const cards = MonthCardGet.getMe();
  // The vouchers are already gone although the player saw an error. The window for the two cards
  // the payment activated covers the dialog and must be closed before the next tap.
  await until(() => countOf(ann, VOUCHERS) === 820 && cards.isOpen && cards.m_Data?.length === 2);
  cards.TurnOff();
  await tap('btnConfirm');
  await until(() => said().includes('支付成功') && !dialog.isOpen);
  // A second charge would have left 140.
  expect(countOf(ann, VOUCHERS)).toBe(820);
});

test('if the game loses its connection together with the answer to a payment, the order stays open', async () => {
  const ann = await play({ level: 30, goods: `${VOUCHERS}_1500` });
  const dialog = LayRechargeScrip.getMe();
  await until(() => EconomySrv.rechargeGoods(FUND));
  await until(() => dialog.isOpen);
  loseAnswerOf('payWithVouchers');
  await tap('btnConfirm');
  await until(() => said().includes('数据有误') && dialog.isOpen);
  // The dialog must survive the reconnection with its order, so that confirming it settles the
  // payment already made instead of starting another.
  ann.connection!.socket.terminate();
  await until(() => TipReLinkNew.getMe().isOpen);
  await until(() => !TipReLinkNew.getMe().isOpen);
  const cards = MonthCardGet.getMe();
  await until(() => cards.isOpen && cards.m_Data?.length === 2);
  cards.TurnOff();
  await tap('btnConfirm');
  await until(() => said().includes('支付成功') && !dialog.isOpen);
  expect(countOf(ann, VOUCHERS)).toBe(820);
});

test('if vouchers pay automatically but the request fails, the player can pay with money', async () => {
  const ann = await play({ level: 30, goods: `${VOUCHERS}_1500` });
  LHelp.saveTodayDoneFlag(voucherFlag());
  // Here the request never arrives, so nothing is charged, and the order can be paid with money
  // without paying twice.
  loseRequestsTo('payWithVouchers');
  await until(() => EconomySrv.rechargeGoods(FUND));
  await until(() => said().includes('数据有误') && LayRechargeScrip.getMe().isOpen);
  await tap('btnClose');
  await until(() => classOf('TestRechargeManager').getMe().isOpen);
  await confirmPayment();
  await until(() => MonthCardGet.getMe().isOpen);
  // No voucher was taken, neither by the failed attempt nor by the payment with money.
  expect(countOf(ann, VOUCHERS)).toBe(1500);
});

test('if vouchers pay automatically, taps during a slow payment pay once', async () => {
  const ann = await play({ level: 30, goods: `${VOUCHERS}_1500` });
  LHelp.saveTodayDoneFlag(voucherFlag());
  await until(() => EconomySrv.rechargeGoods(FUND));
  ann.world.switches.slow = 300;
  // Each round forgets the repetition and orders again, so only the payment in progress can hold
  // back another. The 1500 vouchers would cover two payments, so a double charge would show as
  // 140.
  await until(() => {
    forgetPayments();
    EconomySrv.rechargeGoods(FUND);
    return said().includes('支付成功');
  });
  expect(countOf(ann, VOUCHERS)).toBe(820);
});
