/*
 * Tests boxes, panels, buttons, groups and sliders through their public properties and simulated
 * input. Each test starts with a fresh stage, pointer and `told` list. Callbacks append to that
 * list, so comparing it checks the number and order of the reports as well as their values.
 * Controls that are operated by the pointer are added to the stage; many others are tested on
 * their own.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { create } from '../core/create';
import { handler } from '../core/handler';
import { Pointer } from '../input/pointer';
import { click } from '../input/pointerInput';
import { Node } from '../node/node';
import { Stage } from '../node/stage';
import { Box } from './box';
import { Button, ButtonState } from './button';
import { CheckBox } from './checkBox';
import { HSlider } from './hslider';
import { HBox, VBox } from './lineBox';
import { Panel } from './panel';
import { RadioGroup, Tab } from './tab';
import { ViewStack } from './viewStack';

let stage: Stage;
let pointer: Pointer;
let told: unknown[];

beforeEach(() => {
  stage = new Stage();
  stage.size(1000, 1000);
  pointer = new Pointer(stage);
  told = [];
});

/**
 * Shared by all tests: it looks up `told` when called, and so writes to the list of the current
 * test.
 */
const tell = handler([], (value: unknown) => told.push(value));

/**
 * Returns the node, so that it can be named and added in one expression.
 */
function named<T extends Node>(name: string, node: T): T {
  node.name = name;
  return node;
}

describe('boxes', () => {
  test('data goes to the children by name: objects set properties, other values are displayed', () => {
    const box = new Box();
    const icon = box.addChild(named('icon', new Node()));
    const buy = box.addChild(named('buy', new Button()));
    const inner = box.addChild(named('inner', new Box()));
    // A Map is no plain object, so it must arrive whole as the `dataSource` of `inner` instead of
    // being spread over properties.
    const entity = new Map();
    box.dataSource = { icon: { x: 5, strange: 1 }, buy: 'Buy', inner: entity, missing: 1 };
    expect([icon.x, 'strange' in icon, buy.label]).toEqual([5, false, 'Buy']);
    expect(inner.dataSource).toBe(entity);
    // Works only because `clickHandler` is declared with an initial undefined; otherwise the
    // property would be unknown and skipped.
    const hire = handler(null, () => {});
    box.dataSource = { buy: { clickHandler: hire } };
    expect(buy.clickHandler).toBe(hire);
  });

  test('line boxes close the gap of hidden children and follow the sizes of the others', () => {
    const column = new VBox();
    const row = column.addChild(new HBox());
    const below = column.addChild(new Node().size(10, 10));
    const [a, b, c] = [40, 20, 30].map((size) => row.addChild(new Node().size(size, size)));
    row.space = 10;
    row.align = 'middle';
    column.space = 5;
    // b starts at 40 + 10 and c at 50 + 20 + 10. The row is 40 high, which centres b at 10 and
    // puts `below` at 40 + 5.
    expect([b.x, b.y, c.x, below.y]).toEqual([50, 10, 80, 45]);
    a.visible = false;
    // Without a, the row is 20 + 10 + 30 wide and 30 high.
    expect([b.x, b.y, row.width, below.y]).toEqual([0, 5, 60, 35]);
    c.anchorX = 0.5;
    c.scaleX = -2;
    b.width = 30;
    // Mirrored and doubled, c still takes up 60, from 40 to 100, and its centred anchor lies at
    // 70.
    expect([c.x, row.width]).toEqual([70, 100]);
  });

  test('the scroll range of a panel includes children added later', () => {
    const panel = stage.addChild(new Panel());
    panel.size(100, 100);
    const child = panel.addChild(named('child', new Node().size(50, 300)));
    expect(panel.scrollBar.max).toBe(200);
    expect(panel.getChildByName('child')).toBe(child);
    // Beyond the range of 300 - 100, so the panel stops at 200.
    panel.scrollTo(0, 500);
    expect(child.localToGlobal({ x: 0, y: 0 }).y).toBe(-200);
    child.height = 150;
    // The shorter child leaves a range of 50, and the scroll position is pulled back to it.
    expect([panel.scrollBar.max, panel.scrollBar.value]).toEqual([50, 50]);
    panel.removeChildren();
    expect([panel.scrollBar.max, panel.children]).toEqual([0, []]);
    panel.addChild(child);
    panel.destroyChildren();
    panel.addChild(new Node().size(50, 300));
    expect([child.destroyed, panel.scrollBar.max]).toEqual([true, 200]);
  });
});

test('a panel scrolls horizontally, whatever the order of its properties', () => {
  const panel = new Panel();
  panel.size(100, 100);
  panel.addChild(new Node().size(300, 50));
  // Set last on purpose: the range of 300 - 100 must be right although size and content came
  // first.
  panel.hScrollBarSkin = '';
  expect(panel.hScrollBar.max).toBe(200);
});

describe('buttons', () => {
  function add<T extends Button>(button: T, x = 0): T {
    button.clickHandler = handler(told, () => told.push('click'));
    // Covers the point (10, 10), which the pointer tests press, as long as x is 0.
    button.size(100, 50).pos(x, 0);
    return stage.addChild(button);
  }

  test('the state follows the pointer; selected buttons stay down', () => {
    const button = add(new Button());
    const { up, over, down } = ButtonState;
    const states: number[] = [];
    const note = () => states.push(button.state);
    pointer.move(10, 10);
    note();
    pointer.down(10, 10);
    note();
    pointer.up();
    note();
    pointer.leave();
    note();
    button.selected = true;
    // A full press, release and leave, none of which may lift the selected button. The click
    // doesn't deselect it either, as `toggle` is off.
    pointer.down(10, 10);
    pointer.up();
    pointer.leave();
    note();
    expect(states).toEqual([over, down, over, up, down]);
  });

  test("disabled buttons can't be clicked, not even by code, and keep their own `mouseEnabled`", () => {
    const button = add(new Button());
    button.disabled = true;
    pointer.down(10, 10);
    pointer.up();
    click(button);
    expect(told).toEqual([]);
    // Changed while disabled, so enabling the button again must not overwrite it.
    button.mouseEnabled = false;
    button.disabled = false;
    expect(button.mouseEnabled).toBe(false);
  });

  test('a check box changes before its click listeners are called', () => {
    const box = add(new CheckBox());
    box.on('change', told, () => told.push('change'));
    box.on('click', told, () => told.push(box.selected));
    click(box);
    click(box);
    // Per click: `selected` changes, then `clickHandler` runs, then the "click" listener reads the
    // new value.
    expect(told).toEqual(['change', 'click', true, 'change', 'click', false]);
  });
});

describe('groups', () => {
  test('find their items by name and report only real changes of the selection', () => {
    const tab = new Tab();
    // Chosen before there are any items; the selection has to be applied once they are found.
    tab.selectedIndex = 1;
    const items = [0, 1, 2].map((i) => tab.addChild(named(`item${i}`, new Button())));
    tab.created();
    tab.selectHandler = tell;
    expect(items.map((item) => item.selected)).toEqual([false, true, false]);
    // Already selected, so this click must not be reported.
    click(items[1]!);
    click(items[2]!);
    tab.selectedIndex = -1;
    expect(told).toEqual([2, -1]);
    expect(items.some((item) => item.selected)).toBe(false);
  });

  test('keep their selection while items are added and removed', () => {
    const group = create(RadioGroup);
    group.labels = 'a,b,c';
    group.selectedIndex = 1;
    group.selectHandler = tell;
    const [a, b, c] = group.items as Button[];
    // Removing an item before the selected one shifts the index from 1 to 0, but b stays selected,
    // so nothing is reported.
    group.delItem(a);
    expect([group.selectedIndex, group.selection, told]).toEqual([0, b, []]);
    // Now the selected item goes: c moves up to index 0, is renamed and selected. This is reported
    // although the index is 0 as before.
    group.delItem(b);
    expect([group.selection, c.selected, c.name, told]).toEqual([c, true, 'item0', [0]]);
    group.delItem(c);
    expect(told).toEqual([0, -1]);
  });

  test('a view stack shows one page', () => {
    const stack = new ViewStack();
    const pages = [0, 1].map((i) => stack.addChild(named(`item${i}`, new Box())));
    stack.created();
    stack.selectedIndex = 1;
    expect(pages.map((page) => page.visible)).toEqual([false, true]);
  });
});

describe('sliders', () => {
  test('accept their properties in any order and report only real changes', () => {
    const slider = new HSlider();
    slider.value = 150;
    slider.max = 200;
    slider.changeHandler = tell;
    slider.tick = 50;
    // Snaps to 150, the value it already has, and so goes unreported. Only the lower maximum
    // changes it, to 120, which needn't be a multiple of the tick.
    slider.value = 160;
    slider.max = 120;
    expect([slider.value, told]).toEqual([120, [120]]);
  });

  test('follow horizontal drags and leave vertical ones to the surrounding panel', () => {
    const panel = stage.addChild(new Panel());
    panel.size(200, 200);
    panel.addChild(new Box()).size(200, 900);
    const slider = panel.addChild(new HSlider());
    slider.size(200, 40);
    pointer.down(10, 10);
    // Mostly horizontal, so the slider takes it: 100 of 200 pixels gives 50.
    pointer.move(100, 15);
    pointer.up();
    expect([slider.value, panel.scrollBar.value]).toEqual([50, 0]);
    // Pressing here must not move the slider to 75, since the drag turns out to be vertical. The
    // panel follows it from 30 to -30, which makes 60.
    pointer.down(150, 30);
    pointer.move(150, 10);
    pointer.move(150, -30);
    pointer.up();
    expect([slider.value, panel.scrollBar.value]).toEqual([50, 60]);
  });
});
