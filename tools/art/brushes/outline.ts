/** Outlines: paths that the brushes fill, and what is cut out by them. */

import { moved, shape } from '../picture';

export type Point = readonly [x: number, y: number];

export const rounded = (value: number) => Math.round(value * 10) / 10;

export const times = (many: number, draw: (at: number) => string) => Array.from({ length: many }, (_, at) => draw(at)).join('');

/** Points are written as text: "36,-236 74,-206". */
const read = (text: string) => text.split(' ').map((point) => point.split(',').map(Number) as [number, number]);

/** A soft line that goes on from the first of the points. */
export const curve = (points: readonly Point[]) =>
  points
    .slice(1)
    .map(([x, y], i) => {
      const [a, b, d] = [points[Math.max(0, i - 1)]!, points[i]!, points[Math.min(points.length - 1, i + 2)]!];
      return `C${rounded(b[0] + (x - a[0]) / 6)},${rounded(b[1] + (y - a[1]) / 6)} ${rounded(x - (d[0] - b[0]) / 6)},${rounded(y - (d[1] - b[1]) / 6)} ${rounded(x)},${rounded(y)}`;
    })
    .join('');

/**
 * Arm, lock, ribbon, tail, flame: a line that has a width at each of its points:
 * `along('0,0 20,-30 10,-60', '12 9 1')`. An open one has no end at its first point, where it grows
 * out of something.
 */
export function along(line: string, widths: string, isOpen = false): string {
  const [points, wide] = [read(line), widths.split(' ').map(Number)];
  const side = (way: number) =>
    points.map(([x, y], i): Point => {
      const [a, b] = [points[Math.max(0, i - 1)]!, points[Math.min(points.length - 1, i + 1)]!];
      const half = (way * wide[i]!) / 2 / (Math.hypot(b[0] - a[0], b[1] - a[1]) || 1);
      return [rounded(x - (b[1] - a[1]) * half), rounded(y + (b[0] - a[0]) * half)];
    });
  const [left, right] = [side(1), side(-1).reverse()];
  const end = (size: number, to: Point) => (size > 2.5 ? `A${size / 2},${size / 2} 0 0 0 ${to}` : `L${to}`);
  return `M${left[0]}${curve(left)}${end(wide.at(-1)!, right[0]!)}${curve(right)}${isOpen ? '' : `${end(wide[0]!, left[0]!)}Z`}`;
}

/**
 * A closed outline from its right half: from the top's middle to the bottom's middle, in M, L, C
 * and Q.
 */
export function even(half: string): string {
  const parts = [...half.matchAll(/([MLCQ])([^MLCQ]*)/g)].flatMap(([, letter, rest]) => {
    const numbers = rest.match(/-?(\d+\.?\d*|\.\d+)/g)!.map(Number);
    const size = { M: 2, L: 2, Q: 4, C: 6 }[letter]!;
    return Array.from({ length: numbers.length / size }, (_, i) => ({ letter, numbers: numbers.slice(i * size, i * size + size) }));
  });
  const back = parts.slice(1).map(({ letter, numbers }, i) => {
    const from = parts[i]!.numbers.slice(-2);
    const passed = numbers.slice(0, -2);
    const turned = Array.from({ length: passed.length / 2 }, (_, k) => [-passed.at(-2 - k * 2)!, passed.at(-1 - k * 2)!]);
    return `${letter}${[...turned.flat(), -from[0]!, from[1]!].join(' ')}`;
  });
  return `${half}${back.reverse().join('')}Z`;
}

export const roundPath = (x: number, y: number, across: number, down = across) =>
  `M${x - across},${y} a${across},${down} 0 1 0 ${across * 2},0 a${across},${down} 0 1 0 ${-across * 2},0Z`;

export const boxPath = (x: number, y: number, w: number, h: number, r = 0) =>
  r
    ? `M${x + r},${y}H${x + w - r}Q${x + w},${y} ${x + w},${y + r}V${y + h - r}Q${x + w},${y + h} ${x + w - r},${y + h}H${x + r}Q${x},${y + h} ${x},${y + h - r}V${y + r}Q${x},${y} ${x + r},${y}Z`
    : `M${x},${y}h${w}v${h}h${-w}Z`;

export const polygon = (points: readonly Point[]) => `M${points.map((point) => point.join(',')).join('L')}Z`;

/** Corners on an oval, the first at the top. */
export const corners = (many: number, across: number, down = across, turn = 0): Point[] =>
  Array.from({ length: many }, (_, i) => {
    const angle = ((i / many) * 360 + turn - 90) * (Math.PI / 180);
    return [rounded(Math.cos(angle) * across), rounded(Math.sin(angle) * down)] as const;
  });

/** How many numbers belong to a letter of a path. */
const sizes: Record<string, number> = { M: 2, L: 2, T: 2, H: 1, V: 1, C: 6, S: 4, Q: 4, A: 7 };

/** A piece of a path: where it begins, the points that bend it, and its end. */
export interface Segment {
  /**
   * M moves there without a line, A is an arc; all others are curves through their points, or
   * straight.
   */
  letter: string;
  from: Point;
  points: Point[];
  /** Radii of an arc, whether it takes the longer way, and whether it runs clockwise. */
  arc?: readonly [rx: number, ry: number, isLong: boolean, isClockwise: boolean];
}

/** The pieces of a path one after the other, all in places of the drawing itself. */
export function* segmentsOf(path: string): Generator<Segment> {
  let from: Point = [0, 0];
  let start = from;
  for (const [, sign, rest] of path.matchAll(/([a-zA-Z])([^a-zA-Z]*)/g)) {
    const letter = sign!.toUpperCase();
    if (letter === 'Z') {
      yield { letter, from, points: [start] };
      from = start;
      continue;
    }
    const numbers = [...rest!.matchAll(/-?(?:\d+\.?\d*|\.\d+)/g)].map(Number);
    const size = sizes[letter] ?? 1;
    for (let i = 0; i + size <= numbers.length; i += size) {
      const step = numbers.slice(i, i + size);
      const [fromX, fromY] = sign === letter ? [0, 0] : from;
      const points: Point[] = [];
      if (letter === 'H') points.push([fromX + step[0]!, from[1]]);
      else if (letter === 'V') points.push([from[0], fromY + step[0]!]);
      else for (let k = letter === 'A' ? 5 : 0; k < size; k += 2) points.push([fromX + step[k]!, fromY + step[k + 1]!]);
      const arc = letter === 'A' ? ([step[0]!, step[1]!, !!step[3], !!step[4]] as const) : undefined;
      yield { letter: i && letter === 'M' ? 'L' : letter, from, points, arc };
      from = points.at(-1)!;
      if (letter === 'M' && !i) start = from;
    }
  }
}

/** The rectangle around a path, with the points that only bend it. */
export function boundsOfPath(path: string): [left: number, top: number, right: number, bottom: number] {
  const xs: number[] = [];
  const ys: number[] = [];
  for (const { from, points, arc } of segmentsOf(path)) {
    const [to] = points.at(-1)!;
    if (arc) {
      const radius = Math.max(arc[0], arc[1]);
      // An arc that doesn't lead from left to right bulges to the sides: round ends of arms and
      // tails do.
      const aside = Math.round(Math.sqrt(Math.max(0, radius ** 2 - ((to - from[0]) / 2) ** 2)));
      xs.push(from[0] - aside, to + aside, from[0] + aside, to - aside);
      ys.push(from[1] - radius, from[1] + radius);
    }
    for (const [x, y] of points) {
      xs.push(x);
      ys.push(y);
    }
  }
  return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
}

/**
 * A name that follows from what it names, so that a picture's text stays the same whatever was
 * drawn before it.
 */
export function nameOf(text: string): string {
  let hash = 7;
  for (let at = 0; at < text.length; at++) hash = (Math.imul(hash, 31) + text.charCodeAt(at)) | 0;
  return `k${(hash >>> 0).toString(36)}-${text.length.toString(36)}`;
}

/** What of a drawing lies inside other shapes. */
export function insideOf(shapes: string, drawing: string): string {
  const name = nameOf(shapes);
  return `<clipPath id="${name}">${shapes}</clipPath><g clip-path="url(#${name})">${drawing}</g>`;
}

/** What of a drawing lies inside a path. */
export const within = (path: string, drawing: string) => insideOf(shape(path, '#000'), drawing);

/** Out of focus: what is nearer than the stage, mist and soft shadows. */
export const blurred = (pixels: number, drawing: string) =>
  `<filter id="blur-${pixels}" x="-40%" y="-40%" width="180%" height="180%"><feGaussianBlur stdDeviation="${pixels}"/></filter><g filter="url(#blur-${pixels})">${drawing}</g>`;

/** The same drawing on both sides of the point 0, 0. */
export const both = (drawing: string) => drawing + moved(0, 0, drawing, [-1, 1]);

/** The same drawing several times around the point 0, 0. */
export const around = (many: number, drawing: string, from = 0) => times(many, (at) => moved(0, 0, drawing, 1, from + (at * 360) / many));
