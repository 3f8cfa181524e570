/** Clipped nodes show the same pixels, whatever is around or inside them. */

import { beforeAll, describe, expect, test } from 'vitest';
import { findBrowser } from '../../tools/shot/browser';
import type { Screen } from '../../tools/shot/screen';
import { openDemo } from './openDemo';

describe.skipIf(!(await findBrowser()))('a clip', () => {
  let screen: Screen;
  beforeAll(async () => {
    const demo = await openDemo(750, 1334);
    screen = demo.screen;
    // Vitest calls a function returned from `beforeAll` after the last test, which closes the
    // page.
    return demo.close;
  });

  // The numbers are the edges of the white area relative to the node. When scaled by -2 and 0.5, a
  // clip from 10 to 70 and from 20 to 50 reaches from -140 to -20 and from 10 to 25.
  test.each([
    ['plain', 10, 20, 70, 50],
    ['nested', 30, 25, 70, 50],
    ['scaled and mirrored', -140, 10, -20, 25],
    ['on its side', -50, 10, -20, 70],
    ['below a filter', 60, 20, 120, 50],
    ['around a filter', 10, 20, 70, 50],
    ['around a clip below a filter', 30, 25, 70, 50],
    ['turned while it is shown', -50, 10, -20, 70],
    ['changed while it is shown', 10, 20, 15, 50],
    ['in a still picture', 10, 20, 70, 50],
  ])('%s', async (name, left, top, right, bottom) => {
    const call = `import('/tests/browser/clips.ts').then((page) => page.whiteOf('${name}'))`;
    const white = await screen.page.evaluate(call);
    // The last number is the full area, 120 * 15 = 1800 in that case, so a hole inside the right
    // edges fails as well.
    expect(white).toEqual([left, top, right, bottom, (right - left) * (bottom - top)]);
  });
});
