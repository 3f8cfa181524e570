/** Who sits where one pays. */

import {
  cloudSea,
  cloudySky,
  counter,
  down,
  farHills,
  feast,
  heroAt,
  hill,
  moon,
  moved,
  paints,
  paperLamp,
  picture,
  type Recipes,
  rays,
  rect,
  shine,
  starrySky,
  sun,
  things,
  tied,
  tree,
} from '#art';
import { cat } from './mall';

/**
 * A triangle of coins: the lowest row has as many as asked for, and each row above has one less
 * and lies 27 higher. For 4 that makes 4 + 3 + 2 + 1 = 10 coins, the lowest at -57, -19, 19 and 57
 * from x. Subtracting half of the row's width keeps each row centred, and since upper rows are
 * drawn later, they lie over the lower ones. With 0 nothing is drawn.
 */
const heap = (x: number, y: number, many: number) =>
  Array.from({ length: many }, (_, row) =>
    Array.from({ length: many - row }, (_, i) => moved(x + (i - (many - row - 1) / 2) * 38, y - row * 27, things.coin(), 0.4)).join(''),
  ).join('');

/**
 * Heaps are joined before the cat or the hero, who therefore stands in front of them. Where a land
 * takes the height of its feast, as counter(276) and farHills(294) do, the number is written twice
 * and both have to change together. The three packs keep one hero at one place and size, so only
 * sky, light and surroundings tell them apart. The chest is no feast: it is painted directly on
 * 662 by 400, with rays, glow and chest centred on 331, half the width.
 */
export default {
  'recharge_coins.jpg': feast({
    high: 306,
    sky: ['#241848', '#54306c', '#b0626c'],
    behind: rays(0, 0, 240, '#ffe8b0', 16, 0.45),
    hung: [paperLamp(18), paperLamp(22)],
    host: heap(-150, -18, 4) + heap(140, -18, 3) + moved(0, 4, cat, 1.86),
  }),
  'fund.jpg': feast({
    low: true,
    sky: ['#1c4058', '#4c8c7c', '#e8d890'],
    behind: rays(0, 0, 240, '#fff4c0', 16, 0.35),
    land: hill(375, 330, 420, 400, '#3c7c4c'),
    host: moved(0, -6, tree(330, paints.green, '#6a4028', 4)),
  }),
  'fund_month.jpg': feast({
    low: true,
    sky: ['#2c3c74', '#6c78a8', '#f0d0a0'],
    behind: moon(0, 0, 150),
    land: farHills(370, '#5c8c70', '#3c6c54'),
    host: heroAt(-16, 70, 1043, 0.8),
  }),
  'fund_rich.jpg': feast({
    low: true,
    sky: ['#5c1c3c', '#a84850', '#f8c870'],
    behind: rays(0, 0, 240, '#ffe8b0', 16, 0.5),
    hung: [paperLamp(22), paperLamp(18)],
    host: heap(-120, -14, 3) + heap(130, -14, 3) + heroAt(-16, 70, 1043, 0.8),
  }),
  'privileges.jpg': feast({
    high: 276,
    sky: ['#1c2460', '#3c4c9c', '#a0a8dc'],
    behind: rays(0, 0, 240, '#fff0c0', 16, 0.4),
    land: '',
    host: heroAt(0, 104, 1905, 0.72),
  }),
  'vip.jpg': feast({
    low: true,
    high: 240,
    sky: ['#1c1444', '#442c70', '#94588c'],
    behind: '',
    host: '',
  }),
  'robes.jpg': feast({
    high: 276,
    sky: ['#5c1c4c', '#b0507c', '#ffc0a0'],
    behind: rays(0, 0, 240, '#ffe8d0', 16, 0.4),
    land: counter(276),
    hung: [things.robe(), things.cloak(), things.costume()].map((thing) => tied(thing, 0.8)),
    host: heroAt(0, 104, 1015, 0.78),
  }),
  'packs_day.jpg': feast({
    high: 294,
    sky: ['#4c8cc4', '#a4cce0', '#ffe0a8'],
    behind: sun(0, -10, 130),
    land: farHills(294, '#8cb4b0', '#6c9c98'),
    above: cloudySky,
    host: heroAt(0, 92, 1903, 0.9),
  }),
  'packs_week.jpg': feast({
    high: 294,
    sky: ['#2c7ca8', '#7cc0d0', '#f4f0c0'],
    behind: rays(0, 0, 240, '#fffbe0', 16, 0.4),
    land: cloudSea(258, '#e8f4ec', 5),
    above: cloudySky,
    host: heroAt(0, 92, 1903, 0.9),
  }),
  'packs_fortnight.jpg': feast({
    high: 294,
    sky: ['#3c2460', '#a8506c', '#ffb070'],
    behind: moon(0, 0, 130),
    hung: [paperLamp(22), paperLamp(18)],
    above: starrySky,
    host: heroAt(0, 92, 1903, 0.9),
  }),
  'recharge_chest.jpg': picture(
    662,
    400,
    rect(0, 0, 662, 400, 0, down('#7c1c28', '#c8443c 60%', '#f0a060')) +
      moved(331, 250, rays(0, 0, 420, '#ffe8a0', 20, 0.5)) +
      shine(331, 270, 190, '#ffe8a0') +
      rect(0, 350, 662, 50, 0, '#8c3c34') +
      moved(331, 282, things.openChest(paints.red, paints.gold), 1.8),
  ),
} satisfies Recipes;
