/**
 * `npm run art hero` draws all pictures of a folder onto one sheet, with their names, to look at
 * and to choose from; `npm run art moonPool` those whose names begin so, `npm run art things` all
 * objects; of several names each has its sheet.
 */

import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { readOptions } from '../options';
import { allPictures } from './all';
import { goods } from './goods';
import { moved, type Picture, picture, rect } from './picture';
import { fileOf, svgOf } from './press';
import * as things from './things';

const WIDTH = 1400;
const GAP = 16;
/** Larger pictures are shown smaller. */
const LARGEST = 420;

function sheetOf(pictures: [path: string, picture: Picture][]): Picture {
  const drawings: string[] = [];
  let [x, y, tallest] = [GAP, GAP, 0];
  for (const [path, { width, height, drawing, grid, parts = 1 }] of pictures) {
    const name = path.split('/').at(-1)!.replace('.png', '');
    const scale = Math.min(1, LARGEST / Math.max(width, height));
    const notes = [
      `${width} x ${height / parts}`,
      grid && `grid ${grid}`,
      parts > 1 && `${parts} states`,
    ].filter(Boolean);
    const room = Math.max(width * scale, name.length * 9, notes.join(', ').length * 6.5);
    if (x + room + GAP > WIDTH) {
      [x, y, tallest] = [GAP, y + tallest + 46, 0];
    }
    const below = height * scale;
    const text = (dy: number, size: number, color: string, content: string) =>
      `<text y="${below + dy}" font-family="Noto Sans SC" font-weight="900" font-size="${size}" fill="${color}">${content}</text>`;
    const inside = `<svg width="${width}" height="${height}">${drawing}</svg>`;
    drawings.push(
      moved(
        x,
        y,
        moved(0, 0, inside, scale) +
          text(17, 15, '#fff', name) +
          text(31, 11, '#ded6e4', notes.join(', ')),
      ),
    );
    x += room + GAP;
    tallest = Math.max(tallest, below);
  }
  const height = Math.ceil(y + tallest + 46);
  return picture(WIDTH, height, rect(0, 0, WIDTH, height, 0, '#80768c') + drawings.join(''));
}

/** Every object by itself, or all pictures of a folder, or those whose names begin so. */
async function chosen(name: string): Promise<[path: string, picture: Picture][]> {
  if (name === 'things')
    return Object.entries(things).map(([thing, draw]) => [thing, goods((draw as () => string)())]);
  return [...(await allPictures())].filter(([path]) => {
    const [folder, file] = path.split('/').slice(-2);
    return folder === name || file.startsWith(name);
  });
}

const { positionals: names } = readOptions({ allowPositionals: true });
for (const name of names.length ? names : ['baseImg']) {
  const target = `build/sheets/${name}.png`;
  const all = await chosen(name);
  mkdirSync(dirname(target), { recursive: true });
  writeFileSync(target, await fileOf(svgOf(sheetOf(all)), target));
  console.log(`${all.length} pictures: ${target}`);
}
