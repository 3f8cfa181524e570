/** Opens the demo page in a real browser. */

import { openBrowser } from '../../tools/shot/browser';
import { Screen } from '../../tools/shot/screen';
import { Site } from '../../tools/shot/site';

/**
 * The caller must await `close` when done, as it ends both the browser and the site.
 */
export async function openDemo(width: number, height: number) {
  // Neither needs the other, so they start together; the steps below need both.
  const [browser, site] = await Promise.all([openBrowser(), Site.open()]);
  const screen = await Screen.open(browser, { width, height });
  await screen.go(site.at('demo/'), '/demo/demo.ts');
  return { screen, close: () => Promise.all([browser.close(), site.close()]) };
}
