/**
 * What a recipe gives: a drawing with its size, and the few shapes that all drawings are made of.
 */

export interface Picture {
  width: number;
  height: number;
  /** SVG, without the root element. */
  drawing: string;
  /** "top,right,bottom,left": the `sizeGrid` with which it can be stretched. */
  grid?: string;
  /** How many states lie below each other. */
  parts?: number;
}

export const picture = (
  width: number,
  height: number,
  drawing: string,
  more?: Partial<Picture>,
): Picture => ({
  width,
  height,
  drawing,
  ...more,
});

export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  round: number,
  fill: string,
  more = '',
) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${fill}" ${more}/>`;

export const disc = (x: number, y: number, radius: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${more}/>`;

export const oval = (x: number, y: number, across: number, down: number, fill: string, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${across}" ry="${down}" fill="${fill}" ${more}/>`;

export const shape = (path: string, fill: string, more = '') =>
  `<path d="${path}" fill="${fill}" ${more}/>`;

export const line = (path: string, color: string, width: number, more = '') =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** A scale with two numbers is for across and down: `[-1, 1]` mirrors. */
export const moved = (
  x: number,
  y: number,
  drawing: string,
  scale: number | readonly [number, number] = 1,
  turn = 0,
) =>
  `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ''}${scale === 1 ? '' : ` scale(${[scale].flat().join(' ')})`}">${drawing}</g>`;

/** What lies between two heights of a picture. */
export const stripOf = (whole: Picture, top: number, bottom: number): Picture => ({
  ...whole,
  height: bottom - top,
  drawing: moved(0, -top, whole.drawing),
});

export const faded = (opacity: number, drawing: string) => `<g opacity="${opacity}">${drawing}</g>`;

/** The same drawing again to the right of an axis. */
export const mirrored = (axis: number, drawing: string) =>
  `${drawing}<g transform="translate(${axis * 2} 0) scale(-1 1)">${drawing}</g>`;
