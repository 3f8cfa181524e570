/** Takes the pictures, in a browser and from a site that stay open in between. */

import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import type { Browser, Page } from 'playwright-core';
import { openBrowser } from './browser';
import { Site } from './site';

/** How long a tap's motions take, in ms. */
const MOTION = 500;

/** How long a page may take to begin, in ms. */
const LONGEST_START = 10_000;

const pages = { scene: 'demo/scene.html', demo: 'demo/', game: '' };

export interface Order {
  what: 'scene' | 'game' | 'demo';
  /** Scene to show. */
  name: string;
  /** Values for the scene's fields. */
  data: unknown;
  /** Names of nodes, or places as "x,y" in page pixels. */
  taps: string[];
  width: number;
  height: number;
}

export interface Shot {
  /** The PNG in base64. */
  png: string;
  /** What the page complained about. */
  errors: string[];
}

export class Camera {
  /** One for scenes and one for the game, each opened when it is first needed. */
  private readonly sites = new Map<Order['what'], Promise<Site>>();

  private constructor(private readonly browser: Browser) {}

  static async open(): Promise<Camera> {
    return new Camera(await openBrowser());
  }

  async take({ what, name, data, taps, width, height }: Order): Promise<Shot> {
    const making = make();
    const site = await this.siteFor(what);
    site.made = making;
    site.refresh();
    const page = await this.browser.newPage({ viewport: { width, height } });
    const errors = listen(page);
    try {
      const query = new URLSearchParams({ name, data: JSON.stringify(data ?? {}) });
      await page.goto(site.at(pages[what]) + (name && `?${query}`));
      await page.waitForSelector('canvas', { timeout: LONGEST_START });
      errors.push(...(await making));
      if (what !== 'game') await page.evaluate(`import('/demo/${what}.ts').then(() => {})`);
      await inPage(page, 'settled()');
      for (const tap of taps) {
        await press(page, tap);
        await page.waitForTimeout(MOTION);
        await inPage(page, 'settled()');
      }
      const png = await page.screenshot();
      return { png: png.toString('base64'), errors };
    } catch (error) {
      throw new Error([...new Set([messageOf(error), ...errors])].join('\n'));
    } finally {
      await page.close();
    }
  }

  async close() {
    const sites = await Promise.all(this.sites.values());
    await Promise.all([this.browser, ...sites].map((one) => one.close()));
  }

  private siteFor(what: Order['what']): Promise<Site> {
    const site = this.sites.get(what) ?? Site.open(what === 'game');
    this.sites.set(what, site);
    return site;
  }
}

/** Brings scenes, tables and pictures up to date, and tells what is wrong in them. */
function make(): Promise<string[]> {
  return promisify(execFile)('node_modules/.bin/tsx', ['tools/build/index.ts']).then(
    () => [],
    ({ stderr }: { stderr: string }) => [stderr.trim()],
  );
}

/** Without the places in our own code. */
const messageOf = (error: unknown) =>
  `${error}`.replace(/^(Error: |page.evaluate: )+|\n +at .*/g, '');

/** Collects what the page complains about, and what it could not load. */
function listen(page: Page): string[] {
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  page.on('console', (message) => {
    const text = message.text();
    if (message.type() === 'error' && !text.startsWith('Failed to load')) errors.push(text);
  });
  page.on('response', (response) => {
    if (response.status() >= 400) errors.push(`${response.status()} ${response.url()}`);
  });
  return errors;
}

async function press(page: Page, tap: string) {
  const [x, y] = tap.split(',').map(Number);
  const place =
    y === undefined ? await inPage(page, `placeOf(${JSON.stringify(tap)})`) : { x: x!, y };
  await page.mouse.click(place.x, place.y);
}

const inPage = (page: Page, call: string): Promise<any> =>
  page.evaluate(`import('/tools/shot/page.ts').then((page) => page.${call})`);
