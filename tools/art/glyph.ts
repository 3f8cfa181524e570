/** Silhouettes from the icon set, by their names in it. */

import icons from '@iconify-json/game-icons/icons.json';
import { cream, down, ink } from './paint';

/** Side of the square on which the icon set draws. */
const BOARD = 512;

/** Plain signs of our own, on the same board. */
const own = {
  cross:
    'M120,172 L172,120 L256,204 L340,120 L392,172 L308,256 L392,340 L340,392 L256,308 L172,392 L120,340 L204,256Z',
  plus: 'M214,96 h84 v118 h118 v84 h-118 v118 h-84 v-118 h-118 v-84 h118Z',
  minus: 'M96,214 h320 v84 h-320Z',
  back: 'M214,84 L62,216 L214,348 V268 H300 a52,52 0 0 1 0,104 H190 v84 H304 a136,136 0 0 0 0,-272 H214Z',
  tick: 'M76,272 L138,206 L214,280 L376,104 L440,168 L216,410Z',
  diamond: 'M256,60 L452,256 L256,452 L60,256Z',
  up: 'M256,70 L440,270 H326 V440 H186 V270 H72Z',
};

/** The name of a silhouette: all 4,000 can be seen at game-icons.net. */
export type Glyph = keyof typeof icons.icons | keyof typeof own;

/** A silhouette around the point 0, 0. */
export function glyph(name: Glyph, size: number, fill = cream, more = ''): string {
  const body =
    name in own
      ? `<path fill="currentColor" d="${own[name as keyof typeof own]}"/>`
      : icons.icons[name as keyof typeof icons.icons].body;
  const scale = size / BOARD;
  return `<g transform="scale(${scale}) translate(${-BOARD / 2} ${-BOARD / 2})">${body.replace('fill="currentColor"', `fill="${fill}" ${more}`)}</g>`;
}

/** A silhouette that stands out from anything: pale, with an ink edge and a shadow below it. */
export function emblem(
  name: Glyph,
  size: number,
  fill = down('#ffffff', cream, '#e9cfa0'),
  edge = ink,
  width = 3,
): string {
  const stroke = (color: string, pixels: number) =>
    `stroke="${color}" stroke-width="${(pixels * 2 * BOARD) / size}" stroke-linejoin="round" paint-order="stroke"`;
  return (
    `<g transform="translate(0 ${size * 0.035})" opacity=".3">${glyph(name, size, edge, stroke(edge, width))}</g>` +
    glyph(name, size, fill, stroke(edge, width))
  );
}
