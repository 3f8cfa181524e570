/*
 * Runs the bar of icons above the hunt in a started game, from the requests of features to the
 * nodes on the screen. Requests go in through SetButtonStateMainLay, and the checks read the tags
 * of the children in the view's boxes, their positions, or how far the meadow has moved down. Real
 * features request icons as well, so the tests first withdraw the requests that would disturb
 * their counts. The view exists only after the hunt has been opened, which is why it is looked up
 * on use.
 */
import { expect, test, vi } from 'vitest';
import { stage } from '#engine';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable } from '#logic/tables/CmnTable';
import { play } from '../../../tests/play';
import { find, tap, until, wait } from '../../../tests/player';
import { GameAction } from '../managers/GameAction';
import { RedDotBinder } from './RedDotBinder';
import type { HuntIcon } from './WantedIcons';

const EVENTS = 273;

test('an icon above the hunt is shown while any owner requests it, even one from before it existed', async () => {
  await play({ level: 30 });
  const { s_ActIcons: icons } = GlobalRef;
  const ask = (id: HuntIcon, show: boolean, sender: unknown) =>
    icons.SetButtonStateMainLay(id, show, sender);
  // Tags are compared as numbers, since the default sort would put 20 before 8. The order on the
  // screen is left out of this check.
  const shown = () => icons.view!.boxRT1.children.map(({ tag }) => tag).sort((a, b) => a! - b!);
  const [first, second] = [{}, {}];

  // Remove the requests of real features.
  for (const { id } of CmnTable.GetLBList('zhujiemianicon_cp')) {
    icons.removeBtnCall(id);
  }

  vi.spyOn(PlatformInterface.getMe(), 'showTJ', 'get').mockReturnValue(false);
  // Both requests are made before the view exists. Icon 75 must stay hidden while showTJ is false,
  // although it is requested just like 79.
  ask(79, true, first);
  ask(75, true, first);
  await tap('btnAutoHuting');
  await until(() => icons.isOpen);
  expect([shown(), icons.isIconShow(75)]).toEqual([[79], false]);
  expect(find('btnFold2')?.visible).toBeFalsy();
  for (const id of [21, 8, 20] as const) ask(id, true, first);
  // Two owners now request 21, so the withdrawal by the first must not remove it.
  ask(21, true, second);
  ask(21, false, first);
  expect(shown()).toEqual([8, 20, 21, 79]);

  // The fourth icon is in a second row, which starts collapsed and then keeps its state.
  expect(find('btnLuckyBox')?.visible).toBeFalsy();
  await tap('btnFold2');
  wait(400);
  expect(find('btnLuckyBox')?.visible).toBe(true);
  icons.TurnOff();
  icons.TurnOn();
  expect(find('btnLuckyBox')?.visible).toBe(true);

  // Links to the events always show all of them.
  await tap('btnFold2');
  // The first round starts with the row collapsed, the second with it open, so an action that
  // merely toggled the row would fail.
  for (const _time of [1, 2]) {
    GameAction.doAction(EVENTS);
    wait(400);
    expect(find('btnLuckyBox')?.visible).toBe(true);
  }
  ask(21, false, second);
  // Drops 79 for all senders, whereas 21 went with the withdrawal of its last one.
  icons.removeBtnCall(79);
  expect(shown()).toEqual([8, 20]);

  // Two rows of shop icons; a third would cover the heroes.
  const bought = CmnTable.GetLBList('zhujiemianicon_cp').filter(({ type }) => type === 1);
  for (const { id } of bought) ask(id as HuntIcon, true, first);
  const { boxLT1, boxRT1 } = icons.view!;
  const own = [...boxLT1.children, ...boxRT1.children].filter(({ tag }) => tag !== 8 && tag !== 20);
  // The left box is full with 6 icons. More than 6 in both boxes, not counting 8 and 20, proves
  // that the rest went to the right one.
  expect([boxLT1.children.length, own.length > 6]).toEqual([6, true]);
  for (const { id } of bought) icons.removeBtnCall(id);
  expect(shown()).toEqual([8, 20]);

  GlobalRef.s_FunEntry.Change2Home();
  expect(icons.isOpen).toBe(false);
});

test('what has a dot stands in front from the first look on', async () => {
  await play({ level: 30 });
  const { s_ActIcons: icons } = GlobalRef;
  for (const { id } of CmnTable.GetLBList('zhujiemianicon_cp')) icons.removeBtnCall(id);
  icons.SetButtonStateMainLay(36, true, icons);
  icons.SetButtonStateMainLay(79, true, icons, RedEm.RedEm_LuckyBox);
  // The dot is turned on before the hunt is opened, so the very first layout has to take it into
  // account. In front means further right, at a larger x.
  RedDotBinder.STip(icons, RedEm.RedEm_LuckyBox, true);
  await tap('btnAutoHuting');
  await until(() => icons.isOpen);
  const placeOf = (id: number) => icons.view!.boxRT1.children.find(({ tag }) => tag === id)!.x;
  expect(placeOf(79)).toBeGreaterThan(placeOf(36));
});

test('heroes come down for a fourth row of icons where the screen is short', async () => {
  const { width, height } = stage;
  stage.size(750, 1334);
  await play({ level: 30 });
  const { s_ActIcons: icons, s_Guaji: hunt } = GlobalRef;
  await tap('btnAutoHuting');
  await until(() => icons.isOpen);
  const events = CmnTable.GetLBList('zhujiemianicon_cp').filter(({ type }) => type !== 1);
  for (const { id } of events) icons.removeBtnCall(id);
  // A negative bottom means that the meadow reaches below its usual place, so this is the distance
  // it has come down.
  const low = () => -hunt.uiView!.boxMeadow.bottom!;
  expect(low()).toBe(0);
  for (const { id } of events.slice(0, 16))
    icons.SetButtonStateMainLay(id as HuntIcon, true, icons);
  expect(low()).toBeGreaterThan(50);
  // The same sixteen icons fit on a taller screen, so the heroes must return without any new
  // request.
  stage.size(750, 1624);
  wait(100);
  expect(low()).toBe(0);
  stage.size(width, height);
});
