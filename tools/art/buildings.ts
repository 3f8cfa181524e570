/**
 * Houses of the city: halls with swung roofs, towers, gates and what stands beside them. Rooted at
 * the point 0, 0.
 */

import { type Glyph, glyph } from './glyph';
import { across, down, glow, rim, surface, type Tone, tones } from './paint';
import { disc, line, mirrored, moved, oval, type Picture, picture, rect, shape } from './picture';

const INK = '#2a2130';
const drawn = (width = 3) => `stroke="${INK}" stroke-width="${width}" stroke-linejoin="round"`;
const round = (value: number) => Math.round(value * 10) / 10;

/** A roof with its lower edge at `y`, swung up at the eaves. */
export function roof(width: number, height: number, y: number, tone: Tone, isTop = true): string {
  const half = width / 2;
  const ridge = half * 0.46;
  const swing = height * 0.34;
  const [light, middle, deep] = tones[tone];
  const top = y - height;
  const body = `M${-half},${y - swing} Q${-half * 0.7},${y} ${-half * 0.3},${y} H${half * 0.3} Q${half * 0.7},${y} ${half},${y - swing} Q${ridge * 1.35},${y - height * 0.42} ${ridge},${top} H${-ridge} Q${-ridge * 1.35},${y - height * 0.42} ${-half},${y - swing}Z`;
  const count = Math.max(5, Math.round(width / 17));
  const tiles = Array.from({ length: count - 1 }, (_, at) => {
    const share = ((at + 1) / count) * 2 - 1;
    return `M${round(share * ridge * 0.96)},${top + 3} Q${round(share * ridge * 1.2)},${round(y - height * 0.4)} ${round(share * half * 0.86)},${round(y - 4 - Math.abs(share) ** 3 * swing)}`;
  });
  const eave = `M${-half},${y - swing} Q${-half * 0.7},${y} ${-half * 0.3},${y} H${half * 0.3} Q${half * 0.7},${y} ${half},${y - swing}`;
  return (
    shape(body, down(middle, deep), drawn(3.5)) +
    line(tiles.join(''), INK, 1.8, 'opacity=".4"') +
    line(tiles.join(''), light, 1.2, 'opacity=".35" transform="translate(2.4 0)"') +
    line(eave, INK, 9) +
    line(eave, '#e5b04f', 4.5) +
    (isTop ? ridgeOf(ridge, top) : '')
  );
}

/** The golden ridge with its two horns. */
const ridgeOf = (half: number, y: number) =>
  rect(-half - 5, y - 5, half * 2 + 10, 9, 4, surface('gold'), drawn(2.5)) +
  mirrored(
    0,
    moved(half + 3, y - 2, shape('M-4,2 Q6,2 7,-12 Q15,0 4,7Z', surface('gold'), drawn(2.2))),
  );

/** One floor between pillars, with lit windows and perhaps a door. */
function floor(width: number, height: number, y: number, wall: Tone, isDoor: boolean): string {
  const left = -width / 2;
  const bays = Math.max(3, Math.round(width / 44) | 1);
  const bay = width / bays;
  const parts = Array.from({ length: bays }, (_, at) => {
    const x = left + at * bay;
    const isMiddle = at === (bays - 1) / 2;
    if (isMiddle && isDoor) {
      return (
        rect(
          x + 7,
          y - height + 8,
          bay - 14,
          height - 8,
          3,
          down('#ffe7a3', '#f0a848'),
          drawn(2.5),
        ) + line(`M${x + bay / 2},${y - height + 8} V${y}`, INK, 2.5)
      );
    }
    const [wide, tall] = [bay - 16, height * 0.46];
    const top = y - height * 0.78;
    return (
      rect(x + 8, top, wide, tall, 2, down('#fff0b8', '#f3b457'), drawn(2.2)) +
      line(`M${x + 8 + wide / 2},${top} v${tall} M${x + 8},${top + tall / 2} h${wide}`, INK, 1.6)
    );
  });
  const pillars = Array.from({ length: bays + 1 }, (_, at) =>
    rect(
      round(left + at * bay - 4),
      y - height,
      8,
      height,
      2,
      down('#d5493c', '#8e2430'),
      drawn(2.2),
    ),
  );
  return (
    rect(left, y - height, width, height, 0, down(tones[wall][1], tones[wall][0]), drawn()) +
    parts.join('') +
    pillars.join('')
  );
}

export interface Hall {
  width?: number;
  floors?: number;
  /** Height of a floor without its roof. */
  tall?: number;
  roof?: Tone;
  wall?: Tone;
  /** How much narrower each floor is than the one below. */
  taper?: number;
  /** A silhouette on the plate under the upper roof. */
  sign?: Glyph;
}

/** A hall of one or more floors on a stone platform. */
export function hall({
  width = 200,
  floors = 1,
  tall = 52,
  roof: tiles = 'jade',
  wall = 'paper',
  taper = 0.76,
  sign,
}: Hall): string {
  const parts: string[] = [];
  let y = -22;
  let wide = width;
  for (let i = 0; i < floors; i++) {
    const rise = Math.max(30, wide * 0.24);
    parts.push(
      floor(wide * 0.78, tall, y, wall, i === 0),
      roof(wide * 1.16, rise, y - tall + 6, tiles, i === floors - 1),
    );
    if (i === floors - 1 && sign)
      parts.push(moved(0, y - tall - rise * 0.36, plate(sign, Math.min(64, wide * 0.36))));
    y -= tall + rise - 10;
    wide *= taper;
  }
  return platform(width * 1.04) + parts.join('');
}

/** Stone under a building, with steps in the middle. */
export function platform(width: number, height = 24): string {
  const half = width / 2;
  return (
    shape(
      `M${-half + 8},${-height} H${half - 8} L${half},0 H${-half}Z`,
      down('#c9cbd8', '#7f829c'),
      drawn(),
    ) +
    line(`M${-half + 5},${-height / 2} H${half - 5}`, INK, 1.6, 'opacity=".4"') +
    shape(`M-22,${-height} H22 L30,3 H-30Z`, down('#eceef5', '#a6a9bf'), drawn(2.5)) +
    line(`M-25,${-height * 0.62} H25 M-27,${-height * 0.26} H27`, INK, 1.8, 'opacity=".6"')
  );
}

/** A round plate with a silhouette that tells what a house is for. */
export const plate = (sign: Glyph, size: number) =>
  disc(0, 0, size / 2 + 2, INK) +
  disc(0, 0, size / 2, surface('gold')) +
  disc(0, 0, size / 2 - 4, down('#41487a', '#1c1c30')) +
  glyph(sign, size * 0.66, down('#fffbe8', '#ffe59e'));

/** A paper lantern that hangs from the point 0, 0. */
export const lantern = (size = 20): string =>
  line(`M0,0 V${size * 0.4}`, INK, 2) +
  disc(0, size * 0.9, size * 1.3, glow('#ffb35a70', '#ffb35a00')) +
  `<ellipse cx="0" cy="${size * 0.9}" rx="${size * 0.55}" ry="${size * 0.5}" fill="${down('#ff8a5c', '#c22b2b')}" ${drawn(2)}/>` +
  line(
    `M${-size * 0.2},${size * 0.45} q${-size * 0.1},${size * 0.45} 0,${size * 0.9} M${size * 0.2},${size * 0.45} q${size * 0.1},${size * 0.45} 0,${size * 0.9}`,
    '#7a1620',
    1.4,
  ) +
  line(`M0,${size * 1.42} V${size * 1.9}`, '#e5b04f', 2.5);

/** A long flag on a pole, rooted at the point 0, 0. */
export const flag = (height: number, tone: Tone, sign?: Glyph): string =>
  line(`M0,0 V${-height}`, INK, 7) +
  line(`M0,0 V${-height}`, '#a5794f', 3.5) +
  shape(`M2,${-height + 6} h34 v${height * 0.52} l-17,-12 l-17,12Z`, surface(tone), drawn(2.5)) +
  (sign ? moved(19, -height * 0.72, glyph(sign, 26)) : '') +
  disc(0, -height, 5, surface('gold'), drawn(2));

/** Arms of light that turn around the point 0, 0. */
export const whirl = (reach: number) =>
  [0, 60, 120, 180, 240, 300]
    .map(
      (turn) =>
        `<g transform="scale(1 1.3) rotate(${turn})">${line(`M${reach * 0.1},0 C${reach * 0.3},${-reach * 0.5} ${reach * 0.7},${-reach * 0.5} ${reach},${-reach * 0.1}`, '#ffffff', reach * 0.09, 'opacity=".6"')}</g>`,
    )
    .join('');

/**
 * A gate of pillars and beams, with a whirl of light in it, which can be left out and drawn by
 * itself.
 */
export function gate(width: number, tone: Tone = 'blue', sign?: Glyph, whirls = true): string {
  const half = width / 2;
  const tall = width * 0.95;
  const [light, middle, deep] = tones[tone];
  const post = rect(
    half * 0.72 - 9,
    -tall,
    18,
    tall - 18,
    3,
    across('#8e2430', '#d5493c 40%', '#7a1c28'),
    drawn(),
  );
  return (
    platform(width * 1.1) +
    oval(
      0,
      -tall * 0.5,
      half * 0.62,
      tall * 0.4,
      glow(`${light}ff`, `${middle}e0 55%`, `${deep}a0 85%`, `${deep}00`),
    ) +
    (whirls ? moved(0, -tall * 0.5, whirl(half * 0.5)) : '') +
    mirrored(0, post) +
    rect(-half * 0.86, -tall * 0.86, width * 0.86, 14, 3, down('#d5493c', '#8e2430'), drawn()) +
    roof(width * 1.12, width * 0.2, -tall + 6, tone) +
    (sign ? moved(0, -tall * 0.86 + 6, plate(sign, width * 0.24)) : '')
  );
}

/** A round altar with a stone ring around a crystal. */
export function altar(width: number, tone: Tone = 'purple'): string {
  const half = width / 2;
  const [light, middle, deep] = tones[tone];
  const step = (share: number, y: number) =>
    oval(0, y + 9, half * share, half * share * 0.3, '#5d6080', drawn()) +
    oval(0, y, half * share, half * share * 0.3, down('#dfe1ec', '#a2a5bf'), drawn());
  const crystal = (x: number, y: number, size: number) =>
    moved(
      x,
      y,
      shape(
        `M0,${-size} L${size * 0.36},${-size * 0.62} L${size * 0.3},0 H${-size * 0.3} L${-size * 0.36},${-size * 0.62}Z`,
        down(light, middle, deep),
        drawn(),
      ) +
        shape(
          `M0,${-size} L${size * 0.06},${-size * 0.6} L0,0 H${-size * 0.3} L${-size * 0.36},${-size * 0.62}Z`,
          '#ffffff',
          'opacity=".35"',
        ),
    );
  return (
    step(1, -half * 0.3) +
    step(0.72, -half * 0.46) +
    disc(0, -half * 1.2, half * 0.9, glow(`${light}c0`, `${light}00`)) +
    disc(0, -half * 1.2, half * 0.66, 'none', `stroke="${INK}" stroke-width="${width * 0.085}"`) +
    disc(
      0,
      -half * 1.2,
      half * 0.66,
      'none',
      `stroke="${down('#ffe9b0', '#e5b04f', '#9a6a24')}" stroke-width="${width * 0.055}"`,
    ) +
    crystal(-half * 0.34, -half * 0.46, width * 0.22) +
    crystal(half * 0.34, -half * 0.46, width * 0.2) +
    crystal(0, -half * 0.42, width * 0.52)
  );
}

/** Smoke that rises from the point 0, 0. */
export const smoke = (size: number): string =>
  [0, 1, 2, 3]
    .map((i) =>
      disc(
        Math.sin(i * 1.9) * size * 0.16,
        -i * size * 0.24,
        size * (0.1 + i * 0.05),
        '#e9e4f2',
        `opacity="${0.7 - i * 0.16}"`,
      ),
    )
    .join('');

/** A brick chimney, rooted at the point 0, 0. */
export const chimney = (height: number): string =>
  moved(0, -height - 8, smoke(height * 1.1)) +
  rect(-11, -height, 22, height, 2, across('#a5543c', '#7a3428'), drawn()) +
  rect(-14, -height - 5, 28, 9, 2, '#8b8ea6', drawn(2.5));

/** Room around each house, by which it can shine when it is pressed. */
const ROOM = 12;

/**
 * A house for players to tap, as "name", and how it shines as "name_light", both of one size. It
 * should be no higher than what is drawn: the air above the roof would be tapped in place of what
 * stands behind.
 */
export function house(
  name: string,
  width: number,
  height: number,
  drawing: string,
): Record<string, Picture> {
  const placed = moved(width / 2, height - ROOM, drawing);
  return {
    [name]: picture(width, height, placed),
    [`${name}_light`]: picture(width, height, `<g filter="${rim()}">${placed}</g>`),
  };
}
