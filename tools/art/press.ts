/** Turns drawings into pixels, and pixels into files. */

import { createCanvas, ImageData } from '@napi-rs/canvas';
import { renderAsync } from '@resvg/resvg-js';
import { definitions } from './paint';
import type { Picture } from './picture';

/** Fonts in which pictures write; opening one takes longer than most drawings. */
const fonts = {
  'Ma Shan Zheng': 'ma-shan-zheng/400Regular/MaShanZheng_400Regular.ttf',
  'Noto Sans SC': 'noto-sans-sc/900Black/NotoSansSC_900Black.ttf',
};

/** With a `density`, the file has so many pixels for each of the picture's. */
export function svgOf({ width, height, drawing }: Picture, density = 1): string {
  const size =
    density === 1
      ? `width="${width}" height="${height}"`
      : `width="${Math.round(width * density)}" height="${Math.round(height * density)}" viewBox="0 0 ${width} ${height}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size}><defs>${definitions(drawing)}</defs>${drawing}</svg>`;
}

export function optionsFor(svg: string) {
  const used = Object.entries(fonts).filter(([family]) => svg.includes(family));
  return {
    font: {
      loadSystemFonts: false,
      fontFiles: used.map(([, file]) => `node_modules/@expo-google-fonts/${file}`),
    },
  };
}

/** Red, green, blue and opacity of each pixel, the colours already weakened by the opacity. */
export interface Pixels {
  width: number;
  height: number;
  data: Uint8Array;
}

export async function draw(svg: string): Promise<Pixels> {
  const { width, height, pixels } = await renderAsync(svg, optionsFor(svg));
  return { width, height, data: pixels };
}

export const pixelsOf = (picture: Picture) => draw(svgOf(picture));

/** The file's bytes, in the form that its name promises. */
export async function fileOf(svg: string, name: string): Promise<Uint8Array> {
  if (name.endsWith('.png')) return (await renderAsync(svg, optionsFor(svg))).asPng();
  const pixels = await draw(svg);
  return name.endsWith('.webp') ? encode(pixels, 'webp', PAINTED) : encode(pixels, 'jpeg');
}

/** WebP keeps every pixel at 100, in two thirds of what PNG needs. */
const usual = { webp: 100, jpeg: 90 };
/** Enough for what is painted and has no words: a third of the bytes. */
export const PAINTED = 90;

export function encode(
  { width, height, data }: Pixels,
  as: keyof typeof usual,
  quality = usual[as],
): Promise<Uint8Array> {
  const canvas = createCanvas(width, height);
  const plain = new Uint8ClampedArray(data);
  for (let offset = 0; offset < plain.length; offset += 4) {
    const opacity = plain[offset + 3]!;
    if (opacity === 0 || opacity === 255) continue;
    const share = 255 / opacity;
    plain[offset]! *= share;
    plain[offset + 1]! *= share;
    plain[offset + 2]! *= share;
  }
  canvas.getContext('2d').putImageData(new ImageData(plain, width, height), 0, 0);
  return canvas.encode(as, quality);
}

export interface Bounds {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** What is left without the empty edges; one pixel when nothing is. */
export function boundsOf({ width, height, data }: Pixels): Bounds {
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0, at = 3; y < height; y++) {
    for (let x = 0; x < width; x++, at += 4) {
      if (!data[at]) continue;
      if (x < left) left = x;
      if (x > right) right = x;
      if (y < top) top = y;
      bottom = y;
    }
  }
  if (right < 0) return { x: 0, y: 0, width: 1, height: 1 };
  return { x: left, y: top, width: right - left + 1, height: bottom - top + 1 };
}

/** Copies a piece of one picture into another. */
export function copy(from: Pixels, piece: Bounds, to: Pixels, x: number, y: number) {
  for (let row = 0; row < piece.height; row++) {
    const start = ((piece.y + row) * from.width + piece.x) * 4;
    to.data.set(from.data.subarray(start, start + piece.width * 4), ((y + row) * to.width + x) * 4);
  }
}
