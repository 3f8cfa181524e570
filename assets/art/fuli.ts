/** Welfare: buns, chests and funds. */

import { burst, button, many, type Recipes, range, seal, sign, type Tone } from '#art';

const buns: Tone[] = ['silver', 'gold', 'pink'];

export default {
  ...many('img_baozi', range(1, 3), (bun) => sign('dumpling-bao', 150, buns[bun - 1])),
  img_buqian: seal('补领', 'orange', 72),
  '14': button('jade'),
  '15': button('gold'),
  fuli10: burst('red', 700, 420),
  fuli11: burst('purple', 700, 420),
  bg: burst('gold', 700, 300),
  bg1: burst('blue', 700, 300),
} satisfies Recipes;
