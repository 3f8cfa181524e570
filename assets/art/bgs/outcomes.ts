/**
 * The end of a fight: a lantern that burns for the winner, and one that still glows for the loser. The sky fills screens of
 * any shape; lantern and guide keep their size and place, for the outcome is written on the paper.
 */

import {
  cloudSea,
  disc,
  down,
  hill,
  line,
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
  wisp,
} from '#art';
import { heroOnStage } from '#art/heroes/index';
import { lamplighter, townspeople } from '../../avatars/heroes/townspeople';

const HIGH = 1334;
const INK = '#1d1426';

/** A name lantern with room for the outcome on its paper; its middle lies on the point 0, 0. */
function lantern(paper: readonly string[], metal: Paint, tassel: Paint, ribs: string) {
  const edge = `stroke="${INK}" stroke-width="5" stroke-linejoin="round"`;
  const body = 'M-130,-168 C-212,-150 -230,-70 -230,0 C-230,92 -204,168 -136,176 H136 C204,168 230,92 230,0 C230,-70 212,-150 130,-168Z';
  const pattern = range(-4, 4).map((at) => oval(at * 29, -181, 9, 5, 'none', `stroke="${metal[2]}" stroke-width="3"`));
  const cap =
    shape('M-86,-212 Q-76,-220 -66,-224 H66 Q76,-220 86,-212 V-200 H-86Z', down(...metal), edge) +
    shape('M-142,-164 Q-126,-200 -96,-204 H96 Q126,-200 142,-164Z', down(...metal), edge) +
    pattern.join('');
  const threads = [-14, -5, 5, 14].map((x) => `M${x * 0.6},260 L${x},306`).join(' ');
  return (
    line('M0,-800 V-252', metal[0], 6) +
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

/** Below it all is dark and calm. */
const calm = (color: string) => rect(0, 610, 750, 100, 0, down(`${color}00`, color)) + rect(0, 709, 750, HIGH - 709, 0, color);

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
  hill(240, 590, 120, 760, '#70304c') +
    hill(560, 610, 130, 770, '#60284a') +
    hill(420, 640, 210, 780, '#48204a') +
    hill(690, 600, 120, 770, '#3c1c44'),
  shine(375, 373, 420, '#ffe6a0', 'c0'),
  shreds.join(''),
  calm('#0d0b1e'),
);

const night = stage(
  HIGH,
  '#0a0c1c',
  sky(760, '#0a0e34', '#16226a 50%', '#3456a0 84%', '#1c2850'),
  specks(0, 480, 80, 9) + shine(106, 122, 130, '#8ca4e8', '60'),
  shape('M84,92 A38,38 0 1 0 138,148 A44,44 0 0 1 84,92Z', '#f4f0d8'),
  hill(60, 470, 130, 760, '#3c5890') +
    hill(330, 520, 120, 760, '#30487e') +
    hill(540, 540, 150, 760, '#2a3e72') +
    hill(710, 500, 110, 760, '#243664'),
  cloudSea(620, '#566ea6', 4) + cloudSea(650, '#3c5088', 8, 0.7),
  shine(460, 470, 260, '#ff9a4a', '70'),
  calm('#0a0c1c'),
);

/** Long screens show more of the cord. */
const CORD = 300;
const hung = (x: number, y: number, drawing: string, size: number, turn: number, guide: string) =>
  picture(750, 746 + CORD, moved(x, y + CORD, drawing, size, turn) + moved(0, CORD, guide));

export default {
  'won.jpg': dusk,
  'lost.jpg': night,
  'wonLantern.webp': hung(
    375,
    373,
    lantern(
      ['#fffef0 18%', '#ffe07a 48%', '#f59a3c 78%', '#d84a2a'],
      ['#ffefbe', '#e8ae48', '#9a5e1e'],
      ['#ff9a7a', '#e03c34', '#8a1c24'],
      '#e07a34',
    ),
    1,
    0,
    moved(116, 688, heroOnStage(townspeople[1903]!()), 0.72),
  ),
  'lostLantern.webp': hung(
    466,
    330,
    lantern(['#8a7c9c', '#6c6690 66%', '#463e68'], ['#c8c4dc', '#8e8aac', '#4e4a6c'], ['#d8ccd4', '#a898a8', '#6a5c70'], '#3a3458') +
      shine(-36, 92, 120, '#ff9a3c', 'd0'),
    0.92,
    4,
    moved(130, 688, heroOnStage(lamplighter()), 0.84),
  ),
} satisfies Recipes;
