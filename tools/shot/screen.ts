/** Controls a page in the browser like a player: taps, drags and types on named nodes. */

import type { Browser, Page } from 'playwright-core';

/** Timeout for loading a page on a busy machine, and duration of animations after a tap, in ms. */
const START = 60_000;
const MOTION = 500;
/** Interval for checking whether a value has stopped changing, in ms. */
const PAUSE = 200;

/** Maximum number of lines shown for an error. */
const CALLS = 6;

export interface Size {
  width: number;
  height: number;
  /** Device pixels per CSS pixel; phones have two or three. */
  density?: number;
}

/** Collects errors of a page, including failed requests. */
export function watch(page: Page): string[] {
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  page.on('console', (message) => {
    const text = message.text();
    const isKnown = text.startsWith('Failed to load');
    if (message.type() === 'error' && !isKnown) errors.push(inShort(text));
  });
  page.on('response', (response) => {
    if (response.status() >= 400) errors.push(`${response.status()} ${response.url()}`);
  });
  return errors;
}

/** Shortens the stack trace. */
const inShort = (text: string) => text.split('\n').slice(0, CALLS).join('\n');

export class Screen {
  /** Errors on the page, including failed requests. */
  readonly errors: string[];

  private constructor(readonly page: Page) {
    this.errors = watch(page);
  }

  static async open(browser: Browser, { density = 1, ...viewport }: Size): Promise<Screen> {
    return new Screen(await browser.newPage({ viewport, deviceScaleFactor: density }));
  }

  /** Opens an address and waits until the page's script has finished. */
  async go(address: string, script?: string) {
    this.page.setDefaultTimeout(START);
    await this.page.goto(address);
    await this.page.waitForSelector('canvas');
    if (script) await this.page.evaluate(`import('${script}').then(() => {})`);
    await this.settle();
  }

  /** Waits until nothing is loading any more. */
  settle(): Promise<void> {
    return this.inPage('settled()');
  }

  /** Taps a node by name, or a position given as "x,y", and waits for the result. */
  async tap(target: string) {
    const { x, y } = await this.placeOf(target);
    await this.page.mouse.click(x, y);
    await this.page.waitForTimeout(MOTION);
    await this.settle();
  }

  /** Drags a node by some pixels. */
  async drag(target: string, dx: number, dy: number) {
    const { x, y } = await this.placeOf(target);
    await this.page.mouse.move(x, y);
    await this.page.mouse.down();
    await this.page.mouse.move(x + dx, y + dy, { steps: 6 });
    await this.page.mouse.up();
  }

  /** Returns a property of a node: `read('labCount', 'text')`. */
  read(name: string, property: string): Promise<any> {
    return this.inPage(`nodeOf('${name}').${property}`);
  }

  /** The same, once the value has stopped changing. */
  async readAtRest(name: string, property: string): Promise<any> {
    for (let last: unknown; ; ) {
      const value = await this.read(name, property);
      if (value === last) return value;
      last = value;
      await this.page.waitForTimeout(PAUSE);
      await this.settle(); // On a slow machine, no frame may have run since.
    }
  }

  /** Returns the centre of a node, or a position given as "x,y". */
  async placeOf(target: string): Promise<{ x: number; y: number }> {
    const [x, y] = target.split(',').map(Number);
    return y === undefined ? this.inPage(`placeOf('${target}')`) : { x, y };
  }

  private inPage(call: string): Promise<any> {
    return this.page.evaluate(`import('/tools/shot/page.ts').then((page) => page.${call})`);
  }
}
