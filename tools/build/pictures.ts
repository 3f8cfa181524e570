/** Draws the pictures: those with a recipe in `assets/art/`, and all others that the sources name. */

import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Picture } from '#art';
import { allPictures } from '../art/all';
import { packAtlas } from '../art/atlas';
import { fileOf, svgOf } from '../art/press';
import { type Step, WORLD } from './step';

/** Pictures of these folders stay files of their own; those of all others are packed. */
const LOOSE = ['icon', 'ui/bgs', 'ui/baseUI', 'ui/common'];
/** Whatever decides how a drawing becomes a file. */
const PRESS = ['tools/art/press.ts', 'tools/art/atlas.ts'];
/** What was made last time. */
const DRAWN = 'build/stamps/pictures.json';

/** One or more files that are made together, and the hash of the drawings in them. */
interface Work {
  hash: string;
  make(): Promise<Map<string, Uint8Array | string>>;
}

type Made = Record<string, { hash: string; files: string[] }>;

async function run() {
  const before: Made = existsSync(DRAWN) ? JSON.parse(readFileSync(DRAWN, 'utf8')) : {};
  const works = worksFor(await allPictures());
  const now: Made = {};
  const isFresh = (name: string, hash: string) =>
    before[name]?.hash === hash &&
    before[name].files.every((file) => existsSync(join(WORLD, file)));
  await Promise.all(
    [...works].map(async ([name, { hash, make }]) => {
      if (!isFresh(name, hash)) {
        const files = await make();
        for (const [file, bytes] of files) write(file, bytes);
        now[name] = { hash, files: [...files.keys()].sort() };
      } else now[name] = before[name]!;
    }),
  );
  const kept = new Set(Object.values(now).flatMap(({ files }) => files));
  for (const file of Object.values(before).flatMap(({ files }) => files)) {
    if (!kept.has(file)) rmSync(join(WORLD, file), { force: true });
  }
  writeFileSync(DRAWN, JSON.stringify(now));
}

function write(file: string, bytes: Uint8Array | string) {
  mkdirSync(dirname(join(WORLD, file)), { recursive: true });
  writeFileSync(join(WORLD, file), bytes);
}

// ---- what there is to draw -----------------------------------------------------------------------

function worksFor(pictures: Map<string, Picture>): Map<string, Work> {
  const press = PRESS.map((file) => readFileSync(file, 'utf8')).join('');
  const hashOf = (text: string) => createHash('sha1').update(press).update(text).digest('hex');
  const works = new Map<string, Work>();
  const packed = new Map<string, Map<string, Picture>>();
  for (const [path, picture] of [...pictures].sort(([a], [b]) => (a < b ? -1 : 1))) {
    const folder = dirname(path);
    if (LOOSE.includes(folder)) {
      const svg = svgOf(picture);
      works.set(path, {
        hash: hashOf(svg),
        make: async () => new Map([[path, await fileOf(svg, path)]]),
      });
    } else packed.set(folder, (packed.get(folder) ?? new Map()).set(path, picture));
  }
  for (const [folder, inside] of packed) {
    const atlas = `res/atlas/${folder}`;
    works.set(atlas, {
      hash: hashOf(JSON.stringify([...inside])),
      make: () => packAtlas(atlas, inside),
    });
  }
  return works;
}

export const pictures: Step = {
  name: 'pictures',
  inputs: [
    'assets/art',
    'assets/avatars',
    'assets/scenes',
    'assets/tables',
    'src',
    'tools/art',
    'tools/motion',
    'tools/build/pictures.ts',
  ],
  outputs: [join(WORLD, 'res/atlas/ui/baseImg.json'), join(WORLD, 'res/atlas/ui/heroList.json')],
  run,
};
