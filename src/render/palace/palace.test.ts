/*
 * Plays through the palace pages, the crystal, the rebirth and the hall of glory as a player
 * would. Each test starts a player with `play`, taps nodes by name, and compares what the windows
 * show with the heroes on the server. Changes that the player couldn't make by tapping are made on
 * the server inside `world.run`. Client and server exchange messages in between, so `until` has to
 * wait for the effect of a step before the next one relies on it.
 */
import { expect, test } from 'vitest';
import { Box, type Tab } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { lineUps } from '#logic/entity/LineUps';
import { familyOfWeek } from '#logic/entity/rollback';
import { addHero, FAMILY, heroes, heroOf } from '../../../server/player/heroes';
import { powerOf } from '../../../server/player/lineUps';
import { onlyAsked } from '../../../tests/alter';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { find, read, tap, textsOn, until } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { itIs } from '../../../tests/steady';
import { RedDotBinder } from '../base/RedDotBinder';
import { LayHeroChoose } from '../card/LayHeroChoose';
import { MgrHeroLay } from '../card/MgrHeroLay';
import { LayPlacedHero } from '../shuijing/LayPlacedHero';

/**
 * The next star of this hero is the following id, `FROG + 1`.
 */
const FROG = 104101;
/**
 * The line-up in which the rollback tests place a hero, to make it unavailable at first.
 */
const RISING = CardFormatDefine.CardFormatDefine_TEMP_FEISHENG;

test('a recipe keeps the hero with the most invested, and uses up others only after confirmation', async () => {
  const ann = await play({ level: 60, heroes: [FROG, FROG].join() });
  const [lesser, better] = heroes(ann).all.filter(({ cardid }) => cardid === FROG);
  ann.world.run(() => {
    // Different investments make the two copies distinguishable: the page should raise the one
    // with 3 and offer the one with 1.
    heroOf(ann, lesser.cardonlyid)!.insqua = 1;
    heroOf(ann, better.cardonlyid)!.insqua = 3;
  });
  const page = GlobalRef.s_ShenDianUStar;
  page.TurnOn();
  // `isOpen` is checked first, because the view is only certain to exist then. The list has to be
  // filled as well, since the next lines read it.
  await until(() => page.isOpen && page.uiView!.listCard.array.length);
  const { listCard, listCardStar, imgTipAll, imgTipCamp1, imgNil, boxCamps } = page.uiView!;

  // Complete recipes come first. Heroes in which something was invested aren't selected
  // automatically.
  expect(listCard.array[0]).toMatchObject({ CardID: FROG + 1 });
  expect([imgTipAll.visible, imgTipCamp1.visible, imgNil.visible]).toEqual([true, false, false]);
  // The hero to upgrade counts as one of the two copies. The other one is missing because
  // something was invested in it.
  expect(listCardStar.array).toMatchObject([{ count: 2, curCount: 1 }]);

  await tap('listCardStar/icon');
  await until(() => LayHeroChoose.getMe().isOpen);
  // The hero to upgrade itself isn't offered for using up.
  expect(LayHeroChoose.getMe().uiView!.listCard.array).toMatchObject([{ OId: lesser.cardonlyid }]);
  await tap('btnAuto');
  await tap('btnSure');
  await until(() => listCardStar.array[0].curCount === 2);
  await tap('btnDone');
  // Using up an upgraded hero needs confirmation.
  await tap('btnConfirm');
  // The upgraded hero keeps its own id and only changes its template, so it can still be found by
  // `cardonlyid`.
  await until(() => heroOf(ann, better.cardonlyid)!.cardid === FROG + 1);
  expect(heroOf(ann, lesser.cardonlyid)).toBeUndefined();

  boxCamps.camp = 5;
  expect(listCard.array.every(({ FakeCamp }) => FakeCamp === 5)).toBe(true);
  // Lifts the camp filter again, so that the next check sees the filter by job alone.
  boxCamps.camp = 0;
  boxCamps.getChildByName<Tab>('tabBelongSub')!.selectedIndex = 1;
  expect(new Set(listCard.array.map(({ job }) => job))).toEqual(new Set([1]));
});

test('a recipe raises the fighter, and uses up others by name, the weakest first, before its further copies', async () => {
  // Three copies, of which the recipe takes two: one is raised, one is used up, and the third must
  // survive.
  const WOLF = 100704;
  const [STRONGER, WEAKEST] = [100304, 101904];
  const ann = await play({ level: 60, heroes: [WOLF, WOLF, WOLF, STRONGER, WEAKEST].join() });
  const wolves = heroes(ann).all.filter(({ cardid }) => cardid === WOLF);
  // The first copy becomes the fighter, and the line-up below is the only thing that sets it apart
  // from the other two.
  const fighter = wolves[0]!.cardonlyid;
  const { LeaderID } = GlobalData.data;
  const cardids = [
    { cardonlyid: LeaderID, postype: 3 },
    { cardonlyid: fighter, postype: 0 },
  ];
  GlobalRef.send2svr('7.2', { ftype: 0, zhenxingindex: 1, cardids });
  // The page chooses the hero to upgrade by the line-up, so this must have arrived before the page
  // opens.
  await until(() => lineUps.idsIn(0).length === cardids.length);
  const page = GlobalRef.s_ShenDianUStar;
  page.TurnOn();
  await until(() => page.isOpen && page.uiView!.listCard.array.length);
  const { listCard, listCardStar } = page.uiView!;
  listCard.selectedIndex = listCard.array.findIndex(({ CardID }) => CardID === WOLF + 1);
  // The first slot is full with the fighter and a further copy. The second one accepts other
  // heroes, and none of them is selected automatically at this point.
  expect(listCardStar.array).toMatchObject([
    { count: 2, curCount: 2 },
    { count: 1, curCount: 0 },
  ]);

  // The second slot is still empty. The tap fills it and then asks, instead of refusing.
  await tap('btnDone');
  await until(() => find('tongyongquerenkuang1'));
  expect(textsOn(find('tongyongquerenkuang1')!).join('')).toContain('银狼、虎贲');
  await tap('btnCancel');
  // Cancelling sends nothing, but the hero that was filled in stays visible in its slot.
  expect(listCardStar.array[1].faces).toEqual(['head_1019.png']);
  await tap('btnDone');
  await tap('btnConfirm');
  await until(() => heroOf(ann, fighter)!.cardid === WOLF + 1);
  const left = heroes(ann).all.map(({ cardid }) => cardid);
  // The spare copy and the stronger hero are left, so the weakest one was used up.
  expect(left).toEqual(expect.arrayContaining([WOLF, STRONGER]));
  expect(left).not.toContain(WEAKEST);

  // The page doesn't go on to another hero.
  await until(() => listCardStar.array[0].curCount === 1);
  // With a single copy left the recipe is no longer complete and would sink in the list. It stays
  // at index 0 because the page pins the recipe upgraded last.
  expect([listCard.selectedIndex, listCard.selectedItem?.CardID]).toEqual([0, WOLF + 1]);
});

test('the crystal gives heroes the same attributes on the screen and in fights', async () => {
  const ann = await play({ level: 60, goods: '480001_50|8_500000' });
  const leader = heroes(ann).all[0]!;
  // A function, because the value must be read anew after each change.
  const shown = () => CardUtils.getCard(leader.cardonlyid)!.Cp;
  GlobalRef.s_Crystal.OpenByIdx(1);
  await until(() => GlobalRef.s_Crystal.isOpen && GlobalRef.s_CrystalMain.addSjLv === 1);
  const before = shown();
  expect(before).toBe(powerOf(ann, leader));
  ann.world.run(() => {
    // Adds six different heroes, from 100105 to 100605, to reach the rate that the label shows
    // below.
    for (let i = 0; i < 6; i++) addHero(ann, 100105 + i * 100);
  });
  GlobalRef.s_Crystal.TurnOff();
  GlobalRef.s_Crystal.OpenByIdx(1);
  await until(() => GlobalRef.s_Crystal.uiView!.labBuffStarRate.text.endsWith('10%'));
  await tap('btnUpgradeBuff');
  await until(() => GlobalRef.s_CrystalMain.addSjLv === 2);
  expect(shown()).toBeGreaterThan(before);
  // The line above proves that the value has changed, so this compares the result of the upgrade
  // and not the old state again.
  expect(shown()).toBe(powerOf(ann, leader));
});

test('a nested page opens immediately, and a hero is rolled back only once', async () => {
  const ann = await play({ level: 60 });
  const page = GlobalRef.s_CardRecovery;
  page.TurnOn();
  await until(() => page.isOpen);
  const risen = ann.world.run(() => addHero(ann, 102506));
  // The hero was added on the server, and the page can select it only once the client knows it.
  await until(() => CardUtils.getCard(risen.cardonlyid));
  page.ReDrawCard(risen.cardonlyid);
  await tap('btnRecovery');
  await tap('btnSell');
  // A rollback takes the hero from 102506 to 102505 under the same id.
  await until(() => heroOf(ann, risen.cardonlyid)!.cardid === 102505);
  // The rollback has been counted once, and the page is waiting for another hero.
  await until(() => page.MouthCnt === 1 && page.uiView!.imgOpenCard.visible);
  expect(page.uiView!.labFree.text).toContain('已回退1次');
});

test("a rollback from the hero's panel preselects the hero, which first leaves its line-up", async () => {
  await play({ level: 60, heroes: '102506' });
  const risen = EntityCardMgr.getMe().Cards.find(({ CardID }) => CardID === 102506)!.OId;
  const cardids = [{ cardonlyid: risen, postype: 4 }];
  GlobalRef.send2svr('7.2', { ftype: RISING, zhenxingindex: 1, cardids });
  // Without this wait the hero might not be in the line-up yet, and the confirmation tapped below
  // wouldn't appear.
  await until(() => lineUps.has(risen));
  MgrHeroLay.getMe().OpenCardTabByOid(risen, 0);
  await tap('btnBack');
  await until(() => find('labCardName'));
  // The name is there before anything was selected on the page, so the panel has passed the hero
  // on.
  expect(await read('labCardName')).toBe('铁骑');
  await tap('btnRecovery');
  // Confirms that the hero leaves its line-up. Only then does the question about the rollback
  // itself follow.
  await tap('btnConfirm');
  await tap('btnSell');
  await until(() => CardUtils.getCard(risen)!.CardID === 102505);
});

test("heroes of the week's family are rolled back for free, wherever the player has chosen them", async () => {
  const ann = await play({ level: 60 });
  // The family changes with the week of the world's clock, so the hero's id is calculated instead
  // of fixed.
  const family = familyOfWeek(ann.world.now) * FAMILY;
  const risen = ann.world.run(() => addHero(ann, family + 8)).cardonlyid;
  await until(() => CardUtils.getCard(risen));
  MgrHeroLay.getMe().OpenCardTabByOid(risen, 0);
  await tap('btnBack');
  await tap('btnRecovery');
  await tap('btnSell');
  await until(() => CardUtils.getCard(risen)!.CardID === family + 5);
  // The free rollback was used, although the hero came from its panel and not from the page's own
  // list.
  expect(GlobalRef.s_CardRecovery.freecount).toBe(0);
});

test('a hero that leaves its line-up for a rollback is selected afterwards', async () => {
  await play({ level: 60, heroes: '102506' });
  const risen = EntityCardMgr.getMe().Cards.find(({ CardID }) => CardID === 102506)!.OId;
  const cardids = [{ cardonlyid: risen, postype: 4 }];
  GlobalRef.send2svr('7.2', { ftype: RISING, zhenxingindex: 1, cardids });
  await until(() => lineUps.has(risen));
  const page = GlobalRef.s_CardRecovery;
  page.TurnOn();
  await until(() => page.isOpen);
  await tap('yingxiongshendianzi3/boxCost');
  await tap('yingxiongshengdianzi4/listCard/icon');
  await tap('btnConfirm');
  // The label reads 1 of 1 selected, which shows that the tap on the hero still took effect after
  // the confirmation.
  await until(() => textsOn(find('yingxiongshengdianzi4')!).includes('已选 1/1'));
  expect(lineUps.has(risen)).toBe(false);
  await tap('btnSure');
  // The button is enabled and the empty place is gone, so the hero has arrived on the page.
  await until(() => !page.uiView!.btnRecovery.disabled && !page.uiView!.imgOpenCard.visible);
});

test('a rebirth works once, and the hero keeps its stars', async () => {
  const ann = await play({ level: 60, goods: '2_1000', heroes: '102506' });
  const hero = heroes(ann).all.find(({ cardid }) => cardid === 102506)!;
  ann.world.run(() => Object.assign(heroOf(ann, hero.cardonlyid)!, { insqua: 3 }));
  const own = () => CardUtils.getCard(hero.cardonlyid)!;
  // The investment was set directly on the server. The panel offers a rebirth only for a hero that
  // has something to return, so the client must know of it first.
  await until(() => own().GLev === 3);
  const pills = () => GlobalData.data.GetBag.GetItemCnt(480021);
  const before = pills();
  const window = GlobalRef.s_CardReburn;
  MgrHeroLay.getMe().OpenCardTabByOid(hero.cardonlyid, 0);
  await tap('btnReborn');
  await until(() => window.isOpen);
  // Starts measuring just before the rebirth, so that nothing spent earlier is included.
  const spent = spending(ann);
  await tap('yingxiongchongsheng/btnDone');
  await until(() => !own().GLev && !window.isOpen);
  expect(spent()).toBe('2_100');
  // The rebirth resets `GLev` to 0 but leaves the stars alone.
  expect(own().Star).toBe(6);
  expect(pills()).toBeGreaterThan(before);
  expect(find('btnReborn')).toBeUndefined();
  // The panel no longer has the button, so the window is opened directly. It must refuse a hero
  // with nothing to return by itself.
  window.open(own());
  await until(() => window.uiView!.labNone.visible);
  expect(window.uiView!.btnDone.disabled).toBe(true);
});

test('the crystal raises a hero and releases it, and its slot can be reactivated for the next one', async () => {
  const others = '100105,100205,100305,100405,100505,101605,101305,102506';
  const ann = await play({ level: 60, heroes: others, goods: '2_9000' });
  const crystal = GlobalRef.s_Crystal;
  // Looks for the hero on the server but asks the client's crystal about it, so it finds one only
  // when both know it.
  const lifted = () => heroes(ann).all.find((hero) => crystal.isAdded(hero.cardonlyid));
  crystal.OpenByIdx(0);
  await until(() => crystal.OpenSlotCnt);
  onlyAsked('3.110', '3.110');
  // Remembered so that the wait below checks for exactly one more slot.
  const open = crystal.OpenSlotCnt;
  await tap('btnAddSlot');
  await tap('btnResRefresh');
  await until(() => crystal.OpenSlotCnt === open + 1);
  await tap('listSlot/btndi:1');
  await tap('yuanlishuijing5/listCard/labName:1');
  await tap('yuanlishuijing5/btnConfirm');
  await until(lifted);
  const { cardonlyid } = lifted()!;
  // The first hero sets the level to which the crystal is expected to raise the placed one.
  const { lev } = heroes(ann).all[0]!;
  expect(heroOf(ann, cardonlyid)!.lev).toBe(lev);
  await until(() => LayPlacedHero.getMe().uiView?.labCurLev.text.endsWith(`${lev}`));
  // The window opened by itself after placing the hero, and is closed before the slots behind it
  // are tapped.
  LayPlacedHero.getMe().TurnOff();

  await tap('listSlot/boxCard:1');
  await tap('yuanlishuijing1/btnConfirm');
  await until(() => !lifted());
  // A released hero falls back to its own level, which was 1.
  expect(heroOf(ann, cardonlyid)!.lev).toBe(1);
  // The slot isn't available right after the release. It has to be reactivated before it shows the
  // sign for adding a hero.
  await tap('listSlot/btndi:1');
  await tap('btnResRefresh');
  await until(() => find('listSlot/imgAddCard:1')?.visible);
  crystal.TurnOff();
});

test('sacrificed heroes are refunded', async () => {
  const ann = await play({ level: 60, heroes: '100304,100304' });
  const page = GlobalRef.s_CardBack;
  const { length } = heroes(ann).all;
  page.TurnOn();
  await tap('yingxiongshendianzi2/btnAll');
  await tap('yingxiongshendianzi2/btnDone');
  // Page and confirmation both have a `btnDone`. The name of the window in front tells them apart:
  // this one belongs to `TipsBackPrev2`.
  await tap('yingxiongshendian2/btnDone');
  await until(() => heroes(ann).all.length < length);
  await seeGains();
});

test('a hero takes a seat in the hall of glory, and leaves it', async () => {
  // Several copies, because some of them are needed in the line-up.
  const ann = await play({ level: 60, heroes: Array(8).fill(100108).join() });
  // A node of its own, bound to the red dot, shows its state without looking for it on another
  // screen.
  const dot = new Box();
  RedDotBinder.DBind(dot, RedEm.RedEm_Fengshen);
  const camp = CardUtils.getCardsById(100108)[0]!.FakeCamp;
  const hall = GlobalRef.s_fengshen;
  hall.TurnOn();
  await until(() => hall.isOpen);
  // Camps count from 1 and tabs from 0.
  hall.uiView!.tabBelong.selectedIndex = camp - 1;
  await tap('fengshentai/btnopen:1');
  await tap('fengshenbeibao/listCard/labName:1');
  await tap('fengshenbeibao/btnSure');
  await until(() => hall.getIDs(camp)!.length === 1);
  await tap('fengshentai/model:1');
  await tap('fengshenbeibao/btnDrop');
  await until(() => !hall.getIDs(camp)!.length);

  // The dot of the free seat goes out with the last hero who could take it.
  expect(dot.visible).toBe(true);
  ann.world.run(() => {
    const own = heroes(ann);
    // Removes all heroes outside the line-ups. Those that remain are needed there, so nobody is
    // available for the seat any more.
    own.all = own.all.filter(({ cardonlyid }) => lineUps.has(cardonlyid));
  });
  await until(() => !dot.visible);
});

test('the limited rollback gives way to the normal one when it ends at midnight', async () => {
  // Set before the player starts, so that the world begins ten minutes before the limited rollback
  // ends.
  itIs('2026-07-15 23:50');
  const ann = await play({ level: 60, day: 30 });
  const { s_NewSvrCardRecovery: limited, s_CardRecovery: normal } = GlobalRef;
  limited.TurnOn();
  await until(() => limited.isOpen);
  itIs('2026-07-16 00:00');
  // Changing the clock alone doesn't tell the running world about the new day. The tick makes it
  // act on it.
  ann.world.tick();
  await until(() => normal.isOpen && !limited.isOpen);
});
