/** Who stands in small windows and asks: 云川, and 招财 when it costs something. */

import { heroAt, moved, picture, type Recipes, shine, things } from '#art';
import { cat } from './mall';

export default {
  'asker.webp': picture(188, 300, shine(92, 130, 92, '#ffd98a', '90') + heroAt(92, 344, 1903, 0.78)),
  'asker_cat.webp': picture(
    188,
    300,
    shine(92, 150, 92, '#ffe9a8', '90') + moved(86, 298, cat, 1.42) + moved(140, 272, things.coins(), 0.5),
  ),
} satisfies Recipes;
