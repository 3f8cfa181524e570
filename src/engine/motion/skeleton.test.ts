/*
 * Checks when skeletons emit their events and what happens to their display objects and textures
 * as they leave and rejoin the stage. `played` puts a skeleton into a box on a new stage and logs
 * its events with the time since then, and `pass` moves `combatTimer`, the clock on which the
 * skeletons play. No time passes by itself, so the expected times are exact. They are multiples of
 * 50 because events appear in the frame in which they fall due.
 */
import { createCanvas } from '@napi-rs/canvas';
import { deflateSync, strToU8 } from 'fflate';
import { type Container, Texture } from 'pixi.js';
import { afterEach, describe, expect, test, vi } from 'vitest';
import { combatTimer } from '../core/clock';
import type { Files } from '../load/files';
import { freePicture, type Picture, readPicture, textureOf } from '../load/picture';
import { Node } from '../node/node';
import { Stage } from '../node/stage';
import { Skeleton } from './skeleton';
import { SkeletonTemplate } from './template';

/** One bone with one picture; "show" takes 300 ms, "loop" 200 ms. */
const fileWith = (picture: Picture) => new SkeletonTemplate(BONES, picture);
/**
 * At a `frameRate` of 10 a frame lasts 100 ms, so the durations 3 and 2 mean 300 and 200 ms. The
 * parts refer to each other by name: the slot to its bone "root", its display to the texture
 * "dot". The data is compressed because the template's constructor inflates it.
 */
const BONES = deflateSync(
  strToU8(
    JSON.stringify({
      version: '5.6',
      name: 'test',
      frameRate: 10,
      armature: [
        {
          name: 'body',
          bone: [{ name: 'root' }],
          slot: [{ name: 'root', parent: 'root' }],
          skin: [{ slot: [{ name: 'root', display: [{ name: 'dot' }] }] }],
          animation: [
            { name: 'show', duration: 3 },
            { name: 'loop', duration: 2 },
          ],
        },
      ],
      textureAtlas: [{ SubTexture: [{ name: 'dot', x: 0, y: 0, width: 1, height: 1 }] }],
    }),
  ),
);
/**
 * Has to follow `BONES`, which `fileWith` reads when it is called.
 */
const template = fileWith(Texture.EMPTY);

/** A skeleton on the stage, with a log of its events and their times. */
function played(file?: SkeletonTemplate) {
  const stage = new Stage();
  const box = stage.addChild(new Node());
  const skeleton = box.addChild(new Skeleton(file));
  const events: string[] = [];
  // The clock is shared by the tests and isn't set back between them, so times are measured from
  // here.
  const begin = combatTimer.now;
  const write = (event: string) => events.push(`${event} ${combatTimer.now - begin}`);
  // Neither event has arguments of its own, so its name is bound here for `write`.
  for (const event of ['stopped', 'cycle'] as const) skeleton.on(event, events, write, [event]);
  return { stage, box, skeleton, events };
}

/** Advances real time in frames of 50 ms. */
function pass(ms: number) {
  for (let at = 0; at < ms; at += 50) combatTimer.advance(50);
}

afterEach(() => {
  // Without this, a test that fails while the scale is 0 would leave the clock stopped for the
  // tests after it.
  combatTimer.scale = 1;
});

describe('an animation played once emits its end once', () => {
  test('after its duration, and never within the call that starts it', () => {
    const { skeleton, events } = played(template);
    skeleton.play('show', false);
    expect(events).toEqual([]);
    pass(1000);
    expect(events).toEqual(['stopped 300']);
    expect(skeleton.time).toBe(300);
  });

  // The end comes from the playhead's own timer, not from drawing. `displayChanged` only adds or
  // removes the frame callback `step`, so the end still comes at 300 ms.
  test.each<[string, (set: ReturnType<typeof played>) => void]>([
    ['the node is hidden', ({ skeleton }) => (skeleton.visible = false)],
    ['an ancestor is hidden', ({ box }) => (box.visible = false)],
    ['an ancestor is frozen in a snapshot', ({ stage, box }) => (stage.still = box)],
    ['the node leaves the stage', ({ box }) => box.removeSelf()],
  ])('also when %s', (_, hide) => {
    const set = played(template);
    set.skeleton.play('show', false);
    hide(set);
    pass(1000);
    expect(set.events).toEqual(['stopped 300']);
  });

  test('also if the file is missing, late, or never arrives', () => {
    const [missing, late, never] = [played(), played(), played()];
    for (const { skeleton } of [missing, late, never]) skeleton.play('show', false);
    pass(100);
    // At 100 ms this starts an animation of length 0, whose end is due at once but is emitted in
    // the next frame, at 150.
    missing.skeleton.giveUp();
    // The animation starts from its beginning when the file arrives: 100 + 300 = 400.
    late.skeleton.template = template;
    pass(5000);
    expect(missing.events).toEqual(['stopped 150']);
    expect(late.events).toEqual(['stopped 400']);
    expect(never.events).toEqual(['stopped 2000']);
    // The wait of 2000 ms has already counted as the end. The setter sees `isOver` and finishes
    // the new animation silently, so no second event follows.
    never.skeleton.template = template;
    pass(1000);
    expect(never.events).toHaveLength(1);
  });

  test('delayed by pauses, speed and a paused fight', () => {
    const { skeleton, events } = played(template);
    skeleton.play('show', false);
    pass(100);
    skeleton.pause();
    pass(500);
    skeleton.resume();
    combatTimer.scale = 0;
    pass(500);
    combatTimer.scale = 1;
    skeleton.rate = 2;
    pass(500);
    // 100 ms are played before the pause, which lasts until 600. At scale 0 the clock itself
    // stands still, so those 500 ms don't appear in the log. The remaining 200 ms take 100 at
    // double speed: 600 + 100 = 700.
    expect(events).toEqual(['stopped 700']);
  });

  test('after a pause that began in its last frame', () => {
    const { skeleton, events } = played(template);
    skeleton.play('show', false);
    // The pause at 290 and the end at 300 fall due in the same frame. The pause has to run first
    // and clear the timer for the end, which `resume` sets again at 500 for the next frame.
    combatTimer.once(290, skeleton, skeleton.pause);
    pass(500);
    expect(events).toEqual([]);
    skeleton.resume();
    pass(50);
    expect(events).toEqual(['stopped 550']);
  });

  test('not if it is stopped, replaced or destroyed', () => {
    const [stopped, replaced, destroyed] = [played(template), played(template), played(template)];
    for (const { skeleton } of [stopped, replaced, destroyed]) skeleton.play('show', false);
    pass(100);
    stopped.skeleton.stop();
    // Has no effect, since `stop` has emptied `motion`.
    stopped.skeleton.resume();
    replaced.skeleton.play('loop');
    destroyed.skeleton.destroy();
    // Reaches 300 ms, when "show" would have ended in all three. The loop that began at 100
    // completes its first cycle at the same moment.
    pass(200);
    expect([stopped.events, replaced.events, destroyed.events]).toEqual([[], ['cycle 300'], []]);
  });
});

test('a loop emits every cycle; `start` shifts it without changing its length', () => {
  const { skeleton, events } = played(template);
  // The first cycle is entered at 150 of 200 ms, so it ends after 50 and the next ones after 200
  // each. After 500 ms, 650 have elapsed, and 650 % 200 = 50.
  skeleton.play('loop', true, true, 150);
  pass(500);
  expect(events).toEqual(['cycle 50', 'cycle 250', 'cycle 450']);
  expect(skeleton.time).toBe(50);
});

test('the same animation continues unless forced to restart', () => {
  const { skeleton } = played(template);
  skeleton.play('loop');
  pass(100);
  skeleton.play('loop', true, false);
  expect(skeleton.time).toBe(100);
  skeleton.play('loop');
  expect(skeleton.time).toBe(0);
});

test('a figure reappears after its panel has freed its display objects', () => {
  const { stage, box, skeleton } = played(template);
  const paintOf = (node: Node) => (node as unknown as { displayObject: Container }).displayObject;
  skeleton.play('loop');
  // The skeleton's display objects are only created when a frame is drawn.
  pass(50);
  const [body] = paintOf(skeleton).children;
  box.removeSelf().freeDisplayObjects();
  expect(paintOf(box)).toBeNull();
  stage.addChild(box);
  // The box loses its display object, but a skeleton keeps its own, as `keepsDisplayObject`
  // demands, and is attached to the box's new one.
  expect(paintOf(skeleton).children).toEqual([body]);
  expect(paintOf(box).children).toEqual([paintOf(skeleton)]);
});

test('a cleared texture is freed with the last figure that shows it, also after being loaded again', async () => {
  const png = createCanvas(1, 1).toBuffer('image/png');
  const picture = await readPicture(
    { read: async () => new Blob([new Uint8Array(png)]) } as unknown as Files,
    '',
  );
  const { stage, box, skeleton } = played(fileWith(picture));
  const freed = vi.spyOn(textureOf(picture).source, 'unload');
  // The skeleton on the stage still uses the picture, so its texture is only unloaded once
  // `displayChanged` gives it up.
  freePicture(picture);
  expect(freed).not.toHaveBeenCalled();
  box.removeSelf();
  expect(freed).toHaveBeenCalledTimes(1);
  stage.addChild(box);
  expect(freed).toHaveBeenCalledTimes(1);
  // Replacing the template also gives up the picture, this time while the node stays on the stage.
  skeleton.template = undefined;
  expect(freed).toHaveBeenCalledTimes(2);
});
