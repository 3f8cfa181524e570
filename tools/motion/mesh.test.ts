/*
 * Paints simple shapes into pixel buffers, has `meshOf` build their meshes, and checks these
 * geometrically. A mesh must cover the sampled visible pixels, yet stay within the corner limit
 * and clearly below the full area.
 */
import { expect, test } from 'vitest';
import { meshOf } from './mesh';

/**
 * 203 is no multiple of the field size, so rows have fractional heights.
 */
const [WIDTH, HEIGHT] = [300, 203];
const WHOLE = { x: 0, y: 0, width: WIDTH, height: HEIGHT };

/** Creates a picture that is opaque where `isThere` returns true. */
function paint(isThere: (x: number, y: number) => boolean) {
  const data = new Uint8Array(WIDTH * HEIGHT * 4);
  for (let pixel = 0; pixel < WIDTH * HEIGHT; pixel++) {
    if (isThere(pixel % WIDTH, Math.floor(pixel / WIDTH))) data[pixel * 4 + 3] = 255;
  }
  return { width: WIDTH, height: HEIGHT, data };
}

type Point = readonly [x: number, y: number];
/**
 * The sign tells on which side of the line from a to b the point lies; the absolute value is twice
 * the triangle's area.
 */
const side = ([ax, ay]: Point, [bx, by]: Point, [x, y]: Point) =>
  (bx - ax) * (y - ay) - (by - ay) * (x - ax);

test.each([
  ['a ring', (x: number, y: number) => Math.abs(Math.hypot(x - 150, (y - 101) * 1.5) - 130) < 16],
  ['a slanting beam', (x: number, y: number) => Math.abs(x - y * 1.4) < 12],
  ['two ends', (x: number) => x < 20 || x > 285],
])('%s is drawn whole, and little else', (_, isThere) => {
  const { corners, triangles } = meshOf(paint(isThere), WHOLE)!;
  expect(corners.length).toBeLessThanOrEqual(100);
  const corner = (at: number) => corners[triangles[at]!]!;
  const faces = Array.from(
    { length: triangles.length / 3 },
    (_, at) => [corner(at * 3), corner(at * 3 + 1), corner(at * 3 + 2)] as const,
  );
  const isDrawn = (point: Point) =>
    faces.some(([a, b, c]) => {
      const sides = [side(a, b, point), side(b, c, point), side(c, a, point)];
      // Accepts either sign, as triangles may run clockwise or anticlockwise. Points on an edge
      // count as drawn.
      return sides.every((one) => one >= 0) || sides.every((one) => one <= 0);
    });
  const missing: Point[] = [];
  for (let y = 0; y < HEIGHT; y += 3) {
    for (let x = 0; x < WIDTH; x += 3) {
      // Tests the pixel's centre, not its corner.
      if (isThere(x, y) && !isDrawn([x + 0.5, y + 0.5])) missing.push([x, y]);
    }
  }
  expect(missing).toEqual([]);
  const area = faces.reduce((sum, [a, b, c]) => sum + Math.abs(side(a, b, c)) / 2, 0);
  expect(area).toBeLessThan(WIDTH * HEIGHT * 0.6);
});

test('a full picture gets no mesh', () => {
  expect(
    meshOf(
      paint(() => true),
      WHOLE,
    ),
  ).toBeUndefined();
});
