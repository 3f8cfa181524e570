import { beforeEach, describe, expect, test, vi } from 'vitest';
import '../../allClasses';
import { browser, click, create, handler, http, onError, sound, stage } from '#engine';
import { CmnFrame } from '#frame/CmnFrame';
import type { AnyNotice } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { RecordData } from '#logic/data/RecordData';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { player } from '#utils/player';
import { view } from '#views';
import { wait } from '../../../tests/windows';
import { MgrBook } from '../item/rune/MgrBook';
import type { LayOptions } from '../LayCfg';
import { MgrCmn } from '../MgrCmn';
import { AvatarHandler } from '../role/AvatarHandler';
import { StageMgr } from '../StageMgr';
import { DebugManager } from './DebugManager';
import { MgrKB } from './MgrKB';
import { MgrXiaoFeiGun } from './MgrXiaoFeiGun';
import { samples } from './samples';

const errors = vi.fn();
const alerts = vi.fn();
onError(errors);
browser.alertHandler = handler(null, alerts);
const record = new RecordData();
player.record = record;
RenderMgr.s_DollIns = new AvatarHandler({} as never);
const fate = { baseId: 370001, level: 1, expVal: 0, onlyId: 1, cellIndex: 0 };
Object.assign(GlobalRef, {
  s_BookMgr: create(MgrBook),
  s_ShopMgr: { getData: () => 0 },
  s_MingGe: { Bag: new Map([[1, fate]]), GetDataByID: () => fate },
});
const menu = create(MgrXiaoFeiGun);

const setDebug = (isDebug: boolean) => CmnFrame.GetIns.SetPro('system.debug', isDebug);
beforeEach(() => {
  setDebug(true);
  vi.clearAllMocks();
});

describe('the menu', () => {
  const plain = (target: string) => target.replaceAll('&#58;', ':');
  const linksIn = (markup: string) =>
    [...markup.matchAll(/href='(.*?)'>(.*?)</g)].map(([, target, text]) => [text, plain(target)]);
  /** Opens the menu and taps links by their texts, from the first list on. */
  const follow = (...texts: string[]) => {
    menu.TurnOn();
    wait();
    const { htmlTools, labPlace, btnBack } = menu.uiView!;
    while (labPlace.text) click(btnBack);
    for (const text of texts) {
      const [, target] = linksIn(htmlTools.innerHTML).find(([name]) => name === text)!;
      htmlTools.emit('link', target);
    }
  };

  test('is for debugging only', () => {
    setDebug(false);
    menu.DoMsg({ name: '9.8' } as AnyNotice);
    wait();
    expect(menu.isOpen).toBe(false);
  });

  test('links to entries in their order, and to what can be done with a command', () => {
    const entry = (name: string, index: number) => ({ name, parent: '2', index });
    const list = { ...entry('list', 0), children: [entry('b', 1), entry('a', 0)] };
    const targets = (one: Parameters<typeof MgrXiaoFeiGun.Fmt>[0]) =>
      linksIn(MgrXiaoFeiGun.Fmt(one)).map(([, target]) => target);
    expect(targets(list)).toEqual(['2:0', '2:1']);
    expect(targets(entry('a', 4))).toEqual(['2:exe:4', '2:back', '2:close']);
  });

  test('asks the server for gifts', () => {
    const post = vi.spyOn(http, 'post').mockImplementation(() => {});
    vi.stubGlobal('gameArgs', { testAPIPath: 'http://here/test' });
    follow('物资', '30级', '确认');
    expect(menu.isOpen).toBe(false);
    expect(post.mock.lastCall?.slice(0, 2)).toEqual([
      'http://here/test/gifts',
      { account: '', level: 30 },
    ]);
    follow('物资', '所有资源', '确认');
    expect(post.mock.lastCall![1]).toMatchObject({
      goods: expect.stringMatching(/^1_1000000\|2_/),
    });
  });

  test('shows any scene as a panel', async () => {
    follow('界面', 't', 'tishi5', '确认');
    await vi.waitFor(() => {
      wait();
      expect(MgrCmn.GetOpenedLay('tishi5')?.displayed).toBe(true);
    });
    StageMgr.GetMe().CloseLayInStack();
    expect(MgrCmn.GetOpenedLay('tishi5')).toBeUndefined();
  });

  test.each(Object.keys(samples))('has something to show in %s', (name) => {
    samples[name]!();
    wait();
    expect(errors).not.toHaveBeenCalled();
  });
});

test('attributes are told apart by where they come from', () => {
  EntityCardMgr.getMe().Create({ cards: [{ cardonlyid: 1, cardid: 190105, lev: 30 } as never] });
  record.LeaderID = 1;
  const panel = DebugManager.getMe();
  panel.TurnOn();
  wait();
  const { labName, listBase, listEx, listAttr } = panel.uiView!;
  expect(labName.text).toBe(EntityCardMgr.getMe().Cards[0]!.Name);
  const counts = [listBase, listEx, listAttr].map((list) => list.array.length);
  expect(counts).toEqual([expect.any(Number), 0, counts[0]]);
});

describe('keys', () => {
  const keys = create(MgrKB);
  keys.DoMsg({ name: '2.47' } as AnyNotice);
  keys.DoMsg({ name: '2.47' } as AnyNotice);
  const press = (code: string, ctrlKey = false) =>
    stage.emit('keyDown', { code, ctrlKey, preventDefault() {} } as never);

  const open = (options: LayOptions) => {
    class Panel extends MgrCmn {
      constructor() {
        super(view('tishi5'), false);
      }
      override InitLay() {
        StageMgr.GetMe().SetLayCfg(this.uiView!, options);
      }
    }
    const panel = create(Panel);
    panel.TurnOn();
    wait();
    return panel;
  };

  test('Esc closes the newest panel, but neither the city nor what has to be answered', () => {
    setDebug(false);
    StageMgr.GetMe().CloseFloats();
    const city = open({ fixUI: true });
    const panel = open({});
    press('Escape');
    press('Escape');
    expect([panel.isOpen, city.isOpen]).toEqual([false, true]);
    const question = open({ strict4Close: true });
    press('Escape');
    expect(question.isOpen).toBe(true);
  });

  test('others are for debugging only, and some want Ctrl', () => {
    const CheckPlayEnd = vi.fn();
    Object.assign(GlobalRef, { s_HandleFight: { CurFightLay: { CheckPlayEnd } } });
    press('KeyK', true);
    setDebug(false);
    press('KeyK');
    expect(CheckPlayEnd).not.toHaveBeenCalled();
    setDebug(true);
    press('KeyK');
    expect(CheckPlayEnd).toHaveBeenCalledTimes(1);
  });

  test('volumes stay between silence and full', () => {
    [sound.musicVolume, sound.soundVolume] = [0.01, 1];
    for (const code of ['ArrowLeft', 'ArrowLeft', 'ArrowUp']) press(code, true);
    expect([sound.musicVolume, sound.soundVolume]).toEqual([0, 1]);
    press('ArrowDown', true);
    expect(sound.soundVolume).toBe(0.99);
  });

  test('tell the days of server and role', () => {
    Object.assign(record, { SvrSecs: 86400 * 3, SvrOpenTime: 0, CreateRole: 2 });
    press('Digit0', true);
    expect(alerts.mock.lastCall![0]).toMatch(
      /^SysTime : [-\d]+ [:\d]+\r\nRoleCreateDays : 2\r\nOpenSvrDays : 4$/,
    );
  });
});
