/** Draws figures and effects, each as a skeleton file with its texture; what has not changed is left as it is. */

import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { cast, type Member } from '../motion/cast';
import { pack } from '../motion/pack';
import { hashOf } from './files';
import { type Step, WORLD } from './step';

/** Whatever decides how a drawing becomes a file. */
const PRESS = ['tools/motion/pack.ts', 'tools/motion/palette.ts'];
/** Hash of each member's description when it was last drawn. */
const DRAWN = 'build/stamps/skeletons.json';

async function run() {
  const before: Record<string, string> = existsSync(DRAWN)
    ? JSON.parse(readFileSync(DRAWN, 'utf8'))
    : {};
  const press = PRESS.map((file) => readFileSync(file, 'utf8')).join('');
  const members = cast();
  const now = Object.fromEntries(
    members.map((member) => [member.folder, hashOf(press, JSON.stringify(member))]),
  );
  const isFresh = ({ folder }: Member) =>
    now[folder] === before[folder] && existsSync(join(WORLD, folder));
  await Promise.all(members.filter((member) => !isFresh(member)).map(draw));
  for (const folder of ['avatar', 'effect'].flatMap(foldersIn)) {
    if (!now[folder]) rmSync(join(WORLD, folder), { recursive: true });
  }
  writeFileSync(DRAWN, JSON.stringify(now));
}

async function draw({ folder, skeleton, density }: Member) {
  const { file, texture } = await pack(skeleton, density);
  const path = join(WORLD, folder);
  const name = folder.split('/')[1]!;
  mkdirSync(path, { recursive: true });
  writeFileSync(join(path, `${name}.sk`), file);
  writeFileSync(join(path, `${name}.webp`), texture);
}

const foldersIn = (kind: string) =>
  existsSync(join(WORLD, kind))
    ? readdirSync(join(WORLD, kind)).map((name) => `${kind}/${name}`)
    : [];

export const skeletons: Step = {
  name: 'skeletons',
  inputs: [
    'assets/avatars',
    'assets/effects',
    'assets/tables',
    'tools/motion',
    'tools/build/skeletons.ts',
  ],
  outputs: [join(WORLD, 'avatar'), join(WORLD, 'effect')],
  run,
};
