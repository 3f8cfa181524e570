/** All pictures of the game by their paths: those with a recipe, and those that the sources only name. */

import { readdirSync } from 'node:fs';
import { basename, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Picture, Recipes } from './index';
import { namedPictures } from './names';
import { drawByName } from './unnamed';

const RECIPES = 'assets/art';

export async function allPictures(): Promise<Map<string, Picture>> {
  const pictures = new Map<string, Picture>();
  for (const file of readdirSync(RECIPES).sort()) {
    const { default: recipes }: { default?: Recipes } = await import(
      pathToFileURL(resolve(RECIPES, file)).href
    );
    const name = basename(file, '.ts');
    const folder = name === 'icon' ? name : `ui/${name}`;
    for (const [name, picture] of Object.entries(recipes ?? {})) {
      pictures.set(`${folder}/${name}${/\.\w+$/.test(name) ? '' : '.png'}`, picture);
    }
  }
  for (const [path, about] of namedPictures()) {
    // A shared picture looks the same wherever it is asked for.
    const shared = pictures.get(`ui/baseImg/${basename(path)}`);
    if (!pictures.has(path)) pictures.set(path, shared ?? drawByName(path, about));
  }
  return pictures;
}
