/** Build step for the skeletons of figures and effects. */

import { join } from 'node:path';
import { CELLS } from '../tables/cells';
import { type Step, WORLD } from './step';

export const skeletons: Step = {
  name: 'skeletons',
  inputs: [
    'assets/avatars',
    'assets/effects',
    CELLS,
    'tools/art',
    'tools/motion',
    'tools/build/drawSkeletons.ts',
  ],
  outputs: [join(WORLD, 'avatar'), join(WORLD, 'effect')],
  // Imported only when the step runs, so that loading the list of steps doesn't load the drawing
  // code as well.
  run: async () => (await import('./drawSkeletons')).drawSkeletons(),
};
