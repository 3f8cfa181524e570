/**
 * Draws the pictures and bitmap fonts that have a recipe in `assets/art/` or are named in the
 * sources.
 */

import { basename, dirname } from 'node:path';
import type { Picture } from '#art';
import { densityOf, storedAs } from '#logic/loader/resTypes';
import { fonts } from '../../assets/art/fonts';
import { allPictures } from '../art/all';
import { packAtlas } from '../art/atlas';
import { makeFont } from '../art/font';
import { fontTexts } from '../art/names';
import { fileOf, svgOf } from '../art/press';
import { hashOf } from './files';
import { type Files, makeAll, type Work } from './works';

/** Folders whose pictures are separate files; those of others are packed into atlases. */
const LOOSE = /^(icon|map\/\w+|ui\/(bgs|baseUI|common|portraits))$/;
/**
 * Larger pictures than this, in pixels, are separate files in all folders: otherwise a page would
 * wait for all of them, and it shows only few.
 */
const LARGE = 30_000;
/** These atlases are needed at the start and shown as a whole. */
const WHOLE = /^ui\/(baseImg|heroList|chuangjue|zhujieperson|cityLights)$/;
/** Shown by browsers, by hosts, and before the client knows its files: these remain PNG. */
const PNG = /^(ui\/(baseUI|common)\/|icon\/(gameicon|desktopIcon)\.)/;
/** Modules and packages that affect how drawings are rendered. */
const PRESS = [
  ...['press', 'pages', 'atlas', 'font', 'lettering', 'paint'].map(
    (name) => `tools/art/${name}.ts`,
  ),
  ...['@resvg/resvg-js', '@napi-rs/canvas'].map((name) => `node_modules/${name}/package.json`),
];

export async function drawPictures() {
  await makeAll('pictures', PRESS, works(await allPictures()));
}

function* works(pictures: Map<string, Picture>): Generator<Work> {
  yield* pictureWorks(pictures);
  yield* fontWorks();
}

function* pictureWorks(pictures: Map<string, Picture>): Generator<Work> {
  const packed = new Map<string, Map<string, Picture>>();
  for (const [path, picture] of [...pictures].sort(([a], [b]) => (a < b ? -1 : 1))) {
    const folder = dirname(path);
    const isLarge = picture.width * picture.height > LARGE && !WHOLE.test(folder);
    if (isLarge || LOOSE.test(folder)) {
      const file = PNG.test(path) ? path : storedAs(path);
      // Not kept until it is drawn, as all together need 100 MB.
      const svg = () => svgOf(picture, densityOf(path));
      yield {
        name: file,
        source: svg(),
        make: async () => new Map([[file, await fileOf(svg(), file)]]),
      };
    } else packed.set(folder, (packed.get(folder) ?? new Map()).set(path, picture));
  }
  for (const [folder, inside] of packed) {
    const path = `res/atlas/${folder}`;
    yield {
      name: `${path}.json`,
      source: [...inside],
      make: async () => withVersions(await packAtlas(path, inside)),
    };
  }
}

/** Each font contains the characters of its recipe and those used in scenes. */
function fontWorks(): Work[] {
  const texts = fontTexts();
  return Object.entries(fonts).map(([font, look]) => {
    const path = `bitmapFont/${font}`;
    const source = { ...look, signs: look.signs + (texts.get(font) ?? '') };
    return {
      name: `${path}.fnt`,
      source,
      make: async () => withVersions(await makeFont(path, source)),
    };
  });
}

/**
 * Renames the pictures of atlases and fonts whenever they change. Pages that were opened before an
 * update have the old descriptions, and would look for everything in the wrong places.
 */
function withVersions(described: Files): Files {
  const files: Files = new Map();
  for (const [path, description] of described) {
    if (typeof description !== 'string') continue;
    const picture = path.replace(/\w+$/, 'webp');
    const bytes = described.get(picture)!;
    const name = picture.replace(/webp$/, `${hashOf(bytes).slice(0, 8)}.webp`);
    files.set(path, description.replace(`"${basename(picture)}"`, `"${basename(name)}"`));
    files.set(name, bytes);
  }
  return files;
}
