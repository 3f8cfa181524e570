/** The end of a fight: a lantern that burns for the winner, and one that still glows for the loser. */

import {
  cloudSea,
  divider,
  down,
  entry,
  hill,
  line,
  money,
  moon,
  moved,
  oval,
  type Paint,
  paperLamp,
  type Recipes,
  rays,
  rect,
  ribbon,
  shine,
  sign,
  sky,
  specks,
  stage,
  times,
} from '#art';

const HIGH = 1334;
/** Where the lantern hangs. */
const AT = { x: 375, y: 373 };

/** A name lantern with room for the outcome on its paper. */
const lantern = (paper: Paint, metal: Paint, light: string) => {
  const ribs = [0.33, 0.62, 0.86].flatMap((share) => [share, -share]);
  const cap = (y: number, half: number) =>
    rect(-half, y, half * 2, 26, 9, down(metal[0], metal[1], metal[2]), 'stroke="#2b1a26" stroke-width="4"');
  return (
    line('M0,-600 V-236', metal[1], 7) +
    shine(0, 0, 400, light, '90') +
    line('M0,232 V262', metal[1], 6) +
    rect(-15, 262, 30, 66, 9, down(paper[1], paper[2]), 'stroke="#2b1a26" stroke-width="4"') +
    `<rect x="-230" y="-196" width="460" height="392" rx="150" fill="${down(paper[0], paper[1], paper[2])}" stroke="#2b1a26" stroke-width="5"/>` +
    oval(0, 20, 190, 150, `${light}`, 'opacity=".28"') +
    ribs
      .map((share) => line(`M${share * 110},-190 C${share * 262},-100 ${share * 262},100 ${share * 110},190`, paper[2], 4, 'opacity=".35"'))
      .join('') +
    cap(-214, 150) +
    cap(-234, 96) +
    cap(188, 150) +
    cap(210, 96)
  );
};

const dusk = stage(
  HIGH,
  '#0d0b1e',
  sky(760, '#4a2f6e', '#8a4a74 40%', '#d8785a 75%', '#3a2348'),
  rays(AT.x, AT.y, 900, '#ffd48a', 18, 0.32),
  times(9, (at) =>
    moved([60, 130, 690, 640, 706, 40, 566, 190, 655][at]!, [330, 150, 360, 130, 560, 500, 60, 62, 640][at]!, paperLamp(9 + (at % 3) * 4)),
  ),
  hill(150, 560, 260, 760, '#5a2c50') + hill(610, 580, 300, 760, '#4a2448') + hill(380, 640, 330, 780, '#32193a'),
  moved(AT.x, AT.y, lantern(['#fff3c0', '#ffb45a', '#d84f2a'], ['#ffe59e', '#e5a83c', '#a8641c'], '#ffe9a8')),
  rect(0, 600, 750, 110, 0, down('#0d0b1e00', '#0d0b1e')) + rect(0, 709, 750, HIGH - 709, 0, '#0d0b1e'),
);

const night = stage(
  HIGH,
  '#0a0c1c',
  sky(760, '#10143c', '#1c2c68 55%', '#34508c', '#1a2448'),
  specks(0, 480, 60, 9),
  moon(108, 118, 44),
  hill(150, 540, 260, 760, '#22346a') + hill(610, 560, 300, 760, '#1c2a5a') + cloudSea(640, '#3c5088', 4),
  moved(AT.x, AT.y, lantern(['#8884b4', '#6a6494', '#4a4470'], ['#b8b4cc', '#8884a4', '#5a5674'], '#ff9a4a')),
  rect(0, 600, 750, 110, 0, down('#0a0c1c00', '#0a0c1c')) + rect(0, 709, 750, HIGH - 709, 0, '#0a0c1c'),
);

export default {
  'dusk.jpg': dusk,
  'night.jpg': night,
  shenglixian: divider(600, '#e5b04f'),
  sbxian: divider(600, '#8d93a8'),
  hdjl1: sign('present', 88, 'silver'),
  hdjl2: sign('present', 88, 'gold'),
  won: ribbon('red', 520, 92),
  lost: ribbon('grey', 520, 92),
  // Ways to get stronger
  way_gear: entry('breastplate', 'purple', 90),
  way_level: entry('upgrade', 'blue', 90),
  way_grade: entry('medicine-pills', 'pink', 90),
  way_lineup: entry('star-formation', 'green', 90),
  heap: money('coin', 'gold', 110),
} satisfies Recipes;
