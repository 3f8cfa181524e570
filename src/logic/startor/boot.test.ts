/*
 * Runs the loading sequence of the client's modules, without login, and checks the notices and
 * progress steps that it posts. A witness module started beside them writes both to shared arrays,
 * which are emptied before each test. A test posts a notice, calls settle, which advances the
 * stage until the sequence has ended or a step has failed, and then reads the arrays. The frame is
 * started once, so the later cases restart the sequence on it with one file missing or spoilt.
 */
import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import '../../allClasses';
import { create, handler, loader, onError, stage } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { CmnFrame } from '#frame/CmnFrame';
import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import type { AnyNotice } from '#frame/Notice';
import { Logger } from '#utils/log/Logger';
import { entry, pack } from '../../../tests/resConfig';
import { DrawHandler } from '../cmn/DrawHandler';
import { LoaderTaskFactory } from '../loader/LoaderTaskFactory';
import { readResConfig } from '../loader/resConfig';
import { PlatformInterface } from '../plat/PlatformInterface';
import { modules } from './modules';

type Step = Extract<AnyNotice, { name: 'BCShowProGress' }>['body'];

let notices: string[] = [];
let steps: Step[] = [];

/** Records the events of the loading sequence. */
class Witness extends CmnModuleLeader {
  override GetLNoticeList() {
    return [
      ...['ChkResDone', 'SpeAnalyze', 'Spe_MainLoaded', 'LogonCmd_ShowEnd'],
      ...['goStart', 'LoadingStage1Comp', 'BCShowProGress'],
    ];
  }
  override Exec(notice: AnyNotice) {
    // Progress is posted many times in a run, so it is kept apart; the other notices can then be
    // compared as one exact list.
    if (notice.name === 'BCShowProGress') steps.push(notice.body);
    else notices.push(notice.name);
  }
}

const frame = CmnFrame.GetIns;
const log = vi.spyOn(Logger.getMe(), 'error').mockImplementation(() => {});

/** Steps frames until the sequence has succeeded or failed. */
async function settle() {
  await vi.waitFor(
    () => {
      // waitFor calls this again for as long as it throws. Each try moves the game on by 50 ms,
      // and the pause between tries lets pending promises finish. Before the first step the value
      // is undefined, which also counts as not yet.
      stage.step(50);
      expect(notices.includes('LoadingStage1Comp') || steps.at(-1)?.failed).toBe(true);
    },
    { interval: 1 },
  );
}

beforeAll(() => {
  vi.stubGlobal('gameArgs', { cver: BootStartorDefine.BoostOption_Google });
  PlatformInterface.InitPlatCfg();
  const witness = {
    Symb: 'witness',
    Totem: 'witness',
    creator: { start: (context: any) => context.addBundle(create(Witness, context)) },
  };
  // The boot module requires display, resource and logic but not login, so the sequence can run to
  // its end without it.
  frame.SysBoost({ modules: [...modules.filter(({ Symb }) => Symb !== 'login'), witness] });
});
beforeEach(() => {
  notices = [];
  steps = [];
  log.mockClear();
});

test('the chain runs over the real files to its end, and the bar only ever fills', async () => {
  frame.post('LoadingStep0', {});
  await settle();
  expect(log.mock.calls).toEqual([]);
  expect(notices).toEqual([
    'ChkResDone',
    'SpeAnalyze',
    'Spe_MainLoaded',
    'LogonCmd_ShowEnd',
    'goStart',
    'LoadingStage1Comp',
  ]);
  // Doors passed plus the share of the current one: door 3 of 10 at progress 0.5 gives (0.5 + 3 -
  // 1) / 10 = 0.25. Comparison with a sorted copy permits equal neighbours but no step back.
  const filled = steps.map(({ progress, curDoor, maxDoor }) => (progress + curDoor - 1) / maxDoor);
  expect(filled).toEqual([...filled].sort((a, b) => a - b));
  // Door 5 posts no progress in this run.
  expect(new Set(steps.map(({ curDoor }) => curDoor))).toEqual(
    new Set([1, 2, 3, 4, 6, 7, 8, 9, 10]),
  );
  const last = steps.filter(({ curDoor }) => curDoor === 10).map(({ progress }) => progress);
  expect(last).toEqual([0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1]);
});

test('a page that was open before an update finds pictures by their new names', async () => {
  onError(() => {});
  readResConfig(pack(entry('icon/head_1001.png', 1)));
  const outdated = JSON.stringify({ frames: {}, meta: { image: 'signs.old.webp' } });
  loader.unpack(zipSync({ 'res/atlas/ui/signs.json': strToU8(outdated) }));
  const found: unknown[] = [];
  const done = handler(null, (resource) => found.push(resource));
  LoaderTaskFactory.me.GetLoader('icon').run('head_1001.png', done);
  LoaderTaskFactory.me.GetLoader('uiAtlas').run('signs.json', done);
  await vi.waitFor(
    () => {
      stage.step(50);
      expect(found).toHaveLength(2);
    },
    { interval: 1 },
  );
  // The length alone would also accept two empty results; anything() matches neither null nor
  // undefined.
  expect(found).toEqual([expect.anything(), expect.anything()]);
});

describe('a file that is missing or spoilt', () => {
  const { open } = loader;
  const managersMade = vi.spyOn(DrawHandler.getMe(), 'init');
  beforeEach(() => {
    onError(() => {});
    managersMade.mockClear();
  });
  afterEach(() => {
    loader.open = open;
  });

  // These are functions so that a rejected promise comes into being only when the file is opened;
  // one made in advance would count as an unhandled rejection.
  const instead = {
    missing: () => Promise.reject(new Error('404')),
    spoilt: async () => new Response('spoilt'),
  };

  test.each([
    ['resCfg/resCfg', 'missing', '加载资源版本号错误'],
    ['resCfg/resCfg', 'spoilt', '加载资源版本号错误'],
    ['template/nameTable', 'missing', '名字库加载失败 请重试'],
    ['template/nameTable', 'spoilt', '名字库加载失败 请重试'],
    ['protobuf/about_fight.proto', 'missing', '通信协议加载失败 请重试'],
    ['protobuf/about_fight.proto', 'spoilt', '通信协议加载失败 请重试'],
    ['template/bannedWords', 'missing', '屏蔽字库加载失败 请重试'],
    ['uiCfg/first.json', 'spoilt', 'UI配置信息加载失败 请重试'],
    ['res/atlas/ui/baseImg.json', 'missing', 'UI资源加载失败 请重试'],
    ['ui/bgs/img_tankuang.png', 'missing', '预加载处理失败 请重试'],
    ['template/sgTabs', 'missing', '数据表格信息加载失败 请重试'],
    ['template/sgTabs', 'spoilt', '数据表格信息加载失败 请重试'],
  ] as const)('%s %s: the player reads "%s" till it comes', async (file, fault, text) => {
    loader.clear(file);
    loader.open = (path, progress) =>
      path === file ? instead[fault]() : open.call(loader, path, progress);
    // The restart is asked for twice on purpose: after the recovery below, goStart must still have
    // come only once.
    frame.post('RestartGame');
    frame.post('RestartGame');
    await settle();
    expect(steps.at(-1)).toMatchObject({ desc: text, failed: true });
    expect(log).toHaveBeenCalledWith(expect.stringContaining(text), expect.anything());
    expect(notices).not.toContain('goStart');

    // The file is available again: it is found without a tap, and nothing is created twice.
    loader.open = open;
    // The last recorded step has failed, so without fresh arrays settle would return at once.
    notices = [];
    steps = [];
    await settle();
    expect(notices.filter((name) => name === 'goStart')).toHaveLength(1);
    expect(managersMade).not.toHaveBeenCalled();
  });
});
