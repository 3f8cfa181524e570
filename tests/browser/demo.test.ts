/** Uses the demo page like a player, in a real browser. */

import { beforeAll, describe, expect, test } from 'vitest';
import { findBrowser, NO_BROWSER } from '../../tools/shot/browser';
import type { Screen } from '../../tools/shot/screen';
import { openDemo } from './openDemo';

/**
 * In the order of the page's menu, as `openPage` turns a title into the number of its item: '列表'
 * is `item1`.
 */
const PAGES = '控件 列表 文字 图片 角色 特效 伙伴 数量 物品 动态 部件 窗口'.split(' ');

interface Finger {
  x: number;
  y: number;
  id: number;
}

/**
 * Awaited while the file loads, because `skipIf` needs the answer before any test runs.
 */
const hasBrowser = !!(await findBrowser());
if (!hasBrowser) {
  // Vitest would hide this in `console`, as no test fails.
  process.stderr.write(`browser tests left out: ${NO_BROWSER}\n`);
}

describe.skipIf(!hasBrowser)('the demo page', () => {
  // All tests share one page, so whatever a test leaves in a field or on the stage is there for
  // the next one.
  let screen: Screen;
  beforeAll(async () => {
    const demo = await openDemo(375, 667);
    screen = demo.screen;
    return demo.close;
  });

  const openPage = (title: string) => screen.tap(`item${PAGES.indexOf(title)}`);

  test('shows all its pages without errors', async () => {
    for (const page of PAGES) await openPage(page);
    expect(screen.errors).toEqual([]);
  });

  test('a slider follows the finger, and text fields restrict their input', async () => {
    await openPage('控件');
    await screen.drag('sliderCount', 60, 0);
    const value = await screen.read('sliderCount', 'value');
    expect(value).toBeGreaterThan(50);
    // The bar follows the slider on a scale from 0 to 1: a value of 80 gives 0.8.
    expect(await screen.read('proExp', 'value')).toBe(value / 100);
    await screen.tap('inputName');
    await screen.page.keyboard.type('Ann of the mountains');
    await screen.tap('inputAmount');
    await screen.page.keyboard.type('12 items');
    await screen.tap('labTitle');
    // The name keeps its first seven characters, including the space at the end, and the amount
    // keeps just the digits of "12 items".
    expect(await screen.read('inputName', 'text')).toBe('Ann of ');
    expect(await screen.read('inputAmount', 'text')).toBe('12');
  });

  test('a tap outside a field accepts the word that is still being composed', async () => {
    await openPage('控件');
    const tool = await screen.page.context().newCDPSession(screen.page);
    await screen.tap('inputAmount');
    // Leaves "34" in composition, as an input method does before a word is accepted. The field
    // still reads "12", which the test before this one has typed.
    await tool.send('Input.imeSetComposition', { text: '34', selectionStart: 2, selectionEnd: 2 });
    expect(await screen.read('inputAmount', 'text')).toBe('12');
    const touchPoints = [{ x: 5, y: 5 }];
    await tool.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
    // Checked before the finger is lifted: the touch itself has to accept the word, not the tap
    // that it becomes.
    expect(await screen.read('inputAmount', 'text')).toBe('1234');
    await tool.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  });

  test('a second finger counts while a thumb rests at the edge, but not during a drag', async () => {
    await openPage('控件');
    const tool = await screen.page.context().newCDPSession(screen.page);
    // The points are the fingers that are on the screen after the event. Leaving one out of the
    // list lifts it, so a `touchEnd` with the thumb lifts the other finger, and an empty one lifts
    // the thumb.
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Finger[]) =>
      tool.send('Input.dispatchTouchEvent', { type, touchPoints });
    const count = () => screen.readAtRest('sliderCount', 'value');
    const finger = { ...(await screen.placeOf('btnGold')), id: 2 };
    const before = await count();

    const thumb = { x: 2, y: 600, id: 1 };
    await touch('touchStart', thumb);
    // Gives the thumb time to count as resting before the second finger comes down.
    await screen.page.waitForTimeout(2100);
    await touch('touchStart', thumb, finger);
    await touch('touchEnd', thumb);
    await touch('touchEnd');
    const after = await count();
    expect(after).toBe(before + 10);

    const knob = { ...(await screen.placeOf('sliderCount')), id: 1 };
    await touch('touchStart', knob);
    await touch('touchMove', { ...knob, x: knob.x + 60 });
    const dragged = await count();
    expect(dragged).not.toBe(after);
    // Waits as long as above, so that the drag, and not the time, is what makes the difference for
    // the second finger.
    await screen.page.waitForTimeout(2100);
    await touch('touchStart', { ...knob, x: knob.x + 60 }, finger);
    await touch('touchEnd', { ...knob, x: knob.x + 60 });
    await touch('touchEnd');
    expect(await count()).toBe(dragged);
  });

  test('a tap stays a tap if the page freezes before it hears of its end', async () => {
    await openPage('控件');
    const tool = await screen.page.context().newCDPSession(screen.page);
    const before = await screen.readAtRest('sliderCount', 'value');
    // Blocks the page for 900 ms at the touch, and reports its end two frames later, so the stage
    // may draw before it hears that the finger is up. The listener for `hold` does nothing, but
    // gives the stage a reason to tell a long press from a tap.
    await screen.page.evaluate(`import('/src/engine/index.ts').then(({ stage }) => {
      stage.on('hold', stage, () => {});
      stage.canvas.addEventListener('pointerdown', ({ pointerId }) => {
        for (const end = performance.now() + 900; performance.now() < end; );
        const lift = () => stage.canvas.dispatchEvent(new PointerEvent('pointerup', { pointerId }));
        requestAnimationFrame(() => requestAnimationFrame(lift));
      }, { once: true });
    })`);
    const touchPoints = [await screen.placeOf('btnGold')];
    await tool.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
    await screen.page.waitForTimeout(100);
    await tool.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    // Exactly one step of 10: the tap is neither lost nor counted twice, although its end is
    // reported by the script and by the browser.
    expect(await screen.readAtRest('sliderCount', 'value')).toBe(before + 10);
    // The page is shared, so the listener would otherwise stay for the tests that follow.
    await screen.page.evaluate(`import('/src/engine/index.ts').then(({ stage }) => {
      stage.off('hold', stage);
    })`);
  });

  test('a flick scrolls equally far if the page freezes meanwhile', async () => {
    await openPage('列表');
    const tool = await screen.page.context().newCDPSession(screen.page);
    const { x, y } = await screen.placeOf('listItem');
    const place = () => screen.readAtRest('listItem', 'scrollBar.value');
    const flick = async (freeze: number) => {
      const from = await place();
      const start = Date.now() / 1000;
      const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ms: number) => {
        // The finger moves up by one pixel per millisecond, so the flick has the same speed each
        // time.
        const touchPoints = type === 'touchEnd' ? [] : [{ x, y: y - ms }];
        // The protocol takes seconds. The times are set here, as those of arrival would be wrong
        // for touches that wait for a frozen page.
        const timestamp = start + ms / 1000;
        return tool.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp });
      };
      // Sends everything without waiting for answers, so that the touches pile up while the page
      // is busy. Awaiting each one would spread them out after the freeze.
      await Promise.all([
        screen.page.evaluate(
          `for (const end = performance.now() + ${freeze}; performance.now() < end; );`,
        ),
        touch('touchStart', 0),
        ...[20, 40, 60, 80, 100].map((ms) => touch('touchMove', ms)),
        touch('touchEnd', 110),
      ]);
      return (await place()) - from;
    };
    const far = await flick(0);
    // The second flick starts where the first one ended, so distances are compared, not positions.
    // A tenth is allowed for differences in the timing of frames.
    expect(Math.abs((await flick(300)) - far)).toBeLessThan(far / 10);
  });

  test('a list scrolls when dragged and selects when tapped', async () => {
    await openPage('列表');
    await screen.drag('listItem', 0, -100);
    expect(await screen.readAtRest('listItem', 'scrollBar.value')).toBeGreaterThan(100);
    // -1 means that nothing is selected: the drag must not count as a tap on the row where it
    // began.
    expect(await screen.read('listItem', 'selectedIndex')).toBe(-1);
    // The centre may be between two rows, and a tap on a moving list only stops it.
    const tapped = async () => {
      await screen.drag('listItem', 0, -40);
      await screen.readAtRest('listItem', 'scrollBar.value');
      await screen.tap('listItem');
      return screen.read('listItem', 'selectedIndex');
    };
    // Each attempt scrolls a little further, so a tap that hit a gap is followed by one at another
    // place.
    await expect.poll(tapped, { timeout: 60_000 }).toBeGreaterThan(0);
  });

  test('a picture can be dragged within its bounds', async () => {
    await openPage('图片');
    await screen.drag('imgHero', 0, -300);
    expect(await screen.readAtRest('imgHero', 'y')).toBe(786);
  });

  test('however late something is drawn, taps count only when players could react to it', async () => {
    // Runs code in the page with `Box` and `stage` at hand. Calls share no local variables, which
    // is why the box is kept as `window.late`.
    const run = (code: string) =>
      screen.page.evaluate(
        `import('/src/engine/index.ts').then(async ({ Box, stage }) => { ${code} })`,
      );
    const clicks = () => run('return late.clicks');
    await run(`
      const late = Object.assign(stage.addChild(new Box()).size(750, 1334), { clicks: 0 });
      late.on('click', late, () => late.clicks++);
      late.prepare = () => late.isPrepared;
      stage.preparations.add(late.prepare);
      late.ignoreEarlyClicks();
      window.late = late;
    `);
    // Shows that waiting isn't enough: as long as the box isn't prepared, a click doesn't count
    // however late it comes.
    await screen.page.waitForTimeout(600);
    await screen.page.mouse.click(200, 300);
    expect(await clicks()).toBe(0);
    // Waits for a frame drawn after the preparation, and then for the moment from which clicks
    // count. Checking just one of them could let the click come too early.
    await run(`
      late.isPrepared = true;
      const { drawn } = stage;
      while (stage.drawn === drawn || performance.now() < late.clicksCountFrom) {
        await new Promise((done) => setTimeout(done, 20));
      }
    `);
    await screen.page.mouse.click(200, 300);
    expect(await clicks()).toBe(1);
    // The box covers the stage and would catch the taps of the next tests.
    await run('stage.preparations.delete(late.prepare); late.destroy()');
  });

  test('the canvas has the resolution of the screen to which the window was moved', async () => {
    const tool = await screen.page.context().newCDPSession(screen.page);
    const canvas = screen.page.locator('canvas');
    // Widths of 750 and then 375 are expected. Ending with 1 also shows that the canvas gets
    // smaller again.
    for (const deviceScaleFactor of [2, 1]) {
      const metrics = { width: 375, height: 667, deviceScaleFactor, mobile: false };
      await tool.send('Emulation.setDeviceMetricsOverride', metrics);
      // Polled, because the page hears of the new resolution some time after the command is done.
      await expect.poll(() => canvas.getAttribute('width')).toBe(`${375 * deviceScaleFactor}`);
    }
  });

  test('after a press of the back button that skipped entries, the next one works, too', async () => {
    // Browsers may treat history entries differently if they were added without an action by the
    // user, so there is a tap first.
    await screen.tap('labTitle');
    // Listens before going back, as both events come later. The key's default is prevented, so the
    // page stays, and the promise is fulfilled once the history has moved and its state can be
    // read.
    const press = `new Promise((pressed) => {
      stage.once('keyDown', undefined, (key) => {
        key.preventDefault();
        addEventListener('popstate', () => pressed([key.key, history.state.entriesBehind]), { once: true });
      });
      history.go(-10);
    })`;
    for (let count = 0; count < 2; count++) {
      const pressed = screen.page.evaluate(
        `import('/src/engine/index.ts').then(({ stage }) => ${press})`,
      );
      // Ten entries are behind again after each press. Without that, the second round would have
      // nothing to go back through.
      expect(await pressed).toEqual(['BrowserBack', 10]);
    }
  });
});
