/**
 * Draws the pictures and bitmap fonts that have a recipe in `assets/art/` or are named in the
 * sources.
 */

import { dirname } from 'node:path';
import type { Picture } from '#art';
import { densityOf, storedAs } from '#logic/loader/resTypes';
import { fonts } from '../../assets/art/fonts';
import { allPictures } from '../art/all';
import { packAtlas } from '../art/atlas';
import { makeFont } from '../art/font';
import { fontTexts } from '../art/names';
import { fileOf, svgOf } from '../art/press';
import { makeAll, type Work } from './works';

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
  ...['press', 'pages', 'atlas', 'font', 'marks', 'paint'].map((name) => `tools/art/${name}.ts`),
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
    const name = `res/atlas/${folder}`;
    yield { name, source: [...inside], make: () => packAtlas(name, inside) };
  }
}

/** Each font contains the characters of its recipe and those used in scenes. */
function fontWorks(): Work[] {
  const texts = fontTexts();
  return Object.entries(fonts).map(([font, look]) => {
    const name = `bitmapFont/${font}`;
    const source = { ...look, signs: look.signs + (texts.get(font) ?? '') };
    return { name, source, make: () => makeFont(name, source) };
  });
}
