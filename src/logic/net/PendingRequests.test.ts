import { expect, test } from 'vitest';
import { handler } from '#engine';
import { PendingRequests } from './PendingRequests';

const MELT = { code: '2.111', body: { srcitem: 3 } };
const OTHER = { code: '2.111', body: { srcitem: 4 } };
const BUY = { code: '4.19', body: { id: 3 } };
/** Of another kind than `FIGHT`, which has the same code. */
const SWEEP = { code: '16.24', body: { querytype: 4 } };
const BUY_TRY = { code: '16.24', body: { querytype: 3 } };

const MELTED = { name: '2.112' };
const result = (szCmdID: string) => ({ name: '2.6', szCmdID });

test.each([
  ['is asked once by a double tap', [MELT, MELT], [MELT]],
  ['waits on, whatever else is said', [MELT, { name: '3.2' }, result('4.18'), MELT], [MELT]],
  ['waits on while another page asks', [MELT, BUY, result('4.18'), MELT, BUY], [MELT, BUY, BUY]],
  ['waits on while the page asks something else', [SWEEP, BUY_TRY, SWEEP], [SWEEP, BUY_TRY]],
  ['can be asked again after its answer', [MELT, MELTED, MELT], [MELT, MELT]],
  ['can be asked again after its result', [BUY, result('4.18'), BUY], [BUY, BUY]],
  ['can be asked again when it has failed', [MELT, result('2.111'), MELT], [MELT, MELT]],
  ['can be asked again after a fight', [SWEEP, { name: '7.11' }, SWEEP], [SWEEP, SWEEP]],
  ['can be changed and changed back', [MELT, OTHER, MELT], [MELT, OTHER, MELT]],
  ['waits for the last of several answers', [MELT, OTHER, MELTED, OTHER], [MELT, OTHER]],
  ['is free when the server is past it', [MELT, 'sign?', 'sign!', MELT], [MELT, MELT]],
  ['waits on while an earlier sign comes', ['sign?', MELT, 'sign?', 'sign!', MELT], [MELT]],
  ['waits for the next login when the line is lost', [MELT, 'lost', MELT], [MELT]],
  ['is free after the next login', [MELT, 'lost', 'back', MELT], [MELT, MELT]],
  ['goes out once when asked without a line', ['lost', MELT, 'back', MELT], [MELT]],
])('something %s', (_, story, expected) => {
  const line = { losses: 0 };
  const underWay = new PendingRequests(line);
  const sent = story.filter((one) => {
    if (one === 'sign?') underWay.signAsked();
    else if (one === 'sign!') underWay.signHeard();
    else if (one === 'lost') line.losses++;
    else if (one === 'back') underWay.resume([]);
    else if (typeof one === 'object' && 'name' in one) underWay.heard(one.name, one);
    else if (typeof one === 'object') return underWay.begin(one.code, one.body);
    return false;
  });
  expect(sent).toEqual(expected);
});

test('what somebody wants to hear is heard, though a fight comes before it', () => {
  const underWay = new PendingRequests({ losses: 0 });
  const asker = handler(null, () => {});
  underWay.begin(SWEEP.code, SWEEP.body);
  underWay.begin(MELT.code, MELT.body, asker);
  underWay.heard('7.11', {});
  expect([...underWay.heard(MELTED.name, {})]).toEqual([asker]);
});

test('a sign of life keeps nobody waiting who has asked for nothing', () => {
  const underWay = new PendingRequests({ losses: 0 });
  underWay.signAsked();
  expect([underWay.waitsFor(0), underWay.waitsIn(0)]).toEqual([false, false]);
});

test('of answers that are said again those are taken that nobody has heard before the line was lost', () => {
  const line = { losses: 0 };
  const underWay = new PendingRequests(line);
  for (const { code, body } of [MELT, BUY, OTHER]) underWay.begin(code, body);
  const melted = (prize: string) => [
    { code: '3.2', message: {} },
    { code: MELTED.name, message: { prize } },
  ];
  const bought = [{ code: '2.6', message: result('4.18') }];
  const refused = [{ code: '2.6', message: result('4.99') }];
  line.losses++;
  // The first one was heard before; the last request never reached the server.
  const taken = underWay.resume([melted('heard'), melted('new'), bought, refused]);
  expect(taken).toEqual([...melted('new'), ...bought]);

  underWay.heard(MELTED.name, {});
  line.losses++;
  expect(underWay.resume([melted('old')])).toEqual([]);
});
