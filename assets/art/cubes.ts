/** Cubes at large: each in the colours of its kind, with a ring for each order. */

import { moved, type Paint, paints, picture, type Recipes, shine, sky, spark, specks, things } from '#art';

const { violet, purple, green, jade, blue, cyan, red, orange, gold } = paints;

export const kinds: Record<number, [front: Paint, top: Paint]> = {
  380001: [purple, violet],
  380002: [green, jade],
  380003: [blue, cyan],
  380004: [red, orange],
};

const SIDE = 240;
const MIDDLE = SIDE / 2;
const TILTS = [-24, 28, 2];

/** Half of a ring around the cube: the one behind it, or the one before. */
const arc = (tilt: number, isBehind: boolean) =>
  `<g transform="rotate(${tilt} ${MIDDLE} ${MIDDLE})" fill="none">` +
  ['#2b1c2c', '#ffd878']
    .map(
      (color, at) =>
        `<path d="M14,${MIDDLE} A106,38 0 0 ${isBehind ? 1 : 0} 226,${MIDDLE}" stroke="${color}" stroke-width="${8 - at * 4}"/>`,
    )
    .join('') +
  '</g>';

function cube([front, top]: [Paint, Paint], order: number) {
  const tilts = TILTS.slice(0, order);
  return picture(
    SIDE,
    SIDE,
    shine(MIDDLE, MIDDLE, 118, front[0], '90') +
      tilts.map((tilt) => arc(tilt, true)).join('') +
      moved(MIDDLE, MIDDLE, things.cube(front, top, gold), 1.5) +
      tilts.map((tilt) => arc(tilt, false)).join('') +
      spark(48, 52, 12) +
      spark(196, 182, 9),
  );
}

export default {
  ...Object.fromEntries(Object.entries(kinds).flatMap(([id, colors]) => [1, 2, 3].map((order) => [`${id}_${order}`, cube(colors, order)]))),
  'night.jpg': picture(622, 260, sky(260, '#191640', '#3c2c74') + specks(0, 250, 50, 6) + shine(311, 130, 240, '#8a70d8', '50')),
} satisfies Recipes;
