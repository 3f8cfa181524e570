/** Short forms of the few drawing commands that the parts of figures and effects are made of. */

import { type Color, fill, INK } from './palette';

/** A filled shape with the figure's ink outline; without a colour only the line is drawn. */
export const shape = (path: string, color?: Color) =>
  `<path d="${path}" fill="${color ? fill(color) : 'none'}"/>`;

export const oval = (x: number, y: number, rx: number, ry: number, color: Color) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill(color)}"/>`;

export const ball = (x: number, y: number, r: number, color: Color) => oval(x, y, r, r, color);

/** A thin inner line: folds, seams, whiskers. */
export const line = (path: string, width = 2, color: string = INK) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}"/>`;

/** A flat mark without an outline. */
export const spot = (path: string, color: string, opacity = 1) =>
  `<path d="${path}" fill="${color}" stroke="none" opacity="${opacity}"/>`;

export const moved = (x: number, y: number, drawing: string, turn = 0, scale = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${drawing}</g>`;

export const mirrored = (drawing: string) => `<g transform="scale(-1 1)">${drawing}</g>`;
