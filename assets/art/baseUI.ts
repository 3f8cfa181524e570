/** Shared pictures that are loaded one by one when they are shown. */

import { borrow, bubble, button, halo, type Recipes, seal, sign } from '#art';
import base from './baseImg';

export default {
  // Some screens take these from here, others from the base atlas.
  ...borrow(base, 'di_pinzhi heXin img_bai img_baoshidi img_sheng img_yi img_yinying tip2 touming'),
  ...borrow(base, 'img_tipspz1 img_tipspz2 img_tipspz3 img_tipspz4 img_tipspz5 img_tipspz7'),
  // The tutorial's light and hand.
  guangQuan: halo(),
  mouseIcon: sign('pointing', 96),
  bubble: bubble(),
  img_daily: sign('sun', 72, 'gold'),
  img_week: sign('calendar', 72, 'blue'),
  passed: seal('通关', 'gold'),
  btn_wide: button('gold', { width: 420, height: 88 }),
} satisfies Recipes;
