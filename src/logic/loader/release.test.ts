/*
 * Checks when files without owners are freed: after a delay, sooner if they exceed the memory
 * budget, or at once if a clean-up is forced. `wait` moves the clock, and the spied `loader.clear`
 * records what is freed. The icon loader and `ResHolder` keep their state between tests, so tests
 * that leave unused files behind remove them at the end.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { loader, mainTimer } from '#engine';
import { LoaderTaskFactory } from './LoaderTaskFactory';
import { ResHolder } from './ResHolder';
import { TaskLoader } from './TaskLoader';

const cleared = vi.spyOn(loader, 'clear').mockImplementation(() => {});
const icons = LoaderTaskFactory.me.GetLoader('icon');

/** Advances the clock, including the periodic clean-ups. */
function wait(seconds: number) {
  // Steps of one second, so that the clean-ups run at every moment in between. Icons come before
  // holders, which sets the order of calls in the budget test.
  for (let i = 0; i < seconds; i++) {
    mainTimer.advance(1000);
    TaskLoader.RunCleanNoneRef();
    ResHolder.updateRef();
  }
}

beforeEach(() => cleared.mockClear());

test('a picture is freed a minute after its last owner, unless it is used again', () => {
  const [first, second] = [{}, {}];
  icons.AddTaskRef_Once(first, 'a.png');
  // An owner counts once however often it is added: a single removal below releases it.
  icons.AddTaskRef_Once(first, 'a.png');
  icons.AddTaskRef_Once(second, 'a.png');
  icons.DelTaskRef_Once(first, 'a.png');
  wait(70);
  icons.DelTaskRef_Once(second, 'a.png');
  wait(50);
  // Use after 50 seconds cancels the countdown; the full 60 seconds start anew at the last
  // release.
  icons.AddTaskRef_Once(first, 'a.png');
  wait(50);
  icons.DelTaskRef_Once(first, 'a.png');
  wait(60);
  expect(icons.haveResRef('a.png')).toBe(true);
  expect(cleared).not.toHaveBeenCalled();
  wait(1);
  expect(cleared.mock.calls).toEqual([['icon/a.png']]);
  expect(icons.haveResRef('a.png')).toBe(false);
});

test('if unused files exceed the budget, the oldest are freed sooner', () => {
  // With 10 MiB per file, the budget of 24 MiB falls to 14, 4 and then -6, from the newest file to
  // the oldest. So two fit and the oldest is freed, separately for icons and holders.
  const size = vi.spyOn(loader, 'sizeOf').mockReturnValue(10 * 2 ** 20);
  const owner = {};
  for (const name of ['a.png', 'b.png', 'c.png']) {
    icons.AddTaskRef_Once(owner, name);
    wait(1);
    icons.DelTaskRef_Once(owner, name);
  }
  const holders = ['1.sk', '2.sk', '3.sk'].map((path) => new ResHolder(path));
  for (const holder of holders) {
    holder.checkAddRef(owner);
    holder.checkDelRef(owner);
  }
  wait(1);
  expect(cleared.mock.calls).toEqual([['icon/a.png'], ['1.sk']]);
  size.mockRestore();
  ResHolder.clearCheckingRes();
  TaskLoader.RunCleanNoneRef(true);
});

test('after a fight, all unused files are freed immediately', () => {
  const owner = {};
  for (const name of ['a.png', 'b.png']) icons.AddTaskRef_Once(owner, name);
  icons.DelTaskRef_Once(owner, 'a.png');
  // Forcing skips the delay but respects ownership: b.png still has its owner and stays.
  TaskLoader.RunCleanNoneRef(true);
  expect(cleared.mock.calls).toEqual([['icon/a.png']]);
});

test('files that will be needed soon are spared', () => {
  const owner = {};
  for (const name of ['a.png', 'b.png']) {
    icons.AddTaskRef_Once(owner, name);
    icons.DelTaskRef_Once(owner, name);
  }
  for (const path of ['1.sk', '2.sk']) {
    const holder = new ResHolder(path);
    holder.checkAddRef(owner);
    holder.checkDelRef(owner);
  }
  const wanted = new Set(['icon/b.png', '2.sk']);
  ResHolder.clearCheckingRes(wanted);
  TaskLoader.RunCleanNoneRef(true, wanted);
  expect(cleared.mock.calls).toEqual([['1.sk'], ['icon/a.png']]);
  ResHolder.clearCheckingRes();
  TaskLoader.RunCleanNoneRef(true);
});

test('a shared file is freed two minutes after its last user', () => {
  const holder = new ResHolder('avatar/1/1.sk');
  const owner = {};
  holder.checkAddRef(owner);
  holder.checkDelRef(owner);
  wait(100);
  holder.checkAddRef(owner);
  wait(100);
  holder.checkDelRef(owner);
  // A repeated release must neither shorten the delay nor free the file twice.
  holder.checkDelRef(owner);
  wait(120);
  expect(cleared).not.toHaveBeenCalled();
  wait(1);
  expect(cleared.mock.calls).toEqual([['avatar/1/1.sk']]);
});
