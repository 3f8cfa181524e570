/** Frames and surfaces: windows, titles, rows, wells, tabs. All can be stretched. */

import { across, down, surface, type Tone, tones } from './paint';
import { faded, line, mirrored, type Picture, picture, rect, shape } from './picture';

/** A surface that changes only between its margins, so that it stays even when it is stretched. */
const even = (tone: Tone, margin: number) =>
  down(
    `${tones[tone][0]} ${margin}%`,
    `${tones[tone][1]} 50%`,
    `${tones[tone][2]} ${100 - margin}%`,
  );

const DARK = '#3b2412';

/** A gold band around a surface, lit from above, with a dark line on both sides. */
export function framed(
  width: number,
  height: number,
  round: number,
  fill: string,
  band = 5,
  edge = surface('gold'),
): string {
  return (
    rect(0, 0, width, height, round, DARK) +
    rect(1.5, 1.5, width - 3, height - 3, round - 1.5, edge) +
    rect(
      2.25,
      2.25,
      width - 4.5,
      height - 4.5,
      round - 2,
      'none',
      `stroke="${down('#fffdf0', '#fff3cf00 55%')}" stroke-width="1.5"`,
    ) +
    rect(band, band, width - 2 * band, height - 2 * band, Math.max(1, round - band), DARK) +
    rect(
      band + 1.5,
      band + 1.5,
      width - 2 * band - 3,
      height - 2 * band - 3,
      Math.max(0, round - band - 1.5),
      fill,
    )
  );
}

const LINE = '#2b1a26';
const EDGE = ['#ffe9b0', '#d9a14a', '#8a5220'] as const;
const CREAM = ['#fffaf0', '#f6ead1', '#ead8b4'] as const;

/**
 * Cream paper in a band of gold that is darker below; only what lies between the margins is
 * stretched.
 */
function leaf(width: number, height: number, round: number, band: number, still = round): string {
  const between = (colors: readonly string[]) => {
    const margin = Math.round((still / height) * 100);
    return down(`${colors[0]} ${margin}%`, `${colors[1]} 50%`, `${colors[2]} ${100 - margin}%`);
  };
  const layer = (inset: number, fill: string) =>
    rect(inset, inset, width - 2 * inset, height - 2 * inset, Math.max(2, round - inset), fill);
  return (
    layer(0, LINE) +
    layer(1.5, between(EDGE)) +
    layer(band, '#7a4c22') +
    layer(band + 1.25, '#fffdf4') +
    layer(band + 3.5, between(CREAM))
  );
}

/** How far the ornaments reach into a window from its corners. */
const CORNER = 92;

/** The sheet of a window: a key pattern in its upper corners, clouds in the lower ones. */
export function paper(width = 2 * CORNER + 40, height = 2 * CORNER + 40): Picture {
  const gold = (path: string, strength: number, wide = 2.4) =>
    line(path, '#c8923c', wide, `opacity="${strength}"`);
  const key = gold('M17,80 V17 H80 M17,44 H44 V17 M27,34 V27 H34 V34 Z', 0.42);
  const clouds =
    gold(
      `M16,${height - 62} C34,${height - 74} 52,${height - 58} 44,${height - 46} C38,${height - 38} 26,${height - 44} 31,${height - 52}`,
      0.34,
    ) +
    gold(
      `M44,${height - 46} C66,${height - 60} 84,${height - 42} 74,${height - 29} C67,${height - 20} 54,${height - 27} 59,${height - 36}`,
      0.34,
    ) +
    gold(`M16,${height - 30} C28,${height - 36} 40,${height - 30} 46,${height - 17}`, 0.28);
  return picture(
    width,
    height,
    leaf(width, height, 20, 6, CORNER) + mirrored(width / 2, key + clouds),
    {
      grid: [CORNER, CORNER, CORNER, CORNER].join(','),
    },
  );
}

/** A smaller sheet, for tips and parts of a window. */
export const sheet = (width = 100, height = 100): Picture =>
  picture(width, height, leaf(width, height, 16, 4.5), { grid: '24,24,24,24' });

/** Dark ink in a gold frame: tips, bars, what lies on pictures. */
export function dark(width = 100, height = 100, opacity = 0.96): Picture {
  return picture(
    width,
    height,
    faded(
      opacity,
      framed(
        width,
        height,
        14,
        down('#383d66 24%', '#282a46 50%', '#1b1a29 76%'),
        3.5,
        even('gold', 24),
      ),
    ) + rect(8, 8, width - 16, height - 16, 7, 'none', 'stroke="#ffe9b0" stroke-opacity=".14"'),
    { grid: '24,24,24,24' },
  );
}

/** A bar of ink across the screen, with a gold edge towards the middle. */
export function band(isBelow: boolean, width = 60, height = 120): Picture {
  const edge = isBelow ? 0 : height - 6;
  return picture(
    width,
    height,
    rect(0, 0, width, height, 0, down('#3a2f5c', '#15101f')) +
      rect(0, edge, width, 6, 0, LINE) +
      rect(0, edge + 1.5, width, 3, 0, down('#f6cf86', '#b07a34')) +
      rect(0, isBelow ? 7 : height - 8, width, 1, 0, '#ffffff', 'opacity=".1"'),
    { grid: '12,4,12,4' },
  );
}

/** The gold edge between a picture and the paper below it. */
export const edge = (width = 40): Picture =>
  picture(
    width,
    18,
    rect(0, 0, width, 5, 0, LINE) +
      rect(0, 1, width, 3, 0, down('#f6cf86', '#b07a34')) +
      rect(0, 5, width, 13, 0, down('#6b4a2c59', '#6b4a2c00')),
    { grid: '0,4,0,4' },
  );

/** A capsule of ink for an amount on ink, and with a gold line for one on a picture. */
export const capsule = (isGold = false, width = 100, height = 46): Picture =>
  picture(
    width,
    height,
    rect(0, 0, width, height, height / 2, isGold ? '#c08a3c' : '#4b3d6c') +
      rect(
        1.5,
        1.5,
        width - 3,
        height - 3,
        height / 2 - 1.5,
        isGold ? '#1f1526' : '#100b1a',
        isGold ? 'fill-opacity=".92"' : '',
      ),
    { grid: `0,${height / 2},0,${height / 2}` },
  );

/** The dark capsule behind an amount of money. */
export const pill = (width = 132, height = 38): Picture =>
  picture(
    width,
    height,
    rect(0, 0, width, height, height / 2, '#e5b04f', 'opacity=".55"') +
      rect(1.5, 1.5, width - 3, height - 3, height / 2 - 1.5, down('#0f0d14', '#2a2840')),
    { grid: `0,${height / 2},0,${height / 2}` },
  );

/** A soft dark patch that makes text readable on any picture. */
export function shade(width = 80, height = 60, opacity = 0.62): Picture {
  return picture(width, height, rect(0, 0, width, height, 10, ink(opacity)), {
    grid: '12,12,12,12',
  });
}
const ink = (opacity: number) => `#15131a" fill-opacity="${opacity}`;

/**
 * A band of ink with two fine lines of gold, all fading at its ends, behind a message over the
 * screen.
 */
export function toast(width = 340, height = 60): Picture {
  const line = across('#e5b04f00', '#ffe9b0 35%', '#ffe9b0 65%', '#e5b04f00');
  return picture(
    width,
    height,
    rect(
      0,
      0,
      width,
      height,
      0,
      across('#15131a00', '#15131ae0 30%', '#15131ae0 70%', '#15131a00'),
    ) +
      rect(0, 0, width, 2, 0, line) +
      rect(0, height - 2, width, 2, 0, line),
    { grid: '8,150,8,150' },
  );
}

/** The ground of a row by what it tells; `light` shines beyond its edges. */
const rows = {
  paper: { edge: '#d8b987', fill: ['#fffdf6', '#f8eed8'] },
  light: { edge: '#f0ae3e', fill: ['#fff6cf', '#ffe7a6'] },
  pale: { edge: '#d9c49c', fill: ['#f3e8cf', '#eadbb9'] },
  ink: { edge: '#2b1a26', fill: ['#4a3c78', '#1f1733'] },
} as const;

/** Room around a row that shines. */
export const SHINE = 10;

/** A row of a list. */
export function row(width = 120, height = 80, kind: keyof typeof rows | Tone = 'paper'): Picture {
  const [light, middle, deep] = tones[kind as Tone] ?? [];
  const { edge, fill } = rows[kind as keyof typeof rows] ?? { edge: deep, fill: [light, middle] };
  const round = 15;
  const isInk = kind === 'ink';
  const body =
    rect(0, 2, width, height - 2, round, '#6b4a2c', 'opacity=".28"') +
    rect(0, 0, width, height - 2, round, edge) +
    (isInk ? rect(1.5, 1.5, width - 3, height - 5, round - 1.5, down('#ffe9b0', '#b07a34')) : '') +
    (isInk ? rect(4, 4, width - 8, height - 10, round - 4, edge) : '') +
    rect(
      isInk ? 5 : 2,
      isInk ? 5 : 2,
      width - (isInk ? 10 : 4),
      height - (isInk ? 12 : 6),
      round - (isInk ? 5 : 2),
      down(`${fill[0]} 20%`, `${fill[1]} 80%`),
    );
  if (kind !== 'light') return picture(width, height, body, { grid: '20,20,20,20' });
  const halo = Array.from({ length: SHINE }, (_, i) =>
    rect(
      i,
      i,
      width + 2 * (SHINE - i),
      height - 2 + 2 * (SHINE - i),
      round + SHINE - i,
      '#ffc042',
      `opacity="${(0.012 + i * 0.006).toFixed(3)}"`,
    ),
  );
  halo.push(`<g transform="translate(${SHINE} ${SHINE})">${body}</g>`);
  return picture(width + 2 * SHINE, height + 2 * SHINE, halo.join(''), { grid: '32,32,32,32' });
}

/** The left end of the row of one of the best three, in his metal. */
export function honour(place: 1 | 2 | 3, width = 300, height = 84): Picture {
  const color = ['#f3bb52', '#b9c3dc', '#d59262'][place - 1]!;
  const shape = `M14,0 H${width} V${height} H14 Q0,${height} 0,${height - 14} V14 Q0,0 14,0Z`;
  return picture(
    width,
    height,
    `<path d="${shape}" fill="${across(color, `${color}a0 40%`, `${color}00`)}"/>`,
    { grid: '18,0,18,0' },
  );
}

/** A hollow in the paper that holds lists, pictures or numbers. */
export function well(width = 80, height = 80, fill = '#ecdab4'): Picture {
  return picture(
    width,
    height,
    rect(0, 0, width, height, 14, '#fffaf0', 'opacity=".8"') +
      rect(0, 0, width, height - 1.5, 14, '#c79f66') +
      rect(1.5, 1.5, width - 3, height - 4.5, 12.5, fill) +
      rect(
        2.5,
        2.5,
        width - 5,
        height - 6.5,
        11.5,
        'none',
        'stroke="#7a5630" stroke-opacity=".14" stroke-width="2"',
      ),
    { grid: '20,20,20,20' },
  );
}

const LACQUER = ['#4d4290', '#2b2256'] as const;

/** A tab on the edge of the paper: the chosen one is paper too, the others are violet lacquer. */
export function tab(isChosen: boolean, width = 132, height = 58): Picture {
  const outline = (inset: number, round = 13) =>
    `M${inset},${height} V${round} Q${inset},${inset} ${round},${inset} H${width - round} Q${width - inset},${inset} ${width - inset},${round} V${height}Z`;
  return picture(
    width,
    height,
    shape(outline(0), LINE) +
      shape(outline(1.5), isChosen ? down('#fffdf4', '#fffaf0') : down('#d9a14a', '#8a5220')) +
      (isChosen
        ? shape(outline(4), down('#fffaf0', '#fdf6e8'))
        : shape(outline(4), down(...LACQUER))),
    { grid: '18,20,10,20' },
  );
}

/** The lacquer behind a few words of which one is chosen, and the paper behind that one. */
export const lacquer = (width = 80, height = 56): Picture =>
  picture(
    width,
    height,
    rect(0, 0, width, height, 15, LINE) +
      rect(1.5, 1.5, width - 3, height - 3, 13.5, down('#d9a14a', '#8a5220')) +
      rect(4, 4, width - 8, height - 8, 11, down(...LACQUER)),
    { grid: '20,20,20,20' },
  );
export const chosenWord = (width = 60, height = 48): Picture =>
  picture(width, height, rect(0, 0, width, height, 11, down('#fffdf6', '#f8ecd2')), {
    grid: '14,14,14,14',
  });

/** A fine line that fades at its ends, with a diamond in the middle. */
export function divider(width = 400, color = '#a07c48'): Picture {
  const middle = width / 2;
  return picture(
    width,
    12,
    rect(0, 5, middle - 12, 2, 1, across(`${color}00`, color)) +
      rect(middle + 12, 5, middle - 12, 2, 1, across(color, `${color}00`)) +
      shape(`M${middle},1 l5,5 l-5,5 l-5,-5Z`, color) +
      shape(
        `M${middle - 12},3.5 l2.5,2.5 l-2.5,2.5 l-2.5,-2.5Z M${middle + 12},3.5 l2.5,2.5 l-2.5,2.5 l-2.5,-2.5Z`,
        color,
      ),
  );
}

/** What a ribbon is made of: its band from above to below, and the ends behind it. */
const ribbons = {
  red: {
    band: ['#ee6a58', '#d0313a 45%', '#b3222f'],
    ends: ['#a52633', '#6f1522'],
    line: '#ffd98a',
  },
  paper: { band: ['#fffdf6', '#f8edd5'], ends: ['#c58a44', '#8a5624'], line: '#e0a94e' },
} as const;

/** How far the ends of a ribbon stand out at each side. */
const END = 36;

/** A band with two folded ends, for a title, a name or a might. */
export function ribbon(
  kind: keyof typeof ribbons | Tone = 'red',
  width = 256,
  height = 60,
): Picture {
  const { band, ends, line } = kind in ribbons ? ribbons[kind as 'red'] : dyed(kind as Tone);
  const body = height - 8;
  const end = `M2,14 H${END + 12} V${height - 1} H2 L16,${(height + 13) / 2}Z`;
  const outline = `stroke="${LINE}" stroke-width="2.5" stroke-linejoin="round"`;
  return picture(
    width,
    height,
    mirrored(
      width / 2,
      shape(end, down(...ends), outline) +
        shape(`M${END},${body} H${END + 12} V${height - 1}Z`, LINE),
    ) +
      rect(END, 1.5, width - 2 * END, body, 2, down(...band), outline) +
      rect(END + 7, 7, width - 2 * END - 14, 1.8, 0, line) +
      rect(END + 7, body - 6, width - 2 * END - 14, 1.8, 0, line),
    { grid: `0,${END + 18},0,${END + 18}` },
  );
}

function dyed(tone: Tone) {
  const [light, middle, deep] = tones[tone];
  return { band: [light, `${middle} 40%`, deep], ends: [middle, deep], line: '#ffe9b0' };
}

/** Where the tail of a bubble is. */
export type Tail = 'left' | 'right' | 'up' | 'down';

/**
 * What somebody says. The tail is as far from the middle of its side as the picture's grid leaves
 * it.
 */
export function bubble(tail: Tail = 'down', width = 120, height = 96): Picture {
  const reach = 26;
  const [x0, y0] = [tail === 'left' ? reach : 2, tail === 'up' ? reach : 2];
  const [x1, y1] = [width - (tail === 'right' ? reach : 2), height - (tail === 'down' ? reach : 4)];
  const r = 18;
  const tip = {
    left: `V${y0 + 50} L3,${y0 + 40} L${x0},${y0 + 26}`,
    up: `H${x0 + 26} L${x0 + 40},3 L${x0 + 50},${y0}`,
    right: `V${y0 + 26} L${width - 3},${y0 + 40} L${x1},${y0 + 50}`,
    down: `H${x0 + 50} L${x0 + 40},${height - 4} L${x0 + 26},${y1}`,
  };
  const at = (side: Tail) => (side === tail ? tip[side] : '');
  const path =
    `M${x0},${y0 + r} Q${x0},${y0} ${x0 + r},${y0} ${at('up')} H${x1 - r} Q${x1},${y0} ${x1},${y0 + r} ` +
    `${at('right')} V${y1 - r} Q${x1},${y1} ${x1 - r},${y1} ${at('down')} H${x0 + r} Q${x0},${y1} ${x0},${y1 - r} ${at('left')}Z`;
  const margin = { left: 22, right: 22, up: 22, down: 22, [tail]: reach + 4 };
  // The side with the tail keeps it whole and near its beginning.
  if (tail === 'left' || tail === 'right') margin.up = 56;
  else margin.left = 56;
  return picture(
    width,
    height,
    `<g transform="translate(0 2.5)" opacity=".25">${shape(path, LINE)}</g>` +
      shape(
        path,
        down('#fffdf4', '#faf0da'),
        `stroke="${LINE}" stroke-width="3" stroke-linejoin="round"`,
      ),
    { grid: `${margin.up},${margin.right},${margin.down},${margin.left}` },
  );
}

/** The head of a tip in the colour of a quality. */
export function crest(tone: Tone, width = 240, height = 150): Picture {
  const [light, middle, deep] = tones[tone];
  const clouds = `M-6,${height} a26,26 0 0 1 40,-24 a30,30 0 0 1 54,4 a20,20 0 0 1 26,20Z`;
  return picture(
    width,
    height,
    rect(0, 0, width, height, 14, down(light, `${middle} 35%`, deep)) +
      faded(
        0.14,
        shape(clouds, '#fff') +
          `<g transform="translate(${width} 0) scale(-1 1)">${shape(clouds, '#fff')}</g>`,
      ) +
      rect(
        1,
        1,
        width - 2,
        height - 2,
        13,
        'none',
        'stroke="#fff" stroke-opacity=".3" stroke-width="2"',
      ) +
      rect(0, height - 3, width, 3, 0, surface('gold')),
    { grid: '40,116,50,116' },
  );
}
