import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import '../../allClasses';
import { classes, create, Pointer, stage } from '#engine';
import type { AnyNotice } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { layers, tap, wait } from '../../../tests/windows';
import { StageMgr } from '../StageMgr';
import { MgrDiLan } from './MgrDiLan';

/** What the managers around the bar are told, in order. */
let log: string[] = [];
const hunt = manager('hunt');
const fight = manager('fight');
const city = manager('city');
const combat = manager('combat');

let bar: MgrDiLan;

function manager(name: string) {
  const one = {
    isOpen: false,
    TurnOn() {
      one.isOpen = true;
      log.push(`${name} on`);
    },
    TurnOff() {
      if (one.isOpen) log.push(`${name} off`);
      one.isOpen = false;
    },
    Open: () => one.TurnOn(),
    HideByOrder: (_: unknown, hide: boolean) => (hide ? one.TurnOff() : one.TurnOn()),
  };
  return one;
}

const receive = (name: string, body: unknown = {}) => bar.DoMsg({ name, body } as AnyNotice);

beforeAll(async () => {
  Object.assign(GlobalRef, { s_Guaji: hunt, s_HDEntry: city, s_Combat: combat });
  Object.assign(GlobalRef, { s_FOpen: { FunOK: (id: number) => id === 9 } });
  vi.spyOn(console, 'info').mockImplementation(() => {});
  bar = create(MgrDiLan);
  bar.TurnOn();
  await vi.waitFor(() => {
    wait(20);
    expect(bar.isOpen).toBe(true);
  });
});

beforeEach(() => {
  city.isOpen = true;
  hunt.isOpen = fight.isOpen = combat.isOpen = false;
  log = [];
});

test('leads into fights and home again', () => {
  bar.Turn2Combat();
  expect([log.splice(0), bar.HomeMode]).toEqual([['city off', 'combat on', 'hunt on'], false]);
  bar.Turn2Combat();
  expect(log).toEqual([]);
  bar.Turn2Combat(fight as never);
  expect(log.splice(0)).toEqual(['hunt off', 'fight on']);
  Object.assign(GlobalRef, { s_HandleFight: { CurFightLay: fight } });
  bar.Change2Home();
  expect([log, bar.HomeMode]).toEqual([['city on', 'fight off', 'combat off'], true]);
});

test('stays in the city when there is nothing to go to', () => {
  const { s_Bag } = GlobalRef;
  bar.Turn2Combat(s_Bag);
  expect([log, bar.HomeMode]).toEqual([[], true]);
});

test('is no panel that the back key closes', () => {
  StageMgr.GetMe().CloseLayInStack();
  expect(bar.isOpen).toBe(true);
});

test('locks the shops that are closed', () => {
  bar.DrawLock();
  const { btnShop, btnVip, imgvip } = bar.view!;
  const locks = [btnShop, btnVip].map((one) => one.getChildByName('lock')!.visible);
  expect([locks, imgvip.alpha]).toEqual([[false, true], 0.5]);
});

test('tells of more combat power, but not of what comes together at the login', () => {
  const showCPChange = vi.fn();
  classes.set('TipsCPChange', { getMe: () => ({ showCPChange }) } as never);
  const reach = (FightScore: number, ms: number) => {
    wait(ms);
    GlobalData.Ability = { FightScore };
    receive('UIE_AbiChange');
  };
  reach(100, 0);
  reach(500, 1000);
  reach(800, 1500);
  reach(700, 100);
  reach(750, 100);
  expect(showCPChange.mock.calls).toEqual([
    [500, 800],
    [700, 750],
  ]);
});

describe('the chat', () => {
  const SwitchOnOff = vi.fn();
  const finger = new Pointer(stage);

  test('opens by a tap, not when its button is held or pulled away', () => {
    Object.assign(GlobalRef, { s_ChatMgr: { SwitchOnOff } });
    receive('ChangeState', 'preloading');
    expect(layers.getMain().mouseEnabled).toBe(false);
    receive('2.47');
    const { btnChat } = bar.view!;
    expect([btnChat.parent, btnChat.y]).toEqual([RenderMgr.m_TpLay, 1084]);
    const press = (ms: number, ...way: number[]) => {
      const { x, y } = btnChat;
      finger.down(x + 40, y + 40);
      wait(ms);
      for (const dx of way) finger.move(x + 40 + dx, y + 40);
      finger.up();
    };
    press(600);
    press(100, -20, -120);
    expect([SwitchOnOff.mock.calls.length, btnChat.x]).toEqual([0, 564]);
    press(100);
    expect(SwitchOnOff).toHaveBeenCalledTimes(1);
    expect(layers.getMain().mouseEnabled).toBe(true);
  });
});

test('the leader button closes the leader window again', () => {
  const window = manager('leader');
  Object.assign(GlobalRef, { s_leadertab: window });
  tap(bar.view!.btnRelic);
  tap(bar.view!.btnRelic);
  expect(log).toEqual(['leader on', 'leader off']);
});
