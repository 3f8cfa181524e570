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
  ingot:
    'M24,176 C70,214 124,232 158,236 C166,166 206,128 256,128 C306,128 346,166 354,236 C388,232 442,214 488,176 C482,300 410,404 330,404 H182 C102,404 30,300 24,176Z M156,268 C220,284 292,284 356,268 L356,294 C292,310 220,310 156,294Z',
  vip: 'M256,28 L444,110 V262 C444,372 366,450 256,488 C146,450 68,372 68,262 V110Z M150,158 L228,380 H284 L362,158 H302 L256,304 L210,158Z',
};

/** The name of a silhouette: all 4,000 can be seen at game-icons.net. */
export type Glyph = keyof typeof icons.icons | keyof typeof own;

/** A silhouette around the point 0, 0. */
export function glyph(name: Glyph, size: number, fill = cream, more = ''): string {
  const body =
    name in own
      ? `<path fill="currentColor" fill-rule="evenodd" d="${own[name as keyof typeof own]}"/>`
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
