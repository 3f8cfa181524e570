/*
 * Checks services shared by many features: messages over the screen, reports of request results,
 * stored settings, labels that follow an amount, and the actions behind ways and links. Each test
 * starts with a new player and an empty message layer. Results are simulated by handing a notice
 * to the manager, while settings and gifts go through the server.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { handler, Label } from '#engine';
import type { AnyNotice } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { ValueChangeType } from '#logic/data/ValueChangeType';
import { role } from '../../../server/core/accounts';
import type { Player } from '../../../server/feature';
import { variables } from '../../../server/features/variables';
import { everybody } from '../../../server/people';
import { comeBack, gift, play } from '../../../tests/play';
import { read, until, wait } from '../../../tests/player';
import { TipMsg } from '../tips/TipMsg';
import { Toast } from '../tips/Toast';
import { GameAction } from './GameAction';

let ann: Player;
/**
 * The layer may hold other things than toasts, which are skipped.
 */
const told = () =>
  RenderMgr.m_Warning.children.flatMap((one) => (one instanceof Toast ? one.text : []));

beforeEach(async () => {
  ann = await play();
  // Messages from the login are gone after this time, so `told` starts out empty.
  wait(5000);
});

describe('messages over the screen', () => {
  test('never cover the screen, and are not repeated', () => {
    for (let i = 0; i < 20; i++) TipMsg.message(`gold ${i}`);
    for (let i = 0; i < 20; i++) TipMsg.message('slower!');
    wait(300);
    // Three are left at most. The twenty equal messages count as one, which leaves room for the
    // last two of the others.
    expect(told()).toEqual(['gold 18', 'gold 19', 'slower!']);
    wait(5000);
    expect(told()).toEqual([]);
  });
});

/** Simulates the result of a request. */
function end(szCmdID: string, dwRet: number, parameters: object = {}) {
  // `parameters` come last, so that they replace the zeros.
  const body = { szCmdID, dwRet, nParam1: 0, nParam2: 0, ...parameters };
  GlobalRef.s_SomeMgr.DoMsg({ name: '2.6', body } as AnyNotice);
}

test('results of requests are reported, unless their features do so', () => {
  // Without a text, nothing may be shown. The same code can be both: `3.35` with result 3 is
  // reported, but not when `nParam1` is 97. For `3.32`, the text names the step after `nParam1`,
  // so 4 gives 5.
  const cases: [code: string, result: number, parameters: object, text?: string][] = [
    ['3.56', 32, { nParam1: 9, nParam2: 2 }, '需要拥有2名9星以上的伙伴'],
    ['3.32', 10, { nParam1: 4 }, '升到5阶需要伙伴达到5星'],
    ['3.35', 3, {}, '材料不足，点图标看看来处'],
    ['3.35', 3, { nParam1: 97 }],
    ['3.35', 0, {}],
    ['2.166', 3, {}],
    ['2.166', 6, {}, '没有这只神兽'],
    ['13.69', 1, {}],
    ['9.99', 1, {}],
  ];
  for (const [code, result, parameters, text] of cases) {
    end(code, result, parameters);
    // The code and the result are compared too, so that a failure names its case.
    expect([code, result, told()]).toEqual([code, result, text ? [text] : []]);
    // The toast has to vanish before the next case.
    wait(5000);
  }
});

test('all listeners receive a result, whether it is reported or not', () => {
  const heard: unknown[][] = [];
  // Kept are the listener's own argument, the code and the result. Whatever follows them doesn't
  // matter here.
  const listener = { hear: (...all: unknown[]) => heard.push(all.slice(0, 3)) };
  for (const name of ['a', 'b']) {
    TipMsg.AddMsgExec('3.224', handler(listener, listener.hear, [name]) as never);
  }
  end('3.224', 2);
  expect(heard).toEqual([
    ['a', '3.224', 2],
    ['b', '3.224', 2],
  ]);
});

test('settings are stored on the server', async () => {
  const { s_SomeMgr: manager } = GlobalRef;
  expect(manager.GetSvrVar(20)).toBe(0);
  manager.SaveSvrVar(20, 1);
  // The new value can be read at once, before the server has stored it.
  expect(manager.GetSvrVar(20)).toBe(1);
  await until(() => variables(ann).values[20] === 1);
  await comeBack();
  expect(manager.GetSvrVar(20)).toBe(1);
  // Another player in the same client must not inherit the value.
  await play();
  expect(manager.GetSvrVar(20), 'of another player').toBe(0);
});

test('labels follow the last amount that they were added to', async () => {
  const [COPPER, INGOTS] = [ValueChangeType.VCT_NOWGOLD, ValueChangeType.VCT_YB];
  const { s_SomeMgr: manager } = GlobalRef;
  const heard: number[] = [];
  const listener = { hear: (amount: number) => heard.push(amount) };
  const changed = handler(listener, listener.hear);
  const label = new Label();
  manager.AddWealth(COPPER, label);
  // Adding a listener reports the current amount at once, hence 20,000 twice. It is still kept
  // only once, so the gift is heard a single time: 20,000 + 1,234,567 = 1,254,567.
  manager.AddWealth(COPPER, null, null, changed);
  manager.AddWealth(COPPER, null, null, changed);
  await gift(ann, { goods: '1_1234567' });
  // 1,254,567 is 125.4567万, shown without the fraction.
  await until(() => label.text === '125万');
  expect(heard).toEqual([20_000, 20_000, 1_254_567]);

  // The label leaves copper when it is added to ingots.
  manager.AddWealth(INGOTS, label);
  manager.DelWealth(COPPER, null, changed);
  // Both amounts change. The label must show the ingots, and the removed listener must not hear of
  // the copper.
  await gift(ann, { goods: '2_8|1_1' });
  await until(() => label.text === '308');
  // Without waiting for the copper, a wrong update of the label could come after the check.
  await until(() => GlobalData.data.CoinRes.GetValue(COPPER) === 1_254_568);
  expect([label.text, heard.length]).toEqual(['308', 3]);
});

test('a way to get an item opens its page, or says why not', async () => {
  const { s_WCStepRwd: road } = GlobalRef;
  // 38 comes twice, to show that the page follows the way and not the tab that was open last.
  for (const [way, page] of [
    [38, 1],
    [145, 0],
    [38, 1],
  ] as const) {
    GameAction.doAction(way);
    await until(() => road.isOpen && road.uiView!.tabType.selectedIndex === page);
    road.TurnOff();
  }
  // This feature is still locked for the player, so the reason is told instead.
  GameAction.doAction(264);
  expect(told()).toEqual(['达到52级后开启天赋']);
});

describe('links', () => {
  // Links from players are limited to some targets, and `1` needs a recruiting message as well. A
  // value that isn't a plain one stops `81`, while the test below follows it with an id. Anything
  // that isn't a numbered target leads nowhere, whoever sent it.
  test.each([
    ['198?7', true, false, true],
    ['118', true, false, false],
    ['144?1', true, false, false],
    ['1?12', true, false, false],
    ['1?12', true, true, true],
    ['81?{"a":1}', true, false, false],
    ['144?1', false, false, true],
    ['javascript:alert(1)', false, false, false],
  ])(
    '%s from a player: %s, recruiting: %s, leads on: %s',
    (target, isFromPlayer, isRecruiting, leads) => {
      // Replaced, so that no page opens and only the decision is tested.
      const action = vi.spyOn(GameAction, 'doAction').mockReturnValue(true);
      GameAction.followLink(target, { isFromPlayer, isRecruiting });
      expect(action.mock.calls.length > 0).toBe(leads);
      action.mockRestore();
    },
  );

  test('pass their value to the feature', async () => {
    const bob = everybody(ann.world).find((one) => one.id !== ann.id)!;
    GameAction.followLink(`81?${bob.id}`, { isFromPlayer: true, isRecruiting: false });
    expect(await read('labName')).toContain(role(bob).name);
  });

  test('with unknown ids have no effect', () => {
    expect([GameAction.doAction(9999), GameAction.doAction(106)]).toEqual([true, true]);
  });
});
