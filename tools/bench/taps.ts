/**
 * What the first tap on each page waits for: its atlases, and the pictures that its scene shows at
 * first. `npm run bench -- taps --list` lists the files of the heaviest pages.
 */

import '../../tests/headless';
import { readFileSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path/posix';
import type { Scene } from '#engine';
import { atlasOf, formatPath, readResConfig } from '#logic/loader/resConfig';
import { resPath } from '#logic/loader/resTypes';

const WORLD = 'build/world';
const SHOWN = 10;
/** Screens that players see without a tap, and those of the demo page. */
const OTHERS = /^(preUI|denglu|zhujiemian|demo)/;
/** Loaded with the city. */
const KNOWN = ['baseImg', 'signs', 'zhujieperson'].map((name) =>
  resPath('uiAtlas', `${name}.json`),
);

readResConfig(readFileSync(`${WORLD}/${resPath('resCfg', 'resCfg')}`));
const scenes: Record<string, Scene> = JSON.parse(readFileSync(`${WORLD}/uiCfg/ui.json`, 'utf8'));

const sizeOf = (path: string) => statSync(`${WORLD}/${formatPath(path).replace(/\?.*/, '')}`).size;

const pictureOf = (atlas: string) =>
  join(dirname(atlas), JSON.parse(readFileSync(join(WORLD, atlas), 'utf8')).meta.image);

const tapped = Object.entries(scenes).filter(([name]) => !OTHERS.test(name));
const pages = tapped.map(([name, { loadList = [] }]) => {
  const paths = new Set(loadList.map((picture) => atlasOf(picture) ?? picture));
  const files = [...paths]
    .filter((path) => !KNOWN.includes(path))
    .map((path) => (path.endsWith('.json') ? pictureOf(path) : path))
    .map((path) => ({ path, size: sizeOf(path) }))
    .sort((a, b) => b.size - a.size);
  return { name, files, size: files.reduce((sum, { size }) => sum + size, 0) };
});
pages.sort((a, b) => b.size - a.size);

const kB = (bytes: number) => `${Math.round(bytes / 1000)} kB`;
const average = pages.reduce((sum, { size }) => sum + size, 0) / pages.length;
console.log(`the first tap on a page waits for ${kB(average)} on average, at most for:`);
for (const { name, files, size } of pages.slice(0, SHOWN)) {
  console.log(`${kB(size)}  ${name}`);
  if (!process.argv.includes('--list')) continue;
  for (const { path, size } of files) console.log(`    ${kB(size)}  ${path}`);
}
