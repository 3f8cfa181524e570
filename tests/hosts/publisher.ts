/**
 * The publisher's services behind SDK and app: accounts, and payments that are reported to the game
 * server.
 */

import { gameArgs } from '#utils/gameArgs';

/** Returns a signed login. */
export async function logIn(account: string) {
  const answer = await fetch(`${gameArgs.get('cp_pfAPIHost')}/loginParam.php?account=${account}`);
  const {
    account: openId,
    time,
    sign,
  } = Object.fromEntries(new URLSearchParams(await answer.text()));
  return { openId, ts: time, sign, gameId: 'game', cid: 7, publishName: '测试出版社' };
}

/** Pays an order. */
export async function pay(order: object) {
  const body = JSON.stringify(order);
  await fetch(`${gameArgs.get('testAPIPath')}/PayCallback.php`, { method: 'POST', body });
}
