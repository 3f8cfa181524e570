/**
 * Renders music and sounds. All are rendered again if an instrument or a note changes, otherwise
 * only missing ones.
 */

import { join } from 'node:path';
import { CELLS } from '../tables/cells';
import { filesIn } from './files';
import { type Step, WORLD } from './step';
import { makeAll } from './works';

const NOTES = ['assets/sound', 'tools/sound'];

async function run() {
  const notes = NOTES.flatMap((folder) => filesIn(folder));
  // Imported lazily, as initializing the instruments takes a moment.
  const { encode } = await import('../sound/mp3');
  const { programme } = await import('../sound/programme');
  const works = [...programme()].map(([name, sound]) => ({
    name: `sound/${name}`,
    source: name,
    // Players detect the format from the contents, which are always MP3.
    make: () => new Map([[`sound/${name}`, encode(sound())]]),
  }));
  await makeAll('sounds', notes, works);
}

export const sounds: Step = {
  name: 'sounds',
  inputs: [...NOTES, CELLS, 'tools/build/sounds.ts'],
  outputs: [join(WORLD, 'sound')],
  run,
};
