/** Shows those families of goods in a bar that have anything to trade. */

import { FAMILIES, goodsOf } from '#logic/entity/auction';
import type { RTNav } from '../runtime/runtime/RTNav';

export function showFamilies(bar: RTNav) {
  bar.items.forEach((tab, at) => {
    tab.visible = goodsOf(FAMILIES[at]!).length > 0;
  });
  bar.refreshLabel();
}
