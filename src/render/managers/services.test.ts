import { beforeEach, describe, expect, test, vi } from 'vitest';
import { standIns } from '#classes';
import { Box, classes, create, handler, Label, stage } from '#engine';
import type { AnyNotice } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { RecordData } from '#logic/data/RecordData';
import { player } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { loadTable } from '../../../tests/loadTable';
import { layers, wait } from '../../../tests/windows';
import { TipMsg } from '../tips/TipMsg';
import { Toast } from '../tips/Toast';
import '../tips/notOpenYet';
import { Pointer } from '#engine';
import { GameAction } from './GameAction';
import { MgrRoleSubFun } from './MgrRoleSubFun';

const record = new RecordData();
player.record = record;
const sent = vi.fn();
GlobalRef.connect({ request: sent });
Object.assign(RenderMgr, { _this: { HandlerCmdLogic: vi.fn() } });
classes.set('RoleHeadBox', { UpdateInfo: vi.fn() } as never);
const manager = create(MgrRoleSubFun);

const receive = (name: string, body: object) => manager.DoMsg({ name, body } as AnyNotice);
const told = () =>
  layers
    .getAlert()
    .children.filter((one) => one instanceof Toast)
    .map((toast) => toast.text);

beforeEach(() => {
  wait(5000);
  sent.mockReset();
});

describe('messages over the screen', () => {
  test('never stand as a wall, and are not repeated', () => {
    for (let i = 0; i < 20; i++) TipMsg.message(`gold ${i}`);
    for (let i = 0; i < 20; i++) TipMsg.message('slower!');
    wait();
    expect(told()).toEqual(['gold 18', 'gold 19', 'slower!']);
    wait(5000);
    expect(told()).toEqual([]);
  });

  test('say that a feature is not there yet, when a tap would have opened it', () => {
    GlobalRef.s_Bag.TurnOn();
    const button = layers.getMain().addChild(new Box()).size(100, 100);
    button.on('click', GlobalRef, () => {
      GlobalRef.s_Bag.TurnOn();
      GlobalRef.s_Sound.PlayEffVoice('tap');
    });
    expect(told()).toEqual([]);
    const finger = new Pointer(stage);
    finger.down(50, 50);
    wait();
    finger.up();
    expect(told()).toEqual([LT(201147)]);
    button.destroy();
  });
});

describe('the end of a request', () => {
  loadTable('herograde_cp', '英雄阶数,进阶所需星数', '5,7');
  loadTable(
    'tishi_cp',
    '消息号,提示文字',
    '3.56.32,&1& heroes of &0& stars',
    '3.32.10,grade &0& needs &1& stars',
    '3.35.0,made',
    '3.35.1,lacking',
    '2.166.3,full',
    '2.166.5,closed',
    '13.69.1,gem',
  );
  const cases: [code: string, result: number, parameters: object, text?: string][] = [
    ['3.56', 32, { nParam1: 9, nParam2: 0 }, '0 heroes of 9 stars'],
    ['3.32', 10, { nParam1: 4 }, 'grade 5 needs 7 stars'],
    ['3.35', 1, {}, 'lacking'],
    ['3.35', 1, { nParam1: 97 }],
    ['3.35', 0, {}],
    ['2.166', 3, {}],
    ['2.166', 5, {}, 'closed'],
    ['13.69', 1, {}],
    ['9.99', 1, {}],
  ];
  test.each(cases)('%s with %s and %o tells: %s', (szCmdID, dwRet, parameters, text) => {
    receive('2.6', { szCmdID, dwRet, nParam1: 0, nParam2: 0, ...parameters });
    expect(told()).toEqual(text ? [text] : []);
  });

  test('reaches all who asked for it, whether it is told or not', () => {
    const heard = vi.fn();
    TipMsg.AddMsgExec('3.224', handler(null, heard, ['a']));
    TipMsg.AddMsgExec('3.224', handler(null, heard, ['b']));
    const body = { szCmdID: '3.224', dwRet: 2 };
    receive('2.6', body);
    expect(heard.mock.calls).toEqual([
      ['a', '3.224', 2, body],
      ['b', '3.224', 2, body],
    ]);
  });
});

test('settings are kept by the server', () => {
  expect(manager.GetSvrVar(20)).toBe(0);
  manager.SaveSvrVar(20, 1);
  expect([manager.GetSvrVar(20), sent.mock.lastCall]).toEqual([
    1,
    ['2.147', { key: 20, value: 1 }],
  ]);
  receive('2.148', { alldata: [{ itemid: 3, itemcount: 5 }] });
  expect([manager.GetSvrVar(20), manager.GetSvrVar(3)]).toEqual([0, 5]);
  receive('2.147', { key: 3, value: 6 });
  expect(manager.GetSvrVar(3)).toBe(6);
});

test('daily limits add up until they are told anew', () => {
  const entry = (itemid: number, itemcount: number) => ({ itemid, itemcount });
  receive('3.186', { changetype: 0, packs: [entry(1, 2)], infos: [entry(5, 1)] });
  receive('3.186', { changetype: 1, packs: [entry(1, 3)], infos: [] });
  expect([manager.limitPack.get(1), manager.limitItem.get(5)]).toEqual([5, 1]);
  receive('3.186', { changetype: 0, packs: [], infos: [] });
  expect([manager.limitPack.size, manager.limitItem.size]).toEqual([0, 0]);
});

test('labels follow the amount that they were given last', () => {
  const GOLD = 3;
  const GEMS = 5;
  const change = (type: number, amount: number) => {
    record.CoinRes.sv(type, amount);
    receive('UIE_URes', { type });
  };
  const label = new Label();
  const heard = vi.fn();
  change(GOLD, 1234567);
  manager.AddWealth(GOLD, label);
  expect(label.text).toBe('123A');
  manager.AddWealth(GEMS, label);
  change(GEMS, 8);
  change(GOLD, 9);
  expect(label.text).toBe('8');

  for (let i = 0; i < 2; i++) manager.AddWealth(GOLD, null, null, handler(null, heard));
  change(GOLD, 10);
  manager.DelWealth(GOLD, null, handler(null, heard));
  change(GOLD, 11);
  expect(heard.mock.calls).toEqual([[9], [9], [10]]);
});

describe('links', () => {
  const calls = vi.fn();
  standIns.on('call', standIns, calls);
  const follow = (target: string, isFromPlayer: boolean, isRecruiting = false) => {
    calls.mockReset();
    sent.mockReset();
    GameAction.followLink(target, { isFromPlayer, isRecruiting });
    return calls.mock.calls.length + sent.mock.calls.length > 0;
  };

  test('carry their value to the feature', () => {
    const replay = vi.fn();
    Object.assign(GlobalRef, { s_Video: { replay }, s_SomeMgr: manager });
    follow('101?3_16', true);
    expect(replay).toHaveBeenCalledWith(16, 3, 2);
    follow('81?9007199254740993', true);
    expect(sent).toHaveBeenCalledWith('2.16', { dwOnlyId: '9007199254740993' });
  });

  test.each([
    ['198?7', true, false, true],
    ['118', true, false, false],
    ['144?1', true, false, false],
    ['1?12', true, false, false],
    ['1?12', true, true, true],
    ['81?{"a":1}', true, false, false],
    ['144?1', false, false, true],
    ['javascript:alert(1)', false, false, false],
  ])('%s from a player: %s, recruiting: %s, leads on: %s', (target, isPlayer, recruits, leads) => {
    expect(follow(target, isPlayer, recruits)).toBe(leads);
  });

  test('to nothing do nothing', () => {
    expect([GameAction.doAction(9999), GameAction.doAction(106)]).toEqual([true, true]);
  });
});
