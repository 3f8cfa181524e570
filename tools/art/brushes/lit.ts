/** Solid things, lit from the upper left: surface, shade, light edge and ink in one call. */

import { down } from '../paint';
import { line, moved, oval, rect, shape } from '../picture';
import { along, boundsOfPath, even, insideOf, type Point, polygon, roundPath, within } from './outline';
import { mix, type Paint } from './paints';
import { part } from './parts';

export const LINE = '#2b1c2c';

export interface Light {
  /** Width of the ink; none on far things. */
  line?: number;
  ink?: string;
  /** Width of the shade at the lower right. */
  depth?: number;
  /** How strong shade and light edge are. */
  shade?: number;
  gleam?: number;
  /** Folds and patterns: they lie in the shade too. */
  inside?: string;
  /** Gold along a hem: it does not. */
  over?: string;
  /** Where ink runs, if not all around. */
  edge?: string;
}

/** `lit(path, paints.gold)`. Several paths share one outline, as fingers and locks do. */
export function lit(shapes: string | readonly string[], [light, middle, deep]: Paint, more: Light = {}): string {
  const { line: width = 3, ink = LINE, depth = 5, shade = 0.5, gleam = 0.55, inside = '', over = '', edge } = more;
  const paths = [shapes].flat();
  const all = (fill: string, more = '') => paths.map((path) => shape(path, fill, more)).join('');
  const [left, top, right, bottom] = boundsOfPath(paths.join(' '));
  const sheet = (fill: string, more = '') => rect(left - 1, top - 1, right - left + 2, bottom - top + 2, 0, fill, more);
  const surface = sheet(down(light, `${middle} 60%`, middle)) + inside;
  const moved = (x: number, y: number) => all('#000', `transform="translate(${x} ${y})"`);
  const inShade = surface + sheet(deep, `opacity="${shade}"`) + insideOf(moved(-depth * 0.7, -depth), surface);
  return part(
    'thing',
    (edge || !width ? '' : all(ink, `stroke="${ink}" stroke-width="${width}" stroke-linejoin="round"`)) +
      insideOf(
        all('#000'),
        surface + sheet('#ffffff', `opacity="${gleam}"`) + insideOf(moved(width / 2 + 1.4, width / 2 + 1.6), inShade) + over,
      ) +
      (width && (edge || paths.length === 1) ? line(edge ?? paths[0]!, ink, width) : ''),
  );
}

/** A thing that is the same left and right, from its right half. */
export const solid = (half: string, paint: Paint, light?: Light) => lit(even(half), paint, light);

/** A ball with a spot of light. */
export const ball = (x: number, y: number, r: number, paint: Paint, light: Light = {}) =>
  lit(roundPath(x, y, r), paint, { depth: r * 0.28, line: 2.6, ...light }) +
  gleam(x - r * 0.36, y - r * 0.42, r * 0.24, r * 0.15, -35, 0.85);

/** A round bar along a line: handles, rings, cords, bows. */
export const rod = (path: string, [light, middle, deep]: Paint, width: number, ink = 5.4) =>
  part(
    'thing',
    line(path, LINE, width + ink) +
      line(path, deep, width) +
      moved(-width * 0.1, -width * 0.13, line(path, middle, width * 0.72)) +
      moved(-width * 0.19, -width * 0.22, line(path, light, width * 0.26, 'opacity=".9"')),
  );

/** A fold that widens towards the hem, for `inside`. */
export const pleat = (points: string, wide: number, color: string, strength = 0.4) =>
  shape(along(points, `1 ${wide / 2} ${wide}`), color, `opacity="${strength}"`);

/** A soft white spot on something smooth. */
export const gleam = (x: number, y: number, across: number, high: number, turn = 0, strength = 0.75) =>
  oval(x, y, across, high, '#fff', `opacity="${strength}" transform="rotate(${turn} ${x} ${y})"`);

/** A star of light with four rays. */
export const spark = (x: number, y: number, size = 8, color = '#ffffff') =>
  shape(
    `M${x},${y - size} Q${x},${y} ${x + size},${y} Q${x},${y} ${x},${y + size} Q${x},${y} ${x - size},${y} Q${x},${y} ${x},${y - size}Z`,
    color,
    `stroke="${color}" stroke-width="1.4" stroke-linejoin="round"`,
  );

/**
 * A cut stone seen from above: facets around a flat top, each as light as it turns to the upper
 * left.
 */
export function cutStone(
  outline: readonly Point[],
  [light, middle, deep]: Paint,
  { flat = 0.56, line: width = 3, rise = -2, isGlossy = true } = {},
): string {
  const inner = outline.map(([x, y]): Point => [x * flat, y * flat + rise]);
  const facets = outline.map((a, i) => {
    const next = (i + 1) % outline.length;
    const b = outline[next]!;
    const lightness = (0.83 * (b[0] - a[0]) - 0.55 * (b[1] - a[1])) / (Math.hypot(b[0] - a[0], b[1] - a[1]) || 1);
    const color = lightness > 0 ? mix(middle, light, lightness) : mix(middle, deep, -lightness * 0.9);
    return shape(
      polygon([a, b, inner[next]!, inner[i]!]),
      color,
      `stroke="${mix(color, '#ffffff', 0.25)}" stroke-width=".8" stroke-linejoin="round"`,
    );
  });
  const top = polygon(inner);
  return (
    facets.join('') +
    shape(top, down(light, middle), `stroke="#fff" stroke-opacity="${isGlossy ? 0.75 : 0.4}" stroke-width="1.5" stroke-linejoin="round"`) +
    (isGlossy ? within(top, shape('M-60,10 L20,-60 L34,-60 L-46,22Z', '#fff', 'opacity=".5"')) : '') +
    line(polygon(outline), LINE, width)
  );
}

/**
 * Light along the edge of whatever is solid in a drawing, so that a red thing stands out on red.
 */
export function lifted(drawing: string, color = '#fff0c8', width = 1.7): string {
  const name = `lifted${color.slice(1)}-${width}`;
  return (
    `<filter id="${name}" x="-20%" y="-20%" width="140%" height="140%"><feComponentTransfer><feFuncA type="linear" slope="16" intercept="-15"/></feComponentTransfer>` +
    `<feMorphology operator="dilate" radius="${width}"/><feGaussianBlur stdDeviation=".9" result="edge"/><feFlood flood-color="${color}"/><feComposite in2="edge" operator="in" result="light"/>` +
    `<feMerge><feMergeNode in="light"/><feMergeNode in="SourceGraphic"/></feMerge></filter><g filter="url(#${name})">${drawing}</g>`
  );
}

/** A round soft shadow on the ground. */
export const grounded = (x: number, y: number, half: number, color = '#0b1030') =>
  oval(x, y, half, half * 0.22, color, 'opacity=".22"') + oval(x, y, half * 0.84, half * 0.17, color, 'opacity=".3"');
