/** File helpers of the build: listing, hashing and writing. */

import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join, sep } from 'node:path';

/** Paths in the project have slashes, also on Windows. */
export const withSlashes = (path: string) => path.replaceAll(sep, '/');

/** Returns all files in a folder, sorted by name; for a file, only the file itself. */
export function filesIn(path: string, wanted = /$/): string[] {
  if (!existsSync(path)) return [];
  if (!statSync(path).isDirectory()) return [path];
  return readdirSync(path, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && wanted.test(entry.name))
    .map((entry) => withSlashes(join(entry.parentPath, entry.name)))
    .sort();
}

/** Hashes the concatenated parts. */
export function hashOf(...parts: (string | Uint8Array)[]): string {
  const hash = createHash('sha1');
  for (const part of parts) hash.update(part);
  return hash.digest('hex');
}

/** Reads a JSON file, unless it is missing or an interrupted build has written only half of it. */
export function readWhole<T>(file: string): T | undefined {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return undefined;
  }
}

/** Writes a file unless it already has this content, so that dependent steps aren't triggered. */
export function writeNew(file: string, text: string) {
  if (existsSync(file) && readFileSync(file, 'utf8') === text) return;
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, text);
}
