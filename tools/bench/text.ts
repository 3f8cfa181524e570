/** What many texts cost, against plain texts of the rendering library. */

import { pathToFileURL } from 'node:url';
import { commonChinese } from '../build/font';
import { openBrowser } from '../shot/browser';
import { Site } from '../shot/site';
import type { Result } from './pages/text';

export async function benchTexts() {
  const [browser, site] = await Promise.all([openBrowser(), Site.open()]);
  try {
    const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
    const body = "<div id='game' style='height: 100vh'></div>";
    await page.route('**/bench', (route) => route.fulfill({ body, contentType: 'text/html' }));
    await page.goto(site.at('bench'));
    const run = `import('/tools/bench/pages/text.ts').then((page) => page.measure('${commonChinese()}'))`;
    const { plain, outlined, rising } = (await page.evaluate(run)) as Result;
    console.log(`300 new Chinese labels, first picture: ${plain.toFixed(2)} x plain texts`);
    console.log(`the same with outlines: ${outlined.toFixed(2)} x plain texts`);
    console.log(`35 rising and fading labels, a frame: ${rising.toFixed(2)} x plain texts`);
  } finally {
    await Promise.all([browser.close(), site.close()]);
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) await benchTexts();
