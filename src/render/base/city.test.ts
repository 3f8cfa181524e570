import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import '../../allClasses';
import { Box, classes, create, Pointer, stage } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { AnyNotice } from '#frame/Notice';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { RecordData } from '#logic/data/RecordData';
import { CardUtils } from '#logic/entity/CardUtils';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { player } from '#utils/player';
import { LT } from '#utils/StrUtils';
import type { Views } from '#views';
import { layers, tap, wait } from '../../../tests/windows';
import { GameAction } from '../managers/GameAction';
import { AvatarHandler } from '../role/AvatarHandler';
import { TipMsg } from '../tips/TipMsg';
import { MgrActEntry } from './MgrActEntry';

const sent = vi.fn();
const open = new Set<number>();
const features = {
  FunOK: (id: number) => open.has(id),
  LayCanOpen: (id: number) => open.has(id),
};
const finger = new Pointer(stage);
const record = new RecordData();

let city: MgrActEntry;
let view: Views['zhujiemian1'];

const receive = (name: string, body: object = {}) => {
  city.DoMsg({ name, body } as AnyNotice);
  wait(40);
};

/** Taps the ground at a place of the map. */
function tapGround(x: number, y = 1220) {
  const at = view.imgSysMap.localToGlobal({ x, y });
  finger.down(at.x, at.y);
  finger.up();
}

function drag(dx: number) {
  finger.down(300, 700);
  for (let step = 1; step <= 10; step++) {
    finger.move(300 + (dx * step) / 10, 700);
    wait(20);
  }
  vi.spyOn(performance, 'now').mockReturnValueOnce(Number.POSITIVE_INFINITY);
  finger.up();
}

beforeAll(async () => {
  player.record = record;
  record.CoinRes.sv(6, 10);
  record.OpCret.sv('feature', { BodyId: 1901 } as never);
  vi.spyOn(CardUtils, 'getCard').mockReturnValue({} as never);
  LoginDefine.s_LoginRoleStr = 's1.Ann';
  Object.assign(GlobalRef, { s_FOpen: features });
  RenderMgr.s_DollIns = new AvatarHandler({} as never);
  GlobalRef.connect({ request: sent });
  const platform = { canPay: () => true, inReview: () => false, showNormalService: () => true };
  vi.spyOn(PlatformInterface, 'getMe').mockReturnValue(platform as never);
  vi.spyOn(console, 'info').mockImplementation(() => {});
  city = create(MgrActEntry);
  receive('2.178', { info: [{ name: 's2.Early', cardId: 100105, titleid: 0 }] });
  city.TurnOn();
  await vi.waitFor(() => {
    wait(20);
    expect(city.isOpen).toBe(true);
  });
  view = city.view!;
  receive('2.47');
});

beforeEach(() => {
  sent.mockReset();
  wait(9000);
});

test('layers come to their right ends together, whatever the width of the screen', () => {
  const ends = () =>
    [view.boxScrollBg1, view.boxScroll2, view.boxScroll3, view.boxScrollBg4].map((layer) => {
      const right = layer.localToGlobal({ x: layer.width, y: 0 });
      return Math.round(right.x);
    });
  drag(-3000);
  expect(ends()).toEqual([750, 750, 750, 750]);
  layers.getMain().right = -250;
  expect(view.boxSysMap.width).toBe(1000);
  drag(-3000);
  expect(ends()).toEqual([1000, 1000, 1000, 1000]);
  layers.getMain().right = 0;
  drag(3000);
  expect(view.imgSysMap.x).toBe(0);
});

describe('the player', () => {
  const { round } = Math;

  test('walks where the ground is tapped, and follows the map', () => {
    const { selfModel } = view;
    tapGround(600);
    wait(100);
    expect(selfModel.x).toBeGreaterThan(420);
    tapGround(100);
    wait(3000);
    expect(selfModel.x).toBe(600);
    tapGround(200, 1090);
    wait(3000);
    expect(selfModel.x).toBe(600);

    drag(-200);
    wait(3000);
    expect(round(selfModel.x)).toBe(round(375 - view.imgSysMap.x));
    const { x } = selfModel;
    drag(-4);
    wait(3000);
    expect(selfModel.x).toBe(x);
  });

  test('gathers chests by taps and on his way, and only those that lie there', () => {
    const lay = (itemcount: number, queryindex = 0) =>
      receive('3.188', { citybox: [{ itemid: 400007, itemcount }], queryindex });
    const shown = () => Array.from({ length: 18 }, (_, at) => view[`box${at}` as 'box0'].visible);
    const asked = () => sent.mock.calls.splice(0).map(([, { items }]) => items);
    lay(20);
    expect(shown()).not.toContain(false);
    lay(2, 1);
    expect(shown()).not.toContain(false);
    lay(3);
    expect(shown().filter(Boolean)).toHaveLength(3);

    const message = vi.spyOn(TipMsg, 'message').mockImplementation(() => {});
    tap(view.box1);
    tap(view.box2);
    expect(asked()).toEqual([[{ itemid: 400007, itemcount: 2 }]]);
    expect(message.mock.calls).toEqual([[LT(101331)]]);

    Object.assign(view.selfModel, { x: 300 });
    Object.assign(view.box0, { x: 450 });
    Object.assign(view.box1, { x: 500 });
    Object.assign(view.box2, { x: 601 });
    receive('2.6', { szCmdID: '3.141', dwRet: 0, items: [{ itemid: 400007, itemcount: 2 }] });
    drag(3000);
    wait(9000);
    sent.mockReset();
    Object.assign(view.selfModel, { x: 300 });
    tapGround(600);
    wait(3000);
    expect(asked()).toEqual([[{ itemid: 400007, itemcount: 1 }]]);
    lay(0, 1);
    expect(shown()).not.toContain(true);
  });

  test('never meets himself, whatever his name is by now', () => {
    const names = () => [0, 1, 2, 3, 4].map((at) => view[`boxmodel${at}` as 'boxmodel0'].shownName);
    const meet = (...others: string[]) =>
      receive('2.178', { info: others.map((name) => ({ name, cardId: 100105, titleid: 0 })) });
    expect(names()).toEqual(['Early', '', '', '', '']);
    meet('s1.Ann', 's2.Early', 's1.Bob', 's2.Ann');
    expect(names()).toEqual(['Early', 'Bob', 'Ann', '', '']);
    LoginDefine.s_LoginRoleStr = 'Eve';
    meet('s1.Eve', 's1.a', 's1.b', 'c', 'd', 's1.e.f', 's1.g');
    expect(names()).toEqual(['Early', 'Bob', 'Ann', 'd', 'e.f']);
    const { x } = view.boxmodel2;
    wait(12_000);
    expect(view.boxmodel2.x).not.toBe(x);
  });
});

test('a house leads where it says, and tells nothing but why when it is locked', () => {
  const action = vi.spyOn(GameAction, 'doAction').mockReturnValue(true);
  const lock = view.boxArena.getChildByName('plate')!.getChildByName('lock')!;
  tap(view.boxArena);
  expect([lock.visible, action.mock.calls]).toEqual([true, []]);
  open.add(15);
  DrawHandler.getMe().CmdHandlers('UIE_PLevChanged');
  wait(40);
  tap(view.boxArena);
  expect([lock.visible, action.mock.calls]).toEqual([false, [[6]]]);
  const at = view.boxArena.localToGlobal({ x: 100, y: 150 });
  finger.down(at.x, at.y);
  expect(view.imgArena.visible).toBe(true);
  finger.move(at.x - 60, at.y);
  expect(view.imgArena.visible).toBe(false);
  finger.up();
});

describe('an icon of an event', () => {
  const shown = () => view.iconGridBox.children.map(({ name, tag }) => name || tag);

  test('shows as long as anybody wants it whose wish was granted', () => {
    const [one, other] = [{}, {}];
    city.setIconState(112, true, one);
    expect(shown()).toEqual([]);
    record.CoinRes.sv(6, 50);
    expect(shown()).toEqual([]);
    city.setIconState(112, true, one);
    city.setIconState(112, true, other);
    city.setIconState(118, true, other);
    city.setIconState(4711, true, other);
    city.setIconState(112, false, one);
    expect(shown().sort()).toEqual(['BtnStrategy', 'btnMarket']);
    expect(view.BtnStrategy.x).toBeGreaterThan(view.btnMarket.x);
    city.setIconState(112, false, other);
    city.setIconState(118, false, other);
    expect(shown()).toEqual([]);
  });

  test('to come is used again before a new one is made', () => {
    const getPreviewIcon = vi.fn(() => new Box().size(100, 100));
    classes.set('LayACPreview', { getMe: () => ({ getPreviewIcon }) } as never);
    const previews = (...all: number[]) => city.updatePreviews(all.map((idx) => ({ idx })));
    previews(3, 1, 2);
    previews(5);
    expect(shown()).toEqual([10_005]);
    previews(7, 8, 9);
    city.updatePreviews();
    expect(shown().sort()).toEqual([10_007, 10_008, 10_009]);
    expect(getPreviewIcon).toHaveBeenCalledTimes(3);
  });
});
