/** Chat: the mark of system lines and the badges of donors, from the highest band to the first. */

import { badge, many, type Recipes, range, type Tone, tag } from '#art';

const donors: Tone[] = ['red', 'orange', 'purple', 'blue', 'rainbow'];

export default {
  xitong: tag('系统', 'red', 56, 28),
  ...many('', range(1, 5), (band) => badge('hearts', donors[band - 1]!, 36)),
} satisfies Recipes;
