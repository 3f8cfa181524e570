/** Who stands in the fights against bosses. */

import { bosses } from '../fightfuben_cp/bosses';

export default bosses.flatMap(({ lineUps }) => lineUps);
