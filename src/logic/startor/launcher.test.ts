/*
 * Creates the launcher under different page globals and checks whether it starts the frame,
 * requests launch arguments or puts a refusal on the stage. Requests, frame and stage start are
 * mocked, so nothing is loaded and a test answers a request itself through the handlers passed to
 * get. Globals are stubbed per test and removed afterwards, because their absence is a case of its
 * own.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '../../allClasses';
import { click, create, http, mainTimer, stage } from '#engine';
import { CmnFrame } from '#frame/CmnFrame';
import { Logger } from '#utils/log/Logger';
import { AppLauncher } from './AppLauncher';
import { LoadingView } from './LoadingView';

const get = vi.spyOn(http, 'get').mockImplementation(() => {});
const boost = vi.spyOn(CmnFrame.GetIns, 'SysBoost').mockImplementation(() => {});
const post = vi.spyOn(CmnFrame.GetIns, 'post').mockImplementation(() => {});
vi.spyOn(stage, 'start').mockResolvedValue();
for (const level of ['error', 'fatal'] as const) {
  vi.spyOn(Logger.getMe(), level).mockImplementation(() => {});
}

/**
 * The launcher goes on after awaited promises, so two microtask turns pass before a test looks at
 * the result.
 */
const launch = async () => {
  create(AppLauncher);
  await Promise.resolve();
  await Promise.resolve();
};
/** The message that explains why the game doesn't start. */
const refusal = () => stage.children.find((one) => one instanceof LoadingView);

beforeEach(() => {
  get.mockClear();
  boost.mockClear();
  vi.stubGlobal('location', { reload: vi.fn() });
  vi.stubGlobal('document', { getElementById: () => ({}) });
});
afterEach(() => {
  stage.removeChildren();
  vi.unstubAllGlobals();
});

test("an edition that there isn't is refused with a note", async () => {
  vi.stubGlobal('gameArgs', { cver: 'NONE' });
  await launch();
  expect(refusal()!.labDesc.texts.join('')).toContain('NONE');
  expect(boost).not.toHaveBeenCalled();
});

test('arguments of the page are enough', async () => {
  vi.stubGlobal('gameArgs', { cver: 'GOOGLE' });
  await launch();
  expect(get).not.toHaveBeenCalled();
  expect(boost).toHaveBeenCalledTimes(1);
  expect(post.mock.lastCall![0]).toBe('LoadingStep0');
});

test('without launch arguments the player sees an error, and a tap reloads the page', async () => {
  vi.stubGlobal('gameArgsUrl', 'args');
  // An answer that arrives but holds no usable arguments must end like a failed request, so 'text'
  // is handed to both handlers.
  for (const answer of ['failed', 'done'] as const) {
    get.mockClear();
    await launch();
    expect(get.mock.calls[0]).toMatchObject(['args', { query: { ver: 17 } }]);
    get.mock.calls[0]![1]![answer]!.run('text' as never);
    expect(refusal()!.labDesc.texts.join('')).toContain('启动参数加载失败');
    click(refusal()!);
    // Otherwise refusal would find the first round's view again in the second round.
    stage.removeChildren();
  }
  expect(location.reload).toHaveBeenCalledTimes(2);
  expect(boost).not.toHaveBeenCalled();
});

test('a page that has no game id yet gets a moment to set it', async () => {
  vi.stubGlobal('gameArgsUrl', 'args');
  vi.stubGlobal('gameArgs', { cver: 'GOOGLE' });
  await launch();
  expect(get).not.toHaveBeenCalled();
  // Nothing is requested at launch; the request goes out only after the timer has run on, here by
  // 200 ms.
  mainTimer.advance(200);
  expect(get).toHaveBeenCalledTimes(1);
});
