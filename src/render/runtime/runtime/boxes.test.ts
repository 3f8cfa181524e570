import { beforeEach, describe, expect, test } from 'vitest';
import { Box, combatTimer, handler, Label, type Node, stage } from '#engine';
import { GridBox } from './GridBox';
import { RTDelayShowList } from './RTDelayShowList';

beforeEach(() => {
  stage.removeChildren();
  combatTimer.scale = 1;
});

/** Advances the clock in frames of 10 ms. */
function advance(ms: number) {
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
    for (let i = 0; i < count; i++) {
      const child = new Box().size(50, 90);
      child.tag = count - i;
      box.addChild(child);
    }
    return box;
  }

  test('fills its rows by ascending tags, from the side that each row specifies', () => {
    fill(6, [{ num: 3, dir: true }, { num: 2 }]);
    // The child with the highest tag doesn't fit and keeps its position.
    expect(places()).toBe('57,100 57,100 0,100 216,0 273,0 330,0');
    expect(heard.at(-1)).toBe(190);
    box.Top = false;
    expect(places()).toBe('57,100 57,-100 0,-100 216,0 273,0 330,0');
    box.Cols = [{}];
    box.changeItems();
    expect(places()).toBe('285,0 228,0 171,0 114,0 57,0 0,0');
  });

  test('folds all rows into the first one, and restores them', () => {
    fill(4, [{ num: 2 }, { num: 1 }, { num: 1 }]);
    const unfolded = places();
    const anchor = stage.addChild(new Box().size(60, 60));
    const shown = () => box.children.map((child) => +child.visible).join('');
    anchor.disabled = true;
    box.fold2(true, anchor);
    advance(100);
    expect([shown(), anchor.disabled]).toEqual(['1111', true]);
    advance(120);
    expect([shown(), anchor.disabled, anchor.y]).toEqual(['0011', false, -35]);
    box.fold();
    advance(220);
    expect(shown()).toBe('0011');
    box.fold2(false, anchor);
    advance(320);
    expect([shown(), places(), anchor.y]).toEqual(['1111', unfolded, 200 + 90 - 10 - 120]);
    expect(box.children.every(({ alpha }) => alpha === 1)).toBe(true);
  });

  test('shows a child again that was removed while it was folded', () => {
    fill(2, [{ num: 1 }, { num: 1 }]);
    box.fold();
    advance(220);
    const [folded] = box.children as [Node];
    box.removeChild(folded);
    advance(10);
    box.fold2(false);
    box.addChild(folded);
    advance(10);
    expect(folded).toMatchObject({ visible: true, alpha: 1, y: 100 });
  });
});

describe('a list that shows its cells one after the other', () => {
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

  test('has a delay before each cell, and ends with the last one', () => {
    fill(10);
    expect(list.remainedRenderTimer()).toBe(220);
    stage.step(0);
    expect(shown()).toBe(1);
    advance(190);
    expect([shown(), list.rendered]).toEqual([9, false]);
    advance(10);
    expect([shown(), list.rendered, texts().at(-1)]).toEqual([10, true, '9']);
    list.array = ['a', 'b'];
    stage.step(0);
    expect(shown()).toBe(2);
  });

  test('continues while a fight is paused, and shows all cells when scrolled', () => {
    fill(40);
    stage.step(0);
    combatTimer.scale = 0;
    advance(100);
    expect([shown(), list.rendered]).toEqual([5, false]);
    list.scrollBar.value = 45;
    stage.step(0);
    expect([list.rendered, shown()]).toEqual([true, 11]);
    expect(texts()[0]).toBe('2');
    combatTimer.scale = 1;
    advance(500);
    expect(texts()[0]).toBe('2');
  });

  test('starts again when it gets other entries in between', () => {
    fill(10);
    advance(100);
    list.array = ['a', 'b', 'c'];
    stage.step(0);
    expect(shown()).toBe(1);
    advance(50);
    expect([shown(), list.rendered]).toEqual([3, false]);
  });
});
