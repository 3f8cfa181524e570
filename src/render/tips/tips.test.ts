import { beforeEach, describe, expect, test, vi } from 'vitest';
import '../../allClasses';
import { standIns } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RecordData } from '#logic/data/RecordData';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { player } from '#utils/player';
import { wait } from '../../../tests/windows';
import { LayCubeTips } from '../card/Cube/LayCubeTips';
import { LayGemTip } from '../item/gem/LayGemTip';
import { TipLingBao } from '../item/lingbao/TipLingBao';
import { RuneTips } from '../item/rune/RuneTips';
import { TipItm } from '../item/TipItm';
import { suitProgress } from './equipSuit';
import { GetWayTip } from './GetWayTip';
import { LingshiTips } from './LingshiTips';
import { Lingshitip } from './Lingshitip';
import { PanelIntro } from './PanelIntro';
import { SelectTips } from './SelectTips';
import { lookOf, TipEquipInten } from './TipEquipInten';
import { TipEquips } from './TipEquips';
import { TipMsg } from './TipMsg';
import { TipSuiPian } from './TipSuiPian';
import { type Tapped, TipsWrapper } from './TipsWrapper';

function item(id: number, more: object = {}): EntityItem {
  return Object.assign(ItemUtils.GetItemData(new EntityItem(id)), more);
}

beforeEach(() => {
  player.record = new RecordData();
});

describe('what opens for', () => {
  const opened = vi.fn();
  const hear = (name: string, member: string) => opened(`${name}.${member}`);
  const mine = {
    LayCubeTips,
    LayGemTip,
    RuneTips,
    TipLingBao,
    TipItm,
    TipEquips,
    TipSuiPian,
    SelectTips,
    Lingshitip,
    LingshiTips,
  };
  for (const [name, type] of Object.entries(mine)) {
    vi.spyOn(type.prototype, 'open').mockImplementation(() => opened(name));
  }
  const withAction = item(300101);
  withAction.baseInfo = { ...withAction.baseInfo!, gameActionId: -1 };

  test.each<[name: string, tapped: Tapped, tip: string]>([
    ['an item', item(207012), 'TipItm'],
    ['one that is shown like any other', withAction, 'TipItm'],
    ['an amulet', { isRune: true, dwBaseId: 1 }, 'RuneTips'],
    ['an amulet for experience', { isRune: true, tpl: { isExp: 1 } }, 'TipItm'],
    ['gems', item(350001), 'TipItm'],
    ['a gem in a piece', item(350001, { dwCount: 0 }), 'LayGemTip'],
    ['fragments', item(421001), 'TipSuiPian'],
    ['a chest of choice', item(490011), 'SelectTips'],
    ['a treasure', item(300601), 'TipLingBao'],
    ['a piece of equipment', item(300501), 'TipEquips'],
    ['a cube', item(380001), 'LayCubeTips'],
    ['a kind of ornament', item(360001), 'Lingshitip'],
    ['an ornament', item(360001, { info: {} }), 'LingshiTips'],
  ])('%s', (_, tapped, tip) => {
    standIns.on('call', opened, hear);
    TipsWrapper.getMe().OpenTip(tapped);
    const calls = opened.mock.calls.splice(0).flat();
    expect(calls.filter((call) => !call.endsWith('.getMe') && !call.endsWith('.getIns'))).toEqual([
      tip,
    ]);
  });
});

test('rules grow with their text up to a height, and are scrolled from then on', () => {
  const panel = PanelIntro.getMe();
  const heights = (lines: number) => {
    panel.showDescStr(Array(lines).fill('x').join('<br/>'));
    wait();
    const { imgBg, pIntro, height, y } = panel.uiView!;
    return [pIntro.height, imgBg.height, height, y, pIntro.scrollBar.max];
  };
  expect(heights(5)).toEqual([150, 210, 250, 542, 0]);
  expect(heights(30)).toEqual([600, 660, 700, 317, 300]);
});

test('up to four ways to get an item are seen at once; without any it says so, or only that', () => {
  const told = vi.spyOn(TipMsg, 'message').mockImplementation(() => {});
  const tip = GetWayTip.getMe();
  tip.openID(300601, 'nowhere');
  wait();
  expect([tip.isOpen, told.mock.lastCall]).toEqual([false, ['nowhere']]);
  tip.openID(300501);
  wait();
  const { listGetWay, labNone, backGround, height } = tip.uiView!;
  expect([listGetWay.array.length, listGetWay.height]).toEqual([5, 4 * 95 + 3 * 10]);
  expect(backGround.height).toBe(height);
  tip.openID(300601);
  expect([listGetWay.array, labNone.visible]).toEqual([[], true]);
  expect(() => tip.openID(1)).toThrow('1');
});

describe('equipment', () => {
  const worn = (...grades: (number | string)[]) =>
    grades.map((grade) => ({
      suitID: Number.parseInt(`${grade}`, 10),
      grade: Number.parseInt(`${grade}`, 10),
      isSoul: `${grade}`.endsWith('s'),
    }));

  test.each([
    [worn(5, 5, 4, 3), [2, 2, 0, 0]],
    [worn(6, 6, 5, 5), [2, 2, 0, 0]],
    [worn(5, 5, 5, 4), [3, 3, 3, 0]],
    [worn(5, 5, 4, '6s'), [3, 3, 0, 1]],
    [worn(6, 5, 4, 3), [1, 1, 1, 1]],
    [worn('3s', '3s', '4s', '4s'), [4, 4, 0, 0]],
  ])('counts for its suit: %#', (pieces, counts) => {
    expect(pieces.map((piece) => suitProgress(piece, pieces))).toEqual(counts);
  });

  test('shows ten levels as stars of a tier', () => {
    const looks = (swlev: number, swhislev: number) =>
      [0, 4, 5].map((at) => Object.values(lookOf({ swlev, swhislev }, at)).join('/'));
    expect(looks(0, 0)).toEqual(['0/1', '0/1', '0/1']);
    expect(looks(10, 10)).toEqual(['1/1', '1/1', '1/1']);
    expect(looks(13, 15)).toEqual(['2/2', '2/2', '0/1']);
  });

  test('takes each answer of the server once, and only those that change something', () => {
    const told = vi.spyOn(TipMsg, 'StrErr').mockImplementation(() => {});
    const piece = item(300401, { i64Id: 7, swlev: 3 });
    const wornOnes = { GetEquipByOID: (id: number) => (id === 7 ? piece : undefined) };
    Object.assign(GlobalRef, { s_CEquipMgr: wornOnes });
    const answer = (thecode: number, more: object) => {
      const body = { itemonlyid: 7, thecode, ...more } as never;
      for (let i = 0; i < 2; i++) TipEquipInten.getMe().OnOperRet(body);
    };
    answer(5, { optype: 0, itemintenlev: 9 });
    expect(piece.swlev).toBe(3);
    answer(18, { optype: 0, itemintenlev: 4 });
    expect([piece.swlev, piece.szTpl!.lev]).toEqual([4, 4]);
    answer(21, { optype: 1, itemnewbaseid: 300501 });
    expect(piece.equipInfo!.name).toBe('凤鸣剑');
    expect(told.mock.calls).toEqual([
      ['3.180', 5],
      ['3.180', 18],
      ['3.180', 21],
    ]);
  });
});
