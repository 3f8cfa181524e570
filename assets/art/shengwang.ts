/** The prestige road: the step on which the player stands, and what each step gives. */

import { halo, type Recipes, seal, sign } from '#art';

export default {
  img_xuanzhong: halo('#ffe59e', 180),
  img_klq: seal('可领取', 'orange'),
  tx_ylq: seal('已领取', 'green'),
  img_attr1: sign('hearts', 84, 'red'),
  img_attr2: sign('broadsword', 84, 'orange'),
  img_box: sign('locked-chest', 84, 'gold'),
} satisfies Recipes;
