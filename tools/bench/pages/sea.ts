/**
 * Runs in the browser: the ships of the guild war with their arrows, compared with the same
 * pictures moved by the rendering library.
 */

import { autoDetectRenderer, Container, type Renderer, Sprite } from 'pixi.js';
import { Box, loader, type Picture, type SkeletonTemplate, stage } from '#engine';
import { Voyage } from '#render/clan/clanFight/map/Voyage';
import { textureOf } from '../../../src/engine/load/picture';
import { load } from './load';

const SHIPS = 100;
const ARROWS = 9;
const SEA = { width: 1360, height: 2390 };
const MINUTE = 60_000;
const STEP = 16;
const FRAMES = 60;
const ROUNDS = 9;
const RESOLUTION = 0.1;
const ATLAS = 'res/atlas/ui/clan_war.json';

/**
 * Leaves a margin of 300 and 500, so that `goalOf`, which adds 300 and 400, stays inside the sea.
 * Ship 10 starts at x = 1370 % 1060 = 310 and y = 2110 % 1890 = 220, and its goal is 610, 620.
 */
const startOf = (index: number) => ({
  x: (index * 137) % (SEA.width - 300),
  y: (index * 211) % (SEA.height - 500),
});
const goalOf = (at: number) => ({ x: startOf(at).x + 300, y: startOf(at).y + 400 });

/** Ratio of our frame time to the library's, with moving sails and without. */
export interface Result {
  sailing: number;
  gliding: number;
}

export async function measure(): Promise<Result> {
  const frame = document.getElementById('game')!;
  frame.style.cssText = `width: ${750 * RESOLUTION}px; height: ${1334 * RESOLUTION}px`;
  await stage.start({ frame, designWidth: 750, designHeight: 1334 });
  window.requestAnimationFrame = () => 0;
  loader.atlasOf = (path) => (path.startsWith('ui/clan_war/') ? ATLAS : undefined);
  await load(ATLAS, 'atlas');
  const template: SkeletonTemplate = await load('effect/11371/11371.sk', 'skeleton');

  const sea = stage.addChild(new Box()).size(SEA.width, SEA.height);
  const layer = sea.addChild(new Box()).size(SEA.width, SEA.height);
  for (let at = 0; at < SHIPS; at++) {
    new Voyage(layer, () => {}).sail(startOf(at), goalOf(at), 0, 10 * MINUTE, at % 2 === 0);
  }
  // Lets 400 * 16 = 6400 ms of stage time pass first, so that whatever the ships do at the start
  // of their voyage isn't measured.
  for (let at = 0; at < 400; at++) stage.step(STEP);

  const renderer = await autoDetectRenderer({
    preference: 'webgl',
    width: 750,
    height: 1334,
    resolution: RESOLUTION,
  });
  const arrow = loader.get('ui/clan_war/arrowGreen.png')!;
  const rounds = Array.from({ length: ROUNDS }, () => {
    // Our ships stay on the stage for all rounds, while the library's scene is rebuilt for each
    // measurement. One time of ours serves both ratios of a round.
    const ours = time(() => stage.step(STEP));
    const plain = (isSailing: boolean) => timePlain(renderer, template, arrow, isSailing);
    return { sailing: ours / plain(true), gliding: ours / plain(false) };
  });
  // Each kind is sorted by itself, so the two medians may come from different rounds. `map` makes
  // a new array, which leaves `rounds` in its order.
  const median = (kind: keyof Result) =>
    rounds.map((round) => round[kind]).sort((a, b) => a - b)[ROUNDS >> 1]!;
  return { sailing: median('sailing'), gliding: median('gliding') };
}

/**
 * Builds the ships and their arrows from library objects and returns the ms per frame. Only the
 * callback given to `time` is measured, not the building and destroying.
 */
function timePlain(
  renderer: Renderer,
  template: SkeletonTemplate,
  arrow: Picture,
  isSailing: boolean,
): number {
  const box = new Container();
  const bodies = Array.from({ length: SHIPS }, (_, i) => {
    const body = template.build();
    const length = template.lengthOf('texiao');
    body.play({ motion: 'texiao', loop: true, start: 0, length, from: 0 }, true);
    Object.assign(box.addChild(body.display), startOf(i));
    return body;
  });
  const arrows = Array.from({ length: SHIPS * ARROWS }, (_, at) =>
    Object.assign(box.addChild(new Sprite(textureOf(arrow))), startOf(at)),
  );
  let now = 0;
  const ms = time(() => {
    now += STEP;
    for (const { display } of bodies) display.x += 0.1;
    for (const one of arrows) {
      // A step of 0.3 and 0.4 has the same direction as the way from `startOf` to `goalOf`.
      one.x += 0.3;
      one.y += 0.4;
    }
    // Without this the ships still glide, but their skeletons keep the pose they have.
    if (isSailing) for (const body of bodies) body.pose(now);
    renderer.render(box);
  });
  for (const body of bodies) body.destroy();
  box.destroy({ children: true });
  return ms;
}

/**
 * Ten calls run unmeasured to warm up. The result is the mean of the next 60, in ms per call.
 */
function time(draw: () => void): number {
  for (let frame = 0; frame < 10; frame++) draw();
  const start = performance.now();
  for (let frame = 0; frame < FRAMES; frame++) draw();
  return (performance.now() - start) / FRAMES;
}
