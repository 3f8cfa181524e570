/** Gives residents something to do: every few seconds, one of them acts in one of the features. */

import type { Feature } from '../feature';
import { oneOf } from '../luck';
import { isUp, residentsOf } from '../residents';

const INTERVAL = 6;

export const feature: Feature = {
  /** On a new day the residents grow first, so that players are sent today's rankings. */
  before: ({ world }) => void residentsOf(world),
  tick(world) {
    if (!world.online.length || world.switches.quiet || world.now % INTERVAL) return;
    const up = residentsOf(world).filter(isUp);
    if (!up.length) return;
    const resident = oneOf(up);
    resident.startDay();
    world.features.live(resident);
  },
};
