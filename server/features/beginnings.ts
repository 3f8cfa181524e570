/**
 * Messages that the client waits for at login and that no feature sends yet: they say what a player has before he has
 * done anything. Whoever builds the feature takes its line from here.
 */

import type { Feature } from '../feature';

export const feature: Feature = {
  atLogin: {
    // Equipment
    '3.24': () => ({}),
    // Campaign
    '7.16': ({ world }) => ({ curroundindex: 1, starttick: world.now }),
    // Skins
    '2.62': () => ({}),
    // Chests whose contents can be chosen, and how many were opened today
    '3.186': () => ({}),
    // Videos watched today
    '28.197': () => ({}),
  },
};
