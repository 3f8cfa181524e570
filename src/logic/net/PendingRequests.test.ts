/*
 * Plays stories of requests, answers, passing time and lost connections against `PendingRequests`,
 * and checks which requests go out. Each test has a connection state of its own, but time comes
 * from the shared `mainTimer`, so checks rely on time differences only. The table covers what is
 * sent or dropped; the tests behind it cover callbacks, outdated answers, pings and answers
 * replayed after a reconnect.
 */
import { expect, test } from 'vitest';
import { handler, mainTimer } from '#engine';
import { PendingRequests } from './PendingRequests';

const MELT = { code: '2.111', body: { srcitem: 3 } };
const OTHER = { code: '2.111', body: { srcitem: 4 } };
const BUY = { code: '4.19', body: { id: 3 } };
/** A different kind than `FIGHT`, with the same code. */
const SWEEP = { code: '16.24', body: { querytype: 4 } };
const BUY_TRY = { code: '16.24', body: { querytype: 3 } };
/** They share a result code. After a success some servers send only the funds or the boss. */
const DONATE = { code: '6.42', body: { nType: 1 } };
const SWEEP_BOSS = { code: '6.46', body: { battle: false } };
const PROMOTE = { code: '6.16', body: { btClanPower: 1 } };
/** Some servers only send what the items contain. */
const OPEN = { code: '3.26', body: { nItemID: 5, nItemNum: 2 } };

const MELTED = { name: '2.112' };
/**
 * `answered` gets the whole event as its body and finds `szCmdID` there. It ends a request whose
 * result code or own code is the same.
 */
const result = (szCmdID: string) => ({ name: '2.6', szCmdID });

/** One by one, as long frames count as one second. */
function pass(seconds: number) {
  for (let passed = 0; passed < seconds; passed++) mainTimer.advance(1000);
}

// Each row holds a story and the requests it sends. For example, 6.90 marks DONATE as changed, so
// a 6.1 in the same frame ends DONATE, and PROMOTE stays pending. In the next row a second lies
// between 6.45 and 6.1: SWEEP_BOSS is over by then, so the 6.1 ends PROMOTE.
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
  [
    'can be repeated after its change',
    [SWEEP_BOSS, { name: '6.45' }, SWEEP_BOSS],
    [SWEEP_BOSS, SWEEP_BOSS],
  ],
  [
    'stays pending when the result of the one before follows its change',
    [DONATE, PROMOTE, { name: '6.90' }, result('6.1'), PROMOTE, DONATE],
    [DONATE, PROMOTE, DONATE],
  ],
  [
    'can be repeated after its result, if the one before was only answered by its change',
    [SWEEP_BOSS, PROMOTE, { name: '6.45' }, 1, result('6.1'), PROMOTE],
    [SWEEP_BOSS, PROMOTE, PROMOTE],
  ],
  ['can be repeated after a fight', [SWEEP, { name: '7.11' }, SWEEP], [SWEEP, SWEEP]],
  ['can be changed and changed back', [MELT, 1, OTHER, 1, MELT], [MELT, OTHER, MELT]],
  [
    'stays pending with all that the same tap has sent',
    [MELT, OTHER, 1, MELT, OTHER],
    [MELT, OTHER],
  ],
  ['stays pending until the last of several answers', [MELT, OTHER, MELTED, OTHER], [MELT, OTHER]],
  ['stays pending for ten seconds without its answer', [MELT, 9, MELT, 1, MELT], [MELT, MELT]],
  [
    'is only protected from double taps if it may have no answer',
    [OPEN, OPEN, 1, OPEN],
    [OPEN, OPEN],
  ],
  [
    'stays pending until the next login if the connection is lost',
    [MELT, 'lost', 10, MELT],
    [MELT],
  ],
  ['can be repeated after the next login', [MELT, 'lost', 'back', MELT], [MELT, MELT]],
  ['is sent once if requested offline', ['lost', MELT, 10, MELT, 'back', 9, MELT], [MELT]],
])('something %s', (_, story, expected) => {
  const line = { losses: 0, isLoggedIn: true };
  const underWay = new PendingRequests(line);
  const sent = story.filter((event) => {
    if (typeof event === 'number') pass(event);
    else if (event === 'lost') Object.assign(line, { losses: line.losses + 1, isLoggedIn: false });
    else if (event === 'back') {
      // Gives queued requests the present time. In the last row MELT is requested 10 seconds
      // before this, but counts as 9 seconds old at the end and is still dropped.
      underWay.resume([]);
      line.isLoggedIn = true;
    } else if (typeof event === 'object' && 'name' in event) underWay.answered(event.name, event);
    else if (typeof event === 'object') return underWay.begin(event.code, event.body);
    return false;
  });
  expect(sent).toEqual(expected);
});

/** Answers a melting. Returns the callbacks that take the answer. */
const melted = (requests: PendingRequests) => [
  ...(requests.answered(MELTED.name, {})?.callbacks.values() ?? []),
];

test('a message repeats a pending request, as its answer may be outdated, but once in a frame', () => {
  const underWay = new PendingRequests({ losses: 0, isLoggedIn: true });
  const ask = ({ code, body }: typeof MELT) => underWay.begin(code, body, undefined, true);
  // The third is dropped because the first was sent in this very frame. A second later the frame
  // is another one, so both go out again although they are still pending.
  expect([MELT, OTHER, MELT].map(ask)).toEqual([true, true, false]);
  pass(1);
  expect([OTHER, MELT].map(ask)).toEqual([true, true]);
});

test('a callback is called even if a fight comes before the answer', () => {
  const underWay = new PendingRequests({ losses: 0, isLoggedIn: true });
  const asker = handler(null, () => {});
  underWay.begin(SWEEP.code, SWEEP.body);
  underWay.begin(MELT.code, MELT.body, asker);
  // Drops SWEEP, which has no callback. MELT is kept for its callback, but may be repeated from
  // now on.
  underWay.answered('7.11', {});
  expect(melted(underWay)).toEqual([asker]);
});

test('a callback is called however late the answer comes, unless a newer request waits for it', () => {
  const underWay = new PendingRequests({ losses: 0, isLoggedIn: true });
  const [old, recent] = [handler(null, () => {}), handler(null, () => {})];
  underWay.begin(MELT.code, MELT.body, old);
  pass(60);
  underWay.begin(OTHER.code, OTHER.body, recent);
  // After 60 seconds the old request is over, but its callback keeps it in the list. An answer
  // prefers a request that isn't over, so the first goes to `recent` and only the second to `old`.
  expect([melted(underWay), melted(underWay)]).toEqual([[recent], [old]]);
});

test('a ping is due a second after each request without an answer, once', () => {
  const underWay = new PendingRequests({ losses: 0, isLoggedIn: true });
  underWay.begin(MELT.code, MELT.body);
  const sent = mainTimer.now;
  mainTimer.advance(1000);
  // The request must be newer than the first argument. Whoever passes the time of the last ping
  // thus gets no second one for the same request.
  expect([underWay.isLate(sent - 1, 1000), underWay.isLate(sent, 1000)]).toEqual([true, false]);
});

test("after a reconnect, only answers that haven't been received before are delivered", () => {
  const line = { losses: 0, isLoggedIn: true };
  const underWay = new PendingRequests(line);
  for (const { code, body } of [MELT, BUY, OTHER]) underWay.begin(code, body);
  // An answer may consist of several messages. One that ends a request is enough for all of them
  // to be delivered.
  const melted = (prize: string) => [
    { code: '3.2', message: {} },
    { code: MELTED.name, message: { prize } },
  ];
  const bought = [{ code: '2.6', message: result('4.18') }];
  const refused = [{ code: '2.6', message: result('4.99') }];
  line.losses++;
  // The first one had been received; the last request never reached the server.
  const taken = underWay.resume([melted('heard'), melted('new'), bought, refused]);
  // Matching runs backwards. `refused` fits no request; `bought` fits BUY, which also rules out
  // OTHER behind it; `new` then takes MELT, and nothing is left for `heard`.
  expect(taken).toEqual([...melted('new'), ...bought]);

  // MELT is answered now and only BUY remains, so the same answer finds no request after the next
  // loss.
  underWay.answered(MELTED.name, {});
  line.losses++;
  expect(underWay.resume([melted('old')])).toEqual([]);
});
