/** Takes the pictures, in a browser and from a site that stay open in between. */

import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import type { Browser } from 'playwright-core';
import { openBrowser } from './browser';
import { Screen } from './screen';
import { Site } from './site';

const pages = {
  scene: { page: 'demo/scene.html', script: '/demo/scene.ts' },
  demo: { page: 'demo/', script: '/demo/demo.ts' },
  game: { page: '', script: '/src/main.ts' },
};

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
  /** One without the game server and one with it, each opened when it is first needed. */
  private readonly sites = new Map<boolean, Promise<Site>>();

  private constructor(private readonly browser: Browser) {}

  static async open(): Promise<Camera> {
    return new Camera(await openBrowser());
  }

  async take({ what, name, data, taps, width, height }: Order): Promise<Shot> {
    const making = make();
    const site = await this.siteFor(what === 'game');
    site.made = making;
    site.refresh();
    const screen = await Screen.open(this.browser, { width, height });
    try {
      const query = new URLSearchParams({ name, data: JSON.stringify(data ?? {}) });
      const { page, script } = pages[what];
      await screen.go(site.at(page) + (name && `?${query}`), script);
      for (const tap of taps) await screen.tap(tap);
      const png = await screen.page.screenshot();
      return { png: png.toString('base64'), errors: [...(await making), ...screen.errors] };
    } catch (error) {
      const errors = [messageOf(error), ...(await making), ...screen.errors];
      throw new Error([...new Set(errors)].join('\n'));
    } finally {
      await screen.page.close();
    }
  }

  async close() {
    const sites = await Promise.all(this.sites.values());
    await Promise.all([this.browser, ...sites].map((one) => one.close()));
  }

  private siteFor(theGame: boolean): Promise<Site> {
    const site = this.sites.get(theGame) ?? Site.open(theGame);
    this.sites.set(theGame, site);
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
