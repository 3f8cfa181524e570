/** What a frame costs in a fight and on a map, against the same drawing written on the rendering library. */

import { pathToFileURL } from 'node:url';
import { openBrowser } from '../shot/browser';
import { Site } from '../shot/site';
import type { Result } from './pages/fight';

export async function benchFight() {
  const [browser, site] = await Promise.all([openBrowser(), Site.open()]);
  try {
    const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
    const body = "<div id='game' style='height: 100vh'></div>";
    await page.route('**/bench', (route) => route.fulfill({ body, contentType: 'text/html' }));
    await page.goto(site.at('bench'));
    const run = "import('/tools/bench/pages/fight.ts').then((page) => page.measure())";
    const { fight, map } = (await page.evaluate(run)) as Result;
    console.log(
      `a fight, 450 nodes with 60 figures, a frame: ${fight.toFixed(2)} x written directly`,
    );
    console.log(`a map with 1000 moving arrows, a frame: ${map.toFixed(2)} x written directly`);
  } finally {
    await Promise.all([browser.close(), site.close()]);
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) await benchFight();
