/*
 * Runs images on a stage against the real loader, with PNG files written to a new temporary folder
 * before each test. A picture arrives in two steps: first the loader holds it, then
 * `runResultQueue` delivers the `done` calls to which images react. `arrival` covers both steps,
 * while a test that needs the moment between them waits for the first one itself. `heard` collects
 * the "loaded" events of the current test.
 */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { createCanvas } from '@napi-rs/canvas';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { handler } from '../core/handler';
import { runResultQueue } from '../core/resultQueue';
import { loader } from '../load/loader';
import { textureOf } from '../load/picture';
import { Node } from '../node/node';
import { Stage } from '../node/stage';
import { Image } from './image';

let stage: Stage;
let heard: string[];

function put(name: string, width: number, height: number) {
  writeFileSync(`${loader.basePath}${name}`, createCanvas(width, height).toBuffer('image/png'));
}

/**
 * Loads a picture without any image, so that later images find it in the loader at once.
 */
async function inMemory(name: string) {
  const done = handler(undefined, () => undefined);
  loader.load(name, 'image', { done });
  await arrival(name);
}

async function arrival(name: string) {
  await vi.waitFor(() => expect(loader.get(name)).toBeDefined());
  runResultQueue();
}

function listen(image: Image) {
  // The size is read during the event, which shows that it is set before "loaded" is emitted.
  image.on('loaded', heard, () => heard.push(`${image.skin} ${image.width}x${image.height}`));
}

beforeEach(() => {
  stage = new Stage();
  heard = [];
  loader.basePath = `${mkdtempSync(`${tmpdir()}/image-`)}/`;
  put('wide.png', 40, 20);
  put('tall.png', 10, 90);
});
afterEach(() => {
  // The tests share one loader and the same file names, so a picture left in memory would spare
  // the next test its load.
  for (const name of ['wide.png', 'tall.png']) loader.clear(name);
  vi.restoreAllMocks();
});

describe('size', () => {
  test('is immediately that of a cached picture, also off the stage', async () => {
    await inMemory('wide.png');
    const box = new Node();
    const image = box.addChild(new Image('wide.png'));
    expect([box.width, box.height]).toEqual([40, 20]);
    await inMemory('tall.png');
    listen(image);
    image.skin = 'tall.png';
    expect(heard).toEqual(['tall.png 10x90']);
    expect([box.width, box.height]).toEqual([10, 90]);
    image.width = 200;
    expect([box.width, box.height]).toEqual([200, 90]);
    image.part = { index: 1, count: 3 };
    // One of three stacked parts of the 90 pixel high picture: 90 / 3 = 30.
    expect(box.height).toBe(30);
    image.skin = '';
    // The width of 200 was set explicitly and stays, while the height is measured and falls to 0
    // without a picture.
    expect([box.width, box.height]).toEqual([200, 0]);
  });

  test('is set when the file has loaded', async () => {
    const image = stage.addChild(new Image('wide.png'));
    image.centerX = 0;
    stage.width = 100;
    listen(image);
    expect(image.width).toBe(0);
    await arrival('wide.png');
    expect(heard).toEqual(['wide.png 40x20']);
    // Centred again once the width is known: (100 - 40) / 2 = 30.
    expect(image.x).toBe(30);
  });
});

describe('loading', () => {
  test('starts when the image enters the stage, and again after the picture was freed', async () => {
    const load = vi.spyOn(loader, 'load');
    const image = new Image('wide.png');
    listen(image);
    new Node().addChild(image);
    expect(load).not.toHaveBeenCalled();
    stage.addChild(image);
    await arrival('wide.png');
    expect(image.source).toBe(loader.get('wide.png'));

    image.removeSelf();
    expect(image.source).toBeUndefined();
    stage.addChild(image);
    expect(image.source).toBe(loader.get('wide.png'));
    expect(load).toHaveBeenCalledTimes(1);
    // The size stayed known off the stage, so finding the picture again emits no second event.
    expect(heard).toHaveLength(1);

    image.removeSelf();
    loader.clear('wide.png');
    expect(image.width).toBe(40);
    stage.addChild(image);
    expect(load).toHaveBeenCalledTimes(2);
    await arrival('wide.png');
    expect(heard).toHaveLength(2);
  });

  test('a picture that is cleared stays in memory while the stage shows it', async () => {
    await inMemory('wide.png');
    const { source } = textureOf(loader.get('wide.png')!);
    const freed = vi.spyOn(source, 'unload');
    const [first, second] = [1, 2].map(() => stage.addChild(new Image('wide.png')));
    loader.clear('wide.png');
    first.removeSelf();
    expect(freed).not.toHaveBeenCalled();
    // The second image was the last user, and changing its skin releases the picture even though
    // the new one has yet to load.
    second.skin = 'tall.png';
    expect(freed).toHaveBeenCalledTimes(1);
  });

  test('a picture cleared right after it arrived is loaded again', async () => {
    const image = stage.addChild(new Image('wide.png'));
    await vi.waitFor(() => expect(loader.get('wide.png')).toBeDefined());
    loader.clear('wide.png');
    // The `done` call now reports a file that the loader no longer has, which makes the image
    // start another load.
    runResultQueue();
    expect(image.source).toBeUndefined();
    await arrival('wide.png');
    expect(image.source).toBe(loader.get('wide.png'));
  });

  test('a picture that loads late does not replace a newer one', async () => {
    const image = stage.addChild(new Image('wide.png'));
    await Promise.resolve(); // The first load has begun.
    image.skin = 'tall.png';
    // When `wide.png` is reported, its path no longer equals `skin`, so the image ignores it.
    await Promise.all([arrival('wide.png'), arrival('tall.png')]);
    runResultQueue();
    expect([image.width, image.height]).toEqual([10, 90]);
    expect(image.source).toBe(loader.get('tall.png'));
  });
});
