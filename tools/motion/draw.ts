/** Drawing commands for the parts of figures: thin ink outlines, and light from the upper left. */

import { type Color, fill, INK } from './palette';

const SHADE = '#3a1c4a';
const RIM = '#fff6dc';

/** Derives an id from a path, so that the same drawing always has the same text. */
export function nameOf(path: string): string {
  let hash = 7;
  for (let at = 0; at < path.length; at++) hash = (Math.imul(hash, 31) + path.charCodeAt(at)) | 0;
  return `p${(hash >>> 0).toString(36)}`;
}

/**
 * A shape with an ink outline, or only the line if there is no colour. The shade is the part that a
 * copy moved towards the light leaves uncovered; the bright rim is the opposite. Both are thinner
 * on small shapes.
 */
export function shape(path: string, color?: Color, depth = 1): string {
  if (!color) return `<path d="${path}" fill="none"/>`;
  const name = `${nameOf(path)}-${Math.round(depth * 100)}`;
  const all = (tone: string, more = '') =>
    `<path d="${path}" fill="${tone}" stroke="none"${more}/>`;
  const moved = (kind: string, x: number, y: number) =>
    `<clipPath id="${name}${kind}"><path d="${path}" transform="translate(${x * depth} ${y * depth})"/></clipPath>`;
  const inside = (kind: string, drawing: string) =>
    `<g clip-path="url(#${name}${kind})">${drawing}</g>`;
  const surface = all(fill(color));
  return (
    moved('r', 1.7, 1.5) +
    moved('s', -4.2, -3) +
    surface +
    all(RIM, ' fill-opacity=".6"') +
    inside('r', surface + all(SHADE, ' fill-opacity=".3"') + inside('s', surface)) +
    `<path d="${path}" fill="none"/>`
  );
}

export const oval = (x: number, y: number, rx: number, ry: number, color: Color) =>
  shape(
    `M${x - rx},${y} A${rx},${ry} 0 1 1 ${x + rx},${y} A${rx},${ry} 0 1 1 ${x - rx},${y}Z`,
    color,
    Math.min(1, (rx + ry) / 22),
  );

export const ball = (x: number, y: number, r: number, color: Color) => oval(x, y, r, r, color);

/** Draws folds, seams and whiskers, or sticks: a wide ink line with a coloured one on top. */
export function line(path: string, width = 2, color: string = INK): string {
  const isStick = width >= 5;
  const ink = isStick ? width - 0.8 : width * 0.66;
  const isHem = width < 2.4 || /fffaf0|ffe9b0/.test(color);
  return `<path d="${path}" fill="none" stroke="${color}" stroke-width="${color === INK ? ink : width + (isHem ? 0 : 0.9)}"/>`;
}

/** A flat mark without an outline. */
export const spot = (path: string, color: string, opacity = 1) =>
  `<path d="${path}" fill="${color}" stroke="none" fill-opacity="${opacity}"/>`;

export const moved = (x: number, y: number, drawing: string, turn = 0, scale = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${drawing}</g>`;

export const mirrored = (drawing: string) => `<g transform="scale(-1 1)">${drawing}</g>`;
