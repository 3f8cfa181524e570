/**
 * Downloads of a visit: for a new player until his first hunt, and for a returning player.
 * `npm run bench -- visit --list` lists the files.
 */

import type { Page } from 'playwright-core';
import { build } from 'vite';
import { startServer } from '../../server/startServer';
import { openBrowser } from '../shot/browser';

/**
 * Builds the page with an additional module for controlling it, serves it from a local server, and
 * counts what a browser downloads in three visits. All visits share one browser context, so the
 * cache filled by one serves the next. `visit` records the requests through the browser's
 * debugging protocol and splits them at the moment its callback returns; `tell` prints the sums.
 */
const PAGE = 'build/bench/page';
/** Time without requests in ms after which a visit counts as complete. */
const QUIET = 6000;
const PATIENCE = 120_000;

interface Loaded {
  url: string;
  bytes: number;
  /** Time of the request. */
  at: number;
}

await build({
  logLevel: 'error',
  build: { outDir: PAGE },
  publicDir: false,
  plugins: [
    {
      name: 'visit',
      transform: (code, id) =>
        id.endsWith('/src/main.ts') ? `${code}\nimport '/tools/bench/pages/visit.ts';` : undefined,
    },
  ],
});
/**
 * Port 0 lets the system pick a free one, which `address` then reads from the server.
 */
const server = await startServer({ port: 0, page: PAGE, switches: { gifts: false } });
const browser = await openBrowser();
const context = await browser.newContext({ viewport: { width: 375, height: 667 } });
const address = `http://localhost:${server.port}`;

const first = await visit('?account=ann', async (page) => {
  // The page's `visit` object may not exist yet, hence the `?.`: `until` keeps asking until the
  // tap succeeds.
  await until(() => page.evaluate("window.visit?.tap('btnConfirm')"));
  await until(() => page.evaluate('visit.hunting'));
  return (await page.evaluate('visit.hunting')) as number;
});
tell('a newcomer until his first hunt', first.before);
tell('... and what comes then', first.after);
// The tutorial would lead away from the city.
const inCity = () => visit('?account=ann&blockGuide=true', async () => Date.now());
// Not reported: it fills the cache with what the city needs, so that the next visit is that of a
// returning player.
await inCity();
const second = await inCity();
tell('the next visit', [...second.before, ...second.after]);
await browser.close();
await server.close();
process.exit();

/** Downloads before and after the moment for which `wait` waits. */
async function visit(query: string, wait: (page: Page) => Promise<number>) {
  const page = await context.newPage();
  const tool = await context.newCDPSession(page);
  // Before `goto`, as requests made earlier would go unnoticed.
  await tool.send('Network.enable');
  const loaded = new Map<string, Loaded>();
  let last = Date.now();
  tool.on('Network.requestWillBeSent', ({ requestId, request, wallTime }) => {
    // `wallTime` is in seconds since the epoch; in ms it can be compared with the `Date.now()`
    // values that split the visit.
    loaded.set(requestId, { url: request.url, bytes: 0, at: wallTime * 1000 });
  });
  // Files from the cache are no downloads, so they leave the list here or, for the disk cache,
  // once their response arrives.
  tool.on('Network.requestServedFromCache', ({ requestId }) => void loaded.delete(requestId));
  tool.on('Network.responseReceived', ({ requestId, response }) => {
    if (response.fromDiskCache) loaded.delete(requestId);
  });
  tool.on('Network.dataReceived', ({ requestId, encodedDataLength }) => {
    const file = loaded.get(requestId);
    if (file) file.bytes += encodedDataLength;
    last = Date.now();
  });
  await page.goto(`${address}/${query}`);
  const end = await wait(page);
  // Silence alone is not enough: the player must also be online, or a slow start could pass for a
  // complete visit.
  await until(() => server.world.online.length && Date.now() - last > QUIET);
  await page.close();
  // Otherwise the next visit could take the departing player for its own.
  await until(() => !server.world.online.length);
  // Leaves out `data:` and `blob:` URLs, which cause no traffic.
  const files = [...loaded.values()].filter(({ url }) => url.startsWith('http'));
  return {
    before: files.filter(({ at }) => at < end),
    after: files.filter(({ at }) => at >= end),
  };
}

async function until(isSo: () => unknown) {
  // The condition is checked before the deadline, so one that comes true during the last pause
  // still counts.
  for (const end = Date.now() + PATIENCE; !(await isSo()); ) {
    if (Date.now() > end) throw new Error(`it never comes true: ${isSo}`);
    await new Promise((done) => setTimeout(done, 100));
  }
}

function tell(what: string, files: Loaded[]) {
  const bytes = files.reduce((sum, one) => sum + one.bytes, 0);
  console.log(`${what}: ${files.length} requests, ${(bytes / 1e6).toFixed(2)} MB`);
  if (!process.argv.includes('--list')) return;
  for (const { url, bytes } of files.sort((a, b) => b.bytes - a.bytes)) {
    const size = String(Math.round(bytes / 1000)).padStart(6);
    console.log(`${size} kB  ${url.slice(address.length, address.length + 90)}`);
  }
}
