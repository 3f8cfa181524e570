/*
 * Checks icon cells by the names of what they draw and by what a tap on them reports. A few table
 * rows loaded at module level define the items, `itemOf` turns an id and a count into item data,
 * and `visibleContent` flattens the finished cell into a list of names, so that visibility and
 * drawing order are compared in one go. The tap tests register a substitute tip class that writes
 * to the shared `heard` array, which has to be emptied before each measurement.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import {
  Box,
  classes,
  click,
  create,
  handler,
  Image,
  Label,
  loader,
  type Node,
  Pointer,
  stage,
} from '#engine';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { loadTable } from '../../../tests/loadTable';
import { IconGrid } from './IconGrid';

/**
 * Column order for the rows below. Each row needs all eleven fields, so empty ones keep their
 * commas.
 */
const ITEMS =
  '物品编号,类型,物品图标,道具品质,卡片id,阵营,假阵营,是否碎片道具,上架信息,宝石ID,显示品质特效';
const SWORD = 501;
const FRAGMENT = 502;
const CARD = 503;
const CUBE = 504;
const GEM = 505;

loadTable(
  'wuping_cp_utf8',
  ITEMS,
  `${SWORD},1,icon_sword,3,,-1,-1,,1_1_1_24,,`,
  `${FRAGMENT},19,head_7,4,0,-1,2,1,,,`,
  `${CARD},7,head_7,4,111,-1,-1,,,,`,
  `${CUBE},30,icon_cube,2,,,,,,,`,
  `${GEM},23,icon_gem,1,,-1,-1,,,${GEM},`,
);
// Hero 111 has 7 stars, drawn as ((7 - 1) % 5) + 1 = 2, and aptitude 120 for SSS. Hero 112 has 16
// stars, drawn as 1, and aptitude 84 for B.
loadTable(
  'cards_cp',
  '英雄ID,星级,头像,阵营,超稀有,武将资质',
  '111,7,head_7.png,1,1,120',
  '112,16,head_7.png,1,0,84',
);
loadTable('String_cp', '序号,内容', '101841,级');
// Ties the fragment to hero 112, whose star and B rating are therefore expected on the fragment's
// cell.
loadTable('suipian_cp', '碎片ID,获得道具', `${FRAGMENT},112_1`);
loadTable('gemattr_cp', '宝石ID,宝石等级,宝石图标', `${GEM},4,icon_gem`);

const itemOf = (id: number, count = 1) => ItemUtils.GetItemData(new EntityItem(id, count));

/** Visible pictures and texts of a cell, from bottom to top. */
function visibleContent(node: Node): string[] {
  // A hidden node also drops its children, even those that are visible themselves.
  if (!node.visible) return [];
  const own = node instanceof Image ? node.skin : node instanceof Label ? node.text : '';
  // Without a slash, `lastIndexOf` gives -1 and the slice starts at 0, so texts such as "x30" stay
  // whole.
  const name = own.slice(own.lastIndexOf('/') + 1).replace('.png', '');
  return [name, ...node.children.flatMap(visibleContent)].filter(Boolean);
}

beforeEach(() => {
  stage.removeChildren();
  vi.spyOn(loader, 'load').mockImplementation(() => {});
});

describe('a cell', () => {
  test('shows the marks of each kind of item', () => {
    const sword = Object.assign(itemOf(SWORD), { swlev: 8, gems: [{ gemitemid: GEM }] });
    const looks = [sword, itemOf(FRAGMENT, 30), itemOf(CARD), itemOf(GEM, 2)];
    expect(looks.map((item) => visibleContent(create(IconGrid, item)).join(' '))).toEqual([
      'icon4 icon_sword img_baoshidi icon_gem img_yi +8',
      'tujianhongse head_7 img_star3 di_pinzhi B zhenying1 img_suipian x30',
      'tujianhongse head_7 img_star1_2 img_star1_2 di_pinzhi SSS heXin zhenying4',
      'icon2 icon_gem 4级 x2',
    ]);
  });

  test('shows nothing of the previous record', () => {
    const cell = create(IconGrid, itemOf(FRAGMENT, 30), 106, 106);
    const sword = itemOf(SWORD);
    // The fragment's cell outgrows the requested 106 px, so reuse for a sword has to restore the
    // size as well as the pictures.
    expect([cell.width, cell.height]).toEqual([116, 116]);
    cell.info = sword;
    expect([cell.width, cell.height]).toEqual([106, 106]);
    expect(visibleContent(cell)).toEqual(visibleContent(create(IconGrid, sword, 106, 106)));
    cell.info = undefined;
    expect(visibleContent(cell)).toEqual([]);
  });

  test('hides and changes parts according to its options', () => {
    const look = (id: number, options: object) =>
      visibleContent(create(IconGrid, itemOf(id, 9), 124, 120, '', options)).join(' ');
    // Without `showMark: false` the sword would also have `img_yi`; in the next case `speCnt`
    // suppresses the x9.
    expect(look(SWORD, { blockQBg: true, showMark: false })).toBe('icon1 icon_sword x9');
    expect(look(SWORD, { trueYuanBG: true, speCnt: true })).toBe('rwicon4 icon_sword img_yi');
    expect(look(FRAGMENT, { hideBg: true, circleBg: true })).toMatch(/^yhead_7 /);
  });

  test('hides most marks if it is small', () => {
    const cell = IconGrid.getItemGridL(FRAGMENT, 30);
    // 52 of 124 px is a scale of about 0.42, below the 0.5 at which `Marks` drops fine marks such
    // as the rating. Camp and count aren't fine and remain.
    expect(cell.width).toBe(52);
    expect(visibleContent(cell)).toEqual([
      'tujianhongse',
      'head_7',
      'zhenying1',
      'img_suipian',
      'x30',
    ]);
  });

  test('is grey once its item has expired', () => {
    const cell = create(IconGrid, Object.assign(itemOf(SWORD), { endtime: 1 }));
    expect(cell.gray).toBe(true);
    cell.info = itemOf(SWORD);
    expect(cell.gray).toBe(false);
  });
});

describe('a tap', () => {
  const heard: string[] = [];
  classes.set(
    'SItemTips',
    class {
      static showTips = (item: EntityItem) => heard.push(`tip ${item.dwBaseId}`);
      static showYZTips = ({ yzwupinInfo }: any) => heard.push(`cube ${yzwupinInfo.id}`);
    },
  );

  test("opens the item's tip and stops there, unless the cell is configured otherwise", () => {
    const cell = stage.addChild(create(IconGrid, itemOf(SWORD)));
    // Hears only clicks that the cell lets through, so a missing "behind" proves that the cell
    // stopped the click.
    stage.on('click', heard, () => heard.push('behind'));
    const tap = () => {
      heard.length = 0;
      click(cell);
      return heard.join();
    };
    expect(tap()).toBe('tip 501');
    cell.info = itemOf(CUBE);
    expect(tap()).toBe('cube 504');
    cell.clickEnable = false;
    expect(tap()).toBe('behind');
    cell.setClickFunciton(handler(heard, () => heard.push('own')));
    expect(tap()).toBe('own,behind');
    cell.canOperate = false;
    expect(tap()).toBe('');
  });

  test('opens the tip at once after a window has closed, also where the item is sold', () => {
    const ware = stage.addChild(Object.assign(new Box(), { isFree: false }));
    ware.addChild(create(IconGrid, itemOf(SWORD)));
    const cover = stage.addChild(Object.assign(new Box(), { name: 'cover' }).size(500, 500));
    const pointer = new Pointer(stage.size(500, 500));
    heard.length = 0;
    // The first tap lands on the cover, which is then removed. The second, 400 ms later, reaches
    // the cell beneath and must already count.
    for (const time of [1000, 1400]) {
      pointer.down(50, 50, time);
      pointer.up();
      cover.removeSelf();
    }
    expect(heard.at(-1)).toBe('tip 501');
  });

  test('on any part of the cell targets the cell itself', () => {
    const cell = stage.addChild(create(IconGrid, itemOf(FRAGMENT, 30)));
    cell.name = 'cell';
    const pointer = new Pointer(stage);
    stage.size(500, 500);
    cell.on('press', heard, ({ target }) => heard.push(target.name));
    heard.length = 0;
    // If a picture or text inside the cell caught the press, its own name would be recorded
    // instead of "cell".
    for (const at of [10, 60, 105]) pointer.down(at, at);
    expect(heard).toEqual(['cell', 'cell', 'cell']);
  });
});
