/** Who sits where one pays. */

import { feast, moved, paperLamp, type Recipes, rays, things } from '#art';
import { cat } from './mall';

const heap = (x: number, y: number, many: number) =>
  Array.from({ length: many }, (_, row) =>
    Array.from({ length: many - row }, (_, i) => moved(x + (i - (many - row - 1) / 2) * 38, y - row * 27, things.coin(), 0.4)).join(''),
  ).join('');

export default {
  'recharge_coins.jpg': feast({
    high: 306,
    sky: ['#241848', '#54306c', '#b0626c'],
    behind: rays(0, 0, 240, '#ffe8b0', 16, 0.45),
    hung: [paperLamp(18), paperLamp(22)],
    host: heap(-150, -18, 4) + heap(140, -18, 3) + moved(0, 4, cat, 1.86),
  }),
} satisfies Recipes;
