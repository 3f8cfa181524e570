/*
 * These tests build small trees of nodes, change them through the public setters and compare what
 * can be read back at once: the order of `children`, the events heard, sizes and positions. Each
 * test makes its own nodes, so none depends on another. The last group looks below the public
 * interface and compares the tree of rendering containers with the tree of nodes, because
 * containers are created late and can be freed and recreated in between.
 */
import type { Container } from 'pixi.js';
import { describe, expect, test } from 'vitest';
import { Node } from './node';
import { Stage } from './stage';

function named(name: string, zOrder = 0): Node {
  const node = new Node();
  node.name = name;
  node.zOrder = zOrder;
  return node;
}

const order = (node: Node) => node.children.map((child) => child.name).join('');

describe('drawing order', () => {
  test('is by `zOrder`, then by insertion, no matter when the `zOrder` was set', () => {
    const box = new Node();
    const [a, b, c, d] = [named('a'), named('b', 1), named('c'), named('d', 1)];
    for (const child of [a, b, c, d]) box.addChild(child);
    expect(order(box)).toBe('acbd');
    // Ranks are given on insertion, here a=1, b=2, c=3, d=4, and a new `zOrder` leaves them alone.
    // So "a" lands below "b". Adding it again gives it rank 5, which puts it on top.
    a.zOrder = 1;
    expect(order(box)).toBe('cabd');
    box.addChild(a);
    expect(order(box)).toBe('cbda');
    b.zOrder = 0;
    expect(order(box)).toBe('bcda');
  });

  test('an index applies within the same `zOrder`', () => {
    const box = new Node();
    for (const name of ['a', 'b', 'c']) box.addChild(named(name));
    const top = box.addChild(named('t', 5));
    // The index points at "t" with rank 4. The highest rank below that is 3, so "x" gets 3.5 and
    // lands just under "t".
    box.addChildAt(named('x', 5), box.childIndex(top));
    expect(order(box)).toBe('abcxt');
    box.addChildAt(named('y'), 1);
    expect(order(box)).toBe('aybcxt');
    // Index 0 belongs to a lower `zOrder`, so the search goes on to the first sibling with 5,
    // which is "x".
    box.addChildAt(named('z', 5), 0);
    expect(order(box)).toBe('aybczxt');
  });
});

describe('the stage', () => {
  test('a node is told when it or an ancestor enters or leaves the stage, not when it changes its parent', () => {
    const stage = new Stage();
    const [first, second, child] = [new Node(), new Node(), new Node()];
    const heard: string[] = [];
    child.on('display', heard, () => heard.push('display'));
    child.on('undisplay', heard, () => heard.push('undisplay'));
    child.on('removed', heard, () => heard.push('removed'));
    first.addChild(child);
    expect(heard).toEqual([]);
    stage.addChild(first);
    stage.addChild(second);
    // Both parents are on the stage, so the child's `displayed` stays true and no event is due.
    second.addChild(child);
    expect(heard).toEqual(['display']);
    // Only the node taken out directly emits "removed"; its descendants just hear "undisplay".
    second.removeSelf();
    expect(heard).toEqual(['display', 'undisplay']);
    expect(child.displayed).toBe(false);
    child.destroy();
    expect(second.children).toEqual([]);
  });
});

describe('sizes', () => {
  test('a box without a size immediately has that of its visible children', () => {
    const box = new Node();
    const child = box.addChild(new Node().size(100, 50).pos(10, 20));
    expect([box.width, box.height]).toEqual([110, 70]);
    child.scale(2);
    expect(box.width).toBe(210);
    // Mirrored around its right edge, the child extends from x = 10 to 10 + 100.
    child.anchorX = 1;
    child.scaleX = -1;
    expect(box.width).toBe(110);
    child.visible = false;
    expect(box.width).toBe(0);
  });

  test('changes of descendants are immediately visible to readers and listeners', () => {
    const outer = new Node();
    const inner = outer.addChild(new Node());
    const deep = inner.addChild(new Node().size(10, 10));
    const heard: number[] = [];
    const sizes = () => [outer.width, inner.width];
    expect(sizes()).toEqual([10, 10]);
    deep.x = 30;
    expect(sizes()).toEqual([40, 40]);
    inner.width = 0;
    expect(sizes()).toEqual([0, 0]);
    inner.width = Number.NaN;
    // With a listener for "resize", the node no longer waits to be asked for its size but measures
    // again on each change below it.
    outer.on('resize', heard, () => heard.push(outer.width));
    inner.addChild(new Node().size(70, 10));
    deep.x = 100;
    deep.visible = false;
    expect(heard).toEqual([70, 110, 70]);
  });

  test('anchors hold when parent and content change', () => {
    const parent = new Node().size(400, 300);
    const stretched = parent.addChild(new Node());
    stretched.left = 10;
    stretched.right = 30;
    expect([stretched.x, stretched.width]).toEqual([10, 360]);

    const middle = parent.addChild(new Node());
    middle.centerX = 0;
    middle.bottom = 5;
    const content = middle.addChild(new Node().size(100, 40));
    expect([middle.x, middle.y]).toEqual([150, 255]);
    parent.width = 600;
    expect([middle.x, stretched.width]).toEqual([250, 560]);
    content.width = 200;
    expect(middle.x).toBe(200);
    // The left edge stays at 200; `x` now marks the middle of a width of 200, hence 300.
    middle.anchorX = 0.5;
    expect(middle.x).toBe(300);
  });

  test('a listener of the size may move the anchors', () => {
    const parent = new Node().size(100, 300);
    const list = parent.addChild(new Node());
    list.top = list.bottom = 10;
    list.on('resize', list, () => {
      // Runs while the new height is being applied: the top becomes 60, and the nested placement
      // sets 600 - 60 - 10 = 530. The outer placement has nothing left to do after the height, so
      // it can't undo this.
      list.top = parent.height / 10;
    });
    parent.height = 600;
    expect([list.y, list.height]).toEqual([60, 530]);
  });

  test('nodes anchored to the far edge of a box without a size extend it but never push the edge', () => {
    const box = new Node();
    const badge = box.addChild(new Node().size(40, 20));
    badge.right = -10;
    badge.bottom = -5;
    box.addChild(new Node().size(100, 50));
    // The badge counts with its bare width of 40, so the box stays at 100, and the badge starts at
    // 100 + 10 - 40 = 70.
    expect([box.width, box.height, badge.x, badge.y]).toEqual([100, 50, 70, 35]);
    const frame = box.addChild(new Node());
    frame.left = frame.right = frame.top = frame.bottom = -8;
    expect([box.width, frame.width, frame.height]).toEqual([100, 116, 66]);

    const line = new Node();
    const sign = line.addChild(new Node().size(90, 20));
    sign.anchorX = 0.5;
    expect(line.width).toBe(45);
    // Without the anchor only the half right of `x` = 0 counted; now the full width of 90 does.
    sign.right = 0;
    expect([line.width, sign.x]).toEqual([90, 45]);
  });

  test('points are converted through rotated, scaled and anchored nodes', () => {
    const parent = new Node().pos(100, 0);
    const child = parent.addChild(new Node().size(40, 40).pos(50, 50).scale(2));
    child.anchorX = child.anchorY = 0.5;
    child.rotation = 90;
    // The corner is (-20, -20) from the origin. Doubled and turned by 90 degrees this is (40,
    // -40), and adding (50, 50) and (100, 0) gives (190, 10).
    const corner = child.localToGlobal({ x: 0, y: 0 });
    expect(corner.x).toBeCloseTo(190);
    expect(corner.y).toBeCloseTo(10);
    const back = child.globalToLocal(corner);
    expect(back.x).toBeCloseTo(0);
    expect(back.y).toBeCloseTo(0);
  });
});

describe('display objects', () => {
  const paintOf = (node: Node) =>
    (node as unknown as { displayObject: Container | null }).displayObject;
  /** Names in the rendering order of the library, each with its children. */
  const drawn = (node: Node, nodes: readonly Node[]): string => {
    const seen = paintOf(node)!.children.filter(({ visible }) => visible);
    // Throws if a visible container belongs to none of the given nodes, so a leftover one fails
    // the test, too.
    const inner = seen.map((paint) => drawn(nodes.find((one) => paintOf(one) === paint)!, nodes));
    return `${node.name}(${inner.join('')})`;
  };
  const wanted = (node: Node): string =>
    `${node.name}(${node.children
      .filter(({ visible }) => visible)
      .map(wanted)
      .join('')})`;

  test('aren’t created for hidden nodes until they are shown', () => {
    const stage = new Stage();
    const page = named('p');
    // Must come before `addChild`, which would otherwise create the container immediately.
    page.visible = false;
    stage.addChild(page);
    const inner = page.addChild(named('i'));
    expect([paintOf(page), paintOf(inner)]).toEqual([null, null]);
    page.visible = true;
    expect(drawn(stage, [page, inner])).toBe('stage(p(i()))');
  });

  test('keep the order of the nodes, whatever is hidden, shown, moved and removed', () => {
    const stage = new Stage();
    const nodes = [...'abcdefghij'].map((name) => named(name));
    // A fixed seed repeats the same 3000 steps in each run, so a failure can be reproduced.
    let seed = 7;
    const any = (count: number) => {
      seed = (seed * 16807) % 2147483647;
      return seed % count;
    };
    for (let step = 0; step < 3000; step++) {
      const node = nodes[any(nodes.length)]!;
      const parent = [stage, ...nodes][any(nodes.length + 1)]!;
      // Values 4 and 5 move the node, unless the new parent lies inside it, which would make a
      // cycle.
      const change = any(6);
      if (change < 2) node.visible = !node.visible;
      else if (change === 2) node.zOrder = any(3);
      else if (change === 3) node.removeSelf();
      else if (!node.contains(parent)) parent.addChildAt(node, any(4));
      // Makes nodes come back to the stage without containers, so that recreating them is tested
      // along with reusing them.
      if (!node.displayed) node.freeDisplayObjects();
      expect(drawn(stage, nodes)).toBe(wanted(stage));
    }
  });
});
