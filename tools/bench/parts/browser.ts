/** Runs a benchmark of `pages/` in a browser. */

import { openBrowser } from '../../shot/browser';
import { Site } from '../../shot/site';

const BODY = "<div id='game' style='height: 100vh'></div>";

/** Returns the result of the page's `measure`. */
export async function measureInBrowser<Result>(name: string, argument?: string): Promise<Result> {
  const [browser, site] = await Promise.all([openBrowser(), Site.open()]);
  try {
    const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
    // Only the page itself is answered from here. The import below is a request of its own that
    // goes to the site.
    await page.route('**/bench', (route) =>
      route.fulfill({ body: BODY, contentType: 'text/html' }),
    );
    await page.goto(site.at('bench'));
    // A string becomes a quoted literal in the script. Without an argument `JSON.stringify`
    // returns undefined, and `measure` is called with nothing.
    const given = JSON.stringify(argument) ?? '';
    return await page.evaluate(
      `import('/tools/bench/pages/${name}.ts').then((page) => page.measure(${given}))`,
    );
  } finally {
    await Promise.all([browser.close(), site.close()]);
  }
}
