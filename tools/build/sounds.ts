/** Plays music and sounds into files: all anew when an instrument or a note changed, else only those that are missing. */

import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { filesIn, hashOf } from './files';
import { type Step, WORLD } from './step';

const FOLDER = join(WORLD, 'sound');
const NOTES = ['assets/sound', 'tools/sound'];
/** Hash of the notes from which the files were played. */
const PLAYED = 'build/stamps/sounds.notes';

async function run() {
  const files = NOTES.flatMap((folder) => filesIn(folder));
  const now = hashOf(...files.map((file) => readFileSync(file)));
  const isSame = existsSync(PLAYED) && readFileSync(PLAYED, 'utf8') === now;
  // Not before they are needed: tuning the instruments takes longer than to see that nothing is to be made.
  const { encode } = await import('../sound/master');
  const { programme } = await import('../sound/programme');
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
