/** Gives residents something to do: every few seconds, one of them acts in one of the features. */

import type { Feature } from '../feature';
import { oneOf } from '../luck';
import { isUp, residentsOf } from '../residents';

const INTERVAL = 6;

export const feature: Feature = {
  tick(world) {
    if (!world.online.length) return;
    // On a new day this lets residents grow, before anyone requests a list.
    const residents = residentsOf(world);
    if (world.switches.quiet || world.now % INTERVAL) return;
    const up = residents.filter(isUp);
    if (!up.length) return;
    const one = oneOf(up);
    one.startDay();
    world.features.live(one);
  },
};
