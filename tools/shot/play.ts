/** Opens the running game in the browser and does there what one is asked for, taking pictures on the way. */

import { randomInt } from 'node:crypto';
import type { Browser, Page } from 'playwright-core';
import { takeClock } from './clock';
import type { hands } from './hands';
import { watch } from './screen';

export interface Player {
  /** His account; without one it is a new player each time. */
  as?: string;
  level?: string;
  /** The server's day, from 1 on. */
  day?: string;
  /** He has come to this task of the main quest, and seen the tutorials until then: "1014". */
  quest?: string;
  /** "207012_10|1_5000". */
  goods?: string;
  /** "100105,100205". */
  heroes?: string;
  /** Begins with as little as players do. */
  bare?: boolean;
  /** Lets the tutorial take him by the hand; he begins with as little. */
  tutorial?: boolean;
}

/** What is done, in order: `['tap', 'btnBag']`, `['shot', 'bag']`. */
export type Step = [action: keyof typeof actions, value: string];

export interface Picture {
  name: string;
  /** A PNG in base64. */
  png: string;
}

const LONG_PRESS = 1500;
/** In real ms. */
const TURN = 300;

/** Somebody who has never been here, with a name that looks like one. */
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
  /** "1024x768": the tablet is laid on its side. */
  turn: async (visit: Visit, size: string) => {
    const [width = 0, height = 0] = size.split('x').map(Number);
    const { page } = visit;
    await page.setViewportSize({ width, height });
    // The page hears of it a moment later.
    await page.waitForTimeout(TURN);
    await visit.settle();
  },
  shot: (visit: Visit, name: string) => visit.take(name),
  /** "12x80": so many frames, so many ms apart. */
  film: (visit: Visit, value: string) => visit.film(value),
};

export class Visit {
  pictures: Picture[] = [];
  /** What the page complained about. */
  readonly errors: string[];
  /** What comes then: a film begins with the tap before it, so that nothing settles. */
  private next: Step | undefined;

  private constructor(
    readonly page: Page,
    readonly density: number,
  ) {
    this.errors = watch(page);
  }

  static async open(browser: Browser, density = 1): Promise<Visit> {
    const page = await browser.newPage({ deviceScaleFactor: density });
    // Functions that go into the page bring along calls that give them their names.
    await page.addInitScript('globalThis.__name = (named) => named');
    await page.addInitScript(takeClock);
    return new Visit(page, density);
  }

  /** Comes into the city as a player who has what he was given. */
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

  /** Opens a panel, by the call that the first step makes if it is one. */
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

  /** Calls one of the hands in the page. */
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
    // What the page itself lays over the canvas is in its own picture alone, which takes longer.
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
