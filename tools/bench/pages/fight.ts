/**
 * Runs in the browser: a typical fight and a map of moving arrows, once with our nodes and once
 * with the rendering library directly.
 */

import { autoDetectRenderer, Container, type Renderer, Sprite, Text } from 'pixi.js';
import {
  Box,
  combatTimer,
  handler,
  Image,
  Label,
  mainTimer,
  type Picture,
  Skeleton,
  type SkeletonTemplate,
  stage,
  Tween,
} from '#engine';
import { textureOf } from '../../../src/engine/load/picture';
import { load } from './load';

const FIGURES = 60;
const PICTURES = 355;
const LABELS = 35;
const TWEENS = 110;
const TIMERS = 60;
const ARROWS = 1000;

const FRAMES = 40;
const ROUNDS = 7;
/** A small canvas, because the equal cost of filling pixels would hide the difference. */
const RESOLUTION = 0.1;
const STEP = 16;
/** Duration of a tween in frames. */
const WAY = 60;

/** Moved the same way in both versions. */
type Moved = { x: number; y: number; alpha: number };

interface Scene {
  /** Draws the next frame. */
  draw(frame: number): void;
  end(): void;
}

interface World {
  picture: Picture;
  template: SkeletonTemplate;
  renderer: Renderer;
}

/**
 * Spreads things over the screen without randomness, so both versions get the same layout in every
 * round. The remainders keep x within 0 to 699 and y within 100 to 1199. Index 20, for example,
 * gives x = 740 % 700 = 40 and y = 100 + 1060 % 1100 = 1160.
 */
const placeOf = (index: number) => ({ x: (index * 37) % 700, y: 100 + ((index * 53) % 1100) });

// ---- a fight ------------------------------------------------------------------------------------

class OurFight implements Scene {
  private readonly box = stage.addChild(new Box());
  private readonly pictures: Image[];
  private readonly labels: Label[];

  constructor({ picture, template }: World) {
    this.pictures = Array.from({ length: PICTURES }, (_, at) => {
      const image = this.box.addChild(Object.assign(new Image(), placeOf(at)));
      image.source = picture;
      return image.size(48, 48);
    });
    for (let i = 0; i < FIGURES; i++) {
      this.box.addChild(Object.assign(new Skeleton(template), placeOf(i))).play('idle');
      // The periods run from 50 to 109 ms, and `PlainFight` counts the same ones in `due`. The
      // callback is empty, so only the cost of keeping the timers is added. `box` is the caller
      // here because `end` clears the timers by it.
      combatTimer.loop(50 + i, this.box, this.tick, [], true);
    }
    this.labels = Array.from({ length: LABELS }, (_, at) =>
      this.box.addChild(Object.assign(new Label(`-${1000 + at}`), placeOf(at))),
    );
    for (const image of this.pictures.slice(0, TWEENS)) this.move(image);
  }

  /**
   * Only the labels are moved by hand. Tweens, timers and skeletons are left to the step, which
   * stands for 16 ms.
   */
  draw(frame: number) {
    for (const label of this.labels) rise(label, frame);
    stage.step(STEP);
  }

  end() {
    // Tweens have to go before the box does, because each one starts its successor through `move`
    // when it is done.
    for (const image of this.pictures) Tween.clearAll(image);
    combatTimer.clearAll(this.box);
    this.box.destroy();
  }

  /**
   * Mirrors the picture around x = 350 and calls itself at the end, so the picture swings back and
   * forth: from 37 to 663, then back to 37. One way takes 60 * 16 = 960 ms.
   */
  private move(image: Image) {
    const x = 700 - image.x;
    Tween.to(image, { x }, WAY * STEP, {
      clock: combatTimer,
      done: handler(this, this.move, [image]),
    });
  }

  private tick() {}
}

class PlainFight implements Scene {
  private readonly box = new Container();
  private readonly pictures: Sprite[];
  private readonly bodies: ReturnType<SkeletonTemplate['build']>[];
  private readonly labels: Text[];
  /**
   * Positions before any movement. `draw` computes x from them each time instead of adding to the
   * last x, so no rounding errors build up.
   */
  private readonly starts: number[];
  /**
   * Time in ms at which each imitated timer is next due, on the same scale as `now`.
   */
  private readonly due: number[];
  private now = 0;

  constructor(private readonly world: World) {
    const { picture, template } = world;
    this.pictures = Array.from({ length: PICTURES }, (_, i) => {
      const sprite = this.box.addChild(new Sprite(textureOf(picture)));
      sprite.setSize(48, 48);
      return Object.assign(sprite, placeOf(i));
    });
    this.starts = this.pictures.map(({ x }) => x);
    this.bodies = Array.from({ length: FIGURES }, (_, i) => {
      const body = template.build();
      const length = template.lengthOf('idle');
      body.play({ motion: 'idle', loop: true, start: 0, length, from: 0 }, true);
      Object.assign(this.box.addChild(body.display), placeOf(i));
      return body;
    });
    this.due = Array.from({ length: TIMERS }, (_, at) => 50 + at);
    this.labels = Array.from({ length: LABELS }, (_, at) =>
      this.box.addChild(Object.assign(new Text({ text: `-${1000 + at}` }), placeOf(at))),
    );
  }

  draw(frame: number) {
    this.now += STEP;
    for (let at = 0; at < TIMERS; at++) {
      // One check per frame is enough, because even the shortest period of 50 ms is longer than a
      // step. The first timer is due at 50, is noticed at 64 in the fourth frame, and is then due
      // at 100.
      if (this.due[at]! <= this.now) this.due[at]! += 50 + at;
    }
    const share = (frame % WAY) / WAY;
    for (let i = 0; i < TWEENS; i++) {
      const from = this.starts[i]!;
      // Linear path from the start to its mirror point, like the tweens in `OurFight`. Starting at
      // 37, half the way gives 37 + 626 * 0.5 = 350.
      this.pictures[i]!.x = from + (700 - 2 * from) * share;
    }
    for (const body of this.bodies) body.pose(this.now);
    for (const label of this.labels) rise(label, frame);
    this.world.renderer.render(this.box);
  }

  end() {
    for (const body of this.bodies) body.destroy();
    this.box.destroy({ children: true });
  }
}

/**
 * Lifts a label by 3 for 59 frames, 177 in all, and puts it back by 177 in every 60th frame, when
 * it is also opaque again. It adds to the current y, so frames must be passed one after the other
 * without gaps.
 */
function rise(label: Moved, frame: number) {
  label.y -= frame % WAY ? 3 : -3 * (WAY - 1);
  label.alpha = 1 - (frame % WAY) / WAY;
}

// ---- a map --------------------------------------------------------------------------------------

class OurMap implements Scene {
  private readonly box = stage.addChild(new Box());
  private readonly arrows: Image[];

  constructor({ picture }: World) {
    this.arrows = Array.from({ length: ARROWS }, (_, at) => {
      const image = this.box.addChild(Object.assign(new Image(), placeOf(at)));
      image.source = picture;
      return image.size(24, 24);
    });
  }

  draw(frame: number) {
    fly(this.arrows, frame);
    stage.step(STEP);
  }

  end() {
    this.box.destroy();
  }
}

class PlainMap implements Scene {
  private readonly box = new Container();
  private readonly arrows: Sprite[];

  constructor(private readonly world: World) {
    this.arrows = Array.from({ length: ARROWS }, (_, i) => {
      const sprite = this.box.addChild(new Sprite(textureOf(world.picture)));
      sprite.setSize(24, 24);
      return Object.assign(sprite, placeOf(i));
    });
  }

  draw(frame: number) {
    fly(this.arrows, frame);
    this.world.renderer.render(this.box);
  }

  end() {
    this.box.destroy({ children: true });
  }
}

/**
 * Moves the arrows diagonally by 2 for 59 frames and back by 118 in the 60th, so they don't drift
 * away however long it runs. Like `rise`, it relies on consecutive frame numbers.
 */
function fly(arrows: readonly Moved[], frame: number) {
  const way = frame % WAY ? 2 : -2 * (WAY - 1);
  for (const arrow of arrows) {
    arrow.x += way;
    arrow.y += way;
  }
}

// ---- measuring ----------------------------------------------------------------------------------

export interface Result {
  fight: number;
  map: number;
}

export async function measure(): Promise<Result> {
  const frame = document.getElementById('game')!;
  frame.style.cssText = `width: ${750 * RESOLUTION}px; height: ${1334 * RESOLUTION}px`;
  await stage.start({ frame, designWidth: 750, designHeight: 1334 });
  // Frames are drawn manually.
  window.requestAnimationFrame = () => 0;
  const renderer = await autoDetectRenderer({
    preference: 'webgl',
    width: 750,
    height: 1334,
    resolution: RESOLUTION,
  });
  // Automatic frames are off by now, so `load` steps the stage with its own interval while it
  // waits.
  const [picture, template] = await Promise.all([
    load('icon/head_1001.png', 'image'),
    load('avatar/1001/1001.sk', 'skeleton'),
  ]);
  const world = { picture, template, renderer };
  return { fight: compare(OurFight, PlainFight, world), map: compare(OurMap, PlainMap, world) };
}

type Way = new (world: World) => Scene;

/** The median ratio of our frame time to the library's, measured alternately. */
function compare(ours: Way, plain: Way, world: World): number {
  // Every round builds both scenes anew and yields one ratio, so a slowdown of the machine that
  // lasts a whole round affects both sides. Below 1 means that our nodes are faster.
  const rounds = Array.from({ length: ROUNDS }, () => time(ours, world) / time(plain, world));
  return rounds.sort((a, b) => a - b)[ROUNDS >> 1]!;
}

function time(way: Way, world: World): number {
  const scene = new way(world);
  // Nine frames are drawn before the clock starts, which keeps first-time work out of the result.
  // Counting starts at 1, because frame 0 would make `rise` and `fly` jump back before they had
  // moved. Building and ending the scene aren't measured either.
  for (let frame = 1; frame < 10; frame++) scene.draw(frame);
  const start = performance.now();
  for (let frame = 10; frame < 10 + FRAMES; frame++) scene.draw(frame);
  const ms = performance.now() - start;
  scene.end();
  mainTimer.endFrame();
  return ms;
}
