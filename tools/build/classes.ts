/** Generates the types of the class registry. */

import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import { filesIn } from './files.ts';
import { type Step, TYPES } from './step.ts';

/**
 * Writes an interface that maps class names to the types of their classes, so that looking a class
 * up by name can be typed. `findClasses` derives the names from the file paths, and the step turns
 * them into `typeof import(...)` entries.
 */
const TARGET = `${TYPES}/classes.ts`;
/** The folders included by `src/allClasses.ts`. */
const FOLDERS = ['frame', 'logic', 'utils', 'customUI', 'tbMod', 'render'].map(
  (name) => `src/${name}`,
);

interface Found {
  /** "render.MgrCmn" */
  name: string;
  /** "MgrCmn" */
  short: string;
  /** "src/render/MgrCmn" */
  path: string;
}

/** Returns every class named after its file. */
export function findClasses(): Found[] {
  return FOLDERS.flatMap((folder) => filesIn(folder, /(?<!\.test)\.ts$/)).flatMap((file) => {
    const short = basename(file, '.ts');
    const text = readFileSync(file, 'utf8');
    // Sees only exported classes declared at the start of a line.
    const [first, ...others] = text.matchAll(/^export (?:abstract )?class (\w+)/gm);
    if (!first) return [];
    if (![first, ...others].some(([, name]) => name === short)) {
      // Files in lower case may hold classes of other names and are skipped. A capitalised file
      // promises a class of its name, so the build stops if it exports only others.
      if (!/^[A-Z]/.test(short)) return [];
      throw new Error(`${file} has no class of its name, by which others find it, but ${first[1]}`);
    }
    const path = file.replace(/\.ts$/, '');
    return [{ name: path.slice('src/'.length).replaceAll('/', '.'), short, path }];
  });
}

export const classes: Step = {
  name: 'classes',
  inputs: [...FOLDERS, 'tools/build/classes.ts'],
  outputs: [TARGET],
  run() {
    const found = findClasses();
    const lines = found.map(({ name, short, path }) => {
      // If two folders both had an `Item`, the short name would be ambiguous, so each would be
      // listed only by its full name.
      const isOnlyOne = found.filter((one) => one.short === short).length === 1;
      const names = isOnlyOne && name !== short ? [name, short] : [name];
      return names.map((key) => `  '${key}': typeof import('../../${path}').${short};\n`).join('');
    });
    mkdirSync(TYPES, { recursive: true });
    writeFileSync(
      TARGET,
      `/** Every class by its full name and, where no other has it, by its short one; written by the build. */
export interface Classes {
${lines.join('')}}
`,
    );
  },
};
