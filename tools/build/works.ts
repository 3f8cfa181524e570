/**
 * Caches files that take long to generate, such as pictures and sounds. Each is generated once per
 * machine: all worktrees share a folder, `CARD_BATTLE_CACHE` or one in the user's cache, in which
 * files are stored by the hash of their inputs.
 */

import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { homedir } from 'node:os';
import { dirname, join } from 'node:path';
import { setImmediate } from 'node:timers/promises';
import { strToU8, unzipSync, zipSync } from 'fflate';
import { hashOf, readWhole } from './files';
import { WORLD } from './step';

const {
  XDG_CACHE_HOME = join(homedir(), '.cache'),
  CARD_BATTLE_CACHE: SHARED = join(XDG_CACHE_HOME, 'card-battle-client'),
} = process.env;
/** Days after which unused entries are deleted. */
const MAX_AGE_DAYS = 7;
const DAY = 24 * 3600 * 1000;
/** As many as Node has threads for them. More would only need more memory. */
const MAX_CONCURRENT_WORKS = 4;
/** After so many names only the progress is printed. */
const MAX_PRINTED = 10;

/** File contents by path. */
export type Files = Map<string, Uint8Array | string>;

/** Files that are generated together. */
export interface Work {
  name: string;
  /** All inputs except the tools that generate them. */
  source: unknown;
  make(): Files | Promise<Files>;
}

type Results = Record<string, { hash: string; files: string[] }>;

/**
 * Generates the files of a step, and deletes obsolete ones. `tools`: source files that affect the
 * result.
 */
export async function makeAll(step: string, tools: readonly string[], works: Iterable<Work>) {
  const list = `build/stamps/${step}.made.json`;
  const before: Results = readWhole(list) ?? {};
  const toolHash = hashOf(...tools.map((file) => readFileSync(file)));
  const now: Results = {};
  // Without the sources, which may need much memory.
  const outdated: (Pick<Work, 'name' | 'make'> & { hash: string })[] = [];
  for (const { name, source, make } of works) {
    const hash = hashOf(toolHash, JSON.stringify([name, source]));
    const last = before[name];
    const isThere =
      last?.hash === hash && last.files.every((file) => existsSync(join(WORLD, file)));
    if (isThere) now[name] = last;
    else {
      outdated.push({ name, hash, make });
      // So that an interrupted build doesn't leave new files for old ones.
      if (last) last.hash = '';
    }
  }
  if (outdated.length) writeFileSync(list, JSON.stringify(before));
  // In random order, so that the progress is steady: neighbours take about as long as each other.
  outdated.sort((a, b) => (a.hash < b.hash ? -1 : 1));
  const tenth = Math.ceil(outdated.length / 10);
  let generated = 0;
  await forEachOf(outdated, async ({ name, hash, make }, at) => {
    let files = find(hash);
    if (!files) {
      generated++;
      // If the rendering library crashes, its message doesn't say at which picture.
      if (generated <= MAX_PRINTED) console.log(`${step}: ${name}`);
      else if (at % tenth === 0)
        console.log(`${step}: ${Math.round((at / outdated.length) * 100)}%`);
      try {
        files = await make();
      } catch (error) {
        // The rendering library doesn't know what it draws.
        console.error(`${step}: ${name} failed`);
        throw error;
      }
      keep(hash, files);
    }
    now[name] = { hash, files: [...files.keys()] };
    for (const [file, bytes] of files) {
      mkdirSync(dirname(join(WORLD, file)), { recursive: true });
      writeFileSync(join(WORLD, file), bytes);
    }
  });
  const kept = new Set(filesOf(now));
  for (const file of filesOf(before)) {
    if (!kept.has(file)) rmSync(join(WORLD, file), { force: true });
  }
  writeFileSync(list, JSON.stringify(now));
  if (generated && isShared) prune();
}

/** Calls `work` for all items, but only for a few at a time. */
async function forEachOf<T>(items: readonly T[], work: (item: T, at: number) => Promise<void>) {
  const queue = items.entries();
  const worker = async () => {
    for (const [at, item] of queue) {
      await work(item, at);
      // Sounds are computed without a pause, in which the process couldn't notice that it must end.
      await setImmediate();
    }
  };
  await Promise.all(Array.from({ length: MAX_CONCURRENT_WORKS }, worker));
}

const filesOf = (made: Results) => Object.values(made).flatMap(({ files }) => files);

const placeOf = (hash: string) => join(SHARED, `${hash}.zip`);

function find(hash: string): Files | undefined {
  const place = placeOf(hash);
  try {
    const files = new Map(Object.entries(unzipSync(readFileSync(place))));
    utimesSync(place, new Date(), new Date());
    return files;
  } catch {
    // Missing, or just deleted by another build.
    return undefined;
  }
}

/** Whether results can be kept for other builds: the disk may be full, or the folder another user's. */
let isShared = true;

/** Writes atomically, as other builds may write the same file. */
function keep(hash: string, files: Files) {
  if (!isShared) return;
  const bytes = [...files].map(([name, content]): [string, Uint8Array] => [
    name,
    typeof content === 'string' ? strToU8(content) : content,
  ]);
  const draft = `${placeOf(hash)}.${process.pid}`;
  try {
    mkdirSync(SHARED, { recursive: true });
    writeFileSync(draft, zipSync(Object.fromEntries(bytes), { level: 0 }));
    renameSync(draft, placeOf(hash));
  } catch (error) {
    isShared = false;
    console.warn(`not kept for other builds: ${(error as Error).message}`);
  }
}

function prune() {
  for (const name of readdirSync(SHARED)) {
    const file = join(SHARED, name);
    const age = Date.now() - (statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? Date.now());
    if (age > MAX_AGE_DAYS * DAY) rmSync(file, { force: true });
  }
}
