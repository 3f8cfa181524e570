/*
 * Shows the loading view through StartorView and checks its progress bar, its ways to reload, the
 * publisher's lines and the start button. Each test gets a new view on an emptied stage, but the
 * channel is one shared object whose fields keep their values from test to test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import '../../allClasses';
import { click, create, type Label, mainTimer, stage } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { PlatformInterface } from '../plat/PlatformInterface';
import { StartorView } from './StartorView';

BootStartorDefine.s_ClientVerStr = BootStartorDefine.BoostOption_Google;
const channel = PlatformInterface.getMe();
const reload = vi.spyOn(channel, 'ReloadGame').mockImplementation(() => {});

let view: StartorView;
const step = { desc: '(名字库加载中...)', progress: 0.5, curDoor: 3, maxDoor: 10, failed: false };

beforeEach(() => {
  stage.removeChildren();
  reload.mockClear();
  view = stage.addChild(create(StartorView));
  view.createLoadingView();
});

test('the bar and its light follow the steps, and the line says what is loaded', () => {
  view.showProgress(step);
  const { imgProg, imgLight, imgPorgBg, labDesc } = view.loadingView!;
  // Door 3 of 10, half done, is a quarter of the way: (0.5 + 3 - 1) / 10 = 0.25. The light stands
  // 21 short of the bar's end, 177.5 - 21 = 156.5.
  expect(imgProg.width).toBe(177.5);
  expect(imgLight.x - imgPorgBg.x).toBe(156.5);
  expect(labDesc.texts.join('')).toBe('如果无法进入游戏，可点击这里刷新 (名字库加载中...)');
});

test('only the link begins again, until a step has failed: then a tap anywhere does', () => {
  view.showProgress(step);
  click(view.loadingView!);
  expect(reload).not.toHaveBeenCalled();
  view.loadingView!.labDesc.emit('link', 'reload');
  expect(reload).toHaveBeenCalledTimes(1);
  view.showProgress({ ...step, failed: true });
  click(view.loadingView!);
  expect(reload).toHaveBeenCalledTimes(2);
});

test('of the publisher, what there is is shown, also when it was told before the view stood', () => {
  const { loadingView } = view;
  // Collects the texts of visible labels in this fixed order, so the publisher told last still
  // comes first below.
  const shown = () =>
    ['chuBan', 'yunYing', 'banHao', 'shenPi', 'zhuZuo', 'zhuZuoHao']
      .map((name) => (loadingView as any)[name] as Label)
      .flatMap(({ visible, text }) => (visible ? [text] : []));
  expect(shown()).toEqual([]);
  channel.m_isbnObj = { isbn: '12-3' };
  // The channel learns its number after the view was made, and the view picks it up as the timer
  // runs.
  mainTimer.advance(600);
  expect(shown()).toEqual(['版号:12-3']);
  loadingView!.channelChk({ publishName: 'Ann' });
  expect(shown()).toEqual(['出版单位:Ann', '版号:12-3']);
});

test.each([true, false])('the start button is there if the channel wants it: %s', (wanted) => {
  channel.m_ShowLogin = wanted;
  view.checkShowLoginBtn();
  expect(view.loadingView!.btnLogin.visible).toBe(wanted);
  // The game is restarted.
  view.createLoadingView();
  // The channel's wish still stands, yet a new loading view begins with the button hidden until
  // checkShowLoginBtn is called again.
  expect(view.loadingView!.btnLogin.visible).toBe(false);
});
