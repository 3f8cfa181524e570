/**
 * The road of prestige: rocks with what waits on them, steps from one to the next, and the marks of
 * rewards.
 */

import {
  burst,
  disc,
  floatingRock,
  grounded,
  halo,
  line,
  moved,
  oval,
  type Paint,
  paperLamp,
  person,
  picture,
  type Recipes,
  rays,
  rect,
  seal,
  shape,
  shine,
  sign,
  surface,
  type Tone,
  things,
} from '#art';

const INK = '#241a34';

/** A round step; top and side. */
const step = (x: number, y: number, top: string, side: string) =>
  oval(x, y + 14, 50, 16, side, `stroke="${INK}" stroke-width="3"`) +
  rect(x - 50, y, 100, 14, 0, side) +
  line(`M${x - 50},${y} v14 M${x + 50},${y} v14`, INK, 3) +
  oval(x, y, 50, 16, top, `stroke="${INK}" stroke-width="3"`) +
  oval(x - 8, y - 4, 28, 5, '#ffffff', 'opacity=".3"');

/**
 * From the middle of the road at the lower edge to a rock at the left, and on to the middle again.
 */
const places = [
  ...[4, 3, 2, 1].map((at) => [266 - 27 * at, -7 + 34 * at] as const),
  ...[4, 3, 2, 1, 0].map((at) => [266 - 32 * at, 346 - 34 * at] as const),
];
const steps = (top: string, side: string, lamps = '') => picture(376, 380, lamps + places.map(([x, y]) => step(x, y, top, side)).join(''));

const lamp = (x: number, y: number) =>
  shine(x, y - 84, 54, '#ff9a5c', '90') + line(`M${x},${y} V${y - 120}`, '#5c3424', 6) + moved(x, y - 122, paperLamp(24));

const rock: Paint = ['#8a74b4', '#6a5498', '#443470'];

/** A star with many points, for the level that it holds. */
const star = (size: number, fill: string, more = '') => {
  const points = Array.from({ length: 32 }, (_, at) => {
    const [angle, reach] = [(at * Math.PI) / 16, at % 2 ? size * 0.86 : size];
    return `${(Math.sin(angle) * reach).toFixed(1)},${(-Math.cos(angle) * reach).toFixed(1)}`;
  });
  return shape(`M${points.join(' L')}Z`, fill, more);
};
const badge =
  star(58, '#3b2412') +
  star(54, surface('gold')) +
  disc(0, 0, 38, '#3b2412') +
  disc(0, 0, 35, surface('red')) +
  oval(0, -17, 24, 11, '#ffffff', 'opacity=".18"');

const bead = (ring: Tone, stone: Tone) =>
  picture(
    36,
    36,
    disc(18, 18, 17, '#3b2412') + disc(18, 18, 15, surface(ring)) + disc(18, 18, 10, '#3b2412') + disc(18, 18, 8.5, surface(stone)),
  );

/** Who has heard of the player waits on the next rock. */
const crowd = (...ids: number[]) =>
  picture(
    250,
    130,
    ids.map((id, at) => grounded(40 + at * 57, 116, 20) + moved(40 + at * 57, 116, person(id, 0.62), [at < 2 ? 1 : -1, 1])).join(''),
  );

export default {
  img_xuanzhong: halo('#ffe59e', 180),
  img_klq: seal('可领取', 'orange'),
  tx_ylq: seal('已领取', 'red', 96),
  img_attr1: sign('hearts', 100, 'red'),
  img_attr2: sign('broadsword', 100, 'orange'),
  img_box: picture(116, 108, moved(58, 54, things.chest())),
  rock: picture(300, 210, floatingRock(150, 36, 140, rock)),
  steps: steps('#9a92c8', '#5c5490'),
  steps_lit: steps('#ffe6b0', '#b87c64', lamp(318, 246)),
  badge: picture(120, 120, moved(60, 60, badge)),
  feast: burst('purple', 670, 592),
  tube: picture(12, 24, rect(0, 0, 12, 24, 0, '#4e3428') + rect(2, 0, 8, 24, 0, '#a08c7c')),
  tube_full: picture(12, 24, rect(0, 0, 12, 24, 0, '#4e3428') + rect(2, 0, 8, 24, 0, '#ffc048') + rect(3, 0, 2, 24, 0, '#ffe8a8')),
  bead: bead('gold', 'red'),
  bead_off: bead('grey', 'grey'),
  rays: picture(240, 240, shine(120, 120, 110, '#ffe0a0', '90') + rays(120, 120, 116, '#fff0c0', 14, 0.5)),
  crowd0: crowd(1036, 1043, 1027, 1035),
  crowd1: crowd(1033, 1041, 1024, 1009),
} satisfies Recipes;
