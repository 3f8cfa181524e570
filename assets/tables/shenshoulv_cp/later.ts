/** The beasts beyond their sixtieth level. */

import { readSheet } from '../../../tools/tables/sheet';
import { laterLevels, spentBy } from '../../balance/beasts';

const { rows } = readSheet('assets/tables/shenshoulv_cp/basics.csv');
const last = rows.filter(({ lev }) => lev === `${laterLevels[0]! - 1}`);
/** Each level brings so much of what the first sixty have brought: as much as the last of them. */
const STEP = 0.028;

export default last.flatMap(({ id, attr }, form) =>
  laterLevels.map((lev, i) => ({
    index: rows.length + form * laterLevels.length + i + 1,
    id,
    lev,
    attr: attr!.replace(/_(\d+)/g, (_, value) => `_${Math.round(value * (1 + STEP * (i + 1)))}`),
    uplev: spentBy(lev),
  })),
);
