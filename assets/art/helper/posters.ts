/** Posters of what there is to learn; its name is written at the left. */

import {
  crystals,
  grounded,
  meadow,
  moon,
  moved,
  person,
  picture,
  planks,
  type Recipes,
  rect,
  shine,
  sky,
  slabs,
  specks,
  sun,
  things,
  tree,
  wall,
} from '#art';

/**
 * The frame and the scenery share this size: sky, ground and wall are handed HIGH too. The places
 * of figures, trees and moons are plain numbers, so they must be moved by hand when it changes.
 */
const [WIDE, HIGH] = [702, 212];

/** A landscape in a frame of gold. */
const poster = (...layers: string[]) =>
  picture(
    WIDE,
    HIGH,
    `<clipPath id="poster">${rect(4, 4, WIDE - 8, HIGH - 8, 18, '#000')}</clipPath><g clip-path="url(#poster)">${layers.join('')}</g>` +
      rect(4, 4, WIDE - 8, HIGH - 8, 18, 'none', 'stroke="#2b1c2c" stroke-width="8"') +
      rect(4, 4, WIDE - 8, HIGH - 8, 18, 'none', 'stroke="#f0c060" stroke-width="4"'),
  );

/**
 * What grounded() draws comes first, so that the person is painted over it, and its reach grows
 * with the person: size 1.15 gives 46.
 */
const guest = (id: number, x: number, size = 1.05, y = 196) => grounded(x, y, 40 * size) + moved(x, y, person(id, size));

/**
 * Layers are painted from back to front, so sky or wall must come first and whoever stands on the
 * ground last. Figures and things keep to x 360 and beyond, which leaves the left to the name.
 */
export default {
  lessonStar: poster(
    sky(HIGH, '#3a2c62', '#b8647a 60%', '#ffc890'),
    sun(560, 92, 40),
    meadow(160, HIGH, ['#8a9a54', '#3c5040']),
    moved(610, 190, tree(0.7, ['#a8d878', '#5a9a4c', '#2c5c40'])),
    guest(1005, 420, 1.15),
  ),
  lessonLineUp: poster(
    sky(HIGH, '#141436', '#3c3478 70%', '#5a4a8c'),
    moon(640, 50, 30) + specks(6, 110, 40, 4),
    slabs(166, HIGH, ['#6a5490', '#2c2450'], '#1a1434'),
    guest(1004, 380, 0.85, 176) + guest(1011, 440, 0.85, 176) + guest(1009, 510, 0.95, 184) + guest(1003, 590, 1, 184),
  ),
  lessonCoins: poster(
    wall(HIGH, ['#5c2c34', '#a85c34'], '#3a1824'),
    shine(480, 90, 190, '#ffd078', '90'),
    planks(158, HIGH, ['#a8623a', '#5c3028'], '#3a1c20'),
    moved(420, 120, things.coins(), 0.9) + moved(580, 108, things.coins(), 0.8) + moved(500, 104, things.coins(), 1.2),
  ),
  lessonBoss: poster(
    sky(HIGH, '#1c1440', '#4a2c70'),
    moved(590, 186, crystals(0.8)) + moved(360, 190, crystals(0.4)),
    slabs(176, HIGH, ['#5a4488', '#241a48'], '#1a1434'),
    guest(1023, 470, 1.1),
  ),
} satisfies Recipes;
