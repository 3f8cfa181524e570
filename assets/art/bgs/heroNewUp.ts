/** The new hero as his stars let him shine, on the cards of his page. */

import { down, moved, person, type Recipes, rays, rect, shine, sparks } from '#art';
import { card } from '../dungeons/mine';

const HERO = 1013;

const risen = ([high, low]: readonly [string, string], light: string, size: number) =>
  card(
    rect(0, 0, 646, 166, 0, down(high, low)) +
      moved(540, 90, rays(0, 0, 190, light, 16, 0.5)) +
      shine(540, 90, 120 * size, light, 'b0') +
      moved(540, 162, person(HERO, 2), 0.52 * size) +
      sparks('430,40,8 626,36,9 600,120,6'),
  );

export default {
  'newUp5.png': risen(['#7c4a1c', '#d89a48'], '#ffe08c', 0.92),
  'newUp10.png': risen(['#5c1838', '#d0485c'], '#ffb0a0', 1),
  'newUp15.png': risen(['#143c6c', '#5cc4d4'], '#d8fff4', 1.08),
} satisfies Recipes;
