/** What lies far behind: one tone each, no ink. Places are 750 wide. */

import { chance } from '../land';
import { across, down } from '../paint';
import { disc, line, moved, oval, rect, shape } from '../picture';
import { WIDE } from './light';
import { rounded, times, within } from './outline';

/** The ground of a place, from the top down. */
export const sky = (high: number, ...colors: string[]) => rect(0, 0, WIDE, high, 0, down(...colors));

/**
 * Ground that rises to a top at `x` and falls to both sides; a sharp top is a peak, a round one a
 * hill.
 */
export const hill = (x: number, top: number, half: number, foot: number, fill: string, isRound = false) => {
  const tall = foot - top;
  const bend = half * (isRound ? 0.42 : 0.3);
  return shape(
    `M${x - half},${foot} C${rounded(x - half * 0.6)},${rounded(top + tall * 0.3)} ${rounded(x - bend)},${rounded(top + (isRound ? 0 : tall * 0.28))} ${x},${top} C${rounded(x + bend)},${rounded(top + (isRound ? 0 : tall * 0.36))} ${rounded(x + half * 0.6)},${rounded(top + tall * 0.5)} ${x + half},${foot}Z`,
    fill,
  );
};

/** A thin cloud with a flat foot, 190 wide. */
export const wisp = (x: number, y: number, size = 1, fill = '#dfeef480') =>
  moved(x, y, shape('M-92,0 C-100,-11 -86,-17 -76,-17 C-58,-34 -22,-32 -2,-16 C24,-30 62,-26 94,0Z', fill), size);

/** A bank of round clouds from side to side, as seen from above them; its foot dissolves. */
export function cloudSea(y: number, fill: string, seed: number, size = 1): string {
  const next = chance(seed);
  const many = Math.ceil(11 / size);
  return (
    times(many, (at) =>
      disc(rounded(((at + next() * 0.6) / (many - 1)) * WIDE), rounded(y + next() * 16), rounded((44 + next() * 26) * size), fill),
    ) + rect(0, y + 10, WIDE, 170 * size, 0, down(`${fill} 42%`, `${fill}00`))
  );
}

/** A wall in bond; its seams are hardly seen. */
export const wall = (high: number, colors: readonly string[], seam: string) =>
  rect(0, 0, WIDE, high, 0, down(...colors)) +
  line(
    times(
      Math.ceil(high / 60),
      (row) => `M0,${row * 60} H${WIDE}${times(7, (at) => `M${at * 126 + (row % 2) * 63 - 20},${row * 60} v60`)}`,
    ),
    seam,
    3,
    'opacity=".35"',
  );

/** Swung roofs of a town, with windows alight: `many` of them stand on `foot`. */
export function roofs(foot: number, tall: number, fill: string, seed: number, many = 7, light = '#ffd48a'): string {
  const next = chance(seed);
  return times(many, (at) => {
    const x = rounded(((at + 0.2 + next() * 0.6) / many) * WIDE);
    const half = rounded(46 + next() * 34);
    const high = rounded(tall * (0.5 + next() * 0.5));
    const floor = (y: number, half: number) =>
      rect(x - half * 0.72, y, half * 1.44, foot - y, 0, fill) +
      shape(
        `M${x - half},${y + 4} Q${x - half * 0.6},${y} ${x - half * 0.42},${y - half * 0.4} H${x + half * 0.42} Q${x + half * 0.6},${y} ${x + half},${y + 4} Q${x},${y + 12} ${x - half},${y + 4}Z`,
        fill,
      );
    const windows = times(3, (window) =>
      next() < 0.6 ? rect(x - half * 0.45 + window * half * 0.36, foot - high + 22, half * 0.16, 13, 1, light) : '',
    );
    return floor(foot - high, half) + floor(foot - high - half * 0.52, half * 0.62) + windows;
  });
}

/** A row of trees on the horizon. */
export function forest(foot: number, tall: number, fill: string, seed: number, many = 22): string {
  const next = chance(seed);
  return times(many, (at) => {
    const x = rounded(((at + next()) / many) * WIDE);
    const high = tall * (0.55 + next() * 0.45);
    return oval(x, rounded(foot - high * 0.5), rounded(high * 0.34), rounded(high * 0.55), fill);
  });
}

/** Bare trunks that lose themselves in the mist above. */
export function trunks(foot: number, fill: string, seed: number, many = 12, wide = 22): string {
  const next = chance(seed);
  return times(many, (at) => {
    const x = rounded(((at + next() * 0.8) / many) * WIDE);
    const half = rounded(wide * (0.3 + next() * 0.3));
    return shape(
      `M${x - half * 1.7},${foot} Q${x - half},${foot - 60} ${x - half},0 H${x + half} Q${x + half},${foot - 60} ${x + half * 1.9},${foot}Z`,
      fill,
    );
  });
}

const spines = ['#8a3c3c', '#2f6a6c', '#b88a48', '#4c4a7c', '#6a4a3c', '#d8c09a', '#3f6a4c'];

/** A shelf of books, as wide as `wide`, its foot at the point 0, 0 and its right edge there. */
export function bookshelf(wide = 270, rows = 6, seed = 21): string {
  const next = chance(seed);
  const row = (i: number) => {
    let books = '';
    for (let x = -wide + 14; x < -30; ) {
      const [thick, tall] = [11 + next() * 13, 52 + next() * 22];
      if (next() > 0.12)
        books +=
          rect(rounded(x), rounded(-i * 92 - 12 - tall), rounded(thick), rounded(tall), 2, spines[Math.floor(next() * 7)]!) +
          rect(rounded(x), rounded(-i * 92 - 2 - tall), rounded(thick), 4, 0, '#f0c8788c');
      x += thick + 1.5;
    }
    return (
      rect(-wide + 8, -i * 92 - 88, wide - 16, 78, 0, '#20141f') +
      books +
      rect(-wide, -i * 92 - 12, wide + 4, 12, 2, across('#7a4c3c', '#c08a5a'))
    );
  };
  return (
    rect(-wide, -rows * 92 - 20, wide, rows * 92 + 20, 3, across('#3c2430', '#6a4038')) +
    times(rows, row) +
    rect(-12, -rows * 92 - 24, 16, rows * 92 + 24, 2, across('#8a5a44', '#d8a068 60%', '#7a4a38')) +
    rect(-wide - 4, -rows * 92 - 36, wide + 16, 18, 3, across('#7a4c3c', '#e0b070'))
  );
}

/** A window with a lattice: round, and one sees through it. */
export const roundWindow = (x: number, y: number, r: number, view: string, frame = '#5a3438') => {
  const step = r / 2;
  const bars = times(3, (at) => `M${x + (at - 1) * step},${y - r}v${r * 2}M${x - r},${y + (at - 1) * step}h${r * 2}`);
  const hole = `M${x - r},${y}a${r},${r} 0 1 0 ${r * 2},0a${r},${r} 0 1 0 ${-r * 2},0Z`;
  return (
    disc(x, y, r + 13, frame) +
    within(hole, view + line(bars, frame, 6) + disc(x, y, r * 0.42, 'none', `stroke="${frame}" stroke-width="6"`)) +
    disc(x, y, r + 5, 'none', 'stroke="#d8a068" stroke-width="5"')
  );
};

/** A wooden lattice from side to side, as in tea houses. */
export const lattice = (y: number, high: number, color: string, strength = 0.6) =>
  line(
    `M0,${y}h${WIDE}m0,${high}H0` +
      times(16, (at) => `M${at * 50},${y}v${high}`) +
      times(8, (at) => `M${at * 100 + 12},${y + high * 0.3}h76v${high * 0.4}h-76Z`),
    color,
    5,
    `opacity="${strength}"`,
  );

/**
 * A row of heads in the stands, each where `next` puts it; the row before it covers what lies
 * below.
 */
export const crowd = (next: () => number, y: number, tone: string, shift: number) =>
  times(26, (at) => disc(rounded(at * 31 - shift + next() * 8), y, 14, tone)) + rect(0, y + 6, WIDE, 60, 0, tone);
