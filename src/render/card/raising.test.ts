/*
 * Plays the raising of heroes through the real panels, with taps and text as a player would,
 * against a server whose state the tests can read and change. Before each test a new player gets
 * the same heroes under fixed ids, so a test can say which hero must be gone or still there.
 * Changes go to the server first and reach the client later, so the helpers wait until the
 * client's hero shows them before a test looks at the panel. Panel and chooser are shared by all
 * tests, while the player is replaced each time.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { AttrKind } from '#enmu/AttrKind';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { lineUps } from '#logic/entity/LineUps';
import { starRule } from '#logic/entity/starRules';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import type { Player } from '../../../server/feature';
import { take } from '../../../server/goods';
import { type Hero, heroes, heroOf, takeHeroes } from '../../../server/player/heroes';
import { onRequest } from '../../../tests/intercept';
import { play } from '../../../tests/play';
import { find, placeOf, said, tap, tapAt, textsOn, until, wait } from '../../../tests/player';
import { CanGradeStar, ChkUpStarNum } from './hero/starMaterial';
import { isStandIn, type Material } from './IStarUp';
import { LayGradeStarSucc } from './LayGradeStarSucc';
import { LayHeroChoose } from './LayHeroChoose';
import { LayHeroGrade } from './LayHeroGrade';
import { MgrHeroLay } from './MgrHeroLay';
import { LayUpgradeSucceed } from './SuoLian/LayUpgradeSucceed';

/**
 * Templates by id: a hero with copies, others of the same camp and stars, and an SSS hero with
 * copies. Hero 1 is the leader.
 */
const templates: Record<number, number> = {
  2: 100105,
  3: 100105,
  4: 100105,
  5: 101205,
  6: 100405,
  7: 101805,
  10: 101305,
  11: 101305,
  12: 101305,
};
/** Level of the player and the heroes. */
const LEVEL = 60;
const LEADER = 1;
/**
 * Heroes 3 and 4 have the same template as this one and serve as its copies.
 */
const HERO = 2;
/**
 * Heroes 11 and 12 are its copies.
 */
const SUPERB = 10;
const STAND_IN = 441002;
/** All kinds that fit: for the camp, and for any. */
const STAND_INS = [STAND_IN, 440002];
const UNIVERSAL = 440002;

/**
 * Pages within tab 2 of the hero panel, as `show` selects them.
 */
const GRADES = 1;
const STARS = 2;

const chooser = LayHeroChoose.getMe();
const panel = MgrHeroLay.getMe();
/**
 * Looks the hero up anew on each call. Despite the assertion the result can be missing, and tests
 * use `!hero(12)` to see that a hero was used up.
 */
const hero = (id: number) => CardUtils.getCard(id)!;

let ann: Player;

beforeEach(async () => {
  const goods = `${STAND_IN}_2|${UNIVERSAL}_3|480021_100|1_1000000`;
  ann = await play({ level: LEVEL, goods });
  ann.world.run(() => {
    // Keys that look like integers are iterated in ascending order, so the heroes are stored by
    // id, right after the leader.
    const own = Object.entries(templates).map(([id, cardid]) => ({
      cardonlyid: +id,
      cardid,
      lev: LEVEL,
    }));
    // The leader that `play` created stays, and all other heroes are replaced. `lastId` is the
    // highest key of `templates`, so both have to change together.
    const [leader] = heroes(ann).all;
    Object.assign(heroes(ann), { all: [leader, ...own], lastId: 12 });
  });
  await until(() => Object.keys(templates).every((id) => hero(+id)));
});

/** Changes a hero's record on the server. */
async function grow(id: number, more: Partial<Hero>) {
  // Writes straight into the server's record, past all rules and costs of the game, so a test can
  // start from any state.
  ann.world.run(() => Object.assign(heroOf(ann, id)!, more));
  const record = () => hero(id).Data.record as unknown as Record<string, unknown>;
  // Values are compared by identity, so `more` should hold plain numbers or strings. The record is
  // fetched again for each check, in case an update replaces it.
  await until(() => Object.entries(more).every(([name, value]) => record()[name] === value));
  wait(60);
}
/**
 * Unlike `grow`, this sends the client's own request, and then waits for the client's hero to be
 * locked.
 */
async function lock(id: number) {
  panel.send2svr('3.122', { opttype: 0, param1: id });
  await until(() => hero(id).locked);
}

/**
 * The view is only used once the panel is open, because the page is selected on it. Heroes changed
 * with `grow` beforehand are then shown with their new values.
 */
async function show(id: number, page: number) {
  panel.OpenCardTabByOid(id, 2);
  await until(() => panel.isOpen);
  panel.View!.TabSubType.selectedIndex = page;
  wait(60);
  return panel.View!;
}

test('an SSS hero is linked to a partner, which first leaves the line-ups they share', async () => {
  const [partner, superb] = [5, SUPERB];
  await grow(partner, { cardid: 101206 });
  const cardids = [
    { cardonlyid: LEADER, postype: 3 },
    { cardonlyid: partner, postype: 0 },
    { cardonlyid: superb, postype: 4 },
  ];
  panel.send2svr('7.2', { ftype: 0, zhenxingindex: 1, cardids });
  // Without this wait, the check at the end could pass simply because the line-up had never
  // arrived.
  await until(() => lineUps.has(partner, 0));
  await show(superb, GRADES);
  await tap('btnopen');
  await tap('herolianjie2/listCard/star');
  await tap('herolianjie2/btnSure');
  await tap('btnConfirm');
  await until(() => panel.LinkOid === partner);
  expect(lineUps.has(partner, 0)).toBe(false);
});

describe('a star', () => {
  /** Opens the selection for the slot that takes any hero of the camp. */
  async function choose() {
    panel.View!.listCardStar.selectedIndex = 1;
    await until(() => chooser.isOpen);
    wait(300);
    return chooser.uiView!;
  }
  // Mixes item ids and hero ids in one list. They can't be confused, since the items have six
  // digits and the heroes go up to 12.
  const offered = () =>
    chooser.uiView!.listCard.array.map((one: Material) =>
      isStandIn(one) ? one.baseInfo.id : one.OId,
    );
  // One number per slot: [1, 0] means that the slot for a copy is filled and the one for the camp
  // is empty.
  const filled = () => panel.View!.listCardStar.array.map(({ curCount }) => curCount);
  /** The hero's life as the panel shows it. */
  const lifeOf = (id: number) =>
    `${AttrKind.GetRoundAttr(hero(id).Attrs).find(({ type }) => type === AttrKind.ATAT_HP)!.value}`;

  test('takes a copy automatically, and the heroes that the player selects', async () => {
    await show(HERO, STARS);
    expect(filled()).toEqual([1, 0]);
    const lay = await choose();
    // Items come first, then heroes by quality. Copies that are already selected aren't listed.
    expect(offered()).toEqual([...STAND_INS, 5, 6, 7, 4]);
    // Behind the two items, index 2 is hero 5 and index 3 is hero 6. The slot takes one, so the
    // second choice replaces the first, and it is hero 6 that disappears below.
    lay.listCard.selectedIndex = 2;
    lay.listCard.selectedIndex = 3;
    expect(lay.labCnt.text).toBe('1/1');
    await tap('btnSure');
    expect(filled()).toEqual([1, 1]);
    // Read before the star is gained, because the hero's attributes change with it.
    const before = lifeOf(HERO);
    await tap('btnUpStar');
    const celebration = LayGradeStarSucc.getMe();
    await until(() => celebration.isOpen);
    expect(heroOf(ann, HERO)!.cardid).toBe(100106);
    expect([3, 6].map((id) => heroOf(ann, id))).toEqual([undefined, undefined]);
    // The celebration is given the template that the hero had before, 100105, although the hero
    // itself is already 100106.
    expect(celebration.m_Data).toEqual({ tpl: starRule(100105)!.starTpl, card: hero(HERO) });
    const [life] = celebration.uiView!.listAttr.array;
    expect(life.now).toBe(before);
    // The crystal may have raised the hero's attributes slightly in the meantime.
    expect(Number(lifeOf(HERO)) / life.next).toBeCloseTo(1, 2);
    celebration.TurnOff();
    expect(panel.View!.starNext.Star).toBe(7);
  });

  // The panel switches to the leader before the celebration opens, so the celebration can't rely
  // on the hero that the panel shows.
  test('celebrates the upgraded hero, even if another one is shown by then', async () => {
    await show(HERO, STARS);
    await choose();
    await tap('btnAuto');
    await tap('btnSure');
    await tap('btnUpStar');
    panel.ShowCardLay(hero(LEADER));
    const celebration = LayGradeStarSucc.getMe();
    await until(() => celebration.isOpen);
    expect([celebration.m_Data!.card.OId, panel.currID]).toEqual([HERO, LEADER]);
    celebration.TurnOff();
  });

  test('keeps the selection until the player confirms another one, or the heroes are gone', async () => {
    await show(HERO, STARS);
    await choose();
    await tap('btnAuto');
    // Closing the chooser without `btnSure` drops what was selected in it, so the slot for the
    // camp is still empty.
    chooser.TurnOff();
    expect(filled()).toEqual([1, 0]);
    await choose();
    await tap('btnAuto');
    await tap('btnSure');
    expect(filled()).toEqual([1, 1]);
    // Takes away what fills both slots: the copy, hero 3, and the items for the camp. Hero 4 would
    // fit the first slot as well, but the slot has to become empty.
    ann.world.run(() => {
      take(ann, [[STAND_IN, 2]], 0);
      takeHeroes(ann, [3]);
    });
    await until(() => filled().join() === '0,0');
  });

  test('takes precious material whenever the box that hides it is empty', async () => {
    await show(HERO, STARS);
    const { btnsel } = await choose();
    await tap('btnsel');
    expect([btnsel.selected, offered().includes(UNIVERSAL)]).toEqual([true, false]);
    // Opening the chooser again clears the box, so the items for any camp are back in the list.
    chooser.TurnOff();
    await choose();
    expect([btnsel.selected, offered().includes(UNIVERSAL)]).toEqual([false, true]);
  });

  test('never uses up heroes that are locked', async () => {
    await lock(5);
    await lock(3);
    await show(HERO, STARS);
    const lay = await choose();
    // With hero 3 locked, hero 4 is the copy that was taken automatically, so 3 is listed instead.
    // Locked heroes move to the end, which puts hero 5 at index 4.
    expect(offered()).toEqual([...STAND_INS, 6, 7, 5, 3]);
    lay.listCard.selectedIndex = 4;
    expect([lay.labCnt.text, said()]).toEqual(['0/1', expect.stringContaining('该伙伴已锁定')]);
  });

  test('fills empty slots automatically, but asks before using up heroes', async () => {
    await show(HERO, STARS);
    await tap('btnUpStar');
    await tap('btnCancel');
    // Cancelling keeps the proposed material in the slots, but the hero still has its old
    // template.
    expect([filled(), heroOf(ann, HERO)!.cardid]).toEqual([[1, 1], 100105]);
    // The proposal still has to be confirmed the second time.
    await tap('btnUpStar');
    await tap('btnConfirm');
    await until(() => hero(HERO).CardID === 100106);
  });

  test('removes a selected hero from its line-up after confirmation', async () => {
    const cardids = [
      { cardonlyid: LEADER, postype: 3 },
      { cardonlyid: 5, postype: 0 },
    ];
    panel.send2svr('7.2', { ftype: 0, zhenxingindex: 1, cardids });
    await until(() => lineUps.has(5));
    await show(HERO, STARS);
    const lay = await choose();
    // Searches for the position, because the order of the list depends on the state of the heroes.
    lay.listCard.selectedIndex = offered().indexOf(5);
    await until(() => textsOn(find('tongyongquerenkuang1')!).join('').includes('征战'));
    await tap('btnConfirm');
    await until(() => !lineUps.has(5) && lay.labCnt.text === '1/1');
  });

  test('never selects upgraded heroes automatically, and asks before using them up', async () => {
    await grow(3, { insqua: 4 });
    await grow(5, { insqua: 2 });
    await show(HERO, STARS);
    const lay = await choose();
    // Hero 4 is the only copy without a grade, so it fills the first slot. Heroes 5 and 3 are
    // listed last, and index 4 is hero 5.
    expect([filled()[0], offered()]).toEqual([1, [...STAND_INS, 6, 7, 5, 3]]);
    lay.listCard.selectedIndex = 4;
    await tap('btnSure');
    await tap('btnUpStar');
    // The question names the grade that would be lost, which is the 2 given to hero 5 above. Until
    // it is confirmed, the hero must still exist.
    await until(() => said().includes('2阶'));
    expect(heroOf(ann, 5)).toBeDefined();
    await tap('btnConfirm');
    await until(() => hero(HERO).CardID === 100106);
    // Hero 4 was used up as the copy and hero 5 for the camp, while the upgraded copy 3 is left.
    expect([3, 4, 5].filter((id) => heroOf(ann, id))).toEqual([3]);
  });

  test('leaves the slot empty if all copies are upgraded', async () => {
    await grow(3, { insqua: 4 });
    await grow(4, { insqua: 1 });
    await show(HERO, STARS);
    expect(filled()).toEqual([0, 0]);
  });

  test('is paid for only once if the answer takes long', async () => {
    await show(HERO, STARS);
    await choose();
    await tap('btnAuto');
    await tap('btnSure');
    const { switches } = ann.world;
    let asked = 0;
    // Counts the requests for a star and passes each one on with `answer()`, so that the server
    // still replies.
    onRequest((_player, { code }, answer) => {
      if (code === '3.56') asked++;
      answer();
    });
    switches.slow = 500;
    // The place is determined once, so both taps hit the same spot, whatever is shown there by the
    // second one.
    const button = await placeOf('btnUpStar');
    tapAt(button);
    wait(9000);
    tapAt(button);
    switches.slow = 0;
    await until(() => hero(HERO).CardID === 100106);
    expect(asked).toBe(1);
  });

  test('counts each stand-in item once', () => {
    const any = { camp: 101, star: 5, count: 1 };
    // Nine heroes besides the leader, two items for the first camp and three for any camp.
    expect(ChkUpStarNum(any, hero(LEADER))).toBe(9 + 2 + 3);
    const needs = (count: number) => ({
      cost: [],
      camp: [{ ...any, count }],
      srcCost: [],
      resCost: [],
    });
    // The 14 pieces counted above are just enough for 14, and one more is too many.
    expect([14, 15].map((count) => CanGradeStar(hero(LEADER), needs(count)))).toEqual([
      true,
      false,
    ]);
    // Camp 1 has heroes 3 to 7 besides the raised one, so 5 + 2 + 3 = 10. Heroes 10 to 12 don't
    // count here.
    expect(ChkUpStarNum({ ...any, camp: 1 }, hero(HERO))).toBe(5 + 2 + 3);
  });

  test('requires each resource, and heroes outside all line-ups', () => {
    const { cost, camp } = starRule(100105)!;
    const costs = { cost, camp, srcCost: [], resCost: [{ id: 1, count: 100_000 }] };
    expect(CanGradeStar(hero(HERO), costs)).toBe(true);
    // The player has a million of resource 1, so it is the added resource 9 that makes the star
    // unaffordable.
    const both = [...costs.resCost, { id: 9, count: 1 }];
    expect(CanGradeStar(hero(HERO), { ...costs, resCost: both })).toBe(false);
    // Puts everyone but the raised hero into a line-up, so only the missing material can be the
    // reason for the refusal. The spy sits on the shared object and has to be removed for later
    // tests.
    const isIn = vi.spyOn(lineUps, 'has').mockImplementation((id) => id !== HERO);
    expect(CanGradeStar(hero(HERO), costs)).toBe(false);
    isIn.mockRestore();
  });
});

describe('a grade', () => {
  test('is bought only once by several taps, and requires the stars for it', async () => {
    const view = await show(HERO, GRADES);
    expect([view.btnQuaUp.gray, view.imggrade.visible]).toEqual([false, true]);
    const button = await placeOf('btnQuaUp');
    tapAt(button);
    tapAt(button);
    await until(() => hero(HERO).GLev);
    // Leaves time for a second purchase to arrive, which would make the grade 2.
    wait(1000);
    expect(heroOf(ann, HERO)!.insqua).toBe(1);
    // The hero has 5 stars, as the end of its template id says, and the sixth grade needs 6.
    await grow(HERO, { insqua: 5 });
    expect([view.btnQuaUp.gray, view.imggrade.visible]).toEqual([true, false]);
    await tap('btnQuaUp');
    expect(said()).toContain('升到6阶需要伙伴达到6星');
    expect(view.btnQuaUp.label).toBe('6星可升');
    await grow(HERO, { cardid: 100113, insqua: 13 });
    expect(view.btnQuaUp.label).toBe('星级已满');
  });

  test('is previewed up to the highest one', async () => {
    const view = await show(HERO, GRADES);
    await tap('btnyulan1');
    const preview = LayHeroGrade.getMe();
    await until(() => preview.isOpen);
    // These parts are read again after each `grow`, so the open window has to update itself in
    // place.
    const { now, listAttr2, boxSkill, boxattr } = preview.uiView!;
    expect([now.text, listAttr2.array[0].now, boxSkill.visible]).toEqual(['0', '0', false]);
    await grow(HERO, { insqua: 1 });
    expect([now.text, boxSkill.visible, boxattr.visible]).toEqual(['1', true, false]);
    await grow(HERO, { insqua: 15 });
    expect(preview.isOpen).toBe(false);
    expect([view.btnyulan1.visible, view.labFull.visible]).toEqual([false, true]);
  });
});

describe('a limit', () => {
  test("is broken with copies that aren't needed elsewhere", async () => {
    // Leaves hero 12 as the only spare copy, which is why the panel shows 1.
    await lock(11);
    const view = await show(SUPERB, STARS);
    expect([view.boxtupo.visible, view.labnum.text]).toEqual([true, '1']);
    await tap('btnTuPo');
    // Checks the server for the new limit and the client for the missing copy, so both sides have
    // to agree.
    await until(() => heroOf(ann, SUPERB)!.nBreakLimitLv === 1 && !hero(12));
    expect(heroOf(ann, 11)).toBeDefined();
    expect(find('imgTiptupo')).toBeUndefined();
    const celebration = LayUpgradeSucceed.getMe();
    await until(() => celebration.isOpen);
    celebration.TurnOff();
    await tap('btnTuPo');
    await until(() => said().includes(LT(101143)));
  });

  test('uses up the copy with the fewest broken limits', async () => {
    await grow(11, { nBreakLimitLv: 6 });
    await show(SUPERB, STARS);
    await tap('btnTuPo');
    await until(() => !hero(12));
    expect(heroOf(ann, 11)).toBeDefined();
  });

  test('raises the attributes as promised', async () => {
    const life = () => hero(SUPERB).Attrs.find(({ type }) => type === 1)!.value;
    const before = life();
    await grow(SUPERB, { nBreakLimitLv: 2 });
    expect(life() - before).toBe(600);
  });

  test('unlocks skills, some of which also require stars and a grade', async () => {
    const view = await show(SUPERB, STARS);
    await grow(SUPERB, { nBreakLimitLv: 1 });
    // Each pair tells whether the skill is gray and whether its lock is visible.
    const marks = (at: 0 | 1) => [view[`skillIcon${at}`].gray, view[`lock${at}`].visible];
    expect([marks(0), marks(1)]).toEqual([
      [false, false],
      [true, false],
    ]);
    const needs = GetLB('globalvalue_cp').getDetail(1129)!;
    const { strValue } = needs;
    // Changes the shared table, so the old value is put back at the end. With 5 stars and grade 9
    // the first skill locks again, and with 10 of each it is open.
    needs.strValue = '10|10';
    await grow(SUPERB, { insqua: 9 });
    expect(marks(0)).toEqual([true, true]);
    await grow(SUPERB, { cardid: 101310, insqua: 10 });
    expect(marks(0)).toEqual([false, false]);
    needs.strValue = strValue;
  });
});

test('a hero learns one talent, a recommended build, and resets them', async () => {
  await play({ level: 100, day: 15, heroes: '100110', goods: '480012_900|1_9000000|2_9000' });
  // This test starts another player with other ids, so it finds the hero by template.
  const hero = () => GlobalRef.s_CardBagMgr.Cards.find(({ CardID }) => CardID === 100110)!;
  MgrHeroLay.getMe().OpenCardTabByOid(hero().OId, 7);
  await tap('tianfu/btnAct');
  await until(() => hero().vtalentid.length === 1);
  await tap('tianfu/btnRecommend');
  await tap('tianfutuijian/act:1');
  await until(() => hero().vtalentid.length > 1);
  await tap('tianfutuijian/btnClose');
  await tap('tianfu/btnReset');
  await tap('btnOper');
  await until(() => !hero().vtalentid.length);
});

test('a hero gets a deputy and releases it', async () => {
  await play({ level: 100, day: 15, heroes: '100508,100505' });
  const hero = () => GlobalRef.s_CardBagMgr.Cards.find(({ CardID }) => CardID === 100508)!;
  MgrHeroLay.getMe().OpenCardTabByOid(hero().OId, 8);
  await tap('fujiang/box0');
  await tap('fujiangxuanze/listCard/labName:1');
  await tap('fujiangxuanze/btnSure');
  await until(() => hero().sisCards.length === 1);
  // Tapping the box once it is occupied leads to the button that releases the deputy.
  await tap('fujiang/box0');
  await tap('btnDrop');
  await until(() => !hero().sisCards.length);
});
