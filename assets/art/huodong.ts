/** Events: dice, eggs and the marks of their tabs. */

import { many, type Recipes, range, sign } from '#art';
import { inTables } from '#art/tables';

const faces = ['one', 'two', 'three', 'four', 'five', 'six'] as const;

export default {
  // Tabs, each with a second picture for the chosen one.
  ...inTables(/^页签资源/, ['', '_1']),
  ...many('', range(1, 6), (face) => sign(`dice-six-faces-${faces[face - 1]!}`, 110)),
  egg: sign('big-egg', 150, 'gold'),
  hammer: sign('thor-hammer', 110, 'silver'),
} satisfies Recipes;
