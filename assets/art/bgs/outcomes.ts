/**
 * The end of a fight: a lantern that burns for the winner, and one that still glows for the loser,
 * over a still lake. Lantern and guide are pictures of their own, which grow on long screens.
 */

import {
  cloudSea,
  disc,
  down,
  heroAt,
  hill,
  lilyPad,
  line,
  lotus,
  moved,
  oval,
  type Paint,
  glow as paintGlow,
  paints,
  paperLamp,
  picture,
  type Recipes,
  range,
  rays,
  rect,
  shape,
  shine,
  sky,
  specks,
  stage,
  times,
  water,
  wisp,
} from '#art';
import { heroOnStage } from '#art/heroes/index';
import { lamplighter } from '../../avatars/heroes/townspeople';

/**
 * Two whole scenes, and four pieces cut from the same 750 by 1334 design, so that a piece laid at
 * its cut's corner falls into place again. The scenes share `lake` and `afloat`, the lanterns
 * share one drawing with other colours. The rays and the great light of the won scene are centred
 * on 375, 373, the very point where its lantern hangs; move them together.
 */
const HIGH = 1334;
const INK = '#1d1426';

/** A name lantern with room for the outcome on its paper; its middle lies on the point 0, 0. */
function lantern(paper: readonly string[], metal: Paint, tassel: Paint, ribs: string) {
  const edge = `stroke="${INK}" stroke-width="5" stroke-linejoin="round"`;
  // The paper reaches from -168 to 176, so its true middle is at 4, not 0.
  const body = 'M-130,-168 C-212,-150 -230,-70 -230,0 C-230,92 -204,168 -136,176 H136 C204,168 230,92 230,0 C230,-70 212,-150 130,-168Z';
  const pattern = range(-4, 4).map((at) => oval(at * 29, -181, 9, 5, 'none', `stroke="${metal[2]}" stroke-width="3"`));
  // Drawn for the upper end only. The last line of the lantern mirrors it and shifts it by 8,
  // which turns -164 into 172, so both caps overlap the paper by 4 pixels.
  const cap =
    shape('M-86,-212 Q-76,-220 -66,-224 H66 Q76,-220 86,-212 V-200 H-86Z', down(...metal), edge) +
    shape('M-142,-164 Q-126,-200 -96,-204 H96 Q126,-200 142,-164Z', down(...metal), edge) +
    pattern.join('');
  // The threads start at 0.6 of their lower distance from the middle, so they spread downwards:
  // the outer one goes from 8.4 to 14.
  const threads = [-14, -5, 5, 14].map((x) => `M${x * 0.6},260 L${x},306`).join(' ');
  // Cord, ring, tassel and bead come first, and the caps last, so that the metal covers where they
  // are fastened. The cord starts at -500, far enough up to leave the picture in both places where
  // the lantern hangs. The ring is a wide dark stroke below a narrower metal one, which leaves an
  // outline at both sides. The ribs are mirrored by their sign, and the middle one is drawn apart.
  return (
    line('M0,-500 V-252', metal[0], 6) +
    `<circle cy="-240" r="17" fill="none" stroke="${INK}" stroke-width="14"/><circle cy="-240" r="17" fill="none" stroke="${metal[1]}" stroke-width="7"/>` +
    shape('M-15,250 Q0,242 15,250 L22,304 Q12,314 0,306 Q-12,314 -22,304Z', down(...tassel), edge) +
    line(threads, tassel[2], 2.4) +
    disc(0, 236, 9, paints.jade[1], `stroke="${INK}" stroke-width="4"`) +
    shape(body, paintGlow(...paper), edge) +
    [0.3, 0.62, 0.88]
      .flatMap((share) => [share, -share])
      .map((share) => line(`M${share * 128},-164 C${share * 236},-90 ${share * 236},100 ${share * 134},172`, ribs, 3, 'opacity=".45"'))
      .join('') +
    line('M0,-166 V174', ribs, 3, 'opacity=".3"') +
    shape('M-96,-142 C-182,-112 -206,-20 -186,70 C-182,-10 -160,-86 -96,-142Z', '#ffffff', 'opacity=".42"') +
    cap +
    moved(0, 8, cap, [1, -1])
  );
}

/** Where the lake begins. */
const SHORE = 690;

/** A lamp on the water, with its light below it. */
const afloat = (x: number, y: number, size: number) =>
  oval(x, y + 16 * size, 120 * size, 30 * size, paintGlow('#ffc878a0', '#ff9a5a50 50%', '#ff9a5a00')) +
  moved(x, y, lotus(0, 0, 0.72, ['#ffe9d0', '#f2a07c', '#a84a5c'], ['#fffbe0', '#ffdf80', '#f0a040']), size) +
  times(4, (at) => oval(x, y + (30 + at * 11) * size, (40 - at * 9) * size, 2.4 * size, '#ffd9a0', `opacity="${0.5 - at * 0.1}"`));

/**
 * A still lake down to the lower edge: calm enough for goods and buttons, and the light of what
 * hangs above lies on it.
 */
const lake = (x: number, colors: string[], light: string, seed: number) =>
  water(x, SHORE, HIGH, seed, { colors, light, rings: 0 }) +
  times(26, (at) => {
    // Scattered by remainders instead of chance, so both scenes get the same streaks whatever the
    // seed. Streak 5 has its point at 665, 1235. Heights stay from 750 to 1309, between shore and
    // lower edge.
    const [across, y] = [(at * 283) % 750, SHORE + 60 + ((at * 97) % 560)];
    // Even a streak whose point is at 0 still shows, since it starts at -40 and is at least 50
    // wide. Opacity goes from 0.1 to 0.22 in four steps.
    return rect(across - 40, y, 50 + ((at * 37) % 70), 2.4, 1.2, light, `opacity="${0.1 + (at % 4) * 0.04}"`);
  });

/** Shreds of coloured paper in the air. */
const shreds = [
  [88, 62, 20, 0],
  [216, 42, -10, 1],
  [415, 50, 20, 1],
  [470, 54, -60, 1],
  [562, 134, -30, 2],
  [575, 74, -20, 1],
  [716, 262, 10, 0],
  [650, 196, -30, 0],
  [122, 276, -50, 1],
  [106, 250, 40, 1],
  [742, 110, -60, 0],
  [650, 258, 50, 2],
  [96, 258, 60, 2],
  [518, 584, 0, 0],
  [660, 130, 30, 1],
].map(([x, y, turn, tone]) =>
  moved(x!, y!, shape('M-8,-5 Q0,-9 8,-4 V4 Q0,0 -8,4Z', ['#ffd468', '#f0603c', '#7fd0c4'][tone!]!), 1.1, turn),
);

/**
 * The sky goes down to 760 and the hills to 700, both past SHORE, so no gap opens where the lake
 * is painted over them. The small lamps take place and size from three lists by the same index,
 * the first being 118, 134 and 13; a new lamp needs an entry in all three and a higher count.
 */
const dusk = stage(
  HIGH,
  '#0d0b1e',
  sky(760, '#3c2a5e', '#8a4a68 42%', '#e8926a 78%', '#4a2a4c'),
  rays(375, 373, 900, '#ffdf9a', 18, 0.42) + rays(375, 373, 900, '#ffb46a', 13, 0.22),
  wisp(60, 178, 0.8, '#ffe9c860') + wisp(664, 250, 1, '#ffe9c850') + wisp(690, 516, 0.7, '#ffe9c850'),
  times(8, (at) =>
    moved(
      [118, 66, 176, 566, 640, 688, 712, 30][at]!,
      [134, 278, 54, 40, 112, 344, 534, 440][at]!,
      paperLamp([13, 17, 10, 10, 14, 19, 16, 11][at]!),
    ),
  ),
  hill(240, 560, 120, 700, '#70304c') + hill(560, 580, 130, 700, '#60284a') + hill(40, 600, 150, 700, '#54264a'),
  hill(420, 620, 210, 700, '#48204a') + hill(690, 570, 120, 700, '#3c1c44'),
  shine(375, 373, 420, '#ffe6a0', 'c0'),
  lake(375, ['#a8506a', '#6a3060 16%', '#3c1e50 45%', '#170f30'], '#e89a88', 5),
  shine(375, SHORE + 60, 300, '#ffb070', '60'),
  afloat(30, 960, 0.7) + afloat(724, 1004, 0.66) + afloat(160, 1176, 0.9) + afloat(616, 1196, 1.15) + afloat(56, 1290, 1.4),
  lilyPad(330, 1236, 0.7) + lilyPad(716, 1290, 1),
  shreds.join(''),
);

/**
 * The lake gets 176, the x of the moon's glow, as the won scene's lake gets the 375 of its
 * lantern. The warm light at 430 belongs to the lantern that is laid over this scene as a separate
 * picture.
 */
const night = stage(
  HIGH,
  '#0a0c1c',
  sky(760, '#0a0e34', '#16226a 50%', '#3456a0 84%', '#1c2850'),
  specks(0, 480, 80, 9) + shine(176, 122, 130, '#8ca4e8', '60'),
  shape('M154,92 A38,38 0 1 0 208,148 A44,44 0 0 1 154,92Z', '#f4f0d8'),
  hill(60, 470, 130, 700, '#3c5890') +
    hill(330, 520, 120, 700, '#30487e') +
    hill(540, 540, 150, 700, '#2a3e72') +
    hill(710, 500, 110, 700, '#243664'),
  cloudSea(620, '#566ea6', 4) + cloudSea(654, '#3c5088', 8, 0.6),
  lake(176, ['#3c5a9a', '#24387a 16%', '#141f52 45%', '#0a0c24'], '#7e9ad8', 7),
  shine(430, 470, 260, '#ff9a4a', '70') + shine(430, SHORE + 90, 200, '#ff9a4a', '48'),
  lilyPad(150, 1190, 0.8) + lilyPad(616, 1222, 0.9) + lilyPad(50, 1290, 1.2),
  afloat(620, 1178, 0.9),
);

/** What lies in a piece of the design. */
const cut = (x: number, y: number, width: number, height: number, drawing: string) => picture(width, height, moved(-x, -y, drawing));

/**
 * A cut takes its corner and size in the scene's measures, while the drawing keeps its scene
 * position: the winner's guide, placed at 116, 700, comes to 116, 350 in his own picture. Both
 * lantern cuts are centred on their lantern, 375 - 135 being half of 480 and 466 - 236 half of
 * 460. If a lantern moves, its cut has to move as well.
 */
export default {
  'won.jpg': dusk,
  'lost.jpg': night,
  'wonLantern_large.webp': cut(
    135,
    0,
    480,
    700,
    moved(
      375,
      373,
      lantern(
        ['#fffef0 18%', '#ffe07a 48%', '#f59a3c 78%', '#d84a2a'],
        ['#ffefbe', '#e8ae48', '#9a5e1e'],
        ['#ff9a7a', '#e03c34', '#8a1c24'],
        '#e07a34',
      ),
    ),
  ),
  'wonGuide_large.webp': cut(0, 350, 300, 400, heroAt(116, 700, 1903, 0.62)),
  'lostLantern_large.webp': cut(
    236,
    0,
    460,
    640,
    moved(
      466,
      330,
      lantern(['#8a7c9c', '#6c6690 66%', '#463e68'], ['#c8c4dc', '#8e8aac', '#4e4a6c'], ['#d8ccd4', '#a898a8', '#6a5c70'], '#3a3458') +
        shine(-36, 92, 120, '#ff9a3c', 'd0'),
      0.92,
      4,
    ),
  ),
  'lostGuide_large.webp': cut(0, 290, 440, 460, moved(130, 688, heroOnStage(lamplighter()), 0.84)),
} satisfies Recipes;
