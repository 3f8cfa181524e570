/** Banners of the contests between cities, each with what it is about at its right end. */

import {
  boulder,
  down,
  hill,
  line,
  moon,
  moved,
  type Paint,
  paints,
  person,
  picture,
  type Recipes,
  rays,
  rect,
  shape,
  shine,
  skillMotifs,
  specks,
  things,
  times,
  within,
} from '#art';

/**
 * Builds the pictures of the banners at load time. An entry hands banner its width, a light and a
 * deep colour and a scene, and banner puts these on a gradient, shades the left, clips all to a
 * rounded edge and frames it. The small helpers make parts that come back within a scene.
 */
export const WHOLE = 702;
/**
 * Two of these with a gap of 16 are as wide as a whole one: 343 + 16 + 343 = 702.
 */
const HALF = 343;
/**
 * The path of the sea has this height written into it as 168, so change both together.
 */
const HIGH = 168;

const { purple, jade, gold, silver, red, orange, blue, violet } = paints;

/** In a gold frame, and darker at the left, where the name stands. */
export function banner(width: number, [light, deep]: readonly [string, string], scene: string, high = HIGH) {
  const [right, low] = [width - 2, high - 2];
  const edge = `M18,2 H${right - 16} Q${right},2 ${right},18 V${low - 16} Q${right},${low} ${right - 16},${low} H18 Q2,${low} 2,${low - 16} V18 Q2,2 18,2Z`;
  // The right side leans: at half of 702 it runs from 351 at the top to 291 at the bottom.
  const dark = (to: number, opacity: number) => shape(`M0,0 H${to} L${to - 60},${high} H0Z`, deep, `opacity="${opacity}"`);
  // Both shades overlap at the left, where 0.5 * 0.7 = 35 percent of the scene shows through, then
  // 70 percent, then all. The frame is drawn outside the clipping, so its full width remains.
  return picture(
    width,
    high,
    within(edge, rect(0, 0, width, high, 0, down(deep, light)) + scene + dark(width * 0.5, 0.5) + dark(width * 0.62, 0.3)) +
      line(edge, '#5a3210', 5) +
      line(edge, '#f0c060', 3),
  );
}

const lamp = (x: number, y: number, size: number, paint: Paint) =>
  shine(x, y, size * 3.4, paint[0], '90') + moved(x, y, things.gradeLantern(paint), size / 26);

/**
 * A step rises by 18 but is 20 high, so it overlaps the one below by 2 and leaves no gap.
 */
const steps = times(7, (at) =>
  rect(408 + at * 22, 148 - at * 18, 160 - at * 12, 20, 3, down('#fff6ec', '#c8a0b8'), 'stroke="#5c3a6a" stroke-width="2"'),
);

const island = (x: number, y: number, size: number, house: string) =>
  moved(x, y, moved(0, 30, boulder(paints.moss, 0.7)) + shine(0, -20, 70, '#ffd890', '80') + moved(0, -26, house, 0.9), size);

/**
 * The scene comes after the water, so ships and islands stand in front of it.
 */
const sea = (scene: string) => shape('M0,112 Q90,100 180,112 T360,112 T540,112 T720,112 V168 H0Z', '#1c6a80') + scene;

export default {
  ladder: banner(
    WHOLE,
    ['#c8708c', '#2c1a54'],
    moon(600, 58, 40) + hill(640, 120, 180, HIGH, '#6a3a78') + steps + moved(470, 128, person(1901, 2), 0.5) + specks(0, 90, 20, 4),
  ),
  ranked: banner(
    WHOLE,
    ['#4a3a9c', '#181240'],
    rays(560, 84, 260, '#ffe8a0') + lamp(450, 90, 26, silver) + lamp(560, 82, 36, gold) + lamp(652, 90, 26, purple),
  ),
  championship: banner(HALF, ['#a8622c', '#2c1430'], shine(262, 88, 120, '#ffd070', '80') + moved(262, 86, things.trophy(gold, blue), 1.3)),
  warGod: banner(HALF, ['#b83a28', '#280c1c'], shine(262, 92, 130, '#ff9040', '90') + moved(262, 160, person(1071, 2), 0.66)),
  territories: banner(
    WHOLE,
    ['#2c8c98', '#12284c'],
    sea(
      island(452, 96, 0.8, skillMotifs.pagoda(orange)) +
        island(556, 88, 1.05, skillMotifs.pagoda(red)) +
        island(656, 98, 0.8, skillMotifs.pagoda(violet)),
    ),
  ),
  raids: banner(HALF, ['#5a3aa8', '#160f38'], shine(262, 84, 110, '#a8c8ff', '90') + moved(262, 84, things.cube(), 1.25)),
  escort: banner(
    HALF,
    ['#c8843c', '#3a1c2c'],
    hill(260, 90, 150, HIGH, '#8a4c34') +
      moved(226, 112, things.crate(), 0.8) +
      moved(296, 118, things.crate(), 0.7) +
      moved(260, 70, things.luckyBag(), 0.6),
  ),
  guildWar: banner(
    WHOLE,
    ['#3aa0b0', '#12305a'],
    sea([jade, orange, purple, red].map((sail, at) => moved(430 + at * 74, 76 + (at % 2) * 26, skillMotifs.ship(sail), 0.9)).join('')),
  ),
} satisfies Recipes;
