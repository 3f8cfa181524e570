/**
 * Draws the pictures and bitmap fonts that have a recipe in `assets/art/` or are named in the
 * sources.
 */

import { dirname } from 'node:path';
import type { Picture } from '#art';
import { densityOf } from '#logic/loader/resTypes';
import { fonts } from '../../assets/art/fonts';
import { allPictures } from '../art/all';
import { packAtlas } from '../art/atlas';
import { makeFont } from '../art/font';
import { fontTexts } from '../art/names';
import { fileOf, svgOf } from '../art/press';
import { makeAll, type Work } from './works';

/** Folders whose pictures are separate files; all others are packed into atlases. */
const LOOSE = /^(icon|map\/\w+|ui\/(bgs|baseUI|common|portraits))$/;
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
    if (LOOSE.test(folder)) {
      // Not kept until it is drawn, as all together need 100 MB.
      const svg = () => svgOf(picture, densityOf(path));
      yield {
        name: path,
        source: svg(),
        make: async () => new Map([[path, await fileOf(svg(), path)]]),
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
