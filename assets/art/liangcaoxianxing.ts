/** The escort: carts in the colours of their quality. */

import { many, type Recipes, sign, type Tone } from '#art';

const carts: Record<string, Tone> = { lv: 'green', lan: 'blue', zi: 'purple', cheng: 'orange', hong: 'red' };

export default {
  ...many('lc', Object.keys(carts), (quality) => sign('old-wagon', 130, carts[quality])),
} satisfies Recipes;
