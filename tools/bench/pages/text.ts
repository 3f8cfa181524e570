/**
 * Runs in the browser: the same texts as labels of ours and as plain texts of the rendering
 * library.
 */

import { autoDetectRenderer, Container, type Renderer, Text } from 'pixi.js';
import { Box, handler, Label, loader, stage } from '#engine';

const LABELS = 300;
const RISING = 35;
const FRAMES = 200;
const ROUNDS = 7;
const STROKE = { width: 4, color: '#1d1921' };

/** An implementation to measure. */
interface Way {
  begin(): void;
  add(text: string, x: number, y: number, isOutlined: boolean): { y: number; alpha: number };
  removeFirst(): void;
  draw(): void;
}

class Labels implements Way {
  private box = new Box();

  /**
   * Drops the texts of the previous round. The box from the field's initial value was never on the
   * stage and only gives the first call something to destroy.
   */
  begin() {
    this.box.destroy();
    this.box = stage.addChild(new Box());
  }

  add(text: string, x: number, y: number, isOutlined: boolean) {
    const label = new Label();
    Object.assign(label, { text, x, y, color: '#ffe59e' });
    if (isOutlined) Object.assign(label, { stroke: STROKE.width, strokeColor: STROKE.color });
    return this.box.addChild(label);
  }

  removeFirst() {
    this.box.children[0]!.destroy();
  }

  draw() {
    // A step of 0 ms draws without letting time pass, since the benchmark moves the labels itself.
    stage.step(0);
  }
}

class PlainTexts implements Way {
  private box = new Container();

  constructor(private readonly renderer: Renderer) {}

  begin() {
    // Destroying the children too frees the texts of the previous round, not just their container.
    this.box.destroy({ children: true });
    this.box = new Container();
  }

  add(text: string, x: number, y: number, isOutlined: boolean) {
    const style = { fontFamily: 'veltrin', fontSize: 24, fill: '#ffe59e' };
    const label = new Text({ text, style: isOutlined ? { ...style, stroke: STROKE } : style });
    label.position.set(x, y);
    return this.box.addChild(label);
  }

  removeFirst() {
    this.box.children[0]!.destroy();
  }

  draw() {
    this.renderer.render(this.box);
  }
}

export interface Result {
  plain: number;
  outlined: number;
  rising: number;
}

/** Ratio of the time our labels take to that of the library's texts. */
export async function measure(signs: string): Promise<Result> {
  const frame = document.getElementById('game')!;
  await stage.start({ frame, designWidth: 750, designHeight: 1334 });
  await new Promise((done) => {
    loader.load('font/veltrin.woff2', 'font', { done: handler(undefined, done) });
  });
  const renderer = await autoDetectRenderer({ preference: 'webgl', width: 750, height: 1334 });
  const ways = [new Labels(), new PlainTexts(renderer)];
  // Use new characters in each round, to avoid cached glyphs.
  const share = Math.floor(signs.length / (ROUNDS * ways.length * 2));
  let used = 0;
  // Hands out the next unused portion of `signs`. There are 7 rounds, 2 ways and 2 kinds of
  // filling, so 28 portions: 28,000 characters give 1000 each. `signs` needs at least 28
  // characters, otherwise the portions are empty. `rise` takes none.
  const next = () => {
    used += share;
    return signs.slice(used - share, used);
  };
  const compare = (run: (way: Way) => void) => {
    // Measures all rounds of our labels, then all of the library's, and divides the medians. The
    // order of `ways` decides which is which.
    const [ours, reference] = ways.map((way) => {
      const times = Array.from({ length: ROUNDS }, () => time(way, run));
      return times.sort((a, b) => a - b)[ROUNDS >> 1]!;
    });
    return ours / reference;
  };
  return {
    plain: compare((way) => fill(way, next(), false)),
    outlined: compare((way) => fill(way, next(), true)),
    rising: compare(rise),
  };
}

function time(way: Way, run: (way: Way) => void): number {
  // Clearing the last round and drawing the empty box happen before the clock starts.
  way.begin();
  way.draw();
  const start = performance.now();
  run(way);
  return performance.now() - start;
}

function fill(way: Way, signs: string, isOutlined: boolean) {
  for (let i = 0; i < LABELS; i++) {
    // Picks four characters at different strides, so neighbouring texts differ: with 1000 signs,
    // text 2 takes those at 2, 6, 14 and 22. The number added below keeps texts distinct even if
    // the characters repeat.
    const word = [1, 3, 7, 11].map((step) => signs[(i * step) % signs.length]).join('');
    // Six columns of 120 and rows of 26: text 8 stands at 240, 26, and the last row at y = 1274 is
    // still on the screen.
    way.add(`${word} ${i}`, (i % 6) * 120, Math.floor(i / 6) * 26, isOutlined);
  }
  way.draw();
}

/** Rising and fading damage numbers, a new one every second frame. */
function rise(way: Way) {
  const rising: { y: number; alpha: number }[] = [];
  for (let frame = 0; frame < FRAMES; frame++) {
    if (frame % 2) rising.push(way.add(`-${1000 + frame * 37}`, (frame * 97) % 600, 900, true));
    if (rising.length > RISING) {
      // `rising` and the children of the box have the same order, so both must lose their first
      // entry together. The first number comes in frame 1 and goes in frame 71, after 70 moves, at
      // y = 620 and an alpha of about 0.3.
      rising.shift();
      way.removeFirst();
    }
    for (const label of rising) {
      label.y -= 4;
      label.alpha -= 0.01;
    }
    way.draw();
  }
}
