/** Bends a drawing by moving every point of its shapes according to a rule. */

import { DOMMatrix } from '@napi-rs/canvas';
import {
  nameOf,
  type Point,
  rounded,
  roundPath,
  type Segment,
  segmentsOf,
} from '#art/brushes/index';
import { matrixOf } from './pieces';

/** Maps a point to its new position. */
export type Rule = (point: Point) => Point;

/**
 * Length of the straight segments that replace curves, in pixels. Fighters are drawn at a third of
 * this size.
 */
const STEP = 6;

const TAGS = /<clipPath id="([^"]*)">(.*?)<\/clipPath>|<(\/?)(\w+)((?:[^>"]|"[^"]*")*?)(\/?)>/g;

/** A rule for shapes at one place in a drawing. */
interface Bend {
  point: Rule;
  path(path: string): string;
}

/**
 * Returns a function that bends drawings by a rule. Groups, colours and line widths stay unchanged.
 */
export function warper(rule: Rule): (drawing: string) => string {
  // Cache of bent paths: surface, shade and outline share a path, and heads are also drawn with
  // other lids.
  const known = new Map<string, string>();
  const bendAt = (matrix: DOMMatrix): Bend => {
    const point = within(rule, matrix);
    const place = `${through(matrix)([0, 0])} ${through(matrix)([1, 0])} ${through(matrix)([0, 1])}`;
    const path = (one: string) => {
      const key = `${place} ${one}`;
      const bent = known.get(key) ?? bentPath(one, point);
      known.set(key, bent);
      return bent;
    };
    return { point, path };
  };

  const warped = (drawing: string, outer: DOMMatrix): string => {
    const matrices = [outer];
    // Clip paths are bent, too. Their ids are derived from the shape, so they need new ones.
    const names = new Map<string, string>();
    return drawing.replace(TAGS, (tag, id, shapes, closes, name, attributes: string, isAlone) => {
      const matrix = matrices.at(-1)!;
      if (id) {
        const bent = warped(shapes, matrix);
        names.set(id, nameOf(bent));
        return `<clipPath id="${nameOf(bent)}">${bent}</clipPath>`;
      }
      if (closes) {
        matrices.pop();
        return tag;
      }
      const inner = matrix.multiply(matrixOf(attributes));
      if (!isAlone) matrices.push(inner);
      const draw = shapesOf[name];
      if (draw) return draw(attributes, bendAt(inner));
      return tag.replace(/url\(#([^)]*)\)/, (url: string, old: string) =>
        names.has(old) ? `url(#${names.get(old)})` : url,
      );
    });
  };
  return (drawing) => warped(drawing, new DOMMatrix());
}

/** Transforms a drawing's coordinates to those of its parent. */
export const through =
  ({ a, b, c, d, e, f }: DOMMatrix): Rule =>
  ([x, y]) => [a * x + c * y + e, b * x + d * y + f];

/** Converts a rule to the coordinates of a transformed drawing. */
function within(rule: Rule, matrix: DOMMatrix): Rule {
  const [there, back] = [through(matrix), through(matrix.inverse())];
  return (point) => back(rule(there(point)));
}

const written = ([x, y]: Point) => `${rounded(x)},${rounded(y)}`;

const bentPath = (path: string, rule: Rule) =>
  [...segmentsOf(path)]
    .map((segment) => {
      if (segment.letter === 'M') return `M${written(rule(segment.points[0]!))}`;
      const corners = cornersOf(segment).map((point) => written(rule(point)));
      return `L${corners.join(' ')}${segment.letter === 'Z' ? 'Z' : ''}`;
    })
    .join('');

/** Writes the bent version of each kind of shape. */
const shapesOf: Record<string, (attributes: string, bend: Bend) => string> = {
  path: (attributes, bend) =>
    `<path${attributes.replace(/ d="([^"]*)"/, (_, path) => ` d="${bend.path(path)}"`)}/>`,
  circle: round,
  ellipse: round,
  // A filled background has to cover the same area, so it stays a rectangle.
  rect(attributes, { point }) {
    const [x, y, width, height] = numbers(attributes, 'x', 'y', 'width', 'height');
    const ends = [0, 0.25, 0.5, 0.75, 1];
    const edge = ends.flatMap((part): Point[] => [
      [x! + width! * part, y!],
      [x! + width! * part, y! + height!],
      [x!, y! + height! * part],
      [x! + width!, y! + height! * part],
    ]);
    const [xs, ys] = [0, 1].map((at) => edge.map((one) => point(one)[at]!));
    const [left, top] = [Math.min(...xs!), Math.min(...ys!)];
    const size = `width="${rounded(Math.max(...xs!) - left)}" height="${rounded(Math.max(...ys!) - top)}"`;
    return `<rect x="${rounded(left)}" y="${rounded(top)}" ${size}${without(attributes, 'x', 'y', 'width', 'height')}/>`;
  },
  // Text isn't bent, only moved.
  text(attributes, { point }) {
    const [x, y] = point(numbers(attributes, 'x', 'y') as unknown as Point);
    return `<text x="${rounded(x)}" y="${rounded(y)}"${without(attributes, 'x', 'y')}>`;
  },
};

function round(attributes: string, bend: Bend): string {
  const [x, y, r, rx, ry] = numbers(attributes, 'cx', 'cy', 'r', 'rx', 'ry');
  const path = bend.path(roundPath(x!, y!, r || rx!, r || ry!));
  return `<path d="${path}"${without(attributes, 'cx', 'cy', 'r', 'rx', 'ry')}/>`;
}

const numbers = (attributes: string, ...names: string[]) =>
  names.map((name) => Number(new RegExp(` ${name}="([^"]*)"`).exec(attributes)?.[1] ?? 0));

const without = (attributes: string, ...names: string[]) =>
  attributes.replace(new RegExp(` (${names.join('|')})="[^"]*"`, 'g'), '');

// ---- curves -------------------------------------------------------------------------------------

/** Points along a path segment, without its first. */
function cornersOf({ from, points, arc }: Segment): Point[] {
  const all = [from, ...points];
  const pointAt = arc ? alongArc(from, points[0]!, arc) : (part: number) => alongCurve(all, part);
  let long = 0;
  for (const [i, [x, y]] of points.entries()) long += Math.hypot(x - all[i]![0], y - all[i]![1]);
  const many = Math.ceil(long / STEP) + (arc ? 8 : points.length > 1 ? 3 : 0);
  return Array.from({ length: Math.max(1, many) }, (_, i) => pointAt((i + 1) / Math.max(1, many)));
}

/** De Casteljau's algorithm. */
function alongCurve(points: readonly Point[], part: number): Point {
  if (points.length === 1) return points[0]!;
  const closer = points.slice(1).map(([x, y], i): Point => {
    const [fromX, fromY] = points[i]!;
    return [fromX + (x - fromX) * part, fromY + (y - fromY) * part];
  });
  return alongCurve(closer, part);
}

/** Point on an elliptical arc without rotation. */
function alongArc(
  from: Point,
  to: Point,
  [rx, ry, isLong, isClockwise]: NonNullable<Segment['arc']>,
) {
  // On the unit circle, the centre is beside the chord.
  const [dx, dy] = [(to[0] - from[0]) / 2 / rx, (to[1] - from[1]) / 2 / ry];
  const half = Math.hypot(dx, dy);
  const size = Math.max(1, half);
  const aside =
    (Math.sqrt(Math.max(0, size ** 2 - half ** 2)) / (half || 1)) *
    (isLong === isClockwise ? 1 : -1);
  const [x, y] = [dx + dy * aside, dy - dx * aside];
  const begin = Math.atan2(-y, -x);
  const turn = Math.PI * 2;
  let angle = Math.atan2(2 * dy - y, 2 * dx - x) - begin;
  if (isClockwise && angle < 0) angle += turn;
  if (!isClockwise && angle > 0) angle -= turn;
  return (part: number): Point => [
    from[0] + (x + Math.cos(begin + angle * part) * size) * rx,
    from[1] + (y + Math.sin(begin + angle * part) * size) * ry,
  ];
}
