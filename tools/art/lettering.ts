/** Words that are drawn. */

import { down, ink } from './paint';

const BRUSH = 'Ma Shan Zheng';
const BLOCK = 'Noto Sans SC';

/** Words around the point 0, 0, in the brush font or in strong block letters. */
export function words(
  text: string,
  size: number,
  {
    fill = down('#fffbe8', '#ffe59e', '#e0a03c'),
    edge = ink,
    width = 3,
    block = false,
    more = '',
  } = {},
): string {
  return `<text x="0" y="${size * (block ? 0.36 : 0.34)}" font-family="${block ? BLOCK : BRUSH}" font-weight="${block ? 900 : 400}" font-size="${size}" text-anchor="middle" fill="${fill}" stroke="${edge}" stroke-width="${width * 2}" stroke-linejoin="round" paint-order="stroke" ${more}>${text}</text>`;
}
