/**
 * Strokes that swell and taper, light, sparks and smoke: of these the effects of fights are drawn.
 */

import { chance } from '../../tools/art/land';
import { glow } from '../../tools/art/paint';

export type Point = readonly [x: number, y: number];

const fix = (value: number) => Math.round(value * 10) / 10;

/** A smooth line through the points, as many small steps. */
export function course(points: readonly Point[], steps = 10): Point[] {
  const at = (index: number) => points[Math.max(0, Math.min(points.length - 1, index))]!;
  return points.flatMap((from, index) => {
    if (index === points.length - 1) return [from];
    const [before, to, after] = [at(index - 1), at(index + 1), at(index + 2)];
    return Array.from({ length: steps }, (_, step): Point => {
      const t = step / steps;
      const bend = (axis: 0 | 1) =>
        0.5 *
        (2 * from[axis] +
          (to[axis] - before[axis]) * t +
          (2 * before[axis] - 5 * from[axis] + 4 * to[axis] - after[axis]) * t * t +
          (3 * from[axis] - before[axis] - 3 * to[axis] + after[axis]) * t ** 3);
      return [bend(0), bend(1)];
    });
  });
}

/** `heavy` says where the stroke is widest: 0 at its beginning, 1 at its end. */
export function stroke(points: readonly Point[], width: number, heavy = 0.5): string {
  const line = course(points);
  const last = line.length - 1;
  const swell = (part: number) =>
    (part < heavy ? Math.sin(((part / heavy) * Math.PI) / 2) : Math.cos((((part - heavy) / (1 - heavy || 1)) * Math.PI) / 2)) ** 0.8;
  const side = (way: 1 | -1) =>
    line.map(([x, y], index) => {
      const [ax, ay] = line[Math.max(0, index - 1)]!;
      const [bx, by] = line[Math.min(last, index + 1)]!;
      const long = Math.hypot(bx - ax, by - ay) || 1;
      const half = (width / 2) * Math.max(0, swell(index / last)) * way;
      return `${fix(x - ((by - ay) / long) * half)},${fix(y + ((bx - ax) / long) * half)}`;
    });
  return `M${[...side(1), ...side(-1).reverse()].join('L')}Z`;
}

export const paint = (path: string, fill: string, more = '') => `<path d="${path}" fill="${fill}" ${more}/>`;

/**
 * The same stroke in several colours, each thinner than the one below it: the last is the hot core.
 */
export const layered = (points: readonly Point[], width: number, fills: readonly string[], heavy = 0.5, more = '') =>
  fills.map((fill, at) => paint(stroke(points, width * (1 - at / fills.length) ** 1.15, heavy), fill, more)).join('');

export const times = <T>(count: number, make: (at: number) => T): T[] => Array.from({ length: count }, (_, at) => make(at));
export const put = (x: number, y: number, drawing: string, scale: number | string = 1, turn = 0) =>
  `<g transform="translate(${fix(x)} ${fix(y)}) rotate(${fix(turn)}) scale(${scale})">${drawing}</g>`;
export const polar = (degrees: number, reach: number): Point => [
  Math.cos((degrees * Math.PI) / 180) * reach,
  Math.sin((degrees * Math.PI) / 180) * reach,
];

/** A crown of leaves in three tones, lit from above and from the middle of the stage. */
export function crown(wide: number, tall: number, tones: readonly [string, string, string], seed: number, way = 1): string {
  const next = chance(seed);
  const lobes = times(26, (at) => {
    const angle = at * 2.4;
    const far = Math.sqrt((at + 0.5) / 26);
    return {
      x: Math.cos(angle) * far * wide * 0.4,
      y: Math.sin(angle) * far * tall * 0.36,
      r: Math.min(wide, tall) * (0.12 + next() * 0.08),
    };
  });
  const layer = (fill: string, part: number, dx: number, dy: number, only: (y: number, x: number) => boolean) =>
    lobes
      .filter(({ x, y }) => only(y / tall, x / wide))
      .map(
        ({ x, y, r }) =>
          `<circle cx="${(x + dx * r).toFixed(1)}" cy="${(y + dy * r).toFixed(1)}" r="${(r * part).toFixed(1)}" fill="${fill}"/>`,
      )
      .join('');
  return (
    layer(tones[0], 1.12, 0, 0.12, () => true) +
    layer(tones[1], 0.92, way * 0.12, -0.16, (y) => y < 0.2) +
    layer(tones[2], 0.62, way * 0.3, -0.4, (y, x) => y < 0.0 && x * way > -0.3)
  );
}

/** Light that is added to what lies below. */
export const shine = (x: number, y: number, rx: number, ry: number, color: string, light = 'cc') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${glow(`${color}${light}`, `${color}66 35%`, `${color}00`)}" style="mix-blend-mode:screen"/>`;

/** Drops of light that fly away from a point, long ones farther out. */
export function sparks(reach: number, count: number, fills: readonly string[], seed = 1, from = 0, to = 360): string {
  const next = chance(seed);
  return times(count, (at) => {
    const angle = from + ((at + next() * 0.8) / count) * (to - from);
    const far = reach * (0.45 + next() * 0.55);
    const long = reach * (0.08 + next() * 0.16);
    return layered([polar(angle, far - long), polar(angle, far)], 3 + next() * 4, fills, 0.75);
  }).join('');
}

/**
 * Where a heavy blow lands: a white core, long rays that fly on in the blow's direction, drops
 * behind them.
 */
export function impact(size: number, fills: readonly string[], seed = 3): string {
  const ray = (angle: number, reach: number, width: number) =>
    layered([polar(angle, size * 0.3), polar(angle, size * reach)], width, fills.slice(1), 0.2);
  return (
    shine(0, 0, size * 2.2, size * 2.2, fills[1]!, 'ff') +
    [
      [-64, 1.5, 13],
      [-34, 2.1, 15],
      [-8, 1.6, 12],
      [21, 2.2, 16],
      [52, 1.7, 13],
      [88, 1.2, 10],
      [136, 1, 9],
      [-98, 1.1, 10],
      [-146, 0.9, 8],
    ]
      .map(([angle, reach, width]) => ray(angle!, reach!, width!))
      .join('') +
    sparks(size * 2.6, 9, fills.slice(1), seed, -60, 70) +
    `<circle r="${size * 0.95}" fill="${glow('#ffffff', '#fffbe6 32%', '#ffd27aa0 60%', '#ff7a2a00')}"/>`
  );
}
