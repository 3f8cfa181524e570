/** Headless Chromium with WebGL, for pictures and tests. */

import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium, type LaunchOptions } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];
/** Browsers that the library finds wherever each system installs them. */
const CHANNELS = ['chrome', 'msedge'];
export const NO_BROWSER = 'install Chrome, Edge or Chromium, or name one in CHROMIUM';

/** Returns the browser in CHROMIUM, the first one on the PATH, or an installed Chrome or Edge. */
export async function findBrowser(): Promise<LaunchOptions | undefined> {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const found = folders.flatMap((folder) => NAMES.map((name) => join(folder, name)));
  const executablePath = process.env.CHROMIUM ?? found.find(existsSync);
  if (executablePath) return { executablePath };
  for (const channel of CHANNELS) {
    const browser = await chromium.launch({ channel }).catch(() => undefined);
    await browser?.close();
    if (browser) return { channel };
  }
  return undefined;
}

export async function openBrowser(): Promise<Browser> {
  const found = await findBrowser();
  if (!found) throw new Error(NO_BROWSER);
  return chromium.launch({
    ...found,
    args: [
      '--no-sandbox',
      '--use-gl=angle',
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
    ],
  });
}
