import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import '../../allClasses';
import { create, handler, loader, Pointer, stage } from '#engine';
import type { AnyNotice } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { LogicMsgHandler } from '#logic/data/LogicMsgHandler';
import { RecordData } from '#logic/data/RecordData';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { player } from '#utils/player';
import { LT } from '#utils/StrUtils';
import type { Views } from '#views';
import { tap, wait } from '../../../tests/windows';
import { MgrCmn } from '../MgrCmn';
import { AvatarHandler } from '../role/AvatarHandler';
import { TipMsg } from '../tips/TipMsg';
import { MgrFormation } from './MgrFormation';

/** Templates by object id. 1 is the leader, 6 is of the family of 2, 7 has too few stars, 10 would rather assist. */
const templates = [
  ...[190105, 100105, 100205, 100605, 101005],
  ...[100106, 100803, 102505, 101705, 107105],
];
const ASSIST = 10;

const sent = vi.fn();
const said = vi.fn();
const power = vi.fn();
const open = new Set<number>();
const finger = new Pointer(stage);
const record = new RecordData();

let editor: MgrFormation;
let view: Views['yingxiongbuzhen'];

const receive = (name: string, body: object = {}) => {
  editor.DoMsg({ name, body } as AnyNotice);
  wait(40);
};

/** Heroes in their places: "1@3 2@0" are hero 1 in place 3 and hero 2 in place 0. */
const units = (text: string) =>
  text.split(' ').map((unit) => {
    const [cardonlyid, postype] = unit.split('@').map(Number);
    return { cardonlyid, postype };
  });
const standing = () =>
  Object.values(editor.m_SaveInfo)
    .map(({ cardonlyid, postype }) => `${cardonlyid}@${postype}`)
    .join(' ');
const hero = (id: number) => CardUtils.getCard(id)!;

/** What the server has: a main line-up, and others that were never saved. */
function serverHas(heroes: string, more: object = {}) {
  const empty = { infos: [], afinfos: [], godweapon: 0, zhenfatype: 0, zhenxingindex: 0 };
  const main = { ...empty, infos: units(heroes), zhenxingindex: 1, ...more };
  receive('7.1', { teams: [main, empty, empty] });
}

/** Where the body of whoever stands in a place is. */
const bodyAt = (place: number) =>
  view[`box${place + 1}` as 'box1'].localToGlobal({ x: 90, y: 120 });

function drag(from: number, to: { x: number; y: number }) {
  const { x, y } = bodyAt(from);
  finger.down(x, y);
  for (let step = 1; step <= 5; step++) {
    finger.move(x + ((to.x - x) * step) / 5, y + ((to.y - y) * step) / 5);
    wait(20);
  }
  finger.up();
  wait(300);
}

beforeAll(async () => {
  player.record = record;
  record.CoinRes.sv(6, 12);
  record.LeaderID = 1;
  CardUtils.bindBaseAttrs();
  Object.assign(GlobalRef, { s_FOpen: { FunOK: (id: number) => open.has(id) } });
  RenderMgr.s_DollIns = new AvatarHandler({} as never);
  GlobalRef.connect({ request: sent });
  vi.spyOn(TipMsg, 'message').mockImplementation(said);
  vi.spyOn(LogicMsgHandler, 'logicmgr', 'get').mockReturnValue({ OnUpdateAbi: power } as never);
  vi.spyOn(console, 'info').mockImplementation(() => {});
  EntityCardMgr.getMe().Create({
    cards: templates.map((cardid, at) => ({ cardid, cardonlyid: at + 1, lev: 1 })) as never,
  });
  MgrCmn.s_CalOpenPanelTime = false;
  loader.load('res/atlas/ui/heroList.json', 'atlas');
  await vi.waitFor(() => {
    wait(20);
    expect(loader.get('ui/heroList/tan.png')).toBeDefined();
  });
  editor = create(MgrFormation);
  Object.assign(GlobalRef, { s_FormationMgr: editor });
  editor.TurnOn();
  await vi.waitFor(() => {
    wait(20);
    expect(editor.isOpen).toBe(true);
  });
  view = editor.uiView!;
});

beforeEach(() => {
  editor.TurnOff();
  open.clear();
  serverHas('1@3 2@0');
  editor.Open(0);
  wait(300);
  for (const spy of [sent, said, power]) spy.mockReset();
});

describe('the line-up', () => {
  test('takes five heroes of different families, and never lets the leader go', () => {
    const added = [6, 3, 4, 5, 9].map((id) => editor.Add(hero(id)));
    expect(added).toEqual([false, true, true, true, false]);
    expect(standing()).toBe('2@0 1@3 3@4 4@5 5@6');
    expect(said).toHaveBeenLastCalledWith(LT(210022));
    editor.takeOut(hero(1));
    editor.takeOut(hero(4));
    expect(standing()).toBe('2@0 1@3 3@4 5@6');
    expect(said).toHaveBeenLastCalledWith(LT(200742));
  });

  test('is changed by dragging: to a free place, onto another hero, but not onto a closed place', () => {
    drag(0, bodyAt(6));
    expect(standing()).toBe('1@3 2@6');
    drag(6, bodyAt(3));
    expect(standing()).toBe('2@3 1@6');
    drag(6, bodyAt(8));
    drag(6, { x: 300, y: 1000 });
    expect(standing()).toBe('2@3 1@6');
    const { x, y } = bodyAt(3);
    finger.down(x, y);
    finger.up();
    expect(standing()).toBe('1@6');
  });

  test('keeps its heroes when the shape changes, and moves only those who must', () => {
    editor.saveFmtShape = 5;
    expect(standing()).toBe('2@1 1@3');
    expect([0, 1, 3].map((place) => editor.IsBanned(place))).toEqual([true, false, false]);
  });

  test('forgets what wasn’t saved when another one is shown', () => {
    editor.Add(hero(3));
    view.tabType.selectedIndex = 1;
    expect([editor._type, standing()]).toEqual([1, '1@3']);
    view.tabType.selectedIndex = 0;
    expect(standing()).toBe('2@0 1@3');
  });

  test('counts those who were put in for as long as it is open', () => {
    editor.Add(hero(3));
    expect(editor.IsInFormation(3)).toBe(true);
    expect(hero(3).Lev).toBe(12);
    editor.TurnOff();
    expect([2, 3].map((id) => editor.IsInFormation(id))).toEqual([true, false]);
    expect(hero(3).Lev).toBe(1);
  });
});

describe('filling all places', () => {
  test('takes the leader, then a tank, then the strongest, each family once', () => {
    tap(view.btnAuto);
    expect(editor.m_SaveInfo[3]!.cardonlyid).toBe(1);
    expect(hero(editor.m_SaveInfo[0]!.cardonlyid).job).toBe(0);
    expect([editor.SaveFormations.length, new Set(editor.SaveCard).size]).toEqual([5, 5]);
    expect(editor.SaveFormations).not.toContain(7);
  });

  test('chooses among those who are shown: without the leader, if need be', () => {
    view.campSelectBox.camp = hero(3).FakeCamp;
    tap(view.btnAuto);
    expect(editor.SaveFormations.length).toBeGreaterThan(0);
    expect(editor.SaveFormations).not.toContain(1);
  });

  test('sends those who assist to places of their own, as soon as there are any', () => {
    tap(view.btnAuto);
    expect(editor.SaveFormations).toContain(ASSIST);
    open.add(136);
    tap(view.btnAuto);
    expect([editor.SaveAssistHero, editor.SaveFormations.includes(ASSIST)]).toEqual([
      [ASSIST],
      false,
    ]);
    tap(view.btnSave);
    expect(sent.mock.lastCall![1].afinfos).toEqual([{ cardonlyid: ASSIST, afpostype: 0 }]);
    editor.takeOut(hero(ASSIST));
    expect(editor.SaveAssistHero).toEqual([]);
  });
});

describe('saving', () => {
  const saved = vi.fn();
  const answer = (result: number, type = 0) =>
    TipMsg.tell({ szCmdID: '7.3', dwRet: result, nParam1: type } as never);

  beforeEach(() => saved.mockReset());

  test('sends what has changed, and nothing when nothing has', () => {
    tap(view.btnSave);
    expect(sent).not.toHaveBeenCalled();
    expect(said).toHaveBeenCalledWith(LT(210021));
    editor.Add(hero(3));
    tap(view.btnSave);
    expect(sent).toHaveBeenCalledWith('7.2', {
      ...{
        ftype: 0,
        godweaponindex: 0,
        zhenfatype: 0,
        zhenxingindex: 1,
        syncother: true,
        afinfos: [],
      },
      cardids: units('2@0 1@3 3@4').map((unit) => ({ ...unit, belongtype: 0 })),
    });
  });

  test.each([
    ['another place', () => editor.Swap(0, 5)],
    ['another shape', () => (editor.saveFmtShape = 2)],
    ['a hero less', () => editor.Del(hero(2))],
  ])('takes %s for a change', (_, change) => {
    change();
    tap(view.btnSave);
    expect(sent).toHaveBeenCalledOnce();
  });

  test('tells the one who asked for it, and lets the player go on when it was refused', () => {
    editor.TurnOff();
    editor.Open(0, handler(null, saved), null, true);
    editor.Add(hero(3));
    tap(view.btnSave);
    answer(24);
    expect([saved.mock.calls.length, editor.isOpen]).toEqual([0, true]);
    answer(19);
    expect(saved).toHaveBeenCalledOnce();
    expect(sent.mock.calls.map(([code]) => code)).toEqual(['7.2']);
    editor.TurnOff();
    answer(0);
    expect(saved).toHaveBeenCalledOnce();
  });

  test('begins the fight for which the line-up was opened', () => {
    editor.TurnOff();
    editor.Open(0, null, null, true);
    tap(view.btnSave);
    expect(sent).toHaveBeenCalledWith('7.14', { opttype: 2 });
  });
});

test('what the server says of scores is told once, and only when the main one is another', () => {
  receive('2.60', { scores: [500, 80], topscores: [700, 80] });
  receive('2.60', { scores: [500, 90], topscores: [700, 90] });
  expect(power.mock.calls).toEqual([[expect.objectContaining({ FightScore: 500 })]]);
  expect([editor.GetScore(1), editor.GetOldScore(0), editor.GetScore(9)]).toEqual([90, 700, 0]);
  expect(editor.getMaxHisScore()).toBe(700);
});

test('a saved line-up is read by place or in a row, without heroes whom the player has lost', () => {
  serverHas('1@3 2@0 99@5');
  expect(editor.GetHerosInType(0).map(({ OId }) => OId)).toEqual([2, 1]);
  const byPlace = editor.GetHerosInType(0, true);
  expect([byPlace.length, byPlace[0]!.OId, byPlace[1]]).toEqual([4, 2, undefined]);
  expect(editor.GetHeroInFmt(2)).toEqual([0]);
});
