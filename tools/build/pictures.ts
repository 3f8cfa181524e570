/** Build step for pictures and bitmap fonts. */

import { join } from 'node:path';
import { CELLS } from '../tables/cells';
import { NAMES } from './names';
import { type Step, WORLD } from './step';

export const pictures: Step = {
  name: 'pictures',
  inputs: [
    'assets/art',
    'assets/avatars',
    'assets/icons.ts',
    CELLS,
    NAMES,
    'tools/art',
    'tools/motion',
    'tools/build/drawPictures.ts',
  ],
  outputs: [
    ...['baseImg', 'heroList', 'signs'].map((name) => join(WORLD, `res/atlas/ui/${name}.json`)),
    join(WORLD, 'bitmapFont'),
  ],
  // Imported lazily, as the drawing modules take longer to load than all other steps.
  run: async () => (await import('./drawPictures')).drawPictures(),
};
