/*
 * Takes one set of kept answers through a connection, a reconnect with the same token and a login
 * with another, confirming receipt by hand through `answered`.
 */
import { expect, test, vi } from 'vitest';
import { makeFrame } from '#logic/net/frames';
import { DeliveryAck } from './deliveryAck';
import { UnackedAnswers } from './unackedAnswers';

const answer = (code: string) => [makeFrame('3.2'), makeFrame(code)];

test('unacknowledged answers are sent again to the same page only', () => {
  let pings = 0;
  const echo = new DeliveryAck(() => pings++);
  const unacked = new UnackedAnswers();
  unacked.of('page');
  const [first, second, third] = [answer('2.6'), answer('3.63'), answer('2.45')];
  for (const one of [first, second, third]) unacked.keep(one, echo);
  expect(pings).toBe(1);
  // The first ping was sent before the other answers.
  echo.answered();
  expect(unacked.of('page')).toEqual([...second, ...third]);

  const back = new DeliveryAck(() => {});
  unacked.told(back);
  expect(unacked.of('page')).toHaveLength(4);
  const waits = vi.spyOn(back, 'whenReceived');
  for (const one of [first, second]) unacked.keep(one, back);
  expect(waits).not.toHaveBeenCalled();
  back.answered();
  // The callback from `told` covers everything up to the third answer, so the two kept since then
  // remain.
  expect(unacked.of('page')).toEqual([...first, ...second]);
  back.answered();
  expect(unacked.of('page')).toEqual([]);

  unacked.keep(first, back);
  // Another token discards the kept answers for good, so even the earlier token gets nothing
  // afterwards.
  expect(unacked.of('reloaded')).toEqual([]);
  expect(unacked.of('page')).toEqual([]);
});
