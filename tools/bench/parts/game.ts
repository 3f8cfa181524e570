/** The real game on its own clock in a browser, with a player in it and the functions of `pages/screens.ts` to go about. */

import { build } from 'vite';
import { startServer } from '../../../server/startServer';
import { openBrowser } from '../../shot/browser';

const FOLDER = 'build/bench/screens';
/** By the clock: a busy machine may take long. */
const PATIENCE = 600_000;
/** A phone is so many times slower. */
const SLOWNESS = 6;

/** Everybody's `gifts` come before he logs in; `account` is his name. */
export async function playInBrowser(gifts: Record<string, string>) {
  await build({
    logLevel: 'error',
    // With their names, functions can be told apart in a profile.
    build: { outDir: FOLDER, minify: !process.argv.includes('--profile') },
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
  const server = await startServer({ port: 0, page: FOLDER, switches: { gifts: false } });
  const address = `http://localhost:${server.port}`;
  const body = new URLSearchParams(gifts);
  const given = await fetch(`${address}/test/gifts`, { method: 'POST', body });
  if (!given.ok) throw new Error(`no such gifts: ${await given.text()}`);

  const browser = await openBrowser();
  const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
  const tool = await page.context().newCDPSession(page);
  // What runs this file gives functions their names by this.
  await page.addInitScript('globalThis.__name = (named) => named');
  await page.addInitScript(countSlowly, SLOWNESS);

  await page.goto(`${address}/?account=${gifts.account}&blockGuide=true`);
  await page.waitForSelector('#cover.gone', { state: 'attached' });

  /** Asks until nothing is in the way any more. */
  async function until(question: string) {
    for (const end = Date.now() + PATIENCE; ; ) {
      const why = await page.evaluate(
        `window.bench ? bench.${question} : 'the page does not come'`,
      );
      if (!why) return;
      if (Date.now() > end) throw new Error(`${why}`);
      await page.waitForTimeout(200);
    }
  }

  /**
   * How long a slow phone stands still at most meanwhile, in ms. A browser that plays a slow one would wait by the clock,
   * and so count what others do on a busy machine.
   */
  async function longestStandstill(run: () => Promise<unknown>): Promise<number> {
    await browser.startTracing(page, { categories: ['toplevel'] });
    await run();
    return SLOWNESS * longestTask(await browser.stopTracing());
  }

  async function end(): Promise<never> {
    await browser.close();
    await server.close();
    process.exit();
  }
  return { browser, page, tool, until, longestStandstill, end };
}

/**
 * Runs in the page, and lets its clock count what a slow phone would take for a frame: by it the game decides how much it
 * does at once.
 */
function countSlowly(slowness: number) {
  const now = performance.now.bind(performance);
  const nextFrame = window.requestAnimationFrame.bind(window);
  let waited = 0;
  let begun: number | undefined;
  const extra = () => (begun === undefined ? 0 : (now() - begun) * (slowness - 1));
  performance.now = () => now() + waited + extra();
  window.requestAnimationFrame = (run) =>
    nextFrame((time) => {
      begun = now();
      run(time);
      waited += extra();
      begun = undefined;
    });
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
