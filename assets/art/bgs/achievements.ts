/**
 * Where deeds are written down: a painter's desk with a scroll that is never finished. And where
 * they are understood: a camp by night.
 */

import {
  bamboo,
  boxPath,
  disc,
  down,
  line,
  lit,
  moon,
  moved,
  paints,
  peaks,
  planks,
  type Recipes,
  shape,
  shine,
  sky,
  sparks,
  specks,
  stage,
  things,
  warFlag,
  within,
} from '#art';
import { type Glyph, glyph } from '#art/glyph';

/**
 * Height of both pictures. It is also where the boards of the desk end, so that no strip is left
 * below them.
 */
const EDGE = 404;
/**
 * Upper edge of the desk. The sky behind it is painted down to EDGE all the same, and the boards
 * then cover its lowest part.
 */
const DESK = 340;

const frame = paints.wood;
/**
 * Here x and y are the corner of the glass, not of the frame, which reaches 13 further on each
 * side. With 462, 36, 236, 190 the wood covers 449 to 711 across and 23 to 239 down.
 */
const window = (x: number, y: number, width: number, height: number) => {
  const pane = `M${x},${y}h${width}v${height}h${-width}Z`;
  // The bamboo is rooted 30 below the glass, so its cut ends stay out of sight. The sky is given
  // height + y, which is 226 here, the lower edge of the pane.
  const view =
    sky(height + y, '#1c2c60', '#4a5c8c') +
    moon(x + width * 0.72, y + 62, 34) +
    bamboo(x + 44, y + height + 30, 210, 18) +
    bamboo(x + 96, y + height + 30, 190, -12);
  // Order matters: the frame is one filled box, the view hides its middle, and the crossed bars
  // come last to lie over the view.
  return (
    lit(boxPath(x - 13, y - 13, width + 26, height + 26, 8), frame, { depth: 5 }) +
    within(pane, view) +
    line(`M${x + width / 2},${y}v${height}M${x},${y + height / 2}h${width}`, frame[1], 8)
  );
};

/** What has been painted so far; the last sign is still wet. */
const deeds: Glyph[] = ['asian-lantern', 'wolf-head', 'bear-head', 'pagoda', 'sailboat', 'crossed-swords'];
/**
 * Signs stand 76 apart, so the six reach from 44 to 424. An eighth would land at 576, beyond the
 * rod at 540. The colour of wet paint goes by position: whatever is appended to the list takes it
 * over from the sign before.
 */
const scroll =
  shape('M-10,214 Q260,200 552,212 V326 Q260,316 -10,332Z', down('#fff6e0', '#ecd5a8'), 'stroke="#3a2430" stroke-width="3"') +
  line('M-10,226 Q260,212 552,224 M-10,320 Q260,304 552,314', '#d8a860', 2.4) +
  deeds.map((sign, at) => moved(44 + at * 76, 266, glyph(sign, 58, at === deeds.length - 1 ? '#7a2a30' : '#4a2a34'))).join('') +
  lit(boxPath(540, 194, 22, 150, 6), paints.wood, { depth: 5 }) +
  disc(551, 190, 9, '#e5b04f', 'stroke="#3a2430" stroke-width="3"') +
  disc(551, 346, 9, '#e5b04f', 'stroke="#3a2430" stroke-width="3"');

/**
 * A side of -1 gives the flag a negative width and so mirrors it. The sign is moved on its own,
 * outside that scaling, and stays readable: from 706 it goes to 664, from 410 with side 1 to 452.
 */
const banner = (x: number, paint: string, side: 1 | -1) =>
  moved(x, 356, warFlag(), [side * 1.5, 1.7]) + moved(x + side * 42, 174, glyph(paint as Glyph, 40, '#ffe9b0'));

export default {
  'achievements.jpg': stage(
    EDGE,
    '#15183c',
    sky(EDGE, '#161a44', '#2c2a5c 60%', '#4a3458'),
    specks(0, 300, 40, 4) + shine(640, 210, 260, '#ffb060', '60'),
    window(462, 36, 236, 190),
    planks(DESK, EDGE, ['#a8623a', '#6e3826'], '#4a2418'),
    scroll,
    moved(700, 352, things.inkstone(), 0.6),
    sparks('250,120,8 420,60,7 430,250,8 20,190,6'),
  ),
  'insights.jpg': stage(
    EDGE,
    '#141a3e',
    sky(300, '#131a44', '#2c2a62 60%', '#5a4078'),
    specks(0, 240, 50, 4) + peaks(750, 320, 120, '#3a3066', '#5a4078', 4),
    shine(550, 220, 230, '#ffb060', 'a0'),
    planks(300, EDGE, ['#7a4a44', '#3c2430'], '#2a1620'),
    banner(410, 'heart-beats', 1) + banner(706, 'mountains', -1),
    moved(676, 330, things.drum(), 1.15),
    sparks('60,60,8 300,40,6 350,250,7'),
  ),
} satisfies Recipes;
