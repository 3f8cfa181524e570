/** Those who live here without being played do something every few seconds: one of them, what a feature has for him. */

import type { Feature } from '../feature';
import { oneOf } from '../luck';
import { isUp, residentsOf } from '../residents';

const PAUSE = 6;

export const feature: Feature = {
  tick(world) {
    if (!world.online.length) return;
    // On a new day this lets them grow, before anybody asks for lists.
    const residents = residentsOf(world);
    if (world.switches.quiet || world.now % PAUSE) return;
    const up = residents.filter(isUp);
    if (!up.length) return;
    const one = oneOf(up);
    one.startDay();
    world.features.live(one);
  },
};
