/*
 * Drives the bottom bar of the city against a simulated server and checks what the player would
 * see. Each test starts with a freshly logged-in player, acts through the bar's methods, taps or
 * server-side changes, then waits until the screens or the combat power have followed. Waiting
 * times are chosen around the bar's own delays, so changing a delay there can break a test or make
 * it pass without checking anything.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { classOf, makeManager } from '#classes';
import { click, Pointer, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import type { Player } from '../../../server/feature';
import { addHero } from '../../../server/player/heroes';
import { comeBack, gift, play } from '../../../tests/play';
import { tap, until, wait } from '../../../tests/player';
import { CurrentMap } from '../battle/CurrentMap';
import { StageMgr } from '../StageMgr';
import { TipsCPChange } from '../tips/TipsCPChange';
import type { MgrDiLan } from './MgrDiLan';

let ann: Player;
let bar: MgrDiLan;

beforeEach(async () => {
  ann = await play();
  bar = GlobalRef.s_FunEntry;
});

/** The open screens of city and fights. */
function open() {
  // The names come out in the order of `all`, whichever screen opened first, so joined strings
  // such as 'combat,hunt' can be compared directly.
  const { s_HDEntry: city, s_Combat: combat, s_Guaji: hunt, s_FightFieldMgr: fight } = GlobalRef;
  const all = { city, combat, hunt, fight };
  return Object.entries(all).flatMap(([name, { isOpen }]) => (isOpen ? name : []));
}

test('locks what isn’t open yet for the player', async () => {
  const isLocked = () => bar.view!.btnShop.getChildByName('lock')!.visible;
  await until(isLocked);
  expect(bar.view!.imgshop.alpha).toBe(0.5);
  await gift(ann, { level: 5 });
  await until(() => !isLocked());
  expect(bar.view!.imgshop.alpha).toBe(1);
});

test('leads into fights and home again', async () => {
  const { s_Combat: controls, s_Guaji: road, s_Bag: page } = GlobalRef;
  page.prepare();
  await until(() => page.LApe?.isReady);
  bar.Turn2Combat();
  // The controls are requested before `Turn2Combat` returns, but still loading. The bag opened
  // next therefore arrives in the middle of the change.
  expect(controls.isComing).toBe(true);
  page.TurnOn();
  await until(() => open().join() === 'combat,hunt');
  // Windows opened while the controls were loading stay above them.
  const places = [road, controls, page].map(({ uiView }) => RenderMgr.m_Float.childIndex(uiView!));
  expect(places).toEqual([0, 1, 2]);
  page.TurnOff();
  expect(bar.HomeMode).toBe(false);
  GlobalRef.s_Combat.ReqZhengZhan();
  await until(() => open().join() === 'combat,fight');
  bar.Change2Home();
  await until(() => open().join() === 'city');
  expect(bar.HomeMode).toBe(true);
  // A manager that isn't available leaves the player in the city.
  bar.Turn2Combat(makeManager('MgrBossOfTomorrow') as never);
  // `Turn2Combat` returns before it touches `HomeMode` or closes anything if the manager isn't
  // there.
  expect([open(), bar.HomeMode]).toEqual([['city'], true]);
});

test('is no panel that the back key closes', () => {
  StageMgr.GetMe().CloseLayInStack();
  expect(bar.isOpen).toBe(true);
});

test('reports rising power, except for the changes sent at login', async () => {
  const told = vi.spyOn(TipsCPChange.getMe(), 'showCPChange');
  await comeBack();
  // Longer than the 2000 ms in which changes after login only update the remembered score.
  wait(3000);
  expect(told).not.toHaveBeenCalled();
  const before = GlobalData.Ability.FightScore;
  const strong = ann.world.run(() => Object.assign(addHero(ann, 100110), { lev: 60 }));
  // Sends a whole line-up, with the heroes at positions 0, 3, 6 and so on.
  const place = (...heroes: number[]) => {
    const cardids = heroes.map((cardonlyid, at) => ({ cardonlyid, postype: 3 * at }));
    bar.send2svr('7.2', { zhenxingindex: 1, cardids });
  };
  place(1, strong.cardonlyid);
  // She strengthens the others a little too, which may be shown first.
  await until(() => GlobalData.Ability.FightScore > 2 * before);
  // Covers the 300 ms by which a rise is delayed.
  wait(500);
  const { FightScore: stronger } = GlobalData.Ability;
  // There may be several messages, each starting where the previous one ended. So only the start
  // of the first and the end of the last are certain.
  expect([told.mock.calls[0]![0], told.mock.lastCall![1]]).toEqual([before, stronger]);

  // A rise during a fight is shown afterwards.
  told.mockClear();
  // While a map is active, the score isn't remembered either, so the later message spans the whole
  // rise from `stronger`.
  CurrentMap.me.handleMapChange({ mapActType: 1 } as never);
  const spare = ann.world.run(() => Object.assign(addHero(ann, 100205), { lev: 60 }));
  place(1, strong.cardonlyid, spare.cardonlyid);
  await until(() => GlobalData.Ability.FightScore > stronger);
  wait(500);
  expect(told).not.toHaveBeenCalled();
  CurrentMap.me.handleMapChange(undefined);
  wait(500);
  const { FightScore: strongest } = GlobalData.Ability;
  expect(told.mock.lastCall).toEqual([stronger, strongest]);

  // The same goes for celebrations.
  told.mockClear();
  classOf('MonthCardGet').getMe().add(1);
  await until(() => StageMgr.GetMe().moment);
  const best = ann.world.run(() => Object.assign(addHero(ann, 100110), { lev: 90 }));
  place(1, best.cardonlyid, spare.cardonlyid);
  await until(() => GlobalData.Ability.FightScore > strongest);
  wait(500);
  expect(told).not.toHaveBeenCalled();
  // During a celebration the check repeats itself every 300 ms, so closing the window is enough to
  // bring the message.
  classOf('MonthCardGet').getMe().TurnOff();
  wait(500);
  expect(told.mock.lastCall).toEqual([strongest, GlobalData.Ability.FightScore]);
  told.mockRestore();
});

test('the city rests until the player’s data is there', async () => {
  const { m_Lowest: city } = RenderMgr;
  // Any state but 'normal' blocks the city. Message 2.47 releases it after a further 700 ms.
  GlobalRef.RpcTo('ChangeState', 'preloading');
  expect(city.mouseEnabled).toBe(false);
  ann.world.run(() => ann.send('2.47'));
  await until(() => city.mouseEnabled);
});

test('the chat opens by a tap, not when its button is held or pulled away', async () => {
  const finger = new Pointer(stage);
  const { btnChat } = bar.view!;
  expect(btnChat.parent).toBe(RenderMgr.m_TpLay);
  const { x: home } = btnChat;
  // `way` lists distances from the point of the press, not steps. The position is read anew each
  // time, as the button may have moved.
  const press = (ms: number, ...way: number[]) => {
    const { x, y } = btnChat;
    finger.down(x + 40, y + 40);
    wait(ms);
    for (const dx of way) finger.move(x + 40 + dx, y + 40);
    finger.up();
    wait(300);
  };
  // 600 ms is over the limit of 500 ms for a tap. The next press is short enough, so there only
  // the pulling keeps the chat closed.
  press(600);
  press(100, -20, -120);
  expect(GlobalRef.s_ChatMgr.isOpen).toBe(false);
  expect(btnChat.x).toBeLessThan(home - 90);
  press(100);
  await until(() => GlobalRef.s_ChatMgr.isOpen);
});

test('the leader button closes the leader window again', async () => {
  await tap('btnRelic');
  await until(() => GlobalRef.s_leadertab.isOpen);
  click(bar.view!.btnRelic);
  await until(() => !GlobalRef.s_leadertab.isOpen);
});
