/** Shows every kind of icon cell, or those of all items: `cells.html?from=60` begins with the 61st. */

import { create, Image, Label, type Node, stage } from '#engine';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { CmnTable } from '#logic/tables/CmnTable';
import { TableParser } from '#logic/tables/TableParser';
import { IconGrid, type IconOptions } from '#render/icon/IconGrid';
import { load, startWorld } from './world';

/**
 * Awaits the world, the icon atlas and the packed tables in turn, adds a few hero rows, and only
 * then draws cells on one sheet of paper. With `from` in the address it draws up to forty items in
 * table order, otherwise a row for each kind. Both ways build their things with `itemOf` and put
 * them on the stage with `place`. The mark on the body is set after the drawing calls have
 * returned, so it never appears if a step before it throws.
 */
const query = new URLSearchParams(location.search);

await startWorld();
await load('res/atlas/ui/heroList.json', 'atlas');
new TableParser().parse(await load('template/sgTabs', 'bytes'));

// TEMP
import { loadTable } from '../tests/loadTable';

// The second column has the numbers 1016, 1005 and 1011, which `showKinds` adds to 410000 and
// 420000.
loadTable(
  'cards_cp',
  '英雄ID,英雄标识,超稀有,英雄名称,头像,品质,阵营,假阵营,职业,星级,武将资质',
  '100105,1001,0,青龙,head_1001,4,1,1,0,5,100',
  '100505,1005,0,炎姬,head_1005,3,2,2,0,5,93',
  '100704,1007,0,银狼,head_1007,2,3,3,0,4,90',
  '101106,1011,0,羽灵,head_1011,4,4,4,0,6,110',
  '101611,1016,1,悟空,head_1016,5,5,5,0,11,120',
  '101203,1012,0,石魁,head_1012,0,1,1,0,3,70',
  '101504,1015,0,红缨,head_1015,1,2,2,0,4,85',
);

const paper = stage.addChild(new Image('ui/baseImg/window.png'));
paper.sizeGrid = '56,56,56,56';
paper.size(750, 1334);
// The presence of `from` decides, not its value: an empty `from=` counts as 0 and begins with the
// first item.
if (query.has('from')) showItems(Number(query.get('from')));
else showKinds();
document.body.dataset.ready = 'true';

function showItems(from: number) {
  // Near the end of the table the slice is shorter, and beyond it the page stays empty.
  const items = CmnTable.GetLBList('wuping_cp_utf8').slice(from, from + 40);
  items.forEach(({ id, name }, at) => {
    const x = 30 + (at % 5) * 140;
    const y = 30 + Math.floor(at / 5) * 158;
    // Four amounts over five columns, so a column doesn't repeat one amount all the way down. Item
    // 7 stands in the second row at x = 310, y = 188, with 12800.
    place(create(IconGrid, itemOf(id, [1, 25, 300, 12800][at % 4])), x, y);
    write(name, x, y + 122);
  });
}

/** A row for each kind: large, middle, small, and in other styles. */
function showKinds() {
  const kinds: [id: number, count: number, more?: object, options?: IconOptions][] = [
    [600001, 123456],
    [400011, 3],
    [300501, 1, { swlev: 12, gems: [{ gemitemid: 350005 }] }],
    [350004, 8, { ExpandLev: 3 }],
    [410000 + 1016, 1],
    [410000 + 1005, 2],
    [420000 + 1016, 35, {}, { circleBg: true }],
    [420000 + 1011, 1280, {}, { circleBg: true }],
    [440002, 6],
    [450001, 12, {}, { trueYuanBG: true }],
  ];
  kinds.forEach(([id, count, more, options], row) => {
    // Makes a new object for each cell of the row, so that no two cells share one. Rows without
    // `more` stay as `itemOf` made them.
    const item = () => Object.assign(itemOf(id, count), more);
    const y = 24 + row * 129;
    place(create(IconGrid, item()), 30, y);
    place(create(IconGrid, item(), 106, 106), 174, y);
    place(create(IconGrid, item(), 80, 80), 300, y);
    place(create(IconGrid, item(), 52, 52), 400, y);
    // The row's own options come last, so they would win over `noGem`.
    place(create(IconGrid, item(), 124, 120, '', { noGem: true, ...options }), 470, y);
    const cost = place(create(IconGrid, item(), 106, 106), 614, y);
    cost.setCostNum(12, 40);
  });
}

function itemOf(id: number, count = 1) {
  return ItemUtils.GetItemData(new EntityItem(id, count));
}

function write(text: string, x: number, y: number) {
  const label = place(new Label(text), x, y);
  label.fontSize = 18;
  label.color = '#5c3b38';
  label.align = 'center';
  label.width = 124;
}

/**
 * Hands the node back with its own type, so that callers can go on setting it, as `write` and the
 * cost cell do.
 */
function place<N extends Node>(node: N, x: number, y: number): N {
  return stage.addChild(node).pos(x, y);
}
