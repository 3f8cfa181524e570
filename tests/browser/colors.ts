/**
 * Runs in the page of a test: draws a square with filters, and returns its colour on the screen.
 */

import { Box, brightness, type Node, Shape, stage } from '#engine';

const square = (fill: string) => new Shape().rect(0, 0, 100, 100, { fill });
const within = (child: Node) => {
  const box = new Box().size(100, 100);
  box.addChild(child);
  return box;
};
const BRIGHT = [brightness(20)];

const cases: Record<string, () => Node> = {
  gray: () => Object.assign(square('#ff0000'), { gray: true }),
  'half transparent': () => Object.assign(square('#ff0000'), { gray: true, alpha: 0.5 }),
  brighter: () => Object.assign(square('#336699'), { filters: BRIGHT }),
  'brighter, in a gray box': () =>
    Object.assign(within(Object.assign(square('#336699'), { filters: BRIGHT })), { gray: true }),
  'no longer gray': () => {
    // Drawn in gray first, so that the filter has to disappear from something already shown.
    // `colorOf` then adds the same box to the stage again.
    const box = stage.addChild(Object.assign(within(square('#336699')), { gray: true }));
    stage.step(0);
    return Object.assign(box, { gray: false });
  },
  'before a gray one': () => {
    const box = within(Object.assign(square('#ff0000'), { gray: true }));
    // Added last, so it covers the gray square and is the one that gets measured. The filter of
    // its neighbour must not affect it.
    box.addChild(square('#336699'));
    return box;
  },
};

/** Red, green and blue, on a white background. */
export function colorOf(name: string): number[] {
  for (const child of stage.children) child.visible = false;
  // Gives the half transparent square a known ground to blend with, whatever the stage has behind
  // it.
  const ground = stage.addChild(square('#ffffff'));
  const node = stage.addChild(cases[name]!());
  stage.step(0);
  const gl = stage.canvas!.getContext('webgl2')!;
  const pixel = new Uint8Array(4);
  // Rows count from the bottom in WebGL, so this is the point 50 pixels from the left and from the
  // top, in the middle of the square.
  gl.readPixels(50, stage.canvas!.height - 50, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
  node.destroy();
  ground.destroy();
  return [...pixel.slice(0, 3)];
}
