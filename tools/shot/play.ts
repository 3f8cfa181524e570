/** Opens the running game in the browser, executes steps, and takes pictures. */

import { randomInt } from 'node:crypto';
import type { Browser, Page } from 'playwright-core';
import { takeClock } from './clock';
import type { hands } from './hands';
import { watch } from './screen';

export interface Player {
  /** Account; by default a new player each time. */
  as?: string;
  level?: string;
  /** Day since the server opened, starting at 1. */
  day?: string;
  /** Current main quest, with the tutorials before it completed: "1014". */
  quest?: string;
  /** "207012_10|1_5000". */
  goods?: string;
  /** "100105,100205". */
  heroes?: string;
  /** Starts with the resources of a new player. */
  bare?: boolean;
  /** Starts the tutorial, with the resources of a new player. */
  tutorial?: boolean;
}

/** Steps in order: `['tap', 'btnBag']`, `['shot', 'bag']`. */
export type Step = [action: keyof typeof actions, value: string];

export interface Picture {
  name: string;
  /** PNG as base64. */
  png: string;
}

const LONG_PRESS = 1500;
/** Pause before a tap, so that a page that has opened at the same place takes it for its own. */
const PAUSE = 500;
/** In real ms. */
const TURN = 300;

/** Generates a plausible name for a new player. */
function newName(): string {
  const syllables = [...'云风月星雪霜竹兰松鹤清安若晴远岚青舟明溪'];
  return Array.from({ length: 4 }, () => syllables[randomInt(syllables.length)]).join('');
}

const actions = {
  tap: async (visit: Visit, target: string) => {
    await visit.press(target);
    await visit.settle();
  },
  hold: async (visit: Visit, target: string) => {
    await visit.press(target, LONG_PRESS);
    await visit.settle();
  },
  /** "list 0,-300" */
  drag: async (visit: Visit, value: string) => {
    const [, target = '', dx, dy] = /^(.+) (-?\d+),(-?\d+)$/.exec(value) ?? [];
    if (!target) throw new Error(`--drag wants "name dx,dy", not "${value}"`);
    await visit.drag(target, Number(dx), Number(dy));
    await visit.settle();
  },
  type: async (visit: Visit, text: string) => {
    await visit.page.keyboard.type(text);
    await visit.settle();
  },
  key: async (visit: Visit, key: string) => {
    await visit.page.keyboard.press(key);
    await visit.settle();
  },
  wait: (visit: Visit, ms: string) => visit.ask('wait', Number(ms)),
  call: async (visit: Visit, code: string) => {
    await visit.ask('call', code);
    await visit.settle();
  },
  /** "1024x768": rotates the device. */
  turn: async (visit: Visit, size: string) => {
    const [width = 0, height = 0] = size.split('x').map(Number);
    const { page } = visit;
    await page.setViewportSize({ width, height });
    // The page is notified with a delay.
    await page.waitForTimeout(TURN);
    await visit.settle();
  },
  shot: (visit: Visit, name: string) => visit.take(name),
  /** "12x80": number of frames, and interval in ms. */
  film: (visit: Visit, value: string) => visit.film(value),
};

export class Visit {
  pictures: Picture[] = [];
  /** Errors on the page. */
  readonly errors: string[];
  /** The game's short messages, such as why a panel is locked. */
  readonly said: string[] = [];
  /** The following step: a film starts with the tap before it, so that tap must not wait. */
  private next: Step | undefined;

  private constructor(
    readonly page: Page,
    readonly density: number,
  ) {
    this.errors = watch(page);
    page.on('console', (message) => {
      if (message.type() === 'info') this.said.push(message.text());
    });
  }

  static async open(browser: Browser, density = 1): Promise<Visit> {
    const page = await browser.newPage({ deviceScaleFactor: density });
    // Required by functions that are compiled by esbuild and executed in the page.
    await page.addInitScript('globalThis.__name = (named) => named');
    await page.addInitScript(takeClock);
    return new Visit(page, density);
  }

  /** Logs in as a player with the given resources. */
  async begin(address: string, player: Player) {
    const { as: account = newName(), tutorial, bare = tutorial, ...gifts } = player;
    await fetch(`${address}switches`, { method: 'POST', body: `gifts=${!bare}` });
    const body = new URLSearchParams({ ...gifts, account });
    const given = await fetch(`${address}test/gifts`, { method: 'POST', body });
    if (!given.ok) throw new Error(`the server doesn't know some of these: ${body}`);
    const start = new URLSearchParams({ account, blockGuide: `${!tutorial}` });
    await this.page.goto(`${address}?${start}`);
    await this.ask('enter');
  }

  /** Opens a panel; if the first step is a call, it replaces `TurnOn`. */
  async open(manager: string, steps: Step[]) {
    const [action, call] = steps[0] ?? [];
    if (action === 'call') steps.shift();
    this.next = steps[0];
    await this.ask('open', manager, action === 'call' ? call : undefined);
    await this.settle();
  }

  async run(steps: Step[]) {
    for (const [at, [action, value]] of steps.entries()) {
      this.next = steps[at + 1];
      await actions[action](this, value);
    }
  }

  /** Calls a function of `hands` in the page. */
  async ask<Name extends keyof typeof hands>(
    name: Name,
    ...args: Parameters<(typeof hands)[Name]>
  ): Promise<Awaited<ReturnType<(typeof hands)[Name]>>> {
    return this.page.evaluate(([name, args]) => (window as any).hands[name](...args), [
      name,
      args,
    ] as const);
  }

  async settle() {
    if (this.next?.[0] !== 'film') await this.ask('settle');
  }

  async press(target: string, ms = 60) {
    await this.ask('wait', PAUSE);
    const { x, y } = await this.placeOf(target);
    const { mouse } = this.page;
    if (this.next?.[0] === 'film') await this.ask('look');
    await mouse.move(x, y);
    await mouse.down();
    await this.ask('wait', ms);
    await mouse.up();
  }

  async drag(target: string, dx: number, dy: number) {
    const { x, y } = await this.placeOf(target);
    const { mouse } = this.page;
    await mouse.move(x, y);
    await mouse.down();
    for (let i = 1; i <= 8; i++) {
      await mouse.move(x + (dx * i) / 8, y + (dy * i) / 8);
      await this.ask('wait', 20);
    }
    await mouse.up();
  }

  async take(name: string) {
    const address = await this.ask('draw');
    // DOM elements are only in a screenshot of the page, which takes longer.
    const png = address?.split(',')[1] ?? (await this.page.screenshot()).toString('base64');
    this.pictures.push({ name, png });
  }

  async film(value: string) {
    const [count = 12, every = 80] = value.split('x').map(Number);
    const address = await this.ask('film', count, every);
    const films = this.pictures.filter(({ name }) => name.startsWith('film')).length;
    this.pictures.push({ name: `film${films || ''}`, png: address.split(',')[1]! });
  }

  private async placeOf(target: string) {
    const [x, y] = target.split(',').map(Number);
    return y === undefined ? this.ask('placeOf', target) : { x, y };
  }
}
