/** Plays music and sounds into files: all anew when an instrument or a note changed, else only those that are missing. */

import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { encode } from '../sound/master';
import { programme } from '../sound/programme';
import { type Step, WORLD } from './step';

const FOLDER = join(WORLD, 'sound');
const NOTES = ['assets/sound', 'tools/sound'];
/** Hash of the notes from which the files were played. */
const PLAYED = 'build/stamps/sounds.notes';

function run() {
  const notes = createHash('sha1');
  for (const folder of NOTES) {
    for (const name of readdirSync(folder)) notes.update(readFileSync(join(folder, name)));
  }
  const now = notes.digest('hex');
  const isSame = existsSync(PLAYED) && readFileSync(PLAYED, 'utf8') === now;
  for (const [name, sound] of programme()) {
    const path = join(FOLDER, name);
    if (isSame && existsSync(path)) continue;
    mkdirSync(dirname(path), { recursive: true });
    // Whatever a file's name ends in, players look at what it holds: MP3.
    writeFileSync(path, encode(sound()));
  }
  writeFileSync(PLAYED, now);
}

export const sounds: Step = {
  name: 'sounds',
  inputs: [...NOTES, 'assets/tables', 'tools/build/sounds.ts'],
  outputs: [FOLDER],
  run,
};
