/** Takes the pictures, in a browser and from servers that stay open in between. */

import type { Browser } from 'playwright-core';
import { applySourceMaps } from '../../server/core/applySourceMaps';
import { openBrowser } from './browser';
import { Game, makeWorld } from './game';
import { type Picture, type Player, type Step, Visit } from './play';
import { Screen, type Size } from './screen';
import { Site } from './site';

const pages = {
  scene: { page: 'demo/scene.html', script: '/demo/scene.ts' },
  demo: { page: 'demo/', script: '/demo/demo.ts' },
};

export interface Order extends Size {
  what: 'scene' | 'demo' | 'game' | 'panel' | 'on';
  /** Scene or manager to show. */
  name: string;
  /** Values for the scene's fields. */
  data?: unknown;
  player: Player;
  /** In whose window: several can play together on the one server. */
  window: string;
  steps: Step[];
}

export interface Shot {
  pictures: Picture[];
  /** What the page complained about. */
  errors: string[];
  /** Why it couldn't go on; the last picture shows where. */
  stuck?: string;
}

export class Camera {
  private readonly game = new Game('build/shot');
  private site: Promise<Site> | undefined;
  /** The game as the last order left it, in each window. */
  private readonly visits = new Map<string, Visit>();
  private last: Promise<unknown> = Promise.resolve();

  private constructor(private readonly browser: Browser) {}

  /** `onDeath`: the browser has ended, and nothing can be shown any more. */
  static async open(onDeath: () => void): Promise<Camera> {
    const browser = await openBrowser();
    browser.once('disconnected', onDeath);
    return new Camera(browser);
  }

  /** One after the other, so that they see what the one before has done. */
  take(order: Order): Promise<Shot> {
    const { what } = order;
    const shoot = () =>
      what === 'scene' || what === 'demo' ? this.show(order, pages[what]) : this.play(order);
    const shot = this.last.then(shoot, shoot);
    this.last = shot;
    return shot;
  }

  async close() {
    await Promise.all([
      this.game.close(),
      this.browser.close(),
      this.site?.then((site) => site.close()),
    ]);
  }

  private async play({ what, name, steps, player, window, ...size }: Order): Promise<Shot> {
    const isNew = what !== 'on';
    const last = isNew ? await this.pageOf(window, size) : this.visits.get(window);
    if (!isNew && !last) throw new Error('there is no game to go on with: begin with "game"');
    const faults = isNew ? await this.game.refresh() : [];
    const visit = last ?? (await this.openVisit(window, size.density));
    visit.pictures = [];
    visit.errors.length = 0;
    let stuck: string | undefined;
    try {
      if (isNew) {
        await visit.page.setViewportSize({ width: size.width, height: size.height });
        await visit.begin(this.game.address, player);
      }
      if (what === 'panel') await visit.open(name, steps);
      await visit.run(steps);
    } catch (error) {
      stuck = messageOf(error);
    }
    const isShown = ['shot', 'film'].includes(steps.at(-1)?.[0] ?? '');
    if (stuck || !isShown) await visit.take(name || what).catch(() => {});
    const told = await applySourceMaps(visit.errors, this.game.address);
    const errors = [...faults, ...told, ...this.game.takeComplaints()];
    return { pictures: visit.pictures, errors, stuck };
  }

  /** The page of a window that has as many pixels; only a new one could have others. */
  private async pageOf(window: string, { density }: Size): Promise<Visit | undefined> {
    const visit = this.visits.get(window);
    if (!visit || visit.density === density) return visit;
    await visit.page.close();
    return undefined;
  }

  private async openVisit(window: string, density?: number): Promise<Visit> {
    const visit = await Visit.open(this.browser, density);
    this.visits.set(window, visit);
    // A page that has crashed never answers again.
    visit.page.once('crash', () => this.browser.close());
    return visit;
  }

  private async show(order: Order, { page, script }: (typeof pages)['scene']): Promise<Shot> {
    const making = makeWorld();
    this.site ??= Site.open();
    const site = await this.site;
    site.made = making;
    site.refresh();
    const screen = await Screen.open(this.browser, order);
    let stuck: string | undefined;
    try {
      const { name } = order;
      const query = new URLSearchParams({ name, data: JSON.stringify(order.data ?? {}) });
      await screen.go(site.at(page) + (name && `?${query}`), script);
      for (const [, target] of order.steps) await screen.tap(target);
    } catch (error) {
      stuck = messageOf(error);
    }
    const png = (await screen.page.screenshot()).toString('base64');
    const errors = [...(await making), ...(await applySourceMaps(screen.errors, site.at('')))];
    await screen.page.close();
    return { pictures: [{ name: order.name || order.what, png }], errors, stuck };
  }
}

/** Without the places in our own code. */
const messageOf = (error: unknown) =>
  `${error}`.replace(/^(Error: |page.evaluate: )+|\n +at .*/g, '');
