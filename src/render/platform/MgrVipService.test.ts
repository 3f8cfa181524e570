/*
 * Runs the manager of the service window without a server: responses and notices are handed to it
 * directly, and the icon's state is read from a mocked function. The first test covers the
 * conditions for the offer and its single automatic opening, the others which texts and picture
 * win when both the channel and the service supply them. The manager is one shared object, so the
 * setup before each test has to bring its payments, level and window back to a known state.
 */
import { readFileSync } from 'node:fs';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { AnyNotice } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RecordData } from '#logic/data/RecordData';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import { player } from '#utils/player';
import { loadTable } from '../../../tests/loadTable';
import { until } from '../../../tests/player';
import { wait } from '../../../tests/windows';
import { MgrVipService } from './MgrVipService';

const LEVEL = 6;
const functions = readFileSync('assets/tables/gongneng_cp/events.csv', 'utf8').split('\n');
// Leaves out comment lines and empty ones, as the pattern needs a first character other than #.
loadTable('gongneng_cp', ...functions.filter((line) => /^[^#]/.test(line)));
const service = { historyRmb: 100, lv: 10, img: 'ui/baseImg/row.png', content: '说明||提示' };
const channel = new PlatformInterface();
const manager = MgrVipService.getMe();
const setIconState = vi.fn();
/**
 * Reads the second argument of the latest call, so setIconState must have been called before.
 */
const isOffered = () => setIconState.mock.lastCall![1];

beforeEach(() => {
  const record = new RecordData();
  // Level 10 equals the service's lv, which shows that the minimum itself is enough.
  record.CoinRes.sv(LEVEL, 10);
  player.record = record;
  vi.stubGlobal('gameArgs', { recharge: 'true' });
  vi.spyOn(PlatformInterface, 'getMe').mockReturnValue(channel);
  Object.assign(GlobalRef, {
    s_HDEntry: { setIconState, HideByOrder() {} },
    s_FOpen: { FunOK: (id: number) => !GetLB('gongneng_cp').getDetail(id)!.openSoon },
    m_vipService: manager,
  });
  channel.initVipService();
  // This amount just meets a historyRmb of 100; 101 is already refused below.
  manager.DoMsg({ name: '9.10', body: { nMoney: 1000 } } as AnyNotice);
  manager.TurnOff();
});

test('the service is offered from a certain level and payment on, and opens by itself once', async () => {
  // The first four answers each break one condition, and only the last meets them all.
  const offers = [
    { errCode: 1, data: service },
    { errCode: 0 },
    { errCode: 0, data: { ...service, historyRmb: 101 } },
    { errCode: 0, data: { ...service, lv: 11 } },
    { errCode: 0, data: service },
  ].map((answer) => {
    manager.ExecServiceRet(answer);
    return isOffered();
  });
  expect(offers).toEqual([false, false, false, false, true]);
  await until(() => manager.isOpen);
  manager.TurnOff();
  // The offer still stands, but the stored mark keeps the window from opening a second time.
  manager.UpdateState();
  wait();
  expect([isOffered(), manager.isOpen]).toEqual([true, false]);

  // The service's response is kept, so the refusal comes from the cleared payments alone.
  manager.DoMsg({ name: 'GoResetLogin' } as AnyNotice);
  manager.UpdateState();
  expect(isOffered(), 'the next player has paid nothing yet').toBe(false);
});

describe('the window', () => {
  const nothing = { content: '', custom: '', qrCodeUrl: '', questionUrl: '', title: '' };

  // Texts are taken over one by one, but a channel with nothing but a title is ignored altogether.
  test.each([
    ['the service alone', nothing, service.content, ['ui/baseImg/row.png', '说明', '提示']],
    ['the service in one piece', nothing, '说明', ['ui/baseImg/row.png', '', '']],
    [
      'the channel',
      { ...nothing, qrCodeUrl: 'ui/baseImg/well.png', content: '一&nbsp;二', title: '三' },
      '说明||提示',
      ['ui/baseImg/well.png', '一 二', '三'],
    ],
    [
      'the channel without a picture',
      { ...nothing, content: '一' },
      '说明||提示',
      ['ui/baseImg/row.png', '一', '提示'],
    ],
    [
      'a channel with a title only',
      { ...nothing, title: '三' },
      '说明||提示',
      ['ui/baseImg/row.png', '说明', '提示'],
    ],
  ])('shows what is said by %s', async (_, vipContent, content, expected) => {
    channel.m_showConf = { vipContent, vipShowStatus: 1, vipShowType: 0 };
    manager.ExecServiceRet({ errCode: 0, data: { ...service, content } });
    // Opened by hand, so the case doesn't depend on whether the automatic opening has been used
    // up.
    manager.TurnOn();
    await until(() => manager.isOpen);
    const { imgPort, htmlDesc, htmlTip } = manager.uiView!;
    const textOf = ({ texts }: { texts: string[] }) => texts.join('');
    expect([imgPort.skin, textOf(htmlDesc), textOf(htmlTip)]).toEqual(expected);
  });
});
