/** Purchases in tests, without the debounce that would block quick successive ones. */

import { onTestFinished, vi } from 'vitest';
import { purchase } from '#logic/plat/purchase';
import { find, tap, until } from './player';

export function forgetPayments() {
  purchase.since = Number.NEGATIVE_INFINITY;
}

/** Buys what a button offers. */
export async function buy(button: string) {
  forgetPayments();
  await tap(button);
  await confirmPayment();
}
/** Processes the next request to a service, but drops the connection before the response. */
export function loseAnswerOf(service: string) {
  const { fetch } = globalThis;
  globalThis.fetch = async (...request) => {
    const answer = await fetch(...request);
    if (!String(request[0]).includes(service)) return answer;
    globalThis.fetch = fetch;
    throw new TypeError('Failed to fetch');
  };
}
/** Delays the next answer of a service until the returned function is called. */
export function delayAnswerOf(service: string) {
  const { fetch } = globalThis;
  let arrive = () => {};
  const arrival = new Promise<void>((done) => {
    arrive = done;
  });
  globalThis.fetch = async (...request) => {
    const answer = await fetch(...request);
    if (!String(request[0]).includes(service)) return answer;
    globalThis.fetch = fetch;
    await arrival;
    return answer;
  };
  return arrive;
}
/** Makes a service unreachable until the end of the test. */
export function loseRequestsTo(service: string) {
  const { fetch } = globalThis;
  const lost = vi.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
    if (String(request[0]).includes(service)) throw new TypeError('Failed to fetch');
    return fetch(...request);
  });
  onTestFinished(() => lost.mockRestore());
}

export async function confirmPayment() {
  await tap('btnConfirm');
  await until(() => !find('btnConfirm'));
}
