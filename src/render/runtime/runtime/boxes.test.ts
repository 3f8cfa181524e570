import { beforeEach, describe, expect, test } from 'vitest';
import { Box, combatTimer, handler, Label, type Node, stage } from '#engine';
import { GridBox } from './GridBox';
import { RTDelayShowList } from './RTDelayShowList';

beforeEach(() => {
  stage.removeChildren();
  combatTimer.scale = 1;
});

/** Lets time go by in frames of 10 ms. */
function pass(ms: number) {
  for (let at = 0; at < ms; at += 10) stage.step(10);
}

describe('a grid box', () => {
  const heard: number[] = [];
  let box: GridBox;
  const places = () => box.children.map(({ x, y }) => `${x},${y}`).join(' ');

  function fill(count: number, rows: GridBox['Cols']) {
    box = stage.addChild(new GridBox());
    box.Cols = rows;
    box.SpaceX = 7;
    box.changeHandler = handler(heard, (height: number) => heard.push(height));
    for (let at = 0; at < count; at++) {
      const child = new Box().size(50, 90);
      child.tag = count - at;
      box.addChild(child);
    }
    return box;
  }

  test('fills its rows by rising tags, from the side that each one says', () => {
    fill(6, [{ num: 3, dir: true }, { num: 2 }]);
    // There is no place left for the highest tag, so that child stays where it was.
    expect(places()).toBe('57,100 57,100 0,100 216,0 273,0 330,0');
    expect(heard.at(-1)).toBe(190);
    box.Top = false;
    expect(places()).toBe('57,100 57,-100 0,-100 216,0 273,0 330,0');
    box.Cols = [{}];
    box.changeItems();
    expect(places()).toBe('285,0 228,0 171,0 114,0 57,0 0,0');
  });

  test('folds all rows into the first one, and back to where they were', () => {
    fill(4, [{ num: 2 }, { num: 1 }, { num: 1 }]);
    const unfolded = places();
    const anchor = stage.addChild(new Box().size(60, 60));
    const shown = () => box.children.map((child) => +child.visible).join('');
    anchor.disabled = true;
    box.fold2(true, anchor);
    pass(100);
    expect([shown(), anchor.disabled]).toEqual(['1111', true]);
    pass(120);
    expect([shown(), anchor.disabled, anchor.y]).toEqual(['0011', false, -35]);
    box.fold();
    pass(220);
    expect(shown()).toBe('0011');
    box.fold2(false, anchor);
    pass(320);
    expect([shown(), places(), anchor.y]).toEqual(['1111', unfolded, 200 + 90 - 10 - 120]);
    expect(box.children.every(({ alpha }) => alpha === 1)).toBe(true);
  });
});

describe('a list that shows its cells one by one', () => {
  let list: RTDelayShowList;
  const shown = () => list.cells.filter(({ visible }) => visible).length;
  const texts = () => list.cells.map((cell: Node) => (cell as Label).text);

  function fill(count: number) {
    list = stage.addChild(new RTDelayShowList());
    list.hasPlaces = false;
    list.template = () => new Label().size(100, 20);
    list.size(100, 200);
    list.array = [];
    stage.step(0);
    list.array = Array.from({ length: count }, (_, at) => `${at}`);
  }

  test('takes its time with each, and ends with the last one', () => {
    fill(10);
    expect(list.remainedRenderTimer()).toBe(220);
    stage.step(0);
    expect(shown()).toBe(1);
    pass(190);
    expect([shown(), list.rendered]).toEqual([9, false]);
    pass(10);
    expect([shown(), list.rendered, texts().at(-1)]).toEqual([10, true, '9']);
    list.array = ['a', 'b'];
    stage.step(0);
    expect(shown()).toBe(2);
  });

  test('fills while a fight stands still, and hurries when it is scrolled', () => {
    fill(40);
    stage.step(0);
    combatTimer.scale = 0;
    pass(100);
    expect([shown(), list.rendered]).toEqual([5, false]);
    list.scrollBar.value = 45;
    stage.step(0);
    expect([list.rendered, shown()]).toEqual([true, 11]);
    expect(texts()[0]).toBe('2');
    combatTimer.scale = 1;
    pass(500);
    expect(texts()[0]).toBe('2');
  });

  test('begins anew with other entries when it is filled in between', () => {
    fill(10);
    pass(100);
    list.array = ['a', 'b', 'c'];
    stage.step(0);
    expect(shown()).toBe(1);
    pass(50);
    expect([shown(), list.rendered]).toEqual([3, false]);
  });
});
