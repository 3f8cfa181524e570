/** A page in the browser as a player has it before them: taps, drags and types on what is named on the stage. */

import type { Browser, Page } from 'playwright-core';

/** How long a page may take to begin on a busy machine, and how long a tap's motions take, in ms. */
const START = 60_000;
const MOTION = 500;
/** What has not moved for so long has come to rest, in ms. */
const PAUSE = 200;

/** So many lines of an error are shown. */
const CALLS = 6;

export interface Size {
  width: number;
  height: number;
  /** How many of the screen's own pixels each of these has across; phones have two or three. */
  density?: number;
}

/** Collects what a page complains about, what it could not load, and what it would have opened if it were built. */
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

/** An error with the calls that led to it. */
const inShort = (text: string) => text.split('\n').slice(0, CALLS).join('\n');

export class Screen {
  /** What the page complains about, and what it could not load. */
  readonly errors: string[];

  private constructor(readonly page: Page) {
    this.errors = watch(page);
  }

  static async open(browser: Browser, { density = 1, ...viewport }: Size): Promise<Screen> {
    return new Screen(await browser.newPage({ viewport, deviceScaleFactor: density }));
  }

  /** Opens an address and waits until the script of its page has run through. */
  async go(address: string, script?: string) {
    this.page.setDefaultTimeout(START);
    await this.page.goto(address);
    await this.page.waitForSelector('canvas');
    if (script) await this.page.evaluate(`import('${script}').then(() => {})`);
    await this.settle();
  }

  /** Waits until nothing is being loaded any more. */
  settle(): Promise<void> {
    return this.inPage('settled()');
  }

  /** Taps the node of that name, or a place given as "x,y", and waits for what follows. */
  async tap(target: string) {
    const { x, y } = await this.placeOf(target);
    await this.page.mouse.click(x, y);
    await this.page.waitForTimeout(MOTION);
    await this.settle();
  }

  /** Presses on a node and pulls it by some pixels. */
  async drag(target: string, dx: number, dy: number) {
    const { x, y } = await this.placeOf(target);
    await this.page.mouse.move(x, y);
    await this.page.mouse.down();
    await this.page.mouse.move(x + dx, y + dy, { steps: 6 });
    await this.page.mouse.up();
  }

  /** What a property of the named node holds: `read('labCount', 'text')`. */
  read(name: string, property: string): Promise<any> {
    return this.inPage(`nodeOf('${name}').${property}`);
  }

  /** The same, once it has stopped changing. */
  async readAtRest(name: string, property: string): Promise<any> {
    for (let last: unknown; ; ) {
      const value = await this.read(name, property);
      if (value === last) return value;
      last = value;
      await this.page.waitForTimeout(PAUSE);
      await this.settle(); // On a slow machine no frame may have passed since.
    }
  }

  private async placeOf(target: string): Promise<{ x: number; y: number }> {
    const [x, y] = target.split(',').map(Number);
    return y === undefined ? this.inPage(`placeOf('${target}')`) : { x, y };
  }

  private inPage(call: string): Promise<any> {
    return this.page.evaluate(`import('/tools/shot/page.ts').then((page) => page.${call})`);
  }
}
