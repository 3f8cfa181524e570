/** What a visit loads until the city stands: the first one, and the next; `tsx tools/bench/visit.ts --list` names the files. */

import { chromium } from 'playwright-core';
import { build } from 'vite';
import { startServer } from '../../server/startServer';
import { findChromium } from '../shot/browser';

const PAGE = 'build/bench/page';
/** Nothing more comes in so many ms: the visit has all that it needs. */
const QUIET = 2500;
/** With the last of these the city stands. */
const CITY = /city_\w+\.|zhujieperson\.webp/;

await build({ logLevel: 'error', build: { outDir: PAGE }, publicDir: false });
const server = await startServer({ port: 0, page: PAGE, switches: { gifts: false } });
const browser = await chromium.launch({
  executablePath: findChromium()!,
  args: [
    '--no-sandbox',
    '--use-gl=angle',
    '--use-angle=swiftshader',
    '--enable-unsafe-swiftshader',
  ],
});
const context = await browser.newContext({ viewport: { width: 375, height: 667 } });
const address = `http://localhost:${server.port}`;
await fetch(`${address}/test/gifts`, {
  method: 'POST',
  body: new URLSearchParams({ account: 'ann' }),
});

for (const visit of ['first', 'second']) {
  const page = await context.newPage();
  const tool = await context.newCDPSession(page);
  await tool.send('Network.enable');
  const loaded = new Map<string, { url: string; bytes: number }>();
  let last = Date.now();
  let atCity = 0;
  tool.on('Network.requestWillBeSent', ({ requestId, request }) => {
    loaded.set(requestId, { url: request.url, bytes: 0 });
  });
  tool.on('Network.requestServedFromCache', ({ requestId }) => void loaded.delete(requestId));
  tool.on('Network.responseReceived', ({ requestId, response }) => {
    if (response.fromDiskCache) loaded.delete(requestId);
  });
  tool.on('Network.dataReceived', ({ requestId, encodedDataLength }) => {
    const file = loaded.get(requestId);
    if (file) file.bytes += encodedDataLength;
    last = Date.now();
  });
  tool.on('Network.loadingFinished', ({ requestId }) => {
    if (CITY.test(loaded.get(requestId)?.url ?? '')) atCity = bytesOf(loaded.values());
  });
  // The tutorial would lead away from the city, sooner or later.
  await page.goto(`${address}/?account=ann&blockGuide=true`);
  while (!server.world.online.length || Date.now() - last < QUIET) await page.waitForTimeout(100);
  const files = [...loaded.values()].filter(({ url }) => url.startsWith('http'));
  console.log(
    `${visit} visit: ${files.length} requests, ${inMB(bytesOf(files))}, of which ${inMB(atCity)} until the city stands`,
  );
  if (process.argv.includes('--list')) {
    for (const { url, bytes } of files.sort((a, b) => b.bytes - a.bytes)) {
      console.log(
        `${String(Math.round(bytes / 1000)).padStart(6)} kB  ${url.slice(address.length, address.length + 90)}`,
      );
    }
  }
  await page.close();
  while (server.world.online.length) await new Promise((done) => setTimeout(done, 50));
}
await browser.close();
await server.close();
process.exit();

function bytesOf(files: Iterable<{ bytes: number }>): number {
  return [...files].reduce((sum, one) => sum + one.bytes, 0);
}
function inMB(bytes: number): string {
  return `${(bytes / 1e6).toFixed(2)} MB`;
}
