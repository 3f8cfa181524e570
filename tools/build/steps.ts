/**
 * All build steps in order. Steps may read the output of earlier rows; those in the same row run at
 * the same time.
 */

import { bundle } from './bundle';
import { classes } from './classes';
import { firstScenes } from './firstScenes';
import { font } from './font';
import { guides } from './guides';
import { names } from './names';
import { pictures } from './pictures';
import { protobuf } from './protobuf';
import { resCfg } from './resCfg';
import { scenes } from './scenes';
import { skeletons } from './skeletons';
import { sounds } from './sounds';
import type { Step } from './step';
import { tables } from './tables';

export const steps: Step[][] = [
  [protobuf],
  [tables],
  [scenes, classes, guides],
  [firstScenes],
  [names],
  [pictures, skeletons, sounds, font],
  [bundle],
  [resCfg],
];
