/** The bosses themselves. */

import { bosses } from '../fightfuben_cp/bosses';

export default bosses.flatMap(({ own }) => own);
