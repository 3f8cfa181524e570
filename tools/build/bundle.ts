/** Puts small files that nearly every visit needs into one: each would be a request, which takes longer than its bytes. */

import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { zipSync } from 'fflate';
import { START_BUNDLE } from '#logic/loader/resTypes';
import { filesIn } from './files';
import { type Step, WORLD } from './step';

const FOLDERS = [
  'avatar',
  'bitmapFont',
  'effect',
  'icon',
  'protobuf',
  'res/atlas/ui',
  'sound',
  'template',
  'ui',
];
const WANTED = [
  // What the program has to know.
  /^protobuf\//,
  /^template\/(nameTable|bannedWords)$/,
  /^res\/atlas\/ui\/(baseImg|chuangjue|guide|heroList|signs|zhandou|zhujieperson)\.json$/,
  // Who is new chooses a figure.
  /^avatar\/190250\/.*sk$/,
  /^effect\/11014\//,
  // The money that everybody has from the first day on, and the frame of heads.
  /^icon\/(sicon_(70100[123]|701011|6000(03|04|08|72))|img_head_di)\.png$/,
  /^ui\/bgs\/img_tankuang\.png$/,
  // The leader, and what shines in the city: newcomers see the first of its chests.
  /^avatar\/190[12]\//,
  /^effect\/(11072|11075|1109[67])\//,
  // The first people whom newcomers meet there.
  /^avatar\/(1016|1026)\//,
  // Taps, windows and gains.
  /^sound\/ravo_(dianji|kaiguan|huode)\.mp3$/,
  // The hunt, in which new players begin: whom they meet, blows and their numbers, what they win.
  /^avatar\/(1052|1903)\//,
  /^effect\/(11002|11007|11020|11042|11210)\//,
  /^bitmapFont\/(damage\.|(gold|green)\.fnt)/,
  /^icon\/(icon_(207011|207012|701002)|head1_1016|head1_1902|head_1057)\.png$/,
];
/** These are packed already. */
const PACKED = /\.(png|webp|sk|mp3)$/;
const TARGET = join(WORLD, START_BUNDLE);

export const bundle: Step = {
  name: 'bundle',
  inputs: [...FOLDERS.map((folder) => join(WORLD, folder)), 'tools/build/bundle.ts'],
  outputs: [TARGET],
  run() {
    const paths = FOLDERS.flatMap((folder) => filesIn(join(WORLD, folder)))
      .map((file) => file.slice(WORLD.length + 1))
      .filter((path) => WANTED.some((wanted) => wanted.test(path)));
    const files = paths.map((path): [string, [Uint8Array, object]] => [
      path,
      [readFileSync(join(WORLD, path)), { level: PACKED.test(path) ? 0 : 9 }],
    ]);
    mkdirSync(join(TARGET, '..'), { recursive: true });
    // The same files make the same bundle, whenever that is.
    writeFileSync(TARGET, zipSync(Object.fromEntries(files) as never, { mtime: '1990-01-01' }));
  },
};
