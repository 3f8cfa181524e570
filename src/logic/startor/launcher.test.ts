import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '../../allClasses';
import { click, create, http, type Label, mainTimer, stage } from '#engine';
import { CmnFrame } from '#frame/CmnFrame';
import { Logger } from '#utils/log/Logger';
import { AppLauncher } from './AppLauncher';

const get = vi.spyOn(http, 'get').mockImplementation(() => {});
const boost = vi.spyOn(CmnFrame.GetIns, 'SysBoost').mockImplementation(() => {});
vi.spyOn(stage, 'start').mockResolvedValue();
for (const level of ['error', 'fatal'] as const) {
  vi.spyOn(Logger.getMe(), level).mockImplementation(() => {});
}

const launch = async () => {
  create(AppLauncher);
  await Promise.resolve();
  await Promise.resolve();
};
/** What the player reads before there is any view. */
const note = () => stage.children.find((one) => 'text' in one) as Label | undefined;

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
  expect(note()?.text).toContain('NONE');
  expect(boost).not.toHaveBeenCalled();
});

test('arguments of the page are enough', async () => {
  vi.stubGlobal('gameArgs', { cver: 'GOOGLE' });
  await launch();
  expect(get).not.toHaveBeenCalled();
  expect(boost).toHaveBeenCalledTimes(1);
});

test('without an answer, a tap asks for the arguments again', async () => {
  vi.stubGlobal('gameArgsUrl', 'args');
  await launch();
  expect(get.mock.calls[0]).toMatchObject(['args', { query: { ver: 17 } }]);
  get.mock.calls[0]![1]!.failed!.run(new Error('offline'));
  click(note()!);
  expect(get).toHaveBeenCalledTimes(2);
  get.mock.calls[1]![1]!.done!.run('text');
  expect(boost).not.toHaveBeenCalled();
  click(note()!);
  get.mock.calls[2]![1]!.done!.run({ cver: 'GOOGLE' });
  expect(boost).toHaveBeenCalledTimes(1);
  expect(note()).toBeUndefined();
});

test('a page that has no game id yet gets a moment to set it', async () => {
  vi.stubGlobal('gameArgsUrl', 'args');
  vi.stubGlobal('gameArgs', { cver: 'GOOGLE' });
  await launch();
  expect(get).not.toHaveBeenCalled();
  mainTimer.advance(200);
  expect(get).toHaveBeenCalledTimes(1);
});
