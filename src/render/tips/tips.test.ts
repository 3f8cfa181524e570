/*
 * Checks the popups that describe items, and the rules and tables behind them. The first group
 * opens one item of every listed kind through `TipsWrapper` and looks which popup appears. Others
 * open a popup directly and measure its layout, or change the player's goods on the server and
 * wait for the popup to follow. The rest compare tables with each other, call plain functions for
 * suits and stars, or send made-up server answers to the client.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { EntityItem } from '#logic/entity/EntityItem';
import { thingsOf } from '#logic/entity/ItemTool';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { SkyBook } from '#logic/entity/SkyBook';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { pbSuperWeaponOperateRet } from '#netData';
import { pairsOf } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import { take } from '../../../server/goods';
import { play } from '../../../tests/play';
import { said, tap, textsOn, until, wait } from '../../../tests/player';
import { LayJieSuan } from '../battle/LayJieSuan';
import { LayCubeTips } from '../card/Cube/LayCubeTips';
import { LayGodWeapon } from '../card/LayGodWeapon';
import { LayGemTip } from '../item/gem/LayGemTip';
import { TipLingBao } from '../item/lingbao/TipLingBao';
import { RuneTips } from '../item/rune/RuneTips';
import { TipItm } from '../item/TipItm';
import { jewelsOf } from '../people/heroParts';
import { suitProgress } from './equipSuit';
import { GetWayTip } from './GetWayTip';
import { LingshiTips } from './LingshiTips';
import { Lingshitip } from './Lingshitip';
import { PanelIntro } from './PanelIntro';
import { SelectTips } from './SelectTips';
import { lookOf } from './TipEquipInten';
import { TipEquips } from './TipEquips';
import { TipSuiPian } from './TipSuiPian';
import { type Tapped, TipsWrapper } from './TipsWrapper';

/**
 * Makes an item from its base id alone, without the bag. The fields in `more` are set last, so
 * they replace what `GetItemData` has filled in, such as `dwCount: 0` for a gem in a piece.
 */
function item(id: number, more: object = {}): EntityItem {
  return Object.assign(ItemUtils.GetItemData(new EntityItem(id)), more);
}

describe('what opens for', () => {
  // The one ornament in the goods is what `ownOrnament` finds in the bag.
  beforeEach(() => play({ level: 60, goods: '360001_1' }));

  // The keys are the class names, so the expected names in the table below are checked by the type
  // `keyof typeof tips`.
  const tips = {
    LayCubeTips,
    LayGemTip,
    RuneTips,
    TipLingBao,
    LayGodWeapon,
    TipItm,
    TipEquips,
    TipSuiPian,
    SelectTips,
    Lingshitip,
    LingshiTips,
  };
  // Names of all popups that are open now; the empty array drops a closed one from the result.
  const open = () =>
    Object.entries(tips).flatMap(([name, tip]) => ((tip as any).getMe().isOpen ? name : []));
  const plain = () => {
    const piece = item(300101);
    // Replaces `baseInfo` by a changed copy, so that the object it held before keeps its own
    // `gameActionId`.
    piece.baseInfo = { ...piece.baseInfo!, gameActionId: -1 };
    return piece;
  };

  /** In the format of reward messages. */
  const won = (itemid: number) => ItemUtils.GetItemData({ itemid, itemcount: 1, dwBaseId: itemid });
  const amulet = (baseid: number) =>
    new SkyBook({ baseid, onlyid: 1, pos: 0, exp: 0, lev: 0, dattrs: [] }).data;
  // `FillShowArr` fills the array it is given, and its first entry is taken as the tapped
  // ornament.
  const ownOrnament = () => {
    const all: { info: object }[] = [];
    GlobalRef.s_Bag.FillShowArr(all as never);
    return all[0]! as Tapped;
  };

  // The items are given as functions because this table is built before any test runs. They are
  // called after `beforeEach`, when the player and the bag exist.
  test.each<[name: string, tapped: () => Tapped, tip: keyof typeof tips]>([
    ['an item', () => item(207012), 'TipItm'],
    ['one that is shown like any other', plain, 'TipItm'],
    ['an amulet', () => amulet(390001), 'RuneTips'],
    ['an amulet for experience', () => amulet(390002), 'TipItm'],
    ['gems', () => item(350001), 'TipItm'],
    ['a gem in a piece', () => item(350001, { dwCount: 0 }), 'LayGemTip'],
    ['fragments', () => item(421001), 'TipSuiPian'],
    ['a chest of choice', () => item(490011), 'SelectTips'],
    ['a treasure', () => item(300601), 'TipLingBao'],
    ['a piece of equipment', () => item(300501), 'TipEquips'],
    ['one that was won', () => won(300501), 'TipEquips'],
    ['a treasure that was won', () => won(300601), 'TipLingBao'],
    ['an artifact that was won', () => won(300611), 'LayGodWeapon'],
    ['a cube', () => item(380001), 'LayCubeTips'],
    ['a kind of ornament', () => item(360001), 'Lingshitip'],
    ['an ornament', ownOrnament, 'LingshiTips'],
    [
      "another player's ornament",
      () => jewelsOf({ lsitms: [ownOrnament().info] })[0]!,
      'LingshiTips',
    ],
  ])('%s', async (_, tapped, tip) => {
    TipsWrapper.getMe().OpenTip(tapped());
    await until(() => open().length);
    // Compares the whole list, so a second popup opening along with the right one fails as well.
    expect(open()).toEqual([tip]);
  });
});

test('a piece of equipment fits on the screen after the device was rotated, too', async () => {
  await play();
  stage.size(750, 1624);
  const popup = TipEquips.getMe();
  popup.Open(item(300701));
  await until(() => popup.isOpen);
  const { uiView: lay } = popup;
  expect(lay!.scaleY).toBe(1);
  // Rotates the device while the popup is open. Its lower edge is `y` plus the scaled height,
  // which must now be within 600.
  stage.size(750, 600);
  expect(lay!.y + lay!.height * lay!.scaleY).toBeLessThan(600);
  // Its icon reaches above it.
  expect(lay!.y).toBeGreaterThan(30);
  // The stage is shared, and later tests expect its height to be 1334 again, such as the one that
  // measures the rules.
  stage.size(750, 1334);
});

test('a piece from the bag says how many are left, and closes when it is used up itself', async () => {
  const piece = 300102;
  const ann = await play({ goods: `${piece}_2` });
  const popup = TipEquips.getMe();
  // Two pieces of the same kind are in the bag, and the last of them is opened. The first `take`
  // leaves it there and only lowers the number; the second removes it, which closes the popup.
  popup.Open(
    [...GlobalData.data.GetBag.items.values()].findLast(({ dwBaseId }) => dwBaseId === piece)!,
    true,
  );
  await until(() => textsOn(popup.uiView!).includes('拥有：2个'));
  ann.world.run(() => take(ann, [[piece, 1]], 0));
  await until(() => textsOn(popup.uiView!).includes('拥有：1个'));
  ann.world.run(() => take(ann, [[piece, 1]], 0));
  await until(() => !popup.isOpen);
});

test('a refined gem in a piece of equipment has whole numbers', async () => {
  await play();
  const popup = TipEquips.getMe();
  popup.Open(item(300503, { gems: [{ gemonlyid: 1, gemitemid: 350102, ExpandLev: 1 }] }));
  await until(() => popup.isOpen);
  expect(textsOn(popup.uiView!.listGemAttr)).toContain('440');
});

test('rules grow with their text up to a height, and are scrolled from then on', async () => {
  await play();
  const panel = PanelIntro.getMe();
  // Shows that many lines and returns the heights of text area, background and panel, the panel's
  // `y`, and how far the text can be scrolled.
  const heights = async (lines: number) => {
    panel.showDescStr(Array(lines).fill('x').join('<br/>'));
    await until(() => panel.isOpen);
    wait(300);
    const { imgBg, pIntro, height, y } = panel.uiView!;
    return [pIntro.height, imgBg.height, height, y, pIntro.scrollBar.max];
  };
  // A line takes 30, so 5 lines need 150 and nothing is scrolled. The background is 78 higher than
  // the text area and the panel 118, which gives 228 and 268. The panel stays centred on a height
  // of 1334: 533 + 268 / 2 = 667.
  expect(await heights(5)).toEqual([150, 228, 268, 533, 0]);
  // 30 lines need 900, but the text area ends at 600 and the other 300 are scrolled. 308 + 718 / 2
  // is 667 again.
  expect(await heights(30)).toEqual([600, 678, 718, 308, 300]);
});

test('up to four ways to get an item are seen at once; without any it says so, or only that', async () => {
  await play();
  const tip = GetWayTip.getMe();
  // With a text to show instead, an item without ways gives only this message and no popup.
  tip.openID(300601, 'nowhere');
  expect([tip.isOpen, said()]).toEqual([false, expect.stringContaining('nowhere')]);
  tip.openID(480002);
  await until(() => tip.isOpen);
  const { listGetWay, labNone, backGround, height } = tip.uiView!;
  expect(listGetWay.array.length).toBeGreaterThan(4);
  // Four rows of 95 with three gaps of 10 between them make 410, however many ways the list has.
  expect(listGetWay.height).toBe(4 * 95 + 3 * 10);
  expect(backGround.height).toBe(height);
  // The popup is still open and shows another item, so the earlier ways must be gone from the
  // list.
  tip.openID(300601);
  expect([listGetWay.array, labNone.visible]).toEqual([[], true]);
  expect(() => tip.openID(999)).toThrow('999');
});

test('a way to get a reward closes the result that has shown it', async () => {
  await play({ level: 60 });
  const result = LayJieSuan.getMe();
  result.GoOpen(60, 60, 0, 0, thingsOf('480021_1'));
  await until(() => result.isOpen);
  GetWayTip.getMe().openID(480021);
  await tap('btnGo:2');
  await until(() => GlobalRef.m_DayInsMgr.isOpen);
  expect(result.isOpen).toBe(false);
});

/** Point shops by the action that opens them. */
const SHOPS = { 37: 1, 121: 3, 238: 4, 123: 5, 111: 6, 125: 8, 126: 9, 127: 11, 162: 12, 195: 14 };
/**
 * Two ways are looked up differently: 118 leads to goods of type 5, and 35 to the rows of type 2
 * in another table.
 */
const [MALL, DAILY, FOX, HIS] = [118, 5, 35, 2];

test('items name only ways that there are, and shops sell whatever leads there', () => {
  // One entry for each pair of item and way. Zeros, which stand for no way, are dropped.
  const ways = CmnTable.GetLBList('wuping_cp_utf8').flatMap(({ id, getWay }) =>
    StrUtils.GetNumArr(getWay)
      .filter(Boolean)
      .map((way) => ({ id, way })),
  );
  // Compared with an empty list instead of a number, so that a failure prints the pairs concerned.
  expect(ways.filter(({ way }) => !GetLB('tujing_cp').find(way))).toEqual([]);
  const wares = CmnTable.GetLBList('shangcheng_cp');
  const soldIn = (shop: number) =>
    wares.filter(({ ptTab }) => ptTab === shop).map(({ dwBaseId }) => dwBaseId);
  // The base ids that can be bought, by the way that leads to them.
  const sold = new Map([
    ...Object.entries(SHOPS).map(([way, shop]) => [Number(way), soldIn(shop)] as const),
    [MALL, wares.filter(({ type }) => type === DAILY).map(({ dwBaseId }) => dwBaseId)],
    [
      FOX,
      GetLB('shenmishop_cp')
        .where({ type: HIS })
        .flatMap(({ goodsInfo }) => pairsOf(goodsInfo).map(([id]) => id)),
    ],
  ]);
  // A way that isn't in `sold` leads to no shop, and falls back to a list with the item itself, so
  // it passes.
  expect(ways.filter(({ id, way }) => !(sold.get(way) ?? [id]).includes(id))).toEqual([]);
});

describe('equipment', () => {
  // Writes a piece as its grade, with an `s` for a soul piece: '6s' is a soul piece of grade 6.
  // The suit gets the same number, so pieces of one grade also share their suit.
  const worn = (...grades: (number | string)[]) =>
    grades.map((grade) => ({
      suitID: Number.parseInt(`${grade}`, 10),
      grade: Number.parseInt(`${grade}`, 10),
      isSoul: `${grade}`.endsWith('s'),
    }));

  // Each row has the pieces and the number expected for each of them. In 5, 5, 4, 6s, grade 5
  // leads with two pieces and the soul piece makes three; the 4 gets 0, and the soul piece counts
  // only its own suit, 1. In 6, 5, 4, 3 no grade leads, so each counts itself. Four soul pieces
  // count as a set of the lowest grade, here 3.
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

  test('changes only after answers that say so', async () => {
    const ann = await play({ level: 60, goods: '300401_1' });
    const piece = GlobalData.data.GetBag.getItemByBaseId(300401)!;
    // Sends an answer from the server that no request has asked for, so any code can be combined
    // with any content.
    const answer = (thecode: number, more: Partial<pbSuperWeaponOperateRet>) => {
      ann.send('3.180', { itemonlyid: piece.i64Id, thecode, ...more });
    };
    // The second answer, with code 5, must not change the level to 9. The wait is for the third,
    // which is sent last, so by then the second would have had its effect.
    answer(18, { optype: 0, itemintenlev: 4 });
    answer(5, { optype: 0, itemintenlev: 9 });
    answer(21, { optype: 1, itemnewbaseid: 300501 });
    await until(() => piece.equipInfo!.name === '凤鸣剑');
    expect([piece.swlev, piece.szTpl!.lev]).toEqual([4, 4]);
  });
});
