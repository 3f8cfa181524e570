import { expect, test } from 'vitest';
import { handler, mainTimer } from '#engine';
import { PendingRequests } from './PendingRequests';

const MELT = { code: '2.111', body: { srcitem: 3 } };
const OTHER = { code: '2.111', body: { srcitem: 4 } };
const BUY = { code: '4.19', body: { id: 3 } };
/** A different kind than `FIGHT`, with the same code. */
const SWEEP = { code: '16.24', body: { querytype: 4 } };
const BUY_TRY = { code: '16.24', body: { querytype: 3 } };

const MELTED = { name: '2.112' };
const result = (szCmdID: string) => ({ name: '2.6', szCmdID });

test.each([
  ['is sent once on a double tap', [MELT, MELT], [MELT]],
  [
    'stays pending, whatever other messages arrive',
    [MELT, { name: '3.2' }, result('4.18'), MELT],
    [MELT],
  ],
  [
    'stays pending while another page sends a request',
    [MELT, BUY, result('4.18'), MELT, BUY],
    [MELT, BUY, BUY],
  ],
  ['stays pending while its page sends another request', [SWEEP, BUY_TRY, SWEEP], [SWEEP, BUY_TRY]],
  ['can be repeated after its answer', [MELT, MELTED, MELT], [MELT, MELT]],
  ['can be repeated after its result', [BUY, result('4.18'), BUY], [BUY, BUY]],
  ['can be repeated after a result under its own code', [BUY, result('4.19'), BUY], [BUY, BUY]],
  ['can be repeated after it has failed', [MELT, result('2.111'), MELT], [MELT, MELT]],
  ['can be repeated after a fight', [SWEEP, { name: '7.11' }, SWEEP], [SWEEP, SWEEP]],
  ['can be changed and changed back', [MELT, OTHER, MELT], [MELT, OTHER, MELT]],
  ['stays pending until the last of several answers', [MELT, OTHER, MELTED, OTHER], [MELT, OTHER]],
  [
    'can be repeated after a later pong, but not within a second',
    [MELT, 'sign?', 'sign!', MELT, 'second', MELT],
    [MELT, MELT],
  ],
  ['stays pending after an earlier pong', ['sign?', MELT, 'sign?', 'sign!', MELT], [MELT]],
  ['stays pending until the next login if the connection is lost', [MELT, 'lost', MELT], [MELT]],
  ['can be repeated after the next login', [MELT, 'lost', 'back', MELT], [MELT, MELT]],
  ['is sent once if requested offline', ['lost', MELT, 'back', MELT], [MELT]],
  ['is sent once, however long the answer takes', [MELT, 'second', MELT], [MELT]],
  [
    'can be repeated after a second if pings have no reply',
    ['deaf', MELT, MELT, 'second', MELT, MELT],
    [MELT, MELT],
  ],
  [
    'is sent once if requested long before the login to a server without replies to pings',
    ['lost', MELT, 'second', 'back', 'deaf', MELT],
    [MELT],
  ],
])('something %s', (_, story, expected) => {
  const line = { losses: 0, answersPings: true };
  const underWay = new PendingRequests(line);
  const sent = story.filter((request) => {
    if (request === 'sign?') underWay.pingSent();
    else if (request === 'sign!') underWay.pingEnded();
    else if (request === 'deaf') line.answersPings = false;
    else if (request === 'second') mainTimer.advance(1000);
    else if (request === 'lost') line.losses++;
    else if (request === 'back') underWay.resume([]);
    else if (typeof request === 'object' && 'name' in request)
      underWay.answered(request.name, request);
    else if (typeof request === 'object') return underWay.begin(request.code, request.body);
    return false;
  });
  expect(sent).toEqual(expected);
});

test('a callback is called even if a fight comes before the answer', () => {
  const underWay = new PendingRequests({ losses: 0, answersPings: true });
  const asker = handler(null, () => {});
  underWay.begin(SWEEP.code, SWEEP.body);
  underWay.begin(MELT.code, MELT.body, asker);
  underWay.answered('7.11', {});
  expect([...underWay.answered(MELTED.name, {})]).toEqual([asker]);
});

test('a callback is called even if the answer comes after a pong, unless a newer request waits for it', () => {
  const underWay = new PendingRequests({ losses: 0, answersPings: true });
  const [old, recent] = [handler(null, () => {}), handler(null, () => {})];
  underWay.begin(MELT.code, MELT.body, old);
  underWay.pingSent();
  underWay.pingEnded();
  underWay.begin(OTHER.code, OTHER.body, recent);
  const answer = () => [...underWay.answered(MELTED.name, {})];
  expect([answer(), answer()]).toEqual([[recent], [old]]);
});

test('a pong has no effect if nothing is pending', () => {
  const underWay = new PendingRequests({ losses: 0, answersPings: true });
  underWay.pingSent();
  expect([underWay.isPending(0), underWay.isPendingSince(0)]).toEqual([false, false]);
});

test("after a reconnect, only answers that haven't been received before are delivered", () => {
  const line = { losses: 0, answersPings: true };
  const underWay = new PendingRequests(line);
  for (const { code, body } of [MELT, BUY, OTHER]) underWay.begin(code, body);
  const melted = (prize: string) => [
    { code: '3.2', message: {} },
    { code: MELTED.name, message: { prize } },
  ];
  const bought = [{ code: '2.6', message: result('4.18') }];
  const refused = [{ code: '2.6', message: result('4.99') }];
  line.losses++;
  // The first one had been received; the last request never reached the server.
  const taken = underWay.resume([melted('heard'), melted('new'), bought, refused]);
  expect(taken).toEqual([...melted('new'), ...bought]);

  underWay.answered(MELTED.name, {});
  line.losses++;
  expect(underWay.resume([melted('old')])).toEqual([]);
});
