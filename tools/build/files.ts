/** Finds the files of a folder and all below it. */

import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

/** In the order of their names, whatever the file system's. */
export function filesIn(folder: string, wanted: RegExp): string[] {
  if (!existsSync(folder)) return [];
  return (readdirSync(folder, { recursive: true }) as string[])
    .filter((file) => wanted.test(file))
    .map((file) => join(folder, file))
    .sort();
}
