/**
 * Runs in the page of a test: draws white squares of 100 pixels with different clips, and returns
 * the white area.
 */

import { Box, type Node, Shape, stage } from '#engine';

/**
 * Reaches from 10 to 70 across and from 20 to 50 down, so it cuts something off each side of the
 * square.
 */
const CLIP = { x: 10, y: 20, width: 60, height: 30 };
const square = () => new Shape().rect(0, 0, 100, 100, { fill: '#ffffff' });

function clipped(...children: Node[]): Box {
  const box = new Box().size(100, 100);
  for (const child of children) box.addChild(child);
  box.clip = CLIP;
  return box;
}

function around(child: Node): Box {
  const box = new Box().size(200, 200);
  box.addChild(child);
  return box;
}

/**
 * Functions, so that a node is made, and for some cases already drawn, only when its case is asked
 * for.
 */
const cases: Record<string, () => Node> = {
  plain: () => clipped(square()),
  // The inner clip is moved to 30 to 90 across and 25 to 55 down. What it shares with the outer
  // one is 30 to 70 and 25 to 50.
  nested: () => clipped(clipped(square()).pos(20, 5)),
  'scaled and mirrored': () => clipped(square()).scale(-2, 0.5),
  'on its side': () => Object.assign(clipped(square()), { rotation: 90 }),
  'below a filter': () => Object.assign(around(clipped(square()).pos(50, 0)), { gray: true }),
  'around a filter': () => clipped(Object.assign(square(), { gray: true }), square()),
  'around a clip below a filter': () =>
    clipped(Object.assign(around(clipped(square()).pos(20, 5)), { gray: true })),
  'turned while it is shown': () => {
    // Drawn once before the turn, so that anything kept from the first frame has to be brought up
    // to date.
    const box = show(clipped(square()));
    return Object.assign(box, { rotation: 90 });
  },
  'changed while it is shown': () => {
    const box = show(clipped(square()));
    // A new object, as `CLIP` is shared by all boxes. The right edge moves to 10 + 5 = 15.
    return Object.assign(box, { clip: { ...CLIP, width: 5 } });
  },
  'in a still picture': () => {
    const box = show(around(clipped(square())));
    stage.still = box;
    return box;
  },
};

function show<Any extends Node>(node: Any): Any {
  // Leaves room for the cases that reach to the left: the mirrored one begins at 300 - 140 = 160,
  // clear of the corner where `whiteOf` puts its next square.
  stage.addChild(node.pos(300, 300));
  stage.step(0);
  return node;
}

/** Returns the bounds of the white area relative to the node, and the number of white pixels. */
export function whiteOf(name: string): number[] {
  // Undoes what an earlier case may have left behind, so that nothing else on the stage adds white
  // pixels.
  stage.still = undefined;
  for (const child of stage.children) child.visible = false;
  const node = show(cases[name]!());
  // The next node must not be clipped.
  const next = stage.addChild(square().pos(0, 0));
  stage.step(0);
  const white = pixels();
  const isWhite = ({ x, y }: { x: number; y: number }) => x >= 100 || y >= 100;
  const own = white.filter(isWhite);
  node.destroy();
  next.destroy();
  // The next square has to be complete, with 10000 pixels in the corner. This also requires that
  // one unit of the stage is one pixel of the canvas.
  if (white.length - own.length !== 100 * 100) throw new Error('the next one is clipped too');
  const xs = own.map(({ x }) => x - 300);
  const ys = own.map(({ y }) => y - 300);
  // One more than the last white pixel, so that the end minus the start is the width: pixels 310
  // to 369 give 10 and 70.
  const end = (all: number[]) => all.reduce((one, other) => Math.max(one, other), -1000) + 1;
  const start = (all: number[]) => all.reduce((one, other) => Math.min(one, other), 1000);
  return [start(xs), start(ys), end(xs), end(ys), own.length];
}

function pixels() {
  const canvas = stage.canvas!;
  const { width, height } = canvas;
  const gl = canvas.getContext('webgl2')!;
  const bytes = new Uint8Array(width * height * 4);
  // Has to follow the drawing without a pause, as a WebGL canvas may lose its content once the
  // browser has shown it.
  gl.readPixels(0, 0, width, height, gl.RGBA, gl.UNSIGNED_BYTE, bytes);
  const white: { x: number; y: number }[] = [];
  for (let i = 0; i < width * height; i++) {
    // WebGL starts with the bottom row, so `y` is turned around. The red byte alone is enough to
    // tell white from a dark ground.
    if (bytes[i * 4]! > 128) white.push({ x: i % width, y: height - 1 - Math.floor(i / width) });
  }
  return white;
}
