/** Buys for money, without the pause in which a second tap is taken for the same one: each test may pay at once. */

import { TestRechargeManager } from '#logic/mng/TestRechargeManager';
import { EconomySrv } from '#utils/EconomySrv';
import { find, tap, until } from './player';

export function forgetPayments() {
  for (const keeper of [EconomySrv, TestRechargeManager]) Object.assign(keeper, { _lastTime: 0 });
}

/** Buys what a button offers. */
export async function buy(button: string) {
  forgetPayments();
  await tap(button);
  await confirmPayment();
}
export async function confirmPayment() {
  await tap('btnConfirm');
  await until(() => !find('btnConfirm'));
}
