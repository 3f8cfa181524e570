/**
 * Bundles small files that almost every visit needs, as separate requests would take longer than
 * the download.
 */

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
  // Required by the program.
  /^protobuf\//,
  /^template\/(nameTable|bannedWords)$/,
  // Atlases say where their pictures are. This is little, and pages would wait for each of them.
  /^res\/atlas\/ui\/[\w-]+\.json$/,
  // Character creation.
  /^avatar\/190250\/.*sk$/,
  /^effect\/11014\//,
  // The currencies that everyone has from the start, and the frame of portraits.
  /^icon\/(sicon_(70100[123]|701011|6000(03|04|08|72))|img_head_di)\.webp$/,
  /^ui\/bgs\/img_tankuang\.webp$/,
  // The leader, and effects in the city for newcomers.
  /^avatar\/190[12]\//,
  /^effect\/(11072|11075|1109[67])\//,
  // The first characters that newcomers meet there.
  /^avatar\/(1016|1026)\//,
  // Taps, windows and rewards.
  /^sound\/ravo_(dianji|kaiguan|huode)\.mp3$/,
  // The first hunt: opponents, hit effects, damage numbers, rewards.
  /^avatar\/(1052|1903)\//,
  /^effect\/(11002|11007|11020|11042|11210)\//,
  /^bitmapFont\/(damage\.|(gold|green)\.fnt)/,
  /^icon\/(icon_(207011|207012|701002)|head1_1016|head1_1902|head_1057)\.webp$/,
];
/** Already compressed formats. */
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
    // A fixed date, so that the same files produce the same bundle.
    writeFileSync(TARGET, zipSync(Object.fromEntries(files) as never, { mtime: '1990-01-01' }));
  },
};
