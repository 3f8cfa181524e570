/**
 * Files that take long to make, such as pictures and sounds. Each is made once on this machine: all worktrees share a
 * folder, `CARD_BATTLE_CACHE` or one in the user's own cache, in which it lies under the hash of all that it follows from.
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
import { strToU8, unzipSync, zipSync } from 'fflate';
import { hashOf } from './files';
import { WORLD } from './step';

const {
  XDG_CACHE_HOME = join(homedir(), '.cache'),
  CARD_BATTLE_CACHE: SHARED = join(XDG_CACHE_HOME, 'card-battle-client'),
} = process.env;
/** What nobody has asked for in so many days goes. */
const KEPT_DAYS = 7;
const DAY = 24 * 3600 * 1000;

/** By their paths below the world. */
export type Files = Map<string, Uint8Array | string>;

/** Files that are made together. */
export interface Work {
  name: string;
  /** All from which they follow, but for the tools that make them. */
  source: unknown;
  make(): Files | Promise<Files>;
}

type Made = Record<string, { hash: string; files: string[] }>;

/** Brings the works of a step into the world, and removes those that are no more. `tools`: files that decide how they turn out. */
export async function bring(step: string, tools: readonly string[], works: readonly Work[]) {
  const list = `build/stamps/${step}.made.json`;
  const before: Made = existsSync(list) ? JSON.parse(readFileSync(list, 'utf8')) : {};
  const toolHash = hashOf(...tools.map((file) => readFileSync(file)));
  const now: Made = {};
  let isNew = false;
  const one = async ({ name, source, make }: Work) => {
    const hash = hashOf(toolHash, JSON.stringify([name, source]));
    const last = before[name];
    const isThere =
      last?.hash === hash && last.files.every((file) => existsSync(join(WORLD, file)));
    if (isThere) {
      now[name] = last;
      return;
    }
    let files = find(hash);
    if (!files) {
      files = await make();
      keep(hash, files);
      isNew = true;
    }
    now[name] = { hash, files: [...files.keys()] };
    for (const [file, bytes] of files) {
      mkdirSync(dirname(join(WORLD, file)), { recursive: true });
      writeFileSync(join(WORLD, file), bytes);
    }
  };
  await Promise.all(works.map(one));
  const kept = new Set(filesOf(now));
  for (const file of filesOf(before)) {
    if (!kept.has(file)) rmSync(join(WORLD, file), { force: true });
  }
  writeFileSync(list, JSON.stringify(now));
  if (isNew) prune();
}

const filesOf = (made: Made) => Object.values(made).flatMap(({ files }) => files);

const placeOf = (hash: string) => join(SHARED, `${hash}.zip`);

function find(hash: string): Files | undefined {
  const place = placeOf(hash);
  try {
    const files = new Map(Object.entries(unzipSync(readFileSync(place))));
    utimesSync(place, new Date(), new Date());
    return files;
  } catch {
    // Not there, or removed by another build just now.
    return undefined;
  }
}

/** Others may write the same at the same time: each file appears as a whole. */
function keep(hash: string, files: Files) {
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
    console.warn(`not kept for other builds: ${(error as Error).message}`);
  }
}

function prune() {
  if (!existsSync(SHARED)) return;
  for (const name of readdirSync(SHARED)) {
    const file = join(SHARED, name);
    const age = Date.now() - (statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? Date.now());
    if (age > KEPT_DAYS * DAY) rmSync(file, { force: true });
  }
}
