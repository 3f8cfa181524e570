import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { mainTimer } from '#engine';
import { Heartbeat } from './Heartbeat';

const page = Object.assign(new EventTarget(), { hidden: false });
const line = { isLate: vi.fn(() => false), askForSign: vi.fn(), giveUp: vi.fn() };
let heartbeat: Heartbeat;

beforeEach(() => {
  vi.clearAllMocks();
  line.isLate.mockReturnValue(false);
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  vi.stubGlobal('document', page);
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page));
  heartbeat = new Heartbeat(line);
  heartbeat.start();
  onTestFinished(() => {
    heartbeat.stop();
    vi.unstubAllGlobals();
    vi.useRealTimers();
  });
});

/** Both clocks run. */
function pass(seconds: number) {
  for (let i = 0; i < seconds; i++) {
    mainTimer.advance(1000);
    vi.advanceTimersByTime(1000);
  }
}

test.each([
  ['the page wakes', () => page.dispatchEvent(new Event('visibilitychange'))],
  ['the browser loses its network', () => page.dispatchEvent(new Event('offline'))],
  [
    'an answer is late',
    () => {
      line.isLate.mockReturnValue(true);
      mainTimer.advance(1000);
    },
  ],
])('when %s, the line must give a sign of life within five seconds', (_, happens) => {
  happens();
  expect(line.askForSign).toHaveBeenCalledOnce();
  pass(4);
  line.isLate.mockReturnValue(false);
  heartbeat.signHeard();
  pass(4);
  expect(line.giveUp).not.toHaveBeenCalled();

  happens();
  pass(5);
  expect(line.giveUp).toHaveBeenCalled();
});

test('a slow line that still brings something is alive, and one that is gone is asked for nothing', () => {
  page.dispatchEvent(new Event('offline'));
  for (let second = 0; second < 20; second++) {
    vi.advanceTimersByTime(1000);
    heartbeat.heard();
  }
  expect(line.giveUp).not.toHaveBeenCalled();
  heartbeat.stop();
  page.dispatchEvent(new Event('offline'));
  vi.advanceTimersByTime(9000);
  expect([line.askForSign.mock.calls.length, line.giveUp.mock.calls.length]).toEqual([1, 0]);
});
