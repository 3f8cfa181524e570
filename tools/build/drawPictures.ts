/** Draws the pictures and the bitmap fonts: what has a recipe in `assets/art/`, and all else that the sources name. */

import { dirname } from 'node:path';
import type { Picture } from '#art';
import { densityOf } from '#logic/loader/resTypes';
import { fonts } from '../../assets/art/fonts';
import { allPictures } from '../art/all';
import { packAtlas } from '../art/atlas';
import { makeFont } from '../art/font';
import { fontTexts } from '../art/names';
import { fileOf, svgOf } from '../art/press';
import { bring, type Work } from './works';

/** Pictures of these folders stay files of their own; those of all others are packed. */
const LOOSE = /^(icon|map\/\w+|ui\/(bgs|baseUI|common|portraits))$/;
/** Whatever decides how a drawing becomes a file. */
const PRESS = [
  ...['press', 'pages', 'atlas', 'font', 'marks', 'paint'].map((name) => `tools/art/${name}.ts`),
  ...['@resvg/resvg-js', '@napi-rs/canvas'].map((name) => `node_modules/${name}/package.json`),
];

export async function drawPictures() {
  await bring('pictures', PRESS, [...pictureWorks(await allPictures()), ...fontWorks()]);
}

function pictureWorks(pictures: Map<string, Picture>): Work[] {
  const works: Work[] = [];
  const packed = new Map<string, Map<string, Picture>>();
  for (const [path, picture] of [...pictures].sort(([a], [b]) => (a < b ? -1 : 1))) {
    const folder = dirname(path);
    if (LOOSE.test(folder)) {
      const svg = svgOf(picture, densityOf(path));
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
