import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import '../../allClasses';
import { create } from '#engine';
import { Notice } from '#frame/Notice';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { RecordData } from '#logic/data/RecordData';
import { CardUtils } from '#logic/entity/CardUtils';
import { starRule } from '#logic/entity/starRules';
import { game } from '#logic/tables/game';
import { player } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { loadTable } from '../../../tests/loadTable';
import { tap, wait } from '../../../tests/windows';
import { AvatarHandler } from '../role/AvatarHandler';
import { TipMsg } from '../tips/TipMsg';
import { CanGradeStar, ChkUpStarNum } from './hero/starMaterial';
import { isStandIn, type Material } from './IStarUp';
import { LayGradeStarSucc } from './LayGradeStarSucc';
import { LayHeroChoose } from './LayHeroChoose';
import { LayHeroGrade } from './LayHeroGrade';
import { MgrCardList } from './MgrCardList';
import { MgrCardStore } from './MgrCardStore';
import { MgrHeroLay } from './MgrHeroLay';

/** The leader, a hero with copies, others of his camp with as many stars, and a superb one with copies. */
const templates: Record<number, number> = {
  1: 190105,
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
const LEADER = 1;
const HERO = 2;
const SUPERB = 10;
const STAND_IN = 441002;
const UNIVERSAL = 440002;

const sent = vi.fn();
const said = vi.fn();
const record = new RecordData();
const items: Record<number, number> = {};
const bus = DrawHandler.getMe();
const chooser = LayHeroChoose.getMe();
let panel: MgrHeroLay;

const post = (name: string, body?: unknown) => bus.execute(new Notice(name, body) as never);
function receive(name: string, body: object = {}) {
  post(name, body);
  wait(60);
}
const hero = (id: number) => CardUtils.getCard(id)!;

async function opened(manager: { isOpen: boolean }) {
  await vi.waitFor(() => {
    wait(20);
    expect(manager.isOpen).toBe(true);
  });
}

beforeAll(() => {
  player.record = record;
  record.LeaderID = LEADER;
  vi.spyOn(record.GetBag, 'GetItemCnt').mockImplementation((id) => items[Number(id)] ?? 0);
  RenderMgr._this = { HandlerCmdLogic: post } as never;
  RenderMgr.s_DollIns = new AvatarHandler({} as never);
  vi.spyOn(console, 'info').mockImplementation(() => {});
  vi.spyOn(TipMsg, 'message').mockImplementation(said);
  CardUtils.bindBaseAttrs();
  GlobalRef.connect({ request: sent, post });
  Object.assign(GlobalRef, { s_CardFMgr: create(MgrCardList) });
  Object.assign(GlobalRef, { s_CardBagMgr: create(MgrCardStore) });
  panel = MgrHeroLay.getMe();
  receive('LogonCmd_ShowEnd');
});

beforeEach(async () => {
  chooser.TurnOff();
  panel.TurnOff();
  Object.assign(items, { [STAND_IN]: 2, [UNIVERSAL]: 3, 480021: 100 });
  record.CoinRes.sv(3, 100_000);
  const cards = Object.entries(templates).map(([id, cardid]) => ({
    cardonlyid: +id,
    cardid,
    lev: 1,
  }));
  receive('3.45', { cards });
  receive('3.123', { alllockedcards: [], itemlogs: [] });
  sent.mockReset();
  said.mockReset();
});

async function show(id: number, page: number) {
  panel.OpenCardTabByOid(id, 2);
  await opened(panel);
  panel.View!.TabSubType.selectedIndex = page;
  wait(60);
  return panel.View!;
}
const STARS = 2;
const GRADES = 1;

describe('a star', () => {
  /** Opens the chooser on the slot for any hero of the camp. */
  async function choose() {
    panel.View!.listCardStar.selectedIndex = 1;
    await opened(chooser);
    wait();
    return chooser.uiView!;
  }
  const offered = () =>
    chooser.uiView!.listCard.array.map((one: Material) =>
      isStandIn(one) ? one.baseInfo.id : one.OId,
    );

  test('takes a copy by itself, and whom the player chooses', async () => {
    const view = await show(HERO, STARS);
    const slots = () => view.listCardStar.array.map(({ curCount, count }) => [curCount, count]);
    expect(slots()).toEqual([
      [1, 1],
      [0, 1],
    ]);
    const lay = await choose();
    // Items first, then the least gifted; copies that are chosen already are not offered.
    expect(offered()).toEqual([STAND_IN, 5, 6, 7, 4]);
    lay.listCard.selectedIndex = 1;
    lay.listCard.selectedIndex = 2;
    expect(lay.labCnt.text).toBe('1/1');
    tap(lay.btnSure);
    expect(slots()).toEqual([
      [1, 1],
      [1, 1],
    ]);
    tap(view.btnUpStar);
    const request = { HeroOnlyId: HERO, Parm1OnlyId: [3], Parm2OnlyId: [6], Parm2Item: [] };
    expect(sent.mock.lastCall).toEqual(['3.56', request]);
  });

  test('keeps what was chosen until the player confirms another choice, or it is gone', async () => {
    const view = await show(HERO, STARS);
    let lay = await choose();
    tap(lay.btnAuto);
    chooser.TurnOff();
    expect(view.listCardStar.array[1].curCount).toBe(0);
    lay = await choose();
    tap(lay.btnAuto);
    tap(lay.btnSure);
    expect(view.listCardStar.array[1].curCount).toBe(1);
    items[STAND_IN] = 0;
    receive('3.21', { cardonlyid: [3] });
    expect(view.listCardStar.array.map(({ curCount }) => curCount)).toEqual([0, 0]);
  });

  test('leaves out who can not be given up, and precious material if the player wants', async () => {
    receive('3.123', { alllockedcards: [5, 3], itemlogs: [] });
    await show(HERO, STARS);
    const lay = await choose();
    expect(offered()).toEqual([STAND_IN, 6, 7, 5, 3]);
    lay.listCard.selectedIndex = 3;
    expect([lay.labCnt.text, said.mock.lastCall]).toEqual(['0/1', [LT(210002)]]);
  });

  test('is celebrated with the hero who has it', async () => {
    await show(HERO, STARS);
    const celebrate = vi.spyOn(LayGradeStarSucc.getMe(), 'OpenLay').mockImplementation(() => {});
    receive('3.46', { cardinfo: { cardonlyid: HERO, cardid: 100106, lev: 1 } });
    receive('2.6', { szCmdID: '3.56', dwRet: 11, nParam1: 100105 });
    const { starTpl: tpl } = starRule(100105)!;
    expect(celebrate.mock.calls).toEqual([[{ tpl, card: hero(HERO) }]]);
    expect(panel.View!.starNext.Star).toBe(7);
  });

  test('counts an item for all camps once for each camp that has items', () => {
    const any = { camp: 101, star: 5, count: 1 };
    // Nine heroes beside the leader; two for the first camp, and the three for all with each of three camps.
    expect(ChkUpStarNum(any, hero(LEADER))).toBe(9 + 2 + 3 * 4);
    expect(ChkUpStarNum({ ...any, camp: 1 }, hero(HERO))).toBe(5 + 2 + 3);
  });

  test('needs each resource, and heroes who fight nowhere', () => {
    const { cost, camp } = starRule(100105)!;
    const costs = { cost, camp, srcCost: [], resCost: [{ id: 1, count: 100_000 }] };
    expect(CanGradeStar(hero(HERO), costs)).toBe(true);
    const both = [...costs.resCost, { id: 2, count: 1 }];
    expect(CanGradeStar(hero(HERO), { ...costs, resCost: both })).toBe(false);
    const isIn = vi.spyOn(CardUtils, 'IsInFormation').mockImplementation((id) => id !== HERO);
    expect(CanGradeStar(hero(HERO), costs)).toBe(false);
    isIn.mockRestore();
  });
});

describe('a grade', () => {
  test('is asked for only when the hero has the stars for it, and once until the answer', async () => {
    const view = await show(HERO, GRADES);
    expect([view.btnQuaUp.gray, view.imggrade.visible]).toEqual([false, true]);
    tap(view.btnQuaUp);
    tap(view.btnQuaUp);
    expect(sent.mock.calls).toEqual([['3.32', { heroOnlyId: HERO, bQua: true }]]);
    receive('3.46', { cardinfo: { cardonlyid: HERO, cardid: 100105, lev: 1, insqua: 5 } });
    expect([view.btnQuaUp.gray, view.imggrade.visible]).toEqual([true, false]);
    tap(view.btnQuaUp);
    expect(sent).toHaveBeenCalledTimes(1);
    expect(said.mock.lastCall).toEqual(['升到6阶需要伙伴达到6星']);
  });

  test('shows the next one until there is none', async () => {
    const view = await show(HERO, GRADES);
    tap(view.btnyulan1);
    const preview = LayHeroGrade.getMe();
    await opened(preview);
    const { now, listAttr2, boxSkill, boxattr } = preview.uiView!;
    expect([now.text, listAttr2.array[0].now, boxSkill.visible]).toEqual(['0', '0', false]);
    const grade = (insqua: number) =>
      receive('3.46', { cardinfo: { cardonlyid: HERO, cardid: 100105, lev: 1, insqua } });
    grade(1);
    expect([now.text, boxSkill.visible, boxattr.visible]).toEqual(['1', true, false]);
    grade(15);
    expect(preview.isOpen).toBe(false);
    expect([view.btnyulan1.visible, view.labFull.visible]).toEqual([false, true]);
  });
});

describe('a limit', () => {
  test('is broken with copies that nothing else needs', async () => {
    receive('3.123', { alllockedcards: [11], itemlogs: [] });
    const view = await show(SUPERB, STARS);
    expect([view.boxtupo.visible, view.labnum.text]).toEqual([true, '1']);
    tap(view.btnTuPo);
    const request = { optype: 2, parm1: SUPERB, cardoidlist: [12] };
    expect(sent.mock.calls).toEqual([['3.211', request]]);
    receive('3.21', { cardonlyid: [12] });
    expect(view.imgTiptupo.visible).toBe(false);
    tap(view.btnTuPo);
    expect([sent.mock.calls.length, said.mock.lastCall]).toEqual([1, [LT(101143)]]);
  });

  test('brings skills that wait until the hero has grown', async () => {
    const view = await show(SUPERB, STARS);
    const nBreakLimitLv = 1;
    receive('3.46', { cardinfo: { cardonlyid: SUPERB, cardid: 101305, lev: 1, nBreakLimitLv } });
    const marks = (at: 0 | 1) => [view[`skillIcon${at}`].gray, view[`lock${at}`].visible];
    expect([marks(0), marks(1)]).toEqual([
      [true, true],
      [true, false],
    ]);
    const grown = { cardid: 101310, insqua: 10, nBreakLimitLv };
    receive('3.46', { cardinfo: { cardonlyid: SUPERB, lev: 1, ...grown } });
    expect([marks(0), marks(1)]).toEqual([
      [false, false],
      [true, false],
    ]);
  });
});

test('a row without its hero costs only that star', () => {
  loadTable(
    'heroshengxing_cp',
    '英雄ID,升星英雄,升星消耗英雄池1',
    '999905,999906,',
    '100304,100305,777705_1',
  );
  const failed = vi.spyOn(game.log, 'error').mockImplementation(() => {});
  expect([starRule(999905), starRule(100304)]).toEqual([undefined, undefined]);
  expect(failed.mock.calls.flat().join()).toContain('未找到英雄数据 : 999905');
  failed.mockRestore();
});
