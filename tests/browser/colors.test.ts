/** Colours on the screen match the files, or the filters of a node. */

import { beforeAll, describe, expect, test } from 'vitest';
import { findBrowser } from '../../tools/shot/browser';
import type { Screen } from '../../tools/shot/screen';
import { openDemo } from './openDemo';

describe.skipIf(!(await findBrowser()))('the colours of', () => {
  let screen: Screen;
  beforeAll(async () => {
    const demo = await openDemo(750, 1334);
    screen = demo.screen;
    return demo.close;
  });

  // Pure red turns into a gray of 79, and at half opacity on white into (79 + 255) / 2 = 167.
  // Brightness 20 adds 51, a fifth of 255, to each part: 51, 102, 153 become 102, 153, 204.
  test.each([
    ['gray', [79, 79, 79]],
    ['half transparent', [167, 167, 167]],
    ['brighter', [102, 153, 204]],
    ['brighter, in a gray box', [141, 141, 141]],
    ['no longer gray', [51, 102, 153]],
    ['before a gray one', [51, 102, 153]],
  ])('a square, %s', async (name, wanted) => {
    const call = `import('/tests/browser/colors.ts').then((page) => page.colorOf('${name}'))`;
    const color = (await screen.page.evaluate(call)) as number[];
    // A difference of 1 is accepted, as blending and filters may round differently.
    for (const [at, share] of color.entries())
      expect(Math.abs(share - wanted[at]!)).toBeLessThan(2);
  });

  test('a large picture, which arrives in portions', async () => {
    const call = "import('/tests/browser/largePicture.ts').then((page) => page.colors())";
    const { shown, drawn } = (await screen.page.evaluate(call)) as Record<string, number[][]>;
    // Compared exactly, unlike the squares above: both lists come from the same page, and no
    // filter is expected between them.
    expect(shown).toEqual(drawn);
  });

  test('many icons, after the GPU context was lost twice', async () => {
    const inPage = (call: string) =>
      screen.page.evaluate(`import('/tests/browser/lostContext.ts').then((page) => page.${call})`);
    await inPage('loseContext()');
    // Asks repeatedly until the answer fits, as the pictures needn't be back as soon as
    // `loseContext` is done.
    await expect.poll(() => inPage('differences()')).toEqual([0, 36]);
  });
});
