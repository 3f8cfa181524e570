/** Where treasures are: a sky of jade mist, before which their dragon lies. */

import { cloudSea, down, dusk, hill, picture, type Recipes, RISE, rays, rect, shine, sky, sparks, specks } from '#art';

/**
 * Paints the same mist at two heights. Hills and light follow the middle, clouds and the shade at
 * the foot follow the height, but the sparks keep their places from the top.
 */
const [WIDE, MID] = [750, 375];

function mist(high: number, middle: number) {
  return picture(
    WIDE,
    high,
    sky(high, '#0f3a3c', '#17584c 50%', '#2c8468') +
      hill(150, middle + 40, 190, high, '#123f40') +
      hill(620, middle + 10, 210, high, '#123f40') +
      shine(MID, middle, 300, '#d8f0a0', 'c0') +
      rays(MID, middle, 420, '#e8ffc0', 20, 0.22) +
      specks(10, high - 60, 30, 7, ['#e8ffd0']) +
      cloudSea(high - 70, '#5fae94', 3) +
      cloudSea(high - 30, '#a8dcc4', 8, 1.2) +
      sparks('92,120,9 652,92,8 70,330,6 690,300,7 560,44,6') +
      rect(0, high - 40, WIDE, 40, 0, down('#0f3a3c00', '#0f3a3c90')) +
      dusk(high, '#0f3a3c'),
  );
}

/**
 * RISE is added to both numbers, so the light stays 550 - 258 = 292 above the bottom.
 */
export default {
  'treasures.jpg': mist(RISE + 550, RISE + 258),
  'treasure.jpg': mist(500, 250),
} satisfies Recipes;
