import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import '../../allClasses';
import { create, loader } from '#engine';
import { Notice } from '#frame/Notice';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { RecordData } from '#logic/data/RecordData';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { player } from '#utils/player';
import { LT } from '#utils/StrUtils';
import type { Views } from '#views';
import { loadTable } from '../../../tests/loadTable';
import { tap, wait } from '../../../tests/windows';
import { AvatarHandler } from '../role/AvatarHandler';
import { TipMsg } from '../tips/TipMsg';
import { TipsCPChange } from '../tips/TipsCPChange';
import { MgrCardList } from './MgrCardList';
import { MgrCardStore } from './MgrCardStore';
import { MgrHeroLay } from './MgrHeroLay';
import type { CardGridBig } from './rt/CardGridBig';

/** Templates by object id: the leader, then heroes of 8, 5, 6, 3 and 5 stars. */
const templates = [190105, 100108, 100205, 101306, 100803, 100305];
const LEADER = 1;

const sent = vi.fn();
const said = vi.fn();
const open = new Set<number>();
const record = new RecordData();
const bus = DrawHandler.getMe();

let store: MgrCardStore;
let panel: MgrHeroLay;
let list: Views['kapaibeibao'];

const post = (name: string, body?: unknown) => bus.execute(new Notice(name, body) as never);

function receive(name: string, body: object = {}) {
  post(name, body);
  wait(60);
}

const cards = (more: Record<number, object> = {}) =>
  templates.map((cardid, at) => ({ cardid, cardonlyid: at + 1, lev: 1, ...more[at + 1] }));
const hero = (id: number) => CardUtils.getCard(id)!;
const ids = (heroes: readonly EntityCard[]) => heroes.map(({ OId }) => OId);
const listed = () => ids(list.listItems.array);

async function opened(manager: { isOpen: boolean }) {
  await vi.waitFor(() => {
    wait(20);
    expect(manager.isOpen).toBe(true);
  });
}

beforeAll(async () => {
  loadTable('shiyong_cp', 'id,cardId,sycLv,grade', '1,101005,80,3');
  player.record = record;
  record.LeaderID = LEADER;
  record.BagSize = 100;
  RenderMgr._this = { HandlerCmdLogic: post } as never;
  RenderMgr.s_DollIns = new AvatarHandler({} as never);
  vi.spyOn(console, 'info').mockImplementation(() => {});
  vi.spyOn(TipMsg, 'message').mockImplementation(said);
  vi.spyOn(loader, 'load');
  CardUtils.bindBaseAttrs();
  const features = {
    FunOK: (id: number) => open.has(id),
    LayCanOpen: (id: number) => open.has(id),
  };
  Object.assign(GlobalRef, { s_FOpen: features });
  GlobalRef.connect({ request: sent, post });
  Object.assign(GlobalRef, { s_CardFMgr: create(MgrCardList) });
  store = create(MgrCardStore);
  Object.assign(GlobalRef, { s_CardBagMgr: store });
  panel = MgrHeroLay.getMe();
  receive('LogonCmd_ShowEnd');
  receive('3.45', { cards: cards() });
  store.TurnOn();
  await opened(store);
  list = store.uiView!;
});

beforeEach(async () => {
  open.clear();
  panel.TurnOff();
  receive('3.45', { cards: cards() });
  receive('3.123', { alllockedcards: [], itemlogs: [] });
  list.tabBelong.selectedIndex = list.tabBelongSub.selectedIndex = 0;
  wait(60);
  sent.mockReset();
  said.mockReset();
});

async function show(id: number) {
  panel.ShowCardLay(hero(id));
  await opened(panel);
  return panel.View!;
}

describe('the list', () => {
  test('begins with the leader; then stars, levels and aptitude decide', () => {
    expect(listed()).toEqual([1, 2, 4, 3, 6, 5]);
    receive('3.46', { cardinfo: { cardid: 100305, cardonlyid: 6, lev: 9 } });
    expect(listed()).toEqual([1, 2, 4, 6, 3, 5]);
  });

  test('links neighbours up to those who are only material', () => {
    expect(ids([1, 2, 4, 3].map((id) => hero(id).Right!))).toEqual([2, 4, 3, 6]);
    expect([hero(1).Left, hero(6).Right]).toEqual([undefined, undefined]);
    expect(hero(5).Left!.OId).toBe(6);
  });

  test('shows a camp and a job, and is as it was when it opens again', async () => {
    list.tabBelong.selectedIndex = 2;
    expect(listed()).toEqual([3]);
    list.tabBelong.selectedIndex = 0;
    tap(list.itemSub);
    list.tabBelongSub.selectedIndex = 4;
    expect(listed()).toEqual([2, 6]);
    store.TurnOff();
    store.TurnOn();
    await opened(store);
    expect([listed(), list.xiaLaDi.visible]).toEqual([[2, 6], true]);
    tap(list.itemSub);
    expect([listed().length, list.xiaLaDi.visible]).toEqual([6, false]);
  });

  test('offers the next room as long as there is one', () => {
    const room = () => [list.labGrid.text, list.btnAddGrid.visible];
    expect(room()).toEqual(['6/100', true]);
    receive('3.37', { thecode: 1, finalherobagsize: 0, finalbuytime: 0 });
    expect(said).toHaveBeenCalled();
    receive('3.37', { thecode: 0, finalherobagsize: 500, finalbuytime: 40 });
    expect(room()).toEqual(['6/500', false]);
    store.QueryBuyStore();
    expect(sent).not.toHaveBeenCalled();
    record.BagSize = 100;
    record.BagBuyTime = 0;
  });

  test('marks who is new until he was looked at, and opens no panel for material', async () => {
    receive('3.46', { cardinfo: { cardid: 100405, cardonlyid: 7, lev: 1 } });
    const cellOf = (id: number) => {
      wait(60);
      return list.listItems.cells[listed().indexOf(id)] as CardGridBig;
    };
    const isNew = () => cellOf(7).getChildByName('imgNew')!.visible;
    expect([isNew(), cellOf(6).getChildByName('imgNew')!.visible]).toEqual([true, false]);
    tap(cellOf(5).getChildByName('icon')!);
    wait(60);
    expect(panel.isOpen).toBe(false);
    tap(cellOf(7).getChildByName('icon')!);
    await opened(panel);
    expect(panel.currID).toBe(7);
    panel.TurnOff();
    expect(isNew()).toBe(false);
  });

  test('has heroes who are lent, but counts them not', () => {
    const lent = { onlyid: 50, tblindex: 1, endtick: 0, bindonlyid: 3, iswork: true };
    receive('3.194', { delcards: [], updatecards: [lent] });
    expect([listed()[1], list.labGrid.text]).toEqual([50, '6/100']);
    receive('3.45', { cards: cards() });
    expect([hero(50).isTryUse, panel._tryUseObj[3]]).toEqual([true, 50]);
    receive('3.194', { delcards: [50], updatecards: [] });
    expect([hero(50), listed().length]).toEqual([undefined, 6]);
  });
});

describe('the panel', () => {
  test('goes from hero to hero, past those who are gone', async () => {
    const view = await show(2);
    expect([view.btnPrev.visible, view.btnNext.visible]).toEqual([true, true]);
    // The list under it may still lead to him.
    EntityCardMgr.getMe().Hdispos([4]);
    tap(view.btnNext);
    expect(panel.currID).toBe(3);
    tap(view.btnNext);
    expect([panel.currID, view.btnNext.visible]).toEqual([6, false]);
  });

  test('closes with its hero, and survives that all heroes come anew', async () => {
    const view = await show(2);
    receive('3.45', { cards: cards({ 2: { lev: 30 } }) });
    expect([panel.card, view.labLevel.text]).toEqual([hero(2), '30']);
    expect(view.btnNext.visible).toBe(true);
    receive('3.21', { cardonlyid: [2] });
    expect([panel.isOpen, panel.currID]).toEqual([false, -1]);
  });

  test('keeps the page when another can not be shown, and the tab only while there is one', async () => {
    open.add(28);
    panel.OpenCardTab(3);
    await opened(panel);
    const view = panel.View!;
    // Nobody has built what lies behind it.
    expect(view.tabType.selection!.tag).toBe('item0');
    view.TabSubType.selectedIndex = 4;
    expect([view.TabSubType.selectedIndex, view.boxdetail.visible]).toEqual([0, true]);
    open.add(104);
    view.TabSubType.selectedIndex = 4;
    expect(said).not.toHaveBeenCalledWith(LT(201117, [5]));
  });

  test('tells of a rise of the same hero only', async () => {
    const risen = vi.spyOn(TipsCPChange.getMe(), 'showCPChange').mockImplementation(() => {});
    await show(3);
    panel.ShowCardLay(hero(2));
    expect(risen).not.toHaveBeenCalled();
    const before = hero(2).CP2;
    receive('3.46', { cardinfo: { cardid: 100108, cardonlyid: 2, lev: 20 } });
    expect(risen.mock.calls).toEqual([[before, hero(2).CP2]]);
  });

  test('locks, and shares where the player may speak', async () => {
    const view = await show(2);
    tap(view.btnLock);
    expect(sent.mock.lastCall).toEqual(['3.122', { opttype: 0, param1: 2 }]);
    receive('3.123', { alllockedcards: [2], itemlogs: [] });
    tap(view.btnLock);
    expect(sent.mock.lastCall).toEqual(['3.122', { opttype: 1, param1: 2 }]);
    tap(view.btnShare);
    tap(view.btnShare2);
    expect(sent.mock.lastCall).toEqual(['3.122', { opttype: 2, param1: 2, param2: 7 }]);
    expect(view.boxShare.visible).toBe(false);
    sent.mockReset();
    tap(view.btnShare);
    tap(view.btnShare3);
    expect([sent.mock.calls, said.mock.lastCall]).toEqual([[], [LT(101132)]]);
  });

  test('goes on to a neighbour when its hero was unbound', async () => {
    await show(4);
    const result = { szCmdID: '2.153', dwRet: 0 };
    receive('2.6', result);
    expect(panel.currID).toBe(3);
    receive('2.6', { ...result, dwRet: 3 });
    expect(panel.currID).toBe(3);
  });
});
