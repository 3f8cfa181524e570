/** Assigns a version to every file that the client loads, used for browser caching. */

import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path/posix';
import { deflateSync } from 'node:zlib';
import { filesIn } from './files.ts';
import { type Step, WORLD } from './step.ts';

const FOLDER = join(WORLD, 'resCfg');
const TARGET = join(FOLDER, 'resCfg');
/** The same versions for the page, by path. */
export const VERSIONS = 'build/stamps/versions.json';
/** Folders that share one version: "avatar/1001". */
const SHARED = /^((?:avatar|effect|skill|map)\/[^/]+)\//;

/** Returns the entry that has a file's version. */
export const entryOf = (path: string) => SHARED.exec(path)?.[1] ?? path;

function run() {
  const hashes = new Map<string, ReturnType<typeof createHash>>();
  for (const file of filesIn(WORLD)) {
    if (file === TARGET) continue;
    const path = file.slice(WORLD.length + 1);
    const entry = entryOf(path);
    if (!hashes.has(entry)) hashes.set(entry, createHash('sha1'));
    hashes.get(entry)!.update(path).update(readFileSync(file));
  }
  const versions = [...hashes].map(([path, hash]): [string, number] => [
    path,
    versionOf(hash.digest()),
  ]);
  mkdirSync(FOLDER, { recursive: true });
  writeFileSync(TARGET, deflateSync(pack(versions)));
  writeFileSync(VERSIONS, JSON.stringify(Object.fromEntries(versions)));
}

/** A positive integer, as the client omits 0. */
const versionOf = (hash: Buffer) => hash.readUInt32LE() >>> 1 || 1;

/**
 * Format: a comment, then the length of the list and the list itself, with little-endian numbers.
 */
function pack(versions: [path: string, version: number][]): Buffer {
  const remark = Buffer.from('resCfg');
  const list = versions.map(
    ([path, version]) =>
      `<res><resVer>${version}</resVer><resPath>${escaped(path)}</resPath></res>`,
  );
  const xml = Buffer.from(`<list>${list.join('')}</list>`);
  const lengths = [Buffer.alloc(2), Buffer.alloc(4)] as const;
  lengths[0].writeUInt16LE(remark.length);
  lengths[1].writeInt32LE(xml.length);
  return Buffer.concat([lengths[0], remark, lengths[1], xml]);
}

const escaped = (path: string) => path.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

export const resCfg: Step = {
  name: 'resCfg',
  get inputs() {
    const parts = existsSync(WORLD) ? readdirSync(WORLD).map((name) => join(WORLD, name)) : [];
    return [...parts.filter((part) => part !== FOLDER), 'tools/build/resCfg.ts'];
  },
  outputs: [TARGET, VERSIONS],
  run,
};
