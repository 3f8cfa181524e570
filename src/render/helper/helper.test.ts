/*
 * Plays the helper's pages from the player's side: power advice, resources, lessons, the hint
 * after a defeat and recommended line-ups. Each test starts a player with play, drives the windows
 * by taps or direct calls, and compares texts and state. The power tests take the promised number
 * first, then carry out the change and expect the hero's Cp to match it exactly. Steps that need
 * an answer are followed by until, because reading at once would still show the old state.
 */
import { expect, test } from 'vitest';
import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { starRule } from '#logic/entity/starRules';
import { countOf } from '../../../server/goods';
import { heroOf } from '../../../server/player/heroes';
import { seeGains } from '../../../tests/gains';
import { answered, comeBack, gift, play } from '../../../tests/play';
import { read, tap, textsOn, until, wait } from '../../../tests/player';
import { TipBB } from '../guide/TipBB';
import { canUp } from '../item/lingbao/treasureWork';
import type { CardRecommBox } from '../runtime/summon/CardRecommBox';
import { gainAtOnce } from './advice/advice';
import { equipmentAdvice } from './advice/equipment';
import { treasureAdvice } from './advice/treasures';

const INGOTS = 701002;
/**
 * Index of the sub-tab that btnGoEquip must select in the hero panel.
 */
const EQUIPMENT = 3;
/** The template of a hero with ten stars. */
const TEN_STARS = 100510;

/**
 * These are functions because the singletons must be looked up when a test runs, not when the
 * module loads.
 */
const page = () => GlobalRef.s_helperHero;
const panel = () => classOf('MgrHeroLay').getMe();

test('a star adds exactly the predicted power, and the buttons lead to their pages', async () => {
  const ann = await play({ level: 60 });
  page().TurnOn();
  await until(() => page().isOpen);
  const team = page().uiView!.listCard.array;
  // Not every hero has a next star, so this picks the first in the team with a star rule.
  const index = team.findIndex(({ CardID }) => starRule(CardID));
  const { OId: id, CardID: template } = team[index]!;
  page().uiView!.listCard.selectedIndex = index;
  expect(Number(await read('labStarCP1'))).toBe(CardUtils.getCard(id)!.Cp);
  // Has to be read before the hero changes, because the page then shows the following star.
  const promised = Number(await read('labStarCP2'));

  await tap('btnGoEquip');
  await until(() => panel().isOpen);
  expect([panel().currID, panel().View!.TabSubType.selectedIndex]).toEqual([id, EQUIPMENT]);
  panel().TurnOff();
  // The hero panel was opened on top of the page, so closing it must lead back there.
  expect(page().isOpen).toBe(true);

  // Gives the star directly in the server's record, without paying for it. The client learns of it
  // only through comeBack.
  heroOf(ann, id)!.cardid = starRule(template)!.starTpl.newID;
  await comeBack();
  expect(CardUtils.getCard(id)!.Cp).toBe(promised);

  // From the tenth star on, another skill rises than before.
  heroOf(ann, id)!.cardid = TEN_STARS;
  await comeBack();
  page().TurnOn();
  expect(await read('labStarSkills2')).toBe('漫天红莲 2级');
});

test('equipment of the next grade adds the predicted power, including its set bonus', async () => {
  const ann = await play({ level: 60 });
  const [{ OId: id }] = CardUtils.getLineUp(0) as [EntityCard];
  const hero = () => CardUtils.getCard(id)!;
  panel().OpenCardTabByOid(id, 1);
  // Every round starts from the equipment that the previous one put on, so the promise is computed
  // anew each time.
  for (const grade of [1, 2, 3]) {
    const { now, next } = equipmentAdvice(hero())!;
    // Both powers are measured against the same hero, so only their difference counts: with a Cp
    // of 1000, now 200 and next 260, the promise is 1060.
    const promised = hero().Cp - now.power + next.power;
    const pieces = next.things.map((piece) => piece!.dwBaseId);
    await gift(ann, { goods: pieces.map((piece) => `${piece}_1`).join('|') });
    const offered = () => equipmentAdvice(hero())?.next.things.map((piece) => piece?.dwBaseId);
    // Joined into strings, because two arrays are never equal by ===. The offer must stay the same
    // once the pieces are in the bag, or btnEquip would put on something else than was promised.
    await until(() => `${offered()}` === `${pieces}`);
    await tap('btnEquip');
    // The position in the list is also the equipment slot, so each piece is checked in its own
    // place.
    await until(() => pieces.every((piece, at) => CardUtils.getEquip(id, at)?.dwBaseId === piece));
    // The grade is part of the comparison so that a failure tells which round it was.
    expect([grade, hero().Cp]).toEqual([grade, promised]);
  }
});

test('each upgrade lists what is missing, and leads to the forge if that has something better', async () => {
  const suit = '300401_1|300402_1|300403_1|300404_1';
  // Exactly one piece for each slot, so that after equipping there is no spare one to merge.
  const ann = await play({ level: 60, goods: `${suit}|430031_100|1_900000` });
  const [{ OId: id }] = CardUtils.getLineUp(0) as [EntityCard];
  panel().OpenCardTabByOid(id, 1);
  await tap('btnEquip');
  await until(() => CardUtils.getEquip(id, 0)?.dwBaseId === 300401);
  panel().TurnOff();
  // The equipment can be strengthened, but that isn't a better piece.
  await until(() => GlobalRef.s_CEquipMgr.ChkEquipUp(CardUtils.getCard(id)!));
  const hint = () => page().uiView!.boxEquipHint.text;
  page().TurnOn();
  await until(() => page().isOpen);
  // The worn sword already counts towards the merge, so two more are missing rather than three.
  await until(() => hint() === '流霞剑还差2，就能合成凤鸣剑');

  // Two swords close exactly the gap that the hint named.
  await gift(ann, { goods: '300401_2|1_200000' });
  await until(() => hint() === '去锻造，能合成凤鸣剑');
  await tap('btnGoEquip');
  await until(() => GlobalRef.s_EquipMerage.isOpen);
});

test('a treasure counts only as far as the player can pay for it now', async () => {
  await play({ level: 60, goods: '480031_14', heroes: '101605' });
  const hero = () => CardUtils.getCardsById(101605)[0]!;
  const treasure = () => GlobalRef.s_CEquipMgr.getEquip(hero().OId, 4);
  const advice = treasureAdvice(hero())!;
  // Must be computed before activation, which spends the goods that the advice counts on.
  const promised = hero().Cp + gainAtOnce(advice);
  // Makes sure that the goods fall far short of the maximum. Otherwise the limit by payment would
  // make no difference, and the test couldn't notice its absence.
  expect(advice.next.power).toBeGreaterThan(advice.atOnce! * 2);
  panel().OpenCardTabByOid(hero().OId, 0);
  await tap('boxEquip6');
  await tap('激活');
  await until(() => treasure()?.param1 === 0);
  await tap('yibaotips/btnIntens');
  // Activation gave level 0, so the first tap must lead to 1. The loop ends when canUp refuses
  // another step, which should be the level that the advice called payable.
  for (let level = 1; canUp(treasure()!, true); level++) {
    await tap('yibao/btnIntens');
    await until(() => treasure()?.param1 === level);
    await answered();
  }
  // Proves that the loop ran at least once, so the promise covered more than the activation.
  expect(treasure()!.param1).toBeGreaterThan(0);
  expect(hero().Cp).toBe(promised);
});

test('a resource names the places to which its ways lead, not the modes that unlock them', async () => {
  await play({ level: 60, goods: '430031_100' });
  GlobalRef.s_helperRes.TurnOn();
  await until(() => GlobalRef.s_helperRes.isOpen);
  const rows = textsOn(GlobalRef.s_helperRes.uiView!.boxCont);
  // The text right after a resource's name is its list of places.
  expect(rows[rows.indexOf('高级召唤令') + 1]).toBe('商城、神秘商店、限时礼包、珍宝阁');

  // One way makes this resource of a lower one.
  await tap('高级强化石');
  // The suffix picks one of several buttons with the same name.
  await tap('btnGo:1');
  await until(() => classOf('TipExchangeBox').getMe().isOpen);
});

test('a lesson grants its reward once, and the dot disappears with the last one', async () => {
  const ann = await play({ level: 10 });
  const before = countOf(ann, INGOTS);
  const dot = () => GlobalRef.s_helper.lay!.TipStrategy.visible;
  await tap('BtnStrategy');
  await until(() => GlobalRef.s_helperStrong.isOpen);
  // Each of the three lessons adds 20, so the second must lead to 40 more than before. The dot is
  // checked before each one, as it has to stay until the last is taken.
  for (const taken of [1, 2, 3]) {
    expect(dot()).toBe(true);
    await tap('btnRwd');
    await until(() => countOf(ann, INGOTS) === before + taken * 20);
    await until(() => GlobalRef.s_helperStrong.GotLog.length === taken);
    await seeGains();
  }
  expect(dot()).toBe(false);
  await tap('打不过怎么办');
  expect(await read('htmlCotent')).toContain('四件装备穿齐');
});

test('after a defeat the player is shown the way in the city, once', async () => {
  await play({ level: 10 });
  const city = GlobalRef.s_HDEntry;
  const isShown = () => TipBB.getMe().displayed;
  // Leaves the city and enters it again, then gives the hint time to appear.
  const comeHome = () => {
    city.TurnOff();
    city.TurnOn();
    wait(400);
  };
  comeHome();
  // Without a defeat, coming home shows nothing.
  expect(isShown()).toBe(false);
  GlobalRef.s_helper.lost();
  // The player only passes through on the way to the hunt.
  city.TurnOn();
  // Closed without any wait in between, so this short visit must not use up the hint.
  city.TurnOff();
  wait(400);
  comeHome();
  expect(isShown()).toBe(true);
  // The hint covers other icons, so it disappears after a while.
  wait(5000);
  expect(isShown()).toBe(false);
  // The hint was shown once, so a further return must not bring it back.
  comeHome();
  expect(isShown()).toBe(false);
});

test('recommended line-ups open in the same window from everywhere; one unfolds at a time, without moving', async () => {
  await play({ level: 10 });
  const lineUps = classOf('LayRecomHero').getMe();
  lineUps.OpenLay(7);
  await until(() => lineUps.isOpen);
  const { vBox, pPanel } = lineUps.uiView!;
  // Opening with 7 must leave the column without rows.
  expect(vBox.children).toHaveLength(0);
  GlobalRef.s_helper.TurnOff();
  lineUps.TurnOn();
  await tap('霓虹乐队');
  expect(await read('vBox')).toContain('青龙站前排');

  // Scrolled down on purpose: at the top, there would be no offset to correct when rows fold.
  pPanel.scrollTo(0, 200);
  const rows = vBox.children as readonly CardRecommBox[];
  // Position as the player sees it. A row at 500 with the bar at 200 appears at 300; if rows above
  // it shrink by 120, it moves to 380 and the bar has to go to 80.
  const placeOf = (row: CardRecommBox) => row.y - pPanel.vScrollBar.value;
  const before = placeOf(rows[3]!);
  await tap('巷口夜宵');
  expect(placeOf(rows[3]!)).toBe(before);
  expect(rows.filter((row) => row.GetIsFullStyle())).toEqual([rows[3]]);
  // A second tap on the unfolded row folds it, and no other opens instead.
  await tap('巷口夜宵');
  expect(rows.some((row) => row.GetIsFullStyle())).toBe(false);
});
