/** Rewards for logging in: the chosen day, and what was taken. */

import { chosen, type Recipes, seal } from '#art';

export default {
  xuanzhong: chosen(),
  ylq: seal('已领取', 'green'),
  wlq: seal('未领取', 'grey'),
} satisfies Recipes;
