/*
 * Plays stories against `SecondTaps` and checks which requests are let through: objects are taps,
 * strings are notices, and numbers advance a mocked clock by ms.
 */
import { expect, test, vi } from 'vitest';
import { mainTimer } from '#engine';
import { SecondTaps } from './SecondTaps';

const BUY = { code: '4.19', body: { id: 3 } };
const GREET = { code: '2.9', body: { szChatMsg: 'hi' } };
const OTHER = { code: '4.19', body: { id: 4 } };

test.each([
  ['is asked once by a double tap', [BUY, BUY], [BUY]],
  ['can be changed and changed back', [BUY, OTHER, BUY], [BUY, OTHER, BUY]],
  ['can be asked again after an answer', [BUY, '2.6', BUY], [BUY, BUY]],
  ['waits on through what happens in the game', [BUY, 'UIE_URes', BUY], [BUY]],
  ['waits on while others talk', [BUY, '2.9', BUY], [BUY]],
  ['can be said again once it was heard', [GREET, '2.9', GREET], [GREET, GREET]],
  ['can be asked again when no answer comes', [BUY, 5000, BUY], [BUY, BUY]],
])('something %s', (_, story, expected) => {
  let now = 1000;
  vi.spyOn(mainTimer, 'now', 'get').mockImplementation(() => now);
  const taps = new SecondTaps();
  const sent = story.filter((one) => {
    // 5000 ms equal `LONGEST`, which is just enough to ask again; after 4999 the second BUY would
    // still be dropped.
    if (typeof one === 'number') now += one;
    else if (typeof one === 'string') taps.heard(one);
    else return !taps.isOne(one.code, one.body);
    return false;
  });
  expect(sent).toEqual(expected);
});
