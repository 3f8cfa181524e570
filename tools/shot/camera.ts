/** Takes the pictures. Browser and servers stay open between requests. */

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
  /** Name of the window: several players can use the same server. */
  window: string;
  steps: Step[];
}

export interface Shot {
  pictures: Picture[];
  /** What the game said during the steps. */
  said?: string[];
  /** Errors on the page. */
  errors: string[];
  /** Why a step failed; the last picture shows the screen at that moment. */
  stuck?: string;
}

export class Camera {
  private readonly game = new Game('build/shot');
  private site: Promise<Site> | undefined;
  /** The current page of each window. */
  private readonly visits = new Map<string, Visit>();
  private last: Promise<unknown> = Promise.resolve();

  private constructor(private readonly browser: Browser) {}

  /** `onDeath` is called when the browser has crashed. */
  static async open(onDeath: () => void): Promise<Camera> {
    const browser = await openBrowser();
    browser.once('disconnected', onDeath);
    return new Camera(browser);
  }

  /** Requests run one after another, so that each sees the results of the previous one. */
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
      visit.said.length = 0;
      if (what === 'panel') await visit.open(name, steps);
      await visit.run(steps);
    } catch (error) {
      stuck = messageOf(error);
    }
    const isShown = ['shot', 'film'].includes(steps.at(-1)?.[0] ?? '');
    if (stuck || !isShown) await visit.take(name || what).catch(() => {});
    const told = await applySourceMaps(visit.errors, this.game.address);
    const errors = [...faults, ...told, ...this.game.takeComplaints()];
    return { pictures: visit.pictures, said: visit.said, errors, stuck };
  }

  /** Returns the page of a window if its pixel density matches, which can't be changed later. */
  private async pageOf(window: string, { density }: Size): Promise<Visit | undefined> {
    const visit = this.visits.get(window);
    if (!visit || visit.density === density) return visit;
    await visit.page.close();
    return undefined;
  }

  private async openVisit(window: string, density?: number): Promise<Visit> {
    const visit = await Visit.open(this.browser, density);
    this.visits.set(window, visit);
    // A crashed page never responds again.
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

/** Removes the stack trace. */
const messageOf = (error: unknown) =>
  `${error}`.replace(/^(Error: |page.evaluate: )+|\n +at .*/g, '');
