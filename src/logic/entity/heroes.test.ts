/*
 * Runs the hero store, the attribute calculation, the duties and the line-ups together against
 * small in-memory tables, so that the expected numbers can be worked out by hand. The tables are
 * loaded once, before any hero exists, and stay the same for all tests. The store and the global
 * data are shared objects, which is why four known heroes, the picked list and the player's record
 * are set again before each test. Attribute tests compare compact texts such as `1_300|2_20`, a
 * kind and its rounded value. A changed number in a table therefore shifts expectations in several
 * tests at once.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { mainTimer, onError, storage } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { AttrDefine } from '#enmu/role';
import type { stDisplayInfo, stSingleCardInfo } from '#netData';
import { beginOf } from '#utils/calendar';
import { player } from '#utils/player';
import { loadTable } from '../../../tests/loadTable';
import { GlobalData } from '../data/GlobalData';
import { RecordData } from '../data/RecordData';
import { AttrUtils } from './AttrUtils';
import { CardUtils } from './CardUtils';
import { EntityCard } from './EntityCard';
import { EntityCardMgr } from './EntityCardMgr';
import { getCardTask, getLev } from './heroAttrs';
import { lineUps } from './LineUps';

// Heroes 1001 have two rows, one per star, so a gained star means a change of template id. Star
// factors are in hundred-thousandths: 200000 doubles the growth in HP. The last number of a shown
// skill is the grade it needs, so `6_1_3` opens at grade 3.
loadTable(
  'cards_cp',
  '英雄ID,英雄标识,英雄名称,星级,升星次数,阵营,假阵营,武将资质,基础属性,升星系数,展示技能,推荐绝学,激活道具ID',
  '100104,1001,Ann,4,0,1,1,90,1_100|2_10,1_200000,5_1_0|6_1_3,5|12,0',
  '100105,1001,Ann,5,1,1,1,90,1_100|2_10,1_300000,5_1_0,5|12,700',
  '100205,1002,Bob,5,0,2,2,120,1_50,0,0,0,0',
  '999999,9,Last,1,0,0,0,90,1_1,0,0,0,0',
);
loadTable('guaiwu_cp', '怪物ID,怪物名称,等级,星级,怪物属性', '1000000,Wolf,33,2,1_700|4_5');
loadTable('chengzhangattr_cp', 'id,attrs', '1001,1_10|2_1|3_1|4_1|56_8', '1002,1_10');
loadTable('herograde_cp', '英雄阶数,进阶系数,进阶属性,进阶所需星数', '2,2_150000,3_7,4', '3,0,0,5');
loadTable('heroshengxing_cp', '英雄ID,挂接升星任务', '100105,31|32', '100104,0');
loadTable('gradestartask_cp', 'id,attr,fixAttr,levMax', '31,2_1000,1_100000,5', '32,2_5000,0,7');
loadTable('jinengbiaoxian_cp', '技能id', '5', '6');
loadTable('jineng_cp', '技能id,技能等级,技能名称', '5,1,Hit', '6,1,Heal');
loadTable(
  'shuxingleixing_cp',
  '枚举值,属性名称,是否百分比,战力系数,是否显示',
  '1,HP,0,0.5,1',
  '2,Att,0,2,1',
);

// Growth curve: linear up to level 100, then the square of the level divided by 100.
const curve = ['142,100', '145,1000', '144,0', '143,0', '146,200', '154,150'];
/**
 * Levels that a grade is worth, in ten-thousandths: 20000 makes each grade count as 2 levels for
 * attack, and 10000 as 1 level for HP.
 */
const byGrade = ['1088,20000', '1089,0', '1090,10000', '1091,0', '1092,0', '1093,0'];
/**
 * Only HP gains from stars: 2500000 / 100000 = 25 per star.
 */
const byStar = ['116,0', '117,0', '118,2500000', '119,0', '357,0', '358,0'];
loadTable('globalvalue_cp', '编号(必填，顺序)|id,值(必填)|value', ...curve, ...byGrade, ...byStar);

CardUtils.bindBaseAttrs();

const heroes = EntityCardMgr.getMe();
const card = (cardonlyid: number, cardid: number, more: Partial<stSingleCardInfo> = {}) =>
  ({ cardonlyid, cardid, lev: 10, insqua: 0, ...more }) as stSingleCardInfo;
/**
 * Rounding hides floating-point remainders from the scaled factors. The order of the attributes
 * still matters to the comparison.
 */
const text = (attrs: readonly Attr[]) =>
  attrs.map(({ type, value }) => `${type}_${Math.round(value)}`).join('|');

// Heroes 1 and 2 share a four-star template, 3 has its five-star version, and 4 is the superb one.
// The 240 is the level that picked heroes reach in the tests below.
beforeEach(() => {
  lineUps.chosen = [];
  player.record = new RecordData();
  GlobalData.data.CoinRes.sv(6, 240);
  heroes.Create({ cards: [card(1, 100104), card(2, 100104), card(3, 100105), card(4, 100205)] });
});

describe('the store', () => {
  const ids = (list: readonly EntityCard[]) => list.map(({ OId }) => OId);

  // The count takes heroes with at least the given stars: 1, 2 and 3 for four stars, only 3 for
  // five. Hero 4 also has five stars but is left out. An unknown template gives an empty list, not
  // undefined.
  test('finds heroes by template, and counts them by star, except superb ones', () => {
    expect([ids(heroes.GetCardByID(100104)), heroes.maxStar]).toEqual([[1, 2], 5]);
    expect([GlobalData.GetCardStarNum(4), GlobalData.GetCardStarNum(5)]).toEqual([3, 1]);
    expect([GlobalData.GetCardStarNum(6), ids(heroes.GetCardByID(5))]).toEqual([0, []]);
  });

  // The list is fetched before the update, so it also proves that the store changes its lists in
  // place. The second update passes the hero's own data again, which must not count its star
  // twice.
  test('moves a hero that gained a star, and keeps its object', () => {
    const hero = heroes.FindByOnlyID(1)!;
    const list = heroes.GetCardByID(100104);
    heroes.CardUpdate(hero, card(1, 100105));
    expect([heroes.FindByOnlyID(1), hero.Star, ids(list)]).toEqual([hero, 5, [2]]);
    expect([ids(heroes.GetCardByID(100105)), heroes.CardStarDic.get(4)]).toEqual([[3, 1], 1]);
    hero.Data.lev = 50;
    heroes.CardUpdate(hero, hero.Data);
    expect([hero.Lev, heroes.CardStarDic.get(5)]).toEqual([50, 2]);
  });

  // The heroes arrive in another order and with a new star and level, so they have to be matched
  // by their own id, not by position or template.
  test('keeps hero objects when all are sent again after a reconnect', () => {
    const [hero] = heroes.Cards;
    heroes.Create({ cards: [card(2, 100104), card(1, 100105, { lev: 20 })] });
    expect([heroes.FindByOnlyID(1), hero!.isOwn, hero!.Star, hero!.Lev]).toEqual([
      hero,
      true,
      5,
      20,
    ]);
  });

  // The unknown id 77 is ignored. The highest star stays 5 even though no five-star hero is left;
  // it returns to 0 when the store is filled anew with no heroes.
  test('removes heroes', () => {
    const list = heroes.GetCardByID(100104);
    heroes.Hdispos([3, 4, 77]);
    expect([ids(heroes.Cards), heroes.maxStar, heroes.CardStarDic.get(5)]).toEqual([[1, 2], 5, 0]);
    heroes.Create({ cards: [] });
    expect([list, heroes.FindByOnlyID(1), heroes.maxStar]).toEqual([[], undefined, 0]);
  });
});

describe('attributes', () => {
  const base = (id: number, lev: number, insqua = 0, tasks = 0) =>
    text(CardUtils.getBaseAttr({ lev, insqua }, CardUtils.getNewCard(id).Tpl, 0, tasks));

  // Stars multiply only what levels add, not the template's own value: HP is 100 + 10 × 10 × 2 =
  // 300. At grade 2 it is 100 + 12 × 10 × 2 = 340, and attack is 10 + 14 × 1.5 = 31.
  test('grow with the level, multiplied by stars and grades', () => {
    // (100 + 10 per level) × 2 for the stars; defence and speed grow without it; without star
    // tasks, kind 56 stays 0.
    expect(base(100104, 10)).toBe('1_300|2_20|3_10|4_10|56_0|57_0');
    // Grade 2 counts as 2 levels for HP and 4 for attack, multiplies attack by 1.5 and adds 7
    // defence.
    expect(base(100104, 10, 2)).toBe('1_340|2_31|3_17|4_10|56_0|57_0');
  });

  // At level 150 the curve gives 1000 × 150² / 100000 = 225. At 300, HP counts fully and gets 900,
  // while defence stops at level 150 with 225 and speed at 200 with 400. At the threshold both
  // formulas give 100, so growth has no jump.
  test('grow faster above a threshold, but speed and defence are capped', () => {
    const at = (level: number) => [1, 3, 4].map((kind) => getLev(level, kind));
    expect([at(100), at(150), at(300)]).toEqual([
      [100, 100, 100],
      [225, 225, 225],
      [900, 225, 400],
    ]);
  });

  test('gain from stars and completed star tasks', () => {
    // 100 + 10 × 10 × 3 + 25 for the star; the first task raises the factor to 4 and adds attack.
    expect(base(100105, 10)).toBe('1_425|2_20|3_10|4_10|56_0|57_0');
    // Bit 0 of the mask stands for the first task in the row, so 1 selects task 31 and 2 selects
    // task 32. HP becomes 100 + 10 × 10 × 4 + 25 = 525.
    expect(base(100105, 10, 0, 1)).toBe('1_525|2_1020|3_10|4_10|56_0|57_0');
    expect(getCardTask(100105, 2)).toEqual([32]);
    heroes.CardUpdate(heroes.FindByOnlyID(3)!, card(3, 100105, { task: 1 }));
    expect(text(AttrUtils.getBaseAttr(AttrDefine.CARD, 3))).toBe(
      '1_525|2_1020|3_10|4_10|56_0|57_0',
    );
  });

  // Binding under a number of its own keeps these functions apart from those of real heroes. Rates
  // are in ten-thousandths, so 2000 means 20%.
  test('include bonuses of features; rates are applied once and stay visible', () => {
    const kind = 77 as AttrDefine;
    const give = (attrs: string) => () => AttrKind.GetStrToPair(attrs);
    expect(AttrUtils.getFinalAttr(kind, 0)).toEqual([]);
    AttrUtils.bindFuncBase(kind, give('1_1000|2_100'));
    AttrUtils.bindFuncExt(kind, give('1_100|5_2000|10_1000|70_5000'));
    const fails = vi.fn(() => {
      throw new Error('a feature that fails adds nothing');
    });
    AttrUtils.bindFuncExt(kind, fails);
    onError(() => {});
    // Bound after the failing function, to show that the later ones still run: without these 100,
    // attack would be 110 instead of 220.
    AttrUtils.bindFuncExt(kind, give('2_100'));
    // HP: base 1000 × 1.2, bonus 100 × 1.5. Attack: (100 + 100) × 1.1.
    const options = { fmt: 3 };
    // With `false`, the rates 5 and 10 are dropped once applied. By default they stay in the list,
    // yet HP and attack come out the same.
    expect(text(AttrUtils.getFinalAttr(kind, 5, false, options))).toBe('1_1350|2_220|70_5000');
    expect(text(AttrUtils.getFinalAttr(kind, 5))).toBe('1_1350|2_220|70_5000|5_2000|10_1000');
    expect(fails).toHaveBeenCalledWith(5, options);
  });

  // The score weighs HP by 0.5 and attack by 2: 300 × 0.5 + 20 × 2 = 190. At level 20 it is 500 ×
  // 0.5 + 30 × 2 = 310, but `Cp` keeps the old value until the timer advances.
  test('give the fight score, computed at most once per frame', () => {
    const hero = heroes.FindByOnlyID(1)!;
    expect([hero.CP2, hero.Cp]).toEqual([190, 190]);
    hero.Data.lev = 20;
    expect(hero.Cp).toBe(190);
    mainTimer.advance(16);
    expect([hero.Cp, hero.CP2]).toEqual([310, 310]);
    expect(CardUtils.genCard(1000000).CP2).toBe(350);
  });
});

describe('a hero', () => {
  // A monster ignores the requested level 7 and takes level and stars from its row. Its attributes
  // are final there, so nothing is added for growth.
  test('uses the row of its star; ids from a million on are monsters', () => {
    expect([CardUtils.genCard(999999, 7).Lev, CardUtils.genCard(999999, 7).GLev]).toEqual([7, 1]);
    const wolf = CardUtils.genCard(1000000, 7);
    expect([wolf.Name, wolf.Lev, wolf.GLev]).toEqual(['Wolf', 33, 2]);
    expect(text(CardUtils.getNewCard(1000000, true).Attrs)).toBe('1_700|4_5');
  });

  test('of level 1 has the player’s level once picked, unless hired', () => {
    lineUps.chosen = [2, 3];
    const [picked, hired, left] = [2, 3, 4].map(
      (id) => new EntityCard(card(id, 100104, { lev: 1 })),
    );
    // Hero 3 is picked like hero 2, so only this mark can be what keeps it at level 1.
    hired.ext = { hireOnlyId: 5 };
    expect([picked.Lev, hired.Lev, left.Lev]).toEqual([240, 1, 1]);
  });

  test('that fell behind in level catches up once picked', () => {
    const { Lev: before } = heroes.FindByOnlyID(1)!;
    lineUps.chosen = [1];
    expect([before < 240, heroes.FindByOnlyID(1)!.Lev]).toEqual([true, 240]);
  });

  test('that represents the player is shown in the chosen camp', () => {
    GlobalData.data.LeaderID = 1;
    const chosen = { gmgradelev: 3 };
    const [leader, other] = [1, 2].map((id) => new EntityCard(card(id, 100104, chosen)));
    expect([leader.FakeCamp, other.FakeCamp]).toEqual([3, 1]);
  });

  test('has unique skills, and recommended ones', () => {
    const juexue = [{ skillid: 5, pos: 0, lev: 3 }];
    const hero = new EntityCard({ cardid: 100104, juexue });
    expect([hero.getSkillById(5)?.lev, hero.getSkillById(6)]).toEqual([3, undefined]);
    expect([hero.isCommendLearn(12), hero.isCommendLearn(7)]).toEqual([true, false]);
    // Takes skill, level and position. Position 0 is occupied, so the new skill replaces the old
    // one instead of joining it.
    hero.addJuexue(6, 1, 0);
    expect(hero.JueXue).toEqual([{ skillid: 6, lev: 1, pos: 0 }]);
  });

  // Hero 1 has grade 0 and lacks the grade 3 that the second skill needs. A card made from the
  // template alone shows every skill as active, and a cell of 0 gives no skills.
  test('shows skills of higher grades as inactive', () => {
    const active = (hero: EntityCard) =>
      hero.showSkills.map(({ baseInfo, act }) => [baseInfo?.name, act]);
    expect(active(heroes.FindByOnlyID(1)!)).toEqual([
      ['Hit', true],
      ['Heal', false],
    ]);
    expect(active(CardUtils.getNewCard(100104))).toEqual([
      ['Hit', true],
      ['Heal', true],
    ]);
    expect(CardUtils.getNewCard(100205).showSkills).toEqual([]);
  });

  test('can’t be given up while it has a duty', () => {
    const hero = heroes.FindByOnlyID(1)!;
    expect([hero.DisMiss(), CardUtils.getNumByCamp(4)]).toEqual([0, 2]);
    hero.locked = true;
    // Code 2 means locked. Purpose 8 is one that a lock doesn't block, so the same hero passes
    // with 0.
    expect([hero.DisMiss(true), hero.DisMiss(false, 8)]).toEqual([2, 0]);
    hero.locked = false;
    lineUps.chosen = [1];
    expect([hero.DisMiss(), CardUtils.getNumByCamp(4)]).toEqual([1, 1]);
  });
});

// The team at index 2 holds the hero, and mode 10001 gets a copy of it. Type -1 asks about any
// line-up; a mode that was never synced counts as not using the hero.
test('a hero is needed by line-ups, including those of single modes', () => {
  const unit = (cardonlyid: number, postype: number) => ({ cardonlyid, postype });
  const teams = [[], [], [unit(1, 4)]].map((infos) => ({ infos, afinfos: [] }));
  lineUps.sync({ teams } as never);
  lineUps.syncOfMode(10001, { ...lineUps.of(2) });
  const isIn = [-1, 2, 0, 10001, 10002].map((type) => CardUtils.IsInFormation(1, type));
  expect(isIn).toEqual([true, true, false, true, false]);
});

// The ids are listed by position, and 0 marks an empty one, which becomes an empty object so that
// later heroes keep their places. A type without an entry falls back to shape 1.
test('another player’s line-up is read by position', () => {
  const formations = [
    { cardonlyid: 8, cardid: 100104 },
    { cardonlyid: 9, cardid: 100205 },
  ];
  const shown = {
    formations,
    formationOnlyIds: [{ onlyids: [9, 0, 8], zhenxingindex: 6 }],
  } as stDisplayInfo;
  expect(CardUtils.getCards(shown, 0)).toEqual([formations[1], {}, formations[0]]);
  expect([0, 1].map((type) => CardUtils.getFmtShape(shown, type))).toEqual([6, 1]);
});

test('a declined reminder returns after midnight', () => {
  const setTime = (day: number, hour: number, minute = 0) => {
    GlobalData.data.SvrSecs = beginOf(day) + hour * 3600 + minute * 60;
  };
  setTime(20000, 23);
  expect(CardUtils.getLocalTip('gems')).toBe(true);
  CardUtils.saveLocalTip('gems', false);
  setTime(20000, 23, 59);
  expect(CardUtils.getLocalTip('gems')).toBe(false);
  setTime(20001, 0);
  expect(CardUtils.getLocalTip('gems')).toBe(true);
  // Unreadable stored text counts as no refusal, so the reminder appears instead of an exception.
  storage.setItem('0-gems', '{broken');
  expect(CardUtils.getLocalTip('gems')).toBe(true);
});
