/**
 * Cost of the real game's screens in a browser: freeze of a slow phone when opening, drawing time,
 * and frames per second.
 */

import { playInBrowser } from './parts/game';

/** These heroes complete a line-up of five. */
const HEROES = '100105,100205,100605';
/**
 * Delay in ms after which opening animations have ended and the background of a popup is cached.
 */
const REST = 1500;

/** Each screen, the steps to get there from the previous one, and a node that must be visible. */
const screens: [name: string, way: string[], shows: string][] = [
  ['the city', ['isOut()'], 'btnAutoHuting'],
  ['... below a popup', ['popup(true)'], 'daojutips12'],
  ['a hero', ['popup(false)', "tap('btnAibo')", "tap('kapaibeibao/icon:1')"], 'hero'],
  [
    'the hunt',
    ["tap('hero/btnClose')", "tap('kapai/btnClose')", "tap('btnAutoHuting')"],
    'btnChlg',
  ],
  ['a fight', ["tap('btnChlg')"], 'btnSkip'],
  ['a victory', ['endFight()'], 'btnConfirm'],
];

const { browser, page, until, longestStandstill, end } = await playInBrowser({
  account: 'ann',
  level: '30',
  stage: '13',
  heroes: HEROES,
});
const system = await browser.newBrowserCDPSession();

for (const [name, way, shows] of screens) {
  const longest = await longestStandstill(async () => {
    for (const step of way) await until(step);
    await until(`lacks(${JSON.stringify(shows)})`);
    await page.waitForTimeout(REST);
  });
  const rate = (await page.evaluate('bench.rate()')) as number;
  const ratio = await costBesidePicture();
  console.log(
    `${name}: ${ratio.toFixed(1)} x one picture, ${rate.toFixed(0)} a second; stood still for ${longest.toFixed(0)} ms`,
  );
}
await end();

/** Cost of drawing the screen relative to a single full-screen picture. */
async function costBesidePicture(): Promise<number> {
  await page.evaluate('bench.rest(true)');
  const screen = await costOfDrawing();
  await page.evaluate('bench.alone()');
  const picture = await costOfDrawing();
  await page.evaluate('bench.back()');
  await page.evaluate('bench.rest(false)');
  return screen / picture;
}

/** CPU time, because wall-clock time would be distorted by other load. */
async function costOfDrawing(): Promise<number> {
  const before = await timeOfGraphics();
  await page.evaluate('bench.draw()');
  return (await timeOfGraphics()) - before;
}

async function timeOfGraphics(): Promise<number> {
  const { processInfo } = await system.send('SystemInfo.getProcessInfo');
  return processInfo.find(({ type }) => type === 'GPU')!.cpuTime;
}
