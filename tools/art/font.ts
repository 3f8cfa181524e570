/** Makes bitmap fonts: every sign as a picture, and a text file that tells where each one lies. */

import { basename } from 'node:path';
import { words } from './lettering';
import { drawPage, layOut, type Page } from './pages';
import { moved, picture } from './picture';

export interface FontLook {
  /** All that can be written with the font. */
  signs: string;
  /** Pixels from line to line are a third more. */
  size: number;
  fill: string;
  edge?: string;
  /** Width of the edge. */
  width?: number;
  /** In strong letters, not with the brush. */
  block?: boolean;
}

/** For "bitmapFont/gold" these are "bitmapFont/gold.fnt" and "bitmapFont/gold.webp". */
export async function makeFont(path: string, { signs, ...look }: FontLook) {
  const unique = [...new Set(signs.replaceAll(' ', ''))];
  const [page] = await layOut(new Map(unique.map((sign) => [sign, draw(sign, look)])));
  return new Map<string, Uint8Array | string>([
    [`${path}.fnt`, describe(page, basename(path), look)],
    [`${path}.webp`, await drawPage(page)],
  ]);
}

const lineOf = (size: number) => Math.ceil(size * 1.33);

function draw(sign: string, { size, ...look }: Omit<FontLook, 'signs'>) {
  const [width, height] = [size * 1.5, lineOf(size)];
  const text = sign.replace('&', '&amp;').replace('<', '&lt;');
  return picture(width, height, moved(width / 2, height / 2, words(text, size, look)));
}

function describe(page: Page, name: string, { size, width = 3 }: Omit<FontLook, 'signs'>): string {
  const chars = page.pieces.map(({ name, kept, x, y }) =>
    // The edges of neighbours overlap.
    char({
      id: name.codePointAt(0)!,
      x,
      y,
      width: kept.width,
      height: kept.height,
      yoffset: kept.y,
      xadvance: kept.width - width,
    }),
  );
  const space = char({
    id: 32,
    x: 0,
    y: 0,
    width: 0,
    height: 0,
    yoffset: 0,
    xadvance: Math.round(size * 0.3),
  });
  const line = lineOf(size);
  return [
    `info face="${name}" size=${size}`,
    `common lineHeight=${line} base=${Math.round(line / 2 + size * 0.36)} scaleW=${page.width} scaleH=${page.height} pages=1`,
    `page id=0 file="${name}.webp"`,
    `chars count=${chars.length + 1}`,
    space,
    ...chars,
    '',
  ].join('\n');
}

const char = (values: Record<string, number>) =>
  `char ${Object.entries({ ...values, xoffset: 0, page: 0, chnl: 15 })
    .map(([name, value]) => `${name}=${value}`)
    .join(' ')}`;
