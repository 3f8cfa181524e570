/** Those who live here without being played do something every few seconds: one of them, what a feature has for him. */

import type { Feature } from '../feature';
import { isUp, residentsOf } from '../residents';

const PAUSE = 6;

export const feature: Feature = {
  tick(world) {
    if (world.switches.quiet || !world.online.length || world.now % PAUSE) return;
    const up = residentsOf(world).filter(isUp);
    const one = up[Math.floor(Math.random() * up.length)];
    if (!one) return;
    one.startDay();
    world.features.live(one);
  },
};
