/**
 * All pictures of the game by their paths: those with a recipe, and those that tables only name.
 */

import { basename, dirname, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { filesIn } from '../build/files';
import type { Picture, Recipes } from './index';
import { namedPictures, namersOf } from './names';
import { drawByName } from './unnamed';

const RECIPES = 'assets/art';

function pathOf(folder: string, name: string): string {
  if (folder === 'map') return `map/${name}/${name}.jpg`;
  return `${folder === 'icon' ? folder : `ui/${folder}`}/${name}${/\.\w+$/.test(name) ? '' : '.png'}`;
}

/**
 * Results of a wrong argument. Some of them crash the rendering library, which names no picture.
 */
const WRONG = /\b(?:NaN|undefined|Infinity)\b|\[object/;

function checked(picture: Picture, name: string, file: string): Picture {
  const svg = `<${picture.width} x ${picture.height}>${picture.drawing}`;
  const at = svg.search(WRONG);
  if (at < 0) return picture;
  const element = svg.slice(svg.lastIndexOf('<', at), svg.indexOf('>', at) + 1);
  throw new Error(`${file}: "${name}" has a wrong argument, which gives ${element}`);
}

export async function allPictures(): Promise<Map<string, Picture>> {
  const pictures = new Map<string, Picture>();
  for (const file of filesIn(RECIPES, /\.ts$/)) {
    const { default: recipes }: { default?: Recipes } = await import(
      pathToFileURL(resolve(file)).href
    );
    // Recipes of `bgs.ts` and of all files in `bgs/` make pictures of the same folder.
    const folder = dirname(file);
    const name = basename(folder === RECIPES ? file : folder, '.ts');
    for (const [picture, drawn] of Object.entries(recipes ?? {}))
      pictures.set(pathOf(name, picture), checked(drawn, picture, file));
  }
  const unknown: string[] = [];
  for (const [path, about] of namedPictures()) {
    if (pictures.has(path)) continue;
    if (about) pictures.set(path, drawByName(path, about));
    else unknown.push(`${path} has no recipe in ${RECIPES}/: ${namersOf(path).join(', ')}`);
  }
  if (unknown.length) throw new Error(unknown.join('\n'));
  return pictures;
}
