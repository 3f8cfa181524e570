/**
 * Runs the real game in a browser, in real time and with a logged-in player, and controls it with
 * `pages/screens.ts`.
 */

import { build } from 'vite';
import { startServer } from '../../../server/startServer';
import { openBrowser } from '../../shot/browser';

const FOLDER = 'build/bench/screens';
/** Timeout in real time, because the machine may be busy. */
const PATIENCE = 600_000;
/** Slowdown that simulates a phone. */
const SLOWNESS = 6;

/** `gifts` are given before the login; `account` is the player's name. */
export async function playInBrowser(gifts: Record<string, string>) {
  await build({
    logLevel: 'error',
    // Keep function names for the profile.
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
  // The TypeScript runner uses this helper for function names.
  await page.addInitScript('globalThis.__name = (named) => named');
  await page.addInitScript(countSlowly, SLOWNESS);

  await page.goto(`${address}/?account=${gifts.account}&blockGuide=true`);
  await page.waitForSelector('#cover.gone', { state: 'attached' });

  /** Repeats a question until it returns no reason to wait. */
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
   * Longest freeze of a slow phone during `run`, in ms. Measured in CPU time and multiplied,
   * because throttling the browser would include the machine's other load.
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
 * Runs in the page and slows its clock down to a phone's speed, because the game limits the work
 * per frame by time.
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

/** Longest task of the page in ms of CPU time. */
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
