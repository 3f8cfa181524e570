/** Frames and surfaces: windows, titles, rows, wells, tabs. All can be stretched. */

import { across, down, surface, type Tone, tones } from './paint';
import { faded, mirrored, type Picture, picture, rect, shape } from './picture';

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

/** The same drawing in all four corners. */
const corners = (width: number, height: number, inset: number, drawing: string) =>
  [
    [inset, inset, 1, 1],
    [width - inset, inset, -1, 1],
    [inset, height - inset, 1, -1],
    [width - inset, height - inset, -1, -1],
  ]
    .map(
      ([x, y, across, down]) =>
        `<g transform="translate(${x} ${y}) scale(${across} ${down})">${drawing}</g>`,
    )
    .join('');

const MEANDER = `<path d="M0,30 V0 H30 M7,37 V7 H37 M7,17 H17 V7" fill="none" stroke="#b08a52" stroke-width="1.8"/>`;

/** A window of warm paper with a meander in its corners. */
export function paper(width = 160, height = 200): Picture {
  return picture(
    width,
    height,
    framed(width, height, 22, even('paper', 28), 6, even('gold', 28)) +
      rect(
        9,
        9,
        width - 18,
        height - 18,
        13,
        'none',
        'stroke="#8a5a2a" stroke-opacity=".2" stroke-width="3"',
      ) +
      rect(
        16,
        16,
        width - 32,
        height - 32,
        10,
        'none',
        'stroke="#b08a52" stroke-opacity=".45" stroke-width="1.5"',
      ) +
      corners(width, height, 16, MEANDER),
    { grid: '56,56,56,56' },
  );
}

/** A smaller sheet without ornament, for tips and parts of a window. */
export function sheet(width = 100, height = 100): Picture {
  return picture(width, height, framed(width, height, 14, even('paper', 24), 4, even('gold', 24)), {
    grid: '24,24,24,24',
  });
}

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
    rect(0, 0, width, height, 0, down('#343a66', '#232540 45%', '#15131a')) +
      rect(0, edge, width, 6, 0, DARK) +
      rect(0, edge + 1.5, width, 3, 0, surface('gold')) +
      rect(0, isBelow ? 7 : height - 8, width, 1, 0, '#ffffff', 'opacity=".12"'),
    { grid: '12,4,12,4' },
  );
}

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

/** A band of ink with two fine lines of gold, all fading at its ends, behind a message over the screen. */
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

/** Corners cut in towards the middle, as on a name plate. */
const plate = (x: number, y: number, width: number, height: number, cut: number) =>
  `M${x + cut},${y} H${x + width - cut} A${cut},${cut} 0 0 0 ${x + width},${y + cut} V${y + height - cut} A${cut},${cut} 0 0 0 ${x + width - cut},${y + height} H${x + cut} A${cut},${cut} 0 0 0 ${x},${y + height - cut} V${y + cut} A${cut},${cut} 0 0 0 ${x + cut},${y}Z`;

/** The plate that carries a window's name. */
export function title(width = 360, height = 68): Picture {
  const mid = height / 2;
  const side =
    shape(`M30,${mid} l9,-9 l9,9 l-9,9Z`, surface('gold'), `stroke="${DARK}"`) +
    shape(`M35,${mid} l4,-4 l4,4 l-4,4Z`, '#b93434') +
    rect(54, mid - 1, 38, 2, 0, across('#e5b04f', '#e5b04f00'));
  return picture(
    width,
    height,
    shape(plate(0, 0, width, height, 13), DARK) +
      shape(plate(1.5, 1.5, width - 3, height - 3, 13), surface('gold')) +
      shape(plate(6, 6, width - 12, height - 12, 13), DARK) +
      shape(
        plate(7.5, 7.5, width - 15, height - 15, 13),
        down('#41487a', '#2c3050 45%', '#15131a'),
      ) +
      shape(
        plate(11, 11, width - 22, height - 22, 12),
        'none',
        'stroke="#e5b04f" stroke-opacity=".4"',
      ) +
      mirrored(width / 2, side),
    { grid: '20,100,20,100' },
  );
}

/** A row of a list: pale paper with a fine edge. */
export function row(width = 120, height = 80, tone: Tone = 'paper'): Picture {
  const [light, middle, deep] = tones[tone];
  return picture(
    width,
    height,
    rect(0, 1, width, height - 1, 12, '#6b4a2c', 'opacity=".35"') +
      rect(0, 0, width, height - 2, 12, '#a98250') +
      rect(1.5, 1.5, width - 3, height - 5, 10.5, down(light, middle)) +
      rect(2.5, 2.5, width - 5, height - 7, 9.5, 'none', `stroke="#ffffff" stroke-opacity=".7"`) +
      rect(2, height - 8, width - 4, 3, 1.5, deep, 'opacity=".35"'),
    { grid: '20,20,20,20' },
  );
}

/** A hollow in the paper that holds lists, pictures or numbers. */
export function well(width = 80, height = 80, fill = '#c9b189'): Picture {
  return picture(
    width,
    height,
    rect(0, 0, width, height, 12, '#fff7e2', 'opacity=".8"') +
      rect(0, 0, width, height - 1.5, 12, '#8a6a40') +
      rect(1.5, 2, width - 3, height - 4.5, 10.5, fill) +
      rect(
        2.5,
        3,
        width - 5,
        height - 6.5,
        9.5,
        'none',
        'stroke="#5c3b1a" stroke-opacity=".2" stroke-width="2"',
      ),
    { grid: '20,20,20,20' },
  );
}

/** Part of a tab bar; the chosen one is gold, the others are ink. */
export function tab(isChosen: boolean, width = 132, height = 58): Picture {
  const outline = (inset: number) =>
    `M${inset},${height} V14 Q${inset},${inset} 14,${inset} H${width - 14} Q${width - inset},${inset} ${width - inset},14 V${height}Z`;
  return picture(
    width,
    height,
    shape(outline(0), DARK) +
      shape(outline(1.5), isChosen ? surface('gold') : down('#8d7a5a', '#4b3f38')) +
      shape(
        outline(4.5),
        isChosen
          ? down('#fff8e2', '#ffe6b0 45%', '#e8b85a')
          : down('#4a4f7c', '#2c3050 50%', '#1d1c2c'),
      ) +
      (isChosen ? '' : rect(0, height - 3, width, 3, 0, '#15131a', 'opacity=".35"')),
    { grid: '18,20,10,20' },
  );
}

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

/** A ribbon with folded ends, behind a headline. */
export function ribbon(tone: Tone = 'red', width = 340, height = 64): Picture {
  const [light, middle, deep] = tones[tone];
  const body = height - 10;
  const end = `M8,12 H56 V${height} H8 L24,${(height + 12) / 2}Z`;
  return picture(
    width,
    height,
    mirrored(
      width / 2,
      shape(end, down(middle, deep), `stroke="${DARK}" stroke-width="2" stroke-linejoin="round"`) +
        shape(`M34,${body} L56,${height} V${body}Z`, '#2a0d12'),
    ) +
      rect(
        34,
        1,
        width - 68,
        body,
        5,
        down(light, `${middle} 40%`, deep),
        `stroke="${DARK}" stroke-width="2"`,
      ) +
      rect(34, 6, width - 68, 1.6, 0, '#ffe9b0', 'opacity=".85"') +
      rect(34, body - 6, width - 68, 1.6, 0, '#ffe9b0', 'opacity=".85"'),
    { grid: '0,80,0,80' },
  );
}

/** What somebody says: its tail points down, a little left of the middle. */
export function bubble(width = 160, height = 96): Picture {
  const body = height - 16;
  const path = `M14,1.5 H${width - 14} Q${width - 1.5},1.5 ${width - 1.5},14 V${body - 14} Q${width - 1.5},${body} ${width - 14},${body} H62 L46,${height - 2} L42,${body} H14 Q1.5,${body} 1.5,${body - 14} V14 Q1.5,1.5 14,1.5Z`;
  return picture(
    width,
    height,
    shape(path, down('#fffaf0', '#f3e3c2'), `stroke="#7a5630" stroke-width="2.5"`),
    { grid: '20,20,36,70' },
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
