/** Logging in: the badges of the ages for which the game is made. */

import { many, moved, picture, type Recipes, rect, surface, words } from '#art';

const age = (years: number) =>
  picture(
    76,
    98,
    rect(0, 0, 76, 98, 12, '#2a2130') +
      rect(2, 2, 72, 94, 10, surface('gold')) +
      rect(6, 6, 64, 86, 7, surface('blue')) +
      moved(38, 38, words(`${years}+`, 34, { block: true })) +
      moved(38, 76, words('适龄提示', 14, { block: true, width: 1 })),
  );

export default { ...many('img_year', [8, 12, 16, 18], age) } satisfies Recipes;
