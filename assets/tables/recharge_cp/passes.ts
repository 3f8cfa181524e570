/** What unlocks a pass. */

import { forMoney } from '#balance';
import { priceOf, tracks, UNITS } from '../zhanlingbase_cp/passes';

/**
 * A track without a grade counts as grade 1; other grades get no row.
 */
export default tracks
  .filter(({ grade = 1 }) => grade === 1)
  .map(({ pass, units = UNITS }) => forMoney({ id: priceOf(pass), units, note: '战令' }));
