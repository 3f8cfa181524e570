/**
 * Lists the pictures that code and scenes name, and what scenes write in bitmap fonts: only something new among them
 * leads to a look at all pictures.
 */

import { fontTexts, picturesInCode, picturesInScenes, SCENES } from '../art/names';
import { writeNew } from './files';
import type { Step } from './step';

export const NAMES = 'build/stamps/names.json';

export const names: Step = {
  name: 'names',
  inputs: ['src', SCENES, 'tools/art/names.ts'],
  outputs: [NAMES],
  run: () =>
    writeNew(
      NAMES,
      JSON.stringify([picturesInCode(), picturesInScenes().sort(), [...fontTexts()].sort()]),
    ),
};
