import { beforeEach, describe, expect, test, vi } from 'vitest';
import '../../allClasses';
import type { Node } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RecordData } from '#logic/data/RecordData';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { player } from '#utils/player';
import type { Views } from '#views';
import { layers, tap, wait } from '../../../tests/windows';
import { LayLingShiReburn } from './LayLingShiReburn';
import { LayLingshiResolve } from './LayLingshiResolve';
import { MgrUnBindHero } from './MgrUnBindHero';
import { RandomBoxTip } from './RandomBoxTip';
import { TipChooseBox } from './TipChooseBox';
import { TipMsg } from './TipMsg';
import { TipZiXuanBox } from './TipZiXuanBox';

const request = vi.fn();
const told = vi.spyOn(TipMsg, 'message').mockImplementation(() => {});
const sent = () => request.mock.calls.splice(0);
const texts = () => told.mock.calls.splice(0).flat();

function item(id: number, count = 1): EntityItem {
  return ItemUtils.GetItemData(Object.assign(new EntityItem(id, count), { i64Id: id }));
}

/** What the player has: ids and counts. */
function own(...items: [id: number, count: number][]) {
  const record = new RecordData();
  record.GetBag.fill(items.map(([id, count]) => item(id, count)));
  player.record = record;
}

/** Taps buttons that repeat when they are held. */
function press(cell: Node, name: string, times = 1) {
  const button = cell.getChildByName(name)!;
  for (let i = 0; i < times; i++) {
    button.emit('press', undefined as never);
    tap(button);
  }
  wait();
}

const limitPack = new Map<number, number>();
beforeEach(() => {
  GlobalRef.connect({ request });
  Object.assign(GlobalRef, { s_SomeMgr: { limitPack, limitItem: new Map([[430032, 5]]) } });
  limitPack.clear();
  own();
  sent();
  texts();
});

describe('choosing out of chests', () => {
  test('goes as far as the chests and the day allow', () => {
    limitPack.set(490011, 2);
    const tip = TipChooseBox.getMe();
    tip.open(item(490011, 10));
    wait();
    const { cells } = tip.uiView!.listItems;
    expect([cells.length, tip.Max]).toEqual([9, 3]);
    // Of this one the player has taken five today, and may take six.
    press(cells[6]!, 'add', 3);
    press(cells[0]!, 'add', 5);
    press(cells[1]!, 'add');
    expect([tip.Used, tip.Max, tip.HasSel]).toEqual([3, 0, [0, 6]]);
    press(cells[0]!, 'red');
    tap(tip.uiView!.btnDone);
    const items = [
      { itemid: 0, itemcount: 1 },
      { itemid: 6, itemcount: 1 },
    ];
    expect(sent()).toEqual([['3.39', { dwBaseID: 490011, items }]]);
    wait();

    tip.open(item(490011, 10));
    wait();
    tap(tip.uiView!.btnDone);
    expect([tip.Used, sent(), texts()]).toEqual([0, [], ['请先选择要领取的奖励']]);
    tip.TurnOff();
  });

  test('with sliders takes back what is too much', () => {
    const tip = TipZiXuanBox.getMe();
    tip.open(item(490002, 3));
    wait();
    const cells = tip.uiView!.listItem.cells as any[];
    const slide = (cell: number, value: number) => {
      const slider = cells[cell].getChildByName('sliPully');
      slider.value = value;
      return slider.value;
    };
    expect([slide(0, 1), slide(1, 3), slide(1, 2), slide(0, 3), slide(0, 0)]).toEqual([
      1, 0, 2, 1, 0,
    ]);
    expect([tip.Used, tip.Max]).toEqual([2, 1]);
    tip.TurnOff();
  });
});

test.each([
  { box: 490013, held: 5, keys: 3, count: 3, asked: ['3.62', { choukatype: 207, counttype: 3 }] },
  { box: 490013, held: 5, keys: 0, count: 0, asked: undefined },
])('$held chests with $keys keys: $count are opened', ({ box, held, keys, count, asked }) => {
  own([206101, keys]);
  const tip = RandomBoxTip.getMe();
  tip.open(item(box, held));
  wait();
  expect(tip.uiView!.labNum.text).toBe(`${count}`);
  tap(tip.uiView!.btnDone);
  expect(sent()).toEqual(asked ? [asked] : []);
  expect(texts()).toEqual(asked ? [] : ['没有可以使用的道具']);
  tip.TurnOff();
  wait();
});

test('heroes are unbound when the server agrees, the least grown first, ten at once', () => {
  own([490006, 20]);
  const cards = Array.from({ length: 12 }, (_, at) => ({
    cardid: at < 11 ? 100105 : 101105,
    cardonlyid: at + 1,
    lev: 50 - at,
  }));
  EntityCardMgr.getMe().Create({ cards: [...cards, { cardid: 100205, cardonlyid: 99 }] as never });
  const unbinding = MgrUnBindHero.getMe();
  unbinding.TurnOn();
  wait();
  const { cells } = unbinding.uiView!.listItems;
  press(cells[1]!, 'add', 2);
  press(cells[0]!, 'add', 11);
  expect([unbinding.Used, unbinding.Max, unbinding.HasSel.length]).toEqual([10, 0, 10]);
  press(cells[0]!, 'red', 7);
  tap(unbinding.uiView!.btnSure);
  const ask = (parm1: number) => ['2.7', { thequerytype: 30, parm1, repparm1: [11, 10, 12] }];
  expect(sent()).toEqual([ask(0)]);
  const answer = (dwRet: number) =>
    unbinding.DoMsg({ name: '2.6', body: { szCmdID: '2.153', dwRet } } as never);
  answer(0);
  answer(0);
  expect(sent()).toEqual([ask(1)]);
});

test('ornaments are chosen to be taken apart, precious ones after a question', () => {
  const levels = [0, 0, 3, 0];
  const entries = [360003, 360007, 360002, 360001].map((baseid, at) => {
    const info = { baseid, onlyid: at + 1, MaxIntenLv: levels[at], cuilianlv: 0 };
    return { info, infos: item(baseid), baseInfo: item(baseid).baseInfo };
  });
  Object.assign(GlobalRef, { s_Bag: { FillShowArr: (list: object[]) => list.push(...entries) } });
  const panel = LayLingshiResolve.getMe();
  panel.TurnOn();
  wait();
  const { listCard, labCnt, btnSure } = panel.uiView!;
  tap(btnSure);
  expect(texts()).toEqual(['请先选择要分解的饰品']);
  for (const cell of listCard.cells.slice(0, 2)) tap(cell);
  tap(listCard.cells[3]!);
  wait();
  expect(labCnt.text).toBe('2/15');
  const question = layers.getAlert().children.at(-1) as Views['tongyongquerenkuang1'];
  tap(question.btnConfirm);
  wait();
  expect([labCnt.text, panel.isSelected(3)]).toEqual(['3/15', true]);
  tap(listCard.cells[0]!);
  tap(btnSure);
  wait();
  const { listItems, btnDone } = LayLingShiReburn.getMe().uiView!;
  const refund = listItems.array.map(({ dwBaseId, dwCount }) => [dwBaseId, dwCount]);
  expect(refund).toEqual([[430033, 4 + 7 + 5]]);
  tap(btnDone);
  expect(sent()).toEqual([['3.168', { optype: 6, fjitms: [2, 3] }]]);
});
