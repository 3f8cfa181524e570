/** Where the player's things lie: in a bag, out of which the errand boy looks, and in a vault. */

import { down, glow, line, moved, oval, type Picture, person, picture, rect, shape, shine, sky, sparks, stage, things, times } from '#art';

/**
 * Two wide pictures are put together from strings of SVG, each part painted over the ones before
 * it. The bag's opening, the person and the bag's front share the centre in BAG, so they move
 * together. The front has to come after the person to hide the lower part.
 */
const WIDE = 750;
const HIGH = 298;
const BAG = { x: 172, y: 168 };

/** Waves as on old silk. */
const silk = times(13, (row) =>
  times(17, (at) => {
    // Odd rows shift by 24, half a step of 48, so each wave stands over the gap between two
    // others.
    const [x, y] = [at * 48 + (row % 2) * 24 - 12, row * 25];
    // The three arcs share the base line y + 20, which makes them nested half circles.
    return [22, 14, 6].map((r) => line(`M${x - r},${y + 20} A${r},${r} 0 0 1 ${x + r},${y + 20}`, '#ffffff', 1.6)).join('');
  }),
);

/**
 * The front runs down to 320, past the height of 298, so its lower outline stays out of sight.
 */
export const intoTheBag = (): Picture =>
  picture(
    WIDE,
    HIGH,
    rect(0, 0, WIDE, HIGH, 0, down('#4a1c48', '#220c28')) +
      `<g opacity=".07">${silk}</g>` +
      shine(BAG.x, 100, 210, '#ffb45a', 'a0') +
      oval(BAG.x, BAG.y, 84, 20, glow('#ffd982', '#0c4a50'), 'stroke="#2b1a26" stroke-width="4"') +
      moved(BAG.x, BAG.y + 44, person(1903, 1.32)) +
      shape(
        `M${BAG.x - 88},${BAG.y} Q${BAG.x},${BAG.y + 40} ${BAG.x + 88},${BAG.y} L${BAG.x + 66},${BAG.y + 34} C${BAG.x + 118},${BAG.y + 64} ${BAG.x + 126},${BAG.y + 110} ${BAG.x + 118},320 H${BAG.x - 118} C${BAG.x - 126},${BAG.y + 110} ${BAG.x - 118},${BAG.y + 64} ${BAG.x - 66},${BAG.y + 34} Z`,
        down('#4cb8b4', '#1c7078'),
        'stroke="#2b1a26" stroke-width="5" stroke-linejoin="round"',
      ) +
      line(`M${BAG.x - 76},${BAG.y + 8} Q${BAG.x},${BAG.y + 44} ${BAG.x + 76},${BAG.y + 8}`, '#9ce8dc', 4, 'opacity=".7"') +
      line(`M${BAG.x - 66},${BAG.y + 36} Q${BAG.x},${BAG.y + 62} ${BAG.x + 66},${BAG.y + 36}`, '#2b1a26', 15) +
      line(`M${BAG.x - 66},${BAG.y + 36} Q${BAG.x},${BAG.y + 62} ${BAG.x + 66},${BAG.y + 36}`, '#f0b94a', 9) +
      sparks('252,52,7 78,34,6 292,118,8 46,128,5'),
  );

/** Shelves with chests by candlelight. */
export const vault = (): Picture =>
  stage(
    152,
    '#0f1a2c',
    sky(152, '#2a2038', '#4a2f3c'),
    shine(250, 70, 260, '#ffb45a', '60'),
    rect(0, 136, WIDE, 16, 0, down('#a8683c', '#5c3220')),
    times(3, (at) => moved(296 + at * 57, 102, at % 3 === 1 ? things.gift() : things.chest(), 0.62)),
  );
