/** Plays music and sounds into files: all anew when an instrument or a note changed, else only those that are missing. */

import { join } from 'node:path';
import { CELLS } from '../tables/cells';
import { filesIn } from './files';
import { type Step, WORLD } from './step';
import { bring } from './works';

const NOTES = ['assets/sound', 'tools/sound'];

async function run() {
  const notes = NOTES.flatMap((folder) => filesIn(folder));
  // Not before they are needed: tuning the instruments takes a moment.
  const { encode } = await import('../sound/mp3');
  const { programme } = await import('../sound/programme');
  const works = [...programme()].map(([name, sound]) => ({
    name: `sound/${name}`,
    source: name,
    // Whatever a file's name ends in, players look at what it holds: MP3.
    make: () => new Map([[`sound/${name}`, encode(sound())]]),
  }));
  await bring('sounds', notes, works);
}

export const sounds: Step = {
  name: 'sounds',
  inputs: [...NOTES, CELLS, 'tools/build/sounds.ts'],
  outputs: [join(WORLD, 'sound')],
  run,
};
