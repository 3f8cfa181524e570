/*
 * Plays the way to a star beyond ten: a hero lights lanterns by paying with heroes or goods, then
 * wins a trial. Progress is a bit mask in the hero's `task`, one bit per lantern, which the server
 * holds and the client shows as `Task`. Tests set it on the server to skip lanterns, and then wait
 * until the client has it before they tap on. Other cases cover which material is spared, what
 * happens if some is missing, and who enters the trial.
 */
import { expect, test } from 'vitest';
import { classOf } from '#classes';
import { CardCampType, CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { lineUps } from '#logic/entity/LineUps';
import { starRule } from '#logic/entity/starRules';
import { countOf, give, take } from '../../../../server/goods';
import { heroes } from '../../../../server/player/heroes';
import { play } from '../../../../tests/play';
import { find, said, tap, textsOn, until } from '../../../../tests/player';
import { LayFlyFight } from '../LayFlyFight';
import { LayGradeStarSucc } from '../LayGradeStarSucc';
import { LayHeroChoose } from '../LayHeroChoose';
import { MgrFlyFormation } from '../MgrFlyFormation';

/**
 * The line-up that the trial uses. The tests read it to see who was entered.
 */
const LINE_UP = CardFormatDefine.CardFormatDefine_TEMP_FEISHENG;
/** Bit mask with all lanterns lit except the last. */
const NINE = 511;
const GOODS = '441002_3|480013_3';

test('a hero lights the lanterns, learns a skill, wins the trial and gets the eleventh star', async () => {
  const ann = await play({
    level: 300,
    goods: GOODS,
    heroes: '100110,100209,100608,100105,100105,100105',
  });
  const own = heroes(ann).all.find(({ cardid }) => cardid === 100110)!;
  const hero = () => CardUtils.getCard(own.cardonlyid)!;
  const panel = classOf('MgrHeroLay').getMe();
  const { s_CardFlyInfo: page } = GlobalRef;
  panel.OpenCardTabByOid(own.cardonlyid, 2);

  await tap('btnDone');
  await tap('btnConfirm');
  // Lanterns are lit in order from the lowest bit, so `Task` is 1 after the first and 1 + 2 = 3
  // after the second.
  await until(() => hero().Task === 1);
  await tap('btnDone');
  await until(() => hero().Task === 3);

  // The copies for the last lantern are selected automatically.
  const { world } = ann;
  // Skips to the last lantern: 511 is 2^9 - 1, so nine of the ten bits are set.
  world.run(() => {
    heroes(ann).all.find(({ cardonlyid }) => cardonlyid === own.cardonlyid)!.task = NINE;
  });
  await until(() => hero().Task === NINE);
  expect(page.ChkCardRD(own.cardonlyid)).toBe(true);
  await tap('btnDone');
  await until(() => find('boxChlg'));
  // The red dot goes out once the copies are paid, although the trial is still to be won.
  expect(page.ChkCardRD(own.cardonlyid)).toBe(false);

  await tap('btnChange');
  await tap('云铠 1级');
  await tap('feishengjineng/btnDone');
  await until(() => hero().FlySkill.dwBaseId === 59002);

  // The editor opens before the window has saved its own line-up.
  const editor = MgrFlyFormation.getMe();
  // Delays the server's answers, so that the editor opens first and has to take over the line-up
  // that is saved afterwards.
  world.switches.slow = 200;
  await tap('boxChlg/btnChlg');
  await tap('fightWindow/btnFormat');
  const saved = () => lineUps.idsIn(LINE_UP);
  // The length is checked too, because `every` is true for an empty line-up.
  await until(() => saved().length && saved().every((id) => editor.draft.ids.includes(id)));
  world.switches.slow = 0;
  await tap('btnAuto');
  expect(said()).toContain('最多只能上阵两名伙伴');
  await tap('yingxiongbuzhen/btnSave');
  await tap('fightWindow/btnChlg');
  await until(() => page.field.combating, 500);
  // Has the end of the fight checked at once, instead of waiting until it has been played out.
  page.field.CheckPlayEnd();
  await tap('jiesuan3/btnDone');
  await until(() => LayGradeStarSucc.getMe().isOpen);
  // The star resets the lanterns to 0 but leaves the skill. Closing the result starts the
  // celebration, which finds the former template as 100111 - 1.
  expect([hero().Star, hero().Task, hero().FlySkill.dwBaseId]).toEqual([11, 0, 59002]);
  LayGradeStarSucc.getMe().TurnOff();
  await until(() => panel.isOpen && page.isOpen);
  // The hero keeps the learned skill, and can still change it.
  await tap('btnChange');
  await tap('雷淬 1级');
  await tap('feishengjineng/btnDone');
  await until(() => hero().FlySkill.dwBaseId === 59001);

  // The windows know that this star has paid.
  expect(page.field.rewardOf(100111).isHad).toBe(true);
});

test("a hero's copies are saved for the last lantern if other heroes will do", async () => {
  const ann = await play({ level: 300, heroes: '100410,100209,100608,100309,100405,101805' });
  const idOf = (template: number) =>
    heroes(ann).all.find(({ cardid }) => cardid === template)?.cardonlyid;
  const rising = idOf(100410)!;
  classOf('MgrHeroLay').getMe().OpenCardTabByOid(rising, 2);
  await tap('btnDone');
  await tap('btnConfirm');
  await until(() => CardUtils.getCard(rising)!.Task === 1);
  // Both heroes have five stars and would do for the first lantern. 100405 is of the rising hero's
  // own family and stays, while 101805 is used up.
  expect([idOf(100405), idOf(101805)]).toEqual([expect.any(Number), undefined]);
});

test('a lantern that takes any of several goods takes the cheapest ones, and names them', async () => {
  const [CHEAP, DEAR] = [480001, 480011];
  const ann = await play({ level: 300, heroes: '100410,100209,100608', goods: `${DEAR}_90` });
  const { cardonlyid } = heroes(ann).all.find(({ cardid }) => cardid === 100410)!;
  const count = (id: number) => GlobalData.data.GetBag.GetItemCnt(id);
  ann.world.run(() => {
    // With 7, the first three lanterns are lit, and the fourth makes it 7 + 8 = 15.
    heroes(ann).all.find((hero) => hero.cardonlyid === cardonlyid)!.task = 7;
    // Removes whatever the player started with, so that there are exactly 25 of the cheap item.
    take(ann, [[CHEAP, countOf(ann, CHEAP)]], 0);
    give(ann, [[CHEAP, 25]]);
  });
  await until(() => CardUtils.getCard(cardonlyid)!.Task === 7 && count(CHEAP) === 25);
  const before = count(DEAR);
  classOf('MgrHeroLay').getMe().OpenCardTabByOid(cardonlyid, 2);
  await tap('btnDone');
  await until(() => find('tongyongquerenkuang1'));
  expect(textsOn(find('tongyongquerenkuang1')!).join('')).toContain('初级突破丹x20');
  await tap('btnConfirm');
  await until(() => CardUtils.getCard(cardonlyid)!.Task === 15);
  // The price is 20 pieces. The 25 cheap ones cover it alone, so 5 are left and the dear ones stay
  // untouched.
  expect([count(CHEAP), count(DEAR)]).toEqual([5, before]);
});

test('if heroes are missing, the player is told so and led to a hero that can become one', async () => {
  const ann = await play({
    level: 300,
    heroes: '100410,100209,100608,100309,100405,101805,101804',
  });
  const rising = heroes(ann).all.find(({ cardid }) => cardid === 100410)!.cardonlyid;
  const panel = classOf('MgrHeroLay').getMe();
  panel.OpenCardTabByOid(rising, 2);
  await until(() => panel.isOpen);
  const choice = LayHeroChoose.getMe();
  const camp = CardCampType.CardCampType_ALL;
  // Opens the chooser directly, for a slot of 100 heroes, which this player can't fill. After the
  // first tap on `btnAuto` has taken those available, the second finds nobody.
  choice.Open({ index: 0, camp, star: 5, count: 100, hero: rising }, panel);
  await tap('yingxiongbeibao/btnAuto');
  await tap('yingxiongbeibao/btnAuto');
  expect(said()).toContain('没有闲着的伙伴了');
  await tap('btnWay');
  await tap('listGetWay/btnGo:4');
  // The player is led to 101804, the only hero here with four stars.
  await until(() => panel.card?.Star === 4);
  expect(choice.isOpen).toBe(false);
});

test('a hero with the highest star has no lanterns to light', async () => {
  const ann = await play({ level: 100, heroes: '100513' });
  const { cardonlyid } = heroes(ann).all.find(({ cardid }) => cardid === 100513)!;
  // There is no rule for a next star after 13, so neither lanterns nor the trial may be shown.
  expect(starRule(100513)).toBeUndefined();
  classOf('MgrHeroLay').getMe().OpenCardTabByOid(cardonlyid, 2);
  await until(() => find('boxFull'));
  expect([find('boxTask'), find('boxChlg')]).toEqual([undefined, undefined]);
});

test('a leader enters the trial with the strongest hero that may join', async () => {
  const ann = await play({ level: 100, heroes: '100110,100209,100110' });
  const { LeaderID } = GlobalData.data;
  const leader = heroes(ann).all.find(({ cardonlyid }) => cardonlyid === LeaderID)!;
  // The leader gets a template with ten stars. One of the two heroes 100110 is given a place in
  // `gloryhallpos`, so the other one is there to join.
  ann.world.run(() => {
    leader.cardid = 190110;
    heroes(ann).all.findLast(({ cardid }) => cardid === 100110)!.gloryhallpos = {
      itemid: 1,
      itemcount: 1,
    };
  });
  const hero = () => CardUtils.getCard(leader.cardonlyid)!;
  await until(() => hero().Star === 10);
  LayFlyFight.getMe().open({ card: hero() });
  await until(() => Object.keys(lineUps.of(LINE_UP).heroes).length === 2);
  const team = Object.values(lineUps.of(LINE_UP).heroes).map(
    ({ cardonlyid }) => CardUtils.getCard(cardonlyid)!.CardID,
  );
  // Sorted, because the places in the line-up don't matter here. Besides the leader there is room
  // for one hero, and 100110 is preferred to 100209.
  expect(team.sort()).toEqual([100110, 190110]);
});
