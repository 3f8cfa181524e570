/**
 * The plaque with a player's title: wood at first, then silk between golden ends, and with the rank
 * come wings and flames.
 */

import { words } from './lettering';
import { down } from './paint';
import { mirrored, moved, type Picture, picture, rect, shape } from './picture';

const LINE = '#2b1a26';
const GOLD = down('#ffe9b0', '#e5b04f 45%', '#9a6a24');

/** The silk by rank: upper and lower tone, and the edge of the writing. */
const silks = [
  ['#b98a5c', '#7c5230', '#4a2c18'],
  ['#4f86cc', '#27508e', '#16305c'],
  ['#9a68d8', '#5f379e', '#3a1f6a'],
  ['#f0a048', '#b05c18', '#6a3208'],
  ['#e2483a', '#9c1826', '#560c16'],
] as const;

const feather = (reach: number, rise: number) =>
  `M0,-4 Q${-reach * 0.5},${-rise * 0.8 - 5} ${-reach},${-rise} Q${-reach * 0.62},5 0,9Z`;
const wing = [
  [30, 24],
  [27, 13],
  [21, 4],
]
  .map(([reach, rise], at) =>
    moved(
      32,
      32 + at * 7,
      shape(
        feather(reach, rise),
        GOLD,
        `stroke="${LINE}" stroke-width="2" stroke-linejoin="round"`,
      ),
    ),
  )
  .join('');

const flame = (x: number, size: number) =>
  moved(
    x,
    17,
    shape(
      'M0,0 C-9,-3 -6,-12 0,-19 C0,-12 9,-8 5,-2 Q3,0 0,0Z',
      down('#ffe27a', '#f07a28'),
      `stroke="${LINE}" stroke-width="1.6"`,
    ),
    size,
  );

/** 210 x 66, with the writing in its middle. */
export function plaque(title: string, rank = 0): Picture {
  const [light, deep, edge] = silks[rank] ?? silks[4];
  const end =
    rect(22, 20, 14, 32, 6, LINE) +
    rect(24, 22, 10, 28, 4, GOLD) +
    (rank > 1 ? rect(27, 31, 4, 10, 2, '#c62b2b') : '');
  return picture(
    210,
    66,
    (rank > 3 ? flame(105, 0.95) + flame(88, 0.7) + flame(122, 0.7) : '') +
      (rank > 2 ? mirrored(105, wing) : '') +
      rect(28, 15, 154, 42, 8, LINE) +
      rect(30.5, 17.5, 149, 37, 6, rank ? GOLD : down('#d8b088', '#8a5a34')) +
      rect(34, 21, 142, 30, 4, down(light, deep)) +
      (rank ? mirrored(105, end) : '') +
      moved(105, 35.5, words(title, 31, { fill: down('#fffdf0', '#ffe9b0'), edge, width: 2 })),
  );
}
