/** Hides the categories of a bar that have nothing to trade. */

import { FAMILIES, goodsOf } from '#logic/entity/auction';
import type { RTNav } from '../runtime/runtime/RTNav';

export function showFamilies(bar: RTNav) {
  bar.items.forEach((tab, at) => {
    tab.visible = goodsOf(FAMILIES[at]!).length > 0;
  });
  bar.refreshLabel();
}
