/*
 * Checks the cells in which a player picks how many of each item to take, with buttons or with a
 * slider. The cells share one `chooser`, registered under the class names of two popups: it holds
 * the total picked, and a change of that total refreshes the buttons of all cells. Presses go
 * through a real `Pointer` and a clock moved by hand, so that positions and durations count as
 * they would for a finger.
 */
import { beforeEach, expect, test } from 'vitest';
import { MDownBtn } from '#customUI/MDownBtn';
import { Box, classes, HSlider, Label, mainTimer, Pointer, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { cellOf } from '../../../../tests/cellOf';
import { loadTable } from '../../../../tests/loadTable';
import type { PickCell } from './PickCell';
import { SelectNumGrid } from './SelectNumGrid';
import { SelectNumGrid2 } from './SelectNumGrid2';

/** The first item has a daily limit of three, the others have none. */
const LIMITED = 500;
const items = Array.from({ length: 12 }, (_, at) => LIMITED + at);
loadTable(
  'wuping_cp_utf8',
  '物品编号,自选可获得上限',
  `${LIMITED},3`,
  ...items.slice(1).map((id) => `${id},0`),
);
loadTable(
  'String_cp',
  '序号,内容',
  '101665,，',
  '101688,最多',
  '100879,种',
  '200910,限购：',
  '100417,凭证',
);

let cells: PickCell[];
let toasts: string[];
/** Stands in for the popup that contains the cells; 15 items can be picked. */
const chooser = {
  used: 0,
  get Used() {
    return this.used;
  },
  // What one cell picks reduces what is left for the others, so every cell updates its buttons.
  set Used(used: number) {
    this.used = used;
    for (const cell of cells) cell.refreshBtn();
  },
  get Max() {
    return 15 - this.used;
  },
  OriMax: () => 15,
  // The entries picked with a count above zero; a cell set back to zero drops out and no longer
  // counts as a kind.
  get HasSel() {
    return cells.flatMap(({ SelectItem }) => (SelectItem?.itemcount ? [SelectItem.itemid] : []));
  },
};
const popup = { getMe: () => chooser };
Object.assign(GlobalRef, { s_SomeMgr: { limitItem: new Map() } });
classes.set('TipChooseBox', popup as never);
classes.set('TipZiXuanBox', popup as never);
classes.set('TipMsg', { message: (text: string) => toasts.push(text) } as never);

beforeEach(() => {
  stage.removeChildren();
  cells = [];
  toasts = [];
  chooser.used = 0;
});

const choiceOf = (index: number) => ({
  item: ItemUtils.GetItemData(new EntityItem(items[index])),
  index,
  isLimit: index === 0,
});

function numberCell(index: number) {
  const [num, red, add] = [new Label(), new MDownBtn().size(60, 60), new MDownBtn().size(60, 60)];
  // The pointer finds a button by its position, so the two must not overlap: each is 60 px wide,
  // and rows are 80 px apart.
  add.x = 100;
  const cell = cellOf(SelectNumGrid, { item: new Box(), num, red, add }).pos(0, index * 80);
  cells.push(cell);
  cell.dataSource = choiceOf(index);
  return { cell, num, red, add };
}

const pointer = new Pointer(stage);
function press(button: MDownBtn, ms = 100) {
  const { x, y } = button.localToGlobal({ x: 30, y: 30 });
  pointer.down(x, y);
  // Time passes in steps of 50 ms, so that a repeating timer can fire several times during one
  // hold.
  for (let at = 0; at < ms; at += 50) mainTimer.advance(50);
  pointer.up();
  mainTimer.advance(500);
}

test('a tap picks one, a short hold none, a long hold several', () => {
  const { num, add, red } = numberCell(1);
  expect([num.text, red.disabled, add.disabled]).toEqual(['0', true, false]);
  press(add);
  expect(num.text).toBe('1');
  press(add, 700);
  expect(num.text).toBe('1');
  // The long hold adds three to the one picked before, which makes 4.
  press(add, 1250);
  expect([num.text, chooser.Used]).toEqual(['4', 4]);
  press(red);
  expect([num.text, chooser.Used, red.disabled]).toEqual(['3', 3, false]);
});

test("picking stops at an item's limit, and at ten different items", () => {
  const limited = numberCell(0);
  for (let i = 0; i < 5; i++) press(limited.add);
  expect([limited.num.text, limited.add.disabled]).toEqual(['3', true]);
  const others = items.slice(1).map((_, at) => numberCell(at + 1));
  // The limited item is the first kind, so nine of these eleven fit into the ten, and the last two
  // cause a message each. The total is 3 + 9 = 12.
  for (const { add } of others) press(add);
  expect(toasts).toEqual(['最多10种', '最多10种']);
  expect(chooser.Used).toBe(12);
  // The limit is on kinds, not on amounts: an item already picked can still be raised.
  press(others[0]!.add);
  expect(others[0]!.num.text).toBe('2');
});

test('a slider is limited to what is left; new data returns what was picked', () => {
  const slide = () => {
    const slider = new HSlider().size(300, 40);
    const parts = { item: new Box(), sliPully: slider, btnDecrease: new Box(), btnAdd: new Box() };
    const cell = cellOf(SelectNumGrid2, parts);
    cells.push(cell);
    cell.dataSource = choiceOf(cells.length);
    return { cell, slider };
  };
  const [first, second] = [slide(), slide()];
  first.slider.value = 9;
  second.slider.value = 7;
  // After 9 of 15 only 6 are left. The 7 is refused as a whole and the slider returns to 0; it
  // isn't cut to 6.
  expect([second.slider.value, chooser.Used]).toEqual([0, 9]);
  second.slider.value = 6;
  first.slider.value = 2;
  // `itemid` is the index of the choice here, not the id of the item, which would be 501.
  expect([first.cell.SelectItem, chooser.Used]).toEqual([{ itemid: 1, itemcount: 2 }, 8]);
  // The cell gives back its 2 before it shows the new choice: 8 - 2 = 6.
  first.cell.dataSource = choiceOf(5);
  expect([first.slider.value, chooser.Used]).toEqual([0, 6]);
});
