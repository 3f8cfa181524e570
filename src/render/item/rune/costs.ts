/** Displays the price of an amulet action: an item and a resource. */

import { pairIn } from '#logic/entity/amulets';
import type { CostHtml } from '../../runtime/runtime/CostHtml';

/** Prices as in the tables, "390051_2" or "1_20000". An empty price hides the label. */
export function showCost(line: CostHtml, cell: readonly string[] | string): boolean {
  return line.showPrice(...(pairIn(cell) ?? []));
}
