import { expect, test } from 'vitest';
import { makeFrame } from '#logic/net/frames';
import { DeliveryAck } from './deliveryAck';
import { UnackedAnswers } from './unackedAnswers';

const answer = (code: string) => [makeFrame('3.2'), makeFrame(code)];

test('unacknowledged answers are sent again to the same page only', () => {
  let pings = 0;
  const echo = new DeliveryAck(() => pings++);
  const unheard = new UnackedAnswers();
  unheard.of('page');
  const [first, second, third] = [answer('2.6'), answer('3.63'), answer('2.45')];
  for (const one of [first, second, third]) unheard.keep(one, echo);
  expect(pings).toBe(1);
  // The first ping was sent before the other answers.
  echo.answered();
  expect(unheard.of('page')).toEqual([...second, ...third]);

  const back = new DeliveryAck(() => {});
  unheard.told(back);
  expect(unheard.of('page')).toHaveLength(4);
  back.answered();
  expect(unheard.of('page')).toEqual([]);

  unheard.keep(first, back);
  expect(unheard.of('reloaded')).toEqual([]);
  expect(unheard.of('page')).toEqual([]);
});
