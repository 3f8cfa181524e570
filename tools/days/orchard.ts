/** Peach orchard: picks the daily maximum and claims rewards of completed trees. */

import { peaches } from '../../server/features/peaches';
import { type Regular, repeat } from './Regular';

/** Fight type. */
const FIGHT = 28;

export function orchard(regular: Regular) {
  repeat(() => {
    const { tree: treeindex, picked, today } = peaches(regular.player);
    regular.ask('7.24', { treeindex, peachindex: picked + 1 });
    regular.ask('7.12', { fighttype: FIGHT });
    return peaches(regular.player).today > today;
  });
  repeat(() => {
    const { gifts } = peaches(regular.player);
    regular.ask('7.27', { index: gifts + 1 });
    return peaches(regular.player).gifts > gifts;
  });
}
