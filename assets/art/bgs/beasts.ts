/** A rock in the night sea, before the moon: here the beasts show their fans. */

import { cloudSea, disc, glow, lit, moved, paints, type Recipes, shine, sky, sparks, specks, stage, tuft, water, wisp } from '#art';

/**
 * Lower edge of the picture, horizon, and top of the rock. Sky and water meet at SEA, so neither
 * leaves a gap when it is moved.
 */
const [EDGE, SEA, ROCK] = [840, 490, 556];

/**
 * The moon reaches down to 350 + 244 = 594, well below the horizon at 490. Water and rock are
 * painted after it and hide its foot.
 */
export default {
  'beasts.jpg': stage(
    EDGE,
    '#1a1238',
    sky(SEA, '#0e1436', '#1c2c6a 55%', '#4a5ca0'),
    specks(0, 400, 70, 11),
    shine(375, 340, 400, '#ffca90', '50') + disc(375, 350, 244, glow('#d8a08c', '#8a6c8c')),
    wisp(120, 190, 1.2) + wisp(640, 230) + wisp(90, 400, 0.9),
    cloudSea(SEA, '#5a68a8', 4, 0.7),
    water(375, SEA, EDGE, 6),
    lit(`M120,${EDGE} C130,650 230,${ROCK} 375,${ROCK - 4} C520,${ROCK} 620,650 630,${EDGE}Z`, paints.shadowStone, { depth: 20, line: 0 }) +
      lit(`M196,596 C240,${ROCK - 6} 510,${ROCK - 6} 554,612 C500,632 250,632 196,612Z`, paints.moss, { depth: 6, line: 0 }),
    moved(236, 588, tuft(34, '#2c6a58', 2)) + moved(520, 588, tuft(30, '#2c6a58', 5)),
    sparks('160,260,7 610,330,9 560,190,6 190,440,6'),
  ),
} satisfies Recipes;
