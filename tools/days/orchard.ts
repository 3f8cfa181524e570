/** The orchard: he picks what he may in a day, and takes the gifts of whole trees. */

import { peaches } from '../../server/features/peaches';
import { type Regular, repeat } from './Regular';

/** How fights for peaches are settled. */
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
