/*
 * Tests the heartbeat on a connection of mocks with two clocks moved by hand. The engine's timer
 * decides when a ping is due, and the faked setInterval counts the seconds while one is pending.
 * Moving one without the other separates the two effects.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { mainTimer } from '#engine';
import { Heartbeat } from './Heartbeat';

/**
 * Plays both the document and the target of window events.
 */
const page = Object.assign(new EventTarget(), { hidden: false });
const connection = { isLate: vi.fn(() => false), ping: vi.fn(), close: vi.fn() };
let heartbeat: Heartbeat;

beforeEach(() => {
  vi.clearAllMocks();
  connection.isLate.mockReturnValue(false);
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  vi.stubGlobal('document', page);
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page));
  heartbeat = new Heartbeat(connection);
  heartbeat.start();
  // Marks the server as one that answers pings, so the limit of five seconds applies unless a test
  // starts anew.
  heartbeat.pongReceived();
  onTestFinished(() => {
    // Listeners of earlier heartbeats stay on the shared page. A stopped one ignores events;
    // otherwise it would add pings to the count.
    heartbeat.stop();
    vi.unstubAllGlobals();
    vi.useRealTimers();
  });
});

/** Advances both clocks. */
function pass(seconds: number) {
  for (let i = 0; i < seconds; i++) {
    // The engine goes first, so a ping sent in this second is already counted in it.
    mainTimer.advance(1000);
    vi.advanceTimersByTime(1000);
  }
}

test.each([
  ['the page becomes visible', () => page.dispatchEvent(new Event('visibilitychange'))],
  ['the browser goes offline', () => page.dispatchEvent(new Event('offline'))],
  [
    'an answer is overdue',
    () => {
      connection.isLate.mockReturnValue(true);
      mainTimer.advance(1000);
    },
  ],
])('when %s, the line must give a sign of life within five seconds', (_, happens) => {
  happens();
  expect(connection.ping).toHaveBeenCalledOnce();
  pass(4);
  connection.isLate.mockReturnValue(false);
  heartbeat.pongReceived();
  // The regular ping falls due within these seconds, and the silence reaches at most 4, one short
  // of the limit.
  pass(4);
  expect(connection.close).not.toHaveBeenCalled();

  happens();
  pass(5);
  expect(connection.close).toHaveBeenCalled();
});

test("a slow connection that still delivers data is kept, and a closed one isn't pinged", () => {
  page.dispatchEvent(new Event('offline'));
  // The engine's clock stands still here, so the offline event causes the only ping.
  for (let second = 0; second < 20; second++) {
    vi.advanceTimersByTime(1000);
    heartbeat.dataReceived();
  }
  expect(connection.close).not.toHaveBeenCalled();
  heartbeat.stop();
  page.dispatchEvent(new Event('offline'));
  vi.advanceTimersByTime(9000);
  expect([connection.ping.mock.calls.length, connection.close.mock.calls.length]).toEqual([1, 0]);
});

test('a server that never answers pings is only disconnected after minutes without any data', () => {
  // Starting again forgets the earlier pong, so the limit is 180 seconds.
  heartbeat.start();
  pass(170);
  heartbeat.dataReceived();
  // Data has reset the silence, so it is now 170. Ten of the next 60 seconds complete the 180.
  pass(170);
  expect([connection.close.mock.calls.length, heartbeat.isAnswered]).toEqual([0, false]);
  pass(60);
  expect(connection.close).toHaveBeenCalled();
});

test('a server that stops answering pings, but sends other data, stays connected', () => {
  // After ten seconds without a pong the ping is given up and isAnswered becomes false, while the
  // data keeps the silence at 0.
  for (let second = 0; second < 60; second++) {
    pass(1);
    heartbeat.dataReceived();
  }
  expect([connection.close.mock.calls.length, heartbeat.isAnswered]).toEqual([0, false]);
});
