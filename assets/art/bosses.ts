/** Posters of all kinds of bosses, each with one of them at its right end. */

import { disc, hill, moon, moved, person, type Recipes, shine, specks } from '#art';
import { banner, WHOLE } from './contests';

/** Only his upper half is to be seen. */
const poster = (id: number, size: number, colours: readonly [string, string], behind = '') =>
  banner(WHOLE, colours, behind + shine(560, 80, 170, '#ffe0a8', '60') + moved(566, 14 + 122 * size, person(id, size)));

export default {
  personal: poster(1060, 1.5, ['#3c5c9c', '#161a4c'], moon(450, 46, 24) + specks(0, 80, 16, 3)),
  vip: poster(2030, 1.3, ['#a8703c', '#3a1c30']),
  trial: poster(1057, 1.2, ['#3c8c7c', '#142c48'], hill(470, 70, 170, 168, '#2c6c6c')),
  world: poster(2021, 1.3, ['#8c3c74', '#241448'], disc(440, 50, 10, '#ff8a5c') + disc(690, 40, 12, '#ff8a5c')),
  bounty: poster(2025, 1.3, ['#4c5ca8', '#1c1844'], hill(600, 110, 150, 168, '#2c2864')),
} satisfies Recipes;
