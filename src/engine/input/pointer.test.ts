/*
 * Drives a `Pointer` on a bare `Stage` by hand and checks which nodes get which events, without a
 * page or DOM events. Helpers build named nodes and log what they hear as "listener event:target"
 * lines, so an expectation can check the receiver, the order and the node that was hit. Time comes
 * from two sources that must be moved separately: the faked `performance` clock, which dates taps
 * and the appearance of nodes, and `mainTimer`, which runs holds and gliding. The stage, pointer
 * and log are new for each test, while `mainTimer` is shared by all of them.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { mainTimer } from '../core/clock';
import { Node, type NodeEvents } from '../node/node';
import { Stage } from '../node/stage';
import { Pointer } from './pointer';
import { click, type PointerInput } from './pointerInput';

/**
 * Answers true for `isDecor` as `Shape` does, so hit testing can be checked without drawing
 * anything.
 */
class Picture extends Node {
  protected override get isDecor() {
    return true;
  }
}

/**
 * Marks what a player would aim at as one thing. In the tests about waiting taps the buttons are
 * controls, while the pages and windows around them are plain nodes.
 */
class Control extends Node {
  override get isWhole() {
    return true;
  }
}

let stage: Stage;
let pointer: Pointer;
/**
 * Besides holding the log, this array is the context under which `hear` registers its listeners.
 */
let heard: string[];

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] });
  // Nodes that have always been there appeared at 0.
  vi.advanceTimersByTime(1);
  stage = new Stage();
  stage.size(1000, 1000);
  pointer = new Pointer(stage);
  heard = [];
});

/**
 * Without `w` the node gets no size and can be hit only through its children; `h` follows `w`, so
 * a single number makes a square. Children added later lie on top, because `hitTest` searches from
 * the last child to the first, so the order of the `add` calls matters in the tests.
 */
function add<T extends Node>(parent: Node, node: T, name: string, x = 0, y = 0, w = 0, h = w): T {
  node.name = name;
  node.pos(x, y);
  if (w) node.size(w, h);
  return parent.addChild(node);
}

/**
 * `line` comes from the argument list given to `on`, and the input of the event follows it.
 * `input.target` is the node that was hit, not the one listening, so a click on "map" heard by the
 * stage reads "stage click:map".
 */
function note(line: string, input: PointerInput) {
  heard.push(`${line}:${input.target.name}`);
}

/**
 * Listeners run in the order they were added, so a test that must log a click before another
 * listener reacts has to call this first.
 */
function hear(node: Node, ...events: (keyof NodeEvents)[]) {
  for (const event of events) node.on(event, heard, note, [`${node.name} ${event}`]);
}

/**
 * Press and release happen at the same moment of the fake clock; a test that needs time between
 * two taps must advance the clock itself.
 */
function tap(x: number, y: number) {
  pointer.down(x, y, performance.now());
  pointer.up();
}

/**
 * Advances both clocks by the same 16 ms, so that the speed measured from movements matches the
 * steps in which inertia is played.
 */
function frame() {
  vi.advanceTimersByTime(16);
  mainTimer.advance(16);
}

/** Moves in several steps, one per frame. */
function swipe(from: [number, number], to: [number, number], steps = 4) {
  // The finger stays down afterwards, so that tests can look at the node before they call
  // `pointer.up()`. The points are evenly spaced: from 400 to 200 in 4 steps gives 350, 300, 250
  // and 200.
  pointer.down(...from);
  for (let i = 1; i <= steps; i++) {
    frame();
    pointer.move(
      from[0] + ((to[0] - from[0]) * i) / steps,
      from[1] + ((to[1] - from[1]) * i) / steps,
    );
  }
}

describe('what is hit', () => {
  test.each<[string, (top: Node) => void, string]>([
    ['a node with a size, within its rectangle', () => {}, 'top'],
    ['a node without a size, only through its children', (top) => top.size(NaN, NaN), 'below'],
    ['a node with `mouseThrough`, neither', (top) => (top.mouseThrough = true), 'below'],
    ['a disabled node, nowhere', (top) => (top.mouseEnabled = false), 'below'],
    ['an invisible node, nowhere', (top) => (top.visible = false), 'below'],
    ['a transparent node, like any other', (top) => (top.alpha = 0), 'top'],
    [
      'a node with a hit area, within it',
      (top) => (top.hitArea = { x: 0, y: 0, width: 300, height: 300 }),
      'top',
    ],
    ['and not outside', (top) => (top.hitArea = { x: 0, y: 0, width: 10, height: 10 }), 'below'],
  ])('%s', (_, change, target) => {
    // The tap at (100, 100) lies inside "top" but outside its child of 50 by 50, so the result
    // depends on "top" itself. If that isn't hit, the tap falls through to "below".
    add(stage, new Node(), 'below', 0, 0, 400);
    const top = add(stage, new Node(), 'top', 0, 0, 200);
    add(top, new Node(), 'child', 0, 0, 50);
    change(top);
    hear(stage, 'click');
    tap(100, 100);
    expect(heard).toEqual([`stage click:${target}`]);
  });

  test('pictures belong to the control around them and cover nothing, unless they have listeners', () => {
    add(stage, new Node(), 'map', 0, 0, 400);
    const star = add(stage, new Picture(), 'star', 0, 0, 50);
    // The house has no size of its own. A tap on its roof finds a passive picture, and `hitTest`
    // then returns the house in its place; the star has no such box around it and yields to the
    // map.
    const house = add(stage, new Node(), 'house', 100, 0);
    add(house, new Picture(), 'roof', 0, 0, 50);
    hear(stage, 'click');
    tap(10, 10);
    tap(110, 10);
    star.mouseEnabled = true;
    tap(10, 10);
    expect(heard).toEqual(['stage click:map', 'stage click:house', 'stage click:star']);
  });
});

describe('clicks', () => {
  test('bubble from the node that was hit to the stage, until stopped', () => {
    const box = add(stage, new Node(), 'box', 0, 0, 200);
    const button = add(box, new Node(), 'button', 0, 0, 50);
    hear(button, 'click');
    hear(box, 'click');
    hear(stage, 'click');
    tap(10, 10);
    click(button);
    // Added after the listener that logs, so the box still records the third click before it stops
    // it; just the stage's line is lacking from the last group.
    box.on('click', box, (input) => input.stop());
    tap(10, 10);
    const two = ['button click:button', 'box click:button'];
    expect(heard).toEqual([...two, 'stage click:button', ...two, 'stage click:button', ...two]);
  });

  test('tolerate a trembling finger, also on a button that shrinks while pressed', () => {
    const button = add(stage, new Node(), 'button', 0, 0, 100);
    // At half size the button no longer reaches (95, 95), so the finger is outside it from the
    // press on. The click must depend on how far the finger has moved, here 4 pixels each way, and
    // not on the button's current rectangle.
    button.on('press', button, () => button.scale(0.5));
    hear(button, 'click');
    pointer.down(95, 95);
    pointer.move(99, 91);
    pointer.up();
    expect(heard).toEqual(['button click:button']);
  });

  test('are cancelled when the pointer leaves, even if it comes back', () => {
    const button = add(stage, new Node(), 'button', 0, 0, 100);
    hear(button, 'click', 'out', 'release');
    pointer.down(50, 50);
    // At y = 150 the finger is 50 pixels below the button. Coming back gives it "release" again
    // but no click, and "out" is not repeated.
    pointer.move(50, 150);
    pointer.move(50, 50);
    pointer.up();
    expect(heard).toEqual(['button out:button', 'button release:button']);
  });

  test('a button that appeared below the finger gets "out" when the finger leaves', () => {
    add(stage, new Node(), 'list', 0, 0, 200);
    pointer.down(50, 50);
    pointer.move(50, 100);
    // The button is placed under the resting finger after the last movement, so it can learn of
    // the finger only from the release. It gets "over" before "release", and no click, since the
    // press went to the list.
    hear(add(stage, new Node(), 'button', 0, 50, 100), 'over', 'release', 'out');
    pointer.up();
    pointer.leave();
    expect(heard).toEqual(['over', 'release', 'out'].map((event) => `button ${event}:button`));
  });

  test('are cancelled when the browser takes over the touch: the button gets "out", only the stage gets "release"', () => {
    const button = add(stage, new Node(), 'button', 0, 0, 100);
    hear(button, 'out', 'release', 'click');
    hear(stage, 'release');
    pointer.down(50, 50);
    pointer.cancel();
    // After the cancellation this release must be without effect: a second "release" or a click
    // would show up in the log.
    pointer.up();
    expect(heard).toEqual(['button out:button', 'stage release:button']);
  });

  test("don't reach a button that was removed or disabled meanwhile", () => {
    const [first, second] = [0, 100].map((x) => add(stage, new Node(), 'button', x, 0, 50));
    // Listening on the stage shows that the click is dropped altogether, and not passed on to the
    // stage in place of the lost button.
    hear(stage, 'click');
    pointer.down(10, 10);
    first.removeSelf();
    pointer.up();
    pointer.down(110, 10);
    second.mouseEnabled = false;
    pointer.up();
    expect(heard).toEqual([]);
  });

  test('are double clicks when they follow quickly', () => {
    const button = add(stage, new Node(), 'button', 0, 0, 100);
    hear(button, 'doubleClick');
    // The taps fall at 0, 400, 500 and 600 ms. The gap of 400 is too long, 400 and 500 make a
    // pair, and the tap at 600 starts afresh instead of forming a second pair with the one at 500.
    for (const wait of [0, 400, 100, 100]) {
      vi.advanceTimersByTime(wait);
      tap(50, 50);
    }
    expect(heard).toEqual(['button doubleClick:button']);
  });

  test("of a burst don't hit what appears below, unless the burst continues", () => {
    add(stage, new Node(), 'city', 0, 0, 400);
    const cross = add(stage, new Node(), 'cross', 0, 0, 100);
    // The cross removes itself while its click is still on the way, yet the stage hears it: the
    // removal doesn't cut off the bubbling.
    cross.on('click', cross, () => cross.removeSelf());
    hear(stage, 'click');
    // Taps at 0, 200, 400 and 600 ms: the first closes the cross, and the other three land on the
    // city and are ignored. The next tap, at 800 ms, counts, as the player evidently means the
    // city by now.
    for (const x of [50, 55, 50, 50]) {
      tap(x, 50);
      vi.advanceTimersByTime(200);
    }
    expect(heard).toEqual(['stage click:cross']);
    tap(50, 50);
    tap(300, 50);
    expect(heard.slice(1)).toEqual(['stage click:city', 'stage click:city']);
  });

  test('count at once after one that has missed the button', () => {
    add(stage, new Node(), 'page', 0, 0, 400);
    add(stage, new Control(), 'button', 100, 0, 100);
    hear(stage, 'click');
    // The first tap misses the button by 5 pixels and hits the page. The second follows after just
    // 150 ms, but the button was there all along, so it must not be treated as part of a burst.
    for (const x of [95, 105]) {
      tap(x, 50);
      vi.advanceTimersByTime(150);
    }
    expect(heard).toEqual(['stage click:page', 'stage click:button']);
  });

  test("don't reach a node that has only just appeared", () => {
    const popup = add(stage, new Node(), 'popup', 0, 0, 200);
    add(popup, new Node(), 'button', 0, 0, 100);
    hear(stage, 'click');
    popup.ignoreEarlyClicks();
    // One tap at the moment the popup appears and one 400 ms later; a single entry means that the
    // delay has ended by then. It is set on the popup but holds for the button inside.
    for (const _ of 'ab') {
      tap(50, 50);
      vi.advanceTimersByTime(400);
    }
    expect(heard).toEqual(['stage click:button']);
  });

  test("don't reach what a window has covered since the press", () => {
    add(stage, new Control(), 'button', 0, 0, 100);
    hear(stage, 'click');
    // The finger presses at x = 80. A window 50 wide leaves that point free and the click counts;
    // one 200 wide covers it between press and release, and the click is dropped. The long pause
    // at the end keeps the first round from affecting the second.
    for (const width of [50, 200]) {
      pointer.down(80, 50, performance.now());
      vi.advanceTimersByTime(20);
      add(stage, new Node(), 'window', 0, 0, width).ignoreEarlyClicks();
      pointer.up();
      vi.advanceTimersByTime(2000);
    }
    expect(heard).toEqual(['stage click:button']);
  });

  test.each<
    [string, ms: number, x: number, isRequested: boolean, goesOn: boolean, counts: boolean]
  >([
    ['elsewhere count, however long it has loaded', 1500, 300, true, false, true],
    ['at the same place are ignored', 400, 50, true, false, false],
    ['on a button that continues the last one count', 400, 50, true, true, true],
    ['are ignored if it opened by itself', 400, 300, false, false, false],
  ])('in the first moment of a page %s', (_, ms, x, isRequested, goesOn, counts) => {
    const door = add(stage, new Control(), 'door', 0, 0, 100);
    tap(50, 50);
    // Taken right after the tap on the door, so the page knows which tap asked for it. In the
    // second row the next tap comes 420 ms after the request at the same place and is ignored; in
    // the first it comes after 1520 ms at x = 300 and counts.
    const requestedAt = performance.now();
    vi.advanceTimersByTime(ms);
    const page = add(stage, new Node(), 'page', 0, 0, 400);
    const button = add(page, new Control(), 'button', 0, 0, 400);
    if (goesOn) button.continues = door;
    page.ignoreEarlyClicks(undefined, isRequested ? requestedAt : undefined);
    hear(button, 'click');
    vi.advanceTimersByTime(20);
    tap(x, 50);
    expect(heard).toHaveLength(Number(counts));
  });

  describe('where something else has come under the finger', () => {
    /** What controls answer to `isFree`: a plain button doesn't. */
    const answers = { free: true, button: undefined, ware: false };
    type Kind = keyof typeof answers;

    const control = (kind: Kind, x = 0) =>
      Object.assign(add(stage, new Control(), kind, x, 0, 200), { isFree: answers[kind] });

    /** A tap on the first control replaces it with the second one. */
    function replace(first: Kind, second: Kind, isInWindow: boolean) {
      // Both lie at the same place with `next` on top, but invisible until the door is clicked.
      // Just `next` is heard, so the opening tap doesn't appear in the log.
      const door = control(first);
      const next = control(second);
      next.visible = false;
      door.on('click', door, () => {
        door.visible = false;
        next.visible = true;
        if (isInWindow) next.ignoreEarlyClicks();
      });
      hear(next, 'click');
      tap(100, 100);
    }

    test.each<[string, Kind, Kind, isInWindow: boolean, counts: boolean]>([
      ['a button in a new window waits', 'free', 'button', true, false],
      ['a free one there counts', 'button', 'free', true, true],
      ['a button waits after one that may have cost something', 'button', 'button', false, false],
      ['a button counts after a free one', 'free', 'button', false, true],
      ['what costs something waits in any case', 'free', 'ware', false, false],
    ])('%s', (_, first, second, isInWindow, counts) => {
      replace(first, second, isInWindow);
      vi.advanceTimersByTime(400);
      // This is 20 pixels to the right of the first tap and 40 below it, about 45 in all, which
      // still passes for the same place.
      tap(120, 140);
      expect(heard).toHaveLength(Number(counts));
    });

    // The taps in the first row end after 1600 ms, with none accepted. Those in the last row go on
    // until 2800 ms without a pause longer than 700, and one gets through, so steady tapping can't
    // lock the button for good.
    test.each([
      ['taps meanwhile', [400, 400, 400, 400], 0],
      ['pauses for a moment', [400, 1100], 1],
      ['keeps on tapping', [700, 700, 700, 700], 1],
    ])('it waits until the player pauses, but not for long: who %s', (_, pauses, count) => {
      replace('button', 'button', true);
      for (const pause of pauses) {
        vi.advanceTimersByTime(pause);
        tap(120, 140);
      }
      expect(heard).toHaveLength(count);
    });

    test('it waits, too, if it has come during the only tap', () => {
      control('button');
      pointer.down(100, 100, performance.now());
      vi.advanceTimersByTime(20);
      // The window opens between press and release, so no earlier tap explains it. The tap 400 ms
      // later is ignored, and the one after a further pause of 1100 ms counts.
      const window = add(stage, new Node(), 'window', 0, 0, 400);
      hear(add(window, new Control(), 'pay', 0, 0, 200), 'click');
      window.ignoreEarlyClicks();
      pointer.up();
      const counts = [400, 1100].map((ms) => {
        vi.advanceTimersByTime(ms);
        tap(100, 100);
        return heard.length;
      });
      expect(counts).toEqual([0, 1]);
    });

    test('it counts at once if the player aims at it', () => {
      replace('button', 'button', true);
      vi.advanceTimersByTime(400);
      // About 64 pixels from the first tap, against 45 in the tests above: far enough to show that
      // the player has moved the finger on purpose.
      tap(150, 140);
      expect(heard).toHaveLength(1);
    });

    test('the same button again counts at once, also if the first tap has slid off it', () => {
      const button = control('button');
      hear(button, 'click');
      // At 0.9 of its size the button no longer reaches x = 195, and the first round also slides
      // on to 207, past its full width of 200. Both taps must still be credited to this button, or
      // the second would be made to wait.
      for (const slide of [12, 0]) {
        pointer.down(195, 100, performance.now());
        button.scale(0.9);
        pointer.move(195 + slide, 100);
        vi.advanceTimersByTime(400);
        pointer.up();
        button.scale(1);
        vi.advanceTimersByTime(300);
      }
      expect(heard).toHaveLength(2);
    });

    test.each([
      ['a double tap counts once', 200, 1],
      ['taps count', 400, 2],
    ])('on a button that continues itself on a new page, %s', (_, ms, count) => {
      const button = control('button');
      button.continues = button;
      // The button acts as the door and as the new page at once: each accepted click restarts the
      // delay. A tap 200 ms later falls within it, one 400 ms later doesn't.
      button.on('click', button, () => button.ignoreEarlyClicks(undefined, performance.now()));
      hear(button, 'click');
      tap(100, 100);
      vi.advanceTimersByTime(ms);
      tap(100, 100);
      expect(heard).toHaveLength(count);
    });

    test('a button behind the last one ignores a tap during which that one comes back', () => {
      const behind = control('button');
      const button = control('button');
      button.on('click', button, () => Object.assign(button, { visible: false }));
      hear(behind, 'click');
      tap(100, 100);
      vi.advanceTimersByTime(160);
      pointer.down(100, 100, performance.now());
      // The press went to `behind`, but by the release the first button covers it again, so the
      // click belongs to neither of them.
      button.visible = true;
      button.ignoreEarlyClicks();
      pointer.up();
      expect(heard).toEqual([]);
    });

    test('the same button again and its neighbours count at once, unless it was free', () => {
      const button = control('button');
      control('ware', 200);
      hear(stage, 'click');
      // The third tap hits the neighbour, which costs something, but it was visible from the start
      // and so need not wait.
      for (const x of [190, 190, 210]) {
        tap(x, 100);
        vi.advanceTimersByTime(400);
      }
      expect(heard).toHaveLength(3);
      // The tap on the free button counts, and the one after it must wait, because the button has
      // begun to cost something in between. Hence four clicks and not five.
      button.isFree = true;
      tap(190, 100);
      button.isFree = false;
      vi.advanceTimersByTime(400);
      tap(190, 100);
      expect(heard).toHaveLength(4);
    });

    test('cells answer for themselves, panels for their buttons', () => {
      const panel = add(stage, new Node(), 'panel', 0, 0, 900);
      // `|| undefined` matters: a plain false would declare that the other buttons cost something,
      // instead of leaving the question open.
      panel.isFree = ({ name }) => name === 'close' || undefined;
      const door = add(panel, new Control(), 'door', 0, 0, 200);
      const list = add(panel, new Node(), 'list', 0, 0, 200);
      // The cell's own `isFree` makes the second tap wait; otherwise a line with an empty target
      // name would appear between the two expected ones.
      add(list, new Node(), '', 0, 0, 200).isFree = false;
      const close = add(panel, new Control(), 'close', 0, 0, 200);
      list.visible = close.visible = false;
      hear(panel, 'click');
      tap(100, 100);
      door.visible = false;
      list.visible = true;
      vi.advanceTimersByTime(400);
      tap(100, 100);
      close.visible = true;
      vi.advanceTimersByTime(400);
      tap(100, 100);
      expect(heard).toEqual(['panel click:door', 'panel click:close']);
    });
  });

  test("don't follow a hold", () => {
    const button = add(stage, new Node(), 'button', 0, 0, 100);
    button.holdTime = 500;
    hear(button, 'hold', 'click');
    pointer.down(50, 50);
    // Holds are timed by `mainTimer`, so the fake `performance` clock stays put. With a `holdTime`
    // of 500, 490 ms still end in a click, while 510 ms give a hold that swallows it.
    mainTimer.advance(490);
    pointer.up();
    pointer.down(50, 50);
    mainTimer.advance(510);
    pointer.up();
    expect(heard).toEqual(['button click:button', 'button hold:button']);
  });
});

test('a finger is idle if it has rested for long, drags nothing and holds nothing', () => {
  const idleOn = (x: number, slide = 0) => {
    const start = performance.now();
    pointer.down(x, 50, start);
    pointer.move(x, 50 + slide);
    const isSoon = pointer.isIdle(start + 500);
    // Gives a hold the time to start before the second question. `isIdle` is told the time as an
    // argument, so the fake clock need not move.
    mainTimer.advance(700);
    const isIdle = pointer.isIdle(start + 3000);
    pointer.up();
    return [isSoon, isIdle];
  };
  const map = add(stage, new Node(), 'map', 0, 0, 400);
  map.on('press', map, (input) => input.drag(map));
  add(stage, new Control(), 'button', 100, 0, 100);
  add(stage, new Control(), 'repeats', 200, 0, 100).on('press', heard, () => {});
  add(stage, new Node(), 'hero', 300, 0, 100).on('hold', heard, () => {});
  expect(idleOn(50)).toEqual([false, true]);
  // A button without such listeners leaves the finger idle; one with its own "press" listener or a
  // node that listens to "hold" may be using the finger, so another finger must not replace it.
  expect([150, 250, 350].map((x) => idleOn(x)[1])).toEqual([true, false, false]);
  expect(idleOn(50, 60)).toEqual([false, false]);
});

describe('drags', () => {
  function map(options: Parameters<PointerInput['drag']>[1]) {
    const node = add(stage, new Node(), 'map', 0, 30, 500);
    node.on('press', node, (input) => input.drag(node, options));
    return node;
  }

  test('need more than a tapping finger slides', () => {
    const house = add(map({}), new Node(), 'house', 0, 0, 100);
    hear(house, 'click');
    pointer.down(50, 50);
    // A slide of 4 and 16 pixels, about 16.5 in all, is still below what starts a drag.
    pointer.move(54, 66);
    pointer.up();
    expect(heard).toEqual(['house click:house']);
  });

  test("take the pointer from nodes inside, and don't click", () => {
    const node = map({});
    const house = add(node, new Node(), 'house', 0, 0, 100);
    hear(house, 'press', 'out', 'release', 'click');
    hear(stage, 'release', 'click');
    swipe([50, 50], [150, 90]);
    pointer.up();
    expect(heard).toEqual(['house press:house', 'house out:house', 'stage release:house']);
    // The map has moved by the finger's full 100 pixels: the distance needed to recognise the drag
    // is not lost.
    expect(node.x).toBe(100);
  });

  test('stay within the area; with zero height they react only to horizontal movement', () => {
    // The node's x may run from -200 to 0, and its y is fixed at 30. The second swipe asks for far
    // more and ends at -200; the vertical one is no drag at all, so it ends as the single click.
    const node = map({ area: { x: -200, y: 30, width: 200, height: 0 } });
    hear(node, 'click');
    swipe([300, 100], [150, 90]);
    pointer.up();
    expect([node.x, node.y]).toEqual([-150, 30]);
    swipe([300, 100], [-900, 100]);
    pointer.up();
    expect(node.x).toBe(-200);
    swipe([100, 100], [100, 150]);
    pointer.up();
    expect(heard).toEqual(['map click:map']);
  });

  test('have inertia until they are caught or the node is moved by other code', () => {
    const node = map({ area: { x: -5000, y: 30, width: 5000, height: 0 }, inertia: true });
    hear(node, 'click');
    swipe([400, 100], [200, 100]);
    pointer.up();
    const left = node.x;
    frame();
    expect(node.x).toBeLessThan(left - 10);
    // Touching the map stops it where it is. That touch is used up by the catch, so its release is
    // not a click either.
    pointer.down(100, 100);
    const caught = node.x;
    frame();
    pointer.up();
    expect(node.x).toBe(caught);
    expect(heard).toEqual([]);
  });

  test('leave nothing gliding after a tap that has slipped', () => {
    const node = map({ area: { x: -5000, y: 30, width: 5000, height: 0 }, inertia: true });
    swipe([400, 100], [376, 100]);
    pointer.up();
    const { x } = node;
    frame();
    expect(node.x).toBe(x);
  });

  test.each([
    ['a fast page receives it', 10, 16],
    ['a slow page receives it late, in two movements', 2, 300],
    ['a slow page receives it late, in one movement', 1, 300],
  ])('follow the same flick equally far: %s', (_, steps, delay) => {
    const node = map({ area: { x: -5000, y: 30, width: 5000, height: 0 }, inertia: true });
    const start = performance.now();
    pointer.down(400, 100, start);
    for (let i = 1; i <= steps; i++) {
      vi.advanceTimersByTime(delay);
      // The timestamps describe the same flick in all rows, 300 pixels in 100 ms, however late the
      // page gets the movements. Speed must come from them: by the page's clock the last row would
      // be 300 pixels in 300 ms, a third of the speed.
      pointer.move(400 - (300 * i) / steps, 100, start + (100 * i) / steps);
    }
    vi.advanceTimersByTime(delay);
    pointer.up(start + 110);
    expect(node.x).toBe(-300);
    // 3 pixels per ms, less the friction.
    mainTimer.advance(20);
    expect(node.x).toBeCloseTo(-359, 0);
  });

  test('spring back from outside the area', () => {
    // The finger pulls 800 pixels beyond the right bound of 0, but `elastic` keeps the node within
    // 80.
    const node = map({ area: { x: -100, y: 30, width: 100, height: 0 }, elastic: 80 });
    swipe([100, 100], [900, 100]);
    expect(node.x).toBeGreaterThan(30);
    expect(node.x).toBeLessThan(80);
    pointer.up();
    frame();
    // A tap doesn't stop it there.
    tap(100, 100);
    // These 30 frames last 480 ms, longer than the default `backTime` of 300, so the node must be
    // back at the bound.
    for (let i = 0; i < 30; i++) frame();
    expect(node.x).toBe(0);
  });
});
