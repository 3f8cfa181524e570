/** The garden's buttons and marks. */

import { button, type Recipes, seal } from '#art';

export default {
  img_cakan: button('jade', { width: 180, height: 66, text: '查看' }),
  sbtn_kaika: button('gold', { width: 180, height: 66, text: '开卡' }),
  img_manji: seal('满级', 'gold', 72),
} satisfies Recipes;
