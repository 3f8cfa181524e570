/**
 * What the screens of the real game cost in a browser on its own clock: how long a slow phone stands still while one opens,
 * what it takes to draw, and how many pictures a second it shows.
 */

import { playInBrowser } from './parts/game';

/** These heroes make five with the two whom everybody has. */
const HEROES = '100105,100205,100605';
/** Screens have slid in, and what lies behind a popup has become one picture. */
const REST = 1500;

/** The way to each screen from the one before, and what stands there then. */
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

/** What it takes to draw the screen, beside a single picture that fills it. */
async function costBesidePicture(): Promise<number> {
  await page.evaluate('bench.rest(true)');
  const screen = await costOfDrawing();
  await page.evaluate('bench.alone()');
  const picture = await costOfDrawing();
  await page.evaluate('bench.back()');
  await page.evaluate('bench.rest(false)');
  return screen / picture;
}

/** The processors' own time: by the clock, others who use the machine would hold up a large drawing more than a small one. */
async function costOfDrawing(): Promise<number> {
  const before = await timeOfGraphics();
  await page.evaluate('bench.draw()');
  return (await timeOfGraphics()) - before;
}

async function timeOfGraphics(): Promise<number> {
  const { processInfo } = await system.send('SystemInfo.getProcessInfo');
  return processInfo.find(({ type }) => type === 'GPU')!.cpuTime;
}
