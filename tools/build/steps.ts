/** All build steps in order; steps may read the output of earlier ones. */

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

export const steps: Step[] = [
  protobuf,
  tables,
  scenes,
  classes,
  firstScenes,
  names,
  guides,
  pictures,
  skeletons,
  sounds,
  font,
  bundle,
  resCfg,
];
