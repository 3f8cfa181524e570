/** Summoning: its buttons and the five rounds of the free draw. */

import { badge, button, many, type Recipes, range, type Tone } from '#art';

const rounds: Tone[] = ['green', 'blue', 'purple', 'orange', 'red'];

export default {
  sbtn_gjzh1: button('jade', { width: 250, height: 88 }),
  sbtn_gjzh2: button('gold', { width: 250, height: 88 }),
  sbtn_gjzh3: button('red', { width: 250, height: 88 }),
  ...many(
    '',
    range(1, 5).map((round) => round * 11),
    (twice) => badge('crystal-ball', rounds[twice / 11 - 1]!, 72),
  ),
} satisfies Recipes;
