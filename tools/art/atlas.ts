/** Packs the pictures of a folder into pages, with a JSON file a page that tells where each one lies. */

import { basename } from 'node:path';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import type { Picture } from './picture';
import { type Bounds, boundsOf, copy, encode, type Pixels, pixelsOf } from './press';

const LARGEST = 2048;
const GAP = 2;

interface Piece {
  path: string;
  pixels: Pixels;
  /** The part of the picture that is kept. */
  piece: Bounds;
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Files by path: for "ui/hero" these are "ui/hero.json" and "ui/hero.png", further pages "ui/hero-1.json" and so on. */
export async function packAtlas(
  name: string,
  pictures: Map<string, Picture>,
): Promise<Map<string, Uint8Array | string>> {
  const pieces = await Promise.all([...pictures].map(([path, picture]) => cut(path, picture)));
  const packer = new MaxRectsPacker<any>(LARGEST, LARGEST, GAP, {
    pot: false,
    square: false,
    smart: true,
  });
  packer.addArray(pieces);
  const files = new Map<string, Uint8Array | string>();
  const pageName = (at: number) => (at ? `${name}-${at}` : name);
  await Promise.all(
    packer.bins.map(async ({ width, height, rects }, at) => {
      const others = at
        ? []
        : packer.bins.slice(1).map((_, index) => basename(`${pageName(index + 1)}.json`));
      const placed = (rects as unknown as Piece[]).sort((a, b) => (a.path < b.path ? -1 : 1));
      files.set(
        `${pageName(at)}.json`,
        describe(placed, basename(`${pageName(at)}.png`), width, height, others),
      );
      files.set(`${pageName(at)}.png`, await drawPage(placed, width, height));
    }),
  );
  return files;
}

/** What is stretched or holds several states keeps its edges: its margins and parts are counted from them. */
async function cut(path: string, picture: Picture): Promise<Piece> {
  const pixels = await pixelsOf(picture);
  const isWhole = picture.grid || (picture.parts ?? 1) > 1;
  const piece = isWhole
    ? { x: 0, y: 0, width: pixels.width, height: pixels.height }
    : boundsOf(pixels);
  return { path, pixels, piece, x: 0, y: 0, width: piece.width, height: piece.height };
}

function drawPage(pieces: Piece[], width: number, height: number) {
  const page: Pixels = { width, height, data: new Uint8Array(width * height * 4) };
  for (const { pixels, piece, x, y } of pieces) copy(pixels, piece, page, x, y);
  return encode(page, 'png');
}

function describe(pieces: Piece[], image: string, w: number, h: number, others: string[]): string {
  const frames = pieces.map(({ path, pixels, piece, x, y }) => [
    path,
    {
      frame: { x, y, w: piece.width, h: piece.height },
      rotated: false,
      trimmed: piece.width < pixels.width || piece.height < pixels.height,
      spriteSourceSize: { x: piece.x, y: piece.y, w: piece.width, h: piece.height },
      sourceSize: { w: pixels.width, h: pixels.height },
    },
  ]);
  const meta = {
    image,
    format: 'RGBA8888',
    size: { w, h },
    scale: '1',
    ...(others.length ? { related_multi_packs: others } : {}),
  };
  return JSON.stringify({ frames: Object.fromEntries(frames), meta });
}
