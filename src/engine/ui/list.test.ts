/*
 * Tests `List` on a real stage, with a clock that moves only when a test calls `frame` or `wait`.
 * Setting the array creates and places cells at once, but their entries are displayed at the end
 * of the frame, so most tests run a frame before they look at contents. The shared list is 100 by
 * 200 with cells of 100 by 50: four lines are in sight and a fifth cell is spare, which the
 * expected numbers build on. `seen` turns the cells into strings of position and entry, while taps
 * and swipes go through `click` or a `Pointer`.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { mainTimer } from '../core/clock';
import { onError } from '../core/errors';
import { handler } from '../core/handler';
import { Tween } from '../core/tween';
import { Pointer } from '../input/pointer';
import { click } from '../input/pointerInput';
import { Node } from '../node/node';
import { Stage } from '../node/stage';
import { Box } from './box';
import { cascade } from './cascade';
import { List } from './list';
import { Panel } from './panel';

/**
 * An entry that makes `Cell` throw, to reach the list's error handling.
 */
const UNKNOWN = -1;

class Cell extends Box {
  static made = 0;
  shown: unknown;

  /**
   * The list measures its first cell to lay out all others, so the size is set here. The child has
   * the name that the list looks for when it marks the selection.
   */
  created() {
    Cell.made++;
    this.size(100, 50);
    const mark = this.addChild(new Node());
    mark.name = 'selectBox';
  }

  protected override showData(data: unknown) {
    if (data === UNKNOWN) throw new Error('unknown');
    this.shown = data;
  }
}

let stage: Stage;
let list: List;

beforeEach(() => {
  // Only `performance` is faked, so `frame` has to advance both this clock and `mainTimer`.
  vi.useFakeTimers({ toFake: ['performance'] });
  Cell.made = 0;
  stage = new Stage();
  stage.size(1000, 1000);
  list = stage.addChild(new List());
  list.itemRender = Cell;
  list.size(100, 200);
});

const numbers = (count: number) => Array.from({ length: count }, (_, i) => i);
const frame = () => {
  vi.advanceTimersByTime(16);
  mainTimer.advance(16);
  mainTimer.endFrame();
};
/**
 * Rounds up to whole frames: 200 ms take 13 frames, or 208 ms.
 */
const wait = (ms: number) => {
  for (let left = ms; left > 0; left -= 16) frame();
};

/** The visible cells from the top: position and displayed entry. */
function seen(): string[] {
  // Cells are placed within the content, which moves when scrolling; the sum is the position in
  // the viewport.
  const yOf = (cell: Node) => cell.y + list.content.y;
  return [...(list.cells as Cell[])]
    .filter((cell) => cell.visible && yOf(cell) > -50 && yOf(cell) < 200)
    .sort((a, b) => yOf(a) - yOf(b))
    .map((cell) => `${yOf(cell)}:${cell.shown}`);
}

describe('cells', () => {
  test('cover the viewport and one more line, and exist as soon as the data is set', () => {
    list.array = numbers(1000);
    // Four lines in sight and one more, with one cell per line.
    expect(list.cells.length).toBe(5);
    frame();
    expect(seen()).toEqual(['0:0', '50:1', '100:2', '150:3']);
  });

  test('are reused while scrolling; only those that become visible are updated', () => {
    const drawn: number[] = [];
    list.renderHandler = handler(drawn, (_cell: Cell, index: number) => drawn.push(index));
    list.array = numbers(1000);
    frame();
    drawn.length = 0;
    // 120 / 50 starts the list at entry 2. The two cells that left at the top move to the end for
    // entries 5 and 6; the other three aren't drawn again.
    list.scrollBar.value = 120;
    expect(drawn).toEqual([5, 6]);
    expect(seen()).toEqual(['-20:2', '30:3', '80:4', '130:5', '180:6']);
    list.scrollTo(900);
    expect(seen()).toEqual(['0:900', '50:901', '100:902', '150:903']);
    list.scrollBar.value -= 60;
    expect(drawn.slice(-2)).toEqual([898, 899]);
    expect(seen()).toEqual(['-40:898', '10:899', '60:900', '110:901', '160:902']);
    expect(Cell.made).toBe(5);
  });

  test('adapt to a new size, and are hidden if there is no data for them', () => {
    list.array = numbers(3);
    expect(list.cells.length).toBe(3);
    list.array = numbers(30);
    list.height = 400;
    expect(list.cells.length).toBe(9);
    expect(list.scrollBar.max).toBe(30 * 50 - 400);
    list.scrollTo(20);
    // The nine cells stay, but those without an entry are hidden.
    list.array = numbers(2);
    frame();
    expect(list.scrollBar.value).toBe(0);
    expect(seen()).toEqual(['0:0', '50:1']);
  });

  test('that cannot show their entry are hidden, and reported', () => {
    const report = vi.fn();
    onError(report);
    list.array = [0, UNKNOWN, 2];
    frame();
    // The failed cell leaves its place at 50 empty; the next one doesn't move up.
    expect(seen()).toEqual(['0:0', '100:2']);
    expect(report).toHaveBeenCalledOnce();
  });

  test('are arranged in columns, or scroll horizontally in a single row', () => {
    // Exactly three columns: 3 * 100 + 2 * 10. Four lines are at least partly in sight, which
    // makes (4 + 1) * 3 = 15 cells.
    list.width = 320;
    list.spaceX = list.spaceY = 10;
    list.array = numbers(30);
    expect(list.cells.length).toBe(15);
    expect(list.cells.slice(2, 4).map((cell) => [cell.x, cell.y])).toEqual([
      [220, 0],
      [0, 60],
    ]);
    list.repeatY = 1;
    expect(list.cells.slice(2, 4).map((cell) => [cell.x, cell.y])).toEqual([
      [220, 0],
      [330, 0],
    ]);
    // There is no gap after the last cell, hence the -10.
    expect(list.scrollBar.max).toBe(30 * 110 - 10 - 320);
  });

  test('keep their place if a scrolled list gets a different number of columns', () => {
    list.array = numbers(100);
    list.scrollTo(10);
    list.width = 220;
    frame();
    expect([list.getCell<Cell>(20)!.shown, list.getCell(20)!.y]).toEqual([20, 500]);
    expect(seen()).toHaveLength(8);
  });

  test('determine the size of a list without one', () => {
    // Without a set size the list measures itself: 3 * 50 + 2 * 10 = 170, and two rows give 110.
    list.size(Number.NaN, Number.NaN);
    list.spaceY = 10;
    list.array = numbers(3);
    expect([list.width, list.height]).toEqual([100, 170]);
    list.repeatY = 2;
    expect(list.height).toBe(110);
  });
});

test('cells created in advance display their entries, before and after these are set, and are limited to the viewport', () => {
  // Running the generator to its end creates one cell per step. The reversed numbers show later
  // that the cells were reused and given new entries.
  for (const _ of list.makeAhead(numbers(1000).reverse()));
  const { made } = Cell;
  expect(made).toBeLessThan(10);
  expect((list.cells as Cell[]).map(({ shown }) => shown).slice(0, 3)).toEqual([999, 998, 997]);
  list.array = numbers(1000);
  frame();
  expect(Cell.made).toBe(made);
  expect(seen()).toEqual(['0:0', '50:1', '100:2', '150:3']);
  list.array = numbers(2);
  frame();
  expect(seen()).toEqual(['0:0', '50:1']);
});

describe('what features do with cells', () => {
  test("a refresh doesn't disturb running tweens, and resets other cells", () => {
    list.array = numbers(10);
    frame();
    const [moving, resting] = list.cells as [Node, Node];
    Tween.to(moving, { x: 80 }, 100);
    // Displaced without a tween, so the refresh has to put it back, unlike the moving cell.
    resting.pos(300, 300).alpha = 0;
    frame();
    const x = moving.x;
    expect(x).toBeGreaterThan(0);
    list.refresh();
    expect(moving.x).toBe(x);
    expect([resting.x, resting.y, resting.alpha]).toEqual([0, 50, 1]);
  });

  test('a cell that leaves the viewport is reset', () => {
    list.array = numbers(100);
    const cell = list.cells[0]!;
    cell.scale(2).alpha = 0;
    Tween.to(cell, { y: 1000 }, 500);
    // Entry 0 leaves the viewport and its cell is reused for entry 5, at 5 * 50 = 250. If its
    // tween weren't cleared, the next frame would move it away again.
    list.scrollBar.value = 60;
    frame();
    expect([cell.y, cell.alpha, cell.scaleX]).toEqual([250, 1, 1]);
  });

  test('the opening animation ends with each cell in its place, even if data arrives meanwhile', () => {
    list.array = numbers(10);
    cascade(list, { time: 100, gap: 50 });
    expect(list.cells.map((cell) => cell.alpha)).toEqual([0, 0, 0, 0, 0]);
    const takingTaps = () => list.cells.map(({ mouseEnabled }) => Number(mouseEnabled)).join('');
    expect(takingTaps()).toBe('10000');
    // Cells start 50 ms apart: after 64 ms the first two have begun, while the fourth waits until
    // 150 ms.
    wait(64);
    expect(list.cells[0]!.alpha).toBeGreaterThan(0);
    expect(list.cells[3]!.alpha).toBe(0);
    expect(takingTaps()).toBe('11000');
    // New data resets cells that aren't moving, so a cell still waiting for its turn must count as
    // moving, or it would appear too early.
    list.array = numbers(10);
    expect(list.cells[3]!.alpha).toBe(0);
    click(list.cells[1]!);
    wait(320);
    expect(seen()).toEqual(['0:0', '50:1', '100:2', '150:3']);
    expect(list.cells.every((cell) => cell.alpha === 1)).toBe(true);
    expect(takingTaps()).toBe('11111');
  });
});

describe('selection', () => {
  const marks = () =>
    list.cells.map((cell) => Number(cell.getChildByName('selectBox')!.visible)).join('');

  test('is reported only when it changes, and marked on the cell of the entry', () => {
    const told: number[] = [];
    list.selectHandler = handler(told, (index: number) => told.push(index));
    list.array = numbers(100);
    frame();
    click(list.cells[2]!);
    click(list.cells[2]!);
    // Selecting the same index again, by tap or by assignment, reports nothing.
    list.selectedIndex = 2;
    expect([told, marks(), list.selectedItem]).toEqual([[2], '00100', 2]);
    // The list now starts at entry 1, so entry 2 is in the second cell.
    list.scrollBar.value = 50;
    expect(marks()).toBe('01000');
    list.scrollTo(50);
    expect(marks()).toBe('00000');
    // A selection beyond the end moves to the last entry, here 1, and to -1 when the list is
    // empty.
    list.array = numbers(2);
    list.array = null;
    expect(told).toEqual([2, 1, -1]);
    expect(list.selectedItem).toBe(undefined);
  });

  test("isn't changed by a swipe", () => {
    const pointer = new Pointer(stage);
    list.array = numbers(100);
    frame();
    pointer.down(50, 180);
    // The last point is repeated, so the finger rests before it lifts. The list ends up scrolled
    // by exactly 180 - 100 = 80.
    for (const y of [160, 130, 100, 100]) {
      frame();
      pointer.move(50, y);
    }
    pointer.up();
    expect([list.selectedIndex, list.scrollBar.value]).toEqual([-1, 80]);
  });

  test("isn't changed by the tap that stops a scrolling list", () => {
    const pointer = new Pointer(stage);
    list.array = numbers(100);
    frame();
    pointer.down(50, 180);
    for (const y of [150, 100, 50]) {
      frame();
      pointer.move(50, y);
    }
    // Lifted while still moving, so the list rolls on until the next press catches it.
    pointer.up();
    const left = list.scrollBar.value;
    wait(64);
    pointer.down(50, 100);
    const caught = list.scrollBar.value;
    expect(caught).toBeGreaterThan(left + 50);
    wait(64);
    pointer.up();
    expect([list.scrollBar.value, list.selectedIndex]).toEqual([caught, -1]);
    // With the list at rest, the same tap selects. If it was caught at 250, the entry is (250 +
    // 100) / 50 = 7.
    pointer.down(50, 100);
    pointer.up();
    expect(list.selectedIndex).toBe(Math.floor((caught + 100) / 50));
  });
});

test('a list fades out while there is more below', () => {
  const fade = () => (list.clip as { fade: number } | undefined)?.fade;
  list.array = numbers(10);
  expect(fade()).toBe(40);
  // Ten entries leave 300 to scroll. The fade is as high as what remains below, up to 40; four
  // entries fit exactly and need no clip.
  list.vScrollBar.value = 290;
  expect(fade()).toBe(10);
  list.vScrollBar.value = 300;
  expect(fade()).toBe(0);
  list.array = numbers(4);
  expect(fade()).toBeUndefined();
});

test('taps between and below the cells reach what is behind, if `mouseThrough` is set', () => {
  const hits: Node[] = [];
  stage.on('click', hits, ({ hit }) => hits.push(hit));
  list.spaceY = 10;
  list.array = numbers(3);
  frame();
  const pointer = new Pointer(stage);
  const tapGap = () => {
    // With the gap of 10, the first cell ends at 50 and the second starts at 60, so 55 is between
    // them.
    pointer.down(50, 55);
    pointer.up();
  };
  tapGap();
  list.mouseThrough = true;
  tapGap();
  expect(hits.map((hit) => stage === hit)).toEqual([false, true]);
  click(list.cells[1]!);
  expect(list.selectedIndex).toBe(1);
});

describe('nested scroll areas', () => {
  function swipe(pointer: Pointer, dx: number, dy: number) {
    pointer.down(50, 100);
    pointer.move(50 + dx / 2, 100 + dy / 2);
    pointer.move(50 + dx, 100 + dy);
    wait(200);
    pointer.up();
  }

  test('the inner one scrolls as far as it can, then the outer one', () => {
    const panel = stage.addChild(new Panel());
    panel.size(400, 400);
    panel.addChild(new Box()).size(400, 1000);
    panel.addChild(list);
    // The list can scroll by 250 - 200 = 50, the panel by 1000 - 400 = 600.
    list.array = numbers(5);
    const pointer = new Pointer(stage);
    const state = () => [list.scrollBar.value, panel.scrollBar.value];
    frame();
    swipe(pointer, 0, -200);
    wait(500);
    // The remaining 150 of this swipe aren't passed on to the panel; only a new swipe, begun with
    // the list at its end, scrolls it.
    expect(state()).toEqual([50, 0]);
    swipe(pointer, 0, -80);
    expect(state()).toEqual([50, 80]);
    // Neither area scrolls horizontally, so nothing changes.
    swipe(pointer, -80, 0);
    expect(state()).toEqual([50, 80]);
  });
});
