import { beforeEach, describe, expect, test, vi } from 'vitest';
import { create, Image, Label, mainTimer } from '#engine';
import type { AnyNotice } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { RecordData } from '#logic/data/RecordData';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { player } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import { loadTable } from '../../../tests/loadTable';
import { layers, wait } from '../../../tests/windows';
import { Toast } from '../tips/Toast';
import { MgrFunOpen } from './MgrFunOpen';
import { RedDotBinder } from './RedDotBinder';

describe('features', () => {
  const raised = vi.fn();
  const guides = { NowGuide: undefined as any, AddGuide: vi.fn() };
  let record: RecordData;
  let rules: MgrFunOpen;

  const receive = (name: string, body: object = {}) => rules.DoMsg({ name, body } as AnyNotice);
  const reach = (level: number) => {
    record.CoinRes.sv(6, level);
    receive('UIE_MainPLev');
  };
  const told = () =>
    layers
      .getAlert()
      .children.filter((one) => one instanceof Toast)
      .map((toast) => toast.text);

  beforeEach(() => {
    wait(5000);
    loadTable(
      'gongneng_cp',
      '功能ID|FuncID,功能名称|Functionname,开启等级|dwOpenLevel,开服天数,VIP开启等级,主线关卡,历史最高英雄星级,世界等级,敬请期待,创角天数,功能开启后引导编号',
      '1,free,,,,,,,,,',
      '2,level,10,,,,,,,,5001',
      '3,day,,2,,,,,,,',
      '4,vip,,,3,,,,,,',
      '5,stage,,,,7,,,,,',
      '6,star,,,,,9,,,,',
      '7,world,,,,,,50,,,',
      '8,soon,99,,,,,,1,,',
      '9,role,,,,,,,,1,',
      '10,zeros,0,0,0,0,0,0,0,0,0',
      '11,later,12,,,,,,,,5002',
      '117,merged,,2,,,,,,,',
    );
    record = player.record = new RecordData();
    Object.assign(RenderMgr, { _this: { HandlerCmdLogic: raised } });
    Object.assign(GlobalRef, { s_YinDao: guides });
    vi.spyOn(PlatformInterface, 'getMe').mockReturnValue({ PlatEvt_Login() {} } as never);
    vi.spyOn(EntityCardMgr.getMe(), 'maxStar', 'get').mockReturnValue(5);
    for (const mock of [raised, guides.AddGuide]) mock.mockClear();
    guides.NowGuide = undefined;
    rules = create(MgrFunOpen);
    receive('LoadingStage1Comp');
  });

  const enter = () => {
    record.SvrSecs = 10 * DAY;
    record.SvrOpenTime = 9 * DAY;
    record.CoinRes.sv(6, 1);
    receive('UIE_MainPlayerAttChange');
  };

  test('are closed until the player is known, and then announced once', () => {
    receive('UIE_MainPlayerAttChange');
    expect([rules.FunOK(0), rules.FunOK(1), raised.mock.calls.length]).toEqual([true, false, 0]);
    raised.mockImplementationOnce(() => expect(rules.FunOK(1)).toBe(true));
    enter();
    enter();
    expect(raised.mock.calls).toEqual([['UIE_ConInited']]);
    expect(rules.FunOK(404)).toBe(true);
  });

  const cases: [id: number, why: string, desc: string, open: () => void][] = [
    [2, `${LT(200874, [10])}level`, `10${LT(100446)}`, () => reach(10)],
    [
      3,
      `${LT(200876, [3])}day`,
      `${LT(100672)}3${LT(100594)}`,
      () => {
        record.SvrSecs += DAY;
      },
    ],
    [
      4,
      `${LT(200879, [3])}vip`,
      `vip3${LT(100673)}`,
      () => record.OpCret.sv('feature', { btVipLev: 3 } as never),
    ],
    [
      5,
      `${LT(200875, [7])}stage`,
      `7${LT(100670)}`,
      () => receive('7.16', { finishedroundindex: 7 }),
    ],
    [
      6,
      `${LT(200878, [9])}star`,
      '',
      () => vi.spyOn(EntityCardMgr.getMe(), 'maxStar', 'get').mockReturnValue(9),
    ],
    [
      7,
      LT(100674, ['world', `50${LT(101841)}`]),
      '',
      () => {
        record.WorldLevel = 50;
      },
    ],
    [117, `${LT(200876, [3])}merged`, LT(200209), () => (record.SvrSecs += DAY)],
  ];
  test.each(cases)('%i tells what is missing, and opens with it', (id, why, desc, open) => {
    enter();
    expect([rules.FunOK(id), rules.OpenDesc(id)]).toEqual([false, desc]);
    expect(rules.LayCanOpen(id, false)).toBe(false);
    expect(told()).toEqual([]);
    expect(rules.LayCanOpen(id)).toBe(false);
    expect(told()).toEqual([why]);
    open();
    expect([rules.FunOK(id), rules.LayCanOpen(id), rules.OpenDesc(id)]).toEqual([true, true, '']);
  });

  test('that are only announced stay closed; zeros and gaps ask for nothing', () => {
    enter();
    reach(200);
    receive('7.16', { finishedroundindex: -1 });
    expect([rules.FunOK(8), rules.FunOK(10), rules.FunOK(1)]).toEqual([false, true, true]);
    rules.LayCanOpen(8);
    expect(told()).toEqual([LT(100140)]);
  });

  test('for older roles show on the first day already', () => {
    enter();
    expect([rules.FunOK(9), rules.LayCanOpen(9)]).toEqual([true, false]);
    expect(told()).toEqual([`${LT(200880, [2])}role`]);
    record.CreateRole = 1;
    expect(rules.LayCanOpen(9)).toBe(true);
  });

  test('begin their tutorials when they open while the player is there, one group at a time', () => {
    enter();
    wait(1000);
    expect(guides.AddGuide).not.toHaveBeenCalled();
    reach(12);
    wait(1000);
    expect(guides.AddGuide.mock.calls).toEqual([[5001], [5002]]);

    guides.NowGuide = { isSameTeam: () => true };
    rules.ChkSysGuide(5003);
    rules.ChkSysGuide(5004);
    wait(1000);
    rules.ChkSysGuideAwaitting();
    rules.ChkSysGuideAwaitting();
    expect(guides.AddGuide.mock.calls.slice(2)).toEqual([[5004]]);
    mainTimer.clearAll(rules);
  });
});

describe('a red dot', () => {
  const [MAIL, GUILD] = [5000100, 5000200];
  const [one, other] = [{}, {}];
  const marker = (...ids: (number | undefined)[]) => {
    const image = new Image();
    for (const id of ids) RedDotBinder.DBind(image, id);
    return image;
  };
  beforeEach(() => {
    for (const id of [MAIL, GUILD]) RedDotBinder.clearTip(id);
  });

  test('is on as long as anybody wants it, whether it was bound before or after', () => {
    const early = marker(MAIL);
    expect(early.visible).toBe(false);
    RedDotBinder.STip(one, MAIL, 1);
    RedDotBinder.STip(one, MAIL, 1);
    RedDotBinder.STip(other, MAIL, true);
    expect([early.visible, marker(MAIL).visible]).toEqual([true, true]);
    RedDotBinder.STip(one, MAIL, 0);
    expect(early.visible).toBe(true);
    RedDotBinder.STip(other, MAIL, undefined);
    expect(early.visible).toBe(false);
  });

  test('is cleared whoever set it', () => {
    const both = marker(MAIL, GUILD);
    for (const sender of [one, other, 7]) RedDotBinder.STip(sender, GUILD, true);
    RedDotBinder.STip(one, MAIL, true);
    RedDotBinder.clearTip(GUILD);
    expect(both.visible).toBe(true);
    RedDotBinder.clearTip(MAIL);
    expect(both.visible).toBe(false);
  });

  test('shares its last text with its labels', () => {
    const label = new Label('99');
    RedDotBinder.STip(one, MAIL, true, 3);
    RedDotBinder.DBind(new Image(), MAIL, label);
    expect([label.text, label.visible]).toEqual(['3', true]);
    RedDotBinder.STip(one, MAIL, true, 4);
    RedDotBinder.STip(other, MAIL, true);
    expect(label.text).toBe('4');
  });

  test('leaves cells that get other contents, and views that are gone', () => {
    const cell = marker(MAIL);
    const gone = marker(MAIL);
    gone.destroy();
    RedDotBinder.releaseRD(cell, MAIL);
    RedDotBinder.DBind(cell, GUILD);
    RedDotBinder.STip(one, MAIL, true);
    expect([cell.visible, gone.visible]).toEqual([false, false]);
    RedDotBinder.STip(one, GUILD, true);
    expect(cell.visible).toBe(true);
  });

  test('that nobody has is never on', () => {
    for (const id of [0, undefined]) {
      RedDotBinder.STip(one, id, true);
      expect(marker(id).visible).toBe(false);
    }
  });
});
