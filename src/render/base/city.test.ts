/*
 * Plays the city in a started game: scrolling its layers, walking and gathering, houses, red dots
 * and the icons of events. Input arrives as taps and drags on the stage or as direct calls to
 * managers, and results are read from the nodes of the view. Tests share the stage and the global
 * managers, so its size and all spies are reset after each one. Positions are compared in
 * coordinates of the stage, because the map and its layers move beneath it.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { classOf } from '#classes';
import { type Rect, stage } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { contestDot, RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { fullName } from '../../../server/core/accounts';
import { gift, play } from '../../../tests/play';
import { drag, find, placeOf, said, tap, tapAt, until, wait } from '../../../tests/player';
import { isOwnName } from './city/names';
import { LayACPreview } from './LayACPreview';
import { RedDotBinder } from './RedDotBinder';
import { RTACEnter } from './RTACEnter';
import type { CityIcon } from './WantedIcons';

/**
 * Read anew on each use, because there is no view until play has started the game.
 */
const view = () => GlobalRef.s_HDEntry.uiView!;
const SKY = { x: 300, y: 700 };
/**
 * Drags from a point in the sky. A negative distance moves the map to the left and so shows what
 * is further right.
 */
const pull = (dx: number) => drag(SKY, dx);

// Runs after failed tests too, so a changed screen or a spy can't spoil the next test.
afterEach(() => {
  stage.size(750, 1334);
  vi.restoreAllMocks();
});

test('layers come to their right ends together, whatever the width of the screen', async () => {
  await play({ level: 30 });
  const { boxScrollBg1, boxScroll2, boxScroll3, boxScrollBg4, imgSysMap } = view();
  // The right edges of the four layers on the stage. They are rounded because layers that scroll
  // at different speeds can stop at fractions of a pixel.
  const ends = () =>
    [boxScrollBg1, boxScroll2, boxScroll3, boxScrollBg4].map((layer) =>
      Math.round(layer.localToGlobal({ x: layer.width, y: 0 }).x),
    );
  // Much further than the map can go, so it stops at its end: all edges meet the right side of the
  // screen, at 750.
  await pull(-3000);
  expect(ends()).toEqual([750, 750, 750, 750]);
  stage.size(1000, 1334);
  // The width has changed, so the end lies elsewhere and the map is pulled there again.
  await pull(-3000);
  expect(ends()).toEqual([1000, 1000, 1000, 1000]);
  await pull(3000);
  expect(imgSysMap.x).toBe(0);
});

test('is drawn only where the bars leave it to be seen', async () => {
  await play({ level: 30 });
  const { boxSysMap, boxHeadInfo } = view();
  // Top and bottom of the clipped area, converted from the box's own coordinates to those of the
  // stage.
  const rows = () => {
    const { y, height } = boxSysMap.clip as Rect;
    return [y, y + height].map((row) => boxSysMap.localToGlobal({ x: 0, y: row }).y);
  };
  wait(1000);
  expect(rows()).toEqual([98, 1214]);
  const bars = [boxHeadInfo, GlobalRef.s_FunEntry.view!.boxBottom];
  for (const bar of bars) bar.visible = false;
  wait(20);
  // Without bars the area reaches 200 beyond the screen on both sides: from -200 to 1334 + 200 =
  // 1534.
  expect(rows()).toEqual([-200, 1534]);
  for (const bar of bars) bar.visible = true;
});

describe('the player', () => {
  /** Taps the ground at a position of the map. */
  const tapGround = (x: number, y = 1220) => tapAt(view().imgSysMap.localToGlobal({ x, y }));

  test('walks where the ground is tapped, and follows the map', async () => {
    await play({ level: 30 });
    const { selfModel, imgSysMap } = view();
    const start = selfModel.x;
    tapGround(600);
    wait(100);
    expect(selfModel.x).not.toBe(start);
    // Tapped after only 100 ms, while he is still walking to 600. The new goal must be ignored, so
    // he ends at 600 and not at 100.
    tapGround(100);
    wait(3000);
    expect(selfModel.x, 'another tap on his way').toBe(600);
    tapGround(290, 1090);
    wait(3000);
    expect(selfModel.x, 'a tap above the road').toBe(600);

    await pull(-200);
    wait(3000);
    // The middle of the screen in coordinates of the map: with the map at -200, it is 375 + 200 =
    // 575.
    const middle = Math.round(375 - imgSysMap.x);
    expect(Math.round(selfModel.x)).toBe(middle);
    // A drag of 4 pixels is too short to make him follow.
    await pull(-4);
    wait(3000);
    expect(Math.round(selfModel.x), 'a slip of the finger').toBe(middle);
  });

  test('gathers chests by taps and on his way, and only those that lie there', async () => {
    await play({ level: 30 });
    const boxes = Array.from({ length: 18 }, (_, at) => view()[`box${at}` as 'box0']);
    // Numbers of the visible chests, so that the checks also tell which ones are left.
    const shown = () => boxes.flatMap(({ visible }, at) => (visible ? [at] : []));
    const chests = [400007, 400008, 400009, 400010, 400011];
    // Counts all five kinds together, since the test doesn't depend on which kind a chest yields.
    const owned = () => chests.reduce((sum, id) => sum + GlobalData.data.GetBag.GetItemCnt(id), 0);
    const before = owned();
    expect(shown()).toEqual([0, 1, 2, 3]);

    // Two chests are before his goal, the others behind it.
    for (const at of shown()) boxes[at]!.x = [310, 330][at] ?? 280 + 110 * at;
    // He walks from 300 to 470 and passes the chests at 310 and 330. The other two are at 280 +
    // 220 = 500 and 280 + 330 = 610, beyond his goal.
    view().selfModel.x = 300;
    tapGround(470);
    wait(3000);
    await until(() => owned() === before + 2 && shown().length === 2);
    expect(shown()).toEqual([2, 3]);

    // Both chests are tapped, but only one may be gained: the message appears, and the last chest
    // stays where it is.
    tapAt(await placeOf('box2'));
    tapAt(await placeOf('box3'));
    expect(said()).toContain(LT(101331));
    await until(() => owned() === before + 3 && shown().length === 1);
    expect(shown()).toEqual([3]);
  });

  test('never meets himself, whatever his name is by now', async () => {
    const ann = await play({ level: 30 });
    const own = fullName(ann);
    const names = () =>
      [0, 1, 2, 3, 4].map((at) => view()[`boxmodel${at}` as 'boxmodel0'].shownName);
    const walkers = names();
    // Five different names, none of them the player's.
    expect([new Set(walkers).size, walkers.includes(GlobalData.name)]).toEqual([5, false]);
    const { x } = view().boxmodel2;
    wait(12_000);
    expect(view().boxmodel2.x).not.toBe(x);
    for (const name of [own, 's1.Eve']) expect(isOwnName(name)).toBe(name === own);
    // After the login name changes, the answers swap: the former name is a stranger's, and the new
    // one is his with the server's prefix.
    LoginDefine.s_LoginRoleStr = 'Eve';
    for (const name of [own, 's1.Eve']) expect(isOwnName(name)).toBe(name !== own);
  });
});

test('the contests call from the city whenever one of them does', async () => {
  await play({ level: 30 });
  const { imgTipCrossServer: marker } = view();
  expect(marker.visible).toBe(false);
  for (const dot of [contestDot(FunctionID.FID_JieDou), RedEm.CS_ENTER]) {
    for (const isOn of [true, false]) {
      // On and off must come from the same sender, because a dot stays on until each sender that
      // turned it on has withdrawn.
      RedDotBinder.STip(view(), dot, isOn);
      expect(marker.visible).toBe(isOn);
    }
  }
});

test('a house opens its page, or only says why it is locked', async () => {
  const ann = await play({ level: 14 });
  const plate = (house: string) => find(house)!.getChildByName('plate')!;
  const lock = () => plate('boxPalace').getChildByName('lock')!.visible;
  await tap('boxQXZL');
  expect(said(), 'nobody can go in there yet').toContain(LT(100140));
  await tap('boxPalace');
  expect(said()).toContain(LT(200874, [15]));
  // The refused tap must leave the city open.
  expect([lock(), GlobalRef.s_HDEntry.isOpen]).toEqual([true, true]);
  await gift(ann, { level: 15 });
  const celebration = classOf('LayLvChange').getMe();
  await until(() => !lock() && celebration.isOpen);
  // Reaching level 15 opens a celebration, which is closed before the house is tapped again.
  celebration.TurnOff();
  await tap('boxPalace');
  await until(() => !GlobalRef.s_HDEntry.isOpen);
});

describe('an icon of an event', () => {
  // Icons without a name are listed by their tag.
  const shown = () => view().iconGridBox.children.map(({ name, tag }) => name || tag);
  const ask = (id: CityIcon, show: boolean, sender: unknown) =>
    GlobalRef.s_HDEntry.setIconState(id, show, sender);

  test('is shown while any owner requests it, from its required level on', async () => {
    const ann = await play({ level: 10 });
    const [first, second] = [{}, {}];
    // Reaching the level also adds an offer.
    const others = [...shown(), 'btnHitRwd'];
    const added = () => shown().filter((name) => !others.includes(name));
    // This request is made only once, at level 10. It has to be remembered, since the icon is
    // expected at level 50 without a new one.
    ask(112, true, first);
    expect(added(), 'his level is too low').toEqual([]);
    await gift(ann, { level: 50 });
    await until(() => GlobalData.MyLev() === 50);
    await until(() => added().includes('btnMarket'));
    // Withdraws the feature's own request, so that icon 16 depends on the test's sender alone.
    ask(16, false, GlobalRef.s_ZhuanPan);
    ask(112, true, second);
    ask(16, true, second);
    ask(112, false, first);
    expect(added().sort()).toEqual(['btnMarket', 'btnTurnTable']);
    expect(view().btnTurnTable.x).toBeGreaterThan(view().btnMarket.x);
    ask(112, false, second);
    ask(16, false, second);
    expect(added()).toEqual([]);
  });

  test('of modes that are announced lead there, first those that run', async () => {
    await play({ level: 60, day: 8 });
    // Mute today's real announcements.
    vi.spyOn(LayACPreview.getMe(), 'SetVis').mockReturnValue();
    // A separate instance, because the spy above replaces SetVis only on the shared one.
    const preview = new LayACPreview();
    vi.spyOn(GlobalRef.s_FOpen, 'FunOK').mockReturnValue(true);
    const [owner, second] = [{}, {}];
    const icons = () =>
      view()
        .iconGridBox.children.filter((icon) => icon instanceof RTACEnter)
        .sort((a, b) => a.tag - b.tag);
    // Only the visible labels of each icon, which shows whether it has a countdown, a state or
    // both.
    const texts = () =>
      icons().map(({ labName, labOpen, labState }) =>
        [labName, labOpen, labState].flatMap((one) => (one.visible ? [one.text] : [])),
      );
    const { FID_CBattle: war, FID_Guanjunsai: race } = FunctionID;
    // Two hours ahead and with showBoth set, so name, countdown and state are all visible. The
    // race has no time and shows just its name and state.
    preview.SetVis(true, owner, war, serverSeconds() + 7200, 2, true);
    preview.SetVis(true, second, race);
    await until(() => icons().length === 2);
    wait(20);
    expect(texts()).toEqual([
      ['冠军赛', '海选'],
      ['公会战', expect.stringMatching(/^[12]小时/), '布阵中'],
    ]);
    // A finished announcement makes room, and its icon is reused.
    const [first] = icons();
    preview.SetVis(false, owner, race);
    preview.SetVis(false, second, race);
    // The icon that showed the race is now the one that shows the war.
    expect([icons().length, icons()[0] === first]).toEqual([1, true]);
    preview.SetVis(false, owner, war);
    expect(icons()).toEqual([]);
  });
});

test('a house to which the tutorial points comes to the middle, also one far away that hardly moves', async () => {
  await play({ level: 30 });
  const { boxTower, boxDev, boxArena } = view();
  // Starts from both ends of the city, so each house is approached from either side.
  for (const end of [-3000, 3000]) {
    await pull(end);
    for (const house of [boxDev, boxTower, boxArena]) {
      GlobalRef.s_HDEntry.ChkTween2(house);
      wait(1100);
      // The middle of the house on the stage, to compare with 375, half the width of the screen.
      const { x } = house.localToGlobal({ x: house.width / 2, y: 0 });
      // The tower is at the end of the city.
      expect(Math.round(x), house.name).toBe(house === boxTower ? 165 : 375);
    }
  }
});
