/** The red altar on which a star of amulets closes; spells and candles around it. */

import {
  candle,
  disc,
  down,
  hanging,
  line,
  moved,
  paints,
  type Recipes,
  rays,
  rect,
  shine,
  sparks,
  specks,
  stage,
  times,
  wall,
} from '#art';

/** On the picture, which begins below the player's strip. */
const [X, Y] = [375, 314];
/**
 * Clockwise from the top, all about 204 from the middle, where the thinnest ring runs. The star
 * depends on this order as well as on the places.
 */
const tips = [
  [375, 110],
  [573, 254],
  [497, 475],
  [253, 475],
  [177, 254],
] as const;

/**
 * It has no filling, so what was painted before stays visible inside it. The last argument is put
 * into the tag as it is and must be written as attributes.
 */
const ring = (r: number, color: string, width: number, more = '') =>
  disc(X, Y, r, 'none', `stroke="${color}" stroke-width="${width}" ${more}`);

/**
 * The three discs go from large to small, since each covers the middle of the one before. Forty
 * strokes, 9 degrees apart, close the full circle; they run from 286 to 270 and so stay between
 * the rings at 290 and 262.
 */
export default {
  'amulets.jpg': stage(
    608,
    '#1c0a18',
    wall(608, ['#3c1428', '#5a1c34 60%', '#34101f'], '#2a0c1c60'),
    rect(0, 0, 750, 608, 0, down('#1c0a1890', '#1c0a1800 30%')),
    moved(64, 186, hanging(paints.red), 0.9) + moved(690, 262, hanging(paints.violet), 0.8) + moved(36, 330, hanging(paints.bronze), 0.7),
    shine(X, Y, 380, '#ff7a4a', '70'),
    disc(X, Y, 296, '#1c0a18') + disc(X, Y, 290, '#8a1f2c') + disc(X, Y, 262, '#a42a34'),
    ring(290, '#e5b04f', 6) + ring(262, '#f0c060', 3) + ring(204, '#e88a6a', 2.4, 'opacity=".7"'),
    times(40, (at) => moved(X, Y, line('M0,-286 V-270', '#ffe0a0', 3, 'opacity=".8"'), 1, at * 9)),
    rays(X, Y, 230, '#ffd890', 18, 0.24) + shine(X, Y, 190, '#ffe09a', 'c0'),
    tips
      .map(([x, y], at) => {
        // Skipping one tip each time makes a star instead of a pentagon: 0 to 2, 2 to 4, 4 to 1, 1
        // to 3, 3 to 0. The remainder keeps the index inside the list, which is why the
        // exclamation mark holds.
        const [toX, toY] = tips[(at + 2) % tips.length]!;
        return line(`M${x},${y} L${toX},${toY}`, '#e88a6a', 3, 'stroke-dasharray="2 10"');
      })
      .join(''),
    specks(20, 560, 40, 4, ['#ffe0a0']),
    moved(40, 560, candle(74, '#c62b3a'), 1.3) + moved(96, 584, candle(44, '#a81f2a'), 1.2),
    moved(712, 556, candle(80, '#c62b3a'), 1.3) + moved(656, 586, candle(40, '#a81f2a'), 1.2),
    sparks('150,70,7 604,60,6 690,150,5'),
  ),
} satisfies Recipes;
