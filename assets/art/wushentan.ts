/** The war-god hall: titles of the lists of heaven and earth. */

import { label, type Recipes } from '#art';

export default {
  tbno1: label('天榜第一', 38),
  dbno1: label('地榜第一', 38, { fill: '#d5dae6' }),
} satisfies Recipes;
