/** Lays many pictures side by side into few large ones. */

import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import type { Picture } from './picture';
import { type Bounds, boundsOf, copy, encode, type Pixels, pixelsOf } from './press';

const LARGEST = 2048;
const GAP = 2;

/** A picture's place on its page. */
export interface Piece {
  name: string;
  pixels: Pixels;
  /** The part of the picture that is kept. */
  kept: Bounds;
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface Page {
  width: number;
  height: number;
  /** By name. */
  pieces: Piece[];
}

export async function layOut(pictures: Map<string, Picture>): Promise<Page[]> {
  const pieces = await Promise.all([...pictures].map(([name, picture]) => cut(name, picture)));
  const packer = new MaxRectsPacker<any>(LARGEST, LARGEST, GAP, { pot: false, square: false });
  packer.addArray(pieces);
  return packer.bins.map(({ width, height, rects }) => ({
    width,
    height,
    pieces: (rects as unknown as Piece[]).sort((a, b) => (a.name < b.name ? -1 : 1)),
  }));
}

/**
 * What is stretched or holds several states keeps its edges: its margins and parts are counted from
 * them.
 */
async function cut(name: string, picture: Picture): Promise<Piece> {
  const pixels = await pixelsOf(picture).catch(({ message }) => {
    throw new Error(`${name}: ${message}`);
  });
  const { width, height } = pixels;
  const isWhole = picture.grid || (picture.parts ?? 1) > 1;
  const kept = isWhole ? { x: 0, y: 0, width, height } : boundsOf(pixels);
  return { name, pixels, kept, x: 0, y: 0, width: kept.width, height: kept.height };
}

export function drawPage({ width, height, pieces }: Page, quality?: number): Promise<Uint8Array> {
  const page: Pixels = { width, height, data: new Uint8Array(width * height * 4) };
  for (const { pixels, kept, x, y } of pieces) copy(pixels, kept, page, x, y);
  return encode(page, 'webp', quality);
}
