/*
 * Builds small scenes from plain data and checks the nodes, scripts, packed files and timelines
 * that come out of them. Most tests go through `make`, which registers the data and creates a view
 * whose fields hold the nodes and timelines under test. The stage, the main timer, the class
 * registry and the scene registry are shared by the tests; only the stage and the collected errors
 * are emptied after each one. Time passes only when a test advances the timer or steps the stage.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  Box,
  classes,
  create,
  type Label,
  List,
  mainTimer,
  Node,
  onError,
  type Scene,
  Script,
  scenes,
  stage,
  type Timeline,
  type View,
  viewClass,
} from '../index';
import { give } from '../ui/box';

const errors: unknown[] = [];

beforeEach(() => onError((error) => errors.push(error)));
afterEach(() => {
  stage.removeChildren();
  errors.length = 0;
});

function make(scene: Partial<Scene>): any {
  // `viewClass` returns one cached class per name, but a view looks its scene up when it is built,
  // so each call gets its own data despite the shared name.
  scenes.set('test', { type: 'View', ...scene });
  return create(viewClass('test'));
}

class Counter extends Box {
  count = 1;
  seen: unknown[] = [];

  created() {
    // Copies the state at the moment of the call; later changes wouldn't show in `seen`.
    this.seen = [this.count, this.children.length];
  }
}
// Stays registered for the whole run, so the hidden class test at the end covers this class too.
classes.set('test.Counter', Counter);

test('`created` is called when a node has its properties and children', () => {
  const view = make({
    child: [
      {
        type: 'HBox',
        props: { var: 'boxHeroes', runtime: 'test.Counter', count: 5 },
        child: [{ type: 'Label', props: { var: 'labName', text: 'Ann' } }, { type: 'Image' }],
      },
    ],
  });
  expect(view.boxHeroes).toBeInstanceOf(Counter);
  // The 5 from the scene has replaced the initial 1, and both the label and the image are already
  // children.
  expect(view.boxHeroes.seen).toEqual([5, 2]);
  expect(view.labName.text).toBe('Ann');
});

test('the node type is the fallback for an unknown class', () => {
  const view = make({ child: [{ type: 'List', props: { var: 'list', runtime: 'test.Missing' } }] });
  expect(view.list).toBeInstanceOf(List);
  // `classOf` looks up `runtime` directly in the registry, not through `find`, so falling back to
  // the node type reports nothing.
  expect(errors).toEqual([]);
});

// The template is built anew for each cell and without the view's lookup tables, so labels inside
// are found by `name`, not by `var`.
test('a list creates its cells from the child marked as template', () => {
  const cell = { type: 'Box', props: { renderType: 'render', width: 50, height: 50 } } as const;
  const { list } = make({
    child: [
      {
        type: 'List',
        props: { var: 'list', height: 100 },
        child: [{ ...cell, child: [{ type: 'Label', props: { name: 'labName' } }] }],
      },
    ],
  });
  stage.addChild(list);
  list.array = [{ labName: 'Ann' }, { labName: 'Bob' }];
  mainTimer.endFrame();
  const names = list.cells.map((one: Box) => one.getChildByName<Label>('labName')!.text);
  expect(names).toEqual(['Ann', 'Bob']);
});

test('the fields of a script are strings, and it wakes once, when its owner enters the stage', () => {
  const awake = vi.fn();
  class Effect extends Script {
    _effID = '';
    override awake() {
      awake(this.owner.name, this._effID);
    }
  }
  classes.set('test.Effect', Effect);
  // The number 11020 must reach the script as '11020', because `attach` converts each field with
  // `String`.
  const effect = { type: 'Script', props: { runtime: 'test.Effect', _effID: 11020 } };
  const view = make({ child: [{ type: 'Box', props: { name: 'boxEff' }, child: [effect] }] });
  // The box isn't on the stage yet, so `attachTo` has only registered `awake` for its first
  // 'display' event.
  expect(awake).not.toBeCalled();
  stage.addChild(view);
  view.removeSelf();
  stage.addChild(view);
  // One call despite entering twice. The owner already has its name, because a node's properties
  // are set before its children and scripts are added.
  expect(awake.mock.calls).toEqual([['boxEff', '11020']]);
});

test('packed scenes are one per line, and truncated ones are rejected', () => {
  const lines = new TextEncoder().encode('one{"type":"View"}\ntwo{"type":"View"}\n');
  scenes.unpack(lines);
  expect(scenes.get('two')).toEqual({ type: 'View' });
  // The first cut lacks the final line break, the second ends after the "t" of "two", and the
  // third is a lone letter without brace or line break.
  for (const half of [lines.subarray(0, -1), lines.subarray(0, 20), new Uint8Array([65])]) {
    expect(() => scenes.unpack(half)).toThrow('damaged');
  }
});

test('a view without a scene is empty', () => {
  expect(create(viewClass('nowhere')).children).toEqual([]);
  // `created` reports the unknown scene and returns early, leaving the view usable but without
  // children.
  expect(errors).toHaveLength(1);
});

// ---- timelines ----------------------------------------------------------------------------------

/**
 * A box that moves from 0 to 100 within 10 frames, becomes visible in frame 5, and rests until
 * frame 20.
 */
function moving(): { box: Box; ani1: Timeline } {
  // At 10 frames per second a frame lasts 100 ms, so the 20 frames used below take 2000 ms.
  const key = { tween: true, tweenMethod: 'linearNone' };
  const x = [
    { ...key, index: 0, value: 0 },
    { ...key, index: 10, value: 100 },
    { ...key, index: 20, value: 100 },
  ];
  // Booleans switch at their keyframe even with `tween` set, since only numbers are interpolated.
  const visible = [
    { ...key, index: 0, value: false },
    { ...key, index: 5, value: true },
  ];
  const view = make({
    child: [{ type: 'Box', props: { var: 'box' }, compId: 2 }],
    animations: [
      { name: 'ani1', frameRate: 10, nodes: [{ target: 2, keyframes: { x, visible } }] },
    ],
  });
  return stage.addChild(view as View) as never;
}

test('a timeline moves its nodes and reports its end once', () => {
  const { box, ani1 } = moving();
  const stopped = vi.fn();
  ani1.on('stopped', null, stopped);
  ani1.play(0, false);
  // `play` applies the values of its first frame at once, before the timer advances.
  expect([box.x, box.visible]).toEqual([0, false]);
  mainTimer.advance(600);
  // 600 ms is frame 6: x is 60 of 100, and the keyframe at 5 has made the box visible.
  expect([box.x, box.visible, ani1.isPlaying]).toEqual([60, true, true]);
  mainTimer.advance(900);
  // After 1500 ms the box already rests at 100, but the timeline lasts until its last keyframe at
  // 2000 ms.
  expect(stopped).not.toBeCalled();
  mainTimer.advance(900);
  // The end was passed at 2400 ms; this extra step would reveal a second 'stopped' event.
  mainTimer.advance(900);
  expect([box.x, ani1.isPlaying]).toEqual([100, false]);
  expect(stopped).toBeCalledTimes(1);
});

test('loops repeat, and a stopped timeline keeps its position', () => {
  const { box, ani1 } = moving();
  ani1.play(15);
  mainTimer.advance(700);
  // Starting at 1500 ms, 700 ms more make 2200, which wraps to 200 ms or frame 2, where x is 20.
  expect(Math.round(box.x)).toBe(20);
  ani1.stop();
  mainTimer.advance(300);
  expect(Math.round(box.x)).toBe(20);
});

test('all nodes of a class keep the same hidden class, whatever is done with them', () => {
  const grown = [...classes].flatMap(([name, type]) => {
    const node = new type();
    // The registry also holds the script class of an earlier test, which isn't a node.
    if (!(node instanceof Node)) return [];
    const fields = Object.keys(node);
    Object.assign(node, { width: 90, left: 5, anchorX: 0.5, gray: true, mouseEnabled: true });
    give(node, { dataSource: 'Ann', label: 'Ann', skin: 'a.png', vScrollBarSkin: 'a.png' });
    stage.addChild(node);
    node.on('click', node, node.removeSelf);
    stage.step(16);
    // A field that first appears after construction changes the object's hidden class, so classes
    // have to declare each field they use.
    const added = Object.keys(node).filter((field) => !fields.includes(field));
    return added.map((field) => `${name}.${field}`);
  });
  expect(grown).toEqual([]);
});
