/** Writes what is done to amulets costs: an item, and a resource. */

import { pairIn } from '#logic/entity/amulets';
import type { CostHtml } from '../../runtime/runtime/CostHtml';

/** "390051_2" or "1_20000", as tables have them; nothing hides the line. */
export function showCost(line: CostHtml, cell: readonly string[] | string): boolean {
  return line.showPrice(...(pairIn(cell) ?? []));
}
