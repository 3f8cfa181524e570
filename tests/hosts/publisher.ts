/** What the publisher's SDK and his app have behind them: accounts, and payments of which the game server hears. */

import { gameArgs } from '#utils/gameArgs';

/** A signed login, as both hand it to the game. */
export async function logIn(account: string) {
  const answer = await fetch(`${gameArgs.get('cp_pfAPIHost')}/loginParam.php?account=${account}`);
  const {
    account: openId,
    time,
    sign,
  } = Object.fromEntries(new URLSearchParams(await answer.text()));
  return { openId, ts: time, sign, gameId: 'game', cid: 7, publishName: '测试出版社' };
}

/** Takes the money for an order. */
export async function pay(order: object) {
  const body = JSON.stringify(order);
  await fetch(`${gameArgs.get('testAPIPath')}/PayCallback.php`, { method: 'POST', body });
}
