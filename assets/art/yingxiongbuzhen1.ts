/** Statistics of a fight: the best of each side, and bars for damage, healing and what was taken. */

import { bar, label, many, type Recipes, type Tone } from '#art';

const kinds: Tone[] = ['red', 'green', 'blue', 'gold'];

export default {
  MVP: label('MVP', 36, { block: true }),
  svp: label('SVP', 36, { block: true, fill: '#d5dae6' }),
  ...many('progress_xuetiao', [1, 2, 3, 4], (kind) => bar(kinds[kind - 1], 240, 20)),
} satisfies Recipes;
