/** Draws the pictures and the bitmap fonts: what has a recipe in `assets/art/`, and all else that the sources name. */

import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Picture } from '#art';
import { fonts } from '../../assets/art/fonts';
import { allPictures } from '../art/all';
import { packAtlas } from '../art/atlas';
import { makeFont } from '../art/font';
import { fontTexts, SCENES } from '../art/names';
import { fileOf, svgOf } from '../art/press';
import { hashOf } from './files';
import { type Step, WORLD } from './step';

/** Pictures of these folders stay files of their own; those of all others are packed. */
const LOOSE = /^(icon|map\/\w+|ui\/(bgs|baseUI|common))$/;
/** Whatever decides how a drawing becomes a file. */
const PRESS = ['press', 'pages', 'atlas', 'font'].map((name) => `tools/art/${name}.ts`);
/** What was made last time. */
const DRAWN = 'build/stamps/pictures.json';

type Files = Map<string, Uint8Array | string>;

/** Files that are made together, and all from which they follow. */
interface Work {
  name: string;
  source: unknown;
  make(): Promise<Files>;
}

type Made = Record<string, { hash: string; files: string[] }>;

async function run() {
  const before: Made = existsSync(DRAWN) ? JSON.parse(readFileSync(DRAWN, 'utf8')) : {};
  const press = PRESS.map((file) => readFileSync(file, 'utf8')).join('');
  const now: Made = {};
  const bring = async ({ name, source, make }: Work) => {
    const hash = hashOf(press, JSON.stringify(source));
    const last = before[name];
    const isFresh =
      last?.hash === hash && last.files.every((file) => existsSync(join(WORLD, file)));
    now[name] = isFresh ? last : { hash, files: write(await make()) };
  };
  await Promise.all([...pictureWorks(await allPictures()), ...fontWorks()].map(bring));
  const filesOf = (made: Made) => Object.values(made).flatMap(({ files }) => files);
  const kept = new Set(filesOf(now));
  for (const file of filesOf(before))
    if (!kept.has(file)) rmSync(join(WORLD, file), { force: true });
  writeFileSync(DRAWN, JSON.stringify(now));
}

function write(files: Files): string[] {
  for (const [file, bytes] of files) {
    mkdirSync(dirname(join(WORLD, file)), { recursive: true });
    writeFileSync(join(WORLD, file), bytes);
  }
  return [...files.keys()];
}

function pictureWorks(pictures: Map<string, Picture>): Work[] {
  const works: Work[] = [];
  const packed = new Map<string, Map<string, Picture>>();
  for (const [path, picture] of [...pictures].sort(([a], [b]) => (a < b ? -1 : 1))) {
    const folder = dirname(path);
    if (LOOSE.test(folder)) {
      const svg = svgOf(picture);
      works.push({
        name: path,
        source: svg,
        make: async () => new Map([[path, await fileOf(svg, path)]]),
      });
    } else packed.set(folder, (packed.get(folder) ?? new Map()).set(path, picture));
  }
  for (const [folder, inside] of packed) {
    const name = `res/atlas/${folder}`;
    works.push({ name, source: [...inside], make: () => packAtlas(name, inside) });
  }
  return works;
}

/** Each font has the signs that its recipe lists and those that the scenes write with it. */
function fontWorks(): Work[] {
  const texts = fontTexts();
  return Object.entries(fonts).map(([font, look]) => {
    const name = `bitmapFont/${font}`;
    const source = { ...look, signs: look.signs + (texts.get(font) ?? '') };
    return { name, source, make: () => makeFont(name, source) };
  });
}

export const pictures: Step = {
  name: 'pictures',
  inputs: [
    'assets/art',
    'assets/avatars',
    'assets/tables',
    'src',
    'tools/art',
    'tools/motion',
    'tools/build/pictures.ts',
    SCENES,
  ],
  outputs: [
    ...['baseImg', 'heroList'].map((name) => join(WORLD, `res/atlas/ui/${name}.json`)),
    join(WORLD, 'bitmapFont'),
  ],
  run,
};
