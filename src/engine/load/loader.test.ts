/*
 * Runs the loader against real files in a fresh temporary folder, and checks what is read, in
 * which order, and what callers receive. A test writes files with `put`, requests them, and calls
 * `settle`, which delivers queued results until the expected total has arrived. Opened paths
 * collect in `read` and callback arguments in `results`; both start empty for each test. Loads
 * begin in a microtask after the request, so steps placed before the first `await` still affect
 * their order or cancel them. Idle loads also need `mainTimer` to be advanced by hand.
 */
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { createCanvas } from '@napi-rs/canvas';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { mainTimer } from '../core/clock';
import { onError } from '../core/errors';
import { handler } from '../core/handler';
import { runResultQueue } from '../core/resultQueue';
import type { Files } from './files';
import { IDLE, IDLE_DELAY_MS, Loader } from './loader';
import { type Picture, textureOf } from './picture';

let loader: Loader;
/** Paths in the order of their requests. */
let read: string[];
/** Arguments of `done`. */
let results: [resource: unknown, url: string][];
/**
 * Reads the `results` variable only when called, so one handler serves all tests although
 * `beforeEach` assigns a new array.
 */
const done = handler(undefined, (resource, { url }) => results.push([resource, url]));

/**
 * Needs the folder that `beforeEach` creates. Parent folders are made as well, so paths may be
 * nested.
 */
function put(path: string, content: string | Buffer) {
  const file = join(loader.basePath, path);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, content);
}

const picture = (width: number, height: number) =>
  createCanvas(width, height).toBuffer('image/png');

/** Waits until all loads have ended, and delivers the results. */
async function settle(count: number) {
  // `waitFor` repeats this until the expectation holds, so results queued between attempts are
  // delivered by the next one. The count is the total since the test began, not the number of new
  // results.
  await vi.waitFor(() => {
    runResultQueue();
    expect(results).toHaveLength(count);
  });
}

/** Lets queued loads begin, and time pass. */
async function pass(ms: number) {
  // `load` only queues a microtask. It must run first, as it is what starts the idle timer that
  // the next line advances.
  await Promise.resolve();
  mainTimer.advance(ms);
}

beforeEach(() => {
  loader = new Loader();
  // The slash at the end is needed because paths are appended to `basePath` as plain text.
  loader.basePath = `${mkdtempSync(join(tmpdir(), 'loader-'))}/`;
  read = [];
  results = [];
  const openFile = loader.open;
  // A load calls `open` on an object derived from the loader, which inherits this spy but has its
  // own `signal` and `bypassCache`. Passing `this` on keeps those two in effect.
  vi.spyOn(loader, 'open').mockImplementation(function (this: Files, path, progress) {
    read.push(path);
    return openFile.call(this, path, progress);
  });
});
afterEach(() => onError((error, where) => console.error(where, error)));

describe('loading', () => {
  test('concurrent requests for a path share one load; later ones are served from the cache', async () => {
    put('a.json', '{"a":1}');
    loader.load('a.json', 'json', { done });
    loader.load('a.json', 'json', { done });
    expect(loader.get('a.json')).toBeUndefined();
    await settle(2);
    loader.load('a.json', 'json', { done });
    // Even a cached resource is delivered through the queue, so `done` hasn't run when `load`
    // returns.
    expect(results).toHaveLength(2);
    await settle(3);
    expect(results[2]).toEqual([{ a: 1 }, 'a.json']);
    expect(read).toEqual(['a.json']);
  });

  test('urgent files load first, whatever the order of the requests', async () => {
    const wanted = Array.from({ length: 12 }, (_, at) => `${at}.json`);
    for (const path of wanted) put(path, '1');
    for (const path of wanted) loader.load(path, 'json', { done, priority: 4 });
    // A task takes the lowest number among its callers, so 11.json moves from 4 to 0. Without
    // `done`, this request adds nothing to the 12 expected results.
    loader.load('11.json', 'json', { priority: 0 });
    loader.load('10.json', 'json', { priority: 1 });
    await settle(12);
    // Eight loads start at once: 11, 10 and 0 to 5. Files 6 to 9 follow as places become free,
    // since equal priorities keep the order of the requests.
    expect(read).toEqual(['11.json', '10.json', ...wanted.slice(0, 10)]);
  });

  test('only the request uses the rewritten path', async () => {
    put('new/a.json', '5');
    // The task and the cache use the requested path; the rewritten one matters only when the file
    // is opened.
    loader.rewrite = handler(undefined, (path: string) => `new/${path}?v=3`);
    loader.load('a.json', 'json', { done });
    await settle(1);
    expect(results).toEqual([[5, 'a.json']]);
    expect(loader.get('a.json')).toBe(5);
  });

  test('a missing or damaged file returns nothing, is reported, and can be requested again', async () => {
    const errors: unknown[] = [];
    onError((error) => errors.push(error));
    put('broken.json', '{');
    loader.load('missing.json', 'json', { done });
    loader.load('broken.json', 'json', { done });
    await settle(2);
    expect(results.map(([resource]) => resource)).toEqual([undefined, undefined]);
    expect(errors).toHaveLength(2);
    // A failure leaves neither a task nor a cache entry, so the next request reads the file anew.
    put('missing.json', '7');
    loader.load('missing.json', 'json', { done });
    await settle(3);
    expect(results[2]).toEqual([7, 'missing.json']);
  });

  test("data that isn't kept is delivered without being cached", async () => {
    put('tables', 'abc');
    // This type has no `free`, so `keep: false` takes effect. Types with `free` stay cached
    // regardless, as the loader must be able to free them later.
    loader.load('tables', 'bytes', { done, keep: false });
    await settle(1);
    expect(results[0]![0]).toEqual(new TextEncoder().encode('abc'));
    expect(loader.get('tables')).toBeUndefined();
  });

  test('a resource cleared while loading is delivered but not cached, unless it is requested again', async () => {
    put('a.json', '1');
    put('b.json', '2');
    for (const path of ['a.json', 'b.json']) {
      loader.load(path, 'json', { done });
      loader.clear(path);
    }
    // Requesting the path again resets the task's `cleared` mark.
    loader.load('b.json', 'json');
    await settle(2);
    expect([loader.get('a.json'), loader.get('b.json')]).toEqual([undefined, 2]);
  });

  test('a picture cleared while loading leaves the GPU after its callbacks', async () => {
    put('a.png', picture(8, 8));
    const freed = vi.fn();
    // Listens from within the callback, so an unload that came before the callbacks would go
    // unnoticed and the count would be 0.
    const shown = handler(undefined, (one: Picture) => textureOf(one).source.on('unload', freed));
    loader.load('a.png', 'image', { done: shown });
    loader.load('a.png', 'image', { done });
    loader.clear('a.png');
    await settle(1);
    expect(freed).toHaveBeenCalledTimes(1);
  });

  test("a load that was cleared and fails isn't retried", async () => {
    onError(() => {});
    const infos: unknown[] = [];
    loader.load('none.png', 'image', { done: handler(infos, (_, info) => infos.push(info)) });
    loader.load('none.png', 'image', { done });
    loader.clear('none.png');
    await settle(1);
    // A load that fails without having been cleared gives undefined too, but without the
    // `cancelled` mark.
    expect(infos).toEqual([{ url: 'none.png', cancelled: true }]);
  });

  test('a cancelled load is not read, and its callers are told', async () => {
    put('a.json', '1');
    const infos: unknown[] = [];
    loader.load('a.json', 'json', { done: handler(infos, (_, info) => infos.push(info)) });
    loader.cancel('a.json');
    runResultQueue();
    expect(infos).toEqual([{ url: 'a.json', cancelled: true }]);
    // The microtask queued by `load` still runs, but finds no task.
    await Promise.resolve();
    expect(read).toEqual([]);
  });

  test('idle files wait until nothing else has loaded for a while, and are interrupted by it', async () => {
    for (const path of ['song.json', 'a.json', 'b.json']) put(path, '1');
    /** The song's first download gets stuck. */
    const getStuck = () =>
      vi.mocked(loader.open).mockImplementationOnce(function (this: Files, path) {
        read.push(path);
        // Rejects only on interruption. As the signal is aborted by then, the loader queues the
        // song again instead of reporting an error.
        return new Promise((_, reject) => this.signal!.addEventListener('abort', reject));
      });
    loader.load('song.json', 'json', { done, priority: IDLE });
    loader.load('a.json', 'json', { done });
    await settle(1);
    // The wait of 800 ms counts from the end of a.json: after 799 ms the song is still queued, and
    // one more starts it. Queued idle files don't make the loader busy.
    await pass(IDLE_DELAY_MS - 1);
    expect([read, loader.isBusy]).toEqual([['a.json'], false]);
    getStuck();
    await pass(1);
    loader.load('b.json', 'json', { done });
    await settle(2);
    await pass(IDLE_DELAY_MS);
    await settle(3);
    expect(read).toEqual(['a.json', 'song.json', 'b.json', 'song.json']);
  });

  test('files for which nobody waits any more make way for others, but load later or when they are needed again', async () => {
    const files = ['begun', 'queued', 'shared', 'new'].map((name) => `${name}.json`);
    for (const path of files) put(path, '1');
    const [begun, queued, shared, latest] = files as [string, string, string, string];
    let isOpen = true;
    const isAwaited = () => isOpen;
    vi.mocked(loader.open).mockImplementationOnce(function (this: Files, path) {
      read.push(path);
      return new Promise((_, reject) => this.signal!.addEventListener('abort', reject));
    });
    loader.load(begun, 'json', { done, isAwaited });
    await Promise.resolve();
    for (const path of [queued, shared]) loader.load(path, 'json', { done, isAwaited });
    // This second caller has no `isAwaited` and so always waits, which keeps the file at priority
    // 4 when the others give up.
    loader.load(shared, 'json', { done, priority: 4 });
    isOpen = false;
    loader.load(latest, 'json', { done, priority: 4 });
    // Two callers of the shared file and one of the new file make three results.
    await settle(3);
    expect([read, loader.isBusy]).toEqual([[begun, shared, latest], false]);

    // `isAwaited` is asked afresh at each decision, so the interrupted file becomes urgent again
    // without a new request.
    isOpen = true;
    loader.load(queued, 'json', { done, isAwaited });
    await settle(6);
    expect(read.slice(3).sort()).toEqual([begun, queued]);
  });

  test('a load cancelled while it is decoded ends silently, and the next one for its path is answered', async () => {
    put('song.json', '2');
    let decode = (_: unknown) => {};
    const json = () => new Promise((resolve) => (decode = resolve));
    // Stands in for the first response only; its `json` stays pending until `decode` is called.
    // The second load reads the real file, which contains 2.
    vi.mocked(loader.open).mockResolvedValueOnce({ json } as Response);
    loader.load('song.json', 'json', { done, priority: IDLE });
    await pass(IDLE_DELAY_MS);
    // Gives the load time to reach `json`, which puts the real resolver into `decode`.
    await pass(0);
    loader.cancel('song.json');
    loader.load('song.json', 'json', { done, priority: IDLE });
    // The path now belongs to a newer task, so this 1 is dropped.
    decode(1);
    await vi.waitFor(() => {
      mainTimer.advance(IDLE_DELAY_MS);
      runResultQueue();
      expect(results).toEqual([
        [undefined, 'song.json'],
        [2, 'song.json'],
      ]);
    });
  });

  test('progress ends at 1', async () => {
    put('big', Buffer.alloc(300_000));
    const shares: number[] = [];
    loader.load('big', 'bytes', { done, progress: handler(shares, (share) => shares.push(share)) });
    await settle(1);
    expect(shares.at(-1)).toBe(1);
  });
});

describe('atlases', () => {
  const frame = (x: number, w: number) => ({ frame: { x, y: 0, w, h: 10 } });
  const sheet = (image: string, frames: object, more: string[] = []) =>
    JSON.stringify({ frames, meta: { image, scale: '1', related_multi_packs: more } });

  test('their pictures have paths of their own, on all pages, until the atlas is cleared', async () => {
    put('res/base.json', sheet('base.png', { 'ui/base/a.png': frame(0, 20) }, ['base-1.json']));
    put('res/base-1.json', sheet('base-1.png', { 'ui/base/b.png': frame(5, 7) }));
    put('res/base.png', picture(32, 32));
    put('res/base-1.png', picture(32, 32));
    // The atlas is cached despite `keep: false`, as its type has `free`.
    loader.load('res/base.json', 'atlas', { done, keep: false });
    await settle(1);
    expect(loader.get('ui/base/a.png')).toMatchObject({ width: 20, height: 10 });
    expect(loader.get('ui/base/b.png')).toMatchObject({ width: 7, height: 10 });

    loader.load('ui/base/b.png', 'image', { done });
    // Has no effect: the path is only a part of the atlas, with no cache entry or task of its own.
    loader.clear('ui/base/b.png');
    await settle(2);
    expect(results[1]![0]).toBe(loader.get('ui/base/b.png'));
    expect(read).not.toContain('ui/base/b.png');

    const freed = vi.fn();
    // The listeners must be attached before `clear`, which frees the pages at once when nothing
    // shows them.
    for (const page of loader.get<'atlas'>('res/base.json')!.pages) {
      textureOf(page).source.on('unload', freed);
    }
    loader.clear('res/base.json');
    expect(freed).toHaveBeenCalledTimes(2);
    expect(loader.get('ui/base/a.png')).toBeUndefined();
    expect(loader.get('res/base.json')).toBeUndefined();
  });

  test('if one page is missing, the others are freed', async () => {
    onError(() => {});
    put('base.json', sheet('base.png', { 'a.png': frame(0, 20) }, ['gone.json']));
    put('base.png', picture(32, 32));
    const close = vi.fn();
    // Taken before the stub is set, or the stub would call itself.
    const { createImageBitmap: make } = globalThis;
    vi.stubGlobal('createImageBitmap', async (file: Blob) => ({ ...(await make(file)), close }));
    loader.load('base.json', 'atlas', { done });
    await settle(1);
    // The failed load may be answered before the remaining page is decoded and closed, so this is
    // awaited separately.
    await vi.waitFor(() => expect(close).toHaveBeenCalledTimes(1));
    vi.unstubAllGlobals();
  });
});
