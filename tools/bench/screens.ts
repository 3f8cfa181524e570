/**
 * What the screens of the real game cost in a browser on its own clock: how long a slow phone stands still while one opens,
 * what it takes to draw, and how many pictures a second it shows.
 */

import { build } from 'vite';
import { startServer } from '../../server/startServer';
import { openBrowser } from '../shot/browser';

const PAGE = 'build/bench/screens';
/** They make five with the two whom everybody has. */
const HEROES = '100105,100205,100605';
/** By the clock: a busy machine may take long. */
const PATIENCE = 600_000;
/** Screens have slid in, and what lies behind a popup has become one picture. */
const REST = 1500;

/** A phone is so many times slower. */
const SLOWNESS = 6;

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
  ['a victory', ["tap('btnSkip')"], 'btnConfirm'],
];

await build({
  logLevel: 'error',
  build: { outDir: PAGE },
  publicDir: false,
  plugins: [
    {
      name: 'bench',
      transformIndexHtml: {
        order: 'pre',
        handler: (html) =>
          html.replace(
            '</body>',
            '<script type="module" src="/tools/bench/pages/screens.ts"></script></body>',
          ),
      },
    },
  ],
});
const server = await startServer({ port: 0, page: PAGE, switches: { gifts: false } });
const address = `http://localhost:${server.port}`;
const body = new URLSearchParams({ account: 'ann', level: '30', stage: '13', heroes: HEROES });
await fetch(`${address}/test/gifts`, { method: 'POST', body });

const browser = await openBrowser();
const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
const system = await browser.newBrowserCDPSession();
const tool = await page.context().newCDPSession(page);
const slowDown = (rate: number) => tool.send('Emulation.setCPUThrottlingRate', { rate });

await slowDown(SLOWNESS);
await page.goto(`${address}/?account=ann&blockGuide=true`);
await page.waitForSelector('#cover.gone', { state: 'attached' });

for (const [name, way, shows] of screens) {
  await slowDown(SLOWNESS);
  await browser.startTracing(page, { categories: ['toplevel'] });
  for (const step of way) await until(step);
  await until(`lacks(${JSON.stringify(shows)})`);
  await page.waitForTimeout(REST);
  const longest = longestTask(await browser.stopTracing());
  await slowDown(1);
  const rate = (await page.evaluate('bench.rate()')) as number;
  const ratio = await costBesidePicture();
  console.log(
    `${name}: ${ratio.toFixed(1)} x one picture, ${rate.toFixed(0)} a second; stood still for ${longest.toFixed(0)} ms`,
  );
}
await browser.close();
await server.close();
process.exit();

/** Asks until nothing is in the way any more. */
async function until(question: string) {
  for (const end = Date.now() + PATIENCE; ; ) {
    const why = await page.evaluate(`window.bench ? bench.${question} : 'the page does not come'`);
    if (!why) return;
    if (Date.now() > end) throw new Error(`${why}`);
    await page.waitForTimeout(200);
  }
}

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

/** How long the page was busy with one thing, in ms of the processor's own time: others may use the machine too. */
function longestTask(trace: Buffer): number {
  interface Entry {
    name: string;
    pid: number;
    tid: number;
    tdur?: number;
    args: { name?: string };
  }
  const { traceEvents } = JSON.parse(trace.toString()) as { traceEvents: Entry[] };
  const threads = traceEvents.filter(({ args }) => args.name === 'CrRendererMain');
  const tasks = traceEvents.filter(
    ({ name, pid, tid }) =>
      name.endsWith('RunTask') && threads.some((one) => one.pid === pid && one.tid === tid),
  );
  return Math.max(...tasks.map(({ tdur = 0 }) => tdur / 1000));
}
