/**
 * The sky into which the road of prestige leads: night far above, the last light over the clouds
 * below.
 */

import { cloudSea, disc, floatingRock, glow, type Recipes, specks, wisp } from '#art';
import { air, scenery } from '#art/places/scenery';

/**
 * Read-only, since the same three colours serve each far rock.
 */
const FAR_ROCK = ['#8a6aa0', '#74588e', '#5c4680'] as const;
const FAR_GRASS = ['#8c8aa8', '#7a7498', '#665c88'] as const;
/**
 * The spreads hand over fresh arrays that may be written to: a read-only tuple does not fit a
 * parameter typed as a mutable array, and the shared colours stay as they are.
 */
const far = (x: number, y: number, half: number) => floatingRock(x, y, half, [...FAR_ROCK], [...FAR_GRASS]);

/**
 * Later drawings cover earlier ones, so the cloud seas come last. The glow ends in a colour with
 * alpha 00, which leaves its disc without a visible rim.
 */
export default {
  'prestige.jpg': scenery(
    air('#15154a', '#2c2a68 22%', '#6a4c94 44%', '#c87c9c 62%', '#ffc098 78%', '#ffe4c0'),
    specks(-140, 520, 70, 4),
    disc(430, 760, 330, glow('#ffe0a080', '#ffd09030 60%', '#ffd09000')),
    `<g opacity=".45">${far(70, 330, 52)}${far(690, 590, 44)}${far(60, 690, 40)}</g>`,
    wisp(90, 250, 1.7, '#b090d040') + wisp(660, 420, 1.8, '#d8a0c840') + wisp(120, 540, 1.9, '#f0b0c050'),
    wisp(610, 700, 2, '#ffd8c850') + wisp(150, 880, 2.1, '#ffe8d860'),
    cloudSea(1020, '#ffdcc4', 5, 1.4),
    cloudSea(1130, '#fff0dc', 9, 1.7),
  ),
} satisfies Recipes;
