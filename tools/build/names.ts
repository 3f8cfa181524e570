/**
 * Lists the pictures named in code and scenes, and the characters used in bitmap fonts, so that
 * pictures are only checked if this list changes.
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
