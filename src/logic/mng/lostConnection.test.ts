import { beforeEach, expect, test, vi } from 'vitest';
import { LayTipBox } from '#render/msgBox/LayTipBox';
import type { Player } from '../../../server/feature';
import { play } from '../../../tests/play';
import { find, read, tap, until, wait } from '../../../tests/player';
import { PlatformInterface } from '../plat/PlatformInterface';
import { PanelDCTip } from './PanelDCTip';
import { TipReLinkNew } from './TipReLinkNew';

const prompt = TipReLinkNew.getMe();
const logOut = vi
  .spyOn(PlatformInterface.prototype, 'PlatLoginOut')
  .mockImplementation(() => undefined as never);
let ann: Player;

beforeEach(async () => {
  ann = await play();
});

test('the prompt takes the place of all windows, until the player is in again', async () => {
  const askForNews = vi.spyOn(PlatformInterface.getMe(), 'checkUpdateVer');
  const question = LayTipBox.getMe();
  question.open({ desc: '?' });
  await until(() => question.isOpen);
  ann.connection!.socket.terminate();
  await until(() => prompt.isOpen);
  expect(question.isOpen).toBe(false);
  await until(() => !prompt.isOpen);
  expect([prompt.reconnectCount, askForNews.mock.calls.length]).toEqual([0, 1]);
  await until(() => ann.connection);
});

test('who logs in elsewhere is told so, and can only log out', async () => {
  // The page slept: it hears that the line is lost before it hears why.
  prompt.openPrompt();
  await until(() => prompt.isOpen);
  ann.connection!.close('1.16');
  await until(() => PanelDCTip.getMe().isOpen);
  expect(await read('labDCTime')).toContain('其他设备登录');
  wait(8000);
  expect([prompt.isOpen, !!find('diaoxian')]).toEqual([false, true]);
  await tap('sureBtn');
  expect(logOut).toHaveBeenCalledOnce();
  PanelDCTip.getMe().TurnOff();
});
